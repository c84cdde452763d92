/*
 * Two players with separate browser contexts meet on one server and act in turn, and what one does
 * is awaited on the other's screen. Talk, friendship and flowers go through the screens, while
 * names, the guild and some messages take the shorter way of direct calls. The steps build on each
 * other: the request sent from the talk is accepted later, and the friend is then blocked, freed
 * and written to again.
 */
import { expect, test } from "vitest";
import type { Visitor } from "./openGame.ts";
import { openGame } from "./openGame.ts";

/**
 * These numbers also pick the tab of the window, as in `tab_func.2` for the guild.
 */
const [World, Guild, Private] = [0, 2, 4];

/**
 * The call is pasted into a script as it stands, so texts in it need their own quotes. A promise
 * is awaited in the page before its result comes back.
 */
const rpc = (visitor: Visitor, call: string): Promise<any> => visitor.page.evaluate(`net.rpc.${call}`);

/** Opens the window from the strip in the harbour, unless it stands. */
async function turnTo(visitor: Visitor, channel: number) {
  if (!(await visitor.screens()).includes("ChatCtrl")) await visitor.click("IndexBottomBarCtrl", "img_chat");
  await visitor.click("ChatCtrl", `tab_func.${channel}`);
}

async function say(visitor: Visitor, text: string) {
  // The window must be open already. While the countdown can be seen, nothing is typed, so two
  // messages in a row wait for each other.
  await visitor.page.waitForFunction(() => !inspect.node("ChatCtrl", "lab_countDown")!.visible);
  await visitor.type("ChatCtrl", "txtInput_content", text);
  await visitor.page.keyboard.press("Enter");
}

/** The child or cell in which a text can be read. */
async function partWith(visitor: Visitor, screen: string, parent: string, text: string): Promise<string> {
  // Tries the parts numbered 1 to 20 until one holds the text. A text further down is never found,
  // and the wait runs into its timeout.
  const found = await visitor.page.waitForFunction(
    ([screen, parent, text]) => {
      const parts = Array.from({ length: 20 }, (_, i) => `${parent}.${i + 1}`);
      return parts.find((part) => inspect.node(screen, part)?.text.includes(text));
    },
    [screen, parent, text],
  );
  return (await found.jsonValue())!;
}

async function openFriends(visitor: Visitor) {
  await visitor.click("IndexTopBarCtrl", "btn_friend");
  await visitor.click("FriendMainCtrl", "btn_friendlist");
}

async function close(visitor: Visitor, screen: string) {
  await visitor.click(screen, "btn_back");
  // Waits until the screen is really gone, so that the next press can't meet it on its way out.
  await visitor.page.waitForFunction((screen) => !inspect.screens().includes(screen), screen);
}

