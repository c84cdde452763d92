import { E } from "../../common/E.ts";
import { Npc } from "../../common/names/Npc.ts";
import { UI } from "../../common/names/UI.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { RV } from "../../common/RV.ts";
import type { Row } from "../../config/rows.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { WorldLayerType } from "../WorldType.ts";
import type { PopChatterData } from "./ActorChatterView.ts";
import { ActorChatterView } from "./ActorChatterView.ts";
import { ChatterMgr } from "./ChatterMgr.ts";

/** Above the heads of whoever is taller, words would lie behind the map and the clock of the fight. */
const GIANT = 200;
/** There they stand beside him, so high over the ground and so far from his body. */
const BESIDE = { height: 110, gap: 34 };

/** Lets an actor speak in bubbles. */
export class ActorChatterComp extends ActorComp {
  static override readonly type = ActorComps.Chatter;
  static readonly defaultTime = 2000;
  declare readonly actor: Actor;

  /** Milliseconds that the next bubble stays. */
  duraTime = ActorChatterComp.defaultTime;
  isChatting = false;
  /** Made with the first word. */
  private view?: ActorChatterView = undefined;
  private said: PopChatterData = {};
  private end?: PeriodTrigger = undefined;
  private isOfStory = false;

  /** A line of a talk among the people of the map. */
  setShowCFG({ desc, contentBg, pic, eventType }: Row<"npcChat">) {
    this.isOfStory = false;
    this.pop({ content: desc, contentBg, headIcon: pic });
    if (this.end) return;
    this.end = new PeriodTrigger(this.duraTime / 1000);
    if (eventType) E.eventParam(Npc.Evt.NPC_CHAT_TRIGGER_EVENT, this, eventType, this.actor);
  }

  showChatterByPlot(data: PopChatterData) {
    this.isOfStory = true;
    this.end = new PeriodTrigger(this.duraTime / 1000);
    this.pop(data);
  }

  private pop(data: PopChatterData) {
    const { world } = this.actor;
    // Words are read, so they cover what others feel.
    this.view ??= Object.assign(new ActorChatterView(world.templetCache), { zIndex: 1 });
    this.said = data;
    this.isChatting = true;
    world.getRoot(WorldLayerType.Expression).addChild(this.view).show(data);
    this.place();
  }

  private place() {
    const { x, y, width, height, scale, skinCFG } = this.actor;
    const { offsetX = 0, offsetY = 0 } = this.said;
    const top = Math.max((skinCFG?.tops ?? 0) * scale, height);
    const [right, up] = top > GIANT ? [(width * scale) / 2 + BESIDE.gap, BESIDE.height] : [0, top];
    const { view } = this;
    if (!view) return;
    // Words stay as large as they are when the camera goes back.
    const size = Math.max(1, 1 / this.actor.world.camera.scale || 1);
    view.scale.set(size);
    view.pos(x + right - (view.width / 2) * size + offsetX, y - up - view.height * size + offsetY);
  }

  override update(dt: number) {
    if (!this.isChatting) return;
    this.place();
    // Nobody could read it in the dark around a boss who is presented: the talk goes on after that.
    if (!this.isOfStory && RV.UI.get(UI.UICtrlEnum.BossAppearCtrl)?.isOpen) return;
    if (!this.end?.tick(dt).isTriggered) return;
    this.end = undefined;
    this.isChatting = false;
    this.duraTime = ActorChatterComp.defaultTime;
    this.view?.removeFromParent();
    if (!this.isOfStory) ChatterMgr.inst.popNextContent();
  }

  override destroy() {
    this.view?.destroy();
    // The others go on without him.
    if (this.isChatting && !this.isOfStory && this.actor.world.running) ChatterMgr.inst.popNextContent();
  }
}
