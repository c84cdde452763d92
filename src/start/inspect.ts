import type { PointData } from "pixi.js";
import { PowerType } from "../battle/unit/PowerType.ts";
import { Label } from "../engine/controls/Label.ts";
import type { Display } from "../engine/Display.ts";
import { host } from "../engine/Host.ts";
import type { Node } from "../engine/Node.ts";
import { stage } from "../engine/Stage.ts";
import { findNode } from "../features/quests/tutorial/target.ts";
import { UiCtrl } from "../ui/UiCtrl.ts";
import { ActorType } from "../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../world/actor/slots.ts";
import { current } from "../world/current.ts";
import { WorldType } from "../world/WorldType.ts";

/** The rest of a global id is the place of its map. */
const LOCAL_ID = 0xffff;

/** Where a node lies in the page, in its pixels, and what it shows. */
export interface Seen {
  x: number;
  y: number;
  width: number;
  height: number;
  text: string;
  visible: boolean;
}

function* within(node: Node): Generator<Node> {
  yield node;
  for (let i = 0; i < node.childCount; i++) yield* within(node.childAt(i)!);
}

/** All that can be read in it. */
function textOf(node: Node): string {
  if ("text" in node && typeof node.text === "string") return node.text;
  return [...within(node)].flatMap((each) => (each instanceof Label && each.text ? each.text : [])).join(" ");
}

/** Somebody or something usable in the world, with his place in the page. */
interface SeenInWorld {
  /** Name of the kind: "Hero", "NPC", "gate", "RewardBox", "drop". */
  kind: string;
  id: number;
  /** Of fighters. */
  health?: number;
  state: string;
  x: number;
  y: number;
  /** Where his feet are on the map. */
  onMap: { x: number; y: number };
}

function seenWorld(display: Display) {
  const { world, type, request } = current;
  if (!world) return undefined;
  const place = (x: number, y: number) => display.toPage(world.root.toStage(x, y));
  const actors = world.actors.map((actor): SeenInWorld => {
    const { type, typeID, x, y, height, skeleton, visible } = actor;
    const health = actor.getComp(BattleUnitSlot)?.unit?.power.get(PowerType.HEALTH);
    const state = !visible ? "hidden" : (skeleton?.animation ?? "loading");
    return { kind: ActorType[type], id: typeID, health, state, ...place(x, y - height / 2), onMap: { x, y } };
  });
  const thing = (kind: string, id: number, state: string, { x, y }: PointData): SeenInWorld => {
    return { kind, id, state, ...place(x, y), onMap: { x, y } };
  };
  const gates = world.exitPorts.map(({ userID, isOpen, port }) =>
    thing("gate", userID, isOpen ? "open" : "closed", port),
  );
  const objects = Array.from(world.things, ({ name, point, readiness, body }) =>
    thing(name, point.id & LOCAL_ID, readiness, body),
  );
  const drops = world.dropMgr.dropArray.map((drop) =>
    thing("drop", drop.dropItemData.cid, drop.isCollectable ? "lying" : "falling", drop),
  );
  return {
    kind: WorldType[type],
    chapter: request?.levelDirector?.chapterID,
    map: world.level.getFirstMapInstance().mapCFG?.id,
    paused: world.pause,
    actors,
    things: [...gates, ...objects, ...drops],
  };
}

export type SeenWorld = NonNullable<ReturnType<typeof seenWorld>>;

function inspectionOf(display: Display) {
  const screens = () =>
    [...UiCtrl.ins.uiList.values()].filter(({ view }) => view?.displayed).map(({ ctrlEnum }) => ctrlEnum);
  const node = (screen: string, member: string): Seen | undefined => {
    const view = UiCtrl.get(screen)?.view;
    const found = view && findNode(view, member.split("."));
    if (!found || found.destroyed) return undefined;
    const from = display.toPage(found.toStage(0, 0));
    const to = display.toPage(found.toStage(found.width, found.height));
    return {
      x: (from.x + to.x) / 2,
      y: (from.y + to.y) / 2,
      width: Math.abs(to.x - from.x),
      height: Math.abs(to.y - from.y),
      text: textOf(found),
      visible: found.isSeen,
    };
  };
  /** How many there are on the stage. */
  const nodes = () => [...within(stage)].length;
  return { screens, node, nodes, world: () => seenWorld(display) };
}

export type Inspection = ReturnType<typeof inspectionOf>;

/**
 * Lets a test find what it clicks: `inspect.screens()` and `inspect.node("LoginAccountCtrl", "btn_login")`. A dot leads
 * into a list or a cell: "list_task.1.button_finish".
 */
export const offerInspection = (display: Display) => host.publish("inspect", inspectionOf(display));
