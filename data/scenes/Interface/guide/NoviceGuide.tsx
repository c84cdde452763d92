/*
 * Lays a guide over the game: four plain areas that take the mouse, a small and a big tip, and an
 * arrow with two glows. The root lets the mouse through and the tips and the arrow ignore it, so
 * they do not get in the way of the press they ask for. The timelines find the arrow by its id,
 * pointer, and the glows by their var. The arrow's movement goes from y 40 to 22 and back to 40,
 * its resting place, so it can repeat without a jump.
 */
import { move, scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { blink, popIn } from "../../../theme/motions.ts";
import { RoundMask, Skin } from "../../../theme/parts.tsx";

/**
 * Text style of both tips. Wrapping follows the width set on the html node, 282 of 330 in the
 * small tip, which leaves 24 on both sides.
 */
const words = { fontSize: 22, color: "#ffffff", leading: 9, wordWrap: true } as const;

/** Points at what to press next. Code places everything around the target. */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <image var="img_container" {...full} visible={false} />,
  <image var="img_bg" {...full} />,
  ...["img_top", "img_left", "img_bottom", "img_right"].map((name) => <image var={name} mouseEnabled />),
  <image var="img_smallTip" {...skin("tip")} width={330} height={110} mouseEnabled={false}>
    <html var="rich_sTip" {...words} x={24} y={24} width={282} innerHTML="点这里打开背包" />
  </image>,
  <image var="img_bigTip" {...skin("tip")} width={540} height={170} mouseEnabled={false}>
    <Skin of="disc" x={-30} y={30} width={116} height={116} />
    <image skin="dynamic/datas/icon/head/npc_30001.png" x={-22} y={38} width={100} height={100}>
      <RoundMask size={100} />
    </image>
    <html var="rich_bTip" {...words} x={104} y={30} width={410}>
      船长，云海的风起了！先穿上这件铠甲，再去会会那些灯灵。
    </html>
  </image>,
  <image var="img_arrow" width={80} height={80} {...middle} mouseEnabled={false}>
    <Skin of="glow" var="img_guang" x={40} y={70} width={120} height={120} {...middle} blendMode="add" />
    <Skin of="glow" var="img_guang1" x={40} y={70} width={70} height={70} {...middle} blendMode="add" />
    <Skin of="arrow" id="pointer" x={40} y={40} width={80} height={80} {...middle} rotation={90} />
  </image>,
  <button var="btn_skip" look="plain" right={24} top={104} width={140} height={60} visible={false} label="脱离引导" />,
  timeline("in", popIn(["pointer", "img_guang"])),
  timeline(
    "jiantou",
    move("pointer", {
      y: [
        [0, 40, "sineInOut"],
        [9, 22, "sineInOut"],
        [18, 40],
      ],
    }),
  ),
  timeline("guang", blink(["img_guang", "img_guang1"], 0.3, 24)),
);
