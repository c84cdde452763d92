/*
 * Checks in four touch layouts that the round buttons and the joystick are large enough for a
 * thumb, lie within the stage and don't overlap. Each layout is stretched over the stage and its
 * controls are reduced to discs in stage coordinates, which are then measured. The scene pack is
 * loaded before the first layout is built.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import "../../../../engine/controls/kinds.ts";
import "../../../../start/sceneScripts.ts";
import "../../../../ui/prop/HandRockBar.ts";
import { HeadlessHost } from "../../../../engine/HeadlessHost.ts";
import { setHost } from "../../../../engine/Host.ts";
import type { Node } from "../../../../engine/Node.ts";
import { stage } from "../../../../engine/Stage.ts";
import { loadScenePack } from "../../../../engine/scene/scenePack.ts";
import {
  HandControl1UI,
  HandControl5UI,
  HandControl85UI,
  HandControlTestPlan17_2UI,
} from "../../../../ui/resui/Interface/handcontrol.ts";

/** A small phone that lies across, in units of the page. */
const PHONE_HEIGHT = 390;
const THUMB = 44;

const ACTS = /^btn_(attack|jump|slide|skill\d|triggerSkill\d)$/;

beforeAll(() => loadScenePack());
beforeEach(() => {
  setHost(new HeadlessHost());
  return () => stage.destroyChildren();
});

/** Centre and radius of a round button. */
function discOf(button: Node) {
  const { x, y } = button.toStage(button.width / 2, button.height / 2);
  return { name: button.name, x, y, radius: button.width / 2 };
}

const layouts = { HandControl85UI, HandControlTestPlan17_2UI, HandControl1UI, HandControl5UI };

test.each(Object.entries(layouts))("each button has room for a thumb in %s", (_name, Layout) => {
  const view = stage.addChild(new Layout());
  view.size(stage.width, stage.height);
  const { handBox, perfab_moveRockBar: joystick } = view;
  const discs = (handBox.children as Node[]).filter(({ name }) => ACTS.test(name)).map(discOf);
  // Without this a renamed button would slip through the filter, and the loop would pass with too
  // little to check.
  expect(discs.length).toBeGreaterThan(5);
  for (const disc of [...discs, discOf(joystick)]) {
    const { name, x, y, radius } = disc;
    // Scales the diameter from the stage to the phone: on a stage 780 high a radius of 44 gives 88
    // * 390 / 780 = 44, which just passes.
    expect((radius * 2 * PHONE_HEIGHT) / stage.height, name).toBeGreaterThanOrEqual(THUMB);
    expect([x - radius >= 0, y - radius >= 0, x + radius <= stage.width, y + radius <= stage.height], name).toEqual(
      Array(4).fill(true),
    );
    for (const other of discs) {
      // Free space between two rims: centres 100 apart with radii 44 and 50 leave 6. The joystick
      // is not among discs, so it meets the buttons through the outer loop.
      const gap = Math.hypot(x - other.x, y - other.y) - radius - other.radius;
      if (other !== disc) expect(gap, `${name} and ${other.name}`).toBeGreaterThan(0);
    }
  }
});
