// Any skill, buff, trap, projectile or monster on level ground: ?kind=trap&id=501&seed=1&map=1108&hero=8. A choice in the
// list begins the fight anew; the same seed gives the same fight. The hero is steered by the keys that hands.ts names.
import { skin } from "../data/theme/kit.ts";
import { color, looks } from "../data/theme/looks.ts";
import { registerAllLeafs } from "../src/ai/registerAllLeafs.ts";
import { initSkillAndBuffConfigs } from "../src/battle/rows/initSkillAndBuffConfigs.ts";
import { SkillConfig } from "../src/battle/rows/SkillConfig.ts";
import { GG } from "../src/common/GameGlobal.ts";
import { coLoad } from "../src/common/loadRes.ts";
import { RV } from "../src/common/RV.ts";
import { ConfigJsonCtrl } from "../src/config/ConfigJsonCtrl.ts";
import { DBC } from "../src/config/DBC.ts";
import { DBCConfig } from "../src/config/DBCConfig.ts";
import { clock } from "../src/engine/Clock.ts";
import { Box } from "../src/engine/controls/Box.ts";
import { Button } from "../src/engine/controls/Button.ts";
import { ComboBox } from "../src/engine/controls/ComboBox.ts";
import { Image } from "../src/engine/controls/Image.ts";
import { Label } from "../src/engine/controls/Label.ts";
import { List } from "../src/engine/controls/List.ts";
import { TextInput } from "../src/engine/controls/TextInput.ts";
import { Node } from "../src/engine/Node.ts";
import { stage } from "../src/engine/Stage.ts";
import { Player } from "../src/model/player/Player.ts";
import { setGlobalPlayer } from "../src/model/player/rootPlayer.ts";
import { TipMgr } from "../src/ui/tip/TipMgr.ts";
import "../src/modes/scripts/index.ts";
import { gamesetting } from "../data/settings/gamesetting.ts";
import { openPage } from "./open.ts";
import { put } from "./parts.ts";
import { Trial, vocationOf } from "./trial.ts";

await openPage(1440, (1440 * innerHeight) / innerWidth);
GG.Setting = gamesetting;
await ConfigJsonCtrl.asyncLoadJson();
DBCConfig.readTables();
GG.ResMeta = (await coLoad("dynamic/datas/json/res.meta", "json")) ?? {};
registerAllLeafs();
SkillConfig.regBuiltinTags();
initSkillAndBuffConfigs();
TipMgr.init();

const asked = new URLSearchParams(location.search);
const player = new Player();
setGlobalPlayer(player);
const heroOf = (vocation: number) =>
  Object.values(player.hero.heros).find(({ cid }) => cid === vocation)?.uid ??
  player.hero.addHero(vocation, 1, Number(DBC.heroVocation.need(vocation).sex));

// The map hangs in a node of the main screen.
const main = stage.addChild(new Node());
Object.assign(RV, { UI: { getMain: () => ({ view: { node: () => main } }), getClassByName: () => undefined } });

// ---- what there is to try

const kinds = {
  skill: { title: "技能", ids: DBC.skill.keys(), name: (id: number) => DBC.skillClient.get(id)?.name },
  buff: { title: "状态", ids: DBC.buff.keys(), name: (id: number) => DBC.buff.need(id).buffIcon },
  trap: { title: "陷阱", ids: DBC.trap.keys(), name: (id: number) => DBC.skin.get(DBC.trap.need(id).skin)?.file },
  projectile: { title: "弹丸", ids: DBC.projectile.keys(), name: (id: number) => DBC.projectile.need(id).flyVFX },
  monster: { title: "怪物", ids: DBC.monster.keys(), name: (id: number) => DBC.monster.need(id).name },
};
type Kind = keyof typeof kinds;
const names = Object.keys(kinds) as Kind[];

let trial: Trial;
let kind = (asked.get("kind") ?? "monster") as Kind;
let id = Number(asked.get("id") ?? 20101);

