import type { Node } from "../../engine/Node.ts";
import type { CompKind } from "../actor/ActorComp.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import type { SFXMgrComp } from "../effects/SFXMgrComp.ts";
import type { TempletCache } from "../effects/TempletCache.ts";
import type { Rect } from "../Rect.ts";
import type { WorldLayerType } from "../WorldType.ts";
import type { ActorLook } from "./ActorLook.ts";

/** What the look of an actor asks of its world. */
export interface LookWorld {
  readonly running: boolean;
  readonly pause: boolean;
  readonly preloadRect: Rect;
  readonly templetCache: TempletCache;
  readonly sfxMgr: Pick<SFXMgrComp, "playOnceSFX" | "playOnceSFX_rotation">;
  /** The hero whom the camera follows. */
  readonly focusActor?: { readonly typeID: number };
  getRoot(layer: WorldLayerType): Node;
  getMainHeroActor(): MovingActor | undefined;
}

/** An actor as its look sees it. */
export interface LookedActor extends MovingActor {
  readonly world: LookWorld;
  readonly look: ActorLook;
  readonly isDestroyed: boolean;
  visible: boolean;
  /** The speed that it has without a battle unit. */
  speedAttr: number;
  enableComp(kind: CompKind<unknown>, enable: boolean): void;
  /** Gives it a box to be hit and found by, standing on its feet. */
  initBody(width: number, height: number): void;
  /** Gives it a body made of the slots of its skeleton. */
  initBodyFromSkeleton(): void;
}
