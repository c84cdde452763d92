import type { ActorSpawnType } from "../actor/ActorSpawnType.ts";
import type { LookedActor } from "./LookedActor.ts";

/** An actor as its animation sees it. */
export interface AnimatedActor extends LookedActor {
  readonly spawnType: ActorSpawnType;
  /** Lies in wait. */
  readonly isDormancy: boolean;
  /** Passes that its looping cast is to make. */
  loopCount: number;
  readonly lastCastID: number;
  readonly lastCastAnim: string;
  readonly isLastCastNAtk: boolean;
  /** Without it the actor goes as soon as it is dead. */
  readonly canPlayDieAnim: boolean;
  comfirmDestroy(): void;
}
