/*
 * Lays out a person's skeleton and the painted parts that hang on it. `bones` places each joint
 * relative to its parent, `springs` gives some of those bones stiffness and damping, and
 * `personParts` turns a `Look` into pictures bound to bones. They are tied together by bone names
 * alone, so a bone renamed in one has to be renamed in the others.
 */
import type { BoneData } from "../../../src/engine/skeleton/SkeletonFile.ts";
import type { Part, Spring } from "../Figure.ts";
import { part } from "../Figure.ts";
import {
  drawCollar,
  drawForearm,
  drawHem,
  drawScarf,
  drawShaft,
  drawShoe,
  drawThigh,
  drawTrunk,
  drawUpperArm,
} from "./body.ts";
import { drawBackHair, drawFringe, drawTail } from "./hair.ts";
import { drawHead, faces } from "./head.ts";
import type { Look } from "./Look.ts";

/**
 * Height of the hip above the root. A straight leg starts 2 below the hip and is 20 + 20 long, so
 * the foot's joint ends just above the root: -45 + 2 + 20 + 20 = -3.
 */
export const HIP = 45;
export const THIGH = 20;
export const SHIN = 20;

/**
 * Offsets count from the parent's joint, y grows downwards, and parents stand before their
 * children. `effect` hangs on the root, so it stays put when hip or trunk move.
 */
export const bones: BoneData[] = [
  { name: "root" },
  { name: "hip", parent: "root", y: -HIP },
  { name: "trunk", parent: "hip" },
  { name: "head", parent: "trunk", x: 2, y: -32 },
  { name: "tail1", parent: "head", x: -21, y: -36, rotation: 18 },
  { name: "tail2", parent: "tail1", y: 21 },
  { name: "tail3", parent: "tail2", y: 21 },
  { name: "scarf1", parent: "trunk", x: -11, y: -30, rotation: 40 },
  { name: "scarf2", parent: "scarf1", y: 15 },
  { name: "scarf3", parent: "scarf2", y: 15 },
  { name: "hemBack", parent: "hip", x: -4, y: -1, rotation: 8 },
  { name: "hem", parent: "hip" },
  { name: "legFar", parent: "hip", x: 5, y: 2 },
  { name: "shinFar", parent: "legFar", y: THIGH },
  { name: "footFar", parent: "shinFar", y: SHIN },
  { name: "legNear", parent: "hip", x: -4, y: 2 },
  { name: "shinNear", parent: "legNear", y: THIGH },
  { name: "footNear", parent: "shinNear", y: SHIN },
  { name: "armFar", parent: "trunk", x: 10, y: -26 },
  { name: "foreFar", parent: "armFar", y: 14 },
  { name: "armNear", parent: "trunk", x: -9, y: -26 },
  { name: "foreNear", parent: "armNear", y: 14 },
  { name: "weapon", parent: "foreNear", y: 14 },
  { name: "offhand", parent: "foreFar", y: 14 },
  { name: "effect", parent: "root", y: -50 },
];

/**
 * Within tail and scarf the links get softer from the root outwards: 70, 55, 45 for the tail.
 */
export const springs: Spring[] = [
  { bone: "tail1", stiffness: 70, damping: 7, weight: 0.35, drag: 2.2 },
  { bone: "tail2", stiffness: 55, damping: 6, weight: 0.5, drag: 2.4 },
  { bone: "tail3", stiffness: 45, damping: 5, weight: 0.5, drag: 2.6 },
  { bone: "scarf1", stiffness: 50, damping: 6, weight: 0.2, drag: 3.4 },
  { bone: "scarf2", stiffness: 40, damping: 5, weight: 0.4, drag: 3.4 },
  { bone: "scarf3", stiffness: 34, damping: 4.5, weight: 0.4, drag: 3.6 },
  { bone: "hemBack", stiffness: 80, damping: 8, weight: 0.3, drag: 1.9 },
  { bone: "hem", stiffness: 160, damping: 11, weight: 0.3, drag: 1 },
];

/**
 * Left, top, right, bottom around the bone's own joint. The next tail link starts 21 down, and the
 * box goes on to 38 so that links can overlap.
 */
const TAIL: Part["box"] = [-16, -14, 16, 38];
const SCARF: Part["box"] = [-13, -9, 13, 24];
const LEG: Part["box"] = [-12, -12, 18, 30];
const ARM: Part["box"] = [-12, -13, 12, 26];
/**
 * One frame for back hair, head, face and fringe, which all sit on the head bone.
 */
const HEAD: Part["box"] = [-46, -74, 50, 14];

/** A person's parts from back to front. `hand` are the parts held by the near hand, `otherHand` by the far one. */
export function personParts(look: Look, hand: Part[] = [], otherHand: Part[] = []): Part[] {
  const tail = look.hairCut === "ponytail";
  // Later parts cover earlier ones. Links go 2, 1, 0 so that each covers the start of the next one
  // out, and a shaft comes after its shoe. The collar lies over the trunk but turns with the head.
  // `otherHand` goes under the far forearm, `hand` under the whole near arm.
  return [
    ...(tail
      ? [2, 1, 0].map((link) => part(`tail${link + 1}`, `tail${link + 1}`, TAIL, (pen) => drawTail(pen, look, link)))
      : []),
    ...[2, 1, 0].map((link) =>
      part(`scarf${link + 1}`, `scarf${link + 1}`, SCARF, (pen) => drawScarf(pen, look, link)),
    ),
    part("backHair", "head", HEAD, (pen) => drawBackHair(pen, look)),
    part("armFar", "armFar", ARM, (pen) => drawUpperArm(pen, look, true)),
    ...otherHand,
    part("foreFar", "foreFar", ARM, (pen) => drawForearm(pen, look, true)),
    part("hemBack", "hemBack", [-20, -8, 16, 36], (pen) => drawHem(pen, look, true)),
    part("legFar", "legFar", LEG, (pen) => drawThigh(pen, look, true)),
    part("footFar", "footFar", LEG, (pen) => drawShoe(pen, look, true)),
    part("shinFar", "shinFar", LEG, (pen) => drawShaft(pen, look, true)),
    part("legNear", "legNear", LEG, (pen) => drawThigh(pen, look, false)),
    part("footNear", "footNear", LEG, (pen) => drawShoe(pen, look, false)),
    part("shinNear", "shinNear", LEG, (pen) => drawShaft(pen, look, false)),
    part("hem", "hem", [-19, -8, 19, 26], (pen) => drawHem(pen, look, false)),
    part("trunk", "trunk", [-22, -38, 22, 10], (pen) => drawTrunk(pen, look)),
    part("collar", "head", [-20, -16, 22, 10], (pen) => drawCollar(pen, look)),
    part("head", "head", HEAD, (pen) => drawHead(pen, look)),
    { name: "face", bone: "head", box: HEAD, pictures: faces(look) },
    part("fringe", "head", HEAD, (pen) => drawFringe(pen, look)),
    ...hand,
    part("armNear", "armNear", ARM, (pen) => drawUpperArm(pen, look, false)),
    part("foreNear", "foreNear", ARM, (pen) => drawForearm(pen, look, false)),
  ];
}
