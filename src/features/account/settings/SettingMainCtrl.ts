/*
 * Runs the settings window, five boxes of which one shows at a time. The two page helpers and the
 * clicks are set up in create, and turnTo switches the boxes and refreshes or empties the one it
 * shows. Requests to the server go through ask, and a falsy result ends the matter there. The
 * window may be closed while an answer is on its way, so chooseLayout looks for the view again
 * before it draws.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { host } from "../../../engine/Host.ts";
import { OperationType, SetType } from "../../../model/player/SetComp.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { SettingMainUI } from "../../../ui/resui/Interface/setting.ts";
import { ImagePage } from "./ImagePage.ts";
import { VolumePage } from "./VolumePage.ts";

/** Pages by the names of their tabs. */
const PAGES = {
  images: "box_imageSetting",
  normal: "box_normalSetting",
  operate: "box_operateSetting",
  cdk: "box_cdk",
  feedback: "box_feedback",
} as const;
type Page = keyof typeof PAGES;
const pages = Object.keys(PAGES) as Page[];

/**
 * The values are also the endings of the control names, as in img_hand and img_select, so a new
 * layout needs both controls in the scene.
 */
const LAYOUTS = [OperationType.slide, OperationType.normal] as const;

export class SettingMainView extends SettingMainUI {}

/** Looks, volumes and hands of the player, gift codes, and what he wants to tell us. */
@BaseUiCtrl.bindView(SettingMainView, UI.UICtrlEnum.SettingMainCtrl)
export class SettingMainCtrl extends BaseUiCtrl<SettingMainView, "SettingMainCtrl"> {
  private images?: ImagePage;
  private volumes?: VolumePage;

  constructor() {
    super();
    for (const atlas of ["comp", "equip", "setting"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
    this.addUrl("resui/Interface/setting/SettingMain.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    // A missing parameter counts as false.
    this.images = new ImagePage(view, !!this.params?.[0]);
    this.volumes = new VolumePage(view);
    for (const page of pages) view[`img_${page}D`].on("click", () => this.turnTo(page));
    for (const layout of LAYOUTS) view[`img_hand${layout}`].on("click", () => this.chooseLayout(layout));
    view.btn_changeName.on("click", () => RV.UI.open(UI.UICtrlEnum.ChangeNameCtrl));
    view.btn_copy.on("click", this.copyId, this);
    view.btn_cdkSure.on("click", this.sendCode, this);
    view.btn_sure.on("click", this.sendFeedback, this);
    for (const way of [view.btn_close, view.beside]) way.on("click", this.close, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    // The image page is redrawn on this news even while another box is on show.
    for (const news of [UI.Evt.CHANGE_IMAGE, Rezirevaro.Evt.SET_PLAYER_NAME])
      this.hear(news, () => this.images!.refresh());
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // Each display starts here, which also empties the feedback input.
    this.turnTo("feedback");
  }

  private turnTo(page: Page) {
    const view = this.view!;
    for (const each of pages) {
      view[PAGES[each]].visible = each === page;
      // The tab's clickable picture gives way while its own page is open. With "cdk" on show,
      // img_cdkD is hidden and the other four can be pressed.
      view[`img_${each}D`].visible = each !== page;
    }
    view.lab_title.visible = page === "images";
    if (page === "images") this.images!.refresh();
    if (page === "normal") this.volumes!.refresh();
    if (page === "operate") this.showLayout();
    if (page === "cdk") view.input_cdk.text = "";
    if (page === "feedback") view.input_feedback.text = "";
  }

  /**
   * An operation that is unset or 0 counts as slide.
   */
  private get layout(): number {
    return NetMgr.inst.player.set.operation || OperationType.slide;
  }

  private showLayout() {
    for (const layout of LAYOUTS) this.view![`img_select${layout}`].visible = layout === this.layout;
  }

  /**
   * The server has to accept the layout before anything changes on screen. The event goes out even
   * if the window has closed meanwhile; only the redraw needs the view, and it reads the layout
   * from the player's model, not from the argument.
   */
  private async chooseLayout(layout: OperationType) {
    if (layout === this.layout) return;
    if (!(await ask(NetMgr.inst.rpc.player.set(SetType.operation, [layout])))) return;
    E.event(Rezirevaro.Evt.CHOOSE_HAND_VIEW_CLOSE, this, [layout]);
    if (this.view) this.showLayout();
  }

  private copyId() {
    const copied = host.copy(String(NetMgr.inst.player.pid));
    copied.then(
      () => this.tell("账号已复制"),
      () => this.tell("这个浏览器不允许复制"),
    );
  }

  /**
   * A failed request ends without a word from here. An answer that turns the code down is told
   * with its message, and the window stays open with the text still in the input.
   */
  @oneAtATime
  private async sendCode() {
    const { text } = this.view!.input_cdk;
    if (!text) return this.tell("兑换码不可为空");
    const asked = await ask(NetMgr.inst.rpc.player.receiveGift(text));
    if (!asked) return;
    const [ok, message] = asked.answer;
    if (ok) this.close();
    else this.tell(message);
  }

  @oneAtATime
  private async sendFeedback() {
    const { text } = this.view!.input_feedback;
    if (!text) return this.tell("反馈信息不可为空");
    // The text stays in the input if the request fails, so that it can be sent again.
    if (await ask(NetMgr.inst.rpc.player.feedBack(text))) this.close();
  }

  private tell(text: string) {
    E.event(Evt.TIP_NOTICE, this, [text]);
  }

  private close() {
    RV.UI.close(SettingMainCtrl);
  }
}
