import type { BuffEffectHandlerContext } from "../../../battle/buff/BuffEffectHandlerContext.ts";
import { BuffScript } from "../../../battle/buff/BuffScript.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { StatType } from "../../../config/StatType.ts";
import { actorOf } from "../actorOf.ts";
import { Errand } from "../Errand.ts";
import { fightOf } from "../fightOf.ts";
import { placeTrap } from "../summons.ts";

// Monsters that change as they weaken, or leave something behind.

/** Does something whenever the holder's health falls to the next of the shares that the effect lists. */
abstract class HealthSteps extends BuffScript {
  protected holder: Unit;
  private watch?: Errand;

  protected abstract takeStep(): void;

  override onEffectApply({ app, cfg }: BuffEffectHandlerContext) {
    this.holder = app.getTarget();
    const { power } = this.holder;
    const shares = cfg.param4.map(Number);
    this.watch?.end();
    this.watch = new Errand(this).everyTicks(1, () => {
      if (!shares[0]) this.watch?.end();
      else if (Math.round(power.getPct(PowerType.HEALTH) / 100) <= Math.round(shares[0] * 100)) {
        shares.shift();
        this.takeStep();
      }
    });
  }

  override onEffectUnapply() {
    this.watch?.end();
  }
}

const HELPERS = 20012;
const THEIR_SPAWN_POINT = 1;

/** Helpers come. */
@BuffScript.reg(1000305)
export class Buff_1000305 extends HealthSteps {
  protected takeStep() {
    const fight = fightOf(this);
    const point = fight?.world.records.spawnPoints.findLast(({ id }) => id === THEIR_SPAWN_POINT);
    if (point) fight!.spawnMonsters(point, HELPERS);
  }
}

const SPIKES = 504;
/** They have this share of his attack, in 1/10000. */
const STRENGTH = [`${StatType.ATK}:5000`];

/** Spikes that stir for a moment before they come out of the ground. */
function raiseSpikes(boss: Unit, x: number, y: number) {
  const fight = fightOf(boss);
  const isOnMap = fight?.world.level.getMapInstance(x, y - 1);
  if (boss.isAlive && isOnMap) placeTrap(fight!, SPIKES, x, y, actorOf(boss), STRENGTH);
}

const STROKES = 3;
const STROKE_MS = 1100;

/** The hour strikes: three times spikes come out under each hero, who had better keep moving. */
@BuffScript.reg(1051250)
export class Buff_1051250 extends HealthSteps {
  protected takeStep() {
    this.strike();
    const strokes = new Errand(this);
    for (let i = 1; i < STROKES; i++) strokes.afterTicks(i * STROKE_MS, () => this.strike());
  }

  private strike() {
    for (const hero of this.bf.getAllHero()) {
      if (!hero.isAlive) continue;
      const { platform, x, y } = actorOf(hero);
      raiseSpikes(this.holder, x, platform?.y ?? y);
    }
  }
}

const WAVE = 7;
const WAVE_STEP = 135;
const WAVE_MS = 200;

/** The hands go round: spikes run along the ground to both sides of him, to be jumped over. */
@BuffScript.reg(1051830)
export class Buff_1051830 extends HealthSteps {
  protected takeStep() {
    const { platform, x, y } = actorOf(this.holder);
    const wave = new Errand(this);
    for (let i = 1; i <= WAVE; i++) {
      wave.afterTicks(i * WAVE_MS, () => {
        for (const way of [-1, 1]) raiseSpikes(this.holder, x + way * i * WAVE_STEP, platform?.y ?? y);
      });
    }
  }
}

const GRUDGE = 505;

/** Where it falls, its lantern swells up for a moment and bursts. */
@BuffScript.reg(1051330)
export class Buff_1051330 extends BuffScript {
  override onEffectApply({ app }: BuffEffectHandlerContext) {
    const holder = app.getTarget();
    const errand = new Errand(this).on(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, (actor) => {
      if (actor !== holder.data) return;
      placeTrap(fightOf(this)!, GRUDGE, actor.x, actor.platform?.y ?? actor.y, actor, STRENGTH);
      errand.end();
    });
  }
}
