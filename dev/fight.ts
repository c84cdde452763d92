// Any skill, buff, trap, projectile or monster on level ground: ?kind=trap&id=501&seed=1&map=1108&hero=8. A choice in the
// list begins the fight anew; the same seed gives the same fight. The hero is steered by the keys that hands.ts names.
import { DBC } from "../src/config/DBC.ts";
import { clock } from "../src/engine/Clock.ts";
import { loader } from "../src/engine/Loader.ts";
import { Player } from "../src/model/player/Player.ts";
import { Picker } from "./Picker.ts";
import { heroOf, prepareWorlds } from "./prepare.ts";
import { Trial, vocationOf } from "./trial.ts";

await prepareWorlds();
// No time passes while a file is on its way, or a fight would depend on how soon its pictures come.
const { step } = clock;
clock.step = (ms) => {
  if (!loader.isBusy) step.call(clock, ms);
};

const asked = new URLSearchParams(location.search);
const player = new Player();

const kinds = {
  skill: { title: "技能", ids: DBC.skill.keys(), name: (id: number) => DBC.skillClient.get(id)?.name },
  buff: { title: "状态", ids: DBC.buff.keys(), name: (id: number) => DBC.buff.need(id).buffIcon },
  trap: { title: "陷阱", ids: DBC.trap.keys(), name: (id: number) => DBC.skin.get(DBC.trap.need(id).skin)?.file },
  projectile: { title: "弹丸", ids: DBC.projectile.keys(), name: (id: number) => DBC.projectile.need(id).flyVFX },
  monster: { title: "怪物", ids: DBC.monster.keys(), name: (id: number) => DBC.monster.need(id).name },
};
type Kind = keyof typeof kinds;

let trial: Trial;

async function begin() {
  const { kind, id } = picker;
  const seed = Number(seedField.text) || 1;
  const hasMind = trial?.hasMind;
  const vocation = (kind === "skill" && vocationOf(id)) || Number(asked.get("hero") ?? 8);
  trial = await Trial.begin(Number(asked.get("map") ?? 1108), seed, heroOf(player, vocation));
  trial.hasMind = hasMind ?? asked.has("mind");
  trial[kind](id);
  const now = { ...Object.fromEntries(asked), kind, id: `${id}`, seed: `${seed}` };
  history.replaceState(null, "", `?${new URLSearchParams(now)}`);
}

const first = [(asked.get("kind") ?? "monster") as Kind, Number(asked.get("id") ?? 20101)] as const;
const picker = new Picker<Kind, number>(kinds, ...first, 2, () => void begin());
const seedField = picker.number(asked.get("seed") ?? "1");
picker.button("重来", () => void begin());
picker.toggle(["自动", "手动"], asked.has("mind"), (on) => {
  trial.hasMind = on;
});
picker.toggle(["慢放", "常速"], false, (on) => {
  clock.scale = on ? 0.2 : 1;
});
const hold = picker.toggle(["停住", "继续"], false, (on) => {
  clock.paused = on;
});
picker.button("一步", () => {
  clock.paused = false;
  clock.step(1000 / 60);
  hold(true);
});

await begin();
clock.everyFrame(picker, () => trial.update(clock.delta / 1000));
Object.assign(globalThis, {
  trial: () => trial,
  /** For trying things one after the other by script. */
  show: (which: Kind, row: number) => {
    picker.pick(which, row);
    return begin();
  },
});
