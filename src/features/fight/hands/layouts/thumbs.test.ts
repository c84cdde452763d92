/*
 * Opens touch layouts in the test game and plays fingers and frames on them. The HandCtrlMgr
 * singleton that the layouts call is spied on, so key orders land in done and blows are counted
 * instead of moving a hero. Some orders come with the touch itself and others with a frame, which
 * the tests step by hand. Further tests follow a new skill to its button and watch when the layout
 * is hidden.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../../common/E.ts";
import { Guide } from "../../../../common/names/Guide.ts";
import { Rezirevaro } from "../../../../common/names/Rezirevaro.ts";
import { SkillShowType } from "../../../../common/names/Skill.ts";
import { UI } from "../../../../common/names/UI.ts";
import { RV } from "../../../../common/RV.ts";
import { clock } from "../../../../engine/Clock.ts";
import { input } from "../../../../engine/Input.ts";
import type { Node } from "../../../../engine/Node.ts";
import { stage } from "../../../../engine/Stage.ts";
import { UiCtrl } from "../../../../ui/UiCtrl.ts";
import { ActorComps } from "../../../../world/actor/ActorComps.ts";
import { current } from "../../../../world/current.ts";
import { GridTypes } from "../../../../world/map/GridTypes.ts";
import { WorldType } from "../../../../world/WorldType.ts";
import { Game } from "../../../testing/game.ts";
import { HandCtrlMgr, KeyBoardEnum } from "../HandCtrlMgr.ts";

const { HandControl85Ctrl, HandControlTestPlan17_2Ctrl, HandControl1Ctrl, HandControl5Ctrl } = UI.UICtrlEnum;
const [Left, Right] = [0, 1];

const game = new Game();
const hand = HandCtrlMgr.inst;
let done: KeyBoardEnum[];
let blows: number;

beforeEach(() => {
  done = [];
  blows = 0;
  const kinematic = { dashing: false, jumpCount: 0 };
  const hero = {
    setFacing: () => {},
    level: { getGridCollisionType: () => GridTypes.Block },
    // Other slots stay empty, so swipe() finds no battle unit and skips the check whether its
    // state forbids moving.
    getComp: ({ type }: { type: number }) => (type === ActorComps.Kinematic ? kinematic : undefined),
  };
  const unit = { state: { checkStateCantMove: () => false }, stat: { get: () => 0 }, allSkillData: {} };
  current.type = WorldType.Rezirevaro;
  current.world = { actors: [], getMainHeroActor: () => undefined, mode: { battleShared: {} } } as never;
  const is = (name: string, value: unknown) => vi.spyOn(hand, name as never, "get").mockReturnValue(value as never);
  is("handlerActor", hero);
  is("handlerUnit", unit);
  is("isCanHandler", true);
  // In a paused world the layout's update would stop before its moves and keys.
  is("isWorldPause", false);
  is("isShowAttakBtn", true);
  vi.spyOn(hand, "getHandFuncStateByEm").mockReturnValue(true);
  vi.spyOn(hand, "getNormalSkillCids").mockReturnValue([]);
  vi.spyOn(hand, "faceEnemy").mockReturnValue();
  vi.spyOn(hand, "onKeyDown").mockImplementation((key) => void done.push(key));
  for (const blow of ["slashToPlayNormalAttack", "playNormalAttack"] as const) {
    vi.spyOn(hand, blow).mockImplementation(() => {
      blows++;
      // False ends strike() before it holds the walk for 500 ms; a held walk would give no
      // MoveRight in the three frames that are counted later.
      return false as never;
    });
  }
  return () => {
    vi.restoreAllMocks();
    current.world = undefined;
    input.reset();
  };
});

const frames = (count: number) => {
  for (let i = 0; i < count; i++) clock.step(16);
};
const middleOf = (node: Node) => node.toStage(node.width / 2, node.height / 2);
/**
 * A spot without a button, for layouts where a tap on free ground strikes and a swipe up jumps.
 */
const free = () => ({ x: stage.width * 0.6, y: stage.height * 0.5 });

/** The right thumb comes down, may slide, and lifts. */
function thumb({ x, y }: { x: number; y: number }, up = 0) {
  input.down(x, y, Right);
  if (up) input.move(x, y - up, Right);
  input.up(x, y - up, Right);
  frames(1);
}

