/*
 * Shows the reveal of a new hero as a framed card in front of turned-up light effects, with a line
 * of welcome below. The timeline pops the card, fades in the frame and blinks the small lights.
 * The lights are created from one table, and the same keys are handed to the animation, so a light
 * added there is both drawn and blinked.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { skin, skinPath } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { blink, fadeIn, popIn } from "../../../theme/motions.ts";
import { Skin, Sound } from "../../../theme/parts.tsx";

/** Lights around the card. */
const LIGHTS = { a: [-250, -150], b: [250, -180], c: [-280, 120], d: [270, 90], e: [0, -260] };

/**
 * Everything around the card shares its centre, 40 above the middle of the screen, and for that
 * reason 40 is taken from each light's y: e goes from -260 to -300, just over the card's top edge
 * at -290. The frame is 20 larger than the card both ways, leaving a border of 10 on each side.
 * Moving the card means changing all of these offsets.
 */
export default scene(
  "View",
  full,
  <Sound open="reveal" />,
  <image var="bg" skin="res/uiGames/bg.png" {...full} covers mouseEnabled />,
  <image
    name="pattern"
    skin={skinPath("rays")}
    centerX={0}
    centerY={-40}
    width={900}
    height={900}
    blendMode="add"
    alpha={0.4}
  />,
  <image name="card" {...skin("panel")} centerX={0} centerY={-40} width={380} height={500} {...middle}>
    <image skin="dynamic/datas/heroPic/hero_boy.png" x={30} y={50} width={320} height={426} />
  </image>,
  <image name="frame" {...skin("cardOn")} centerX={0} centerY={-40} width={400} height={520} />,
  <image
    var="img_light"
    skin={skinPath("glow")}
    centerX={0}
    centerY={-40}
    width={620}
    height={620}
    blendMode="add"
    alpha={0.4}
  />,
  Object.entries(LIGHTS).map(([name, [x, y]]) => (
    <Skin of="glow" name={name} centerX={x} centerY={y - 40} width={60} height={60} blendMode="add" />
  )),
  <image {...skin("strip")} centerX={0} bottom={40} width={900} height={80}>
    <label look="title" color={color.gold} width={900} y={20} align="center" text="亲爱的孩子，我会记录你的冒险" />
  </image>,
  timeline("ani2", popIn("card"), fadeIn("frame", 8), blink(Object.keys(LIGHTS), 0.2, 48, 8)),
);
