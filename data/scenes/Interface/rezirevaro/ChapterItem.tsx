/*
 * Draws a marker on the chapter map in one of three forms: main line, branch line or boss. The
 * three boxes fill the same 240 square and just the main line starts visible, so changing the form
 * means hiding one box and showing another. Plate and Caption return loose parts whose coordinates
 * count from that square.
 */
import type { Child } from "#scene";
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Skin, Sound } from "../../../theme/parts.tsx";
import { EarnedStar } from "../../../theme/stars.tsx";

/** Stars in an arc over the island, the middle one highest. */
const STARS = [
  { x: 50, y: 24 },
  { x: 97, y: 4 },
  { x: 144, y: 24 },
];

/** The point's round plate. The map pins the marker by its middle. */
const Plate = ({ icon, size, var: name }: { icon: string; size: number; var: string }) => [
  <Skin of="disc" x={120 - size / 2} y={108 - size / 2} width={size} height={size} />,
  <image var={name} skin={icon} x={120 - size * 0.36} y={108 - size * 0.36} width={size * 0.72} height={size * 0.72} />,
];

/**
 * The strip spans 20 to 220, centred under the plate at 120. It has to follow the plate, because
 * the boss plate of 156 reaches down to 186 and would otherwise cover the strip's top at 172.
 */
const Caption = ({ var: name, children }: { var: string; children: Child }) => [
  <Skin of="strip" x={20} y={172} width={200} height={46} />,
  <label var={name} look="title" x={20} y={176} width={200} align="center">
    {children}
  </label>,
];

/**
 * Condition, character picture and lock stand outside the three boxes, so they serve whichever
 * form is showing. Both glows share the plate's centre 120,108: 20 + 100 and 8 + 100 on the main
 * line, 0 + 120 and -12 + 120 for the boss.
 */
export default scene(
  "View",
  { width: 240, height: 240 },
  <box var="box_mainLine" width={240} height={240}>
    <Skin of="glow" var="img_circle" x={20} y={8} width={200} height={200} blendMode="add" alpha={0.45} />
    <Plate var="img_mainLine" icon="dynamic/datas/icon/func/ship.png" size={124} />
    <Skin of="arrowDown" var="img_triangle" x={106} y={160} />
    <Caption var="lab_mainLine">1-2</Caption>
    {STARS.map((place, index) => (
      <EarnedStar
        size={46}
        {...place}
        dark={{ var: `img_darkStar${index + 1}` }}
        lit={{ var: `img_lightStar${index + 1}` }}
      />
    ))}
  </box>,
  <box var="box_branchLine" width={240} height={240} visible={false}>
    <Plate var="img_branchLine" icon="dynamic/datas/icon/func/star.png" size={140} />
    <Caption var="lab_branchLine">S1-1</Caption>
    <label var="lab_progress" look="number" x={20} y={218} width={200} align="center" text="35%" />
  </box>,
  <box var="box_boss" width={240} height={240} visible={false}>
    <Skin of="glow" x={0} y={-12} width={240} height={240} blendMode="add" alpha={0.6} />
    <Plate var="img_boss" icon="dynamic/datas/icon/monstertag/boss_tag_da.png" size={156} />
    <label look="over" fontSize={22} bold color={color.rose} x={20} y={0} width={200} align="center">
      首领讨伐！
    </label>
    <Caption var="lab_boss">1-5</Caption>
  </box>,
  <label var="lab_condition" look="over" x={-20} y={220} width={280} align="center" visible={false}>
    需要5个英雄达到333级
  </label>,
  <image var="img_npc" skin="res/npcTask/wenhao_zhixian.png" x={166} y={40} width={52} height={52} visible={false} />,
  <Skin of="lock" var="img_lock" x={92} y={76} width={56} height={62} visible={false} />,
  <Sound click="sail" />,
);
