/*
 * Measures what a behaviour tree costs per frame, beside handmade minds for the same actors. The
 * tree is written as indented text, converted to OPML and parsed once, and every mind in the arena
 * then gets its own tree built from it. After a second of fighting and 600 frames of warming up,
 * single frames are timed, and another 600 show how much garbage they make.
 */
import { toOpml } from "../scripts/data/behaviours/toOpml.ts";
import { MonsterAI } from "../src/ai/handmade/minds.ts";
import type { MindHost } from "../src/ai/MindHost.ts";
import { Arena } from "../src/ai/testing/Arena.ts";
import { DAI } from "../src/ai/tree/DAI.ts";
import { host } from "../src/engine/Host.ts";
import { medianTime, usedHeap } from "./measure.ts";
import type { Measurement } from "./run.ts";

const MINDS = 100;
const FRAMES = 600;
const DT = 1 / 60;

/** Looks for a foe, finds it just out of reach and walks there: 10 nodes, all of which run. */
const branch = `
  succ:one
    seq:fight
      cond:查找仇恨目标
      act:设置怪物的战斗目标_距离:isMin=true
      sel:strike or walk
        cond:检测自身血量:value=0.1,str=>
        seq:strike
          cond:检测与战斗目标的距离_自定义XorY:value_x=5,value_y=60
          act:释放map技能
        act:移动到战斗目标附近`;

export default async function measure(): Promise<Measurement[]> {
  console.log = () => {};
  // Seven empty rows lie over a floor. With tiles of 60 pixels its top is at 420, the height at
  // which everyone is placed.
  const hall = [...Array(7).fill(".".repeat(200)), "#".repeat(200)].join("\n");
  const arena = await Arena.make(hall);
  // Five copies of the ten-node branch under one root make 51 nodes.
  const tree = host.parseXml(toOpml(`seq:all${branch.repeat(5)}`));
  for (let i = 0; i < MINDS; i++) arena.monster(20101, 300 + i * 100, 420);
  for (let i = 0; i < 6; i++) arena.hero(i + 1, 8, 500 + i * 2000, 420);
  // A real pause lets asynchronous work go on. The next line relies on every mind having its `ai`
  // by then.
  await new Promise((resolve) => setTimeout(resolve, 100));
  for (const { ai } of arena.minds) ai!.bt = DAI.createBTFromXML(tree);
  arena.run(1);

  const frame = () => {
    for (const mind of arena.minds) mind.update(DT);
  };
  for (let i = 0; i < FRAMES; i++) frame();
  const time = medianTime(FRAMES, frame);
  // `usedHeap` collects garbage first, so the reading below starts right after a collection. One
  // that falls within the 600 frames can make the difference negative, which is why the results
  // are cut off at zero.
  const before = usedHeap();
  const { heapUsed } = process.memoryUsage();
  for (let i = 0; i < FRAMES; i++) frame();
  const garbage = (process.memoryUsage().heapUsed - heapUsed) / 1024;

  const handmade = arena.minds.map(({ actor }) => new MonsterAI(actor as MindHost));
  const baseline = medianTime(FRAMES, () => {
    for (const mind of handmade) mind.tick(DT);
  });
  return [
    { name: `a frame of ${MINDS} minds with 51 nodes each, beside minds of code`, value: time, unit: "ms", baseline },
    { name: "garbage of such a frame", value: Math.max(0, garbage) / FRAMES, unit: "KB" },
    { name: "memory that stays after 10 seconds", value: Math.max(0, usedHeap() - before), unit: "KB" },
  ];
}
