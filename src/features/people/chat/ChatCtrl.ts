/*
 * Drives the chat window with its channel tabs, private partners, player menu and input. World and
 * guild messages are read from ChatMgr, while a private talk is loaded from ChatRecordComp into
 * the window's own record. A change of tab goes through showChannel, which empties both message
 * lists and draws anew; a pushed message comes through onMessage and is drawn only if its channel
 * is on show. Sending starts in send, and each success begins a rest that keeps the button
 * disabled. The window may close while a request runs, so what follows an await checks the view
 * before touching it.
 */
import { Chat } from "../../../common/names/Chat.ts";
import { UI } from "../../../common/names/UI.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { ChatMessage } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { ChatUI } from "../../../ui/resui/Interface/chat.ts";
import { askFriendship } from "../friends/askFriendship.ts";
import { sexMark } from "../friends/sexMark.ts";
import { showHead } from "../heads.ts";
import { oneLine } from "../typed.ts";
import type { ChatEntry } from "./ChatMgr.ts";
import { ChatMgr } from "./ChatMgr.ts";
import { ChatNameItemView } from "./ChatNameItemView.ts";
import type { PrivatePartner } from "./ChatRecordComp.ts";
import { ChatRecordComp } from "./ChatRecordComp.ts";
import { fitMessage } from "./fitMessage.ts";
import { MessageList } from "./MessageList.ts";

const { World, System, Guild, Private } = Chat.FrequencyType;

/** Seconds between two messages. */
const REST = 5;
const MOST_NAMES_HEIGHT = 320;
const GAP = 10;
/** Of a private talk. */
const MOST_SHOWN = 100;

/**
 * The lower bound wins: with value 50 and most -20 the result is 0, so a part larger than the
 * window starts at its left or top edge.
 */
const clamp = (value: number, most: number) => Math.max(0, Math.min(value, most));

export class ChatView extends ChatUI {}

/** Where the player reads and speaks on all channels. */
@BaseUiCtrl.bindView(ChatView, UI.UICtrlEnum.ChatCtrl)
export class ChatCtrl extends BaseUiCtrl<ChatView, "ChatCtrl"> {
  private channel = World;
  private channelTalk!: MessageList;
  private privateTalk!: MessageList;
  private rest = REST;
  private partners: PrivatePartner[] = [];
  private partner?: PrivatePartner;
  /**
   * The stretch of the open private talk that is on show. It is replaced by a new array on every
   * change, not altered in place.
   */
  private record: ChatMessage[] = [];
  /** Whom the picker offers. Without a guild there are no members. */
  private people: Record<Chat.PrivateType, PrivatePartner[]> = { 1: [], 2: [] };
  /** Whose menu is open. */
  private menuOf?: ChatMessage["sender"];

  constructor() {
    super();
    for (const scene of ["Chat", "ChatNameItem", "ChatSystem", "ChatPlayer"]) {
      this.addUrl(`resui/Interface/chat/${scene}.json`);
    }
    this.addUrl("res/atlas/res/chat.atlas");
  }

