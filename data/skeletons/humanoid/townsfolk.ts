/*
 * Puts together people who stand about, each from a `Look`, a resting stance and, for two of them,
 * something held in the far hand. `person` joins these to the bones, springs and parts from
 * rig.ts, and `waiting` builds the clips around the same stance. What is held belongs to the far
 * hand because the greeting swings the near arm. All figures are built once, when the module
 * loads.
 */
import type { Clip, Figure, Part } from "../Figure.ts";
import { part } from "../Figure.ts";
import { blink, stroll } from "./clips.ts";
import type { Look } from "./Look.ts";
import type { Stance } from "./moves.ts";
import { move, stand } from "./moves.ts";
import { bones, personParts, springs } from "./rig.ts";
import { bamboo, brass, drawLantern, drawRod, LANTERN, ROD } from "./staffs.ts";

/**
 * Beard, skirt and goggles are optional, and a look without them leaves the field out. The beard
 * has a colour of its own, here a shade lighter than the hair.
 */
const captain: Look = {
  skin: "#f0c09a",
  hair: "#dcd8cf",
  hairCut: "cap",
  eyes: "#5a7a9a",
  beard: "#e9e5dc",
  coat: "#2f4f86",
  trim: "#e9b44c",
  shirt: "#fbf3df",
  trousers: "#39435c",
  boots: "#4b342c",
  gloves: "#fbf3df",
  scarf: "#fbf3df",
};

/**
 * The one look here that other modules can import, to dress another figure in it.
 */
export const lanternKeeper: Look = {
  skin: "#fcd9bd",
  hair: "#6b4a8c",
  hairCut: "buns",
  eyes: "#e08a3c",
  coat: "#d9573f",
  trim: "#ffe6a3",
  shirt: "#fbf3df",
  trousers: "#fbf3df",
  boots: "#8a4a34",
  gloves: "#fbf3df",
  scarf: "#e9b44c",
  skirt: true,
};

const angler: Look = {
  skin: "#e0a880",
  hair: "#cfd6d2",
  hairCut: "tousled",
  eyes: "#4a6a7a",
  beard: "#e3e6df",
  coat: "#5f8a6a",
  trim: "#d9c396",
  shirt: "#efe2c4",
  trousers: "#6a5a48",
  boots: "#4b3a2c",
  gloves: "#b98a5a",
  scarf: "#d9c396",
};

/**
 * The haircut `ponytail` makes `personParts` add three tail links. The umpire has it too; the
 * others keep the tail's bones but nothing is drawn on them.
 */
const clerk: Look = {
  skin: "#f6cfae",
  hair: "#2f2a3a",
  hairCut: "ponytail",
  eyes: "#3f7a5a",
  coat: "#3f6f5c",
  trim: "#f3c65f",
  shirt: "#fbf3df",
  trousers: "#e8dabb",
  boots: "#5a3a2a",
  gloves: "#fbf3df",
  scarf: "#d9573f",
  skirt: true,
};

const steward: Look = {
  skin: "#e8bd98",
  hair: "#d9d5df",
  hairCut: "buns",
  eyes: "#6a5a8a",
  coat: "#6a4f8f",
  trim: "#e9b44c",
  shirt: "#f4e7d0",
  trousers: "#4a3f5c",
  boots: "#3f2f2a",
  gloves: "#f4e7d0",
  scarf: "#8fc0b0",
  skirt: true,
};

const scout: Look = {
  skin: "#c98d64",
  hair: "#8a3f2a",
  hairCut: "spiky",
  eyes: "#3a6aa0",
  coat: "#b87a3a",
  trim: "#fbf3df",
  shirt: "#e8dcc0",
  trousers: "#4a5a4a",
  boots: "#5a3a26",
  gloves: "#7a4a2a",
  scarf: "#3f8f96",
  goggles: true,
};

const umpire: Look = {
  skin: "#d8a27a",
  hair: "#e4e0d8",
  hairCut: "ponytail",
  eyes: "#7a3f2a",
  coat: "#9c3f3a",
  trim: "#f3c65f",
  shirt: "#fbf3df",
  trousers: "#2f3a4a",
  boots: "#3a2a26",
  gloves: "#5a3a2a",
  scarf: "#f3c65f",
};

const scholar: Look = {
  skin: "#f0c8a4",
  hair: "#b9c4cc",
  hairCut: "tousled",
  eyes: "#7a5a3a",
  beard: "#dfe5e8",
  coat: "#35606e",
  trim: "#cfe6ea",
  shirt: "#fbf3df",
  trousers: "#5a4f48",
  boots: "#3f2f2a",
  gloves: "#fbf3df",
  scarf: "#e0a04a",
  goggles: true,
};