async function begin() {
  const seed = Number(seedField.text) || 1;
  const hasMind = trial?.hasMind;
  const vocation = (kind === "skill" && vocationOf(id)) || Number(asked.get("hero") ?? 8);
  trial = await Trial.begin(Number(asked.get("map") ?? 1108), seed, heroOf(vocation));
  trial.hasMind = hasMind ?? asked.has("mind");
  trial[kind](id);
  history.replaceState(
    null,
    "",
    `?${new URLSearchParams({ ...Object.fromEntries(asked), kind, id: `${id}`, seed: `${seed}` })}`,
  );
}

// ---- the panel

const WIDTH = 270;
const panel = put(stage, Box, { x: 10, y: 10, width: WIDTH, height: stage.height - 20, zIndex: 1 });
put(panel, Image, { ...skin("panelDark"), width: WIDTH, height: panel.height });

class Row extends Box {
  private readonly ground = put(this, Image, { ...skin("card"), width: WIDTH - 32, height: 36 });
  private readonly text = put(this, Label, { ...looks.label.light, fontSize: 17, x: 12, y: 7 });

  constructor() {
    super();
    this.size(WIDTH - 32, 36);
  }

  show(row: number) {
    const isChosen = row === id;
    this.text.text = `${row}  ${kinds[kind].name(row) ?? ""}`;
    Object.assign(this.ground, skin(isChosen ? "cardLight" : "card"));
    this.text.color = isChosen ? color.ink : color.ivory;
  }
}

const choice = put(panel, ComboBox, {
  ...{ ...looks.combo.drop, x: 16, y: 16, width: 104, height: 42, visibleNum: names.length, sizeGrid: "16,44,16,20" },
  ...{ labels: names.map((name) => kinds[name].title).join(), selectedIndex: names.indexOf(kind) },
});
const filter = put(panel, TextInput, {
  ...{ ...looks.input.field, fontSize: 17, prompt: "编号或名字", x: 126, y: 16, width: WIDTH - 142, height: 42 },
});
const list = put(panel, List, {
  ...{ x: 16, y: 68, width: WIDTH - 32, height: panel.height - 190, scroll: "y", spaceY: 3, selectEnable: true },
  itemRender: Row,
});
list.renderHandler = (row: Row, index) => row.show(list.array[index]);
list.selectHandler = (index) => {
  if (index < 0) return;
  id = list.array[index];
  list.refresh();
  void begin();
};
function fill() {
  const { ids, name } = kinds[kind];
  list.array = ids.filter((row) => `${row} ${name(row)}`.includes(filter.text));
}
choice.selectHandler = (index) => {
  kind = names[index];
  fill();
};
filter.on("input", fill);

const button = (text: string, column: number, row: number, press: () => void) => {
  const place = { x: 16 + column * 80, y: panel.height - 112 + row * 48, width: 76, height: 42 };
  const made = put(panel, Button, { ...looks.button.plain, labelSize: 18, label: text, ...place });
  made.on("click", press);
  return made;
};
const seedField = put(panel, TextInput, {
  ...{ ...looks.input.field, fontSize: 17, type: "number", text: asked.get("seed") ?? "1" },
  ...{ x: 16, y: panel.height - 112, width: 76, height: 42 },
});
button("重来", 1, 0, () => void begin());
const mind = button(asked.has("mind") ? "手动" : "自动", 2, 0, () => {
  trial.hasMind = !trial.hasMind;
  mind.label = trial.hasMind ? "手动" : "自动";
});
const slow = button("慢放", 0, 1, () => {
  clock.scale = clock.scale === 1 ? 0.2 : 1;
  slow.label = clock.scale === 1 ? "慢放" : "常速";
});
const hold = button("停住", 1, 1, () => {
  clock.paused = !clock.paused;
  hold.label = clock.paused ? "继续" : "停住";
});
button("一步", 2, 1, () => {
  clock.paused = false;
  clock.step(1000 / 60);
  clock.paused = true;
  hold.label = "继续";
});

fill();
await begin();
clock.everyFrame(panel, () => trial.update(clock.delta / 1000));
Object.assign(globalThis, {
  trial: () => trial,
  /** For trying things one after the other by script. */
  show: (which: Kind, row: number) => {
    [kind, id] = [which, row];
    choice.selectedIndex = names.indexOf(which);
    fill();
    return begin();
  },
});
