/*
 * Shows the secret worlds as slots on a turning wheel, with the ship's idle time, its earnings and
 * its shield. Opening the view asks the server for the state, and the answer places the ship and
 * starts the reading of rewards and idle time. Between answers a tick each second carries both
 * times forward on the client, and later answers overwrite them. The view may be gone when a reply
 * comes, so the methods check for it after waiting. Removing the view stops the wheel and the
 * clock.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { UI } from "../../../common/names/UI.ts";
import { formatMillisecond } from "../../../common/StringUtil.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import { now } from "../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { IconEntry } from "../../../ui/icon/Icon.ts";
import { IconView } from "../../../ui/icon/IconView.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { BigWorldUI } from "../../../ui/resui/Interface/world.ts";
import { BigWorldItemView, canEnter, conditionOf } from "./BigWorldItemView.ts";
import { WorldWheel } from "./WorldWheel.ts";

const SLOTS = 10;
const SECOND = 1000;
const PREVIEW_MS = 3000;
const ICON_SCALE = 0.7;

export class BigWorldView extends BigWorldUI {}

/** The secret worlds on their wheel. The player's ship stays in one of them, earns there, and may be shielded. */
@BaseUiCtrl.bindView(BigWorldView, UI.UICtrlEnum.BigWorldCtrl)
export class BigWorldCtrl extends BaseUiCtrl<BigWorldView, "BigWorldCtrl"> {
  /** By the world's id. */
  private readonly slots = new Map<number, Image>();
  private wheel?: WorldWheel = undefined;
  /** Milliseconds that the ship has been there, and the longest that counts. */
  private idleTime = 0;
  /**
   * Without a limit until the player's VIP row names one, so that the `Math.min` in `tick` has no
   * effect before.
   */
  private idleMost = Number.POSITIVE_INFINITY;
  /**
   * In milliseconds, like the idle time.
   */
  private shieldLeft = 0;
  private isShielded = false;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    this.addUrl("resui/Interface/world/BigWorld.json");
    this.addUrl("resui/Interface/world/BigWorldItem.json");
    this.addUrl("res/atlas/res/bigWorld.atlas");
  }

  private get calls() {
    return NetMgr.inst.rpc.secretWorld;
  }

  override create() {
    super.create();
    const view = this.view!;
    // The slots belong to one view, so a newly created view must not inherit the old ones.
    this.slots.clear();
    for (let world = 1; world <= SLOTS; world++) {
      const slot = view.node<Image>(`img_world${world}`)!;
      // A world without a table row is hidden and stays out of `slots`, and so off the wheel as
      // well.
      slot.visible = DBC.secretWorld.get(world) !== undefined;
      if (!slot.visible) continue;
      slot.addChild(new BigWorldItemView()).control.setData(world);
      slot.on("click", () => this.choose(world));
      this.slots.set(world, slot);
    }
    const { list_reward } = view;
    list_reward.itemRender = IconView;
    list_reward.renderHandler = ({ control, scale }: IconView, i) => {
      const { type, cid, num }: IconEntry = list_reward.array[i];
      scale.set(ICON_SCALE);
      control.setData(type, cid, num);
      control.setName("");
    };
    for (const button of [view.btn_back, view.btn_home]) button.on("click", this.playUIBackAni, this);
    view.btn_receive.on("click", this.collect, this);
    view.btn_open.on("click", () => this.shield(true));
    view.btn_close.on("click", () => this.shield(false));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { box_top, img_turntable, img_spaceShip, img_world10 } = this.view!;
    box_top.visible = this.params?.[0] !== true;
    // The ship is handed over together with the slots, as it takes its position from one of them.
    this.wheel = new WorldWheel(img_turntable, [...this.slots.values(), img_spaceShip]);
    this.wheel.bring(this.slots.get(this.bestWorld) ?? img_world10, img_world10);
    // Hidden until `readState` knows which world it is in.
    img_spaceShip.visible = false;
    clock.repeat(SECOND, this, this.tick);
    void this.readState();
  }

  /** The last of the worlds that are open without a gap. */
  private get bestWorld(): number {
    const worlds = [...this.slots.keys()];
    // Of worlds 1, 2, 3, 4 with 3 closed, the index is 2 and the result is world 2, even if 4 is
    // open. With none closed it is -1, and the last world is taken; with the first closed nothing
    // precedes it, and 1 is the fallback.
    const closed = worlds.findIndex((world) => !canEnter(world));
    return worlds[(closed < 0 ? worlds.length : closed) - 1] ?? 1;
  }

  // ---- what the server knows

  private async readState() {
    const asked = await ask(this.calls.getPlayerInfo());
    if (!asked?.answer || !this.view) return;
    const { worldCid, shield } = asked.answer;
    this.placeShip(worldCid);
    const isRunning = shield.open && shield.beginTime > 0;
    // The reserve is what was left when the shield went up, so a running shield loses the time
    // since then: 60000 in reserve, begun 20000 ago, leaves 40000. A reserve used up long ago
    // gives 0, not a negative time.
    this.shieldLeft = Math.max(0, shield.reserveTime - (isRunning ? now() - shield.beginTime : 0));
    this.isShielded = shield.open && this.shieldLeft > 0;
    this.showShield();
    void this.showRewards();
    void this.readIdleTime();
  }

  private async readIdleTime() {
    const asked = await ask(this.calls.getOnHookTime());
    const most = NetMgr.inst.player.vip.getCfg()?.hangUpTime;
    // Tests the wrapper, not the answer, because an idle time of 0 is a valid reply.
    if (!asked || !this.view) return;
    this.idleTime = asked.answer;
    if (most !== undefined) {
      // The table counts in seconds, the labels in milliseconds.
      this.idleMost = most * SECOND;
      this.view.lab_totalTime.text = `${formatMillisecond(this.idleMost)}/`;
    }
    this.view.lab_hangUpTime.text = formatMillisecond(this.idleTime);
  }

  /** What the ship has earned so far, as long as somebody looks. */
  @oneAtATime
  private async showRewards() {
    // `false` asks for a preview, where `collect` passes `true` to take the reward. A failed call
    // empties the list but doesn't end the polling.
    const reward = await this.calls.giveLoiteringReward(false).catch(() => null);
    if (!this.view) return;
    const entries = reward && E.get(Gacha.Evt.GACHA_GET_DROPDATA_BY_GACHARESULT, this, [reward]);
    this.view.list_reward.array = entries || [];
    // Set after the answer, so a slow server isn't asked again before it has replied. A view that
    // has gone returns above and ends the chain.
    clock.once(PREVIEW_MS, this, this.showRewards);
  }

  private async collect() {
    const asked = await ask(this.calls.giveLoiteringReward(true));
    if (!asked?.answer) return;
    // Comes before the check of the view, so that the player sees what he was given even if he has
    // closed the screen meanwhile.
    E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [asked.answer]);
    if (!this.view) return;
    void this.readIdleTime();
    void this.showRewards();
  }

  // ---- the ship

  private placeShip(world: number) {
    const { img_spaceShip } = this.view!;
    const slot = this.slots.get(world);
    // An id that has no slot, such as that of a hidden world, takes the ship off the wheel.
    img_spaceShip.visible = slot !== undefined;
    if (slot) img_spaceShip.pos(slot.x, slot.y);
  }

  private choose(world: number) {
    if (!canEnter(world)) return E.event(Evt.TIP_NOTICE, this, [conditionOf(world)]);
    this.placeShip(world);
    void this.readIdleTime();
  }

  // ---- the shield

  private async shield(on: boolean) {
    // With no time left the request is refused here without asking the server. Switching off is
    // possible at any remainder.
    if (on && this.shieldLeft === 0) return tellRefusal("shield_time_not_enough");
    // The new state is read back rather than assumed, since the server keeps the reserve and the
    // start time.
    if ((await ask(this.calls.shield(on))) && this.view) void this.readState();
  }

  private showShield() {
    const { btn_open, btn_close, lab_shieldTime } = this.view!;
    btn_close.visible = this.isShielded;
    btn_open.visible = !this.isShielded;
    lab_shieldTime.text = formatMillisecond(this.shieldLeft);
  }

  private tick() {
    this.idleTime = Math.min(this.idleMost, this.idleTime + SECOND);
    this.view!.lab_hangUpTime.text = formatMillisecond(this.idleTime);
    if (!this.isShielded) return;
    this.shieldLeft -= SECOND;
    // Less than a second counts as used up: 2500 goes to 1500, then to 500, which is set to 0. The
    // call below then also swaps the buttons.
    if (this.shieldLeft < SECOND) {
      this.shieldLeft = 0;
      this.isShielded = false;
    }
    this.showShield();
  }

  override onViewRemove() {
    this.wheel?.end();
    // Ends the tick and the preview, both of which belong to this object. A tick without a view
    // would fail on its labels.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
