/*
 * Presents a newly gained artifact above a dimmed ground: a title between lines of light, a
 * lantern hanging over it, the artifact's place on a pedestal before turning rays, and a line of
 * story. Two looping timelines move the parts, and they find them by name or id: "SMILE", "a" and
 * "b" for ani1, "rays" for turn. Renaming one of these parts means changing its timeline too.
 */
import { scene, timeline } from "#scene";
import { full, middle, times } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { blink, bob, spin } from "../../../theme/motions.ts";
import { Dim, Skin, Sound } from "../../../theme/parts.tsx";
import { Pedestal } from "../../../theme/pedestal.tsx";

const WIDTH = 1200;
/**
 * Axis of the layout, 600. The two stars keep the same distance of 178 from it: one ends at 422,
 * the other starts at 778.
 */
const MIDDLE = WIDTH / 2;

/** Four lines of light on each side of the title, the nearest one the longest. */
const LINES = times(4, (index) => ({ length: 300 - index * 60, y: 84 + index * 14 }));

/**
 * The text is a child of the image, so the word moves and fades with it. The x given is the centre
 * of the word, not its left edge.
 */
const Word = ({ name, x, children }: { name: string; x: number; children: string }) => (
  <image name={name} x={x} y={110} width={130} height={72} {...middle}>
    <label look="title" fontSize={56} color={color.gold} width={130} align="center">
      {children}
    </label>
  </image>
);

/**
 * Lines at the left start at 600 - 230 - length and so all end at 370; those at the right all
 * start at 830. The longest pair therefore covers 70 to 370 and 830 to 1130.
 */
export default scene(
  "View",
  full,
  <Dim alpha={0.8} />,
  <Skin of="vignette" var="img_bg" {...full} mouseEnabled />,
  <box centerX={0} centerY={0} width={WIDTH} height={720} mouseThrough>
    <image skin="res/artifacts/yindaoxian.png" x={MIDDLE - 4} y={-180} height={224} />
    <image
      name="SMILE"
      skin="dynamic/datas/icon/artifacts/lantern_red.png"
      x={MIDDLE}
      y={72}
      width={64}
      height={64}
      {...middle}
    />
    {LINES.map(({ length, y }, index) => [
      <Skin of="divider" name={`L${index + 1}`} x={MIDDLE - 230 - length} y={y} width={length} />,
      <Skin of="divider" name={`R${index + 1}`} x={MIDDLE + 230} y={y} width={length} />,
    ])}
    <Word name="get" x={MIDDLE - 100}>
      获得
    </Word>
    <Word name="artifact" x={MIDDLE + 100}>
      神器
    </Word>
    <image name="a" skin="res/artifacts/artifact_star1.png" x={MIDDLE - 208} y={92} width={30} height={30} />
    <image name="b" skin="res/artifacts/artifact_star1.png" x={MIDDLE + 178} y={92} width={30} height={30} />
    <box var="box_ring" x={MIDDLE} y={380} mouseThrough>
      <Skin of="rays" id="rays" width={640} height={640} {...middle} blendMode="add" alpha={0.5} />
      <Pedestal x={0} y={176} radius={190} />
      <image var="img_weaponFireEffCon" />
      <image var="img_hero" y={176} />
    </box>
    <Skin of="strip" x={MIDDLE - 420} y={616} width={840} height={60} />
    <label var="lab_desc" look="title" fontSize={26} x={MIDDLE - 420} y={629} width={840} align="center">
      它认得你的手。从今天起，它只为你发光。
    </label>
  </box>,
  <Sound open="reveal" />,
  timeline("ani1", { loop: true }, bob("SMILE", 72, 6, 72), blink(["a", "b"], 0.3, 72)),
  timeline("turn", { loop: true }, spin("rays", 480)),
);
