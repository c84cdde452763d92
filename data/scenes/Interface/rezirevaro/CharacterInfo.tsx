/*
 * Introduces a character full screen, with the portrait on the left and the name and description
 * on the right. The In timeline brings these parts in, while the others keep the edge ornaments
 * and the arrow moving. The 50, 0 and 0 handed to slideIn equal the x of portrait, name and
 * description in the layout, so moving one of these parts means changing both numbers. Timelines
 * find parts by var or by name, which makes the plain names matter as well.
 */
import { move, scene, timeline } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { bob, fadeIn, slideIn } from "../../../theme/motions.ts";
import { Cell, Dim, Skin, TextButton } from "../../../theme/parts.tsx";

/** Ornaments that wander along the upper or lower edge for ever. */
const Edge = ({ name, y }: { name: string; y: { top: number } | { bottom: number } }) =>
  [name, `${name}0`].map((part, index) => (
    <image name={part} {...skin("divider")} x={index * 1700} {...y} width={1690} height={12} alpha={0.7} />
  ));

/**
 * Shifts both copies of an ornament left by 1700, the first from 0 to -1700 and the second from
 * 1700 to 0. At the end the second stands where the first began, so the loop restarts without a
 * jump. The step is the 1690 width plus a gap of 10 and must match the 1700 used in Edge.
 */
const wander = (name: string) =>
  timeline(
    `${name}1`,
    [name, `${name}0`].map((part, index) =>
      move(part, {
        x: [
          [0, index * 1700],
          [480, (index - 1) * 1700],
        ],
      }),
    ),
  );

// The description runs to the left when it is longer than its line.
export default scene(
  "View",
  full,
  <Dim alpha={0.8} />,
  <image
    name="lv"
    skin="res/kit/rays.png"
    centerX={-300}
    centerY={-20}
    width={900}
    height={900}
    blendMode="add"
    alpha={0.2}
  />,
  <Skin of="strip" left={0} right={0} centerY={40} height={420} />,
  <Edge name="shang" y={{ top: 90 }} />,
  <Edge name="xia" y={{ bottom: 90 }} />,
  <box name="juese" centerX={-300} centerY={0} width={520} height={620} mouseThrough>
    <image var="img_light" skin="res/kit/glow.png" width={520} height={620} blendMode="add" alpha={0.5} />
    <image var="img_lihui" skin="dynamic/datas/heroPic/hero_8_1.png" x={50} y={30} width={420} height={560} />
    <image var="img_boss" x={260} y={560} />
  </box>,
  <box name="zi" centerX={310} centerY={-20} width={620} height={220} mouseThrough>
    <box name="Name" width={620} height={110} mouseThrough>
      <html var="rich_name" fontSize={80} color={color.gold} width={620} innerHTML="风行者" />
    </box>
    <Skin of="divider" y={118} width={600} />
    <panel name="Panel1" y={140} width={600} height={50}>
      <label var="lab_desc" look="light" fontSize={26} y={6} text="这里要输入的对话框！这里要输入的对话框！" />
    </panel>
  </box>,
  <list centerX={310} centerY={120} width={600} height={8} repeatX={10} repeatY={1} spaceX={10}>
    <Cell>
      <image name="render" skin="res/rezirevaro/lianxian.png" width={50} height={6} />
    </Cell>
  </list>,
  <box name="skip" right={40} bottom={30} width={170} height={72} mouseThrough>
    <TextButton var="btn_skip" look="teal" width={170} height={64} label="跳过">
      <image name="btn_skip_1" skin="res/kit/arrowRight.png" x={132} y={17} width={22} height={30} />
    </TextButton>
  </box>,
  <box name="jiantou" right={228} bottom={50} width={40} height={40} mouseThrough>
    <sprite var="sp_arrow" texture="res/kit/arrow.png" width={40} height={40} />
  </box>,
  timeline(
    "In",
    fadeIn("lv", 0, 12),
    slideIn("img_lihui", "x", 50, -500),
    slideIn("rich_name", "x", 0, 700, 4),
    slideIn("lab_desc", "x", 0, 700, 8),
  ),
  wander("shang"),
  wander("xia"),
  timeline("jiantou", bob("sp_arrow", 0)),
);
