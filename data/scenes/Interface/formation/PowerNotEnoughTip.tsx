/*
 * Lays out the warning shown when power is too low for a stage: a message, shortcuts to ways of
 * growing stronger, and two answers. A dimmed layer lies behind the popup.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Dim, Popup, Skin, Sound } from "../../../theme/parts.tsx";

/**
 * Three buttons of 124 at x 98, 258 and 418 are centred in the 640 popup. btn_daily shares x 258
 * with btn_skill and starts hidden, so show only one of the two.
 */
const SHORTCUTS = [
  { name: "btn_bag", caption: "背包", icon: "bag", click: "wear", x: 98 },
  { name: "btn_skill", caption: "技能", icon: "star", click: "reveal", x: 258 },
  { name: "btn_pet", caption: "精灵", icon: "gem", click: "open", x: 418 },
  { name: "btn_daily", caption: "日常副本", icon: "calendar", click: "click", x: 258, visible: false },
];

/**
 * The look also picks the text colour and the sound. Only btn_ok gives its label a var; for other
 * names the spread adds nothing.
 */
const Answer = ({ name, caption, look, x }: { name: string; caption: string; look: "teal" | "gold"; x: number }) => (
  <button var={name} look={look} centerX={x} y={352} width={190}>
    <label
      {...(name === "btn_ok" && { var: "label_ok" })}
      fontSize={26}
      bold
      color={look === "gold" ? color.umber : color.ivory}
      y={14}
      width={190}
      align="center"
    >
      {caption}
    </label>
    <Sound click={look === "gold" ? "click" : "page"} />
  </button>
);

/**
 * The answers are placed from the middle, at -120 and 120, with 50 between them.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <Popup size={[640, 448]} title="提示" titleVar="lab_title1">
    <label var="lab_msg" look="text" fontSize={22} y={64} width={640} align="center">
      战力不足，是否继续进入关卡？
    </label>
    <Skin of="heading" x={40} y={112} width={560} />
    <label var="lab_title2" look="heading" fontSize={20} y={116} width={640} align="center" text="变强" />
    {SHORTCUTS.map(({ name, caption, icon, click, x, visible }) => (
      <button var={name} x={x} y={164} width={124} height={160} visible={visible}>
        <Skin of="cardLight" width={124} height={160} />
        <image skin={`dynamic/datas/icon/func/${icon}.png`} x={22} y={18} width={80} height={80} />
        <label look="text" bold y={112} width={124} align="center" text={caption} />
        <Sound click={click} />
      </button>
    ))}
    <Answer name="btn_close" caption="取 消" look="teal" x={-120} />
    <Answer name="btn_ok" caption="进 入" look="gold" x={120} />
  </Popup>,
);
