/*
 * Lays out character creation: the hero before a clock face on the left, name and sex on the
 * right. FACE places the rays, the circles, the lamps and the pedestal's x, so the face moves as
 * one. The lamps and the timeline that lights them share the names made by lamp, and a second
 * timeline turns the rays.
 */
import { scene, timeline } from "#scene";
import { full, middle, times } from "../../../theme/arrange.tsx";
import { Dice } from "../../../theme/dice.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { blink, spin } from "../../../theme/motions.ts";
import { IconButton, RedDot, Skin, Sound, TextButton } from "../../../theme/parts.tsx";
import { Pedestal } from "../../../theme/pedestal.tsx";

/** The hero stands before a clock face, whose twelve lamps light up one after another. */
const HOURS = 12;
/**
 * Centre and radius in pixels, measured inside the roles box.
 */
const FACE = { x: 430, y: 330, radius: 270 };
/**
 * Counts from 1: hour 0 is yuan1, hour 11 is yuan12. Use it for both node and motion, or the blink
 * finds no lamp.
 */
const lamp = (hour: number) => `yuan${hour + 1}`;

/**
 * Hour 0 is at the top and the hours run clockwise.
 */
const hourPlace = (hour: number) => {
  // A full turn over twelve hours, in radians: hour 3 gives a quarter turn.
  const angle = (hour / HOURS) * 2 * Math.PI;
  // Minus the cosine because y grows downward. Hour 0 lands at (430, 60), hour 3 at (700, 330).
  return { x: FACE.x + Math.sin(angle) * FACE.radius, y: FACE.y - Math.cos(angle) * FACE.radius };
};

/**
 * What both sex buttons share; x and width are set at each use.
 */
const sexButton = {
  ...skin("plain"),
  labelSize: 26,
  labelBold: true,
  labelColors: color.ink,
  y: 290,
  height: 64,
} as const;

/** Code lights it around the sex that is chosen. */
const Chosen = () => <Skin of="cardOn" name="chosen" left={-4} right={-4} top={-4} bottom={-4} visible={false} />;

/**
 * The lamps' glow starts at alpha 0, so they stay dark until ani1 runs, whose last argument grows
 * by 12 per lamp, from 0 to 132. The outer box enlarges the hero without touching the container's
 * own scale: 0.55 * 1.68 is about 0.92.
 */
export default scene(
  "View",
  full,
  <image name="bg" skin="res/uiGames/bg.png" {...full} covers mouseEnabled />,
  <image name="bg_color" skin="res/kit/vignette.png" {...full} />,
  <box name="roles" centerX={-290} centerY={0} width={860} height={720} mouseThrough>
    <Skin
      of="rays"
      name="guang"
      x={FACE.x}
      y={FACE.y}
      width={760}
      height={760}
      {...middle}
      blendMode="add"
      alpha={0.4}
    />
    <box x={FACE.x} y={FACE.y}>
      <circle radius={FACE.radius} fillColor="rgba(6,20,26,0.35)" lineColor={color.gold} lineWidth={6} />
      <circle radius={FACE.radius - 14} lineColor={color.gold} lineWidth={2} />
    </box>
    {times(HOURS, (hour) => (
      <Skin of="disc" width={44} height={44} {...middle} {...hourPlace(hour)}>
        <Skin of="glow" name={lamp(hour)} x={-18} y={-18} width={80} height={80} blendMode="add" alpha={0} />
      </Skin>
    ))}
    <Pedestal x={FACE.x} y={628} radius={186} />
    {/* The controller shows the hero at 0.55 and far down in his box. */}
    <box x={182} y={-300} scaleX={1.68} scaleY={1.68}>
      <box var="img_roleContainer" />
    </box>
  </box>,
  <image name="bg_name" {...skin("panel")} centerX={330} centerY={0} width={560} height={476} mouseEnabled>
    <Skin of="ribbon" name="tittle" centerX={0} top={-26} width={400}>
      <label look="title" width={400} y={11} align="center" text="请输入你的名字？" />
    </Skin>
    <input
      var="textInput_name"
      look="field"
      prompt="请输入2-6字以内的汉字或字母"
      maxChars={12}
      fontSize={24}
      x={44}
      y={84}
      width={396}
      height={68}
    />
    <IconButton var="btn_random" of="round" x={484} y={118}>
      <Dice x={32} y={32} />
    </IconButton>
    <label var="lab_sameName" look="warning" color={color.red} x={58} y={160} visible={false} text="此名字已被使用" />
    <Skin of="divider" x={44} y={208} width={472} />
    <label look="small" fontSize={20} width={560} y={236} align="center" text="选择性别" />
    <button var="btn_male" {...sexButton} x={44} width={226}>
      男
      <Chosen />
      <Sound click="click" />
    </button>
    <button var="btn_female" {...sexButton} x={290} width={226}>
      女
      <Chosen />
      <Sound click="click" />
    </button>
    <TextButton var="btn_sure" look="gold" centerX={0} y={376} width={260} height={72} click="confirm" label="确 定">
      <RedDot name="sp_redPoint" var="sp_redPoint" visible={false} />
    </TextButton>
  </image>,
  timeline("ani1", { loop: true }, ...times(HOURS, (hour) => blink(lamp(hour), 0, 24, hour * 12))),
  timeline("ani2", { loop: true }, spin("guang", 720)),
);
