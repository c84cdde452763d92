/*
 * A page calls show with a hero, which fills the labels, picks one of three buttons by the hero's
 * next level, and rolls the fight score if the hero is the same as before. Holding the level
 * button calls levelUp, which reports a success through onLevelUp; the panel doesn't redraw
 * itself, so its owner has to call show again. The owner also calls stop when the page is left.
 */
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { numFormat } from "../../common/StringUtil.ts";
import { Lang } from "../../config/DB.ts";
import type { Tween } from "../../engine/Tween.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { HoldRepeat } from "../../ui/HoldRepeat.ts";
import { oneAtATime } from "../../ui/oneAtATime.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { showDot } from "../../ui/red/showDot.ts";
import type { BagUI } from "../../ui/resui/Interface/bag.ts";
import { rollNumber } from "../../ui/rollNumber.ts";
import { levelUpHero } from "./growth.ts";

type Parts = Pick<
  BagUI,
  | "label_heroName"
  | "img_vocation"
  | "fontClip_fight"
  | "lab_lv"
  | "btn_lvUp"
  | "btn_advanced"
  | "btn_maxLv"
  | "box_cost"
  | "img_icon"
  | "lab_costNum"
  | "lab_needNum"
>;

const GAP = 8;
const ROLL_MS = 400;

/** Picture of a hero's vocation at his rank. */
export function vocationIcon(hero: Hero): string {
  // Icons are listed by cid counted from 1, so cid 1 reads entry 0. Without a config or an icon
  // the path is left empty.
  const icon = hero.getAdvanceCfg()?.icon[hero.cid - 1];
  return icon ? `${ResourceMgr.RES_ICON_PATH}vocation/${icon}.png` : "";
}

/** Who a hero is, how strong, and the one button that takes him further. The pages of the role screen have one each. */
export class LevelUpPanel {
  private readonly hold: HoldRepeat;
  private hero?: Hero;
  private score = 0;
  private rolling?: Tween;

  /** @param onLevelUp runs when the hero has risen and everybody knows */
  constructor(
    private readonly parts: Parts,
    private readonly onLevelUp: () => void,
  ) {
    this.hold = new HoldRepeat(parts.btn_lvUp, () => void this.levelUp());
    // The uid is read at the click, so the rank screen gets whichever hero is shown by then.
    parts.btn_advanced.on("click", () => openScreen(UI.UICtrlEnum.RankMainCtrl, [this.hero?.uid]));
  }

  show(hero: Hero) {
    const isOther = hero.uid !== this.hero?.uid;
    // A press that began on one hero must not go on to level up the next.
    if (isOther) this.hold.stop();
    this.hero = hero;
    const { parts } = this;
    this.showScore(hero.getFightScore(), !isOther);
    parts.label_heroName.text = hero.name;
    parts.lab_lv.text = hero.level + Lang("level");
    parts.img_vocation.skin = vocationIcon(hero);

    const next = hero.getNextLevelCfg();
    // If level 10 has rank 1 and level 11 has rank 2, levelling stops at 10: the advance button
    // replaces the level button and its cost. With no next level both give way to btn_maxLv.
    const isGate = next !== undefined && next.rank !== hero.getRank();
    parts.btn_maxLv.visible = !next;
    parts.btn_advanced.visible = isGate;
    parts.btn_lvUp.visible = parts.box_cost.visible = next !== undefined && !isGate;
    showDot(parts.btn_lvUp, `hero_lvUp${hero.uid}`);
    showDot(parts.btn_advanced, `hero_rank${hero.uid}`);
    this.showCost(hero.getLevelCfg()?.exp ?? 0);
  }

  /** What a hero gains is counted up before the player's eyes. */
  private showScore(score: number, rolls: boolean) {
    const { fontClip_fight } = this.parts;
    if (score === this.score) return;
    // A roll still under way would go on writing its own values over the new score.
    this.rolling?.stop();
    const show = (value: number) => {
      fontClip_fight.value = value;
    };
    // From 1200 to 1350 the same hero's number counts up within 400 ms; another hero's score is
    // set at once, as the difference would be no gain.
    if (rolls) this.rolling = rollNumber(this.score, score, ROLL_MS, show);
    else show(score);
    this.score = score;
  }

  private showCost(needed: number) {
    const { img_icon, lab_costNum, lab_needNum, box_cost } = this.parts;
    const owned = clientPlayer()?.item.getCurrency(CurrencyType.HeroExp) ?? 0;
    lab_costNum.text = numFormat(owned);
    lab_costNum.color = owned >= needed ? GG.Setting.COLOR_GREEN : GG.Setting.COLOR_RED;
    lab_needNum.text = `/${numFormat(needed)}`;
    // Runs after the texts are set, since their widths place what follows. With an icon 30 wide
    // the owned amount starts at 38; if that is 50 wide, the needed one starts at 88.
    lab_costNum.x = img_icon.width + GAP;
    lab_needNum.x = lab_costNum.x + lab_costNum.textWidth;
    box_cost.width = lab_needNum.x + lab_needNum.textWidth;
  }

  /** When the page is left. */
  stop() {
    this.hold.stop();
    this.rolling?.stop();
  }

  @oneAtATime
  private async levelUp() {
    const { hero } = this;
    if (!hero) return;
    const hasRisen = await levelUpHero(hero);
    // A failure ends the hold, so a button kept pressed doesn't go on asking. The button may also
    // have been destroyed during the wait, and then onLevelUp is skipped.
    if (!hasRisen) this.hold.stop();
    else if (!this.parts.btn_lvUp.destroyed) this.onLevelUp();
  }
}
