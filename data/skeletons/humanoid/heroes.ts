/*
 * Assembles the playable figures and their portraits. A look, a carry, a weapon and a set of
 * attacks go into hero, which joins them with the shared bones, springs and clips. enlarged turns
 * such a figure into a big one with only two clips, and choosable adds two more to that for a
 * choice between figures. The results end up in the heroes table under their file names. All of
 * this is built once, when the module loads, so constants have to stand above whatever uses them.
 */
import type { Area } from "../blow.ts";
import type { Clip, Figure, Part } from "../Figure.ts";
import { part } from "../Figure.ts";
import { great } from "./attacks/attack.ts";
import { bellAttacks } from "./attacks/bell.ts";
import { hammerAttacks } from "./attacks/hammer.ts";
import { lanternAttacks } from "./attacks/lantern.ts";
import { rodAttacks } from "./attacks/rod.ts";
import { swordAttacks } from "./attacks/sword.ts";
import type { Carry } from "./clips.ts";
import { atEase, commonClips } from "./clips.ts";
import type { Look } from "./Look.ts";
import { ridingClips } from "./riding.ts";
import { bones, personParts, springs } from "./rig.ts";
import { bamboo, brass, bronze } from "./staffs.ts";
import { lanternKeeper } from "./townsfolk.ts";
import { trail } from "./trails.ts";
import type { Metal, WeaponKind } from "./weapons.ts";
import { steel, weapons } from "./weapons.ts";

/**
 * Also the base that the other looks here spread, directly or through hammerLook. A field changed
 * or added here reaches each of them that does not set its own.
 */
const swordLook: Look = {
  skin: "#fcd9bd",
  hair: "#3a4a78",
  hairCut: "tousled",
  eyes: "#e9a23c",
  coat: "#2d6f7c",
  trim: "#e9b44c",
  shirt: "#fbf3df",
  trousers: "#e8dabb",
  boots: "#7a4a2a",
  gloves: "#7a4a2a",
  scarf: "#d9573f",
};

/**
 * Trim, shirt, trousers and boots still come from swordLook. The spread has to stay first, or it
 * would overwrite the colours below it.
 */
const hammerLook: Look = {
  ...swordLook,
  skin: "#e8b48c",
  hair: "#e3c07a",
  hairCut: "spiky",
  eyes: "#4f8fd0",
  coat: "#8a4a34",
  scarf: "#5aa08f",
  gloves: "#5b4a52",
  goggles: true,
};

/**
 * The scarf colour shows up again as the ribbon of the hat.
 */
const fisherLook: Look = {
  ...swordLook,
  hair: "#4a3428",
  hairCut: "ponytail",
  eyes: "#3a8aa0",
  coat: "#4f9a86",
  trim: "#f3e2b4",
  trousers: "#5a6a78",
  boots: "#8a6a44",
  gloves: "#d9c396",
  scarf: "#f0a35c",
  hat: "#e3c07a",
};

/**
 * The beard takes a colour of its own, slightly lighter than the hair.
 */
const bellLook: Look = {
  ...swordLook,
  skin: "#f0c09a",
  hair: "#b9b4ad",
  hairCut: "spiky",
  beard: "#cfcac2",
  eyes: "#6a8a6a",
  coat: "#6b5a7a",
  scarf: "#c98d34",
  trousers: "#4b3f52",
};

/** Light on his feet, the blade between him and the foe. */
const swordCarry: Carry = {
  idle: {
    near: 16,
    nearElbow: 46,
    grip: -36,
    far: -34,
    farElbow: 62,
    lean: 9,
    hipX: 1,
    crouch: 6,
    nearX: -18,
    farX: 19,
  },
  run: { near: -34, nearElbow: 20, grip: -160 },
  air: { near: -40, nearElbow: 24, grip: -150 },
  rest: { near: 22, nearElbow: 112, grip: 16 },
  safe: { near: -14, nearElbow: 30, grip: -174, far: -30, farElbow: 80, nearX: -12, farX: 16 },
};

/** Leans back against the weight on his shoulder. */
const hammerCarry: Carry = {
  idle: {
    near: 10,
    nearElbow: 96,
    grip: 62,
    far: 34,
    farElbow: 74,
    lean: -3,
    hipX: 2,
    crouch: 3,
    nearX: -16,
    farX: 21,
  },
  run: { near: 16, nearElbow: 100, grip: 66 },
  air: { near: 24, nearElbow: 96, grip: 60 },
  rest: { near: 14, nearElbow: 104, grip: 44 },
  safe: { near: 14, nearElbow: 100, grip: 56, far: -34, farElbow: 90, lean: -4, nearX: -16, farX: 18, crouch: 0.6 },
};

