// Every way in which actors are made, every object that maps place and every effect, on level ground:
// ?kind=thing&id=AddHPAltar&map=1108. The hero is steered by the keys that hands.ts names or by clicks, and E uses what he
// stands at. Buttons show bodies, ways and states.
import { E } from "../src/common/E.ts";
import { Rezirevaro } from "../src/common/names/Rezirevaro.ts";
import { DBC } from "../src/config/DBC.ts";
import { clock } from "../src/engine/Clock.ts";
import { ItemMgr } from "../src/features/rewards/ItemMgr.ts";
import { LevelDifficulty } from "../src/model/chapters/storyTypes.ts";
import { InstanceBattleComp } from "../src/modes/chapter/InstanceBattleComp.ts";
import type { Actor } from "../src/world/actor/Actor.ts";
import { CameraType } from "../src/world/CameraType.ts";
import { current } from "../src/world/current.ts";
import { createMap } from "../src/world/flow/createMap.ts";
import { loadAmbient } from "../src/world/flow/light.ts";
import "../src/world/signs/comps.ts";
import { LevelDirectorComp } from "../src/world/LevelDirectorComp.ts";
import { makeMapObject, propertyNumber } from "../src/world/level/mapObjects.ts";
import { PressKey } from "../src/world/PressKey.ts";
import { SwitchWorldEvent } from "../src/world/SwitchWorldEvent.ts";
import { worldServices } from "../src/world/services.ts";
import { World } from "../src/world/World.ts";
import { WorldLayerType, WorldType } from "../src/world/WorldType.ts";
import { steer } from "./hands.ts";
import { Picker } from "./Picker.ts";
import { heroOf, prepareWorlds } from "./prepare.ts";
import { presets } from "./presets.ts";
import { serveHere } from "./serveHere.ts";
import { States } from "./states.ts";
import { objectsAt, things } from "./things.ts";
import { letMonstersComeAlone } from "./trial.ts";

/**
 * Used when the address names no map.
 */
const ARENA = 1108;
/** A map of a chapter where nobody waits. */
const EMPTY_STAGE = 101;
const STAGE = 1;
/**
 * How far to the right of the port the chosen subject is placed.
 */
const AHEAD = 360;
const DARK = "#303a52";

await prepareWorlds();
const { player, rpc } = await serveHere();
/**
 * The first hero is the one who enters the world and is steered; the second is handed to the
 * presets.
 */
const heroes = [8, 9].map((vocation) => heroOf(player, vocation));
await rpc.storyInstance.enterStoryInstance(LevelDifficulty.Easy, STAGE, STAGE);
void ItemMgr.ins;
letMonstersComeAlone();

const asked = new URLSearchParams(location.search);
const objects = things();
const EFFECTS = "../public/dynamic/datas/effect/";
/**
 * Only the keys of the glob are used, so no effect is loaded here. Vite needs a literal pattern,
 * which is why EFFECTS is not built into it. Slicing off folder and ending turns
 * ".../effect/ui/shengji.sk" into "ui/shengji".
 */
const effects = Object.keys(import.meta.glob("../public/dynamic/datas/effect/**/*.sk")).map((path) =>
  path.slice(EFFECTS.length, -".sk".length),
);
const kinds = {
  preset: { title: "角色", ids: Object.keys(presets), name: () => "" },
  thing: { title: "物件", ids: Object.keys(objects), name: () => "" },
  effect: { title: "特效", ids: effects, name: () => "" },
  expression: {
    title: "表情",
    ids: DBC.expression.keys().map(String),
    name: (id: string) => DBC.expression.need(Number(id)).icon,
  },
};
type Kind = keyof typeof kinds;

const use = new PressKey(69);
const states = new States();
/**
 * Kept outside the world because every restart makes a new one, and begin copies these switches
 * into it.
 */
const shown = { bodies: false, ways: false };
let hero: Actor;
/** What the hero stands at. */
let offered: { showTriggerEff?(): void; handBtnTrigger?(): void } | undefined;
E.on(Rezirevaro.Evt.SHOW_HAND_TRIGGER_BTN, states, (_: unknown, thing: typeof offered) => {
  offered = thing;
});
E.on(Rezirevaro.Evt.CLOSE_HAND_TRIGGER_BTN, states, () => {
  offered = undefined;
});

