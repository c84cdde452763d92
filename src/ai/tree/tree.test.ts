/*
 * Grows behaviour trees from short outlines and checks what they answer frame by frame, which
 * leaves they call and with what arguments. Leaves with fixed answers are registered once at load,
 * and each writes its calls into `calls`. `grow` turns an outline into a tree and `run` gives it
 * one frame; the record is emptied and the blackboard replaced before each test. Nodes and
 * triggers that wait for a promise are made directly, without an outline.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import "../../engine/headless.ts";
import { toOpml } from "../../../scripts/data/behaviours/toOpml.ts";
import { host } from "../../engine/Host.ts";
import { Blackboard } from "./Blackboard.ts";
import type { BTNode } from "./BTNode.ts";
import { BTStatus } from "./BTStatus.ts";
import { createPromiseTrigger } from "./createPromiseTrigger.ts";
import { DAI } from "./DAI.ts";
import { ArgType, FuncArg, FunctionDecl } from "./FunctionDecl.ts";
import { PromiseNode } from "./leafNodes.ts";

const { Success, Failure, Running, None } = BTStatus;

/** What the leaves were called with, in order. */
const calls: string[] = [];
let bb: Blackboard;

const args = [new FuncArg(ArgType.Number, "a", 0), new FuncArg(ArgType.String, "b", "")];
const answers: Record<string, BTStatus | undefined> = { yes: Success, no: Failure, busy: Running, silent: undefined };
for (const [name, answer] of Object.entries(answers)) {
  const leaf = (a: unknown, b: unknown) => {
    // The type is recorded beside the value, so that the number 7 and the text "7" differ.
    calls.push(`${name} ${typeof a} ${a} ${typeof b} ${b}`);
    return answer;
  };
  DAI.reg(new FunctionDecl(name, leaf, args));
}

beforeEach(() => {
  calls.length = 0;
  bb = new Blackboard({} as never);
});

const grow = (outline: string): BTNode => DAI.createBTFromXML(host.parseXml(toOpml(outline)));

/** One frame, as a brain runs it. */
function run(root: BTNode, dt = 1): BTStatus {
  root.clearLastResult();
  // A period counts down by `dt`, so by default each run is one second.
  bb.dt = dt;
  return root.execute(bb);
}

const names = () => calls.map((call) => call.split(" ")[0]).join(" ");

describe("A run", () => {
  test.each([
    ["seq:x", Success, ""],
    ["sel:x", Failure, ""],
    ["seq:x\n  act:yes\n  act:busy\n  act:yes", Running, "yes busy"],
    ["sel:x\n  act:no\n  act:busy\n  act:yes", Running, "no busy"],
    ["par_all:x\n  act:yes\n  act:no\n  act:yes", Failure, "yes no"],
    ["par_any:x\n  act:no\n  act:yes\n  act:no", Success, "no yes"],
    ["sel:x\n  act:silent\n  act:yes", None, "silent"],
    ["sel:x\n  cond:busy\n  cond:silent\n  cond:yes", Success, "busy silent yes"],
    ["not:x\n  act:yes", Failure, "yes"],
    ["not:x\n  act:busy", Running, "busy"],
    ["succ:x\n  act:no", Success, "no"],
  ])("%s", (outline, result, called) => {
    const root = grow(outline);
    // Nothing is remembered: the second run begins anew.
    expect([run(root), run(root)]).toEqual([result, result]);
    // A tree that calls no leaf gives a lone space here, hence the trim.
    expect(names()).toBe([called, called].join(" ").trim());
  });

  test("leaves no result on nodes that it doesn't reach", () => {
    const root = grow("sel:x\n  act:yes\n  seq:other\n    act:yes");
    run(root);
    const results: BTStatus[] = [];
    // `push` answers the new length, which is above 0, so the visit never stops early.
    root.visit((node) => results.push(node.lastResult) > 0);
    expect(results).toEqual([Success, Success, None, None]);
  });

  test("repeats a child so many times in the tree's life", () => {
    const root = grow("repeat:x:num=3\n  act:no");
    // The child's failure doesn't show: the node is busy while runs are left, then fails without
    // calling the child.
    expect(Array.from({ length: 5 }, () => run(root))).toEqual([Running, Running, Running, Failure, Failure]);
    expect(calls).toHaveLength(3);
    // Here `num` isn't the first option and doesn't count. The node's number is then NaN, which
    // never gets to 0.
    const endless = grow("repeat:x:other=1,num=3\n  act:no");
    for (let i = 0; i < 9; i++) expect(run(endless)).toBe(Running);
  });

  // With "1@wait" and a wait of 2 the time left goes 1 to 0 (open, now 2), 1 (shut), 0 (open). A
  // lead of 0 counts as none, so "0@wait" begins with the full 3 seconds. Without `cd` the gate
  // opens once, as there is no period to begin after that.
  test.each([
    ["cd=2", {}, "010101"],
    ["cd=0", {}, "111111"],
    ["cd=1@wait", { wait: "2" }, "101010"],
    ["cd=0@wait", { wait: 3 }, "001001"],
    ["cd=@wait", { wait: 3 }, "001001"],
    ["cd=@wait", {}, "111111"],
    ["other=2", {}, "100000"],
    ["cd=often", {}, "000000"],
  ])("opens the gate of period:x:%s with %o in the seconds %s", (option, values, open) => {
    for (const [key, value] of Object.entries(values)) bb.set(key, value);
    const root = grow(`period:x:${option}\n  act:yes`);
    // The expected text also sets the number of runs, one for each digit.
    expect(Array.from(open, () => Number(run(root) === Success)).join("")).toBe(open);
    expect(calls).toEqual([]);
  });

  test("waits for an answer that comes later", async () => {
    let settle = (_: BTStatus) => {};
    // `settle` is replaced as soon as the first run begins the work. A second beginning would
    // replace it again.
    const node = new PromiseNode("x", () => new Promise((resolve) => (settle = resolve)));
    expect([run(node), run(node)]).toEqual([Running, Running]);
    settle(Success);
    // The answer arrives some microtasks after `settle`. Polling does no harm: a run that comes
    // too early neither begins the work again nor loses the answer.
    await vi.waitFor(() => expect(run(node)).toBe(Success));
    // The answer was handed out once and dropped, so this run begins the work anew.
    expect(run(node)).toBe(Running);
  });
});

