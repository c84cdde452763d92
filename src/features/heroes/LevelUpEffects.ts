import { Role } from "../../common/names/Role.ts";
import { ResourceMgr as RES } from "../../common/ResourceMgr.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { findActorByHeroUid } from "./heroes.ts";
import { playOverHero } from "./playOverHero.ts";
import type { HeroActor } from "./services.ts";
import { heroServices } from "./services.ts";

const QUEUE_MAX = 3;

const files = {
  [Role.LevelUpType.LevelUp]: RES.RES_ROLE_LVUP_URL,
  [Role.LevelUpType.RankUp]: RES.RES_ROLE_RANKUP_URL,
};

/** Plays the level-ups of heroes one after another. Only one effect runs at a time, whoever it is for. */
export class LevelUpEffects {
  /** By hero uid; the first of a queue is playing or could not start. */
  private queues = new Map<number, Role.LevelUpType[]>();
  private isBusy = false;
  private playing?: Skeleton;

  /** `onEnd` hears when the last effect of a hero is over. */
  constructor(private readonly onEnd: (actor: HeroActor) => void) {}

  add(kind: Role.LevelUpType, heroUid: number) {
    const queue = this.queues.get(heroUid) ?? [];
    this.queues.set(heroUid, queue);
    if (queue.length >= QUEUE_MAX) return;
    queue.push(kind);
    if (queue.length === 1) this.playFirst(heroUid, queue);
  }

  /** Ends the effect that runs and forgets all others. */
  clear() {
    this.queues = new Map();
    this.isBusy = false;
    this.playing?.destroy();
    this.playing = undefined;
  }

  private async playFirst(heroUid: number, queue: Role.LevelUpType[]) {
    const world = heroServices.world?.();
    const actor = findActorByHeroUid(heroUid);
    if (this.isBusy || !world || !actor?.skeletonBody) return;
    const { queues } = this;
    this.isBusy = true;
    const effect = await playOverHero(world, actor.skeletonBody, files[queue[0]]);
    if (queues !== this.queues) {
      effect?.destroy();
      return;
    }
    this.isBusy = effect !== undefined;
    this.playing = effect;
    effect?.once("stopped", () => {
      this.isBusy = false;
      this.playing = undefined;
      queue.shift();
      if (queue.length > 0) this.playFirst(heroUid, queue);
      else this.onEnd(actor);
    });
  }
}
