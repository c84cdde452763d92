// Runs inside the open game, with its modules.
import { Container, Matrix, Mesh, Sprite } from "pixi.js";
import { PowerType } from "../../src/battle/unit/PowerType.ts";
import { DBC } from "../../src/config/DBC.ts";
import { StatModType } from "../../src/config/StatModType.ts";
import { StatType } from "../../src/config/StatType.ts";
import { clock } from "../../src/engine/Clock.ts";
import { renderer } from "../../src/engine/draw/renderer.ts";
import { clientPlayer } from "../../src/model/player/rootPlayer.ts";
import type { InstanceBattleComp } from "../../src/modes/chapter/InstanceBattleComp.ts";
import { BattleUnitSlot, BrainSlot } from "../../src/world/actor/slots.ts";
import { current } from "../../src/world/current.ts";
import { WorldMgr } from "../../src/world/flow/WorldMgr.ts";
import { Port, SpawnPoint } from "../../src/world/map/records.ts";
import { WorldType } from "../../src/world/WorldType.ts";

/**
 * Game time of one frame, about 16.7 ms. The clock is stepped by this amount as fast as the
 * computer can, without waiting for it to pass.
 */
const FRAME_MS = 1000 / 60;
const HEROES = 5;
const MONSTERS = 30;
const GROUPS = [101, 201, 301];
const HEALTH = 1e9;
/** A switch that takes longer has failed. */
const MOST_FRAMES = 3000;
const ROUNDS = 12;
const FRAMES = 20;

/** To let files arrive. */
const pause = () => new Promise((resolve) => setTimeout(resolve, 0));

/**
 * Gives way to the browser in every tenth frame, beginning with the first, or files and timers
 * would get no turn while the frames run.
 */
async function run(frames: number) {
  for (let i = 0; i < frames; i++) {
    clock.step(FRAME_MS);
    if (i % 10 === 0) await pause();
  }
}

// ---- from world to world

const isThere = (type: WorldType) =>
  current.type === type && !current.world!.pause && !inspect.screens().some((id) => /Loading|loadChapter/.test(id));

/** Goes to the first stage or to the harbour. Answers the milliseconds that the page itself has worked meanwhile. */
export async function go(type: WorldType.Rezirevaro | WorldType.RezirevaroMainCity): Promise<number> {
  if (type === WorldType.RezirevaroMainCity) WorldMgr.inst.switchToMainCity();
  else WorldMgr.inst.switchToRezirevaroChapter(1, 0, true, [clientPlayer()!.hero.main!.uid]);
  let work = 0;
  // Takes at least one step even if the page is in such a world already: the old world could
  // otherwise be mistaken for the one just asked for. The limit of 3000 frames is 50 seconds of
  // game time.
  for (let frame = 0; frame === 0 || !isThere(type); frame++) {
    if (frame > MOST_FRAMES) throw new Error(`no way into a world of kind ${type}`);
    const start = performance.now();
    clock.step(FRAME_MS);
    // Sums up the steps alone. Time spent in the pauses, waiting for files, isn't the page's own
    // work.
    work += performance.now() - start;
    if (frame % 5 === 0) await pause();
  }
  return work;
}

/**
 * The cast reaches a list that the declared type of the texture system doesn't offer here.
 */
export const texturesHeld = (): number =>
  (renderer!.texture as unknown as { managedTextures: unknown[] }).managedTextures.length;

// ---- a crowded fight

/** Everybody is in view, thinks for himself and never falls. */
export async function crowd() {
  // Expects a stage as the current world, with a hero in focus. Heroes and monsters are placed
  // relative to that hero.
  const world = current.world!;
  const fight = (world.mode as InstanceBattleComp).battleShared;
  const { x, y } = fight.focusHero!;
  const { hero } = clientPlayer()!;
  const vocations = DBC.heroVocation.keys().slice(0, HEROES);
  for (const vocation of vocations) {
    // A hero whom the player already owns isn't added a second time.
    if (Object.values(hero.heros).some(({ cid }) => cid === vocation)) continue;
    fight.spawnPlayerHero(hero.addHero(vocation, 10, 1), new Port(1, x, y));
  }
  // Gathered anew at each call, since spawning changes the world's actors. Actors without a battle
  // unit are left out.
  const units = () => world.actors.flatMap((actor) => actor.getComp(BattleUnitSlot)?.unit ?? []);
  // Monsters come in groups, so the last one may go beyond 35 units. That is why the real number
  // is returned.
  for (let i = 0; units().length < HEROES + MONSTERS; i++) {
    // Spreads the groups from 200 to under 900 to the right of the hero, 90 apart. The eighth
    // stands at 830, and the ninth wraps round to 220.
    const at = x + 200 + ((i * 90) % 700);
    const spawner = new SpawnPoint(0, at, y, world.level.getLandPlatform(at, y), 0, -1, 0);
    fight.spawnMonsters(spawner, GROUPS[i % GROUPS.length]);
  }
  // The maximum is raised and worked out before health is set to the same amount, so that the
  // current value doesn't exceed its maximum.
  for (const unit of units()) {
    unit.stat.mod(StatType.HEALTH_MAX, StatModType.TotalValue, HEALTH);
    unit.updateStats();
    unit.power.set(PowerType.HEALTH, HEALTH);
  }
  for (const actor of world.actors) actor.enableComp(BrainSlot, true);
  // Five seconds of game time for the fight to get going before anything is measured.
  await run(300);
  return units().length;
}

