import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { Chat } from "../../../common/names/Chat.ts";
import { Friend } from "../../../common/names/Friend.ts";
import { Lang } from "../../../config/DB.ts";
import { escapeMarkup } from "../../../engine/controls/HtmlText.ts";
import { playerName } from "../../../model/player/playerName.ts";
import type { ChatMessage, FriendRecord } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { ask } from "../../../ui/refusal.ts";
import {
  applicationsToString,
  BETWEEN_MESSAGES,
  chatRecordToString,
  friendInfoToString,
  readApplications,
  readMessages,
} from "./records.ts";

/** Somebody with whom the player talks in private. */
export interface PrivatePartner {
  pid: number;
  name: string;
}

/** All that a player's device keeps must fit into a few megabytes, or nothing of it is kept any more. */
const MOST_MESSAGES = 200;
const MOST_PARTNERS = 50;
const MOST_APPLICATIONS = 100;

const storage = LocalStorageMgr.inst;
const ownPid = () => NetMgr.inst.player.pid;
const applyKey = () => LocalStorageKey.FrientApply + ownPid();
const recordKey = (partner: number) => ownPid() + LocalStorageKey.FriendChatRecord + partner;
const partnersKey = () => ownPid() + LocalStorageKey.FriendArray;

/** Private talks and friends' applications, which this device remembers between runs. */
export class ChatRecordComp {
  private static _inst?: ChatRecordComp;

  static get inst(): ChatRecordComp {
    ChatRecordComp._inst ??= new ChatRecordComp();
    return ChatRecordComp._inst;
  }

  static readonly friendInfoToString = friendInfoToString;
  static readonly chatRecordToString = chatRecordToString;

  constructor() {
    E.on(Chat.Evt.REVISE_CHAT_RECORD, this, this.onUpdateChatRecordData);
    E.on(Friend.Evt.PUSH_APPLY_FRIEND, this, this.pushApplyFriend);
    E.on(Friend.Evt.PUSH_ADD_FRIEND, this, this.onPushAddFriend);
    E.on(Friend.Evt.PUSH_CHLEAR_FRIEND, this, this.onPushChlearFriend);
    E.on(Friend.Evt.PUSH_FLOWERS, this, this.onPushFlowers);
    void this.fetchWaiting();
  }

  /** The server forgets the messages when it is asked for the applications: by then they must be on the device. */
  async fetchWaiting() {
    await this.storageOffLineFriendMsg();
    await this.storageOffLineFriendApply();
  }

  // ---- private talks

  /** Adds a message to the talk with a partner. */
  static onSetChatRecord(message: ChatMessage, partner: number) {
    const key = recordKey(partner);
    const old = storage.getItem(key);
    if (!old) ChatRecordComp.beginRecord(partner);
    const messages = old ? old.split(BETWEEN_MESSAGES) : [];
    const latest = [...messages, chatRecordToString(message)].slice(-MOST_MESSAGES);
    storage.setItem(key, latest.join(BETWEEN_MESSAGES));
  }

  /** Files what the player himself has said to a partner. */
  static fileOwn(content: string, partner: number): ChatMessage {
    const { pid, hero, sex } = NetMgr.inst.player;
    const message: ChatMessage = { sender: { pid, name: playerName(), level: hero.main.level, sex }, content };
    ChatRecordComp.onSetChatRecord(message, partner);
    E.event(Chat.Evt.UPDATE_OWNER_PRIVATE_CHAT, ChatRecordComp, [message]);
    return message;
  }

  /** The oldest talks make room, those with friends last. */
  private static beginRecord(partner: number) {
    const partners = ChatRecordComp.onGetChatGameObjectArray() ?? [];
    if (partners.length >= MOST_PARTNERS) {
      const { friend } = NetMgr.inst.player;
      const stranger = partners.findIndex((pid) => !friend.isFriend(pid));
      const [dropped] = partners.splice(Math.max(0, stranger), 1);
      storage.removeItem(recordKey(dropped));
      ChatRecordComp.removePartner(dropped);
    }
    storage.setItem(partnersKey(), [...partners, partner].join(";"));
  }

  /** The talk with a partner, oldest first. */
  static onGetChatRecord(partner: number): ChatMessage[] {
    return readMessages(storage.getItem(recordKey(partner)));
  }

  /** Everybody with whom there is a talk. */
  static onGetChatGameObjectArray(): number[] | undefined {
    const partners = storage.getItem(partnersKey());
    return partners ? partners.split(";").map(Number) : undefined;
  }

  /** Whom the chat window lists. */
  static getPartners(): PrivatePartner[] {
    const partners = storage.getJSON<PrivatePartner[]>(LocalStorageKey.PrivateChatRecord);
    return Array.isArray(partners) ? partners : [];
  }

  /** Whoever is there already keeps his place, and may bear another name by now. */
  static addPartner({ pid, name }: PrivatePartner) {
    const partners = ChatRecordComp.getPartners();
    const known = partners.find((each) => each.pid === pid);
    if (known?.name === name) return;
    if (known) known.name = name;
    else partners.push({ pid, name });
    storage.setJSON(LocalStorageKey.PrivateChatRecord, partners.slice(-2 * MOST_PARTNERS));
  }

