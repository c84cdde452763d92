/*
 * Fills one skill row and passes presses on its icon and button to the callbacks given by the
 * owner. Each call of `show` works out afresh from the skill's level, the hero's level and the
 * next step whether the row is locked, waiting, finished or ready. Those answers decide the texts,
 * the button and the cost. Nothing about the skill is kept between calls, so the owner has to call
 * again after a change.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { Icon } from "../../../common/names/Icon.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { numFormat } from "../../../common/StringUtil.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import type { Button } from "../../../engine/controls/Button.ts";
import type { HtmlText } from "../../../engine/controls/HtmlText.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import type { Skill } from "../../../model/hero/Skill.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import type { SkillItemUI } from "../../../ui/resui/Interface/hero.ts";

/** One of a hero's skills: what it does, how far it has come and what the next step takes. */
export class SkillSlot {
  /** @param notice stands beside the row, which turns grey with all that is in it */
  constructor(
    readonly row: Image,
    private readonly notice: Label,
    onIcon: (icon: IconBigView) => void,
    onLevelUp: () => void,
  ) {
    const { icon } = this.cell;
    // The icon's own tip is switched off, as its click goes to the owner's callback.
    icon.control.isShowTip = false;
    icon.mouseEnabled = true;
    icon.on("click", () => onIcon(icon));
    this.button.on("click", onLevelUp);
  }

  /**
   * Finds a direct child of the row by name. The type is merely claimed by the caller, and a
   * missing child shows up only when the result is used.
   */
  private part<T extends Node = Label>(name: string): T {
    return this.row.childByName<T>(name)!;
  }
  private get cell(): SkillItemUI {
    return this.part<SkillItemUI>("icon_skill");
  }
  private get button(): Button {
    return this.part<Button>("btn_lvUp");
  }

  show(skill: Skill, hero: Hero) {
    const { cid, level } = skill;
    const look = DBC.skillClient.get(cid);
    this.cell.icon.control.setData(UI.Icon.Em.Skill, cid);
    this.cell.icon.control.setName("");
    this.part("img_skillNameBg").childByName<Label>("lab_skillName")!.text = look?.name ?? "";
    this.part("lab_lvNow").text = level ? level + Lang("level") : "";
    this.part("lab_lvMax").text = "";

    const step = skill.getLevelCfg();
    // Without a further step there is no hero level to miss, so this is false.
    const isTooEarly = !!step && hero.level < step.heroLevel;
    const isElsewhere = !!step?.isHideLvUpBtn;
    // Too low a hero level locks only a skill not yet learnt. If the step asks for hero level 20
    // and the hero has 18, a skill at level 0 is locked, while one at level 3 stays lit and merely
    // waits.
    const isLocked = isElsewhere || (level === 0 && isTooEarly);
    // Finished at the general limit or when the table has no row one level further. A skill at
    // level 0 never counts as finished.
    const isLast = level > 0 && (level >= GG.Setting.SKILL_MAX_LEVEL || !skill.getLevelCfg(1));
    this.row.gray = isLocked;
    this.notice.text = "";
    // The message for skills unlocked elsewhere comes first. In the other branch `step` must
    // exist, because only `isTooEarly` can have caused the lock.
    if (isElsewhere) this.notice.text = Lang("pass_level_unlock", step.hideLvUpMsg);
    else if (isLocked) this.notice.text = Lang("enough_unlock", step!.heroLevel);
    this.cell.lab_state.text = level === 0 && !isLocked ? Lang("can_unlock") : "";

    const text = this.part("panel_skillDesc").childByName<HtmlText>("lab_skillDesc")!;
    text.innerHTML = isElsewhere && level === 0 ? "" : (look?.descShort ?? "");
    this.part("lab_max").visible = isLast && !isElsewhere;
    // Learnt, with a further step, but the hero's level is too low: the warning then takes the
    // place of the cost.
    const isWaiting = level > 0 && isTooEarly && !isLast && !isElsewhere;
    const warning = this.part("lab_cantUp");
    warning.visible = isWaiting;
    if (isWaiting) warning.text = Lang("hero_enough_level_up", step.heroLevel);

    const { button } = this;
    const [isReady] = skill.checkCanLevelup(hero.level);
    button.visible = !!step && !isLocked && !isLast;
    // A button that cannot be used yet stays visible in grey; the red point needs it both visible
    // and ready.
    button.gray = !isReady;
    button.label = Lang(level === 0 ? "unlock_with_space" : "level_up_with_space");
    button.childByName("sp_redPoint")!.visible = button.visible && isReady;
    // An empty list hides both cost labels. A visible button implies that `step` exists.
    this.showCost(button.visible && !isWaiting ? step!.cost : []);
  }

  /** One material and the gold, which stands last. */
  private showCost(cost: readonly ItemSpec[]) {
    const asked = cost.filter(({ count }) => count > 0);
    const gold = asked.find(({ cid }) => cid === CurrencyType.Money);
    const material = asked.find(({ cid }) => cid !== CurrencyType.Money);
    // Place 1 is the last: with gold the material goes to place 0, and without gold the material
    // itself moves to place 1. With neither, both places stay empty.
    const places = gold ? [material, gold] : [undefined, material];
    for (const [place, spec] of places.entries()) {
      const label = this.part(`lab_cost${place}`);
      label.visible = spec !== undefined;
      if (!spec) continue;
      label.text = numFormat(spec.count);
      // Without a player the amount counts as not affordable and shows red.
      label.color = clientPlayer()?.item.isItemSpecEnough(spec) ? GG.Setting.COLOR_GREEN : GG.Setting.COLOR_RED;
      const icon = DBC.item.need(spec.cid).icon;
      label.childByName<Image>(`img_cost${place}`)!.skin = ResourceMgr.getIconUrl(Icon.PathEm.Item, icon);
    }
  }
}
