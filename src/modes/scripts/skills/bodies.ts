import type { Texture } from "pixi.js";
import { SkillScript } from "../../../battle/skill/SkillScript.ts";
import { ResourceMgr as RES } from "../../../common/ResourceMgr.ts";
import { random } from "../../../common/random.ts";
import { resPaths } from "../../../common/resPaths.ts";
import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import { ActorZOrder } from "../../../world/actor/drawOrder.ts";
import { actorOf } from "../actorOf.ts";
import { Errand } from "../Errand.ts";

// What a cast changes about the caster's body.

/** It is gone as soon as it is dead. */
@SkillScript.reg(19)
export class Skill_19 extends SkillScript {
  override onCast(): boolean {
    actorOf(this.cast.caster).canPlayDieAnim = false;
    return false;
  }
}

/** Nothing that has to be near finds it any more. */
@SkillScript.reg(201)
export class Skill_201 extends SkillScript {
  override onInit() {
    this.cast.caster.setUnitWidthAndHeight(0, 0);
  }
}

/** Has no rule of its own yet. */
@SkillScript.reg(27)
export class Skill_27 extends SkillScript {}

const SIGNS = 4;

/** Draws one of four signs over the caster. It means nothing to the fight. */
@SkillScript.reg(46)
export class Skill_46 extends SkillScript {
  override onInit() {
    void this.show();
  }

  private async show() {
    const { skeletonBody: body, world } = actorOf(this.cast.caster);
    const pool = world.topSFXSKPool;
    const sign = await pool.alloc(resPaths.RES_HOTPOT_SKILL3_TEXT);
    if (!sign || body.destroyed) {
      pool.free(sign);
      return;
    }
    body.addChild(sign);
    sign.pos(0, 0);
    sign.scale.set(Math.sign(body.scale.x), Math.sign(body.scale.y));
    sign.zIndex = ActorZOrder.Boss;
    // Back in its layer it doesn't go with the caster.
    sign.on("stopped", () => pool.free(pool.root.addChild(sign)));
    sign.play(0);
    new Errand(this).after(3300, () => this.draw(sign));
  }

  private draw(sign: Skeleton) {
    const url = `${resPaths.RES_HOTPOT_SKILL3_IMAGE}${Math.floor(random() * SIGNS)}.png`;
    RES.load(url, undefined, (picture?: Texture) => {
      if (picture && !sign.destroyed) sign.setSlotPicture("5", picture);
    });
  }
}
