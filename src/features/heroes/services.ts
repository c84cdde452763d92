import type { PowerHost } from "../../battle/unit/PowerHost.ts";
import type { StatHost } from "../../battle/unit/StatHost.ts";
import type { Node } from "../../engine/Node.ts";
import type { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import type { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";
import type { MovingActor } from "../../world/actor/MovingActor.ts";

export interface HeroActor extends MovingActor {
  /** Holds the skeleton; not there before it is loaded. */
  readonly skeletonBody?: Node;
}

/** A hero in a fight. */
export interface HeroUnit {
  readonly data?: HeroActor;
  readonly stat: StatHost;
  readonly power: PowerHost;
  isDead(): boolean;
  /** Makes it live again, with full health. */
  resurgenceUnit(): void;
}

/** What the hero service asks of the running world. */
export interface HeroWorld {
  /** Only worlds of a chapter show what heroes gain. */
  readonly isChapter: boolean;
  readonly actors: readonly HeroActor[];
  /** Where texts float. */
  readonly textLayer: Node;
  loadSkeleton(path: string): Promise<SkeletonTemplate>;
  readonly fight?: {
    /** The heroes that take part. */
    readonly heroUids: readonly number[];
    readonly focusHero?: HeroActor;
    /** All units of the heroes' side. */
    readonly heroes: readonly HeroUnit[];
  };
}

/** How somebody else's hero looks. */
export interface OtherHero {
  readonly cid: number;
  readonly sex: HeroSexEnum;
}

/** What the hero service needs of the running game. The start puts it here; without it the service does less. */
export interface HeroServices {
  /** Nothing between two worlds. */
  world(): HeroWorld | undefined;
  otherHero(uid: number): OtherHero | undefined;
  robot(uid: number): OtherHero | undefined;
  /** Enters a story chapter on the easy level with these heroes alone, forgetting the fight before. */
  enterChapter(chapterId: number, heroUids: number[]): void;
  /** Puts the hero under the player's hands. */
  controlHero(uid: number): void;
  /** Lets the fight go on after a revival. */
  resumeFight(): void;
}

export const heroServices: Partial<HeroServices> = {};
