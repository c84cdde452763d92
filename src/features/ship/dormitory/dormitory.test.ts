/*
 * Plays the dormitory screens through a whole Game: it opens a view, presses cells and buttons,
 * lets the calls settle, and compares the player's model with what is drawn. The furniture tests
 * share one path, from enter to dress to presses in list_decoration and then btn_save. Others
 * cover a hero who moves in, swaps and leaves, and the sign of a task from offer to reward. The
 * tests use one game at file level, and each gives the player the furniture, currency or heroes it
 * needs.
 */
import { expect, test, vi } from "vitest";
import { gain } from "../../../../server/rules/gain.ts";
import { countQuestEvent } from "../../../../server/rules/quests.ts";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { StatType } from "../../../config/StatType.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import { input } from "../../../engine/Input.ts";
import type { Node } from "../../../engine/Node.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import { HomeCabin } from "../../../model/home/HomeCabin.ts";
import { CabinType } from "../../../model/home/homeTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { GuideFinishType, TaskState, TaskType } from "../../../model/quest/questTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { Game } from "../../testing/game.ts";
import type { CarrierHomeDormitoryView } from "./CarrierHomeDormitoryCtrl.ts";

const { CarrierHomeDormitoryListCtrl, CarrierHomeDormitoryInfoCtrl } = UI.UICtrlEnum;
const Chair = 2010002;

const game = new Game();

const dormitories = () => Object.entries(game.player.home.getCabinAndSoltByType(CabinType.Dormitory));

/**
 * The list is filled some time after the view opens, so it waits for a first entry before it
 * settles the rest.
 */
async function enter() {
  const view = await game.open(CarrierHomeDormitoryListCtrl, [CabinType.Dormitory]);
  await vi.waitFor(() => expect(view.list_dormitory.length).toBeGreaterThan(0));
  await game.settle();
  return view;
}

/** The room in the middle, in dress mode. */
async function dress(view: any): Promise<CarrierHomeDormitoryView> {
  view.btn_dress.emit("click", {});
  // Runs the game's clock 400 ahead before the room is taken from the box, so nothing here waits
  // in real time.
  clock.run(400);
  return view.box1.childAt(0);
}

/**
 * Goes through the real input at the centre of the node, so unlike an emitted click it also
 * depends on where the node lies on the stage.
 */
const press = (node: Node) => {
  const { x, y } = node.toStage(node.width / 2, node.height / 2);
  input.down(x, y);
  input.up(x, y);
};

const groundOf = (room: CarrierHomeDormitoryView): Node => room.box_groundDecoration;

test("what is under the finger moves with it, and stands there after the save", async () => {
  game.player.homeDecorate.add(Chair, 2);
  const room = await dress(await enter());
  // The same list serves two steps: after a press on cell 1, cell 0 is the one that puts up the
  // chair.
  press(room.list_decoration.cellAt(1));
  press(room.list_decoration.cellAt(0));
  const chair = groundOf(room).childAt(0)!;
  // A point 20 in from the corner of the chair is both the grip of the finger and the mark by
  // which the movement is measured.
  const from = chair.toStage(20, 20);
  input.down(from.x, from.y);
  input.move(from.x - 300, from.y - 100);
  const to = chair.toStage(20, 20);
  // Places snap to steps of 20, so each axis may be off by nearly 20, together about 28 at most.
  // That is why the limit is 30 and not 0.
  expect(Math.hypot(to.x - from.x + 300, to.y - from.y + 100)).toBeLessThan(30);
  input.up(from.x - 300, from.y - 100);
  const { x, y } = chair;
  room.btn_save.emit("click", {} as never);
  await game.settle();
  const [, cabin] = dormitories()[0];
  // The saved place must be the one the node had before the save, not merely one close to it.
  expect(Object.values(cabin.rooms.room[1].decorate[1])).toMatchObject([{ id: Chair, x, y, scaleX: 1 }]);
  expect([room.box_decoration.visible, game.player.homeDecorate.bag]).toEqual([false, { [Chair]: 1 }]);
});

test("what the player lacks he has made in the room itself, and can put it up at once", async () => {
  // Gives exactly the price of one chair, and no chair.
  gain(game.player, DBC.homeDecrate.need(Chair).cost);
  const room = await dress(await enter());
  press(room.list_decoration.cellAt(1));
  // Has to listen before the press, since the press raises the question. Running yes stands for
  // the player's consent.
  E.once(Evt.UI_CONFIRM, game, (_question, yes) => yes?.run());
  press(room.list_decoration.cellAt(0));
  await game.settle();
  press(room.list_decoration.cellAt(0));
  // The chair stands in the room and is still counted in the bag, because the bag changes with the
  // save and not with the placing.
  expect([game.player.homeDecorate.bag, groundOf(room).childCount]).toEqual([{ [Chair]: 1 }, 1]);
});

