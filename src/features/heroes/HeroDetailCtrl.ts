/*
 * On creation the current hero's stats are read and laid out as rows of labels in up to eleven
 * section boxes, stacked from top to bottom. Each name label listens for touches: a press opens
 * the tip screen with the description from the attribute table, and letting go or sliding off
 * closes it. The rows are filled from create alone, so they show the stats as they were at that
 * moment.
 */
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { Lang } from "../../config/DB.ts";
import { DBC } from "../../config/DBC.ts";
import type { StatSpec } from "../../config/schema.ts";
import type { Box } from "../../engine/controls/Box.ts";
import { Label } from "../../engine/controls/Label.ts";
import type { Touch } from "../../engine/Touch.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { HeroDetailUI } from "../../ui/resui/Interface/hero.ts";
import { getHeroAttrByFightType } from "./attributes.ts";
import { rankTitle, readable } from "./basicAttributes.ts";
import { getCurrentHero } from "./heroes.ts";

const SECTIONS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11] as const;
const FONT_SIZE = 20;
/** Room for a thumb that holds it. */
const ROW_HEIGHT = 44;
const FIRST_ROW = 35;
const MARGIN = 10;
const NAME_COLOR = "#d1c1a6";
const TIP_SIGN = 20;
const TIP_MARGIN = 30;
const TIP_HEIGHT = 50;

function text(content: string, color: string, y: number): Label {
  return Object.assign(new Label(), { text: content, color, fontSize: FONT_SIZE, y });
}

export class HeroDetailView extends HeroDetailUI {}

/** Every attribute of the chosen hero. One that is held explains itself. */
@BaseUiCtrl.bindView(HeroDetailView, UI.UICtrlEnum.HeroDetailCtrl)
export class HeroDetailCtrl extends BaseUiCtrl<HeroDetailView> {
  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.LEFT;
    this.addUrl("resui/Interface/hero/HeroDetail.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    const close = () => RV.UI.close(HeroDetailCtrl);
    view.btn_close.on("click", close);
    // Clicks on children arrive here too, so the target decides: one inside box_main is ignored,
    // one outside closes the screen.
    view.on("click", ({ target }: Touch) => !view.box_main.contains(target) && close());
    const hero = getCurrentHero();
    if (hero) this.fill(hero);
  }

  private fill(hero: Hero) {
    const view = this.view!;
    view.label_name.text = rankTitle(hero) + hero.level + Lang("level");
    let y = 0;
    for (const section of SECTIONS) {
      const box = view[`box_${section}`];
      const specs = getHeroAttrByFightType(hero.uid, undefined, section);
      box.visible = specs.length > 0;
      // An empty section adds nothing to y, so the next one with stats moves up into its place.
      if (!box.visible) continue;
      for (const [row, spec] of specs.entries()) this.addRow(box, spec, row * ROW_HEIGHT + FIRST_ROW);
      box.y = y;
      // Three stats give 3 * 44 + 35 + 10 = 177, with rows at 35, 79 and 123; the next visible box
      // then starts 177 lower.
      box.height = specs.length * ROW_HEIGHT + FIRST_ROW + MARGIN;
      y += box.height;
    }
  }

  private addRow(box: Box, spec: StatSpec, y: number) {
    const shown = readable(spec);
    const name = box.addChild(text(shown.name, NAME_COLOR, y));
    name.x = MARGIN;
    name.size(box.width - 2 * MARGIN, ROW_HEIGHT);
    name.mouseEnabled = true;
    name.on("down", () => this.explain(name, spec.type));
    // A finger may leave the name before it is lifted, so "out" has to close the tip as well as
    // "up".
    for (const event of ["up", "out"]) name.on(event, () => RV.UI.close(UI.UICtrlEnum.HeroAttrTipCtrl));
    box.addChild(text(shown.value, GG.Setting.COLOR_GREEN, y)).right = MARGIN;
  }

  /** To the left of the name, at its height. */
  private explain(name: Label, type: number) {
    const desc = DBC.attributeType.get(type)?.desc;
    if (!desc) return;
    const { box_main } = this.view!;
    // The name lies inside a section box but the tip is placed in box_main, so the point goes
    // through stage coordinates from one to the other.
    const corner = name.toStage(0, name.height / 2);
    const { x, y } = box_main.fromStage(corner.x, corner.y);
    // Ten characters make 10 * 20 + 30 = 230. The tip then starts 240 left of the name, which
    // leaves a gap of 10 between them.
    const width = desc.length * TIP_SIGN + TIP_MARGIN;
    const place = { x: x - MARGIN - width, y: y - TIP_HEIGHT / 2, width };
    RV.UI.open(UI.UICtrlEnum.HeroAttrTipCtrl, box_main, [desc, place]);
  }

  override onViewRemove() {
    // The view may go while a name is still pressed, and its labels can't be relied on to close
    // the tip then.
    RV.UI.close(UI.UICtrlEnum.HeroAttrTipCtrl);
    super.onViewRemove();
  }
}
