/*
 * Plays through the arena's panels with a simulated game and server world. The tests open panels
 * by their ids, emit clicks on their members, let pending work settle and then read labels and
 * visibility. Some prepare the server's side directly with game.world.call, to skip the panels
 * that aren't being tested. Where loading takes an unknown time, vi.waitFor repeats a step until
 * its expectation holds.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { standingOf } from "../../../server/people/seasons.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { setRandomSource } from "../../common/random.ts";
import { stage } from "../../engine/Stage.ts";
import { EquipPos } from "../../model/equip/EquipPos.ts";
import type { OtherPlayer } from "../../net/answers.ts";
import { UiCtrl } from "../../ui/UiCtrl.ts";
import { OtherHeroMgr } from "../../world/actor/OtherHeroMgr.ts";
import { current } from "../../world/current.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { PkType } from "../../world/SwitchWorldEvent.ts";
import { WorldType } from "../../world/WorldType.ts";
import { winRate } from "../people/standing.ts";
import { Game } from "../testing/game.ts";
import { agoText } from "./ArenaRecordItemView.ts";

const { ArenaMainCtrl, ArenaSelectHeroCtrl, ArenaBattleCtrl, ArenaRankCtrl, ArenaRecordCtrl } = UI.UICtrlEnum;

const WEAPON = 21101;

const game = new Game();

// Level 8 is what the label "8级" and the level of the rival are compared with further down.
beforeEach(() => {
  current.type = WorldType.RezirevaroMainCity;
  game.player.hero.main.level = 8;
});
// Takes back what tests change for the whole module: the type of the world, and the source of
// chance that the first test fixes.
afterEach(() => {
  current.type = WorldType.None;
  setRandomSource();
});

async function open(id: string = ArenaMainCtrl) {
  const view = await game.open(id);
  await game.settle();
  return view;
}
/**
 * Handlers may ask for the target or call stop(), so the event carries both. It settles three
 * times because one answer can set off further work.
 */
async function press(view: any, member: string) {
  view[member].emit("click", { target: view[member], stop() {} });
  for (let i = 0; i < 3; i++) await game.settle();
}

/** Nobody fights before he has seen his team, which takes a while to load. */
const pressUntil = (view: any, isAnswered: () => boolean) =>
  vi.waitFor(async () => {
    // The press is part of what is repeated, so the button may be clicked several times before the
    // answer is the expected one. A failing expect makes waitFor try again, for up to 4 seconds.
    await press(view, "btn_beginFight");
    expect(isAnswered()).toBe(true);
  }, 4000);

test("two teams are set up, and then a fight goes as the server has decided", async () => {
  const view = await open();
  // The order counts. The missing attacking team is complained of first; the defending one comes
  // up after the first round has saved an attack.
  for (const [tab, refusal] of [
    [0, "请设置进攻队伍"],
    [1, "请设置防守队伍"],
  ] as const) {
    await pressUntil(view, () => game.told.mock.lastCall?.[0] === refusal);
    view.tab.selectedIndex = tab;
    await press(view, "box2");
    const choice = await game.see(ArenaSelectHeroCtrl);
    const [card] = choice.list_hero.cells;
    card.emit("click", { type: "click", currentTarget: card });
    await press(choice, "btn_sure");
    expect(game.view(ArenaSelectHeroCtrl)).toBeFalsy();
  }
  // The hero stands in place 1 although box2 was pressed, since the choice fills the first free
  // place and not the one that opened it.
  expect([view.lab_lv1.text, view.img_fight1.visible, view.img_fight2.visible]).toEqual(["8级", true, false]);

  const everybody = Object.values(game.world.people.shared.cards);
  // Taken before the match, so that the panel is compared with the standings as they were then.
  const rates = new Map(everybody.map((card) => [card.name, winRate(standingOf(card))]));
  // Replaced by a mock, so that the test sees the arguments without the world really being
  // switched.
  const switchToPk = vi.spyOn(WorldMgr.inst, "switchToPk").mockReturnValue();
  // With chance fixed at 0 the run is repeatable.
  setRandomSource(() => 0);
  await pressUntil(view, () => !game.view(ArenaMainCtrl));
  const battle = await game.see(ArenaBattleCtrl);
  await game.settle();
  const rival = battle.lab_otherName.text;
  // The duel is already in the server's records while the battle panel is still showing the rival.
  expect(game.world.people.card(1001)!.arena.duels[0].defendName).toBe(rival);
  // This fight isn't given away.
  expect([battle.otherHeroHead1.visible, battle.lab_otherWinRate.text]).toEqual([true, rates.get(rival)]);
  // The panel takes its time before it leads into the fight; these rounds let that time pass.
  for (let i = 0; i < 70; i++) await game.settle();
  expect(switchToPk).toHaveBeenCalledWith(PkType.Arena, [1], expect.anything(), true, []);
  switchToPk.mockRestore();

  // The one who was beaten comes back, and chance is on his side too.
  const main = await open();
  game.world.meetNeighbours();
  await press(main, "btn_record");
  // One win from the player's own attack, one defeat from the rival's return.
  expect([main.lab_winCount.text, main.lab_loseCount.text]).toEqual(["1", "1"]);
  const { list_record } = await game.see(ArenaRecordCtrl);
  // Each row becomes [attacked, won, name]. The same rival is expected twice: beaten when the
  // player attacked, victorious when he attacked himself.
  const seen = list_record.cells.map((row: any) => [row.img_atk.visible, row.img_win.visible, row.lab_name.text]);
  expect(seen).toContainEqual([true, true, rival]);
  expect(seen).toContainEqual([false, false, rival]);
});

