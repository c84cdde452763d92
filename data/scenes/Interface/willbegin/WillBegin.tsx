/*
 * Shows a 760 by 420 announcement card for a feature that opens at a later level: a half-length
 * hero picture on the left, title and opening level at the top right, and a sentence with three
 * icons below. The timeline "ani1" pops in the sentence and icons.
 */
import { scene, timeline } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { popIn } from "../../../theme/motions.ts";
import { IconBig, Skin } from "../../../theme/parts.tsx";

/**
 * Each entry is spread straight into a Skin, and "as const" keeps the values of "of" as literal
 * types. The arrows give no width or height of their own.
 */
const DECOR = [
  { name: "bg_point", of: "vignette", x: 0, y: 0, width: 760, height: 420 },
  { name: "shadow", of: "shade", x: 40, y: 330, width: 220, height: 30 },
  { name: "bg_tittle", of: "strip", x: 290, y: 44, width: 430, height: 60 },
  { name: "bg_tittle2", of: "strip", x: 290, y: 108, width: 430, height: 36 },
  { name: "bg2_white", of: "insetDark", x: 290, y: 220, width: 430, height: 160 },
  { name: "bg_color", of: "divider", x: 290, y: 206, width: 430, height: 6 },
  { name: "sanjiao_up", of: "arrowUp", x: 366, y: 14 },
  { name: "sanjiao_down", of: "arrowDown", x: 366, y: 388 },
] as const;

/**
 * The order runs from back to front: the decoration follows the panels and precedes the hero
 * picture and texts, so moving it to the end would cover them. The timeline names "xinxiban",
 * which must stay the name of the box.
 */
export default scene(
  "View",
  { width: 760, height: 420 },
  <Skin of="panelDark" name="bg" width={760} height={420} />,
  <Skin of="insetDark" name="bg_blue" x={24} y={40} width={250} height={340} />,
  <Skin of="glow" name="bg_white" x={40} y={90} width={220} height={220} alpha={0.4} />,
  ...DECOR.map((piece) => <Skin {...piece} />),
  <image name="pepole" skin="dynamic/datas/heroPic/half_hero_girl.png" x={10} y={72} width={280} height={308} />,
  <box name="tittle" x={310} y={52} width={400} height={90} mouseThrough>
    <label look="title" fontSize={32} text="基因潜能" />
    <label look="smallLight" x={150} y={14} text="ANCIENT TEXTS" />
    <label look="gain" y={60} text="30级开启" />
  </box>,
  <box name="xinxiban" x={310} y={156} width={400} height={210} mouseThrough>
    <label look="light" fontSize={18} width={400} wordWrap text="古老的文字会唤醒英雄沉睡的力量" />
    {times(3, (index) => (
      <IconBig x={index * 126 + 8} y={88} />
    ))}
  </box>,
  <Skin of="cardOn" name="mengban" width={760} height={420} alpha={0.3} />,
  timeline("ani1", popIn("xinxiban")),
);
