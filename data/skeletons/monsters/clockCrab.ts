/*
 * Builds a crab of brass and steel: painters for its pieces, functions that write key frames, and
 * a figure that joins both through bone names. Painters draw around the joint of their bone, so a
 * clip moves a piece by keying that bone. Clips are mostly made of layers, with `over` laying a
 * pose sequence on a steady movement such as the turning key or the walking legs. Attacks also
 * carry a `blow`, whose times have to agree with the keys of the same clip.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, spot, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { box, oval, path, star } from "../../art/paint/shapes.ts";
import type { Blow } from "../blow.ts";
import { blow } from "../blow.ts";
import type { BoneKeys } from "../clip.ts";
import { clip, over } from "../clip.ts";
import type { Clip, Figure } from "../Figure.ts";
import { part } from "../Figure.ts";

const BRASS = "#d99a3e";
const COPPER = "#b8603c";
const STEEL = "#7f98a6";

// Old clockwork that went on walking after its makers had gone. The key on its back still turns.

function drawShell(pen: Pen) {
  const dome = path("M-40 -8C-42 -40 -22 -56 2 -56C28 -56 44 -38 42 -8C26 2 -24 2 -40 -8Z");
  solid(pen, dome, BRASS, { depth: 5 });
  inside(pen, dome, () => {
    line(pen, path("M-44 -14C-20 -4 22 -4 46 -14"), 7, thin("#6b4315", 0.5));
    line(pen, path("M-18 -56C-26 -40 -26 -20 -20 -4M20 -56C28 -40 28 -20 24 -4"), 2, thin("#6b4315", 0.55));
    spot(pen, -14, -46, 16, thin("#fff3c8", 0.75));
  });
  // The rivets sit higher the further out they are, -10.8 at x 10 and -12.6 at x 33, and so follow
  // the curve of the dark band.
  for (const x of [-31, -10, 12, 33]) fill(pen, oval(x, -10 + Math.abs(x) * -0.08, 2.2), ["#fff0bd", "#8f5c1f"]);
  const window = oval(3, -31, 11.5);
  solid(pen, window, "#123a45", { depth: 2 });
  inside(pen, window, () => {
    fill(pen, star(3, -31, 9, 6.6, 9), "#e9b44c");
    fill(pen, oval(3, -31, 3.4), "#7a4b16");
    spot(pen, 3, -31, 12, thin("#ffb347", 0.55));
  });
  // The rim comes last and outside the clip, so it covers the edge where wheel and glow are cut
  // off.
  line(pen, window, 2.4, ["#fff0bd", "#8f5c1f"]);
}

/**
 * The shaft's foot is at the zero point and both wings mirror each other about x 0. `winding`
 * needs that, since it turns the key by flipping `scaleX`.
 */
function drawKey(pen: Pen) {
  solid(pen, box(-2.6, -16, 5.2, 18, 2), STEEL, { depth: 1.4 });
  for (const side of [-1, 1]) {
    const wing = oval(side * 8, -20, 8, 6.4);
    solid(pen, wing, COPPER, { depth: 1.8 });
    fill(pen, oval(side * 8.4, -20, 3.6, 2.6), "#3a1d18");
  }
}

/**
 * Takes the glow first and returns a painter, so that one drawing serves for both moods. The
 * slanting brow is the same in either; only the pupil's colour changes.
 */
const drawEye = (glow: string) => (pen: Pen) => {
  solid(pen, box(-2, -4, 4, 14, 2), STEEL, { depth: 1.2 });
  solid(pen, oval(0, -8, 7), "#e8e0cc", { depth: 1.8 });
  fill(pen, oval(1.6, -8, 3.8), glow);
  fill(pen, oval(0.2, -9.6, 1.3), "#ffffff");
  line(pen, path("M-6.6 -13L6 -10.4"), 2.6, "#4b2a14");
};

/**
 * The foot ends 20 below the joint and the legs hang at y -20, so an unturned leg just reaches the
 * ground line at 0.
 */
function drawLeg(pen: Pen) {
  solid(pen, path("M-4 -3L4 -3L3.4 9L8 19L3 20L-3.6 10Z"), STEEL, { depth: 1.6 });
  fill(pen, oval(0, 0, 2.2), ["#fff0bd", "#8f5c1f"]);
}

