/*
 * Drives the chat code through a shared Game fixture, from stored records up to the open chat
 * window. Server messages enter through push, which hands them to NetMgr as a notification; the
 * player's own go through the window's input and send button or straight through the rpc. Results
 * are read from ChatRecordComp, from ChatMgr or from the bubbles in the panels. ChatMgr.ins and
 * the storage are shared by the tests, so they are emptied around each one. Answers arrive
 * asynchronously, which is why several tests call game.settle before they look.
 */
import { beforeEach, describe, expect, test } from "vitest";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { Chat } from "../../../common/names/Chat.ts";
import { seededRandom } from "../../../common/random.ts";
import { clock } from "../../../engine/Clock.ts";
import { escapeMarkup } from "../../../engine/controls/HtmlText.ts";
import { givenName } from "../../../model/player/givenName.ts";
import type { ChatMessage, FriendRecord } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { Game } from "../../testing/game.ts";
import { oneLine } from "../typed.ts";
import { ChatConciseView } from "./ChatConciseView.ts";
import { ChatMgr } from "./ChatMgr.ts";
import type { ChatPlayerView } from "./ChatPlayerView.ts";
import { ChatRecordComp } from "./ChatRecordComp.ts";
import { fitMessage } from "./fitMessage.ts";
import { applicationsToString, readApplications } from "./records.ts";

const { World, Guild, Team, Private } = Chat.FrequencyType;
/**
 * The test of waiting messages expects the default name of `from` for this pid, though the waiting
 * data there holds only the pid and the text.
 */
const Neighbour = 3;
const Window = "ChatCtrl";

const game = new Game();
const from = (pid: number, content: string, name = "三斤风"): ChatMessage => ({
  sender: { pid, name, level: 8, sex: 1 },
  content,
});
/** The server pushes something. */
const push = (type: string, data: unknown) => NetMgr.inst.handlePushNotify(type, data);

/** Texts out of whatever might mean something to somebody. */
function oddTexts(count: number): string[] {
  // The signs that records.ts puts between fields, messages and applications, whole and in pieces:
  // a lone "&" followed by a lone "~" makes a separator only once the parts are joined. The rest
  // are markup, both kinds of line break, a sign of two code units and a mark that turns the
  // direction of writing.
  const parts = [
    "&~",
    "%%",
    "~$`",
    "&",
    "~",
    "%",
    "$`",
    ";",
    "<b>",
    "&lt;",
    "\\n",
    "\n",
    '"',
    "云",
    "😀",
    " ",
    "\u202e",
  ];
  // The seed is fixed, so a text that fails can be met again in the next run.
  const chance = seededRandom(7);
  // Gives 0 up to most - 1, so a text has between 0 and 8 parts and may be empty.
  const pick = (most: number) => Math.floor(chance() * most);
  return Array.from({ length: count }, () => Array.from({ length: pick(9) }, () => parts[pick(parts.length)]).join(""));
}

beforeEach(() => {
  LocalStorageMgr.inst.storageRootKey = "1001";
  const { worldChatInfo, guildChatInfo, wholeChatDatas } = ChatMgr.ins;
  // Emptied in place, because ChatMgr.ins outlives a single test and whoever holds these arrays
  // has to see them empty too.
  for (const list of [worldChatInfo, guildChatInfo, wholeChatDatas]) (list as unknown[]).length = 0;
  ChatRecordComp.inst;
  // Vitest runs a function returned from beforeEach after the test, so what one test stored
  // doesn't reach the next.
  return () => LocalStorageMgr.inst.reset();
});