test("a player who is away is fought as he was, with what his heroes wear", () => {
  const { hero, item } = game.player;
  hero.main.equip.getSlot(EquipPos.Weapon).equip = item.create(WEAPON, 1);
  // The defending team, with its first place empty. The -1 must not turn into a hero, which is why
  // `more` is expected to be empty.
  game.world.call("Arena.setTeam", [[-1, 1], false]);
  const away = game.world.call("Arena.getOtherInfo", [game.player.pid]) as OtherPlayer;
  const [rival, ...more] = OtherHeroMgr.inst.getHerosByData(away);
  expect([rival.level, rival.name, more]).toEqual([8, hero.main.name, []]);
  expect(rival.equip.getSlot(EquipPos.Weapon).equip?.cid).toBe(WEAPON);
  expect(rival.getFightScore()).toBeGreaterThan(0);
  // No pet is in use here, and looking it up has to give undefined and not throw.
  expect(away.pet.pets[away.pet.usePet]).toBeUndefined();
});

test("an opponent who can't be found leads back to the arena", async () => {
  await open();
  // The arena is closed first, so that finding it open at the end shows that the battle panel has
  // led back to it.
  UiCtrl.close(ArenaMainCtrl);
  UiCtrl.open(ArenaBattleCtrl, stage, [{ attackTeam: [] } as never, 999, true]);
  await vi.waitFor(async () => {
    await game.settle();
    expect([!!game.view(ArenaBattleCtrl), !!game.view(ArenaMainCtrl)]).toEqual([false, true]);
  }, 4000);
});

test("a match that the server refuses leaves the fights as they were", async () => {
  // With both teams set, the button gets past the complaints about missing teams and asks for a
  // match.
  for (const isAttack of [true, false]) game.world.call("Arena.setTeam", [[1], isAttack]);
  const view = await open();
  const { people } = game.world;
  people.change({ cards: { 1001: people.card(1001)! } });
  // The second round shows that a refusal leaves the button working. Each refusal is told once,
  // and the count of fights stays at 10 after both.
  for (let times = 1; times <= 2; times++) {
    await pressUntil(view, () => game.told.mock.calls.length === times);
    expect(view.lab_fightCount.text).toBe("10");
  }
  expect(game.told).toHaveBeenLastCalledWith("云海里找不到这个人");
});

test("after a fight the arena waits for the harbour", async () => {
  // The panel is opened while the world is still that of a fight, and so has to stay hidden until
  // the event of the loaded city.
  current.type = WorldType.PK;
  const view = await open();
  expect(view.visible).toBe(false);
  current.type = WorldType.RezirevaroMainCity;
  E.event(Evt.UI_WORLD_LOADED, undefined, [current.type]);
  await game.settle();
  expect(view.visible).toBe(true);
});

test("the first three places have medals, the player's own row never has one", async () => {
  const main = await open();
  await press(main, "btn_rank");
  const { list_rankInfo, img_rank, lab_rank } = await game.see(ArenaRankCtrl);
  await game.settle();
  expect(list_rankInfo.cells.slice(0, 4).map((row: any) => [row.img_rank.visible, row.lab_rank.visible])).toEqual([
    ...[1, 2, 3].map(() => [true, false]),
    [false, true],
  ]);
  // The player has no place in the list, so his row shows words instead of a number or a medal.
  expect([img_rank.visible, lab_rank.text]).toEqual([false, "未上榜"]);
});

test("the ranking knows the player also when it is opened by itself", async () => {
  const { lab_name } = await game.open(ArenaRankCtrl);
  await game.settle();
  expect(lab_name.text).toBe(game.player.name);
});

// The cases lie on both sides of each limit. 60 seconds, 60 minutes and 24 hours still keep their
// unit; 3660 seconds are 61 minutes and therefore read as 1 hour.
test.each([
  [60, "60秒之前"],
  [61, "1分之前"],
  [3600, "60分之前"],
  [3660, "1小时之前"],
  [24 * 3600, "24小时之前"],
  [25 * 3600, "1天之前"],
])("a fight %i seconds ago", (seconds, text) => {
  expect(agoText(seconds * 1000)).toBe(text);
});
