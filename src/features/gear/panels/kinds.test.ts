/*
 * Calls panel builders through the shared `builders` record with arguments like those of real
 * requests, and checks the blocks that come back. Ids are taken from the config tables, and one
 * Game supplies the player and the views for the whole file. The later tests fill AttributeTip and
 * AttrChangeTip directly, without a builder. Tests that listen on E use one mock as both owner and
 * handler, and take it off again with the same pair so that it doesn't hear later tests.
 */
import { expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Artifact, TipTitleDataType } from "../../../common/names/Artifact.ts";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { StatModType } from "../../../config/StatModType.ts";
import { StatType } from "../../../config/StatType.ts";
import { clock } from "../../../engine/Clock.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { Label } from "../../../engine/controls/Label.ts";
import { ArtifactParts } from "../../../model/artifacts/ArtifactParts.ts";
import { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { WingGem } from "../../../model/equip/WingGem.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { Game } from "../../testing/game.ts";
import { AttrChangeTip } from "./blocks/AttrChangeTip.ts";
import { AttributeTip, compareSpecs } from "./blocks/AttributeTip.ts";
import type { TipTitleView } from "./blocks/TipTitleView.ts";
import type { Panel, PanelButton } from "./panel.ts";
import { builders } from "./panel.ts";
import { SmallTipCtrl } from "./SmallTipCtrl.ts";

const game = new Game();

test("every kind of panel can be made, and has something to say", () => {
  // The first key of each table will do, so no particular id is needed.
  const [sword, artifact, part, gem] = [DBC.equip, DBC.artifacts, DBC.artifactsParts, DBC.wingGem].map(
    (table) => table.keys()[0],
  );
  const hero = game.player.hero.main;
  const own = Object.assign(new Artifacts(), { uid: 1, cid: artifact, star: 3 });
  // Each value is the argument list that is spread into the builder. Item and equipment builders
  // take a list of entries as their one argument, hence the double brackets.
  const args: Partial<Record<TipEm, unknown[]>> = {
    [TipEm.TEST]: [1],
    [TipEm.ArtifactsTip]: [own],
    [TipEm.ArtifactsSkillTip]: [own],
    [TipEm.ItemTip]: [[{ cid: sword }]],
    [TipEm.EquipTip]: [[{ cid: sword }]],
    [TipEm.ArtifactsGainTip]: [],
    [TipEm.WingGemTip]: [Object.assign(new WingGem(), { cid: gem })],
    [TipEm.ArtifactsPartTip]: [new ArtifactParts(1, part)],
    [TipEm.MasterTip]: [hero, 0],
    [TipEm.GainWayTip]: [1],
    [TipEm.WingGemGainWayTip]: ["晨露"],
    [TipEm.EquipStrengthAttachTip]: [hero.uid],
  };
  // Object.entries gives the enum's numeric keys as strings, so they are turned back into numbers
  // for the lookups. TipEm[...] then gives the kind's name for the failure message.
  for (const [kind, given] of Object.entries(args)) {
    const made = builders[Number(kind) as TipEm]!(...given);
    // A list means full panels, whose top and middle blocks are counted together; otherwise it is
    // a small panel with its params.
    const blocks = Array.isArray(made) ? made.flatMap(({ top = [], mid = [] }) => [...top, ...mid]) : made.params;
    expect(blocks?.length, TipEm[Number(kind)]).toBeGreaterThan(0);
    // Panel stacks may hold undefined in place of a view, and such places have no height to check.
    for (const block of blocks!) if (block) expect(block.height, TipEm[Number(kind)]).toBeGreaterThan(0);
  }
});

test("a small popup makes way for a whole screen", async () => {
  UiCtrl.load(SmallTipCtrl);
  E.event(Evt.UI_SMALL_TIP_SHOW, undefined, [TipEm.GainWayTip, [1]]);
  await game.see(UI.UICtrlEnum.SmallTipCtrl);
  await game.open(UI.UICtrlEnum.ShopMainCtrl);
  // Engine time is moved on by hand, so that whatever the opening of the shop has scheduled can
  // run before the popup is looked for.
  clock.run(1000);
  expect(game.view(UI.UICtrlEnum.SmallTipCtrl)).toBeFalsy();
});

test("an artifact can stand under a title and beside what it would replace", () => {
  const [cid] = DBC.artifacts.keys();
  // Both have the same cid and differ in level, 1 against 5, so the comparison is between equal
  // kinds of stats.
  const [weak, strong] = [1, 5].map((level) => Object.assign(new Artifacts(), { uid: level, cid, level }));
  const title = { title: "替换器魂", type: TipTitleDataType.artifact, isShowCompareBtn: true };
  const [panel] = builders[TipEm.ArtifactsTip]!(strong, undefined, title, 0, false, false, 0, true, weak) as Panel[];
  const head = panel.title as TipTitleView;
  const asked = vi.fn();
  E.on(Evt.UI_NEW_TIP_COMPARE_CLICK, asked, asked);
  // The click is emitted without a real touch, so the handler gets an object that can do no more
  // than stop().
  head.btn_compare.emit("click", { stop() {} } as never);
  E.off(Evt.UI_NEW_TIP_COMPARE_CLICK, asked, asked);
  expect([head.lab_name.text, head.btn_close.visible, asked.mock.calls]).toEqual(["替换器魂", false, [[1]]]);
  // The arrows are the Image children among the labels, and one is expected for each base stat of
  // the stronger artifact.
  const arrows = (panel.mid![0] as AttributeTip).panel_con.children.filter((part) => part instanceof Image);
  expect(arrows.length).toBe(strong.getBaseAtt().length);
});

test("an artifact of the bag is put on whoever is chosen for it", async () => {
  const { hero, artifacts } = game.player;
  const artifact = Object.assign(new Artifacts(), { uid: 31 });
  // Whether an artifact fits is asked of the artifact itself, so each candidate cid is written
  // into it before the question. When find stops, the artifact already carries a cid that fits
  // slot 1 of the main hero.
  artifact.cid = DBC.artifacts.keys().find((cid) => {
    artifact.cid = cid;
    return artifact.canEquipOnHeroSlot(hero.main, 1)[0];
  })!;
  artifacts.bagDict.set(artifact.uid, artifact);
  // The returned panels are dropped: the call is made so that the events below concern this
  // artifact in its bag form.
  builders[TipEm.ArtifactsTip]!(artifact, UI.TipBtnsEm.Bag);
  const column = vi.fn();
  E.on(Evt.UI_TIP_BTNS_REFRESH, column, column);
  const absorb = () => E.event(Artifact.Evt.OPEN_ABSORB_VIEW, undefined, [artifact]);
  // Asked before a hero is chosen, this must end in the notice to choose one. The same request is
  // repeated after the choice and then goes through.
  absorb();
  expect(game.told.mock.lastCall).toEqual(["请选择英雄！"]);
  // The same hero is chosen twice, yet the expected calls below hold a single list of names: the
  // second choice must not refresh the column again.
  for (let i = 0; i < 2; i++) E.event(Artifact.Evt.SELECT_HERO_UID, undefined, [hero.main.uid]);
  E.off(Evt.UI_TIP_BTNS_REFRESH, column, column);
  expect(column.mock.calls.map(([buttons]) => buttons.map(({ name }: PanelButton) => name))).toEqual([
    ["put_in", "absorb"],
  ]);
  absorb();
  // The artifact reaches the slot some time after the request, so the slot is polled instead of
  // read at once.
  await vi.waitFor(() => expect(hero.main.artifacts.getSlot(1).artifacts?.uid).toBe(artifact.uid));
});

test("each stat is compared with the worn one of its kind", () => {
  const of = (type: StatType, value: number) => ({ type, mod: StatModType.BaseValue, value });
  const { ATK, DEF, HEALTH_MAX } = StatType;
  const { UP, DOWN, NONE } = Artifact.TipCompare;
  // ATK has no worn counterpart and counts as UP, DEF falls from 40 to 32 and gives DOWN, and
  // HEALTH_MAX stays at 5 and gives NONE. The marks follow the order of the first list.
  const marks = compareSpecs([of(ATK, 1), of(DEF, 32), of(HEALTH_MAX, 5)], [of(DEF, 40), of(HEALTH_MAX, 5)]);
  expect(marks).toEqual([UP, DOWN, NONE]);
});

test("what a change brings is told stat by stat", () => {
  const block = new AttrChangeTip();
  const of = (type: StatType, value: number) => ({ type, mod: StatModType.BaseValue, value });
  const { ATK, DEF, HEALTH_MAX } = StatType;
  // ATK goes from 10 to 12 and gives "+2" in green; DEF stays at 5 and gives "0" in red.
  // HEALTH_MAX is missing from the second list and gets no line.
  block.refreshView("变化", [of(ATK, 10), of(DEF, 5), of(HEALTH_MAX, 1)], [of(ATK, 12), of(DEF, 5)]);
  const lines = block.panel_content.children.filter((part) => part instanceof Label);
  const { COLOR_GREEN, COLOR_RED } = GG.Setting;
  // Names and amounts alternate among the labels, so the odd positions are the amounts.
  expect(lines.map(({ text }) => text).filter((_, i) => i % 2)).toEqual(["+2", "0"]);
  expect(lines.map(({ color }) => color).filter((_, i) => i % 2)).toEqual([COLOR_GREEN, COLOR_RED]);
});

test("lines with markup may name their amounts, the next stage, and what they would become", () => {
  const block = new AttributeTip();
  const { COLOR_GREEN, COLOR_RED } = GG.Setting;
  // "攻击+12" is split at the plus into a name and an amount, while the line after "下阶段" is expected
  // in red. The second list holds what stands beside the first line.
  block.showHTML("套装", ["攻击+12", "下阶段", "防御"], ["攻击+20"], [Artifact.TipCompare.UP], true);
  const labels = block.panel_con.children.filter((part) => part instanceof Label);
  expect(labels.map(({ text }) => text)).toEqual(["攻击", "+12", "下阶段", "防御", "攻击+20"]);
  const [attack, amount, , defence, next] = labels;
  // The amount is aligned to the right, so its far edge must meet the container's width.
  expect([amount.color, amount.x + amount.width, defence.color]).toEqual([
    COLOR_GREEN,
    block.panel_con.width,
    COLOR_RED,
  ]);
  // The future value shares the row of the first line, at y 0, and starts to the right of its
  // name.
  expect([next.y, next.x > attack.textWidth, block.panel_con.height > defence.y]).toEqual([0, true, true]);
});