describe("what the device remembers", () => {
  test("a thousand odd names and messages come back as they were said", () => {
    const texts = oddTexts(1000);
    // Each message takes the next text as its sender's name, the last one the first, so that every
    // odd text passes through both the name and the content field.
    const messages = texts.map((text, i) => from(7, text, texts[(i + 1) % texts.length]));
    for (const message of messages) ChatRecordComp.onSetChatRecord(message, 7);
    // Of the 1000 messages the last 200 are kept, those with the indexes 800 to 999, in the order
    // they were said.
    expect(ChatRecordComp.onGetChatRecord(7)).toEqual(messages.slice(-200));
    const applicants = texts.map((name, pid): FriendRecord => {
      const times = { loginTime: 5, logoutTime: 4 };
      return { pid, name, level: 3, head: 1, headBorder: 1, sex: 2, fightScore: 9, ...times };
    });
    expect(readApplications(applicationsToString(applicants))).toEqual(applicants);
  });

  test("talks with strangers make room for new ones, those with friends stay", () => {
    // Partner 1 is the only friend here and also the one with the oldest talk, so he would be the
    // first to go if friendship didn't count.
    game.player.friend.friends[1] = true;
    for (let pid = 1; pid <= 60; pid++) push("PrivateChat", from(pid, "在吗", `路人${pid}`));
    const partners = ChatRecordComp.onGetChatGameObjectArray()!;
    // Sixty partners wrote and fifty remain: the friend still stands first, the newest stranger
    // last, and the talk with 2, the oldest stranger, is gone.
    expect([partners.length, partners[0], partners.at(-1)]).toEqual([50, 1, 60]);
    expect(ChatRecordComp.onGetChatRecord(2)).toEqual([]);
    // A further message from a known partner adds no entry and leaves the order alone, but his new
    // name replaces the old one.
    push("PrivateChat", from(60, "我改名了", "新名字"));
    expect(ChatRecordComp.getPartners().map(({ pid }) => pid)).toEqual(partners);
    expect(ChatRecordComp.getPartners().at(-1)).toEqual({ pid: 60, name: "新名字" });
  });

  test("who wrote while the player was away is filed under his name, and forgotten by the server", async () => {
    // Waiting messages lie in a flat list, the pid as text followed by what was said, while
    // applications are the keys of an object. Neither holds a name, so fetchWaiting has to find it
    // elsewhere.
    game.player.offLineFriendMsg = [String(Neighbour), "出来！"];
    game.player.offLineApplyFriends = { [Neighbour]: true };
    await ChatRecordComp.inst.fetchWaiting();
    expect(ChatRecordComp.onGetChatRecord(Neighbour)).toEqual([from(Neighbour, "出来！")]);
    expect(ChatRecordComp.getApplyInfos()).toMatchObject([{ pid: Neighbour, name: "三斤风" }]);
    expect(game.player.offLineFriendMsg).toEqual([]);
  });
});

// A sign above code 255 counts two units, others one, and 70 units fit. 36 Chinese signs would be
// 72, so 35 stay. In the last row the first half of the emoji brings 68 to 70 and the second half
// to 72; the cut would leave half a sign, which is taken off as well.
test.each([
  ["云".repeat(36), "云".repeat(35)],
  ["a".repeat(71), "a".repeat(70)],
  [`${"a".repeat(69)}云`, "a".repeat(69)],
  [`${"a".repeat(68)}😀`, "a".repeat(68)],
])("a message ends where it is full", (typed, kept) => expect(fitMessage(typed)).toBe(kept));

test("what is heard before the history comes isn't shown twice", async () => {
  await NetMgr.inst.rpc.chat.chatWorld("早");
  const talk = new ChatMgr();
  // A copy of the message the server already has in its history: equal in content but another
  // object, so comparing by identity wouldn't find the double. It is pushed before settle lets the
  // history arrive.
  push("WorldChat", { ...game.world.people.shared.worldTalk[0] });
  await game.settle();
  expect([talk.worldChatInfo.length, talk.latest(10).length]).toEqual([1, 1]);
});

test("who hasn't chosen a name yet talks under that of his hero", () => {
  const { player } = game;
  // A name equal to givenName counts as not chosen. Object.assign returns the player himself, so
  // the hero's name is set in the same chain.
  Object.assign(player, { name: givenName(player.pid, 0) }).hero.main.name = "阿远";
  expect(ChatRecordComp.fileOwn("在吗", 7).sender.name).toBe("阿远");
});

test("the strip shows a message in one line of plain text, whatever was typed", () => {
  const line = new ChatConciseView();
  const chatInfo = from(7, "第一行\n系统:<img src='res/chat/xitong.png'>\\n", "<u>名");
  line.control.refreshView({ type: World, chatInfo }, 900);
  const { text, contentHeight } = line.rich_content;
  // Exactly one image tag may remain, so the typed one must have been escaped. The name's tag
  // shows as text, and a height below 30 means that neither the real line break nor the typed
  // backslash-n opened a second line.
  expect([text.match(/<img/g)?.length, text.includes("&lt;u&gt;"), contentHeight < 30]).toEqual([1, true, true]);
});

