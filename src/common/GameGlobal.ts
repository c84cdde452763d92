import type { GameSetting } from "../config/Setting.ts";
import { getHeroHpSkinPath, onGetHPImageResource, onGetHPImageResource_small } from "./hpImages.ts";
import { loadJs } from "./loadJs.ts";
import type { Point } from "./MathUtil.ts";

/** What a skeleton file doesn't hold itself. */
export interface SkeletonMeta {
  /** Corners x, y, x, y, ... of an outline, by animation or by a slot whose name begins with "body_collider". */
  colliders?: Record<string, number[]>;
  rootMotions?: Record<string, RootMotionKey[]>;
}

/** Where an animation has moved its figure at a time. */
export interface RootMotionKey extends Point {
  time: number;
  /** On the way to the next key: at once at its end, or along a curve of four numbers. Linear if it is missing. */
  curve?: "stepped" | [number, number, number, number] | 0;
}

export interface ServerRow {
  name: string;
  ip: string;
  port: number;
}

/** A hero that the debug panel creates at one press. */
export interface HeroPreset {
  vocation: number;
  artifacts: { cid: number; star: number; level: number }[];
  equip: number[];
}

/** Parts of which role names are drawn. */
export interface RandomNames {
  commonFirst: string[];
  manFirst: string[];
  girlFirst: string[];
  manName: string[];
  girlName: string[];
  /** A name with a character of any of these is refused. */
  shieldWord: string[];
}

class GlobalState {
  /** There from `DATA_SETTING_LOADED` on. */
  Setting: GameSetting;
  /** By the skeleton's base name. */
  ResMeta: Record<string, SkeletonMeta> = {};
  /** Size of the stage, in the game's pixels. */
  screenWidth = 1440;
  screenHeight = 720;

  ServerInfo?: ServerRow[];
  AutoAddHeroInfo?: HeroPreset[];
  RandomName?: RandomNames;

  /** The behaviour trees that run, by name, for the viewer. */
  BehaviorTreeDic = new Map<string, any>();
  /** Kinds of daily chapters, in the order of their cards. */
  DailyLevelMapArr: number[] = [];
  /** Whether actors think. */
  IsOpenBT = false;
  /** Whether the playing time of minors is limited. */
  IsOpenReal = false;
  /** Where drops fly to, by their kind. */
  battleDorpFlyAniPos: Point[] = [];

  loadJs = loadJs;
  onGetHPImageResource = onGetHPImageResource;
  onGetHPImageResource_small = onGetHPImageResource_small;
  getHeroHpSkinPath = getHeroHpSkinPath;

  /** Sex 0 is female. Lists of friends show another set of icons than the list of blocked players. */
  getSexImageShowUrl(sex: number, forFriends = true): string {
    const names = forFriends ? ["female", "male"] : ["girl", "boy"];
    return `dynamic/datas/icon/SexImage/${names[sex === 0 ? 0 : 1]}.png`;
  }

  /** Back to how the game starts. */
  reset() {
    for (const name of Object.keys(this)) delete (this as any)[name];
    Object.assign(this, new GlobalState());
  }
}

/** The state that everybody shares: settings, size of the stage, and a few lists and switches. */
export const GameGlobal = new GlobalState();
export { GameGlobal as GG };
