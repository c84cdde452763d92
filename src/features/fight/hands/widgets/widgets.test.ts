/*
 * Tests three of the hand widgets through real input events and the engine clock rather than by
 * calling their handlers. Widgets are built in code with the child names they look up, put on the
 * stage, then touched while time is moved on by hand. Stage, input and mocks are shared, so the
 * hooks reset them around each test.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useRows } from "../../../../config/testing/rows.ts";
import { clock } from "../../../../engine/Clock.ts";
import { Image } from "../../../../engine/controls/Image.ts";
import { Label } from "../../../../engine/controls/Label.ts";
import { input } from "../../../../engine/Input.ts";
import { Node } from "../../../../engine/Node.ts";
import { stage } from "../../../../engine/Stage.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";
import { HandMoveArea } from "./HandMoveArea.ts";
import { HandSkillBtn, SkillBtnStyle } from "./HandSkillBtn.ts";
import { SlideHandLeftRightBtn } from "./SlideHandLeftRightBtn.ts";

const [Thumb, Other] = [0, 1];
/**
 * Turns a count of frames at 60 a second into milliseconds: 3 frames are 50 ms.
 */
const frames = (count: number) => clock.run((count * 1000) / 60);

/**
 * The widgets find their parts by name, so the name stands in for a laid-out scene.
 */
function named<T extends Node>(parent: Node, node: T, name: string): T {
  node.name = name;
  return parent.addChild(node);
}

beforeAll(() => void stage.size(600, 600));
beforeEach(() => {
  // The spies sit on the one shared `HandCtrlMgr.inst` and would otherwise last into the next
  // test.
  vi.restoreAllMocks();
  return useRows({ skillClient: [] });
});
afterEach(() => {
  stage.destroyChildren();
  input.reset();
});

test("a knob presses the side that it is drawn to, and lets go wherever the finger lifts", () => {
  const slide = new SlideHandLeftRightBtn();
  for (const side of ["left", "right"]) {
    const button = named(slide, new Image(), `btn_${side}`);
    for (const light of ["Dim", "Bright"]) named(button, new Image(), `img_${side}${light}`);
  }
  const knob = named(slide, new Image().size(80, 80) as Image, "img_movePoint");
  slide.size(360, 150);
  slide.mouseEnabled = true;
  stage.addChild(slide);
  const heard: string[] = [];
  slide.leftDownFunc = () => void heard.push("left");
  slide.rightDownFunc = () => void heard.push("right");
  slide.leftCancelFunc = () => void heard.push("no left");
  const walk = vi.fn();
  slide.rightTouchFunc = walk;

  // The middle is at 180, so 185 lies within the 10 pixels of rest. Both sides are released there,
  // though only the left one is listened to for that.
  input.down(185, 75, Thumb);
  frames(2);
  expect(heard).toEqual(["no left"]);
  input.move(900, 75, Thumb);
  // The other finger points far left; if it were followed, the knob and the side would change.
  input.move(0, 75, Other);
  frames(3);
  // The pull of 720 is cut to 140, which puts the knob at 140 + 140 = 280. The held side is
  // reported once per frame.
  expect([heard.at(-1), knob.x, walk.mock.calls.length]).toEqual(["right", 280, 3]);
  // Lifted well below the track, which ends the hold all the same and stops the count at 3.
  input.up(550, 500, Thumb);
  frames(3);
  expect([heard.at(-1), knob.x, walk.mock.calls.length]).toEqual(["no left", 140, 3]);
});

test("an area tells the band of the finger that holds its knob", () => {
  const area = new HandMoveArea();
  area.size(300, 300);
  area.mouseEnabled = true;
  area.areaNum = 3;
  const knob = named(area, new Image().size(300, 300) as Image, "img_touchPoint");
  knob.mouseEnabled = true;
  stage.addChild(area);
  const bands = vi.fn();
  const stop = vi.fn();
  Object.assign(area, { rockHandlerFunc: bands, rockStopFunc: stop });
  input.down(10, 150, Thumb);
  // Two frames pass until the resting press is read and two more until its band is told.
  frames(5);
  expect(bands.mock.calls).toEqual([[1]]);
  // Outside the area, so this arrives through the stage; the knob returns to 300 / 2.
  input.up(500, 500, Thumb);
  expect([stop.mock.calls.length, knob.x]).toEqual([1, 150]);
});

test("a held button strikes at once and then every 13 frames; a skill waits for its cool-down", () => {
  const button = new HandSkillBtn();
  const text = named(button, new Label(), "lab_cd");
  named(button, new Node(), "sp_skillMask");
  stage.addChild(button.size(100, 100));
  // The stubs keep the shared manager from really fighting and count the calls instead.
  const blow = vi.spyOn(HandCtrlMgr.inst, "playNormalAttack").mockReturnValue();
  const cast = vi.spyOn(HandCtrlMgr.inst, "onPlaySkill").mockReturnValue(true);
  button.initSkillIcon(1, SkillBtnStyle.NAtk);
  input.down(50, 50, Thumb);
  expect(blow).toHaveBeenCalledOnce();
  frames(13);
  expect(blow).toHaveBeenCalledTimes(2);
  input.up(50, 50, Thumb);
  // Time enough for two more blows, had the repeat not been stopped.
  frames(30);
  expect(blow).toHaveBeenCalledTimes(2);

  // The same button changes its style here, so the blow handlers must have given way to the skill.
  button.initSkillIcon(5110, SkillBtnStyle.Skill);
  button.initCD(3000);
  // From 3000 the steps leave 2500, 1000, 800, 0 and 0. The press at 800 falls within the
  // cool-down and must not cast.
  const texts = [500, 1500, 200, 800, 16].map((ms) => {
    button.onUpdateSkillCD(ms);
    if (ms === 200) {
      input.down(50, 50, Thumb);
      input.up(50, 50, Thumb);
    }
    return text.text;
  });
  expect(texts).toEqual(["2s", "1s", "0.8s", "0.0s", ""]);
  expect(cast).not.toHaveBeenCalled();
  input.down(50, 50, Thumb);
  input.up(50, 50, Thumb);
  expect(cast).toHaveBeenCalledWith(5110);
});
