import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { FunOpen } from "../../../common/names/FunOpen.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { heroTables, newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { current } from "../../../world/current.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { FunJumpMgr } from "./FunJumpMgr.ts";
import { FunOpenMgr } from "./FunOpenMgr.ts";

const { NewFunctionOpenCtrl, RoleMainCtrl, loadChapterCtrl } = UI.UICtrlEnum;

/**
 * The order of `sort` differs from that of the ids: 41 is the next to look forward to, yet 40 is
 * announced first, since announcements follow the keys.
 */
const functions = [
  { id: 40, heroNum: 2, heroLevel: 20, sort: 2 },
  { id: 41, serverDay: 3, sort: 1 },
  { id: 42, sort: 3 },
];
/**
 * The index goes before the parsed parameters, so jump 1 passes 2, 3 and "abc". An index of -1 and
 * an empty text leave nothing, and null is passed.
 */
const jumps = [
  { id: 1, openUi: "BagCtrl", index: 2, params: "3,abc" },
  { id: 2, openUi: "BagCtrl", index: -1, params: "" },
  { id: 3, openUi: "BagCtrl", index: -1, funOpenId: 41 },
];
const texts: Record<string, string> = { server_day: "开服{0}天", role_num: "{0}角色", level: "级", open: "开启" };

const table = (rows: { id: number }[]) => ({
  keys: () => rows.map(({ id }) => id),
  get: (id: number) => rows.find((row) => row.id === id),
});

let open: Record<number, boolean>;
const opened = vi.fn();
const told = vi.fn();
/** Screens that are open, as the services ask. */
let shown: string[];

beforeAll(() => {
  Object.assign(DB, {
    FunctionOpenJson: table(functions),
    FunctionJumpJson: table(jumps),
    Lang_cnJson: { get: (key: string) => texts[key] && { content: texts[key] } },
  });
  const remove = installTables(heroTables);
  const player = newPlayer();
  open = player.functionOpen.open;
  // Set before `FunOpenMgr` is made, which notes the closed functions at that moment; 42 is
  // therefore never announced.
  open[42] = true;
  NetMgr.inst._client = { getPlayer: () => player } as never;
  void FunOpenMgr.ins;
  void FunJumpMgr.ins;
  E.on(Evt.TIP_NOTICE, told, told);
  return () => {
    remove();
    NetMgr.inst._client = undefined;
    for (const name of ["FunctionOpenJson", "FunctionJumpJson", "Lang_cnJson"]) delete (DB as any)[name];
    E.off(Evt.TIP_NOTICE, told, told);
  };
});

beforeEach(() => {
  shown = [];
  opened.mockClear();
  told.mockClear();
  RV.UI = {
    // `loadChapterCtrl` isn't asked about here, so another check in `announce` has to hold the
    // announcement back for it.
    judgeNOOtherFullUI: () => [NewFunctionOpenCtrl, RoleMainCtrl].every((id) => !shown.includes(id)),
    get: (id: string) => ({ isOpen: shown.includes(id) }),
    getClassByName: () => class {},
    open: (id: string, _: unknown, params: unknown) => {
      shown.push(id);
      opened(id, params);
    },
  } as never;
  return () => Object.assign(current, { type: WorldType.None });
});

test("a condition reads as what the player needs", () => {
  const label = (id: number) => E.get(FunOpen.Evt.FUNOPEN_GET_OPEN_CONDITION_LABEL, null, [id]);
  // 42 has no conditions and 99 has no row; both give an empty text.
  expect([40, 41, 42, 99].map(label)).toEqual(["2角色20级 ", "开服3天 ", "", ""]);
  expect(E.get(FunOpen.Evt.FUNOPEN_GET_NEXT_OPEN_ID, null)).toBe(41);
});

test("a jump opens its screen with its parameters, or says what the player lacks", () => {
  for (const id of [1, 2, 3]) E.event(FunJump.Evt.FUNCTION_JUMP, null, [[id]]);
  expect(opened.mock.calls).toEqual([
    ["BagCtrl", [2, 3, "abc"]],
    ["BagCtrl", null],
  ]);
  // Jump 3 needs function 41, which is still closed, so its condition is told and no screen opens.
  expect(told.mock.calls).toEqual([["开服3天 开启"]]);
});

test("new functions are announced one by one, in the harbour, and never over another screen", () => {
  // Stays set afterwards, and the tests above need both functions closed, so this one has to come
  // last.
  open[40] = open[41] = true;
  E.event(Role.Evt.HERO_LEVEL_UP_UPDATE, null, [Role.LevelUpType.LevelUp, 1]);
  // Outside the harbour `announce` opens nothing but arms itself again every 500 ms, so the later
  // runs need no new event.
  clock.run(2000);
  current.type = WorldType.RezirevaroMainCity;
  for (const other of [loadChapterCtrl, RoleMainCtrl]) {
    shown = [other];
    clock.run(2000);
  }
  expect(opened).not.toHaveBeenCalled();
  shown = [];
  clock.run(2000);
  // One call despite several looks in 2000 ms, because the open announcement itself blocks the
  // next.
  expect(opened.mock.calls).toEqual([[NewFunctionOpenCtrl, [40]]]);
  for (const id of [40, 41]) {
    FunOpenMgr.ins.announced(id);
    shown = [];
    clock.run(2000);
  }
  // Once 41 is struck off too, the last run finds nothing and adds no third call.
  expect(opened.mock.calls.map(([, [id]]) => id)).toEqual([40, 41]);
});