  static removePartner(pid: number) {
    const partners = ChatRecordComp.getPartners();
    storage.setJSON(
      LocalStorageKey.PrivateChatRecord,
      partners.filter((each) => each.pid !== pid),
    );
  }

  private file(message: ChatMessage) {
    const { pid, name } = message.sender;
    ChatRecordComp.onSetChatRecord(message, pid);
    ChatRecordComp.addPartner({ pid, name });
  }

  onUpdateChatRecordData(message: ChatMessage) {
    this.file(message);
    E.event(Chat.Evt.UPDATE_PRIVATE_CHAT, this, [message]);
  }

  /** What was said to the player while he was away. It names its senders by their ids only. */
  async storageOffLineFriendMsg() {
    const { offLineFriendMsg: waiting } = NetMgr.inst.player;
    const messages = waiting.flatMap((pid, i) => (i % 2 === 0 ? [{ pid: Number(pid), content: waiting[i + 1] }] : []));
    const senders = new Map<number, ChatMessage["sender"]>();
    for (const pid of new Set(messages.map((message) => message.pid))) senders.set(pid, await this.findSender(pid));
    for (const { pid, content } of messages) this.file({ sender: senders.get(pid)!, content });
  }

  private async findSender(pid: number): Promise<ChatMessage["sender"]> {
    const asked = await ask(NetMgr.inst.rpc.friend.searchPlayer(String(pid)));
    const found = asked?.answer;
    return found?.pid === pid
      ? { pid, name: found.name, level: found.level, sex: found.sex }
      : { pid, name: String(pid), level: 1 };
  }

  // ---- applications

  /** In the order in which they came. */
  static getApplyInfos(): FriendRecord[] {
    return readApplications(storage.getItem(applyKey()));
  }

  static isOldApplyFriend({ pid }: FriendRecord): boolean {
    return ChatRecordComp.getApplyInfos().some((application) => application.pid === pid);
  }

  setApplyInfos(applications?: readonly FriendRecord[]) {
    if (applications) this.setApplyLocalStorage(applyKey(), applicationsToString(applications));
  }

  delApplyInfos({ pid }: Pick<FriendRecord, "pid">) {
    const applications = ChatRecordComp.getApplyInfos();
    const rest = applications.filter((application) => application.pid !== pid);
    if (rest.length === applications.length) return;
    if (rest.length > 0) this.setApplyInfos(rest);
    else this.delApplyInfos_all();
  }

  delApplyInfos_all() {
    storage.removeItem(applyKey());
    RedRefreshMgr.inst.friend();
  }

  setApplyLocalStorage(key: string, text: string) {
    storage.setItem(key, text);
    RedRefreshMgr.inst.friend();
  }

  applyFriendArrayPushCell(friend: FriendRecord | undefined, applications: FriendRecord[]) {
    if (!friend || NetMgr.inst.player.friend.isFriend(friend.pid)) return;
    if (!applications.some(({ pid }) => pid === friend.pid)) applications.push(friend);
  }

  pushApplyFriend(friend?: FriendRecord) {
    const applications = ChatRecordComp.getApplyInfos();
    const { length } = applications;
    this.applyFriendArrayPushCell(friend, applications);
    if (applications.length === length) return;
    this.setApplyInfos(applications.slice(-MOST_APPLICATIONS));
    E.event(Friend.Evt.APPLY_FRIEND_CHANGE, this, [friend]);
  }

  /** Adds the applications that came while the player was away. */
  async storageOffLineFriendApply() {
    const asked = await ask(NetMgr.inst.rpc.friend.getFriendsApplyInfo());
    // Read now: others may have come by push meanwhile.
    const applications = ChatRecordComp.getApplyInfos();
    for (const friend of asked?.answer ?? []) this.applyFriendArrayPushCell(friend, applications);
    if (asked) this.setApplyInfos(applications.slice(-MOST_APPLICATIONS));
  }

  // ---- what others have done

  onPushFlowers({ name, count }: { name: string; count: number }) {
    E.event(Evt.TIP_NOTICE, this, [Lang("flowers_received", escapeMarkup(name), count)]);
    E.event(Friend.Evt.UI_MAIN_UPDATE, this);
  }

  onPushAddFriend(friend?: Pick<FriendRecord, "pid">) {
    void this.updateFriends(friend, false);
  }

  onPushChlearFriend(friend?: Pick<FriendRecord, "pid">) {
    void this.updateFriends(friend, true);
  }

  /** The answer brings the changed list. A friend's own application has nothing left to ask for. */
  private async updateFriends(friend: Pick<FriendRecord, "pid"> | undefined, isEnded: boolean) {
    if (!friend || !(await ask(NetMgr.inst.rpc.friend.updateFriends(friend.pid, isEnded)))) return;
    if (!isEnded) this.delApplyInfos(friend);
    E.event(Friend.Evt.UI_MAIN_UPDATE, this);
  }
}
