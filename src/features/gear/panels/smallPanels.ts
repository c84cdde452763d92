/*
 * Builds the contents of the titled popup: a title and, where there is something to tell, a list
 * of blocks. Mastery blocks show the current level and the next, the gain-way popups show one
 * text, and the strengthening popup lists extra stats. The two block classes here lay out their
 * own lines and set their own height at the end, since that depends on the number of lines.
 * Building the strengthening popup also updates the state of a red dot.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { StatSpec } from "../../../config/schema.ts";
import type { HeroArtifacts } from "../../../model/artifacts/HeroArtifacts.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { AttributeDialogTipUI } from "../../../ui/resui/Common/Tip/objects.ts";
import { EquipStrengthAttachTipUI } from "../../../ui/resui/Interface/equip.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { getGainDesc } from "../../heroes/equipAdvice.ts";
import { HeroMgr } from "../../heroes/HeroMgr.ts";
import { inColor, rich } from "./blocks/lines.ts";
import { TipDesc } from "./blocks/texts.ts";
import type { SmallPanel } from "./panel.ts";
import { builders } from "./panel.ts";

const LINE_GAP = 10;
/**
 * Room under the dividing line, counted into the block's height.
 */
const BELOW = 16;

/** A level of mastery: what it takes, and what it gives. */
interface Mastery {
  /**
   * The hero's present total, which may be above what the level needs.
   */
  has: number;
  needs: number;
  att: readonly StatSpec[];
}

class AttributeDialogTip extends AttributeDialogTipUI {
  /** The text has a place for the count and one for the state. */
  refreshView(text: string, { has, needs, att }: Mastery) {
    const { COLOR_GREEN, COLOR_RED } = GG.Setting;
    // Meeting the need exactly counts as reached.
    const isReached = has >= needs;
    const color = isReached ? COLOR_GREEN : COLOR_RED;
    // With 12 of 15 the count reads "(12/15)" in red, followed by the inactive state in the same
    // color. replace changes just the first match, so the text should hold each place once.
    this.label_title.innerHTML = text
      .replace("{0}", inColor(color, `(${has}/${needs})`))
      .replace("{1}", inColor(color, `(${Lang(isReached ? "actived" : "unActived")})`));
    const box = this.panel_con;
    // The title may wrap, so the box is placed by the measured height; that is known once the text
    // is set.
    box.y = this.label_title.y + this.label_title.contentHeight + LINE_GAP;
    let y = 0;
    // Lines are added to what the box already holds, so each block is filled once. The builder
    // makes a new block for each level.
    for (const { type, mod, value } of att) {
      const { name, value: amount } = AttributeMgr.getAttrData(type, mod, value);
      const line = box.addChild(rich(name + inColor(color, `+${amount}`), { fontSize: 20 }));
      line.y = y;
      y += line.contentHeight + LINE_GAP;
    }
    box.height = y;
    this.img_line.y = box.y + y;
    this.height = this.img_line.y + BELOW;
  }
}

const starMastery = (artifacts: HeroArtifacts, level: number): Mastery | undefined => {
  const row = DBC.heroArtifactsStarBonus.get(level);
  // A level without a row gives undefined, which the builder leaves out.
  return row && { has: artifacts.getStarTotal(), needs: row.star, att: row.att };
};
const levelMastery = (artifacts: HeroArtifacts, level: number): Mastery | undefined => {
  const row = DBC.heroArtifactsLevelBonus.get(level);
  return row && { has: artifacts.getLevelTotal(), needs: row.level, att: row.att };
};

/** What a hero's artifacts give together, and what more would give. */
builders[TipEm.MasterTip] = ({ artifacts }: Hero, kind: UI.MasterTipsEm): SmallPanel => {
  // Any other kind is treated as level mastery.
  const isStar = kind === UI.MasterTipsEm.ArtifactsStar;
  const level = isStar ? artifacts.getStarMasterLevel() : artifacts.getLevelMasterLevel();
  // Key of the title, and with "_desc" added also of the block's text.
  const name = isStar ? "starmaster" : "levelmaster";
  // At level 4 this asks for 4 and 5. Where a row is missing, as may happen below the first level
  // or past the last, flatMap drops it and one block remains.
  const levels = [level, level + 1].flatMap((each) => (isStar ? starMastery : levelMastery)(artifacts, each) ?? []);
  const params = levels.map((mastery) => {
    const block = new AttributeDialogTip();
    block.refreshView(Lang(`${name}_desc`), mastery);
    return block;
  });
  return { title: `${Lang(name)}Lv.${level}`, params };
};

const gainWay = (title: string, way: number): SmallPanel => {
  const text = getGainDesc(way);
  // Without a text the popup still opens with its title, but has no params.
  if (!text) return { title };
  const block = new TipDesc();
  block.refreshView(Lang("getWay"), text);
  return { title, params: [block] };
};

/** Where a kind of equipment comes from. */
builders[TipEm.GainWayTip] = (way: number) => gainWay(Lang("choose_equip"), way);
// The way falls back to 1 when the request carries just a name.
builders[TipEm.WingGemGainWayTip] = (name: string, way = 1) => gainWay(name + Lang("getWay"), way);

const LINE_HEIGHT = 25;
/**
 * Serves both as the left inset and as the distance of the first line from the top.
 */
const LINES_TOP = 40;

class EquipStrengthAttachDesc extends EquipStrengthAttachTipUI {
  refreshView(lines: readonly string[]) {
    const { label_title, box_attr, box_bottom } = this;
    label_title.innerHTML = Lang("strengthAttachTitle");
    for (const [i, line] of lines.entries()) {
      // Lines stand at a fixed distance, not a measured one: 40, 65, 90. Each must therefore fit
      // in one row.
      box_attr.addChild(rich(line, { fontSize: 20 })).pos(LINES_TOP, LINES_TOP + i * LINE_HEIGHT);
    }
    box_attr.height = LINES_TOP + lines.length * LINE_HEIGHT;
    // The foot follows the box, so the box needs its height first; three lines make it 40 + 3 * 25
    // = 115 high.
    box_bottom.y = box_attr.y + box_attr.height;
    this.height = box_bottom.y + box_bottom.height;
  }
}

/** What strengthened gear gives a hero besides. Who has seen it needs no red dot. */
builders[TipEm.EquipStrengthAttachTip] = (heroUid: number): SmallPanel => {
  // The same stats serve for the lines and for the red dot below.
  const specs = HeroMgr.getLevelupAttEx(heroUid);
  const lines = specs.map(({ type, mod, value }) => {
    const text = AttributeMgr.getAttrData(type, mod, value);
    return `${text.name}+${text.value}`;
  });
  const block = new EquipStrengthAttachDesc();
  // An empty list is replaced by one gray line, so the block isn't blank.
  block.refreshView(lines.length ? lines : [inColor(GG.Setting.COLOR_GRAY, Lang("notYet"))]);
  // The raw stats are passed on, not the lines, so the gray line stays out of the red dot's
  // bookkeeping.
  RedRefreshMgr.inst.setRedByDataAndLocalStorage(
    heroUid,
    "strength_strengthEff",
    LocalStorageKey.StrengthUI_StrengthEff,
    specs,
  );
  return { title: Lang("addachAttr"), params: [block] };
};