/**
 * The arm ends at about x 22, near where the claw's bone is set, at 20 or 21. The brass disc
 * covers the shoulder joint.
 */
function drawArm(pen: Pen) {
  solid(pen, path("M-4 -5C4 -9 16 -7 22 -2L20 5C12 3 4 4 -3 5Z"), STEEL, { depth: 1.8 });
  solid(pen, oval(0, 0, 5), BRASS, { depth: 1.4 });
}

const drawClaw = (pen: Pen) => {
  solid(pen, path("M-6 2C-8 -12 6 -24 26 -20C34 -18 39 -12 40 -6C30 -12 20 -10 15 -3C13 2 4 8 -6 2Z"), COPPER, {
    depth: 3,
  });
  // Teeth on the lower edge of the claw, facing the jaw.
  for (const x of [22, 28]) fill(pen, path(`M${x} -10L${x + 4} -9L${x + 1} -4.6Z`), "#ffe9c0");
};
/**
 * Hinged at the same point as the claw, because the jaw's bone has no offset from it. A positive
 * rotation swings the jaw down and opens the pincer.
 */
const drawJaw = (pen: Pen) => {
  solid(pen, path("M-4 -3C4 6 20 10 34 2C30 12 14 17 2 11C-4 8 -7 2 -4 -3Z"), COPPER, { depth: 2.4 });
};

/**
 * The order counts: `scuttle` puts every second leg half a cycle behind.
 */
const LEGS = ["legA", "legB", "legC", "legD"];

/**
 * Makes one walking cycle. Each leg swings from -swing to swing on the ground in the first half
 * and comes back in the second, raised by `height` halfway. No key is written at `duration`
 * itself, so the cycle relies on a looping clip to close. With a height of 0, as in the fall, the
 * legs just paddle.
 */
const scuttle = (duration: number, swing: number, height: number): BoneKeys => {
  const keys: BoneKeys = {};
  LEGS.forEach((leg, i) => {
    // 0 for `legA` and `legC`, 0.5 for `legB` and `legD`, so that one pair stands while the other
    // is lifted.
    const phase = (i % 2) * 0.5;
    for (const [share, angle, lift] of [
      [0, -swing, 0],
      [0.5, swing, 0],
      [0.75, 0, -height],
    ]) {
      // The remainder wraps late keys to the start. In a run of 440, `legA` has keys at 0, 220 and
      // 330; `legB` has them at 220, 0 and 110.
      const time = Math.round(((share + phase) % 1) * duration);
      // Legs share times, as all four do at 0 and 220 in the run, so a key is added to what is
      // already there. Without the spread the last leg would wipe out the others.
      keys[time] = { ...keys[time], [`${leg}.rotation`]: angle, [`${leg}.y`]: lift } as BoneKeys[number];
    }
  });
  return keys;
};

/**
 * The neutral pose in which many clips begin or end, so that one can follow another without a
 * jump. It does not cover `base`, the legs or the eyes: a clip that moves those has to set them
 * back itself, as `whirl` does in its last key.
 */
const rest: BoneKeys[number] = {
  "body.x": 0,
  "body.y": 0,
  "body.rotation": 0,
  "body.scaleX": 1,
  "body.scaleY": 1,
  "armNear.rotation": 0,
  "armFar.rotation": 0,
  "jawNear.rotation": 0,
  "jawFar.rotation": 0,
  "key.scaleX": 1,
};

/** The key turns about its shaft. */
const winding = (duration: number, turns: number): BoneKeys =>
  Object.fromEntries(
    Array.from({ length: turns * 2 }, (_, i) => [
      Math.round((i * duration) / (turns * 2)),
      { "key.scaleX": i % 2 ? -1 : 1 },
    ]),
  );

/**
 * Makes both eyes angry from the first moment on. The name has to be one of the keys of `eyes`.
 */
const lit: Clip["pictures"] = { eyeNear: [[0, "angry"]], eyeFar: [[0, "angry"]] };

