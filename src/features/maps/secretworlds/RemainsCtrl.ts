/*
 * Shows one ruin with its monsters and stops, and lets the player take a free stop, fight for a
 * held one, leave his own or collect the reward. The world, the ruin and the players come in as
 * parameters, and the ruin object is shared with its marker on the map. A refresh writes the
 * server's answer into that object, from which later steps read. Taking or leaving a stop is
 * announced by an event, on which `RemainsMgr` starts or ends the stay there.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { BigWorld } from "../../../common/names/BigWorld.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Icon } from "../../../common/names/Icon.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { getFightHigherHero } from "../../../model/hero/getFightHigherHero.ts";
import type { SecretWorldInfo, StopInfo } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { IconView } from "../../../ui/icon/IconView.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { RemainsUI } from "../../../ui/resui/Interface/world.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { PkType } from "../../../world/SwitchWorldEvent.ts";
import type { RemainsData } from "./RemainsMgr.ts";

const SHADOW_MARGIN = 10;

export class RemainsView extends RemainsUI {}

/** A ruin of the secret worlds: how many monsters are left, and who has stopped there. Its stops can be taken. */
@BaseUiCtrl.bindView(RemainsView, UI.UICtrlEnum.RemainsCtrl)
export class RemainsCtrl extends BaseUiCtrl<RemainsView, "RemainsCtrl"> {
  private world = 0;
  private ruin!: RemainsData;
  private info!: SecretWorldInfo;

  constructor() {
    super();
    for (const scene of ["Remains", "RemainsItem"]) this.addUrl(`resui/Interface/world/${scene}.json`);
  }