  private get rpc() {
    return NetMgr.inst.rpc;
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_name, list_player, tab_func, txtInput_content: input } = view;
    view.mouseEnabled = true;
    this.channelTalk = new MessageList(view.panel_content);
    this.privateTalk = new MessageList(view.panel_private);
    for (const list of [list_name, list_player]) {
      list.itemRender = ChatNameItemView;
      list.renderHandler = ({ control }: ChatNameItemView, index) => {
        control.setData(list.array[index].name);
        // Only the partner list marks a row; names in the picker stay unmarked. With no partner
        // chosen the pid is compared with undefined and no row matches.
        control.setSelect(list === list_name && list.array[index].pid === this.partner?.pid);
      };
      list.pointerHandler = ({ type }, index) => type === "click" && this.talkTo(list.array[index]);
    }
    tab_func.selectHandler = (channel) => this.showChannel(channel);
    input.on("input", () => {
      const fitting = fitMessage(input.text);
      if (fitting !== input.text) input.text = fitting;
    });
    input.on("enter", () => void this.send());
    view.btn_send.on("click", () => void this.send());
    view.btn_addPrivate.on("click", () => this.openPicker());
    view.btn_friend.on("click", () => this.offer(Chat.PrivateType.Friend));
    view.btn_guild.on("click", () => this.offer(Chat.PrivateType.Guild));
    view.btn_delete.on("click", () => this.forgetPartner());
    for (const button of [view.btn_checkInfo1, view.btn_checkInfo2]) {
      button.on("click", () => tellRefusal("function_not_open"));
    }
    view.btn_addFriend1.on("click", () => this.menuOf && void this.addFriend(this.menuOf.pid));
    view.btn_addFriend2.on("click", () => this.partner && void this.addFriend(this.partner.pid));
    view.btn_encrypt.on("click", () => this.talkInPrivate());
    view.btn_black.on("click", () => openScreen(UI.UICtrlEnum.ChatBlackCtrl, [this.menuOf!.pid]));
    view.on("click", this.onPress, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    const { btn_delete, btn_checkInfo2, btn_addFriend2 } = this.view!;
    for (const button of [btn_delete, btn_checkInfo2, btn_addFriend2]) button.visible = false;
    this.partner = this.menuOf = undefined;
    this.record = [];
    this.people = { 1: [], 2: [] };
    this.hear(Chat.Evt.REFRESH_CHAT_VIEW_SHOW, this.onMessage);
    this.hear(Chat.Evt.SHOW_CHAT_HEAD_BTNS, this.openMenu);
    // The tab stands on it already, and would tell nobody.
    this.showChannel(World);
    // Not awaited, so the window can be used at once; the picker's lists stay empty until the
    // answers arrive.
    void this.fetchPeople();
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { img_chat } = this.view!;
    const { x, y } = this.params?.[0] ?? { x: 0, y: 0 };
    // The given y is meant for the middle of the window: y 300 with a height of 200 asks for a top
    // edge at 100, which place then keeps on the screen.
    this.place(img_chat, x, y - img_chat.height / 2);
  }

  override onViewRemove() {
    // Stops the countdown of the send button, which would otherwise go on ticking and reach for a
    // view that is gone.
    clock.clearAll(this);
    super.onViewRemove();
  }

  /** Puts a part of the window where it is wanted, as far as the screen reaches. */
  private place(part: Node, x: number, y: number) {
    const { width, height } = this.view!;
    part.pos(clamp(x, width - part.width), clamp(y, height - part.height));
  }

  private async fetchPeople() {
    const friends = await ask(this.rpc.friend.getFriendsInfo());
    if (!friends) return;
    // Stored before the guild is asked for, so friends can be offered even if that second request
    // fails.
    this.people[Chat.PrivateType.Friend] = friends.answer;
    const guild = await ask(this.rpc.guild.getInfo());
    // No answer or no guild gives an empty list here, not an error.
    const members = Object.values(guild?.answer?.members ?? {});
    this.people[Chat.PrivateType.Guild] = members.filter(({ pid }) => pid !== NetMgr.inst.player.pid);
    // A picker opened before the answers came still shows the old lists. Opening it again hands
    // over the new ones and returns to the friends' tab.
    if (this.view?.img_player.visible) this.openPicker();
  }

  // ---- channels

  private showChannel(channel: number) {
    this.channel = channel;
    const { img_noTalking, box_talking, box_private, img_player, panel_content } = this.view!;
    img_noTalking.visible = channel === System;
    box_talking.visible = channel !== System;
    box_private.visible = channel === Private;
    panel_content.visible = channel !== Private;
    if (channel === Private) this.showPartners();
    else img_player.visible = false;
    this.channelTalk.clear();
    this.privateTalk.clear();
    // Has no branch for System, so that channel keeps the list just emptied.
    this.redraw(true);
  }

