import { UI } from "../../common/names/UI.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { RV } from "../../common/RV.ts";
import { random } from "../../common/random.ts";
import { ActorType } from "../actor/ActorType.ts";
import type { Part } from "../Mode.ts";
import type { World } from "../World.ts";
import { ChatterMgr } from "./ChatterMgr.ts";

/** Seconds between two talks. */
const QUIET = 14;

const { NpcChatCtrl, NpcTaskChatCtrl } = UI.UICtrlEnum;

/** Whoever talks with the player has no words for others. */
const isPlayerTalking = () => [NpcChatCtrl, NpcTaskChatCtrl].some((id) => RV.UI.get(id)?.isOpen);

/** Where nobody fights, people who are in view talk to each other now and then. */
export class SmallTalk implements Part {
  private readonly next = new PeriodTrigger(QUIET);

  constructor(private readonly world: World) {
    this.next.addTime(-QUIET / 2);
  }

  update(dt: number) {
    if (this.world.pause || !this.next.tick(dt).isTriggered || isPlayerTalking()) return;
    const people = this.world.actors.filter(({ type, visible, x, y }) => {
      return type === ActorType.NPC && visible && this.world.isInView(x, y);
    });
    if (people.length > 0) ChatterMgr.inst.startChattingByActor(people[Math.floor(random() * people.length)]);
  }
}