/** Lifts a claw for so long, and strikes. */
const snap = (name: string, lifted: number): Clip =>
  clip(
    name,
    lifted + 440,
    {
      0: rest,
      [lifted * 0.72]: { "body.x": -10, "body.rotation": -8, "armNear.rotation": -62, "jawNear.rotation": 44 },
      [lifted]: { "armNear.rotation": -68, "jawNear.rotation": 48, "body.x": -12 },
      [lifted + 80]: { "body.x": 20, "body.rotation": 9, "armNear.rotation": 14, "jawNear.rotation": -4 },
      [lifted + 220]: { "body.x": 16, "armNear.rotation": 8 },
      [lifted + 440]: rest,
    },
    {
      pictures: lit,
      ...blow(name, { launch: lifted, hits: [lifted + 70], backswing: lifted + 240, area: [10, 0, 116, 80] }),
    },
  );

/** Crouches for so long, leaps, and comes down on all that stand around it. */
function whirl(name: string, leap: number): Clip {
  // `base` carries legs and body, `body` only what is above the legs. So the crouch lowers
  // `body.y` while the feet stay where they are, and the leap raises `base.y`. With a leap of 400
  // it crouches until 260, is highest at 400, is down again at 500 and rests at 900. The last key
  // also clears `base.y` and the two outer legs, which `rest` leaves out.
  const keys: BoneKeys = {
    0: rest,
    [leap * 0.65]: { "body.y": 12, "body.scaleY": 0.9, "armNear.rotation": -30, "armFar.rotation": -30 },
    [leap]: {
      "base.y": -34,
      "body.y": -4,
      "body.scaleY": 1.06,
      "legA.rotation": 14,
      "legD.rotation": -14,
      "armNear.rotation": -100,
      "armFar.rotation": -96,
      "jawNear.rotation": 40,
      "jawFar.rotation": 40,
    },
    [leap + 100]: {
      "base.y": 0,
      "body.y": 12,
      "body.scaleY": 0.88,
      "legA.rotation": -12,
      "legD.rotation": 12,
      "armNear.rotation": 22,
      "armFar.rotation": 18,
      "jawNear.rotation": 0,
      "jawFar.rotation": 0,
    },
    [leap + 240]: { "body.y": 6, "body.scaleY": 1 },
    [leap + 500]: { ...rest, "base.y": 0, "legA.rotation": 0, "legD.rotation": 0 },
  };
  // The hit falls 10 before the body is fully down: 490 against 500 for a leap of 400. The area
  // starts at -90, so it takes in what is behind, while that of the claw blows starts at 10. The
  // cast is needed because a plain array in a constant would count as `number[]`.
  const strike = { launch: leap, hits: [leap + 90], backswing: leap + 260, area: [-90, 0, 126, 60] as Blow["area"] };
  // Five turns are spread over the whole clip, so the key turns more slowly in the longer one: a
  // half turn takes 90 with a leap of 400 and 140 with 900. The final `rest` sets `key.scaleX` to
  // 1 and completes the last half turn.
  return clip(name, leap + 500, over(winding(leap + 500, 5), keys), { pictures: lit, ...blow(name, strike) });
}

/**
 * The longer an attack lifts or crouches, the more warning it gives: `attack_1` and `attack_5`
 * differ only in 320 against 680, `attack_2` and `attack_4` in 400 against 900. In `attack_3` the
 * hit at 900 comes 10 before the claws are down at 910, as in `snap`; move one and the other has
 * to move too. In `die` the winding covers just the first 300, with its last flip at 225, and the
 * key then drags through a last half turn until 540, when the wreck has its final pose.
 */
