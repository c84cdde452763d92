/*
 * Celebrates a newly opened function with four lettered discs, an emblem amid sparks, the
 * function's name, condition and description, and a button to confirm. Playing ani1 brings the
 * parts in one after another, while ani2 loops and turns the rays. Both reach their targets by
 * name, id or var.
 */
import { scene, timeline } from "#scene";
import { full, middle, times } from "../../theme/arrange.tsx";
import { Backdrop } from "../../theme/heroPages.tsx";
import { fadeIn, popIn, spin } from "../../theme/motions.ts";
import { Dim, Skin, Sound, TextButton } from "../../theme/parts.tsx";

/**
 * Keys name the discs and are also the targets that ani1 pops in, so both uses follow a change
 * here. Their order sets place and time: with four entries the discs centre at -156, -52, 52 and
 * 156 and start at 2, 5, 8 and 11.
 */
const BANNER = { gong: "功", neng: "能", kai: "开", qi: "启" };

/** Short rays that burst out on both sides of the emblem. */
const sparks = [
  ...times(4, (index) => ({ id: `L${index + 1}`, centerX: -170 - index * 34, rotation: 180 })),
  ...times(4, (index) => ({ id: `R${index + 1}`, centerX: 170 + index * 34, rotation: 0 })),
];

/**
 * Sparks fade outwards: index % 4 gives 0.8, 0.6, 0.4 and 0.2 on the left and starts again for the
 * right.
 */
export default scene(
  "View",
  full,
  <Sound open="reveal" />,
  <box id="sky" {...full} mouseEnabled>
    <Backdrop mouseEnabled={false} />
    <Dim alpha={0.4} />
  </box>,
  <Skin of="rays" name="light" centerX={0} centerY={-40} width={620} height={620} {...middle} alpha={0.4} />,
  <Skin of="strip" id="band" left={0} right={0} centerY={110} height={170} />,
  ...Object.entries(BANNER).map(([name, sign], index) => (
    <Skin of="disc" name={name} centerX={(index - 1.5) * 104} centerY={-250} {...middle}>
      <label look="title" fontSize={46} width={96} y={18} align="center" text={sign} />
    </Skin>
  )),
  <Skin of="disc" name="new" centerX={0} centerY={-90} width={190} height={190} {...middle}>
    <image var="img_icon" skin="dynamic/datas/icon/func/gem.png" x={35} y={35} width={120} height={120} />
  </Skin>,
  <Skin of="ring" name="SMILE" centerX={0} centerY={-90} width={206} height={206} {...middle} />,
  ...sparks.map(({ id, ...place }, index) => (
    <Skin of="arrowRight" name={id} {...place} centerY={-90} {...middle} alpha={0.8 - (index % 4) * 0.2} />
  )),
  <label var="lab_funcName" look="title" fontSize={34} centerX={0} centerY={60} text="能量收集器" />,
  <Skin of="divider" var="img_left" centerX={-230} centerY={60} width={220} />,
  <Skin of="divider" var="img_right" centerX={230} centerY={60} width={220} />,
  <label var="lab_openCondition" look="gain" centerX={0} centerY={102} text="（35级开启）" />,
  <label var="lab_desc" look="light" centerX={0} centerY={148} width={820} align="center" wordWrap>
    收集云海散落的灵光，离线时也能积攒历练
  </label>,
  <TextButton var="btn_ok" look="gold" centerX={0} centerY={260} width={220} {...middle} label="确认" />,
  timeline(
    "ani1",
    fadeIn(["sky", "band"]),
    Object.keys(BANNER).flatMap((name, index) => popIn(name, 2 + index * 3)),
    popIn(["new", "SMILE"], 10),
    popIn("btn_ok", 20),
  ),
  timeline("ani2", { loop: true }, spin("light", 240)),
);
