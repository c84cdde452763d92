/*
 * A row for one task with title, text, progress and a button at the right. The four buttons share
 * one place, and btn_go is the one shown at first.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Skin, Sound } from "../../../theme/parts.tsx";

/**
 * Used for both the root and its background, so the two stay equal.
 */
const SIZE = { width: 1142, height: 65 };

/**
 * What remains after name and caption is spread onto the button; an entry without visible keeps
 * the default.
 */
const BUTTONS = [
  { name: "btn_go", caption: "前往", look: "teal" },
  { name: "btn_finish", caption: "完成", look: "gold", visible: false },
  { name: "btn_completed", caption: "已完成", look: "plain", visible: false },
] as const;

/**
 * The skin written after the spread of skin("card") wins over one brought by it, so the order of
 * these properties matters.
 */
export default scene(
  "View",
  SIZE,
  <image var="img_bg" {...skin("card")} skin="res/common2/bg_tiao.png" {...SIZE} />,
  <label var="lab_title" look="over" fontSize={22} x={28} y={18} text="任务1" />,
  <label var="lab_task" look="over" fontSize={20} x={190} y={20} width={520} overflow="shrink">
    通关boss试炼击杀boss
  </label>,
  <html
    var="lab_reward"
    fontSize={20}
    color={color.ivory}
    stroke={3}
    strokeColor={color.night}
    x={770}
    y={20}
    width={160}
    innerHTML="0/1"
  />,
  BUTTONS.map(({ name, caption, ...button }) => (
    <button var={name} {...button} labelSize={22} x={980} y={4} width={146} height={57}>
      {caption}
      <Sound click="reward" />
    </button>
  )),
  <button var="btn_notOpen" look="teal" gray x={980} y={4} width={146} height={57} visible={false}>
    <Skin of="lock" x={53} y={6} />
  </button>,
);