const clips: Clip[] = [
  clip(
    "idle",
    1600,
    over(winding(1600, 1), {
      0: rest,
      800: {
        "body.y": 2.4,
        "armNear.rotation": -6,
        "armFar.rotation": -8,
        "jawNear.rotation": 8,
        "eyeNear.rotation": 6,
        "eyeFar.rotation": -5,
      },
    }),
    { loop: true },
  ),
  clip(
    "run",
    440,
    over(over(scuttle(440, 24, 6), winding(440, 1)), {
      0: { "body.y": 0, "body.rotation": 3, "armNear.rotation": -14, "armFar.rotation": -6 },
      110: { "body.y": -4 },
      220: { "body.y": 0, "armNear.rotation": -4, "armFar.rotation": -16 },
      330: { "body.y": -4 },
    }),
    { loop: true, pictures: lit },
  ),
  clip("jump_1", 340, {
    0: { ...rest, "body.y": 10 },
    110: { "base.y": -6, "body.rotation": -10 },
    340: { "body.y": -4, "body.rotation": -6 },
  }),
  clip("pre_fall", 160, { 0: rest, 160: { "body.rotation": 5 } }),
  clip(
    "fall",
    300,
    over(scuttle(300, 18, 0), { 0: { "body.rotation": 5, "armNear.rotation": -40, "armFar.rotation": -44 } }),
    { loop: true },
  ),
  clip("landing", 280, {
    0: { ...rest, "body.y": 13, "body.scaleY": 0.9 },
    140: { "body.y": -2, "body.scaleY": 1 },
    280: rest,
  }),
  clip("behit", 300, {
    0: rest,
    60: { "body.x": -10, "body.rotation": -13, "armNear.rotation": 24, "armFar.rotation": 20 },
    180: { "body.x": -4, "body.rotation": 4 },
    300: rest,
  }),
  clip(
    "stun",
    1000,
    over(winding(1000, 3), {
      0: { ...rest, "body.rotation": -5, "armNear.rotation": 26, "armFar.rotation": 30 },
      500: { "body.rotation": 5, "body.y": 5 },
    }),
    { loop: true },
  ),
  clip("frozen", 1000, { 0: rest }, { loop: true }),
  clip(
    "die",
    900,
    over(winding(300, 2), {
      0: { ...rest, "legA.rotation": 0, "legB.rotation": 0, "legC.rotation": 0, "legD.rotation": 0 },
      160: { "base.y": -16, "body.rotation": -14 },
      340: {
        "base.y": 0,
        "body.y": 15,
        "body.rotation": 6,
        "legA.rotation": 50,
        "legB.rotation": 30,
        "legC.rotation": -34,
        "legD.rotation": -56,
        "armNear.rotation": 8,
        "armFar.rotation": 22,
      },
      430: { "body.y": 11 },
      540: { "body.y": 15, "body.rotation": 4, "key.scaleX": 1, "eyeNear.rotation": 60, "eyeFar.rotation": -50 },
    }),
  ),
  snap("attack_1", 320),
  // Of a great one, which reaches far: there is time to get away.
  snap("attack_5", 680),
  whirl("attack_2", 400),
  whirl("attack_4", 900),
  // Lifts both claws high over the shell, and waits for the hour to strike.
  clip(
    "attack_3",
    1500,
    over(winding(1500, 3), {
      0: rest,
      420: {
        "body.x": -14,
        "body.rotation": -14,
        "armNear.rotation": -96,
        "armFar.rotation": -88,
        "jawNear.rotation": 46,
      },
      830: { "body.x": -17, "body.rotation": -16, "armNear.rotation": -104, "armFar.rotation": -96 },
      910: { "body.x": 24, "body.rotation": 12, "armNear.rotation": 18, "armFar.rotation": 14, "jawNear.rotation": 0 },
      1100: { "body.x": 20, "armNear.rotation": 12 },
      1500: rest,
    }),
    { pictures: lit, ...blow("attack_3", { launch: 830, hits: [900], backswing: 1140, area: [10, 0, 116, 80] }) },
  ),
  clip("show_dormancy", 2600, { 0: { ...rest, "body.y": 11 }, 1300: { "body.y": 13 } }, { loop: true }),
  clip(
    "show_wakeup",
    1000,
    over(winding(1000, 4), {
      0: { ...rest, "body.y": 11 },
      380: {
        "body.y": -8,
        "armNear.rotation": -50,
        "armFar.rotation": -50,
        "jawNear.rotation": 40,
        "jawFar.rotation": 40,
      },
      560: { "jawNear.rotation": 0, "jawFar.rotation": 0 },
      700: { "jawNear.rotation": 40, "jawFar.rotation": 40 },
      1000: rest,
    }),
    { pictures: lit, labels: [{ name: "wakeup_sound", time: 300 }] },
  ),
];

