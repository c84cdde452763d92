/*
 * Opens screens inside the hosts that carry them and checks that together they show no trouble
 * that none of them shows alone. A table names the combinations, `open` builds each screen through
 * the UI framework, and `markTrouble` inspects the finished tree. Two more tests compare areas in
 * the harbour, for the touch stick and for the chest. All of them work on one shared stage, so
 * size and leftovers pass from test to test unless they are set or cleared.
 */
import { Rectangle } from "pixi.js";
import { beforeAll, expect, test, vi } from "vitest";
import { markTrouble } from "../../dev/markTrouble.ts";
import { GG } from "../../src/common/GameGlobal.ts";
import { UI } from "../../src/common/names/UI.ts";
import { RV } from "../../src/common/RV.ts";
import { classNamed } from "../../src/engine/ClassRegistry.ts";
import type { View } from "../../src/engine/controls/View.ts";
import { Node } from "../../src/engine/Node.ts";
import { stage } from "../../src/engine/Stage.ts";
import { loadScenePack } from "../../src/engine/scene/scenePack.ts";
import "../../src/start/sceneScripts.ts";
import { BaseUiCtrl } from "../../src/ui/BaseUiCtrl.ts";
import "../../src/ui/resui/root.ts";
import { UiCtrl } from "../../src/ui/UiCtrl.ts";

// Scenes are drawn one by one, but players see them together.

const { FULL, NONE } = UI.MainEm;

/**
 * Into which box of its host a screen opens, its layer, by which the framework sizes it, and what of the host it takes the
 * place of.
 */
type Part = [box: string, scene: string, layer: string, hides?: string];

/**
 * The order matters: the chest test picks the right and the bottom bar by their position.
 */
const bars: Part[] = [
  ["box_top", "index/TopBar", NONE],
  ["box_left", "index/LeftBar", NONE],
  ["box_right", "index/RightBar", NONE],
  ["box_bottom", "index/BottomBar", NONE],
];
/**
 * Makes a row of its own for each page, as pages take turns in one box: two login pages give two
 * rows, never both at once.
 */
const pages = (host: string, box: string, ...scenes: string[]): [host: string, ...parts: Part[]][] =>
  scenes.map((scene) => [host, [box, scene, FULL]]);

/**
 * Each row is one trial: the host, then the parts that are open in it at the same time. An empty
 * box name puts the part beside the host instead of inside it.
 */
const together: [host: string, ...parts: Part[]][] = [
  ["index/Index", ...bars],
  // The touch layouts lie below the harbour's bars.
  ...["85", "1", "TestPlan17_2"].map((layout): [string, ...Part[]] => [
    "index/Index",
    ...bars,
    ["", `handcontrol/HandControl${layout}`, FULL],
  ]),
  ...pages("login/LoginMain", "box_uiContainer", "login/LoginAccount", "login/LoginEnter"),
  ...pages(
    "guide/Experienced",
    "box_uiContainer",
    ...["DailyInfos", "Achieves", "NoviceTask", "HeroTask", "AdventureInfos", "CarrierHome"].map(
      (page) => `guide/Experienced${page}`,
    ),
  ),
  ...pages("guide/GuideMain", "box_uiContainer", "guide/GuideTask", "guide/GuideReward", "guide/FunctionOpen"),
  ["equip/EquipIdentify", ["box_gem", "equip/GemMosaic", NONE, "box_identify"]],
  ...pages(
    "wing/WingMain",
    "box_uiContainer",
    "wing/WingRefine",
    "wing/WingGodhead",
    "wing/WingGem",
    "wing/WingGemFuse",
  ),
  ...pages("ride/RideMain", "box_uiContainer", "ride/RideInfo", "ride/RideStar", "ride/RideMaster", "ride/RideSkin"),
  ...pages("hero/RoleMain", "box_uiContainer", "bag/Bag", "hero/SkillMain"),
];

/** By the shape of the screen: desktop, phone, tablet. */
const sizes = [
  [1440, 720],
  [1559, 720],
  [1440, 1080],
];

beforeAll(async () => {
  RV.UI = UiCtrl;
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(console, "warn").mockImplementation(() => {});
  await loadScenePack();
  // Vitest calls the returned function after the last test, which gives the console its voice
  // back.
  return () => void vi.restoreAllMocks();
});

/**
 * Turns "index/TopBar" into the class name "ui.resui.Interface.index.TopBarUI" and opens it
 * through a controller made for this call, so that the framework sizes it by the given layer as in
 * the game. The parent needs its size beforehand.
 */