test.each([
  [HandControl85Ctrl, "", ""],
  [HandControlTestPlan17_2Ctrl, "btn_attack", "btn_jump"],
  [HandControl1Ctrl, "btn_attack", "btn_jump"],
  [HandControl5Ctrl, "", ""],
])("two thumbs walk, strike and jump at the same time in %s", async (id, attack, jump) => {
  const view = await game.open(id);
  const { x, y } = middleOf(view.perfab_moveRockBar);
  input.down(x, y, Left);
  input.move(x + 60, y, Left);
  // The joystick gives its first order with the move itself, before a frame has passed; the touch
  // in its middle gave none.
  expect(done).toEqual([KeyBoardEnum.MoveRight]);
  thumb(attack ? middleOf(view[attack]) : free());
  expect(blows).toBe(1);
  if (jump) thumb(middleOf(view[jump]));
  else thumb(free(), 80);
  // The frame inside thumb() also walks the hero on, so the jumps are picked out of done instead
  // of comparing the whole list.
  expect([blows, done.filter((key) => key === KeyBoardEnum.Jump).length]).toEqual([1, 1]);
  done.length = 0;
  frames(3);
  expect(done).toEqual(Array(3).fill(KeyBoardEnum.MoveRight));
  input.up(x + 60, y, Left);
  done.length = 0;
  frames(3);
  expect(done).toEqual([]);
});

test("a thumb that stays on the joystick while the world changes leads the hero on", async () => {
  const { x, y } = middleOf((await game.open(HandControl85Ctrl)).perfab_moveRockBar);
  input.down(x, y, Left);
  // The finger stays down while its view closes, so the new joystick has to take it over from a
  // move, without a new touch.
  UiCtrl.close(HandControl85Ctrl);
  await game.open(HandControl85Ctrl);
  const walk = () => {
    done.length = 0;
    // First the middle, which gives no direction, then 60 to the right: together they make a
    // single order.
    for (const way of [0, 60]) input.move(x + way, y, Left);
    return [...done];
  };
  expect(walk()).toEqual([KeyBoardEnum.MoveRight]);
  input.up(x + 60, y, Left);
  expect(walk()).toEqual([]);
});

test("a new skill flies to its button, and its lesson follows the first of all", async () => {
  const [first, second] = [308011, 308021];
  // A skill that is not in this list has no button, and the layout would just refresh, without a
  // flight or a lesson.
  vi.spyOn(hand, "getNormalSkillCids").mockReturnValue([first, second]);
  await game.open(HandControl85Ctrl);
  const teach = vi.fn();
  E.on(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, teach, teach);
  const learn = (skill: number) => {
    E.event(Rezirevaro.Evt.SKILL_ICON_FLY_TO_TARGET_POINT, null, [SkillShowType.SKill, skill, { x: 0, y: 0 }]);
    // 40 frames of 16 ms make 640 ms, enough for the flight of 500 ms to land.
    frames(40);
  };
  // The second skill goes first, to show that a landing alone opens no lesson.
  learn(second);
  expect(teach).not.toHaveBeenCalled();
  learn(first);
  E.off(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, teach, teach);
  expect(teach.mock.calls).toEqual([[20501]]);
});

test("the buttons make way while a new companion asks for a tap, and come back with the next world", async () => {
  const layout = await game.open(HandControl85Ctrl);
  expect(layout.visible).toBe(true);
  await game.open(UI.UICtrlEnum.AcquireHeroHandCtrl);
  expect(layout.visible).toBe(false);
  RV.UI.close(HandControl85Ctrl);
  // Being hidden must not outlast the closed layout, so the view is taken anew from this opening.
  expect((await game.open(HandControl85Ctrl)).visible).toBe(true);
});

test("the buttons make way at home while those of the ship are shown", async () => {
  const layout = await game.open(HandControl85Ctrl);
  await game.open(UI.UICtrlEnum.ArkMainCtrl);
  await game.press(UI.UICtrlEnum.ArkMainCtrl, "img_setup");
  expect(layout.visible).toBe(false);
  await game.press(UI.UICtrlEnum.ArkMainCtrl, "btn_back");
  expect(layout.visible).toBe(true);
});