describe("the window", () => {
  // Children without rich text add nothing to the result, while a bubble with an empty text would
  // still count as one.
  const bubbles = (panel = "panel_content"): string[] =>
    game.view(Window)[panel].children.flatMap((child: ChatPlayerView) => child.rich_content?.text ?? []);
  const say = async (text: string) => {
    game.view(Window).txtInput_content.typed(text);
    await game.press(Window, "btn_send");
  };
  const turnTo = (channel: number) => void (game.view(Window).tab_func.selectedIndex = channel);

  test("what the player says comes back to him, and then he rests", async () => {
    const view = await game.open(Window, [{ x: 300, y: 700 }]);
    expect(view.img_chat.y + view.img_chat.height).toBeLessThanOrEqual(view.height);
    await say("<b>早</b>");
    await game.settle();
    expect([bubbles(), view.txtInput_content.text]).toEqual([["&lt;b&gt;早&lt;/b&gt;"], ""]);
    // The second message comes by the Enter key while the player still rests, so the number of
    // chatWorld calls must stay at one. After 5100 ms on the clock the button works again.
    view.txtInput_content.typed("再来");
    view.txtInput_content.keyed(13);
    expect(game.calls.filter((path) => path === "Chat.chatWorld")).toHaveLength(1);
    clock.run(5100);
    expect(view.btn_send.disabled).toBe(false);
  });

  test("a thousand odd messages stay one bubble each, and the latest hundred can be read", async () => {
    const view = await game.open(Window, [{ x: 0, y: 700 }]);
    // The number in front makes each text different and never empty, so a bubble can be matched to
    // its message.
    const texts = oddTexts(1000).map((text, i) => `${i}${text}`);
    for (const text of texts) push("WorldChat", from(7, text, text));
    const shown: ChatPlayerView[] = view.panel_content.children.filter((child: object) => "rich_content" in child);
    expect(shown).toHaveLength(100);
    for (const [i, bubble] of shown.entries()) {
      // The panel holds the messages 900 to 999, so bubble i belongs to text 900 + i. Equal
      // heights show that no line break got through.
      expect(bubble.rich_content.text).toBe(escapeMarkup(oneLine(texts[900 + i])));
      expect(bubble.height).toBe(shown[0].height);
    }
    expect(view.panel_content.scrollValue).toBe(view.panel_content.scrollMax);
  });

  test("nobody hears what is said to nobody", async () => {
    await game.open(Window, [{ x: 0, y: 700 }]);
    for (const [channel, word] of [
      [Team, "队伍里还没有别人"],
      [Private, "先选一个人，再和他说话"],
    ] as const) {
      turnTo(channel);
      await say("有人吗");
      expect(game.told).toHaveBeenLastCalledWith(word);
      // Without a partner or a team the input is emptied and the button stays usable. Without a
      // guild, below, the typed text stays.
      expect([game.view(Window).txtInput_content.text, game.view(Window).btn_send.disabled]).toEqual(["", false]);
    }
    turnTo(Guild);
    await say("有人吗");
    expect(game.told).toHaveBeenLastCalledWith("你还没有加入公会");
    expect(game.view(Window).txtInput_content.text).toBe("有人吗");
  });

  test("a private message reaches its partner's talk, whoever is chosen by the time of the answer", async () => {
    const view = await game.open(Window, [{ x: 0, y: 700 }]);
    turnTo(Private);
    push("PrivateChat", from(Neighbour, "打架去"));
    push("PrivateChat", from(5, "喝茶", "听潮老周"));
    const choose = (index: number) => view.list_name.pointerHandler({ type: "click" }, index);
    expect(view.list_name.length).toBe(2);
    choose(0);
    expect(bubbles("panel_private")).toEqual(["打架去"]);
    view.txtInput_content.typed("走");
    // Not awaited: the other partner is chosen while the request is still on its way, so the
    // answer comes when the selection no longer fits it.
    view.btn_send.emit("click");
    choose(1);
    await game.settle();
    expect(bubbles("panel_private")).toEqual(["喝茶"]);
    expect(ChatRecordComp.onGetChatRecord(Neighbour).map(({ content }) => content)).toEqual(["打架去", "走"]);
  });
});