async function begin() {
  const { kind, id } = picker;
  const level = await createMap(Number(asked.get("map") ?? ARENA));
  // The port fixes both the entrance and the place of the subject, so a map without one cannot be
  // used here.
  const port = level.mapObjects.find(({ type }) => type === "Port")!;
  const at = { x: port.x + AHEAD, y: port.y };
  // Objects have to join the level before the World is built from it.
  if (kind === "thing")
    for (const object of objectsAt(objects[id], at)) level.mapObjects.push(makeMapObject(0, object));
  // The old world goes only once the new map has loaded, so the frame loop still has a world to
  // update during the wait.
  current.world?.destroy();

  const request = new SwitchWorldEvent();
  const director = new LevelDirectorComp(EMPTY_STAGE, LevelDifficulty.Easy);
  request.Rezirevaro(director, EMPTY_STAGE, propertyNumber(port, "id"), false, [heroes[0]]);
  const world = new World(level);
  Object.assign(current, { world, type: WorldType.Rezirevaro, request });
  const mode = new InstanceBattleComp(world, request);
  world.mode = mode;
  mode.begin();
  world.camera.cameraType = CameraType.HeroFocus;
  // Read after mode.begin(), and before the hand control, the light and the presets, which all
  // take this hero.
  hero = mode.battleShared.focusHero!;
  worldServices.handCtrl = { handlerActor: hero, handCtrlSwitches() {} };
  world.lightActor = hero;
  Object.assign(world.debugView, shown);

  for (const point of world.records.trapPoints) mode.battleShared.spawnTrap(point.id, point);
  if (kind === "preset") presets[id]({ fight: mode.battleShared, hero, heroUid: heroes[1], ...at });
  else if (kind === "effect") await show(world, id, at.x, at.y);
  else if (kind === "expression") world.expressionMgr.show(Number(id), hero.pos, hero.height);
  else if (id.startsWith("Light")) loadAmbient(world, DARK);
  // The old query is spread first, so a map given in the address survives while kind and id are
  // replaced. Reloading then brings back the same subject, and no step is added to the browser's
  // history.
  history.replaceState(null, "", `?${new URLSearchParams({ ...Object.fromEntries(asked), kind, id })}`);
}

/** Again and again. */
async function show(world: World, effect: string, x: number, y: number) {
  const template = await world.templetCache.load(`dynamic/datas/effect/${effect}.sk`);
  // Another subject may have been picked during loading, in which case this world no longer runs
  // and must not receive the effect.
  if (!template || !world.running) return;
  world.getRoot(WorldLayerType.TopSFX).addChild(template.build()).pos(x, y).play(0, true);
}

const first = [(asked.get("kind") ?? "preset") as Kind, asked.get("id") ?? "npcDefault"] as const;
const picker = new Picker<Kind, string>(kinds, ...first, 2, () => void begin());
// Sets the running world at once and remembers the choice for the next one.
picker.toggle(["身体", "身体 ✓"], false, (on) => {
  shown.bodies = current.world!.debugView.bodies = on;
});
picker.toggle(["路线", "路线 ✓"], false, (on) => {
  shown.ways = current.world!.debugView.ways = on;
});
picker.toggle(["状态", "状态 ✓"], false, (on) => {
  states.isOn = on;
});
picker.button("重来", () => void begin());
picker.toggle(["慢放", "常速"], false, (on) => {
  clock.scale = on ? 0.2 : 1;
});

// The first world and its hero must exist before the frame loop starts, since that uses both
// unchecked.
await begin();
clock.everyFrame(picker, () => {
  const world = current.world!;
  // The key is polled on every frame, even with nothing on offer. A thing that has showTriggerEff
  // gets that call, and handBtnTrigger is the fallback.
  if (use.tick().isPress) offered?.showTriggerEff ? offered.showTriggerEff() : offered?.handBtnTrigger?.();
  steer(hero);
  // Milliseconds become seconds, capped at a thirtieth: a frame of 200 ms moves the world by about
  // 0.033 s, not 0.2 s, so a stall causes no great leap.
  world.update(Math.min(clock.delta / 1000, 1 / 30));
  states.update(world);
});
Object.assign(globalThis, {
  show: (kind: Kind, id: string) => {
    picker.pick(kind, id);
    // Returning the promise lets a caller wait until the new world stands.
    return begin();
  },
  kinds,
});
