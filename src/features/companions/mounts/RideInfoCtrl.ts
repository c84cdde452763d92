/*
 * Lists the mounts, describes the chosen one and sends the requests to activate, ride or dismount.
 * The MountList holds the choice, and refresh fills the page from that mount's config row and the
 * player's horse data. Both kinds of request pass through change, which redraws list and page
 * after success; events and notices follow. RideEffectCtrl is opened inside this view and closed
 * again when the view is removed.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Ride } from "../../../common/names/Ride.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Box } from "../../../engine/controls/Box.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { ask } from "../../../ui/refusal.ts";
import { RideInfoUI } from "../../../ui/resui/Interface/ride.ts";
import { tellStrength } from "../../gear/strengthen/tellStrength.ts";
import { MountList } from "./MountList.ts";
import { listCosts, tellMountLack } from "./mountCosts.ts";

const { UICtrlEnum } = UI;

const RULES = 1;
const ROWS = 4;
const GAP = 5;

export class RideInfoView extends RideInfoUI {}

/** The mounts: what each gives, what it costs to call it, and which one is ridden. */
@BaseUiCtrl.bindView(RideInfoView, UICtrlEnum.RideInfoCtrl)
export class RideInfoCtrl extends BaseUiCtrl<RideInfoView> {
  private mounts!: MountList;

  constructor() {
    super();
    this.addUrl("resui/Interface/ride/RideInfo.json");
  }

  private get horse() {
    return NetMgr.inst.player.horse;
  }

  override create() {
    super.create();
    const view = this.view!;
    // onViewReady calls no refresh of its own, so the first drawing of the page hangs on this
    // callback. The skin page passes true where this one passes false.
    this.mounts = new MountList(view.list_rideHead, false, () => this.refresh());
    view.list_skill.renderHandler = ({ control }: IconBigView, index) => {
      control.isShowTip = false;
      control.setData(UI.Icon.Em.Skill, view.list_skill.array[index]);
      control.setName("");
    };
    view.list_skill.pointerHandler = ({ type, currentTarget }, index) => {
      if (type === "click") openScreen(UICtrlEnum.SkillTipCtrl, [currentTarget, view.list_skill.array[index], 1]);
    };
    view.btn_activation.on("click", this.activate, this);
    // The assertion on current holds because refresh shows this button only for a chosen mount
    // that is active and not ridden.
    view.btn_ride.on("click", () => this.ride(this.mounts.current!.cid));
    view.btn_cancelRide.on("click", () => this.ride(0));
    view.btn_rule.on("click", () => E.event(Evt.UI_DESCRIPTION, this, [RULES]));
  }

  override onViewReady() {
    super.onViewReady();
    this.mounts.refresh();
    this.mounts.choose(0);
    const { current } = this.mounts;
    RV.UI.open(UICtrlEnum.RideEffectCtrl, this.view!.box_uiContainer, [false, Ride.RideType.NORMAL, current?.cid]);
  }

  private refresh() {
    const view = this.view!;
    const { current } = this.mounts;
    // With no mount chosen the page stays as it is.
    if (!current) return;
    const { cid, isActive } = current;
    const { name, skill, att } = DBC.horse.need(cid);
    const isRidden = this.horse.curHorse === cid;
    view.lab_name.text = name;
    view.lab_state.text = `(${Lang(isActive ? "actived" : "unActived")})`;
    view.lab_state.color = isActive ? GG.Setting.COLOR_BLACK : GG.Setting.COLOR_RED;
    // Comes after the name is set, because textWidth depends on it. A name at x 100 that is 80
    // wide puts the state at 185.
    view.lab_state.x = view.lab_name.x + view.lab_name.textWidth + GAP;
    // From here on exactly one of three buttons shows: activation for an inactive mount, ride for
    // an active one, cancel for the one being ridden.
    view.btn_activation.visible = view.box_cost.visible = !isActive;
    view.btn_ride.visible = isActive && !isRidden;
    view.btn_cancelRide.visible = isActive && isRidden;
    view.btn_activation.childByName("sp_redPoint")!.visible = this.horse.canActive(cid)[0];
    view.list_skill.array = skill ? [skill] : [];
    listCosts(view.list_cost, this.horse.getActiveCost(cid));
    // Rows count from 0, boxes from 1. A mount with two stats fills box1 and box2 and hides box3
    // and box4; a fifth stat would not appear.
    for (let row = 0; row < ROWS; row++) {
      const box = view.node<Box>(`box${row + 1}`)!;
      const spec = att[row];
      box.visible = !!spec;
      if (!spec) continue;
      const { name, value } = AttributeMgr.getAttrData(spec.type, spec.mod, spec.value);
      box.childByName<Label>("attrName")!.text = name;
      box.childByName<Label>("attrValue")!.text = `+${value}`;
    }
  }

  @oneAtATime
  private async activate(touch: Touch) {
    // Read before anything is awaited, so the request goes to the mount that was chosen at the
    // click.
    const { cid } = this.mounts.current!;
    const [isAllowed, code] = this.horse.canActive(cid);
    // A refusal known on the client ends here with an explanation, and no request is sent.
    if (!isAllowed) return tellMountLack(touch, code, this.horse.getActiveCost(cid));
    if (!(await this.change(() => this.rpc.active(cid)))) return;
    E.event(Evt.TIP_NOTICE, this, [Lang("actived")]);
  }

  /** 0 dismounts. */
  @oneAtATime
  private async ride(cid: number) {
    // Dismounting names the mount being ridden, not the 0 that was passed in.
    const call = () => (cid ? this.rpc.puton(cid) : this.rpc.putoff(this.horse.curHorse));
    if (!(await this.change(call))) return;
    // Listeners get undefined instead of 0 when no mount is ridden any more.
    E.event(Ride.Evt.UPDATE_RIDE_EXPLICIT, this, [cid || undefined]);
    E.event(Evt.TIP_NOTICE, this, [Lang(cid ? "puton_ride" : "putoff_ride")]);
  }

  private get rpc() {
    return NetMgr.inst.rpc.horse;
  }

  /**
   * Answers whether the request went through. On false nothing has been redrawn or announced here,
   * and callers must stop without their notices.
   */
  private async change(call: () => Promise<unknown>): Promise<boolean> {
    const asked = await ask(call());
    if (!asked) return false;
    tellStrength();
    // The view may have gone while the answer was under way. The success still counts, so the
    // callers' events go out, but there is nothing to draw on.
    if (this.uiReady) {
      this.mounts.refresh();
      this.refresh();
    }
    return true;
  }

  override onViewRemove() {
    RV.UI.close(UICtrlEnum.RideEffectCtrl);
    super.onViewRemove();
  }
}
