/*
 * Shows a minor a text about playing time and decides what the OK button does. The reason is asked
 * from the server at login, or handed over by NetMgr while playing; it picks the text and says
 * whether the game must end. With no reason to stop, OK leads on into the game. Otherwise OK or a
 * timer ends it, whichever comes first.
 */
import { E } from "../../../common/E.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Login } from "../../../common/names/Login.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { replace } from "../../../common/StringUtil.ts";
import { clock } from "../../../engine/Clock.ts";
import { MinorsForbitPlayReason } from "../../../model/player/AntiAddictionComp.ts";
import { TIME_MINUTE } from "../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { certifyTipUI } from "../../../ui/resui/Interface/login.ts";

const { None, TooLate, HoliydayLimit, NormalLimit } = MinorsForbitPlayReason;

const ADULT = 18;
const END_MS = 10_000;

/** Setting keys of the texts, for children under eight and for older ones. */
const texts = {
  [None]: ["login_8", "login_X"],
  [NormalLimit]: ["signOut_8", "signOut_X"],
  [HoliydayLimit]: ["signOut_Holiyday_8", "signOut_Holiyday_X"],
  [TooLate]: ["night_8", "night_X"],
} as const;

/** What a minor of this age reads about his playing time. */
export function minorsText(reason: MinorsForbitPlayReason, age: number, onlineMs: number): string {
  if (age >= ADULT) return "";
  const [youngest, older] = texts[reason];
  // Rounded up, so a minute that has begun counts as a whole one.
  const minutes = Math.ceil(onlineMs / TIME_MINUTE);
  if (age < 8) return replace(GG.Setting[youngest], minutes);
  const band = age < 16 ? ["8", "16"] : ["16", "18"];
  // Most to pay on a day and in a month.
  const limits = age < 16 ? ["50", "200"] : ["100", "400"];
  // The order must fit the placeholders of the setting. At age 12 they are filled with 8, 16, the
  // minutes, 50 and 200; at age 16 with 16, 18, the minutes, 100 and 400.
  return replace(GG.Setting[older], ...band, minutes, ...limits);
}

export class CertifyTipView extends certifyTipUI {}

/** Tells a minor how long he may play, and ends the game when he no longer may. */
@BaseUiCtrl.bindView(CertifyTipView, UI.UICtrlEnum.CertifyTipCtrl)
export class CertifyTipCtrl extends BaseUiCtrl<CertifyTipView, "CertifyTipCtrl"> {
  private reason = None;

  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/Interface/login/certifyTip.json");
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { btn_ok, rich_desc, desc_layout } = this.view!;
    btn_ok.on("click", this.onOk, this);
    const style = { color: GG.Setting.COLOR_WHITE, fontSize: 20, align: "left", leading: 15 } as const;
    Object.assign(rich_desc.style, style, { width: desc_layout.width });
    this.showReason().catch((error) => console.warn("The playing time isn't known:", error));
  }

  private async showReason() {
    const [source, reason] = this.params ?? [];
    if (source !== "login" && source !== "NetMgr") return;
    // Clears what an earlier opening may have left. If the question to the server fails, the
    // reason stays None and no timer is set.
    this.reason = None;
    this.reason = source === "login" ? await NetMgr.inst.rpc.antiAddiction.isTimeout() : (reason ?? None);
    // The dialog may have been closed while the answer was on its way.
    if (!this.view) return;
    const { realName, antiAddiction } = NetMgr.inst.player;
    this.view.rich_desc.innerHTML = minorsText(this.reason, realName.getAge(), antiAddiction.getTodayOnlineTime());
    // The game ends after ten seconds even if the player presses nothing.
    if (this.reason !== None) clock.once(END_MS, this, this.endGame);
  }

  private onOk() {
    if (this.reason === None) E.event(Login.Evt.UPDATE_SHOW_VIEW, this, [Login.StepEm.EnterGame]);
    else this.endGame();
  }

  private endGame() {
    this.removeSelf();
    RV.Init.gameOver();
  }

  override onViewRemove() {
    // Drops the timer, which would otherwise end the game after the dialog is gone.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
