/*
 * Shows the friends and the blocked players in two folding lists and beside them the talk with one
 * friend. getData fetches both lists, refreshFriendList settles who the partner is, and
 * initChatView draws his head and talk; UI_MAIN_UPDATE from the other friend windows sets off the
 * same path. Messages are read from ChatRecordComp, so a new private message only needs the talk
 * redrawn. A cell's button opens a menu for its player, whose actions are checked on the player's
 * own data before the server is asked.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { Chat } from "../../../common/names/Chat.ts";
import { Friend } from "../../../common/names/Friend.ts";
import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import type { List } from "../../../engine/controls/List.ts";
import { stage } from "../../../engine/Stage.ts";
import { DictLengthMax } from "../../../model/social/FriendComp.ts";
import type { Check } from "../../../model/util/Check.ts";
import type { ChatMessage, FriendRecord } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { DropDownList } from "../../../ui/list/DropDownList.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { FriendMainUI } from "../../../ui/resui/Interface/friend.ts";
import { ChatRecordComp } from "../chat/ChatRecordComp.ts";
import { showHead } from "../heads.ts";
import { isOnline } from "../standing.ts";
import { oneLine } from "../typed.ts";
import { FriendCellType, FriendCellView } from "./FriendCellView.ts";
import { FriendChatItemView } from "./FriendChatItemView.ts";
import { sexMark } from "./sexMark.ts";

const { UICtrlEnum } = UI;

/** From a cell to the menu that belongs to it. */
const MENU_BESIDE = 430;
/**
 * Between the two headers while the friend list is closed.
 */
const HEADER_GAP = 10;
/** Nobody scrolls back further. */
const MOST_LINES = 100;

export class FriendMainView extends FriendMainUI {}

