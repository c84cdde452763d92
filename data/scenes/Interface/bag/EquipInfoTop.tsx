/*
 * Forms the head of an equipment tip: name and equipped mark on top, then the icon beside a score,
 * three facts and a comparison line.
 */
import { scene } from "#scene";
import { digits } from "../../../theme/digits.ts";
import { IconBig, Skin } from "../../../theme/parts.tsx";
import { TIP_WIDTH, TipFact } from "../../../theme/tipBlocks.tsx";

/**
 * The name shrinks when it is too long, since its box ends at x 198 and the equipped mark starts
 * at 202. The score is a clip fed by the digits settings, drawn at 0.7 scale beside its caption.
 */
export default scene(
  "View",
  { width: TIP_WIDTH, height: 196 },
  <IconBig var="icon" x={2} y={34} />,
  <label var="label_name" look="title" fontSize={21} x={4} y={2} width={194} overflow="shrink" text="风语者护腕" />,
  <label var="lab_equip" look="gain" fontSize={17} x={202} y={6} width={80} align="right" text="已装备" />,
  <label var="lab_scoreName" look="light" fontSize={17} x={122} y={44} text="评分:" />,
  <clip var="fontClip_score" {...digits} value="1563" x={170} y={40} scaleX={0.7} scaleY={0.7} />,
  <TipFact name="label_year" value="label_yearValue" caption="部位:" text="手部" x={122} y={82} />,
  <TipFact name="lab_lv" value="lab_lvValue" caption="需要等级:" text="30级" x={122} y={108} />,
  <TipFact name="lab_strengLv" value="lab_strengLvValue" caption="强化等级:" text="12级" x={122} y={134} />,
  <label
    var="lab_worth"
    look="gain"
    fontSize={16}
    x={122}
    y={158}
    width={204}
    overflow="shrink"
    text="比见习长剑 +25"
  />,
  <Skin of="divider" x={4} y={186} width={320} />,
);