/** Upright in front, like whoever walks with a staff. */
const staffCarry: Carry = {
  idle: { near: 46, nearElbow: 46, grip: -18, far: -26, farElbow: 34, lean: 2, crouch: 1, nearX: -12, farX: 12 },
  run: { near: 24, nearElbow: 50, grip: -6 },
  air: { near: 44, nearElbow: 50, grip: -10 },
  rest: { near: 48, nearElbow: 46, grip: -36 },
  safe: { near: 44, nearElbow: 48, grip: -26, far: -18, farElbow: 20, nearX: -10, farX: 11 },
};

/**
 * Run and air come from staffCarry. The spread is shallow, so idle, rest and safe replace the
 * staff's versions whole: an angle left out here is not filled in from staffCarry.
 */
const rodCarry: Carry = {
  ...staffCarry,
  idle: {
    near: 40,
    nearElbow: 46,
    grip: -26,
    far: 38,
    farElbow: 62,
    lean: -5,
    hipX: -3,
    crouch: 2,
    nearX: -13,
    farX: 18,
  },
  rest: { near: 44, nearElbow: 46, grip: -17 },
  safe: { near: 36, nearElbow: 56, grip: -27, far: 34, farElbow: 66, lean: -6, hipX: -2, nearX: -12, farX: 19 },
};

/** Both hands at the bell, which hangs low before him. */
const bellCarry: Carry = {
  idle: {
    near: 48,
    nearElbow: 36,
    grip: 14,
    far: 12,
    farElbow: 50,
    lean: 8,
    hipX: -3,
    crouch: 5,
    nearX: -17,
    farX: 16,
  },
  run: { near: 28, nearElbow: 44, grip: 34 },
  air: { near: 48, nearElbow: 40, grip: 10 },
  dash: { grip: 84 },
  rest: { near: 50, nearElbow: 40, grip: -2 },
  safe: { near: 20, nearElbow: 50, grip: 24, lean: 5, hipX: -3, nearX: -16, farX: 14, crouch: 1.5 },
};

/** The skill whose movement the great one shares, and how far that reaches. */
type Great = [skill: string, area: Area];

/**
 * The great move is made from one of the attacks, found by name. That name must occur in the
 * attacks passed in; the exclamation mark only silences the type check, and a misspelt skill would
 * hand undefined to great. The light colours the trail, and the carry shapes both the common and
 * the riding clips.
 */
const hero = (
  look: Look,
  carry: Carry,
  weapon: Part,
  attacks: Clip[],
  [skill, area]: Great,
  light: string,
): Figure => ({
  width: 56,
  height: 128,
  blend: 90,
  bones,
  springs,
  parts: [...personParts(look, [weapon]), trail(light)],
  marks: [
    { name: "buff_VFX_pos", bone: "trunk", y: -12 },
    // Where sparks fly off the lead's hair.
    { name: "{coloradd}tou_guang", bone: "head", x: -14, y: -44 },
  ],
  clips: [
    ...commonClips(carry),
    ...attacks,
    great(attacks.find(({ name }) => name === skill)!, area),
    ...ridingClips(carry),
  ],
});

/** The slot names are those by which equipment finds its place. */
const held = (slot: string, kind: WeaponKind, metal: Metal) =>
  part(slot, "weapon", weapons[kind].box, (pen) => weapons[kind].draw(pen, metal));

const sword = held("C_wuqi_dao_right", "sword", steel);
/**
 * Spreading steel into a new object adds the gem to the hammer without putting one on the sword.
 */
const hammer = held("A_wuqi_chuizi", "hammer", { ...steel, gem: "#ff8a3c" });
const lantern = held("A_wuqi_chanzi", "lantern", brass);
const rod = held("B_wuqi_chanzi", "rod", bamboo);
const bell = held("C_wuqi_chuizi", "bell", bronze);

/**
 * A function, because two looks share it. The carry goes in twice: whole for the common clips, and
 * as its idle stance for the attacks. Replacing just one would build the two sets of clips from
 * different stances.
 */
const swordsman = (look: Look) =>
  hero(look, swordCarry, sword, swordAttacks(swordCarry.idle), ["skill_2", [-290, 0, 290, 300]], "#9be8ff");
const hammersmith = (look: Look) =>
  hero(look, hammerCarry, hammer, hammerAttacks(hammerCarry.idle), ["skill_1", [-70, 0, 340, 200]], "#ffb25a");
/**
 * There is one look for this figure, so it is built directly, and its portrait below is enlarged
 * from this same object.
 */
const lamplighter = hero(
  lanternKeeper,
  staffCarry,
  lantern,
  lanternAttacks(staffCarry.idle),
  ["skill_1", [-110, 0, 390, 300]],
  "#ffc45a",
);
const cloudFisher = hero(
  fisherLook,
  rodCarry,
  rod,
  rodAttacks(rodCarry.idle),
  ["skill_2", [-80, 0, 390, 300]],
  "#8ff0e0",
);
const bellListener = hero(
  bellLook,
  bellCarry,
  bell,
  bellAttacks(bellCarry.idle),
  ["skill_2", [-80, 0, 390, 300]],
  "#ffd27a",
);

