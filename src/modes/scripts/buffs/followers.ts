import type { BuffEffectHandlerContext } from "../../../battle/buff/BuffEffectHandlerContext.ts";
import { BuffScript } from "../../../battle/buff/BuffScript.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { resPaths } from "../../../common/resPaths.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { SummonerSlot } from "../../../world/actor/slots.ts";
import { spawnNPCByIDAndPos } from "../../../world/flow/spawnMapObjects.ts";
import { worldServices } from "../../../world/services.ts";
import { actorOf } from "../actorOf.ts";
import { Errand } from "../Errand.ts";
import { fightOf } from "../fightOf.ts";
import { giveBuff } from "../giveBuff.ts";
import { placeTrap, spawnerOf, spawnPointAt } from "../summons.ts";

// Buffs whose holders are joined, or followed, by others.

const { ACTOR_CREATE, ACTOR_NO_LIVE_DEAD, OPEN_CHAPTER_BOSSHPUI } = Rezirevaro.Evt;
const { PLAY_SPECIAL_WEATHER, STOP_SPECIAL_WEATHER } = Rezirevaro.Evt;

const MARK = 1000304;

/** The weather turns, and marks the first of the holder's enemies. */
@BuffScript.reg(1000302)
export class Buff_1000302 extends BuffScript {
  override onEffectApply({ app }: BuffEffectHandlerContext) {
    E.event(PLAY_SPECIAL_WEATHER, this, [0]);
    const { bf, camp } = app.getTarget();
    const [enemy] = bf.getUNneutralTargetUnits(camp);
    if (enemy) giveBuff(enemy, MARK);
  }

  override onEffectUnapply() {
    E.event(STOP_SPECIAL_WEATHER, this, [0]);
  }
}

const SUMMONERS_TRAP = 116;

/** Unless the holder gets rid of it in time, his summoner stands in a trap. */
@BuffScript.reg(1000303)
export class Buff_1000303 extends BuffScript {
  private fuse?: Errand;

  override onEffectApply({ app }: BuffEffectHandlerContext) {
    const holder = app.getTarget();
    this.fuse = new Errand(this).after(5000, () => {
      const summoner = actorOf(holder).getComp(SummonerSlot)?.summoner;
      if (summoner) placeTrap(fightOf(this)!, SUMMONERS_TRAP, summoner.x, summoner.y);
    });
  }

  override onEffectUnapply() {
    this.fuse?.end();
  }
}

const SECOND_SELF = 14060402;
const SECOND_SELF_MONSTER = 40178;
const CHANGE_MS = 1100;
/** So near the end of his ground there is no room for the second self, who comes so far inside. */
const EDGE = 100;
const INWARDS = 360;

/** Whoever has a second self already, for it outlives the buff. */
const doubled = new WeakSet<Unit>();

/** Where the holder dies, his second self rises. */
@BuffScript.reg(1002003)
export class Buff_1002003 extends BuffScript {
  override onEffectApply({ app }: BuffEffectHandlerContext) {
    const holder = app.getTarget();
    if (doubled.has(holder)) return;
    doubled.add(holder);
    new Errand(this)
      .on(ACTOR_CREATE, (actor) => {
        if (actor.typeID === SECOND_SELF_MONSTER) E.eventParam(OPEN_CHAPTER_BOSSHPUI, this, actor);
      })
      .on(ACTOR_NO_LIVE_DEAD, (actor) => {
        if (actor === holder.data) this.rise(holder, actor);
      });
  }

  private rise(holder: Unit, body: Actor) {
    const spawner = spawnerOf(holder);
    if (!spawner) return;
    const { platform, y, facing, world } = body;
    let { x } = body;
    if (platform && x - platform.left < EDGE) x += INWARDS;
    else if (platform && platform.right - x < EDGE) x -= INWARDS;
    world.sfxMgr.playOnceSFX(resPaths.RES_DAHUILANG_DIE_EFFECT, { x, y }, facing, 1.2, 0);
    const point = spawnPointAt({ x, y, facing }, spawner);
    new Errand(this).afterTicks(CHANGE_MS, () => {
      body.setPositionForce(0, 0);
      fightOf(this)?.spawnMonsters(point, SECOND_SELF);
      worldServices.triggers?.changeAliveGroupIdArr?.(SECOND_SELF, point.mapIndex);
    });
  }
}

const LEFT_BEHIND = 11;

/** Somebody to talk to stands where the holder has died. */
@BuffScript.reg(1002004)
export class Buff_1002004 extends BuffScript {
  private watch?: Errand;

  override onEffectApply({ app }: BuffEffectHandlerContext) {
    const holder = app.getTarget();
    this.watch?.end();
    this.watch = new Errand(this).on(ACTOR_NO_LIVE_DEAD, (actor) => {
      if (actor === holder.data) spawnNPCByIDAndPos(actor.world, LEFT_BEHIND, actor.x, actor.y, 0);
    });
  }

  override onEffectUnapply() {
    this.watch?.end();
  }
}
