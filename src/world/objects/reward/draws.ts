import { random } from "../../../common/random.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";

/** Pairs of an id and its weight. */
type Weighted = readonly (readonly number[])[];

const REWARD_BOXES = 2;

/** One of the ids, by their weights. Nothing from an empty list. */
export function getRandomId(list: Weighted): number | undefined {
  let left = random() * list.reduce((sum, [, weight]) => sum + weight, 0);
  for (const [id, weight] of list) {
    if (left < weight) return id;
    left -= weight;
  }
  return undefined;
}

/** Until a box of the group has been opened, its first choice counts. */
export const isGroupFirstCreate = (group: number): boolean => !clientPlayer()?.storyInstance.rewardBoxFirstDrop[group];

/** Boxes that stand there from the start, without an altar that calls them. */
export const isBoxPlace = ({ type }: Row<"mapItemAltar">): boolean => type === REWARD_BOXES;

export const checkAltarFirstDrop = ({ fristProb }: Row<"mapItemAltar">): boolean =>
  fristProb.some(([group]) => DB.MapItemBoxGroupJson.get(group) && isGroupFirstCreate(group));

export const checkAltarCanDrop = (row: Row<"mapItemAltar">): boolean =>
  row.defaultTriggerState && (checkAltarFirstDrop(row) || row.groupProb.length > 0);

function drawGroup(row: Row<"mapItemAltar">): Row<"mapItemBoxGroup"> | undefined {
  const { fristProb, groupProb } = row;
  const isFirst = fristProb.every(([group]) => isGroupFirstCreate(group));
  const groups = isFirst && fristProb.length ? fristProb : groupProb;
  const id = getRandomId(groups.length || !isBoxPlace(row) ? groups : fristProb);
  return DB.MapItemBoxGroupJson.get(id ?? 0);
}

const boxesOf = (group: Row<"mapItemBoxGroup">, box: number): Weighted =>
  group[`createProb${box}` as "createProb1"] ?? [];

export interface DrawnBox {
  readonly group: number;
  readonly row: Row<"mapItemBox">;
  /** Number of its place, from 1. */
  readonly slot: number;
}

/**
 * The boxes that an altar brings this time.
 *
 * @param vocations of the heroes in the fight; some boxes are for one of them alone
 * @param hasSlot whether the map has a place of this number
 */
export function drawBoxes(
  row: Row<"mapItemAltar">,
  vocations: readonly number[],
  hasSlot: (slot: number) => boolean,
): DrawnBox[] {
  const group = drawGroup(row);
  if (!group) return [];
  const { firstPos, normalPos, num, id } = group;
  const places = isGroupFirstCreate(id) && firstPos.length ? firstPos : normalPos;
  const flags = places.length || !isBoxPlace(row) ? places : firstPos;
  const slots = flags.flatMap((flag, i) => (flag === 1 ? [i + 1] : []));
  const boxes: DrawnBox[] = [];
  for (let box = 1; box <= num; box++) {
    const slot = slots.shift();
    if (!slot || !hasSlot(slot)) break;
    const fitting = boxesOf(group, box).filter(([cid]) => {
      const voc = DB.MapItemBoxJson.get(cid)?.voc;
      return voc !== undefined && (voc === -1 || vocations.includes(voc));
    });
    const drawn = DB.MapItemBoxJson.get(getRandomId(fitting) ?? 0);
    if (drawn) boxes.push({ group: id, row: drawn, slot });
  }
  return boxes;
}
