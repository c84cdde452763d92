/*
 * Shows the sign-in calendar, the number of missed days that can be made up, and a bar with boxes
 * for signed days. show() reads it all from SignMgr, which works out the states on each read, so
 * calling it again is enough after a signing, a day reset or an opened box. The cells do the
 * signing themselves and send the events that are heard here. Boxes are opened here, with a check
 * on the player's record before the server is asked.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Sign } from "../../../common/names/Sign.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import type { Node } from "../../../engine/Node.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { pushServices } from "../../../net/STCMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { IconView } from "../../../ui/icon/IconView.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { RedEm } from "../../../ui/red/RedEm.ts";
import type { RedHits } from "../../../ui/red/RedHits.ts";
import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { SignUI } from "../../../ui/resui/Interface/sign.ts";
import { SignItemView } from "./SignItemView.ts";
import type { SignBoxData } from "./SignMgr.ts";
import { SignMgr } from "./SignMgr.ts";

const { SignCtrl: ID } = UI.UICtrlEnum;
const { SIGN, SIGNED, REISSUE } = Sign.SignState;
/**
 * OPEN is a box already taken, LIGHT one that can be taken now, and CLOSE one that needs more
 * signed days.
 */
const { OPEN, LIGHT, CLOSE } = Sign.BoxState;

/**
 * The slots in the view are named box1 to box5.
 */
const BOXES = 5;

/** How far the bar reaches, which has a part for each box and one to spare. */
export function boxShare(boxes: readonly SignBoxData[]): number {
  // The index of the first closed box equals the number of boxes reached, provided they are in
  // rising order of days. With five boxes and the third still closed, that is 2 and the share is
  // 2/6. When none is closed the bar is full.
  const next = boxes.findIndex(({ boxState }) => boxState === CLOSE);
  // An empty list has no closed box either and would otherwise count as full.
  if (boxes.length === 0) return 0;
  return next < 0 ? 1 : next / (boxes.length + 1);
}

export class SignView extends SignUI {}

/** The sign-in calendar, and boxes for whoever comes often. */
@BaseUiCtrl.bindView(SignView, ID)
export class SignCtrl extends BaseUiCtrl<SignView> {
  constructor() {
    super();
    for (const scene of ["Sign", "SignItem"]) this.addUrl(`resui/Interface/sign/${scene}.json`);
    this.addUrl("res/atlas/res/sign.atlas");
  }

  override create() {
    super.create();
    const { list_sign: list, btn_back, btn_home } = this.view!;
    list.itemRender = SignItemView;
    list.renderHandler = (cell: SignItemView, i) => {
      // Each cell has a red dot of its own, numbered on from sign_render.
      cell.childByName<RedHits>("sp_redPoint")?.changeStateByEm(RedEm.sign_render + i);
      // Needed first, because setData stops early for a day without a config row and would leave
      // the marks of the day drawn before.
      cell.control.clearView();
      cell.control.setData(list.array[i]);
    };
    for (let i = 0; i < BOXES; i++) {
      const icon = this.slot(i)?.childByName<IconView>("img_box");
      if (!icon) continue;
      // The icon's own tip is turned off, as chooseBox answers the press.
      icon.control.isShowTip = false;
      icon.on("click", () => this.chooseBox(i));
    }
    for (const button of [btn_back, btn_home]) button.on("click", () => RV.UI.close(ID));
  }

  override onViewAdd() {
    super.onViewAdd();
    // Also sent at a day reset, so an open calendar moves on to the new day.
    this.hear(Sign.Evt.TODAY_SIGNED, this.show);
    this.hear(Sign.Evt.REISSUE_SIGNED, this.show);
  }

  override onViewReady() {
    super.onViewReady();
    this.show();
    // The last day that is signed or can be signed now. With days 1 to 7 signed and day 8 due,
    // this is index 7. If there is none it is -1, which the next line turns into 0.
    const last = SignMgr.inst.getAllSignState().findLastIndex((state) => state === SIGN || state === SIGNED);
    this.view!.list_sign.scrollToIndex(Math.max(0, last));
  }

  private slot(box: number): Node | undefined {
    return this.view!.node<Node>(`box${box + 1}`);
  }

  private show() {
    const { list_sign, lab_reissue, progress_signDay, img_progressUp } = this.view!;
    const { signData, boxData } = SignMgr.inst;
    list_sign.array = signData;
    lab_reissue.text = Lang("can_reissue_days", signData.filter(({ signState }) => signState === REISSUE).length);
    for (const [i, box] of boxData.entries()) this.showBox(i, box);
    img_progressUp.width = progress_signDay.width * boxShare(boxData);
  }

  private showBox(i: number, { itemBoxId, itemBoxNum, boxState }: SignBoxData) {
    const slot = this.slot(i);
    const icon = slot?.childByName<IconView>("img_box");
    // Boxes from the config that have no slot in the view are passed over.
    if (!slot || !icon) return;
    icon.control.setData(UI.Icon.Em.Item, itemBoxId, itemBoxNum);
    icon.control.setName("");
    slot.childByName("img_getted")!.visible = boxState === OPEN;
    slot.childByName("img_light")!.visible = boxState === LIGHT;
  }

  private chooseBox(i: number) {
    // Read anew at the press, so the current state counts and not the one drawn. A slot without a
    // box does nothing.
    const box = SignMgr.inst.boxData[i];
    if (box?.boxState === OPEN) E.event(Evt.TIP_NOTICE, this, [Lang("box_acquired")]);
    if (box?.boxState === CLOSE) E.event(Evt.TIP_NOTICE, this, [Lang("signin_days_notEnough")]);
    if (box?.boxState === LIGHT) void this.openBox(box.signedDay);
  }

  @oneAtATime
  private async openBox(signedDay: number) {
    // Checked against the player's record first, so a box that can't be taken costs no call to the
    // server.
    const [isAllowed, code] = NetMgr.inst.player.signin.canGetRewardBox(signedDay);
    if (!isAllowed) return tellRefusal(code);
    const asked = await ask(NetMgr.inst.rpc.signin.getRewardBox(signedDay));
    // Stops on a refusal and also on an answer without content, as there would be nothing to show.
    if (!asked?.answer) return;
    RedRefreshMgr.inst.sign();
    // The screen may have been closed during the wait; the reward is shown even then.
    if (this.view) this.show();
    E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [asked.answer]);
  }
}

// The next day can be signed.
pushServices.dayReset.push(() => void E.event(Sign.Evt.TODAY_SIGNED, SignCtrl));