/** Friends and blocked players on the left, the talk with a friend on the right. */
@BaseUiCtrl.bindView(FriendMainView, UICtrlEnum.FriendMainCtrl)
export class FriendMainCtrl extends BaseUiCtrl<FriendMainView> {
  private friends: readonly FriendRecord[] = [];
  private blacks: readonly FriendRecord[] = [];
  /** With whom the player talks. He stays the same when the list changes. */
  private partner?: FriendRecord;
  /**
   * Undefined while both lists are folded.
   */
  private openPanel?: FriendCellType.friend | FriendCellType.black;
  private talk!: DropDownList;
  /**
   * The renderer takes its messages from here by index, so this has to be the same array that the
   * talk list was given.
   */
  private lines: readonly ChatMessage[] = [];
  /** Whose menu is open. */
  private menuOf?: FriendRecord;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    for (const scene of ["FriendMain", "friendCell", "FriendChatItem"]) {
      this.addUrl(`resui/Interface/friend/${scene}.json`);
    }
    for (const atlas of ["friend", "character/new", "friend/txt"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  private get rpc() {
    return NetMgr.inst.rpc;
  }

  override create() {
    super.create();
    const view = this.view!;
    this.fillLists();
    this.layTalk();
    view.btn_friendlist.on("click", () => this.toggle(FriendCellType.friend));
    view.btn_hatelist.on("click", () => this.toggle(FriendCellType.black));
    view.btn_closetips.on("click", () => this.hideMenu());
    view.btn_seeinfor.on("click", () => {
      this.hideMenu();
      tellRefusal("function_not_open");
    });
    view.btn_giveflowers.on("click", () => {
      this.hideMenu();
      // hideMenu only hides the menu and leaves menuOf standing, so it can still be read here.
      this.giveFlowers(this.menuOf);
    });
    view.btn_deleteFriend.on("click", () => {
      // The open list decides only the wording of the question. What is then done is settled in
      // remove.
      const isBlocked = this.openPanel === FriendCellType.black;
      this.confirm(isBlocked ? "friend_delBlackTip" : "friend_delFriendTip", this.remove);
    });
    view.btn_blackfriend.on("click", () => this.confirm("friend_addBlacksTip", this.addBlack));
    view.chat_btn_flower.on("click", () => this.giveFlowers(this.partner));
    view.chat_btn_send.on("click", () => void this.send());
    view.ipt_Chat.on("enter", () => void this.send());
    view.btn_add.on("click", () => openScreen(UICtrlEnum.FriendAddCtrl, null, null, stage));
    view.btn_per.on("click", () => openScreen(UICtrlEnum.FriendApplyCtrl, null, null, stage));
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.playUIBackAni());
  }

  override onViewAdd() {
    super.onViewAdd();
    this.partner = this.menuOf = undefined;
    this.show(undefined);
    // Until the lists have come nobody knows which of them is right.
    const { bg_pop, bg_chat, bg_chatempty } = this.view!;
    // This comes after show, because show lets the hint appear when there are no friends, and
    // before the first answer there are none either.
    bg_pop.visible = bg_chat.visible = bg_chatempty.visible = false;
    this.hear(Friend.Evt.UI_MAIN_UPDATE, () => void this.getData());
    this.hear(Friend.Evt.UI_OPEN_FRIEND_TIP, ({ control }: FriendCellView) => this.toggleMenu(control.view!));
    this.hear(Chat.Evt.UPDATE_PRIVATE_CHAT, this.showTalk);
    void this.getData();
  }

  private async getData() {
    const friends = await ask(this.rpc.friend.getFriendsInfo());
    // The second request goes out only if the first has worked. If either fails, the old lists
    // stay as they are, so the two always come from the same round.
    const blacks = friends && (await ask(this.rpc.friend.getBlacksInfo()));
    if (!blacks || !this.view) return;
    this.friends = friends.answer;
    this.blacks = blacks.answer;
    this.refreshFriendList();
    this.initChatView();
  }

  // ---- the lists

  private fillLists() {
    const { list_friendData, list_hateData } = this.view!;
    for (const [list, type] of [
      [list_friendData, FriendCellType.friend],
      [list_hateData, FriendCellType.black],
    ] as [List, FriendCellType][]) {
      list.itemRender = FriendCellView;
      // setData draws the cell as unselected, so the selection has to follow it.
      list.renderHandler = ({ control }: FriendCellView, index) => {
        control.setData(list.array[index], type);
        control.setState(index === list.selectedIndex);
      };
      list.selectHandler = (index) => {
        // The redraw takes the mark off the cell selected before and gives it to the new one.
        // Blocked players can be selected too but open no talk, and -1 means that nothing is
        // selected.
        list.refresh();
        if (type === FriendCellType.friend && index >= 0) this.talkTo(list.array[index]);
      };
    }
  }

  private refreshFriendList() {
    const { list_friendData, list_hateData, lab_friendlist, lab_hatelist } = this.view!;
    const { friends, blacks } = this;
    // Found by pid, since an answer can bring a new record for the same friend. If he is no longer
    // among the friends the first one takes his place, and with no friends at all there is no
    // partner.
    this.partner = friends.find(({ pid }) => pid === this.partner?.pid) ?? friends[0];
    list_friendData.array = friends;
    list_hateData.array = blacks;
    // The partner is already set by now, so should this set off selectHandler, talkTo sees the
    // same record and stops there.
    list_friendData.selectedIndex = this.partner ? friends.indexOf(this.partner) : -1;
    lab_friendlist.text = Lang("friend_friendlist", friends.length, DictLengthMax);
    lab_hatelist.text = Lang("friend_hatelist", blacks.length, DictLengthMax);
  }

  private toggle(panel: FriendCellType.friend | FriendCellType.black) {
    // A click on the header of the open list folds it up again.
    this.show(this.openPanel === panel ? undefined : panel);
  }

  /** Of the two lists at most one is open, below its header. */
  private show(panel: typeof this.openPanel) {
    // Set before showHint, which reads it.
    this.openPanel = panel;
    const { friendlistView, btn_friendlist, btn_hatelist, img_friendBg, img_hateBg } = this.view!;
    img_friendBg.visible = panel === FriendCellType.friend;
    img_hateBg.visible = panel === FriendCellType.black;
    const { height } = btn_hatelist;
    this.showHint();
    btn_hatelist.bottom = undefined;
    // With the friend list open the second header goes to the bottom: in a view 800 high, a header
    // of 60 stands at 740. Otherwise it follows the first one, at 60 + 10 = 70. The bottom
    // distance is let go above, so that top alone places it.
    btn_hatelist.top = img_friendBg.visible ? friendlistView.height - height : btn_friendlist.height + HEADER_GAP;
  }

  /** Lies where the lists open. */
  private showHint() {
    // Appears when the player has no friends, unless the black list is open and needs the room.
    this.view!.bg_pop.visible = this.friends.length === 0 && this.openPanel !== FriendCellType.black;
  }

  // ---- the talk

  private layTalk() {
    const { Panel_chat: panel } = this.view!;
    this.talk = panel.addChild(new DropDownList());
    Object.assign(this.talk, { left: 0, right: 0, top: 0, bottom: 0, elastic: true });
    this.talk.renderItem = FriendChatItemView;
    this.talk.on("render", ({ control }: FriendChatItemView, index: number) => {
      // Whoever isn't the player himself counts as the partner, and his lines stand on the left.
      const line = this.lines[index];
      control.setData(line.sender.pid !== NetMgr.inst.player.pid, line, this.talk.width);
    });
  }

  private talkTo(friend: FriendRecord) {
    // Choosing the same friend again would otherwise rebuild the talk and scroll it to its end.
    if (friend === this.partner) return;
    this.partner = friend;
    this.initChatView();
  }

  /**
   * Redraws all that depends on the partner and ends with his talk. Without a partner the empty
   * picture takes the place of the chat and nothing else is touched.
   */
  private initChatView() {
    const { bg_chat, bg_chatempty, chat_lab_name, chat_lab_info_1, chat_lab_info_2, lab_playerState } = this.view!;
    const { partner } = this;
    this.showHint();
    bg_chat.visible = !!partner;
    bg_chatempty.visible = !partner;
    if (!partner) return;
    const { friend, flowerAcceptCount } = NetMgr.inst.player;
    chat_lab_name.text = oneLine(partner.name);
    chat_lab_info_1.text = friend.intimacys[partner.pid] ?? 0;
    chat_lab_info_2.text = flowerAcceptCount;
    lab_playerState.text = Lang(isOnline(partner) ? "on_line" : "off_line");
    this.view!.state.gray = !isOnline(partner);
    showHead(this.view!.chat_head, partner.level, partner.sex);
    this.showTalk();
  }

  private showTalk() {
    const { talk, partner } = this;
    // The last hundred, as the newest stand at the end: of 150 messages the first 50 are left out.
    this.lines = partner ? ChatRecordComp.onGetChatRecord(partner.pid).slice(-MOST_LINES) : [];
    talk.array = this.lines;
    // After the new lines are in, as the end of the scroll range depends on them.
    talk.scrollValue = talk.scrollMax;
  }

  @oneAtATime
  private async send() {
    const { ipt_Chat: input } = this.view!;
    // Partner and text are noted before the wait. If the player turns to another friend meanwhile,
    // the message is still filed with the one it was sent to.
    const { partner } = this;
    const { text } = input;
    if (!partner) return;
    // A text equal to the prompt counts as nothing typed.
    if (text === "" || text === input.prompt) return tellRefusal("chat_content_not_null");
    if (!(await ask(this.rpc.chat.chatPrivate(partner.pid, text)))) return;
    // Filed before the view is checked, so a message that was sent is remembered even if the
    // window has been closed. The input is emptied only after this, so a refused text can be sent
    // again.
    ChatRecordComp.fileOwn(text, partner.pid);
    if (!this.view) return;
    input.text = "";
    this.initChatView();
  }

  // ---- what can be done with somebody

  private toggleMenu(cell: FriendCellView) {
    const {
      tips_butList: menu,
      btn_closetips,
      btn_blackfriend,
      btn_deleteFriend,
      lab_Intimacy,
      lab_tipName,
      img_tipSex,
      view_tip,
    } = this.view!;
    // While a menu is open, a click on any cell's button only closes it; the next click opens one
    // for that cell.
    if (menu.visible) return this.hideMenu();
    const record = cell.control.record!;
    const isFriend = this.openPanel !== FriendCellType.black;
    this.menuOf = record;
    const { x, y } = cell.toStage(0, 0);
    // Kept within the view's height: with a view of 1000 and a menu of 300, a cell at 900 gets its
    // menu at 700, and one scrolled to -20 gets it at 0.
    menu.pos(x + MENU_BESIDE, Math.max(0, Math.min(y, this.view!.height - menu.height)));
    menu.visible = btn_closetips.visible = true;
    btn_blackfriend.visible = isFriend;
    btn_deleteFriend.label = Lang(isFriend ? "friend_delete" : "friend_unblock");
    lab_Intimacy.text = NetMgr.inst.player.friend.intimacys[record.pid] ?? 0;
    lab_tipName.text = oneLine(record.name);
    img_tipSex.skin = sexMark(record.sex, isFriend);
    showHead(view_tip, record.level, record.sex);
  }

  private hideMenu() {
    this.view!.tips_butList.visible = this.view!.btn_closetips.visible = false;
  }

  private giveFlowers(friend?: FriendRecord) {
    if (!friend) return;
    // Asked of the player's current data, since the record in hand may be from before the
    // friendship ended.
    if (!NetMgr.inst.player.friend.isFriend(friend.pid)) return tellRefusal("player_not_friend");
    openScreen(UICtrlEnum.FriendFlowerCtrl, [friend]);
  }

  private confirm(text: string, act: (pid: number) => Promise<void>) {
    // The pid is noted when the question is put, so the yes concerns this player even if menuOf
    // changes before it is given.
    const { pid } = this.menuOf!;
    const yes = EventHandler.create(this, () => void act.call(this, pid), true);
    E.event(Evt.UI_CONFIRM, this, [Lang(text), yes, Lang("prompt"), Lang("sure")]);
  }

  /** Off the list that is open. */
  private async remove(pid: number) {
    const { friend } = NetMgr.inst.player;
    // Decided by whether he is a friend now, not by the list that was open when the question was
    // put.
    if (friend.isFriend(pid)) await this.change(friend.canDelFriend(pid), () => this.rpc.friend.delFriend(pid));
    else await this.change(friend.canDelBlack(pid), () => this.rpc.friend.delBlack(pid));
  }

  private addBlack(pid: number) {
    return this.change(NetMgr.inst.player.friend.canAddBlack(pid), () => this.rpc.friend.addBlack(pid));
  }

  /**
   * The request comes as a function, so it isn't sent when the check says no. A refused check
   * tells the reason and still closes the menu and reloads the lists; a failed request leaves both
   * as they stand.
   */
  @oneAtATime
  private async change([isAllowed, code]: Check, call: () => Promise<void>) {
    if (!isAllowed) tellRefusal(code);
    else if (!(await ask(call()))) return;
    if (!this.view) return;
    this.hideMenu();
    await this.getData();
  }
}
