import type { Row } from "../../config/rows.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { Facing } from "../Consts.ts";
import type { Body } from "../collision/Body.ts";
import type { MoveAttrMode } from "../kinematics/states.ts";
import type { Ground } from "../level/Ground.ts";
import type { Platform } from "../level/Platform.ts";
import type { CompKind } from "./ActorComp.ts";
import type { ActorInputs } from "./ActorInputs.ts";
import type { ActorType, HabitType } from "./ActorType.ts";

/** An actor as its components and the ground see it. (x, y) are its feet, in world pixels. */
export interface MovingActor {
  readonly type: ActorType;
  /** Uid of a hero, table id of all others. */
  readonly typeID: number;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly facing: Facing;
  readonly alive: boolean;
  readonly dead: boolean;
  readonly visible: boolean;
  habit: HabitType;
  readonly moveAttrMode: MoveAttrMode;
  /** Pixels per second. */
  readonly speedAttr: number;
  /** How near counts as being there. */
  arriveRadius: number;

  readonly level: Ground;
  readonly world?: { readonly pause: boolean; getMainHeroActor(): MovingActor | undefined };
  /** Where it landed last, also while it is in the air. */
  readonly platform?: Platform;
  readonly inputs: ActorInputs;

  body: Body;
  /** Its body follows its skeleton. */
  readonly useColliderFromSK: boolean;
  /** Others may walk through it at full speed. */
  readonly noCollisionSlow: boolean;
  readonly skeleton?: Skeleton;
  readonly skinCFG?: Row<"skin">;

  getComp<T>(kind: CompKind<T>): T | undefined;
  isCompEnable(kind: CompKind<unknown>): boolean;
  hasEvent(events: number): boolean;
  addEvent(events: number): void;
  addNextFrameEvent(events: number): void;

  setFacing(facing: Facing): void;
  faceToPosition(x: number, lockInFrame?: boolean): void;
  /** Moves it, within the level. */
  setPosition(x: number, y: number): void;
  /** Puts it on top of the platform. */
  setLandPlatform(platform: Platform): void;
  enablePassThrough(): void;
  beginFallThough(): void;
  /** Corrects the move since the last frame against the ground. */
  updateCollisionPass(): void;

  loadSkin(skinID: number, hide?: boolean, isTransform?: boolean): void;
  playActorEffect(url: string): void;
}