describe("An outline", () => {
  test("gives values the types that they are written in, and defaults to what it leaves out", () => {
    bb.set("@hp", 7);
    // Of two values for `a` the first one counts. The declared type converts nothing: `b` is a
    // String, yet arrives as a boolean or a number. A variable that isn't set gives undefined, not
    // the default.
    run(grow("seq:x\n  act:yes:a=007,b=true,a=8\n  act:yes:b=abc\n  act:yes:a=,b=@hp\n  act:yes:b=@none"));
    expect(calls).toEqual([
      "yes number 7 boolean true",
      "yes number 0 string abc",
      "yes number 0 number 7",
      "yes number 0 undefined undefined",
    ]);
  });

  test("sets variables in the order of their line", () => {
    expect(run(grow("@a=1,@b=@a,count=x"))).toBe(Success);
    expect([...bb]).toEqual([
      ["@a", 1],
      ["@b", 1],
      ["count", "x"],
    ]);
  });

  // These faults show while the tree is grown, before any run. A line that begins with a number is
  // refused like one of an unknown kind.
  test.each([
    ["what:x", "行为树的UML图错误"],
    ["5", "行为树的UML图错误"],
    ["seq", "no name"],
    ["act:nobody", "不存在节点方法   nobody"],
    ["act:yes:a=1,", "ends within an argument"],
    ["act:yes\n  act:yes", "can't have children"],
    ["not:x\n  act:yes\n  act:yes", "second child"],
    ["seq:x\n  succ:y", "needs a child"],
    ["", "without nodes"],
  ])("with a fault is refused: %s", (outline, message) => {
    expect(() => grow(outline)).toThrow(message);
  });

  test("that couldn't be loaded is refused", () => {
    expect(() => DAI.createBTFromXML(undefined)).toThrow("行为树名字不对");
  });
});

test("what takes a while isn't begun twice, and can be begun anew when it has failed", async () => {
  const told = vi.spyOn(console, "error").mockReturnValue();
  const work = vi.fn().mockRejectedValueOnce(new Error("lost")).mockResolvedValue(undefined);
  const begin = createPromiseTrigger(work);
  const first = begin(1);
  // Dropped, since the first call is still under way: `work` sees only 1 and 3.
  void begin(2);
  // The failure is reported on the console and doesn't reach the caller, or this line would throw.
  await first;
  await begin(3);
  expect([work.mock.calls, told.mock.calls]).toEqual([[[1], [3]], [["lost"]]]);
  told.mockRestore();
});
