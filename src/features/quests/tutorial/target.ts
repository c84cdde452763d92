import { NoviceClickAreaType } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import type { ExtRow } from "../../../config/rows.ts";
import { Button } from "../../../engine/controls/Button.ts";
import { Group } from "../../../engine/controls/Group.ts";
import { List } from "../../../engine/controls/List.ts";
import { View } from "../../../engine/controls/View.ts";
import { input } from "../../../engine/Input.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { FormationMainCtrl } from "../../stages/formation/FormationMainCtrl.ts";

export type GuideStep = ExtRow<"noviceGuide">;

/** A rectangle of the stage. */
export interface Place {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Nobody talks into these. */
const ANNOUNCEMENTS = [UI.UICtrlEnum.GainRewardCtrl, UI.UICtrlEnum.NewFunctionOpenCtrl];

/** Nodes that stand in no screen's own view, by the name that steps call them. */
export const multiLayerComp = new Map<string, Node>();

/** One step down: cells and children count from 1, tabs from 0, everything else has a name. */
function partOf(node: Node, name: string): Node | undefined {
  if (node instanceof List) return node.cellAt(Number(name) - 1);
  if (node instanceof Group) return node.childByName(`item${name}`);
  const named = (node instanceof View ? node.node<Node>(name) : undefined) ?? node.childByName(name);
  return named ?? (Number(name) > 0 ? (node.childAt(Number(name) - 1) as Node | undefined) : undefined);
}

/** What a path of names leads to. */
export function findNode(view: View, [first, ...path]: readonly string[]): Node | undefined {
  let node = view.node<Node>(first) ?? multiLayerComp.get(first);
  for (const name of path) node = node && partOf(node, name);
  return node;
}

function placeOf(node: Node): Place {
  const from = node.toStage(0, 0);
  const { x, y } = from;
  const to = node.toStage(node.width, node.height);
  return { x: Math.min(x, to.x), y: Math.min(y, to.y), width: Math.abs(to.x - x), height: Math.abs(to.y - y) };
}

/** Whether a press in its middle would do anything. */
function canBePressed(node: Node, { x, y, width, height }: Place): boolean {
  if (node.destroyed || !node.isSeen || (node instanceof Button && node.disabled)) return false;
  const hit = input.nodeAt(x + width / 2, y + height / 2);
  return node.contains(hit);
}

/** A step that fills a place of the line-up is needless once somebody stands there. */
export function isPlaceTaken({ ctrl, compName: [list, place] }: GuideStep): boolean {
  if (ctrl !== UI.UICtrlEnum.FormationMainCtrl || list !== "list_hero") return false;
  const uids = RV.UI.get<FormationMainCtrl>(ctrl)?._battleHeroUids;
  return (uids?.[Number(place) - 1] ?? 0) > 0;
}

/**
 * Where the player shall press for a step. Nothing while that isn't possible: the screen is closed, the button hidden,
 * switched off or covered.
 */
export function findTarget({ ctrl, compName, type }: GuideStep): Place | undefined {
  const view = RV.UI.get(ctrl)?.view;
  if (!view?.isSeen) return undefined;
  if (compName.length > 0) {
    const node = findNode(view, compName);
    const place = node && placeOf(node);
    return place && canBePressed(node, place) ? place : undefined;
  }
  if (ANNOUNCEMENTS.some((id) => RV.UI.get(id)?.isOpen)) return undefined;
  const [kind, x = 0, y = 0, width = 0, height = 0] = type;
  if (kind === NoviceClickAreaType.AreaClick) return { x, y, width, height };
  return { x: 0, y: 0, width: stage.width, height: stage.height };
}
