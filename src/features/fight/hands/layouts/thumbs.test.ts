import { beforeEach, expect, test, vi } from "vitest";
import { UI } from "../../../../common/names/UI.ts";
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
    getComp: ({ type }: { type: number }) => (type === ActorComps.Kinematic ? kinematic : undefined),
  };
  const unit = { state: { checkStateCantMove: () => false }, stat: { get: () => 0 }, allSkillData: {} };
  current.type = WorldType.Rezirevaro;
  current.world = { actors: [], getMainHeroActor: () => undefined, mode: { battleShared: {} } } as never;
  const is = (name: string, value: unknown) => vi.spyOn(hand, name as never, "get").mockReturnValue(value as never);
  is("handlerActor", hero);
  is("handlerUnit", unit);
  is("isCanHandler", true);
  is("isWorldPause", false);
  is("isShowAttakBtn", true);
  vi.spyOn(hand, "getHandFuncStateByEm").mockReturnValue(true);
  vi.spyOn(hand, "getNormalSkillCids").mockReturnValue([]);
  vi.spyOn(hand, "faceEnemy").mockReturnValue();
  vi.spyOn(hand, "onKeyDown").mockImplementation((key) => void done.push(key));
  for (const blow of ["slashToPlayNormalAttack", "playNormalAttack"] as const) {
    vi.spyOn(hand, blow).mockImplementation(() => {
      blows++;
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
  expect(done).toEqual([KeyBoardEnum.MoveRight]);
  thumb(attack ? middleOf(view[attack]) : free());
  expect(blows).toBe(1);
  if (jump) thumb(middleOf(view[jump]));
  else thumb(free(), 80);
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
  UiCtrl.close(HandControl85Ctrl);
  await game.open(HandControl85Ctrl);
  const walk = () => {
    done.length = 0;
    for (const way of [0, 60]) input.move(x + way, y, Left);
    return [...done];
  };
  expect(walk()).toEqual([KeyBoardEnum.MoveRight]);
  input.up(x + 60, y, Left);
  expect(walk()).toEqual([]);
});