  private redraw(isNew = false) {
    const { channel, channelTalk, privateTalk } = this;
    if (channel === World) channelTalk.show(ChatMgr.ins.worldChatInfo, channel, isNew);
    if (channel === Guild) channelTalk.show(ChatMgr.ins.guildChatInfo, channel, isNew);
    if (channel === Private) privateTalk.show(this.record, channel, isNew);
  }

  private onMessage({ type, chatInfo }: ChatEntry) {
    const { sender } = chatInfo;
    if (type !== this.channel) return;
    // ChatMgr puts the message into its channel's list before it sends the event, so drawing that
    // list again is enough.
    if (type !== Private) return this.redraw();
    // The player's own private messages come back as events too, but sayTo adds them to the record
    // itself; going on here would show them twice.
    if (sender.pid === NetMgr.inst.player.pid) return;
    // The sender may be new: ChatRecordComp has stored him as a partner before this event, and the
    // list picks him up here.
    this.showPartners();
    if (sender.pid === this.partner?.pid) this.addToRecord(chatInfo);
  }

  // ---- private partners

  /** The list grows with the names, and the button for more of them stands below it. */
  private showPartners() {
    const { list_name: list, btn_addPrivate } = this.view!;
    this.partners = ChatRecordComp.getPartners();
    list.array = this.partners;
    const { length } = this.partners;
    const cell = list.cells[0]?.height ?? 0;
    // Gaps stand only between rows. Three names of 40 with a gap of 5 take 3 * 40 + 2 * 5 = 130;
    // ten would take 445 and are held at 320. An empty list has height 0.
    list.height = Math.min(MOST_NAMES_HEIGHT, length * cell + Math.max(0, length - 1) * list.spaceY);
    btn_addPrivate.y = list.y + list.height + GAP + btn_addPrivate.height / 2;
  }

  private talkTo({ pid, name }: PrivatePartner) {
    // Both this and the next line must precede showPartners, which reads the list from storage and
    // whose rows compare themselves with the current partner.
    ChatRecordComp.addPartner({ pid, name });
    this.partner = { pid, name };
    this.showPartners();
    const { btn_delete, btn_checkInfo2, btn_addFriend2 } = this.view!;
    btn_delete.visible = btn_checkInfo2.visible = true;
    btn_addFriend2.visible = !NetMgr.inst.player.friend.isFriend(pid);
    this.privateTalk.clear();
    this.showRecord(ChatRecordComp.onGetChatRecord(pid), true);
  }

  private showRecord(record: ChatMessage[], isNew = false) {
    // Keeps the newest messages: when a hundred are shown and one is added, the oldest drops out
    // of view but not out of storage.
    this.record = record.slice(-MOST_SHOWN);
    this.redraw(isNew);
  }

  private addToRecord(message: ChatMessage) {
    this.showRecord([...this.record, message]);
  }

  /** Takes him off the list. What was said stays on the device. */
  private forgetPartner() {
    if (!this.partner) return;
    ChatRecordComp.removePartner(this.partner.pid);
    this.partner = undefined;
    this.showPartners();
    this.showRecord([]);
  }

  private openPicker() {
    const { img_chat, img_player } = this.view!;
    // To the right of the chat window with the bottom edges level; place moves it back if the
    // screen ends sooner.
    this.place(img_player, img_chat.x + img_chat.width + GAP, img_chat.y + img_chat.height - img_player.height);
    img_player.visible = true;
    this.offer(Chat.PrivateType.Friend);
  }

  private offer(kind: Chat.PrivateType) {
    const { btn_friend, btn_guild, list_player } = this.view!;
    btn_friend.selected = kind === Chat.PrivateType.Friend;
    btn_guild.selected = kind === Chat.PrivateType.Guild;
    list_player.array = this.people[kind];
    list_player.visible = this.people[kind].length > 0;
  }

  // ---- what can be done with somebody who has spoken

