import type { Panel as ScrollPanel } from "../../../engine/controls/Panel.ts";
import type { View } from "../../../engine/controls/View.ts";
import type { TipNodeUI } from "../../../ui/resui/Common/Tip.ts";
import type { Panel } from "./panel.ts";

/** Between the title and what follows it, and between the middle part and the last. */
const GAP = 10;
const MARGIN = 12;

/** Stacks views below each other and gives their height. */
function stack(part: ScrollPanel, views: Panel["mid"] = []): number {
  part.destroyChildren();
  let height = 0;
  for (const view of views) {
    if (!view) continue;
    part.addChild(view).y = height;
    height += view.height;
  }
  return height;
}

/** Lays a panel out on a sheet of this height. The middle part takes what room the others leave, and scrolls. */
export function fillSheet(sheet: TipNodeUI, panel: Panel, height: number) {
  const { box_main: ground, tip_space: space, tip_title: title, tip_top: top, tip_mid: mid, tip_bot: bot } = sheet;
  sheet.height = height;
  title.destroyChildren();
  if (panel.title) title.addChild(panel.title);
  title.height = panel.title?.height ?? 0;
  title.y = space.y + space.height;
  // Titles have ways of their own.
  sheet.btn_close.visible = !panel.title;
  top.height = stack(top, panel.top);
  top.y = title.y + title.height + (panel.title ? GAP : 0);
  bot.height = stack(bot, panel.bot);
  stack(mid, panel.mid);
  mid.y = top.y + top.height + MARGIN;
  mid.height = Math.max(0, ground.height - mid.y - bot.height - (bot.bottom ?? 0) - MARGIN);
  mid.scrollTo(0, panel.midScrollValue ?? 0);
  // The plate behind the head.
  sheet.img_bg.visible = top.height > 0;
  sheet.img_bg.y = title.y - 8;
  sheet.img_bg.height = top.y + top.height - title.y + 12;
}

/** For a panel that was never shown, or is shown no more. */
export function discard(panel?: Panel) {
  if (!panel) return;
  const { title, top = [], mid = [], bot = [] } = panel;
  for (const view of [title, ...top, ...mid, ...bot] as (View | undefined)[]) view?.destroy();
}
