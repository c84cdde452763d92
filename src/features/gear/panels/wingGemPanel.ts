/*
 * Builds the panel of a wing gem: its head, its effects now, at the next level and at the highest,
 * and a column of buttons that depends on where the gem is shown. Effects are computed by asking a
 * clone set to the wanted level for its stats, so the gem itself is left unchanged. linesOf then
 * turns the stats into markup for AttributeTip.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { Wing } from "../../../common/names/Wing.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { StatSpec } from "../../../config/schema.ts";
import type { WingGem } from "../../../model/equip/WingGem.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { WingGemInfoTopUI } from "../../../ui/resui/Interface/wing.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { AttributeTip } from "./blocks/AttributeTip.ts";
import { quiet } from "./blocks/ItemInfoTopView.ts";
import { inColor } from "./blocks/lines.ts";
import type { Panel, PanelButton } from "./panel.ts";
import { builders } from "./panel.ts";

const { Evt, GemTipType } = Wing;

class WingGemInfoTopView extends WingGemInfoTopUI {
  refreshView({ cid, level }: WingGem, isShowLv: boolean) {
    this.iconView.control.setData(UI.Icon.Em.Item, cid);
    quiet(this.iconView.control);
    this.lab_name.text = DBC.wingGem.need(cid).name;
    this.lab_lv.visible = isShowLv;
    this.lab_lv.text = `Lv.${level}`;
  }
}

const linesOf = (specs: readonly StatSpec[]): string[] =>
  specs.flatMap(({ type, mod, value }) => {
    const text = AttributeMgr.getAttrData(type, mod, value);
    // A stat without a name or with an empty amount gives no line, which is why flatMap is used
    // here.
    return text.name && text.value ? [text.name + inColor(GG.Setting.COLOR_GREEN, `+${text.value}`)] : [];
  });

function effects(title: string, lines: readonly string[]): AttributeTip {
  const block = new AttributeTip();
  block.showHTML(Lang(title), lines);
  return block;
}

/** The gem as it would be at a level. */
const atLevel = (gem: WingGem, level: number) => linesOf(Object.assign(gem.clone(), { level }).getAtt());

/**
 * The list runs from the foot upwards, so "decompose" stands below "wear". For any other kind the
 * result is undefined, not an empty list, because a panel without a list has no column.
 */
function buttonsOf(wingGem: WingGem, kind?: Wing.GemTipType): PanelButton[] | undefined {
  const button = (name: string, evt: string): PanelButton => ({ name, evt, wingGem });
  if (kind === GemTipType.Bag) return [button("decompose", Evt.DECOMPOSE_GEM), button("wear", Evt.JUMP_WING_GEM_VIEW)];
  if (kind === GemTipType.Body) return [button("off", Evt.PUT_OFF_GEM), button("replace", Evt.REPLACE_GEM)];
  return undefined;
}

// Buttons need both isShowBtn and a known kind; with the defaults alone the panel has none.
builders[TipEm.WingGemTip] = (gem: WingGem, isShowBtn = true, kind?: Wing.GemTipType, isShowLv = true): Panel[] => {
  const head = new WingGemInfoTopView();
  head.refreshView(gem, isShowLv);
  const { levelMax } = DBC.wingGem.need(gem.cid);
  // With a highest level of 10, a gem at 9 shows the stats of 10, and a gem at 10 shows the text
  // for a full level.
  const next = gem.level < levelMax ? atLevel(gem, gem.level + 1) : [Lang("level_full")];
  // When the level is hidden, the effects that depend on it are left out as well, and the highest
  // level's effects remain.
  const growing = isShowLv ? [effects("current_effect", linesOf(gem.getAtt())), effects("nextLv_effect", next)] : [];
  return [
    {
      top: [head],
      mid: [...growing, effects("maxLv_effect", atLevel(gem, levelMax))],
      btns: isShowBtn ? buttonsOf(gem, kind) : undefined,
    },
  ];
};
