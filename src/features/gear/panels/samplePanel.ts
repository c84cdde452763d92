import { TitleUI } from "../../../ui/resui/Common/Tip/objects.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import type { Panel } from "./panel.ts";
import { builders } from "./panel.ts";

const LINES = 10;

function line(text: string): TitleUI {
  const view = new TitleUI();
  const { rich_text } = view;
  rich_text.innerHTML = text;
  rich_text.pos((view.width - rich_text.contentWidth) / 2, (view.height - rich_text.contentHeight) / 2);
  return view;
}

const sample = (): Panel => ({
  top: [line("顶部模块")],
  mid: Array.from({ length: LINES }, (_, i) => line(`中间模块${i}`)),
  bot: [line("底部模块")],
});

/** Panels for trying out their hosts: one alone, one with a column of buttons, or one beside an empty one. */
builders[TipEm.TEST] = (id: 1 | 2 | 3): Panel[] =>
  id === 1 ? [sample()] : [{ ...sample(), btns: [] }, ...(id === 3 ? [{}] : [])];
