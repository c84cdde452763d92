/*
 * Makes the holder cast a skill repeatedly, driven by the timer of an Errand. Applying a buff
 * starts the errand and removing the buff ends it, so the field has to keep hold of it in between.
 */
import type { BuffEffectHandlerContext as Context } from "../../../battle/buff/BuffEffectHandlerContext.ts";
import { BuffScript } from "../../../battle/buff/BuffScript.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { Errand } from "../Errand.ts";

// Buffs that make their holder cast again and again.

const cast = (holder: Unit, skillID: number) => holder.castSkill(skillID, true, false);

@BuffScript.reg(65)
export class Buff_65 extends BuffScript {
  private errand?: Errand;

  override onEffectApply({ app }: Context) {
    this.errand = new Errand(this).every(60_000, () => cast(app.getTarget(), 66));
  }

  override onEffectUnapply() {
    this.errand?.end();
  }
}

const BARRAGE = 82;
const BARRAGE_CASTS = 25;

@BuffScript.reg(1000298)
export class Buff_1000298 extends BuffScript {
  private errand?: Errand;

  override onEffectApply({ app }: Context) {
    const holder = app.getTarget();
    // The opening cast counts too, which leaves 24 for the timer: 24 gaps of 900 ms are 21.6
    // seconds.
    let left = BARRAGE_CASTS;
    const fire = () => {
      cast(holder, BARRAGE);
      if (--left === 0) this.errand?.end();
    };
    // Stored before the first cast, because fire ends the errand through this field.
    this.errand = new Errand(this).every(900, fire);
    // Whoever comes with the buff has no body yet.
    if (holder.data) fire();
    else this.errand.afterTicks(1, fire);
  }

  override onEffectUnapply({ app }: Context) {
    // Ended before setCastingSkill(), so that the timer can't start another cast after it.
    this.errand?.end();
    app.getTarget().skill.setCastingSkill();
  }
}