test("a refused save leaves his work in the player's hands", async () => {
  game.player.homeDecorate.add(Chair);
  const room = await dress(await enter());
  press(room.list_decoration.cellAt(1));
  press(room.list_decoration.cellAt(0));
  // Takes the chair away behind the screen's back, so that the save asks for more than the player
  // owns.
  game.player.homeDecorate.del(Chair);
  room.btn_save.emit("click", {} as never);
  await game.settle();
  // One message to the player, dress mode still open and the chair still standing: he can try
  // again without doing the work anew.
  expect([game.told.mock.calls.length, room.box_decoration.visible, groundOf(room).childCount]).toEqual([1, true, 1]);
  game.player.homeDecorate.add(Chair);
  room.btn_save.emit("click", {} as never);
  await game.settle();
  // A count that falls to zero leaves no entry in the bag, hence the empty object.
  expect([room.box_decoration.visible, game.player.homeDecorate.bag]).toEqual([false, {}]);
});

test("a hero is stronger at home, and swaps with who lives where he moves in", async () => {
  const { home, hero } = game.player;
  hero.addHero(2, 1, HeroSexEnum.None);
  const [first, second] = Object.values(hero.heros);
  // Builds two dormitories by hand, one with the cid of each hero as its npcId, and moves the uid
  // counter on so that each gets a key of its own.
  const keys = [first, second].map(({ cid }) => {
    const { uid } = Object.assign(home, { uid: home.uid + 1 });
    home.cabins[uid] = Object.assign(new HomeCabin(CabinType.Dormitory, 1), { npcId: cid });
    return uid;
  });
  const cabins = keys.map((key) => home.cabins[key]);
  const view = await game.open(CarrierHomeDormitoryInfoCtrl, [{ cabin: cabins[0], pos: keys[0] }]);
  const offered = () => view.list_heroList.array.map(({ heroUid }: { heroUid: number }) => heroUid);
  const health = () => first.getPropertys()[StatType.HEALTH_MAX];
  const before = health();
  // The list puts the second hero before the first, which is why cell 1 below means the first.
  expect(offered()).toEqual([second.uid, first.uid]);

  view.list_heroList.cellAt(1).btn_liveIn.emit("click", {});
  await game.settle();
  // Whoever lives here is no longer offered, and his maximum health has risen.
  expect([cabins[0].heroUid, offered(), health() > before]).toEqual([first.uid, [second.uid], true]);
  // The label shows the new total and the gain. With 100 before and 120 now it would end in +20.
  expect(view.lab_liveHeroAttr3.text).toBe(`${health()}（入住+${health() - before}）`);

  // Settles the second hero in the other cabin through the model, so the next click meets a hero
  // who already has a home.
  home.intoDormitory(second.uid, keys[1]);
  view.list_heroList.cellAt(0).btn_liveIn.emit("click", {});
  // One settle is not relied on for the swap; four rounds leave time for calls that follow one
  // another.
  for (let calls = 4; calls > 0; calls--) await game.settle();
  expect(cabins.map(({ heroUid }) => heroUid)).toEqual([second.uid, first.uid]);

  view.btn_leave.emit("click", {});
  await game.settle();
  // A heroUid of -1 marks an empty cabin.
  expect([cabins[0].heroUid, view.box_liveHeroInfo.visible]).toEqual([-1, false]);
});

test("furniture asks for something, and thanks for it", async () => {
  game.player.homeDecorate.add(Chair);
  const view = await enter();
  const room = await dress(view);
  press(room.list_decoration.cellAt(1));
  press(room.list_decoration.cellAt(0));
  room.btn_save.emit("click", {} as never);
  await game.settle();
  // Looks the sign up afresh at each use, since it may have been replaced or be gone after a step.
  const sign = () => groundOf(room).childAt(0)!.childByName<Image>("task");
  expect(sign()?.skin).toContain("huangwen");
  sign()!.emit("click", {} as never);
  expect(view.box_taskConfirm.visible).toBe(true);
  view.btn_sure.emit("click", {});
  await game.settle();
  expect([view.box_taskConfirm.visible, sign()?.skin]).toEqual([false, "res/carrier/huiwen.png"]);

  // Feeds the counters that the accepted task looks at, without playing a fight.
  countQuestEvent(game.player, GuideFinishType.Instance);
  countQuestEvent(game.player, GuideFinishType.KillMonster, 0, 15);
  room.control.resetAllGuide();
  expect(sign()?.skin).toBe("res/carrier/tan.png");
  const { suitTask } = game.player.guide;
  // The task is still Received although its sign already says "tan": that picture came from
  // checkCanComplete, not from the stored state.
  const [key] = Object.entries(suitTask).find(([, { state }]) => state === TaskState.Received)!;
  const money = game.player.item.getCurrency(CurrencyType.Money);
  await NetMgr.inst.rpc.guide.completeDecrateTask(TaskType.Suit, Number(key));
  room.control.resetAllGuide();
  // With the task completed its sign is gone, and the reward shows as more money than before.
  expect([sign(), game.player.item.getCurrency(CurrencyType.Money) > money]).toEqual([undefined, true]);
});
