/*
 * Builds the text labels that float over heroes on the ship, and a progress strip that sets the
 * shared experience against one hero's need. `show` first puts the text in place and then hands
 * the filled share to `fit`. That order matters, because the frame takes its size from the
 * measured text and the bar takes its size from the frame.
 */
import { numFormat } from "../../common/StringUtil.ts";
import { Lang } from "../../config/DB.ts";
import { HtmlText } from "../../engine/controls/HtmlText.ts";
import { Image } from "../../engine/controls/Image.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";

const ENOUGH = "#54e559";
const LACKING = "#e55491";
const LEAST_WIDTH = 100;
const MARGIN = 5;

/** A line of text over a hero on the ship. */
export function heroLabel(hasStroke: boolean): HtmlText {
  const label = new HtmlText();
  label.name = "lab_name";
  Object.assign(label.style, { fontSize: 14, font: "SimHei", color: "#ffffff", align: "center", width: 300 });
  label.wordWrap = false;
  if (hasStroke) label.stroke = 2;
  return label;
}

/** The experience that the heroes share, against what one of them needs for the next level. */
export class ExpStrip extends Image {
  private readonly bar = new Image();
  private readonly text = heroLabel(true);

  constructor() {
    super();
    this.name = "img_progress";
    this.skin = "res/carrier/exp.png";
    this.sizeGrid = "8,8,8,8";
    this.bar.skin = "res/carrier/exp$bar.png";
    this.bar.sizeGrid = "5,5,5,5";
    this.bar.pos(MARGIN, MARGIN);
    this.addChild(this.bar);
    this.addChild(this.text);
  }

  show(hero: Hero) {
    const need = hero.getLevelCfg()?.exp ?? 0;
    const pool = clientPlayer()?.item.getCurrency(CurrencyType.HeroExp) ?? 0;
    const [isAllowed, code] = hero.canLevelupFromExp();
    const amounts = `<span color='${isAllowed ? ENOUGH : LACKING}'>${numFormat(pool)}</span>/${numFormat(need)}`;
    const isAboutExp = isAllowed || code === "exp_not_enough";
    // Amounts appear only when experience decides the matter. A hero held back by "rank_not_equal"
    // gets that message instead, and other codes leave the text empty.
    this.text.innerHTML = isAboutExp ? amounts : code === "rank_not_equal" ? Lang(code) : "";
    // A need of 0, as when there is no level row, gives an empty bar instead of a division by
    // zero.
    this.fit(need > 0 ? pool / need : 0);
  }

  private fit(share: number) {
    const { text, bar } = this;
    this.width = Math.max(LEAST_WIDTH, text.contentWidth + 20);
    this.height = text.contentHeight + 8;
    // Centres the strip on its parent's origin: text 130 wide gives a width of 150 and an x of
    // -75.
    this.x = -this.width / 2;
    text.pos((this.width - text.width) / 2, (this.height - text.contentHeight) / 2);
    // At a width of 150 and a share of 0.5 the bar is (150 - 10) * 0.5 = 70 wide. A pool larger
    // than the need stops at the full width.
    bar.size((this.width - 2 * MARGIN) * Math.min(1, share), this.height - 2 * MARGIN);
  }
}
