import type { Unit } from "../../../../battle/unit/Unit.ts";
import { E } from "../../../../common/E.ts";
import { HandCtrlTriggerType, InteractiveTypeEm, Rezirevaro } from "../../../../common/names/Rezirevaro.ts";
import { UI } from "../../../../common/names/UI.ts";
import { RV } from "../../../../common/RV.ts";
import { clock } from "../../../../engine/Clock.ts";
import { stage } from "../../../../engine/Stage.ts";
import { InstanceBattleTypeMgr } from "../../../../modes/chapter/InstanceBattleTypeMgr.ts";
import { current } from "../../../../world/current.ts";
import { WorldMgr } from "../../../../world/flow/WorldMgr.ts";
import type { XY } from "../../../../world/level/Ground.ts";
import type { LanternInteraction } from "../../../../world/objects/places/LanternInteraction.ts";
import type { TeleportAltar } from "../../../../world/objects/places/TeleportAltar.ts";
import { WorldType } from "../../../../world/WorldType.ts";
import { getNPCTaskInfos } from "../../../quests/log/people.ts";
import type { HandCtrlMgr } from "../HandCtrlMgr.ts";

const { Evt: Fight } = Rezirevaro;
const { RewardAltar, RewardBox, Altar } = HandCtrlTriggerType;
const { talk, sigh, interactive } = InteractiveTypeEm;

/** Something that stands on the map and waits for the button. */
interface Usable {
  readonly body: XY;
  /** Chests and altars of reward open. */
  showTriggerEff?(): void;
  handBtnTrigger?(): void;
}

/** What the button does while the hero stands at something. */
export interface Offer {
  /** Name of the control, or the thing itself. */
  readonly of: unknown;
  readonly look: InteractiveTypeEm;
  /** Where it stands. */
  place?: XY;
  press(): void;
  /** Each frame for as long as the button is held. */
  hold?(): void;
  release?(): void;
}

/** Knows everything that the steered hero could use or talk to. The one button is for the nearest. */
export class HandMapObjTriggerMgr {
  /** The latest at the end. */
  private readonly offers: Offer[] = [];
  private pressed?: Offer;
  /** Whom he would talk to. */
  private npc = 0;
  /** Whose two buttons are shown. */
  lantern?: LanternInteraction;

  constructor(private readonly hand: HandCtrlMgr) {
    E.on(Fight.SHOW_CTRL_BTN, this, this.showControl);
    E.on(Fight.CLOSE_CTRL_BTN, this, this.closeControl);
    E.on(Fight.SHOW_HAND_TRIGGER_BTN, this, this.showTrigger);
    E.on(Fight.CLOSE_HAND_TRIGGER_BTN, this, this.withdraw);
    E.on(Fight.SHIELD_HAND_CTRL, this, (open: boolean) => hand.handCtrlSwitches(open));
  }

  /** Of the nearest thing, or of what he came to last. What is held stays. */
  get offer(): Offer | undefined {
    if (this.pressed) return this.pressed;
    const hero = this.offers.length > 1 ? this.hand.handlerActor : undefined;
    const away = ({ place }: Offer) => (hero && place ? Math.hypot(place.x - hero.x, place.y - hero.y) : 0);
    return this.offers.reduce<Offer | undefined>(
      (best, next) => (best && away(best) < away(next) ? best : next),
      undefined,
    );
  }

  /** Nothing of a world is kept beyond it. */
  clear() {
    this.letGo();
    this.offers.length = 0;
    this.lantern = undefined;
  }

  private add(offer: Offer) {
    this.withdraw(offer.of);
    this.offers.push(offer);
  }

  private withdraw(of: unknown) {
    const at = this.offers.findIndex((offer) => offer.of === of);
    if (at < 0) return;
    const [gone] = this.offers.splice(at, 1);
    // Whatever has gone knows that nobody holds it any more.
    if (gone === this.pressed) this.letGo();
  }