/** The middle one of many frames, without drawing. */
export async function frameTime(frames: number): Promise<number> {
  const times: number[] = [];
  for (let i = 0; i < frames; i++) {
    const start = performance.now();
    clock.step(FRAME_MS);
    times.push(performance.now() - start);
    if (i % 10 === 0) await pause();
  }
  // The comparison is needed because sort would otherwise order numbers as text. Of 600 frames
  // this takes the one at index 300.
  return times.sort((a, b) => a - b)[frames >> 1];
}

// ---- drawing, against the same sprites without anything around them

interface Shown {
  view: Sprite | Mesh;
  matrix: Matrix;
}

/**
 * Walks parents before children, the order in which they are painted. An invisible node hides its
 * whole branch. The matrix is cloned because the node goes on moving while the copies need the
 * position of this moment.
 */
function* shownIn(node: Container): Generator<Shown> {
  if (!node.visible || node.alpha === 0) return;
  if (node instanceof Sprite || node instanceof Mesh) yield { view: node, matrix: node.worldTransform.clone() };
  for (const child of node.children) yield* shownIn(child as Container);
}

/**
 * Shares texture and geometry with the original, so that both pictures give the graphics card the
 * same material.
 */
const copyOf = ({ view }: Shown) => {
  const { texture, tint, blendMode } = view;
  if (view instanceof Mesh) return new Mesh({ geometry: view.geometry, texture: texture!, tint, blendMode });
  return new Sprite({ texture: texture!, anchor: view.anchor.x, tint, blendMode });
};

/** Milliseconds of `work` alone, in the middle of so many frames. */
function timeOf(frames: number, prepare: () => void, work: (frame: number) => void): number {
  let sum = 0;
  for (let i = 0; i < frames; i++) {
    prepare();
    const start = performance.now();
    work(i);
    sum += performance.now() - start;
  }
  return sum / frames;
}

/** Milliseconds of a drawn frame of the world, and of the same picture in plain PixiJS. */
export async function drawing(): Promise<{ engine: number; pixi: number }> {
  const { lightRoot } = current.world!;
  const screen = new Container();
  // Adding the root to another container takes it out of its parent, which is therefore remembered
  // to put it back at the end.
  const { parent } = lightRoot;
  screen.addChild(lightRoot as unknown as Container);
  // One drawing brings the world transforms up to date before shownIn reads them.
  renderer!.render(screen);
  const shown = [...shownIn(lightRoot as unknown as Container)];
  const plain = new Container();
  const copies = shown.map((each) => plain.addChild(copyOf(each)));
  const moved = new Matrix();
  const rounds: [number[], number[]] = [[], []];
  const step = () => clock.step(FRAME_MS);
  // Both ways of drawing take turns in each round, so that a slow spell of the computer doesn't
  // fall on one of them alone.
  for (let round = 0; round < ROUNDS; round++) {
    const engine = timeOf(FRAMES, step, () => renderer!.render(screen));
    const pixi = timeOf(FRAMES, step, (frame) => {
      // Each copy shifts one pixel further per frame, so that PixiJS has transforms to update as
      // it does in the game. Starting from the stored matrix keeps the shifts from adding up.
      for (const [i, copy] of copies.entries()) copy.setFromMatrix(moved.copyFrom(shown[i].matrix).translate(frame, 0));
      renderer!.render(plain);
    });
    rounds[0].push(engine);
    rounds[1].push(pixi);
    await pause();
  }
  parent!.addChild(lightRoot);
  // Destroys the copies but not their textures, which the game still uses.
  plain.destroy({ children: true });
  // The fastest round is the one that other programs disturbed least.
  return { engine: Math.min(...rounds[0]), pixi: Math.min(...rounds[1]) };
}
