import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";

// Components that only say something about their actor.

export class EliteComp extends ActorComp {
  static override readonly type = ActorComps.Elite;
}

export class BossComp extends ActorComp {
  static override readonly type = ActorComps.Boss;
}

export class SummonerComp extends ActorComp {
  static override readonly type = ActorComps.Summon;

  /** Its time is over or its summoner lets go of it: nobody is credited with its death. */
  isMurderSelf = false;

  constructor(
    actor: Actor,
    readonly summoner: Actor,
  ) {
    super(actor);
  }
}

export class PetFollowComp extends ActorComp {
  static override readonly type = ActorComps.PetFollow;

  constructor(
    actor: Actor,
    readonly followActor: Actor,
  ) {
    super(actor);
  }
}