  private get calls() {
    return NetMgr.inst.rpc.secretWorld;
  }
  private get pid(): number {
    return NetMgr.inst.player.pid;
  }
  /**
   * The leading arguments that the server calls about this ruin have in common. Built anew from
   * the fields, so code that needs the same place after waiting has to keep a copy.
   */
  private get where() {
    return [this.world, this.ruin.groupId, this.ruin.remainsInfo.uid] as const;
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_head: list } = view;
    list.itemRender = IconView;
    list.renderHandler = ({ control }: IconView, i) => this.showStop(control, list.array[i]);
    list.pointerHandler = ({ type }: Touch, i) => type === "click" && this.choose(i, list.array[i]);
    view.btn_exit.on("click", () => void this.leave());
    view.btn_receive.on("click", () => void this.collect());
    // A click outside the box closes the window.
    view.on("click", ({ target }: Touch) => !view.box_main.contains(target) && RV.UI.close(RemainsCtrl));
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(BigWorld.Evt.REFRESH_REMAINS, () => void this.refreshView());
  }

  override onViewReady() {
    super.onViewReady();
    [this.world, this.ruin, this.info] = this.params!;
    void this.refreshView();
  }

  private async refreshView() {
    const asked = await ask(this.calls.getHistoricalRemainsInfo(...this.where));
    if (!asked || !this.view) return;
    // Written into the shared object, so that `leave` searches the latest stops and the marker on
    // the map hands on the same state.
    this.ruin.remainsInfo = asked.answer;
    const { cid, monsterNum, stopInfo } = asked.answer;
    const row = DBC.historicalRemains.need(cid);
    const { list_head, lab_title, progress, lab_totalCount, lab_count, img_shadow } = this.view;
    list_head.array = stopInfo;
    lab_title.text = row.name;
    // Rounded to hundredths: 1 monster left of 3 gives 33 / 100 = 0.33.
    progress.value = Math.round((100 * monsterNum) / row.monsterNum) / 100;
    lab_totalCount.text = String(row.monsterNum);
    lab_count.text = `/${monsterNum}`;
    // The count follows straight after the total, so both texts have to be set before the widths
    // are read.
    lab_count.x = lab_totalCount.x + lab_totalCount.width;
    img_shadow.width = lab_count.x + lab_count.width + SHADOW_MARGIN;
  }

  // ---- stops

  private showStop(cell: IconView["control"], { pid, shieldOpen }: StopInfo) {
    const { player } = NetMgr.inst;
    // The player's own data come from the client, those of others from the list that came with the
    // world. A free stop or an unknown holder gives undefined, and the cell goes without hero and
    // name.
    const holder = pid === this.pid ? player : this.info.playersInfo[pid]?.playerInfo;
    const [hero] = Object.values(holder?.hero.heros ?? {});
    cell.isShowTip = false;
    cell.setData(Icon.Em.Hero, hero?.cid, 0, [hero?.sex]);
    cell.setName("");
    cell.setCount(holder?.name);
    cell.showShield(pid > 0 && shieldOpen);
    // A `pid` of 0 marks a free stop, which gets the plus sign and no shield.
    cell.showAdd(!pid, undefined, undefined, true);
  }

  /**
   * Asks for fresh data on each click, but decides by the stop as it was shown. His own stop does
   * nothing more, a free one is taken at once, a shielded one brings a notice, and one held by
   * somebody else needs a confirmation first.
   */
  private choose(place: number, stop?: StopInfo) {
    void this.refreshView();
    if (!stop || stop.pid === this.pid) return;
    if (!stop.pid) return void this.occupy(place);
    if (stop.shieldOpen) return E.event(Evt.TIP_NOTICE, this, [Lang("shield_opening")]);
    const fight = EventHandler.create(this, () => void this.fight(place, stop.pid), true);
    E.event(Evt.UI_CONFIRM, this, [Lang("is_pk"), fight, Lang("prompt"), Lang("sure")]);
  }

  @oneAtATime
  private async occupy(place: number) {
    // Kept from before the request, since the window may be opened for another ruin while the
    // server answers.
    const { ruin, pid } = this;
    const asked = await ask(this.calls.occupy(...this.where, place));
    if (!asked || !this.view) return;
    E.event(Evt.TIP_NOTICE, this, [Lang(asked.answer ? "occupy_success" : "occupy_failure")]);
    // The call went through, but the server said no: the player has his notice, and nothing
    // changes here.
    if (!asked.answer) return;
    const own = this.info.playersInfo[pid];
    // Keeps the client's own record in step. `RemainsMgr` reads it when a secret world is set up,
    // to bring the player back to his stop.
    if (own) own.playerStopInfo = { historicalRemainsId: ruin.remainsInfo.uid, stopPos: place };
    E.event(BigWorld.Evt.SELECT_REMAINS, this, [ruin]);
    void this.refreshView();
  }

  /** The server decides, and the fight shows it. */
  @oneAtATime
  private async fight(place: number, holder: number) {
    const opponent = this.info.playersInfo[holder]?.playerInfo;
    // Somebody whom nobody has seen come.
    if (!opponent) return E.event(Evt.TIP_NOTICE, this, [Lang("occupy_failure")]);
    // The fight is told the same place that the server was asked about, whatever the fields hold
    // by then.
    const { where } = this;
    const asked = await ask(this.calls.occupy(...where, place));
    // Stops on a failed request alone. The answer itself, whichever way it went, is handed on to
    // the fight.
    if (!asked) return;
    WorldMgr.inst.switchToPk(PkType.BigWorld, getFightHigherHero(), opponent, asked.answer, where);
    RV.UI.closeAll();
  }

  @oneAtATime
  private async leave() {
    // Without a stop of his own the index is -1, and the button just closes the window.
    const place = this.ruin.remainsInfo.stopInfo.findIndex(({ pid }) => pid === this.pid);
    if (place >= 0) {
      // If the server refuses, the window stays open and the stay goes on.
      if (!(await ask(this.calls.leave(...this.where, place)))) return;
      // Sent without a ruin, which tells `RemainsMgr` to end the spawning and remove the guards.
      E.event(BigWorld.Evt.SELECT_REMAINS, this);
    }
    RV.UI.close(RemainsCtrl);
  }

  @oneAtATime
  private async collect() {
    // Hidden before the request, so that a second click can't ask for the same reward.
    this.view!.btn_receive.visible = false;
    const asked = await ask(this.calls.getSecretWorldReward());
    if (asked?.answer) E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [asked.answer]);
  }
}
