/*
 * Counts created hero actors until there are as many as the team has battle uids, then calls back.
 */
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import type { BattleLink, Part } from "../../world/Mode.ts";

/** Tells, once, that all of the player's heroes can be seen. */
export class TeamArrival implements Part {
  private loaded = 0;
  private readonly listening = new Listening(this).on(Rezirevaro.Evt.ACTOR_CREATED, this.count);

  constructor(
    private readonly team: BattleLink,
    private readonly tell: () => void,
  ) {}

  private count({ type }: Actor) {
    // With two uids the first hero gives 1 < 2 and returns, the second passes. Listening ends
    // before telling, so a hero created later isn't counted.
    if (type !== ActorType.Hero || ++this.loaded < this.team.battleHeroUids.length) return;
    this.listening.end();
    this.tell();
  }

  destroy() {
    this.listening.end();
  }
}