function open(scene: string, layer: string, parent: Node): View {
  const view = classNamed<View>(`ui.resui.Interface.${scene.replaceAll("/", ".")}UI`);
  // A misspelt row in the table ends here instead of passing unseen.
  if (!view) throw new Error(`There is no scene ${scene}`);
  class Shown extends BaseUiCtrl {
    override uienum = layer;
    override get viewClass() {
      return view;
    }
  }
  const ctrl = new Shown();
  ctrl.open(parent);
  // Read without waiting, so the view has to be there as soon as `open` returns.
  return ctrl.view!;
}

test.each(sizes)("at %i x %i screens leave those beside them alone, and stay on the stage", (width, height) => {
  stage.size(width, height);
  // Kept in step with the stage, since code that asks GG for the screen would otherwise lay out
  // for another size.
  Object.assign(GG, { screenWidth: width, screenHeight: height });
  // Builds one combination on a fresh root, collects its troubles and clears the stage. Without
  // parts it judges a screen on its own.
  const troubleIn = (host: string, parts: Part[]) => {
    const root = stage.addChild(new Node()).size(width, height);
    const view = open(host, FULL, root);
    for (const [box, scene, layer, hides] of parts) {
      // Used by `equip/EquipIdentify`, where `box_identify` makes room for the gems.
      if (hides) view.node<Node>(hides)!.visible = false;
      open(scene, layer, box ? view.node<Node>(box)! : root);
    }
    // Has to come before the stage is cleared, while the nodes still stand.
    const trouble = markTrouble(root);
    stage.destroyChildren();
    return trouble;
  };
  const found = together.flatMap(([host, ...parts]) => {
    // What the host and each part show by themselves. Parts are opened here as full screens,
    // whatever their layer is in the table.
    const alone = new Set([...troubleIn(host, []), ...parts.flatMap(([, scene]) => troubleIn(scene, []))]);
    const new_ = troubleIn(host, parts).filter((trouble) => !alone.has(trouble));
    return new_.map((trouble) => `${host} with ${parts.map(([, scene]) => scene).join(", ")}: ${trouble}`);
  });
  // Compared as a whole, so one failure lists every combination that went wrong.
  expect(found).toEqual([]);
});

// Uses the stage as the tests before left it; in a full run that is 1440 x 1080.
test.each(["85", "1", "TestPlan17_2"])("in the harbour nothing lies on the stick of touch layout %s", (layout) => {
  const root = stage.addChild(new Node()).size(stage.width, stage.height);
  const hub = open("index/Index", FULL, root);
  const shown = bars.map(([box, scene, layer]) => open(scene, layer, hub.node<Node>(box)!));
  const hands = open(`handcontrol/HandControl${layout}`, FULL, root);
  // The layouts don't all name their stick alike, so the second name stands in when the first
  // isn't found.
  const stick = areaOf(hands.node<Node>("perfab_moveRockBar") ?? hands.node<Node>("img_rockBarArea")!);
  // Only nodes that take touches themselves count. A bar's container that lets them through may
  // lie over the stick.
  const pressed = shown.flatMap((bar) => [...within(bar)]).filter((node) => node.mouseEnabled && !node.mouseThrough);
  const covering = pressed.filter((node) => node.isSeen && stick.intersects(areaOf(node)));
  expect(covering.map(({ name }) => name)).toEqual([]);
});

test.each(sizes)("at %i x %i nothing lies on the chest of idle rewards", (width, height) => {
  stage.size(width, height);
  const hub = open("index/Index", FULL, stage.addChild(new Node()).size(width, height));
  const [, , right, bottom] = bars.map(([box, scene, layer]) => open(scene, layer, hub.node<Node>(box)!));
  const chest = areaOf(bottom.node<Node>("btn_hangUp")!);
  const buttons = ["btn_bag", "btn_skill", "btn_pet"];
  expect(buttons.filter((name) => chest.intersects(areaOf(right.node<Node>(name)!)))).toEqual([]);
});

/**
 * Yields the node itself first, then everything beneath it, depth first.
 */
function* within(node: Node): Generator<Node> {
  yield node;
  for (let i = 0; i < node.childCount; i++) yield* within(node.childAt(i)!);
}

/**
 * The node's place on the stage, from two opposite corners. This holds as long as nothing on the
 * way up is turned or mirrored.
 */
function areaOf(node: Node): Rectangle {
  const [from, to] = [node.toStage(0, 0), node.toStage(node.width, node.height)];
  return new Rectangle(from.x, from.y, to.x - from.x, to.y - from.y);
}
