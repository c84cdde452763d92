/*
 * Reads its choices from the address, opens a stage of the chosen size, builds the named view and
 * fills it. Unless the address gives a width, it also adds a form whose lists reload the page with
 * other choices. The page is opened before the view is made, and marks come last because they
 * measure the finished view.
 */
import { classNamed } from "../src/engine/ClassRegistry.ts";
import type { View } from "../src/engine/controls/View.ts";
import type { Node } from "../src/engine/Node.ts";
import { stage } from "../src/engine/Stage.ts";
import "../src/start/sceneScripts.ts";
import * as resui from "../src/ui/resui/root.ts";
import { markTrouble } from "./markTrouble.ts";
import { openPage } from "./open.ts";
import { fillSamples } from "./samples.ts";

// Any scene, on the stage of a desktop, a wide phone or a tablet, its lists filled with sample cells (`fill`).

const SAMPLES = 8;

function show(path: string, count: number): Node {
  // "Interface/login/LoginMain" becomes "ui.resui.Interface.login.LoginMainUI".
  const name = `ui.resui.${path.replaceAll("/", ".")}UI`;
  const viewClass = classNamed<View>(name);
  if (!viewClass) throw new Error(`No view is called ${name}`);
  const view = stage.addChild(new viewClass());
  fillSamples(view, count);
  // Centres the view only on an axis where it has no place of its own. A left of 0 counts as a
  // place, hence the test for undefined.
  if (view.left === undefined && view.centerX === undefined) view.centerX = 0;
  if (view.top === undefined && view.centerY === undefined) view.centerY = 0;
  return view;
}

/** Stage sizes by the shape of the screen. */
const shapes = { desktop: "1440x720", phone: "1559x720", tablet: "1440x1080" };

/** Choices beside the scene, for people. Links with a width show the scene alone. */
function offerChoices(query: URLSearchParams, paths: string[]) {
  // A form without a method sends its fields as a new query, so parameters without a list here,
  // such as `fill`, return to their defaults.
  const bar = document.createElement("form");
  Object.assign(bar.style, { position: "fixed", right: "8px", bottom: "8px", opacity: "0.85" });
  const choice = (name: string, options: [value: string, text: string][]) => {
    const select = document.createElement("select");
    select.name = name;
    // If no option matches the query, the browser shows the first, which for the shape is the
    // desktop, the default below too.
    select.append(...options.map(([value, text]) => new Option(text, value, false, query.get(name) === value)));
    select.onchange = () => bar.submit();
    bar.append(select);
  };
  choice(
    "scene",
    paths.map((path) => [path, path]),
  );
  choice(
    "shape",
    Object.entries(shapes).map(([name, size]) => [size, name]),
  );
  choice("marks", [
    ["", "as it is"],
    ["1", "mark overlaps"],
  ]);
  document.body.append(bar);
}

// Counts as a use of the import, which could otherwise be dropped as unused, and the module with
// it.
void resui;
/**
 * The address comes last and so replaces the default scene.
 */
const query = new URLSearchParams({
  scene: "Interface/login/LoginMain",
  ...Object.fromEntries(new URLSearchParams(location.search)),
});
const [width, height] = (query.get("shape") ?? shapes.desktop).split("x");
// A single side can be replaced: shape 1559x720 with width 800 gives 800 by 720.
await openPage(Number(query.get("width") ?? width), Number(query.get("height") ?? height));
stage.draw.rect(0, 0, stage.width, stage.height, "#1b4a55");
const path = query.get("scene")!;
if (!query.has("width")) {
  const scenes: object = await (await fetch("/resui/scenes.json")).json();
  // "resui/Interface/login/LoginMain.json" is listed as "Interface/login/LoginMain".
  offerChoices(
    query,
    Object.keys(scenes).map((file) => file.slice("resui/".length, -".json".length)),
  );
}
const view = show(path, Number(query.get("fill") ?? SAMPLES));
// The choice "as it is" sends an empty string, which counts as no.
if (query.get("marks")) console.log(markTrouble(view).join("\n"));
Object.assign(globalThis, { view, stage });
document.title = path;
