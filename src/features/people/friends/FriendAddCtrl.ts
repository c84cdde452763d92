/*
 * Shows people who may become friends, either recommended by one of three kinds or found by a
 * search, and both ways end in the same list. Choosing a kind marks its box and asks the server
 * anew. The wish to befriend somebody reaches the window as an event with his pid and goes on to
 * askFriendship. Leaving fires UI_MAIN_UPDATE, on which FriendMainCtrl loads its lists again.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Friend } from "../../../common/names/Friend.ts";
import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import { AddFriendsCondition } from "../../../model/social/FriendComp.ts";
import type { FriendRecord } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { Nothing } from "../../../ui/Nothing.ts";
import { ask } from "../../../ui/refusal.ts";
import { FriendAddUI } from "../../../ui/resui/Interface/friend.ts";
import { askFriendship } from "./askFriendship.ts";
import { FriendAddCellView } from "./StrangerCells.ts";

const { Random, LevelClosed, SameMap } = AddFriendsCondition;

export class FriendAddView extends FriendAddUI {}

/** Finds people who may become friends. */
@BaseUiCtrl.bindView(FriendAddView, UI.UICtrlEnum.FriendAddCtrl)
export class FriendAddCtrl extends BaseUiCtrl<FriendAddView> {
  /**
   * The kind chosen last. recommend compares it with the kind it asked for, to know whether an
   * answer still fits.
   */
  private kind = Random;
  private nobody!: Nothing;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    for (const scene of ["FriendAdd", "FriendAddCell"]) this.addUrl(`resui/Interface/friend/${scene}.json`);
    for (const atlas of ["res/friend", "res/character/new"]) this.addUrl(`res/atlas/${atlas}.atlas`);
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_friend: list } = view;
    list.itemRender = FriendAddCellView;
    list.renderHandler = ({ control }: FriendAddCellView, index) => control.setData(list.array[index]);
    for (const [kind, box] of this.boxes) box.on("click", () => this.choose(kind));
    this.nobody = new Nothing(view, view.img_listbg);
    view.btn_change.on("click", () => void this.recommend());
    view.btn_search.on("click", () => void this.search());
    view.lab_search.on("enter", () => void this.search());
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.leave());
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Friend.Evt.APPLY_FRIEND, (pid) => void askFriendship(pid, Lang("firend_request_sent")));
    // Marks the first box and fetches the first list as well, since choose ends in recommend.
    this.choose(Random);
  }

  /**
   * Reads the boxes from the view, so it works only while there is one.
   */
  private get boxes() {
    const { CB_random, CB_LV, CB_nearby } = this.view!;
    return [
      [Random, CB_random],
      [LevelClosed, CB_LV],
      [SameMap, CB_nearby],
    ] as const;
  }

  private choose(kind: AddFriendsCondition) {
    this.kind = kind;
    for (const [each, box] of this.boxes) box.selected = each === kind;
    void this.recommend();
  }

  /**
   * The kind is noted before the wait. If the player turns from Random to LevelClosed meanwhile,
   * the answer for Random no longer matches and is dropped, whichever comes first. An answer of
   * null counts as an empty list.
   */
  private async recommend() {
    const { kind } = this;
    const asked = await ask(NetMgr.inst.rpc.friend.getRecommendFriendInfos(kind));
    if (asked && kind === this.kind) this.show(asked.answer ?? []);
  }

  private show(people: readonly FriendRecord[]) {
    // Answers can come after the window has closed.
    if (!this.view) return;
    this.view.list_friend.array = people;
    this.nobody.show(people.length > 0 ? "" : "这里的人你都认识了。");
  }

  /**
   * Three ways out: a request that failed changes nothing here, a player who was found replaces
   * the whole list, and an answer without a player only brings a notice and leaves the list as it
   * was.
   */
  private async search() {
    const { text } = this.view!.lab_search;
    const asked = await ask(NetMgr.inst.rpc.friend.searchPlayer(text));
    if (asked?.answer) this.show([asked.answer]);
    else if (asked) E.event(Evt.TIP_NOTICE, this, [`无法搜索到好友：${text}`]);
  }

  private leave() {
    E.event(Friend.Evt.UI_MAIN_UPDATE, this);
    this.playUIBackAni();
  }
}
