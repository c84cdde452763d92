/*
 * Plays the friend screens against a simulated game: a test sets up the world or the player's
 * model, pushes what a server would push, presses buttons, and then compares labels, lists and
 * notices. The requests behind a press need time, so game.settle or settleAll has to be awaited
 * before anything is expected. Storage is keyed to one player before each test and reset after it,
 * which keeps chat records and applications from leaking into the next.
 */
import { beforeEach, expect, test } from "vitest";
import { gain } from "../../../../server/rules/gain.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { FlowerItemCid } from "../../../model/social/FriendComp.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { Game } from "../../testing/game.ts";
import { ChatRecordComp } from "../chat/ChatRecordComp.ts";

const [Main, Add, Apply, Flower] = ["FriendMainCtrl", "FriendAddCtrl", "FriendApplyCtrl", "FriendFlowerCtrl"];
const [First, Second, Third] = [1, 2, 3];

const game = new Game();
/** A push, what the client asks after it, and what its screens ask then. */
const settleAll = async () => {
  // One round may set off further requests, so a single settle could stop halfway through the
  // chain.
  for (let i = 0; i < 4; i++) await game.settle();
};
const push = (type: string, data: unknown) => NetMgr.inst.handlePushNotify(type, data);

beforeEach(() => {
  LocalStorageMgr.inst.storageRootKey = "1001";
  // The value is dropped: the line is there to touch the singleton before a test pushes anything.
  ChatRecordComp.inst;
  // Vitest runs a function returned from beforeEach as the clean-up after the test.
  return () => LocalStorageMgr.inst.reset();
});

/** Neighbours who have asked for the player's friendship. */
function apply(...pids: number[]) {
  const { people } = game.world;
  // The card changes before the first push, so the world already holds all the applicants when the
  // client hears of one.
  people.changeCard(game.player.pid, { applicants: pids });
  for (const pid of pids) push("NewFriend", people.card(pid));
}

test("a neighbour is found, agrees, and is talked to; a list that changes doesn't change the partner", async () => {
  await game.open(Main);
  expect(game.view(Main).bg_pop.visible).toBe(true);
  const { list_friend, lab_search } = await game.open(Add);
  lab_search.typed("三斤风");
  await game.press(Add, "btn_search");
  expect(list_friend.array).toMatchObject([{ pid: Third }]);
  list_friend.cellAt(0).btn_accept.emit("click");
  await game.settle();
  expect(game.told).toHaveBeenLastCalledWith("好友请求已发送");
  game.world.meetNeighbours();
  await settleAll();
  const { chat_lab_name, ipt_Chat, list_friendData, talk = game.view(Main).Panel_chat.childAt(0) } = game.view(Main);
  expect(chat_lab_name.text).toBe("三斤风");

  ipt_Chat.typed("<b>走</b>");
  // The list grows to two friends while a message is typed but not yet sent; the partner must stay
  // Third, or the text would go to somebody else.
  game.player.friend.friends = { [First]: true, [Third]: true };
  push("AgreeFriend", { pid: First });
  await settleAll();
  expect([list_friendData.length, chat_lab_name.text]).toEqual([2, "三斤风"]);
  await game.press(Main, "chat_btn_send");
  game.world.meetNeighbours();
  await settleAll();
  const said = ChatRecordComp.onGetChatRecord(Third).map(({ content }) => content);
  expect(said).toContain("<b>走</b>");
  // The panel must have one child for each record, so nothing is drawn twice or left out.
  expect(talk.childCount).toBe(said.length);
});

test("agreeing to one application leaves the others, and whoever is full of friends keeps them all", async () => {
  game.world.people.changeCard(Second, { name: "<b>风</b>" });
  apply(First, Second, Third);
  const { list_apply, empty } = await game.open(Apply);
  const press = (index: number, button: string) => {
    list_apply.cellAt(index)[button].emit("click");
    return game.settle();
  };
  await press(1, "btn_accept");
  expect(game.player.friend.friends).toEqual({ [Second]: true });
  // Markup in a name has to reach the notice escaped, so that it is shown as text.
  expect(game.told).toHaveBeenLastCalledWith("同意好友申请：&lt;b&gt;风&lt;/b&gt;  成功");
  expect(list_apply.array.map(({ pid }: { pid: number }) => pid)).toEqual([First, Third]);
  // First now stands at index 0, so this leaves Third alone in the list.
  await press(0, "btn_refuse");
  // Fifty friends with the pids 2000 to 2049 fill the list. Accepting all must then fail and keep
  // the remaining applicant.
  game.player.friend.friends = Object.fromEntries(Array.from({ length: 50 }, (_, i) => [i + 2000, true]));
  await game.press(Apply, "btn_acept");
  expect(game.told).toHaveBeenLastCalledWith("警告：好友列表已满");
  expect(ChatRecordComp.getApplyInfos()).toMatchObject([{ pid: Third }]);
  await game.press(Apply, "btn_refuse");
  expect([empty.visible, ChatRecordComp.getApplyInfos()]).toEqual([true, []]);
  // As the screen says.
  await game.press(Apply, "img_bg");
  // The screen isn't closed at once after the press, so the clock is run on before isOpen is read.
  clock.run(500);
  expect(RV.UI.get(Apply)?.isOpen).toBe(false);
});

test("who has become a friend another way asks no more", async () => {
  apply(First, Second);
  push("AgreeFriend", { pid: First });
  await settleAll();
  expect(ChatRecordComp.getApplyInfos()).toMatchObject([{ pid: Second }]);
});

test("whoever is given flowers hears of it, and sees the friendship grow", async () => {
  game.player.friend.friends[First] = true;
  const { chat_lab_info_1 } = await game.open(Main);
  // The model is changed before the push, because the label is expected to show its 11 once the
  // push has been handled.
  game.player.friend.intimacys[First] = 11;
  push("Flowers", { pid: First, name: "半夏", count: 11 });
  await settleAll();
  expect(game.told).toHaveBeenLastCalledWith("半夏送了你11朵鲜花");
  expect(chat_lab_info_1.text).toBe("11");
});

test("flowers are paid once for each press, and only those that are there", async () => {
  game.player.friend.friends[First] = true;
  gain(game.player, [{ cid: FlowerItemCid, count: 120 }]);
  const view = await game.open(Flower, [{ pid: First, name: "半夏" }]);
  // This click isn't awaited, so the next press comes while the first gift is under way. One
  // flower is paid, and 120 become 119.
  view.btn_giveFlower.emit("click");
  await game.press(Flower, "btn_giveFlower");
  expect(view.lab_flowerNumber.text).toBe("剩余鲜花数量：119");
  // The number starts at 1 and can't fall below it: 1 stays 1, plus ten is 11, minus ten is 1
  // again.
  for (const [button, count] of [
    ["btn_subOne", 1],
    ["btn_addTen", 11],
    ["btn_subTen", 1],
  ] as const) {
    await game.press(Flower, button);
    expect(view.lab_giveNum.text).toBe(String(count));
  }
  await game.press(Flower, "btn_flower99");
  // The first 99 leave 20 of 119, so the second press is refused. The friendship ends at 1 + 99 =
  // 100.
  await game.press(Flower, "btn_giveFlower");
  await game.press(Flower, "btn_giveFlower");
  expect(game.told).toHaveBeenLastCalledWith("鲜花数量不足");
  expect(game.player.friend.intimacys).toEqual({ [First]: 100 });
});
