/*
 * Builds the registered screens one by one, then opens and closes one screen many times through
 * UiCtrl, and last sends a long run of red-dot events. The order matters: the root screen is
 * opened before the others. The clock is stepped by hand, so no real frame is waited for.
 */
import { readFileSync } from "node:fs";
import { updateRenderGroupTransforms } from "pixi.js";
import { classNamed } from "../src/engine/ClassRegistry.ts";
import { clock } from "../src/engine/Clock.ts";
import type { View } from "../src/engine/controls/View.ts";
import { stage } from "../src/engine/Stage.ts";
import { loadScenePack } from "../src/engine/scene/scenePack.ts";
import "../src/engine/controls/kinds.ts";
import { E } from "../src/common/E.ts";
import { Evt } from "../src/common/Evt.ts";
import { GG } from "../src/common/GameGlobal.ts";
import { RV } from "../src/common/RV.ts";
import { BaseUiCtrl } from "../src/ui/BaseUiCtrl.ts";
import { RedHitsMgr } from "../src/ui/red/RedHitsMgr.ts";
import { LoginEnterUI } from "../src/ui/resui/Interface/login.ts";
import { MainUI } from "../src/ui/resui/root.ts";
import { UiCtrl } from "../src/ui/UiCtrl.ts";
import "../src/start/sceneScripts.ts";
import { timeOf, usedHeap } from "./measure.ts";

const OPENINGS = 1000;
const CHANGES = 100_000;

@BaseUiCtrl.bindView(MainUI, "MainCtrl")
class RootCtrl extends BaseUiCtrl<MainUI, "MainCtrl"> {}

@BaseUiCtrl.bindView(LoginEnterUI, "ShopCtrl")
class ScreenCtrl extends BaseUiCtrl<LoginEnterUI> {}

function openAndClose(times: number) {
  for (let i = 0; i < times; i++) {
    UiCtrl.open(ScreenCtrl);
    clock.step(16);
    // What the renderer does in every frame, or it would hold all that has changed.
    updateRenderGroupTransforms(UiCtrl.getMain()!.view!.renderGroup, true);
    UiCtrl.close(ScreenCtrl);
  }
}

export default async function screens() {
  // The console stays silent from here on. The runner still prints, as it took its reference to
  // console.log before loading this module.
  console.debug = console.log = console.warn = () => {};
  await loadScenePack();
  const names = Object.keys(JSON.parse(readFileSync("data/scenes/contract.json", "utf8")));
  const times = names.flatMap((id) => {
    // The id "a/b" asks for "ui.resui.a.bUI". An id without a registered class gives an empty
    // list, which flatMap drops, so the count in the result is that of the screens really built.
    const viewClass = classNamed<View>(`ui.resui.${id.replaceAll("/", ".")}UI`);
    return viewClass ? timeOf(() => stage.addChild(new viewClass()).destroy()) : [];
  });

  RV.UI = UiCtrl;
  GG.Setting = {} as typeof GG.Setting;
  UiCtrl.open(RootCtrl, stage);
  // A first round outside the measurement, so that what is created once doesn't count as growth of
  // the heap.
  openAndClose(OPENINGS);
  const before = usedHeap();
  const opening = timeOf(() => openAndClose(OPENINGS)) / OPENINGS;
  const grown = usedHeap() - before;

  void RedHitsMgr.ins;
  const changes = timeOf(() => {
    // The state of each id changes over time: 6036 is set to true at i = 0, to false at 40 and 80,
    // and to true again at 120.
    for (let i = 0; i < CHANGES; i++) E.event(Evt.UI_RED_SET_STATE, stage, [6036 + (i % 40), i % 3 === 0]);
  });
  return [
    { name: `all ${times.length} screens built once`, value: times.reduce((sum, ms) => sum + ms, 0), unit: "ms" },
    { name: "the slowest of them", value: Math.max(...times), unit: "ms" },
    { name: "a screen opened and closed", value: opening, unit: "ms" },
    { name: `heap after ${OPENINGS} openings`, value: grown, unit: "KB more" },
    { name: "a red dot changed", value: (changes * 1000) / CHANGES, unit: "µs" },
  ];
}
