/*
 * Brings in a group of monsters each time the holder's health falls to the next listed share.
 * Applying the effect starts an errand that compares health with the first share left on every
 * tick; a share that is reached is struck off before the helpers are called. The errand ends when
 * no share is left or the effect goes.
 */
import type { BuffEffectHandlerContext } from "../../../battle/buff/BuffEffectHandlerContext.ts";
import { BuffScript } from "../../../battle/buff/BuffScript.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import { Errand } from "../Errand.ts";
import { fightOf } from "../fightOf.ts";

const HELPERS = 20012;
const THEIR_SPAWN_POINT = 1;

/** Helpers come whenever the holder's health falls to the next of the shares that the effect lists. */
@BuffScript.reg(1000305)
export class Buff_1000305 extends BuffScript {
  private watch?: Errand;

  override onEffectApply({ app, cfg }: BuffEffectHandlerContext) {
    const { power } = app.getTarget();
    // A new array for each application, so striking off shares leaves the configuration as it was.
    const shares = cfg.param4.map(Number);
    this.watch = new Errand(this).everyTicks(1, () => {
      // Only the first share is compared, so they have to be listed from high to low. With a share
      // of 0.5 the limit is 50, and a getPct of 5049 gives 50.49, rounded to 50, which counts as
      // reached.
      if (!shares[0]) this.watch?.end();
      else if (Math.round(power.getPct(PowerType.HEALTH) / 100) <= shares[0] * 100) {
        // One share goes per check: a blow that passes two of them calls helpers on two checks in
        // a row.
        shares.shift();
        this.callHelpers();
      }
    });
  }

  private callHelpers() {
    const fight = fightOf(this);
    // The last point with this id counts. Without one nobody comes, and the share is used up all
    // the same.
    const point = fight?.world.records.spawnPoints.findLast(({ id }) => id === THEIR_SPAWN_POINT);
    if (point) fight!.spawnMonsters(point, HELPERS);
  }

  override onEffectUnapply() {
    this.watch?.end();
  }
}
