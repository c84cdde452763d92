/*
 * Frames the task log: tabs on the left, a top bar with the currencies, and an empty
 * box_uiContainer as the place for a page. Two timelines bring the parts in, the tabs by sliding
 * and the content by fading. Despite its name, box_right stands at the left edge.
 */
import { scene, timeline } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { fadeIn, slideIn } from "../../../theme/motions.ts";
import { SideTabs, Sky, TopBar } from "../../../theme/parts.tsx";

/**
 * The slide of the tab box uses its resting left of 8; at -180 the box, 170 wide, lies wholly off
 * the screen.
 */
const TABS = [
  { caption: "日常任务", red: "byCode" },
  { caption: "成就任务", red: "byCode" },
  { caption: "新手任务", red: "byCode" },
  { caption: "角色任务", red: "byCode" },
  { caption: "冒险历练", red: "byCode" },
  { caption: "家园任务", red: "byCode" },
] as const;

/** The adventure log: every kind of task has its page. */
export default scene(
  "View",
  full,
  <Sky sky={{ var: "img_bg" }} haze={{ var: "dian" }} />,
  <box var="box_right" left={8} top={96} width={170} height={440} mouseThrough>
    <SideTabs items={TABS} width={170} />
  </box>,
  <box var="box_listContainer" left={190} right={20} top={84} bottom={12} mouseThrough>
    <box var="box_uiContainer" {...full} mouseThrough />
  </box>,
  <TopBar title="历练" currency="box_currency" />,
  timeline("ani1", slideIn("box_right", "left", 8, -180)),
  timeline("ani2", fadeIn("box_listContainer")),
);
