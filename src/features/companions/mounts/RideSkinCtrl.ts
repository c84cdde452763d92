/*
 * Lists the skins, describes the chosen one and puts it on or takes it off. The MountList holds
 * the choice; refresh reads the config row for name and quality and the player's horse data for
 * stats and the worn skin. One button serves for both directions, with isWorn deciding its label
 * as well as the request. RideEffectCtrl is opened inside this view and closed along with it.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Ride } from "../../../common/names/Ride.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { FontClip } from "../../../engine/controls/FontClip.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { RideSkinUI } from "../../../ui/resui/Interface/ride.ts";
import { tellStrength } from "../../gear/strengthen/tellStrength.ts";
import { MountList } from "./MountList.ts";

const { UICtrlEnum } = UI;

const ROWS = 3;

export class RideSkinView extends RideSkinUI {}

/** Skins, which are ridden in place of mounts. They are gifts. */
@BaseUiCtrl.bindView(RideSkinView, UICtrlEnum.RideSkinCtrl)
export class RideSkinCtrl extends BaseUiCtrl<RideSkinView> {
  private skins!: MountList;

  constructor() {
    super();
    this.addUrl("resui/Interface/ride/RideSkin.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    // True where the mount page passes false. As there, onViewReady leaves the first drawing of
    // the page to the callback.
    this.skins = new MountList(view.list_rideHead, true, () => this.refresh());
    view.btn_wear.on("click", this.wear, this);
    // Makes no request and only shows a message. refresh offers this button for skins the player
    // does not have.
    view.btn_way.on("click", () => tellRefusal("皮肤是节日与活动的礼物，敬请期待"));
    view.btn_activeAttr.mouseEnabled = false;
  }

  override onViewReady() {
    super.onViewReady();
    this.skins.refresh();
    this.skins.choose(0);
    const { current } = this.skins;
    RV.UI.open(UICtrlEnum.RideEffectCtrl, this.view!.box_uiContainer, [false, Ride.RideType.SPECIAL, current?.cid]);
  }

  private get isWorn(): boolean {
    // Needs a chosen skin, as do refresh and wear: current is read without a check.
    return NetMgr.inst.player.horse.curSkin === this.skins.current!.cid;
  }

  private refresh() {
    const view = this.view!;
    const { cid, isActive } = this.skins.current!;
    const { name, quality, timeLimit } = DBC.horse.need(cid);
    const { COLOR_GREEN, COLOR_RED } = GG.Setting;
    view.lab_name.text = name;
    // Without a quality row the label keeps the color it has at the moment.
    view.lab_name.color = DBC.quality.get(quality)?.fontColor ?? view.lab_name.color;
    // An active skin shows btn_wear, an inactive one btn_way, never both.
    view.btn_wear.visible = isActive;
    view.btn_wear.label = this.isWorn ? Lang("off") : Lang("wear");
    view.btn_way.visible = !isActive;
    view.lab_stateInfo.text = Lang(isActive ? "actived" : "unActived");
    view.lab_stateInfo.color = isActive ? COLOR_GREEN : COLOR_RED;
    // Shown only for an inactive skin whose timeLimit is 0 or less; a limit of 7, say, hides it.
    view.lab_desc.visible = !isActive && timeLimit <= 0;
    view.lab_fight.text = String(NetMgr.inst.player.fightScore);
    const att = NetMgr.inst.player.horse.getHorseAtt(cid);
    // Stats beyond the third are not shown, and unused boxes are hidden: two stats leave box_3
    // invisible.
    for (let row = 0; row < ROWS; row++) {
      const spec = att[row];
      view.node(`box_${row + 1}`)!.visible = !!spec;
      if (!spec) continue;
      const { name: stat, value } = AttributeMgr.getAttrData(spec.type, spec.mod, spec.value);
      view.node<Label>(`lab_attrName${row + 1}`)!.text = stat;
      view.node<FontClip>(`fontClip_value${row + 1}`)!.value = `+${value}`;
    }
  }

  @oneAtATime
  private async wear() {
    const { cid } = this.skins.current!;
    const { rpc } = NetMgr.inst;
    // Remembered before the request, because success changes what is worn. Asking isWorn again
    // afterwards could turn the event and the notice into their opposites.
    const isOff = this.isWorn;
    if (!(await ask(isOff ? rpc.horse.putoff(cid) : rpc.horse.puton(cid)))) return;
    tellStrength();
    // Carries the skin put on, or undefined after taking one off.
    E.event(Ride.Evt.UPDATE_RIDE_EXPLICIT, this, [isOff ? undefined : cid]);
    E.event(Evt.TIP_NOTICE, this, [Lang(isOff ? "putoff_ride" : "puton_ride_skin")]);
    // Only the page is redrawn, not the list: wearing a skin does not change which skins are
    // active.
    if (this.uiReady) this.refresh();
  }

  override onViewRemove() {
    RV.UI.close(UICtrlEnum.RideEffectCtrl);
    super.onViewRemove();
  }
}