  // ---- controls by their names

  /** People and houses ask each frame, all others once. */
  private showControl(name: string, value?: unknown, place?: XY) {
    const { hand } = this;
    const known = this.offers.find(({ of }) => of === name);
    if (name === "btn_chat") this.npc = value as number;
    if (name === "TriggerSkill") hand.triggerSkills.offer(...(value as [number, number, Unit]));
    else if (name === "btn_special") hand.handlerUnit && hand.triggerSkills.offerOfGuest(hand.handlerUnit);
    else if (name === "btn_lanternInteraction") this.lantern = value as LanternInteraction;
    else if (known) known.place = place;
    else if (name === "btn_gate") {
      hand.gateId = value as number;
      this.add({ of: name, look: interactive, place, press: () => hand.tryEnterTransport() });
    } else if (name === "btn_chat") this.add({ of: name, look: talk, place, press: () => this.chat() });
    else if (name === "btn_use") this.add(Object.assign(this.useOffer, { place }));
    else if (name === "btn_port") {
      this.add({ of: name, look: interactive, place, press: () => hand.tryTeleport(value as TeleportAltar) });
    } else if (name === "btn_backMainCity") {
      this.add({ of: name, look: interactive, place, press: () => this.goHome() });
    } else hand.layout?.showControl(name);
  }

  private closeControl(name: string) {
    if (name === "btn_lanternInteraction") this.lantern = undefined;
    if (name === "btn_gate") this.hand.gateId = 0;
    this.withdraw(name);
  }

  /** Houses are entered once, things are pushed for as long as the button is held. */
  private readonly useOffer: Offer = {
    of: "btn_use",
    look: interactive,
    press: () => {
      if (this.hand.isShowuseBulidingBtn) this.hand.triggerUseBuilding();
    },
    hold: () => {
      if (!this.hand.isShowuseBulidingBtn) this.hand.triggerUseTrap();
    },
  };

  /** Whoever has quests speaks of them first. */
  private chat() {
    const { NpcTaskChatCtrl } = UI.UICtrlEnum;
    if (RV.UI.get(NpcTaskChatCtrl)?.isOpen) return;
    const hasQuests = !!getNPCTaskInfos(true, this.npc)?.length && !!RV.UI.getClassByName(NpcTaskChatCtrl);
    if (hasQuests) RV.UI.open(NpcTaskChatCtrl, stage, [this.npc]);
    else this.hand.triggerNPCChat();
  }

  private goHome() {
    if (current.type === WorldType.Guild) WorldMgr.inst.switchToMainCity();
    else if (InstanceBattleTypeMgr.inst) InstanceBattleTypeMgr.inst.isClickBackMainCityBtn = true;
  }

  // ---- things that wait for the button

  private showTrigger(kind: HandCtrlTriggerType, thing: Usable, cancel?: () => void, look = sigh) {
    const isOpened = kind === RewardAltar || kind === RewardBox;
    const press = () => {
      if (isOpened) thing.showTriggerEff?.();
      else thing.handBtnTrigger?.();
      // An altar may be pressed again, and says itself when it is done.
      if (kind !== Altar) this.withdraw(thing);
    };
    this.add({ of: thing, look, place: thing.body, press, release: cancel });
  }

  // ---- the button

  press() {
    const { offer } = this;
    this.release();
    // Only things on the map are used while the world stands still.
    if (!offer || (typeof offer.of === "string" && this.hand.isWorldPause)) return;
    this.pressed = offer;
    if (offer.hold) clock.everyFrame(this, this.hold);
    offer.press();
  }

  private hold() {
    if (!this.hand.isWorldPause) this.pressed?.hold?.();
  }

  release() {
    const { pressed } = this;
    this.letGo();
    pressed?.release?.();
  }

  private letGo() {
    this.pressed = undefined;
    clock.clearAll(this);
  }
}
