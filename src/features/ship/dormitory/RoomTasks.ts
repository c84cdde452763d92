/*
 * Finds the decoration tasks of one dormitory room and puts up clickable signs for them.
 * solveRoomTask gathers the tasks from two lists of the player's guide, and show matches them to
 * what stands in the room: a sign over a piece of furniture, or one over a figure if the task is
 * about a backdrop. signOf picks the picture by the state of the task. Clicks on a sign or on the
 * figure end in onTaskClick, which announces an unclaimed task and leads to the task screen for
 * others.
 */
import { E } from "../../../common/E.ts";
import { Carrier } from "../../../common/names/Carrier.ts";
import { ExperiencedTabEm } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { Node } from "../../../engine/Node.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import { Backdrop, Furniture } from "../../../model/home/dormitory.ts";
import type { GuideComp } from "../../../model/quest/GuideComp.ts";
import type { decorateTask } from "../../../model/quest/questRecords.ts";
import { TaskState } from "../../../model/quest/questTypes.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { getHeroSkinSpineUrlBySkinId } from "../../../world/look/skinUrls.ts";
import { Figure } from "../../heroes/Figure.ts";
import type { FurnitureNode } from "./FurnitureNode.ts";

const { UICtrlEnum } = UI;

/** A task of a decoration, with its key in the player's lists. */
export interface RoomTask {
  task: decorateTask;
  taskIndex: number;
}

const GIVER_SKIN = 3059;
const GIVER_SCALE = 1.2;
/** Over the head of the figure, from its feet. */
const OVER_HEAD = -175;
const GIVER_WIDTH = 90;

/** Tasks that wait for the player, of one dormitory room. */
export function solveRoomTask(guide: GuideComp, cabinId: number, roomId: number): RoomTask[] {
  // A key without a task in the list yields an empty array, which flatMap drops.
  const tasksOf = (keys: number[], list: Record<number, decorateTask>): RoomTask[] =>
    keys.flatMap((key) => (list[key] ? { task: list[key], taskIndex: key } : []));
  // The record's own keys are strings and have to become numbers. Suit tasks are reached through
  // suitTaskIndex, whose values are flattened into one list of keys.
  return [
    ...tasksOf(Object.keys(guide.decrateTask).map(Number), guide.decrateTask),
    ...tasksOf(Object.values(guide.suitTaskIndex).flat(), guide.suitTask),
  ].filter(({ task }) => task.cabinId === cabinId && task.roomId === roomId && task.state !== TaskState.Abandon);
}

/**
 * The stored state need not be Complete for "tan": it is enough that the first element of
 * checkCanComplete is true.
 */
function signOf({ state, task, taskId }: decorateTask, guide: GuideComp): string {
  if (state === TaskState.Unclaimed) return "huangwen";
  const isDone = state === TaskState.Complete || guide.checkCanComplete(task, taskId, false)[0];
  return isDone ? "tan" : "huiwen";
}

/** Signs over the decorations that want something of the player. For grounds and walls a figure speaks. */
export class RoomTasks {
  private readonly figure: Figure;
  private isThere = false;
  private sign?: Image;
  /** What the figure asks for. */
  private wish?: RoomTask;

  constructor(
    private readonly box: Node,
    private readonly isDressing: () => boolean,
  ) {
    this.figure = new Figure(box);
  }

  /** Puts up the signs of a room that was just drawn. */
  show(guide: GuideComp, tasks: RoomTask[], furniture: Iterable<FurnitureNode>) {
    for (const node of furniture) {
      const { suitId, index } = node.piece;
      const own = tasks.find(({ task }) => task.pos === Furniture && task.suitId === suitId && task.index === index);
      if (own) this.putUp(own, guide, node, 0);
    }
    // The box stays the same from one call to the next, so its former sign must go first, or signs
    // would pile up there.
    this.sign?.destroy();
    this.sign = undefined;
    const own = tasks.find(({ task }) => task.pos === Backdrop);
    this.wish = own;
    if (!own) return;
    this.initNpc();
    this.sign = this.putUp(own, guide, this.box, OVER_HEAD);
  }

  private initNpc() {
    // Later calls must not add a second click area or load the figure again.
    if (this.isThere) return;
    this.isThere = true;
    const url = getHeroSkinSpineUrlBySkinId(GIVER_SKIN, HeroSexEnum.None);
    void this.figure.show(url, { animation: "idle", scale: GIVER_SCALE });
    // An area of 90 by 175 at (-45, -175), so that it is centred on the figure and ends at its
    // feet.
    const body = this.box
      .addChild(new Node())
      .size(GIVER_WIDTH, -OVER_HEAD)
      .pos(-GIVER_WIDTH / 2, OVER_HEAD);
    // Reads the wish at the moment of the click, so one listener serves whatever task a later show
    // brings.
    body.on("click", () => this.wish && this.onTaskClick(this.wish));
  }

  private putUp(own: RoomTask, guide: GuideComp, over: Node, y: number): Image {
    const sign = over.addChild(new Image());
    sign.name = "task";
    sign.anchorX = 0.5;
    sign.anchorY = 1;
    sign.centerX = 0;
    sign.y = y;
    // It stays legible on mirrored furniture.
    sign.scaleX = over.scaleX;
    sign.skin = `res/carrier/${signOf(own.task, guide)}.png`;
    sign.on("click", () => this.onTaskClick(own));
    return sign;
  }

  private onTaskClick(own: RoomTask) {
    if (this.isDressing()) return;
    // The outer array holds the arguments of the event, so a listener gets one argument: a list
    // with this task in it.
    if (own.task.state === TaskState.Unclaimed) E.event(Carrier.Evt.ROOM_DECORATE_TASK, this, [[own]]);
    else {
      openScreen(UICtrlEnum.ExperiencedMainCtrl, [ExperiencedTabEm.CarrierHomeTask]);
      RV.UI.close(UICtrlEnum.CarrierHomeMainCtrl);
    }
  }
}