  private openMenu(sender: ChatMessage["sender"], { x, y }: { x: number; y: number }) {
    const { img_btns, iconView, lab_playerName, lab_intimacy, img_sex, btn_addFriend1, img_chat } = this.view!;
    const { friend } = NetMgr.inst.player;
    this.menuOf = sender;
    // The menu opens upwards if it would pass the lower edge of the chat window. At y 500 with a
    // height of 200 and that edge at 650, its top goes to 300.
    const isTooLow = y + img_btns.height > img_chat.y + img_chat.height;
    this.place(img_btns, x, isTooLow ? y - img_btns.height : y);
    img_btns.visible = true;
    btn_addFriend1.disabled = friend.isFriend(sender.pid);
    showHead(iconView, sender.level, sender.sex);
    lab_playerName.text = oneLine(sender.name);
    lab_intimacy.text = friend.intimacys[sender.pid] ?? 0;
    img_sex.visible = sender.sex !== undefined;
    if (sender.sex) img_sex.skin = sexMark(sender.sex);
  }

  @oneAtATime
  private async addFriend(pid: number) {
    if (!(await askFriendship(pid, "添加好友申请已发送"))) return;
    if (this.view) this.view.img_btns.visible = false;
  }

  private talkInPrivate() {
    const { img_btns, tab_func } = this.view!;
    img_btns.visible = false;
    // A change of tab reaches showChannel through selectHandler and brings up the private panel;
    // talkTo then picks the partner, even if the tab was already there.
    tab_func.selectedIndex = Private;
    this.talkTo(this.menuOf!);
  }

  /** Beside the menu closes it, beside everything closes the window. */
  private onPress({ target }: Touch) {
    const { img_btns, img_player, img_chat } = this.view!;
    if (img_btns.contains(target)) return;
    img_btns.visible = false;
    if (!img_player.contains(target) && !img_chat.contains(target)) this.destroy();
  }

  // ---- speaking

  @oneAtATime
  private async send() {
    const { txtInput_content: input, btn_send } = this.view!;
    // The enter key leads here as well, so the disabled button alone would not hold back a message
    // during the rest.
    if (btn_send.disabled || this.channel === System) return;
    if (input.text === "") return tellRefusal("chat_content_not_null");
    const { channel, partner } = this;
    const { chat } = this.rpc;
    if (channel === World) await this.say(chat.chatWorld(input.text));
    else if (channel === Guild) await this.say(chat.chatGuild(input.text));
    else if (channel === Private && partner) await this.sayTo(partner, input.text);
    else {
      // Reached on the private channel with nobody chosen, or on a channel that has no call here.
      // The text is discarded.
      input.text = "";
      tellRefusal(channel === Private ? "chat_no_partner" : "chat_no_team");
    }
  }

  /** What was refused can be sent again. */
  private async say(call: Promise<void>): Promise<boolean> {
    const { view } = this;
    if (!(await ask(call))) return false;
    // The message has gone out, hence true, but the window was closed or now has another view,
    // whose input and countdown must be left alone.
    if (!view || this.view !== view) return true;
    view.txtInput_content.text = "";
    this.rest = REST;
    this.showRest();
    // Ticks once a second: rest goes from 5 to 0 in five ticks, and passSecond then removes
    // itself.
    clock.repeat(1000, this, this.passSecond);
    return true;
  }

  private async sayTo({ pid }: PrivatePartner, content: string) {
    if (!(await this.say(this.rpc.chat.chatPrivate(pid, content)))) return;
    const message = ChatRecordComp.fileOwn(content, pid);
    // Filed in any case, but drawn only if the same partner is still open, as the player may have
    // switched talks while waiting.
    if (this.view && pid === this.partner?.pid) this.addToRecord(message);
  }

  private passSecond() {
    this.rest -= 1;
    if (this.rest <= 0) clock.clear(this, this.passSecond);
    // Also runs on the last tick, where a rest of 0 enables the button and hides the countdown.
    this.showRest();
  }

  private showRest() {
    const { btn_send, lab_send, lab_countDown } = this.view!;
    const isResting = this.rest > 0;
    btn_send.disabled = lab_countDown.visible = isResting;
    lab_send.visible = !isResting;
    lab_countDown.text = `${this.rest}s`;
  }
}
