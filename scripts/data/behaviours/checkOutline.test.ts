/*
 * Runs checkOutline on small trees, one that it must accept and several with a fault each.
 */
import { expect, test } from "vitest";
import { checkOutline } from "./checkOutline.ts";

test("The build finds what the game would stumble over or pass by in a tree", () => {
  expect(checkOutline("sel:x\n  cond:检测自身血量:value=0.3,str=>\n  act:播放表情:ID=@sign")).toEqual([]);
  // Each row pairs an outline with a piece of the message it must bring; the outline is also the
  // label of a failed check.
  for (const [outline, fault] of [
    ["sel:x\n  act:nobody", "不存在节点方法   nobody"],
    ["sel:x\n  maybe:测试", "names no kind of node"],
    ["sel:x\n  act:播放表情:id=1", "has no argument id"],
    ["sel:x\n  act:播放表情:ID=smile", "ID is no text"],
    ["succ:x\n  act:测试\n  act:测试", "second child"],
    ["sel:x\n  not:y", "y needs a child"],
    ["act:测试\n  act:测试", "below a leaf"],
    ["sel:x\nsel:y", "one root"],
  ])
    expect(checkOutline(outline).join(), outline).toContain(fault);
});