test("two players meet in the talk, become friends, fall out, and find each other's words when they return", async () => {
  const { visitor: cloud, invite, close: end } = await openGame({ width: 480, height: 240, isDeveloper: true });
  try {
    // A context of his own keeps his login apart from the first player's.
    const wind = await invite();
    await cloud.enterHarbour("cloud");
    await wind.enterHarbour("wind");
    const [cloudName, windName] = ["云上客", "听风者"];
    // From here on, screens are searched for these names and no longer for those of the login.
    await rpc(cloud, `player.changeName("${cloudName}")`);
    await rpc(wind, `player.changeName("${windName}")`);
    const windPid = await wind.page.evaluate("net.player.pid");

    await turnTo(cloud, World);
    await say(cloud, "<b>有人吗</b>");
    // The strip keeps the tags as escaped signs, so a player's message can't turn into markup
    // there.
    await wind.read("IndexBottomBarCtrl", "panel_chatInfo", "&lt;b&gt;有人吗");
    await wind.picture("talk-strip");

    // A press on a head offers what can be done with somebody.
    await turnTo(wind, World);
    const place = await partWith(wind, "ChatCtrl", "panel_content", "有人吗");
    await wind.click("ChatCtrl", `${place}.iconView`);
    await wind.picture("talk-menu");
    await wind.click("ChatCtrl", "btn_addFriend1");
    // The menu is opened a second time, as each of its offers is taken by a press of its own.
    await wind.click("ChatCtrl", `${place}.iconView`);
    await wind.click("ChatCtrl", "btn_encrypt");
    await say(wind, "我在，悄悄说");
    await turnTo(cloud, Private);
    await cloud.click("ChatCtrl", await partWith(cloud, "ChatCtrl", "list_name", windName));
    await cloud.read("ChatCtrl", "panel_private", "悄悄说");
    await cloud.picture("talk-private");

    await rpc(cloud, 'guild.create("两朵云", [0, 0, 0])');
    // The guild is looked up by its name to get the uid, so it has to exist by now, and the
    // application has to be in before it is dealt with below.
    await rpc(
      wind,
      "guild.getList().then((guilds) => net.rpc.guild.applyJoin(guilds.find(({ name }) => name === '两朵云').uid))",
    );
    await rpc(cloud, `guild.dealJoin(${windPid}, true)`);
    await turnTo(cloud, Guild);
    await say(cloud, "欢迎入会");
    await turnTo(wind, Guild);
    await wind.read("ChatCtrl", "panel_content", "欢迎入会");
    for (const visitor of [cloud, wind]) await visitor.page.mouse.click(465, 120);

    await openFriends(cloud);
    await cloud.click("FriendMainCtrl", "btn_per");
    await cloud.picture("friend-applications");
    const applicant = await partWith(cloud, "FriendApplyCtrl", "list_apply", windName);
    await cloud.click("FriendApplyCtrl", `${applicant}.btn_accept`);
    await close(cloud, "FriendApplyCtrl");
    await cloud.click("FriendMainCtrl", await partWith(cloud, "FriendMainCtrl", "list_friendData", windName));

    await rpc(cloud, 'player.execGMCmd("item 10600 20")');
    await cloud.click("FriendMainCtrl", "chat_btn_flower");
    await cloud.click("FriendFlowerCtrl", "btn_addTen");
    await cloud.click("FriendFlowerCtrl", "btn_giveFlower");
    // The gift is one flower and ten more: 11 of the 20 go, 9 stay, and the other player has
    // received 11.
    await cloud.read("FriendFlowerCtrl", "lab_flowerNumber", "9");
    // The answer itself isn't used. The round trip gives news already sent by the server time to
    // arrive before the count is read.
    await rpc(wind, "player.getServerTime()");
    expect(await wind.page.evaluate("net.player.flowerAcceptCount")).toBe(11);

    await openFriends(wind);
    const friend = await partWith(wind, "FriendMainCtrl", "list_friendData", cloudName);
    await wind.click("FriendMainCtrl", `${friend}.btn_tis1`);
    await wind.picture("friend-menu");
    await wind.click("FriendMainCtrl", "btn_blackfriend");
    await wind.click("ConfirmCtrl", "btn_ok");
    await wind.read("FriendMainCtrl", "lab_hatelist", "1/50");
    // Sent while the sender is on the hate list. The end of the test checks that it never turns
    // up.
    await rpc(cloud, `chat.chatPrivate(${windPid}, "你听不到")`);
    await wind.click("FriendMainCtrl", "btn_hatelist");
    await wind.click("FriendMainCtrl", "list_hateData.1.btn_tis1");
    // Pressed in the menu of an entry in the hate list, this takes the entry off: the count falls
    // from 1 to 0.
    await wind.click("FriendMainCtrl", "btn_deleteFriend");
    await wind.click("ConfirmCtrl", "btn_ok");
    await wind.read("FriendMainCtrl", "lab_hatelist", "0/50");

    // Loading the page again puts him back before the login, so the next message is sent while he
    // is away.
    await wind.visit("user=wind");
    await rpc(cloud, `chat.chatPrivate(${windPid}, "等你回来")`);
    await wind.enter();
    await wind.arrive("RezirevaroMainCity");
    await turnTo(wind, Private);
    await wind.click("ChatCtrl", await partWith(wind, "ChatCtrl", "list_name", cloudName));
    await wind.read("ChatCtrl", "panel_private", "等你回来");
    // Checked only after the later message can be read, since an empty window would prove nothing
    // about the blocked one.
    expect((await wind.see("ChatCtrl", "panel_private")).text).not.toContain("你听不到");
    await wind.picture("talk-return");
  } finally {
    await end();
  }
});
