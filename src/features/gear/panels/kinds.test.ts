import { expect, test } from "vitest";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { ArtifactParts } from "../../../model/artifacts/ArtifactParts.ts";
import { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { WingGem } from "../../../model/equip/WingGem.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { Game } from "../../testing/game.ts";
import { builders } from "./panel.ts";
import { SmallTipCtrl } from "./SmallTipCtrl.ts";

const game = new Game();

test("every kind of panel can be made, and has something to say", () => {
  const [sword, artifact, part, gem] = [DBC.equip, DBC.artifacts, DBC.artifactsParts, DBC.wingGem].map(
    (table) => table.keys()[0],
  );
  const hero = game.player.hero.main;
  const own = Object.assign(new Artifacts(), { uid: 1, cid: artifact, star: 3 });
  const args: Partial<Record<TipEm, unknown[]>> = {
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
  for (const [kind, given] of Object.entries(args)) {
    const made = builders[Number(kind) as TipEm]!(...given);
    const blocks = Array.isArray(made) ? made.flatMap(({ top = [], mid = [] }) => [...top, ...mid]) : made.params;
    expect(blocks?.length, TipEm[Number(kind)]).toBeGreaterThan(0);
    for (const block of blocks!) if (block) expect(block.height, TipEm[Number(kind)]).toBeGreaterThan(0);
  }
});

test("a small popup makes way for a whole screen", async () => {
  UiCtrl.load(SmallTipCtrl);
  E.event(Evt.UI_SMALL_TIP_SHOW, undefined, [TipEm.GainWayTip, [1]]);
  await game.see(UI.UICtrlEnum.SmallTipCtrl);
  await game.open(UI.UICtrlEnum.ShopMainCtrl);
  clock.run(1000);
  expect(game.view(UI.UICtrlEnum.SmallTipCtrl)).toBeFalsy();
});