/**
 * Rod and lantern are used upright, as they are drawn, whereas weapons.ts lays the same pictures
 * on their side. Each box has to go with its own painter.
 */
const rod = part("rod", "offhand", ROD, (pen) => drawRod(pen, bamboo));
const staff = part("staff", "offhand", LANTERN, (pen) => drawLantern(pen, brass));

/** Stands, and now and then looks around, gives a wave or walks on. */
function waiting(hold: Partial<Stance>): Clip[] {
  // Fills the gaps in `hold` from `stand`, because the keys below add to these numbers. The
  // captain leans -5, so his idle goes to -3.4 at 900 and to -6 at 1700. The far arm has no keys
  // here; it reaches `move` through `from`.
  const { crouch, lean, near, nearElbow }: Stance = { ...stand, ...hold };
  // Opens each clip written out below and also closes the greeting, so that a wave ends in the
  // pose in which the idle begins. The wave itself uses fixed values: whatever a person's own lean
  // is, it goes to -3, and the elbow swings 62, 14, 62.
  const usual = { crouch, lean, near, nearElbow, nod: 0 };
  return [
    move(
      "idle",
      3200,
      {
        0: usual,
        900: { crouch: crouch + 1.4, lean: lean + 1.6, near: near + 2, nod: 3 },
        1700: { ...usual, lean: lean - 1, nod: -5 },
        2500: { crouch: crouch + 1.4, lean: lean + 1, near: near + 2, nod: 4 },
      },
      { loop: true, from: hold, pictures: blink(3200) },
    ),
    move(
      "safe_idle",
      2800,
      { 0: usual, 1400: { crouch: crouch + 1.4, lean: lean + 1.4, near: near + 2, nod: 3 } },
      { loop: true, from: hold, pictures: blink(2800) },
    ),
    move(
      "greet",
      1500,
      {
        0: usual,
        260: { near: 72, nearElbow: 26, lean: -3, nod: -5 },
        480: { nearElbow: 62 },
        700: { nearElbow: 14 },
        920: { nearElbow: 62 },
        1150: { near: 66, nearElbow: 20, lean: -2 },
        1500: usual,
      },
      {
        from: hold,
        pictures: {
          face: [
            [0, "happy"],
            [1300, "calm"],
          ],
        },
      },
    ),
    stroll(hold),
  ];
}

const person = (look: Look, hold: Partial<Stance>, otherHand: Part[] = []): Figure => ({
  width: 56,
  height: 128,
  blend: 120,
  // What the far hand holds stands upright when its arm is bent to a right angle.
  bones: bones.map((bone) => (bone.name === "offhand" ? { ...bone, rotation: 90 } : bone)),
  springs,
  parts: personParts(look, [], otherHand),
  marks: [{ name: "buff_VFX_pos", bone: "trunk", y: -12 }],
  clips: waiting(hold),
});

/** The far hand, behind the near one. */
const folded = { far: -57, farElbow: 99 };

/**
 * A stance names what differs from `stand`. For those who hold something, 34 and 56 add up to 90,
 * the right angle that the turned `offhand` bone in `person` counts on; change one and the other
 * has to follow, or the staff tilts. `person` copies that bone before turning it, so the shared
 * `bones` stay as they are for other figures.
 */
export const townsfolk: Record<string, Figure> = {
  // On deck, hands behind his back
  captain: person(captain, { near: -34, nearElbow: -14, far: -30, farElbow: 0, lean: -5, nearX: -15, farX: 17 }),
  angler: person(angler, { far: 34, farElbow: 56, near: -6, lean: 5, hipX: -3, nearX: -10, farX: 17 }, [rod]),
  lanternKeeper: person(lanternKeeper, { far: 34, farElbow: 56, near: -16, nearX: -9, farX: 11 }, [staff]),
  clerk: person(clerk, { near: 6, nearElbow: 66, ...folded, nearX: -10, farX: 11 }),
  steward: person(steward, { near: 12, nearElbow: 74, ...folded, lean: 5, nearX: -10, farX: 9 }),
  // Thinks
  scholar: person(scholar, { near: 30, nearElbow: 128, ...folded, lean: 7, hipX: -2, nearX: -11, farX: 13 }),
  // Hands on his hips
  scout: person(scout, { near: -46, nearElbow: 96, far: -30, farElbow: 80, lean: -3, nearX: -17, farX: 18 }),
  // Thumbs in his belt
  umpire: person(umpire, { near: -24, nearElbow: 80, ...folded, lean: -5, nearX: -16, farX: 16 }),
};
