/*
 * Draws one fight record: an attack or defence icon, the result with its time, the opponent and a
 * row of heads.
 */
import { scene } from "#scene";
import { Fighter, Heads, ROW } from "../../../theme/arena.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Win and loss strips share one spot, and only the won one starts visible, so code that shows one
 * must hide the other.
 */
const Result = ({ won }: { won: boolean }) => (
  <image var={won ? "img_win" : "img_lose"} {...skin("strip")} x={96} y={12} width={150} height={42} visible={won}>
    <label
      var={won ? "lab_win" : "lab_lose"}
      look="title"
      color={won ? color.gold : color.mist}
      width={150}
      y={2}
      align="center"
    >
      {won ? "胜 利" : "失 败"}
    </label>
  </image>
);

/**
 * The two icons overlap in the same way, with img_def hidden at first.
 */
export default scene(
  "View",
  { width: ROW, height: 92 },
  <Skin of="card" width={ROW} height={92} />,
  <image var="img_atk" skin="dynamic/datas/icon/item/sword_white.png" x={16} y={12} width={68} height={68} />,
  <image
    var="img_def"
    skin="dynamic/datas/icon/item/armour_blue.png"
    x={16}
    y={12}
    width={68}
    height={68}
    visible={false}
  />,
  <Result won />,
  <Result won={false} />,
  <label var="lab_recordTime" look="smallLight" x={96} y={58} width={150} align="center" text="29秒之前" />,
  <Fighter x={290} />,
  <Heads x={700} />,
);