/** Where arms that fight for themselves hang on him. */
const ARM_PLACES: [slot: string, x: number, y: number][] = [
  ["zuoshangdabi", -70, -66],
  ["zuozhongdabi", -92, -24],
  ["zuoxiadabi", -78, 12],
  ["youshangdabi", 74, -66],
  ["youzhongdabi", 96, -24],
  ["youxiadabi", 82, 12],
];

/**
 * Part and bone have the same name, so it has to be one of those in `LEGS`.
 */
const legPart = (name: string) => part(name, name, [-7, -6, 12, 24], drawLeg);
/**
 * Both eye parts share these pictures, and clips switch them by key.
 */
const eyes = { calm: drawEye("#2b2233"), angry: drawEye("#e0402f") };

/**
 * Bones are listed parents first, parts from back to front. Far arm, two legs, key and far eye
 * come before the shell, which hides where they are fixed; in each pincer the jaw lies under the
 * claw. Each outline in `body` is a flat list of x and y in turn, and goes with the mark of the
 * same name, whose bone it follows. That of the claw hangs on `clawNear` and so moves with the
 * strike. Renaming an outline means renaming its mark.
 */
export const clockCrab: Figure = {
  width: 96,
  height: 76,
  blend: 70,
  bones: [
    { name: "root" },
    { name: "base", parent: "root" },
    { name: "legA", parent: "base", x: 26, y: -20, rotation: -14 },
    { name: "legB", parent: "base", x: 10, y: -20, rotation: -4 },
    { name: "legC", parent: "base", x: -12, y: -20, rotation: 6 },
    { name: "legD", parent: "base", x: -28, y: -20, rotation: 18 },
    { name: "body", parent: "base", y: -14 },
    { name: "key", parent: "body", x: -16, y: -50, rotation: -22 },
    { name: "eyeFar", parent: "body", x: 33, y: -42, rotation: 16 },
    { name: "eyeNear", parent: "body", x: 18, y: -48, rotation: 4 },
    { name: "armFar", parent: "body", x: 34, y: -16, rotation: -20 },
    { name: "clawFar", parent: "armFar", x: 20, y: -1, rotation: -14 },
    { name: "jawFar", parent: "clawFar" },
    { name: "armNear", parent: "body", x: 20, y: -10, rotation: -4 },
    { name: "clawNear", parent: "armNear", x: 21, y: 0, rotation: -10 },
    { name: "jawNear", parent: "clawNear" },
  ],
  parts: [
    part("armFar", "armFar", [-8, -12, 26, 9], drawArm),
    part("jawFar", "jawFar", [-10, -7, 38, 20], drawJaw),
    part("clawFar", "clawFar", [-11, -26, 44, 10], drawClaw),
    legPart("legB"),
    legPart("legD"),
    part("key", "key", [-20, -30, 20, 6], drawKey),
    { name: "eyeFar", bone: "eyeFar", box: [-10, -18, 10, 13], pictures: eyes },
    part("shell", "body", [-46, -60, 48, 4], drawShell),
    { name: "eyeNear", bone: "eyeNear", box: [-10, -18, 10, 13], pictures: eyes },
    legPart("legA"),
    legPart("legC"),
    part("armNear", "armNear", [-8, -12, 26, 9], drawArm),
    part("jawNear", "jawNear", [-10, -7, 38, 20], drawJaw),
    part("clawNear", "clawNear", [-11, -26, 44, 10], drawClaw),
  ],
  marks: [
    { name: "buff_VFX_pos", bone: "body", y: -26 },
    ...ARM_PLACES.map(([name, x, y]) => ({ name, bone: "body", x, y })),
    { name: "body_collider_shell", bone: "body" },
    { name: "body_collider_claw", bone: "clawNear" },
  ],
  body: {
    body_collider_shell: [-40, 6, -38, -34, -14, -54, 18, -54, 40, -34, 42, 6],
    body_collider_claw: [-4, 10, 2, -18, 26, -20, 38, -4, 28, 12],
  },
  clips,
};
