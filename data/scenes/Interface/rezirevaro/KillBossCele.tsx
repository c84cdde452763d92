/*
 * Plays a flourish for a defeated boss: a glow fades in, and streaks of light and the two halves
 * of a caption come in from either side. The killboss timeline finds its targets by node name, so
 * a renamed node has to be renamed there too.
 */
import { scene, timeline } from "#scene";
import { middle } from "../../../theme/arrange.tsx";
import { skinPath } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { fadeIn, popIn, slideIn } from "../../../theme/motions.ts";
import { Skin, Sound } from "../../../theme/parts.tsx";

/** Streaks of light on either side, the outer ones thinner. */
const STREAKS = ["", "1", "2", "3", "4"];

/**
 * The streaks step towards the middle: l4 gets x 90 + 120 = 210, y 280 + 104 = 384 and height 60 -
 * 36 = 24, and r4 gets x 790 - 120 = 670. The x values in slideIn repeat the resting places of l,
 * r, L and R.
 */
export default scene(
  "View",
  { width: 1440, height: 720, mouseThrough: true },
  <Skin of="glow" name="guang" x={220} y={60} width={1000} height={600} blendMode="add" alpha={0.5} />,
  ["l", "r"].map((side) =>
    STREAKS.map((number, index) => (
      <Skin
        of="strip"
        name={side + number}
        x={side === "l" ? 90 + index * 30 : 790 - index * 30}
        y={280 + (index % 2 ? -1 : 1) * index * 26}
        width={560}
        height={60 - index * 9}
      />
    )),
  ),
  <image name="pointL" skin={skinPath("star")} x={330} y={330} width={0} height={0} />,
  <image name="pointR" skin={skinPath("star")} x={1110} y={330} width={0} height={0} />,
  <box name="KO" x={720} y={340} width={520} height={180} {...middle}>
    {["首领", "讨伐"].map((half, index) => (
      <label
        name={index === 0 ? "L" : "R"}
        look="title"
        fontSize={120}
        color={color.gold}
        x={index * 260}
        y={10}
        width={260}
        align="center"
      >
        {half}
      </label>
    ))}
  </box>,
  <Sound open="Sound3" />,
  timeline(
    "killboss",
    fadeIn("guang", 0, 6),
    slideIn("l", "x", 90, -700),
    slideIn("r", "x", 790, 700),
    slideIn("L", "x", 0, -500, 4),
    slideIn("R", "x", 260, 500, 4),
    popIn("KO", 4),
  ),
);
