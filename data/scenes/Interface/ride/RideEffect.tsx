/*
 * Stages a mount on a disc of ground among lights, sparks and smoke. All of it hangs in
 * box_container, so moving that box moves the whole group. Three looping timelines drive sparks,
 * lights and smoke independently, while qiehuan has no loop and pops in sp_ride as effect1_1
 * fades.
 */
import { move, scene, timeline } from "#scene";
import { middle, times } from "../../../theme/arrange.tsx";
import { blink, fadeOut, popIn } from "../../../theme/motions.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Counted inside box_container, which has no width, so 0 is the line the mount stands on.
 */
const MIDDLE = 0;
const GROUND = 560;

/**
 * The remainders scatter the sparks without chance, so they lie the same each time: index 4 gets x
 * -220 + 548 % 440 = -112 and y 190 + 356 % 330 = 216.
 */
const SPARKS = [
  ...times(8, (index) => ({ name: `white${index + 1}`, size: 14 + (index % 3) * 6 })),
  ...times(9, (index) => ({ name: `blue${index + 1}`, size: 18 + (index % 4) * 6 })),
].map((spark, index) => ({ ...spark, x: MIDDLE - 220 + ((index * 137) % 440), y: 190 + ((index * 89) % 330) }));

/**
 * Later lights are larger and higher, from 300 by 300 up to 510 by 450.
 */
const LIGHTS = ["effect0_1", "effect1_1", "effect0_2", "effect0_3"];
/**
 * Position sets the place: -130, 0 and 130 from the middle.
 */
const SMOKE = ["effect1_3", "effect0_4", "effect1_4"];

/**
 * In yanwu each cloud sways 20 pixels to either side of its place and is back at its first value
 * at 120, so the loop has no jump.
 */
export default scene(
  "View",
  { width: 820, height: 720, mouseThrough: true },
  // Code places it for a mount or for a skin.
  <box var="box_container" x={387} width={0} height={720} mouseThrough>
    {LIGHTS.map((name, index) => (
      <Skin
        of="glow"
        var={name}
        x={MIDDLE}
        y={GROUND - 140 - index * 10}
        width={300 + index * 70}
        height={300 + index * 50}
        {...middle}
        blendMode="add"
        alpha={0.12}
      />
    ))}
    <Skin of="disc" x={MIDDLE} y={GROUND} width={380} height={84} {...middle} />
    <image
      var="img_riding"
      skin="dynamic/datas/heroPic/hero_boy.png"
      x={MIDDLE}
      y={GROUND - 145}
      width={240}
      height={320}
      {...middle}
    />
    <sprite var="sp_ride" x={MIDDLE} y={GROUND} />
    {SMOKE.map((name, index) => (
      <Skin
        of="glow"
        var={name}
        x={MIDDLE + (index - 1) * 130}
        y={GROUND + 6}
        width={220}
        height={60}
        {...middle}
        alpha={0.3}
      />
    ))}
    {SPARKS.map(({ name, size, x, y }) => (
      <Skin of="glow" var={name} x={x} y={y} width={size} height={size} {...middle} blendMode="add" />
    ))}
  </box>,
  timeline(
    "lizishanshuo",
    { loop: true },
    SPARKS.flatMap(({ name }, index) =>
      blink(name, index % 2 ? 0.1 : 0.8, 36 + (index % 5) * 8, 0, index % 2 ? 0.9 : 0),
    ),
  ),
  timeline("guangxiao", { loop: true }, blink(LIGHTS, 0.06, 72, 0, 0.18)),
  timeline(
    "yanwu",
    { loop: true },
    SMOKE.map((name, index) =>
      move(name, {
        x: [
          [0, MIDDLE + (index - 1) * 130 - 20, "sineInOut"],
          [60, MIDDLE + (index - 1) * 130 + 20, "sineInOut"],
          [120, MIDDLE + (index - 1) * 130 - 20],
        ],
      }),
    ),
  ),
  timeline("qiehuan", popIn("sp_ride"), fadeOut("effect1_1", 0, 12)),
);
