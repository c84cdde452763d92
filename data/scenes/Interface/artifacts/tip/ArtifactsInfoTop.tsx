/*
 * Forms the head of an artifact tip: the artifact with an equipped mark below it on the left, the
 * name and five facts on the right.
 */
import { scene } from "#scene";
import { Artifact } from "../../../../theme/artifacts.tsx";
import { Tick } from "../../../../theme/parts.tsx";
import { TIP_WIDTH, TipFact } from "../../../../theme/tipBlocks.tsx";

/**
 * Each row holds the caption's name, the value's name, the caption and the sample value, in the
 * order the map below unpacks them.
 */
const FACTS = [
  ["label_year", "label_yearValue", "器魂等级:", "12级"],
  ["label_job", "label_jobValue", "限定器魂:", "光之骑士"],
  ["label_lv", "label_lvValue", "佩戴等级:", "30级"],
  ["lab_star", "lab_starValue", "当前星级:", "3星"],
  ["lab_type", "lab_typeValue", "器魂种类:", "主动器魂"],
];

/**
 * Facts start at y 44 and step by 24, so the fifth is at 140.
 */
export default scene(
  "View",
  { width: TIP_WIDTH, height: 166 },
  <box var="box_ring" x={2} y={6} width={110} height={110} mouseThrough>
    <Artifact var="ringItem" />
  </box>,
  <label var="lab_equiped" look="gain" fontSize={18} x={40} y={130}>
    已装备
    <Tick var="img_equiped" x={-32} y={-3} scaleX={0.8} scaleY={0.8} />
  </label>,
  <label var="label_name" look="title" fontSize={21} x={122} y={8} width={204} overflow="shrink" text="暮光之剑" />,
  FACTS.map(([name, value, caption, text], index) => (
    <TipFact name={name} value={value} caption={caption} text={text} x={122} y={44 + index * 24} />
  )),
);
