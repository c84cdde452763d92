import type { ActorType } from "../../world/actor/ActorType.ts";
import type { Facing } from "../../world/Consts.ts";

/** What a command of a story does. */
export enum StoryCMDTypeEnum {
  None = -1,
  TurnAround = 0,
  Action = 1,
  PopoChatter = 2,
  ShowUI = 3,
  Move = 4,
  ShowEff = 5,
  ShakeScreen = 6,
  CameraMove = 7,
  ActorGoDie = 8,
  Empty = 9,
  Visible = 10,
  FlushScene = 11,
  HpBarNameVis = 12,
  PlaySound = 13,
  Max = 14,
}

/** Those that somebody can choose. */
export type StoryCommandKind = Exclude<StoryCMDTypeEnum, StoryCMDTypeEnum.None | StoryCMDTypeEnum.Max>;

/** Whatever its writer couldn't fill in is null. */
type Filled<T> = T | null;

/** One thing that happens in a story. Its kind decides which fields it has, and what the shared ones mean. */
export interface StoryCommand {
  Oid?: number;
  /** Frame at which it begins. */
  FrameIndex: number;
  CMDType: StoryCMDTypeEnum;

  /** Whom it is about, see `StoryCMDMgr.getHandlerActor`. */
  Tid: number;
  ActorType: ActorType;
  ActorId?: number;
  /** Local id of the point where the actor appeared, and his number among those who did so there. */
  SpawnerId?: Filled<number>;
  SpawnerIndex?: number;

  /** Map pixels. */
  StartX?: Filled<number>;
  StartY?: Filled<number>;
  TargetX?: Filled<number>;
  TargetY?: Filled<number>;
  /** Milliseconds. */
  Duration?: Filled<number>;
  Duration2?: Filled<number>;

  Facing?: Facing;
  /** Number of a screen. Nothing opens it yet. */
  ShowUI?: number;
  Action?: string;
  ChatContent?: string;
  ChatContentBg?: string;
  CommonOffX?: Filled<number>;
  CommonOffY?: Filled<number>;
  ChatDuraTime?: Filled<number>;
  EffectUrl?: string;
  /** Times that an effect is played; 0 for as long as it is there. */
  Count?: Filled<number>;
  Scale?: Filled<number>;
  AutoDestroy?: boolean;
  Alpha?: Filled<number>;
  Alpha2?: Filled<number>;
  Color?: string;
  ShakeOffX?: Filled<number>;
  ShakeOffY?: Filled<number>;
  ShakeShaky?: Filled<number>;
  ShakeFadeSpeed?: Filled<number>;
  ShakeFrequency?: Filled<number>;
  CameraSpeed?: Filled<number>;
  CameraScale?: Filled<number>;

  /** `Action`: over and over. `Move`: at once. `HpBarNameVis`: hides the health. */
  BoolParam?: boolean;
  /** `Move`: along a curve. `HpBarNameVis`: hides the name. */
  BoolParam2?: boolean;
  /** `Move`: turned along the curve. `HpBarNameVis`: hides the hair's light. */
  BoolParam3?: boolean;
  /** `PlaySound`: the sound. `Move`: x of the curve's control point. `ShowEff`: milliseconds of a pulse. */
  NumParam?: Filled<number>;
  /** `Move`: y of the curve's control point. `ShowEff`: number of pulses. */
  NumParam2?: Filled<number>;
  /** `Move`: where the way begins. Only the editor reads it. */
  NumParam3?: Filled<number>;
  NumParam4?: Filled<number>;
  /** `ShowEff`: more points of the way, "x,y:x,y". */
  StrParam?: string;
}

/** A staged scene: for each of its actors the commands in the order of their frames. */
export interface StoryTimeline {
  /** Frames in a second. */
  FrameRate: number;
  /** By `Tid`. */
  Datas: Record<string, (StoryCommand | null)[] | null>;
}

export const isNumber = (value: unknown): value is number => typeof value === "number" && !Number.isNaN(value);
