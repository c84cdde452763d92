import { GG } from "../../../../common/GameGlobal.ts";
import { ResourceMgr } from "../../../../common/ResourceMgr.ts";
import { DB } from "../../../../config/DB.ts";
import type { Image } from "../../../../engine/controls/Image.ts";
import type { Node } from "../../../../engine/Node.ts";
import { clientPlayer } from "../../../../model/player/rootPlayer.ts";
import { InstanceBattleDataMgr } from "../../../../modes/chapter/InstanceBattleDataMgr.ts";
import { isInCity } from "../../../../world/current.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";

const VEIL = "#0d2329";

/** Covers the part of a round button that is still to wait for. It shrinks clockwise from the top. */
export function drawVeil(button: Node, left: number) {
  const veil = button.childByName("sp_skillMask");
  if (!veil) return;
  veil.draw.clear();
  const radius = veil.width / 2;
  if (left > 0) veil.draw.pie(radius, radius, radius, 360 * (1 - left) - 90, 270, VEIL);
}

/** The skills of the steered hero, one a button. */
export class SkillButtons {
  private ids: number[] = [];
  /** What each veil shows, so that it is drawn only when it changes. */
  private readonly left: number[] = [];

  constructor(
    private readonly buttons: readonly Node[],
    /** A button that has become ready. */
    private readonly onReady: (slot: number) => void,
    /** Answers whether a press during the cool-down is done with. */
    private readonly onEarly: () => boolean = () => false,
  ) {}

  /** Another hero, or he has learnt something. */
  refresh() {
    const hand = HandCtrlMgr.inst;
    this.ids = isInCity() ? [] : hand.getNormalSkillCids();
    const learnt = Object.values(clientPlayer()?.hero.heros[hand.handlerActor?.typeID ?? 0]?.skill.skills ?? {});
    for (const [slot, button] of this.buttons.entries()) {
      const id = this.ids[slot];
      const icon = DB.SkillClientJson.get(id ?? 0)?.icon;
      button.visible = !!icon && learnt.some(({ cid, level }) => cid === id && level > 0);
      if (icon) button.childByName<Image>("img_default")!.skin = ResourceMgr.getIconUrl("skill", icon);
      this.left[slot] = 0;
      drawVeil(button, 0);
    }
  }

  update() {
    const unit = HandCtrlMgr.inst.handlerUnit;
    if (!unit) return;
    for (const [slot, button] of this.buttons.entries()) {
      if (!button.visible) continue;
      const left = InstanceBattleDataMgr.inst.judgeArtifactSkillCDSucc(unit.id, this.ids[slot]);
      if (left === this.left[slot]) continue;
      if (left === 0) this.onReady(slot);
      this.left[slot] = left;
      drawVeil(button, left);
    }
  }

  /** False when there is nothing to cast now. */
  press(slot: number): boolean {
    const hand = HandCtrlMgr.inst;
    const [id, unit] = [this.ids[slot], hand.handlerUnit];
    if (!id || !unit || hand.isWorldPause) return false;
    if (InstanceBattleDataMgr.inst.judgeArtifactSkillCDSucc(unit.id, id) > 0) return this.onEarly();
    hand.whenFree(() => {
      hand.faceEnemy(GG.Setting.HANDCTRL_PLAYSKILL_CHANGE_DIR);
      hand.onPlaySkill(id);
    });
    return true;
  }
}