/**
 * Only the look differs from the swordsman; stance, weapon and attacks are shared.
 */
const swordswoman: Look = { ...swordLook, hair: "#c9502f", hairCut: "ponytail", eyes: "#3fa08a", skirt: true };
/**
 * The goggles are inherited from hammerLook and lie over the fringe of the buns.
 */
const hammerwoman: Look = {
  ...hammerLook,
  skin: "#fcd9bd",
  hair: "#d77a9a",
  hairCut: "buns",
  eyes: "#8e6bc9",
  skirt: true,
};

/** The same figure large enough for a whole screen, and at ease there. */
const enlarged = (figure: Figure, { rest }: Carry, size = 3.2): Figure => ({
  ...figure,
  width: figure.width * size,
  height: figure.height * size,
  detail: 5,
  bones: figure.bones.map((bone) => (bone.name === "root" ? { ...bone, scaleX: size, scaleY: size } : bone)),
  // The first animation is the one that plays by itself.
  clips: [...figure.clips.filter(({ name }) => name === "victory"), atEase("idle", rest)],
});

/**
 * At the usual size of 3.2, the 56 by 128 figure becomes 179.2 by 409.6, and the root bone is
 * scaled by the same factor so that the drawing fills it. Of the old clips only victory survives;
 * a calmer idle made from the carry's rest arms replaces the fighting one.
 */
const leadPortrait = enlarged(swordsman(swordLook), swordCarry);
/**
 * Both portraits are kept as constants because the table uses them more than once. The plain
 * entries share the object itself, while choosable makes a new figure with its own list of clips
 * and leaves the portrait as it was.
 */
const leadPortraitFemale = enlarged(swordsman(swordswoman), swordCarry);

/**
 * Share of the full size at which a figure stands back.
 */
const BEHIND = 0.78;
const STEP_MS = 450;

/** One of two to choose from: "a1" stands back, "a2" steps forward. */
function choosable(figure: Figure): Figure {
  // The figure has to bring a clip named idle. Portraits do, since enlarged appends one.
  const idle = figure.clips.find(({ name }) => name === "idle")!;
  // Copies idle and changes its size over time. The extra fields are spread last and so win: a2
  // uses them to run once for 450 ms and to drop the pictures that idle may carry.
  const sized = (name: string, sizeAt: (time: number) => number, more: Partial<Clip> = {}): Clip => ({
    ...idle,
    name,
    pose(time) {
      // The idle movement goes on underneath. Its other changes to the root are kept, but its
      // scale is replaced, so a squash or a turn backwards expressed through scale would be lost.
      const changes = idle.pose(time);
      return { ...changes, root: { ...changes.root, scaleX: sizeAt(time), scaleY: sizeAt(time) } };
    },
    ...more,
  });
  // Grows quickly at first and then settles: 0.78 at 0 ms, about 0.94 at 225 ms and 1 at 450 ms.
  // The cap on the ratio holds it at 1 afterwards, and the start equals the size of a1, so
  // stepping forward begins without a jump.
  const forward = (time: number) => BEHIND + (1 - BEHIND) * Math.sin((Math.min(time / STEP_MS, 1) * Math.PI) / 2);
  return {
    ...figure,
    clips: [
      ...figure.clips,
      sized("a1", () => BEHIND),
      sized("a2", forward, { duration: STEP_MS, loop: false, pictures: undefined }),
    ],
  };
}

/** By their file below "dynamic/datas/skin"; 1 is male, 2 is female. */
export const heroes: Record<string, Figure> = {
  "swordsman/swordsman_1": swordsman(swordLook),
  "swordsman/swordsman_2": swordsman(swordswoman),
  "hammersmith/hammersmith_1": hammersmith(hammerLook),
  "hammersmith/hammersmith_2": hammersmith(hammerwoman),
  "swordsman/portrait_1": leadPortrait,
  "swordsman/portrait_2": leadPortraitFemale,
  "hammersmith/portrait_1": enlarged(hammersmith(hammerLook), hammerCarry),
  "hammersmith/portrait_2": enlarged(hammersmith(hammerwoman), hammerCarry),
  "lamplighter/lamplighter": lamplighter,
  "lamplighter/portrait": enlarged(lamplighter, staffCarry),
  "cloudFisher/cloudFisher": cloudFisher,
  "cloudFisher/portrait": enlarged(cloudFisher, rodCarry),
  "bellListener/bellListener": bellListener,
  "bellListener/portrait": enlarged(bellListener, bellCarry),
  "1008/nz_lihui": leadPortrait,
  "1008/nz_lihui_xuanjue_1": choosable(leadPortrait),
  "1008/nz_lihui_xuanjue_2": choosable(leadPortraitFemale),
};
