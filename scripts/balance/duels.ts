/*
 * Plays duels in the opened game, each with its winner decided beforehand, and checks that the
 * screen shows that result in time. Each round waits for the duel's world, then for the result,
 * then for the main city. Duels that went otherwise are printed as they come, and the spread of
 * durations at the end.
 */
import "../../src/engine/headless.ts";
import { neighbourInfo } from "../../server/rules/neighbours.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { Label } from "../../src/engine/controls/Label.ts";
import { stage } from "../../src/engine/Stage.ts";
import { getFightHigherHero } from "../../src/model/hero/getFightHigherHero.ts";
import { clientPlayer } from "../../src/model/player/rootPlayer.ts";
import { NetMgr } from "../../src/net/NetMgr.ts";
import { current } from "../../src/world/current.ts";
import { WorldMgr } from "../../src/world/flow/WorldMgr.ts";
import { PkType } from "../../src/world/SwitchWorldEvent.ts";
import { WorldType } from "../../src/world/WorldType.ts";
import { hurryUntil, isInWorld, openGame } from "./openGame.ts";

const print = console.log;
for (const method of ["log", "debug", "warn"] as const) console[method] = () => {};

/**
 * A duel that takes longer counts as odd even with the right result. The wait for it is twice as
 * long, so that a slow one can still be timed.
 */
const LONGEST_S = 60;
/** Files that load don't know how fast the game's time runs. */
const PATIENCE_S = 3600;
const VOCATIONS = [9, 2];
const LEVELS = [2, 6, 12, 18];

/** What stands across the screen at the end. */
const outcome = () =>
  stage.children.map((node) => (node as Label).text).find((text) => text === "胜利" || text === "失败");

/** The player's team grows and meets each neighbour in turn, to win and to lose. Prints what didn't go as decided. */
export async function playDuels(loginPort: number, count: number) {
  await openGame("切磋", loginPort);
  const command = (text: string) => NetMgr.inst.rpc.player.execGMCmd(text);
  const neighbours = DBC.neighbour.keys();
  const times: number[] = [];
  let odd = 0;
  for (let i = 0; i < count; i++) {
    // Spreads the levels evenly: 200 duels change level at 0, 50, 100 and 150.
    const step = Math.floor((i * LEVELS.length) / count);
    if (i === 0 || step > Math.floor(((i - 1) * LEVELS.length) / count)) {
      // Steps 1 and 2 add a hero each; steps 0 and 3 find no entry and only set the level.
      const vocation = VOCATIONS[step - 1];
      if (vocation) await command(`hero ${vocation}`);
      await command(`level ${LEVELS[step]}`);
    }
    const id = neighbours[i % neighbours.length];
    // One whole round of neighbours is to be won, the next lost.
    const isWin = Math.floor(i / neighbours.length) % 2 === 0;
    WorldMgr.inst.switchToPk(PkType.Arena, getFightHigherHero(), neighbourInfo(id), isWin, []);
    if (!(await hurryUntil(() => current.type === WorldType.PK && isInWorld(), PATIENCE_S)))
      throw new Error("No duel has opened");
    const begin = Date.now();
    await hurryUntil(outcome, 2 * LONGEST_S);
    const seconds = (Date.now() - begin) / 1000;
    times.push(seconds);
    // Still undefined if no result came, which matches neither text and makes the duel odd.
    const seen = outcome();
    if (seen !== (isWin ? "胜利" : "失败") || seconds > LONGEST_S) {
      odd++;
      const heroes = Object.values(clientPlayer()!.hero.heros).length;
      print(
        `${i}: level ${LEVELS[step]}, ${heroes} heroes, neighbour ${id}, win ${isWin}: ${seen} in ${seconds.toFixed(1)} s`,
      );
    }
    // Still in the old duel's world, the next wait for one could end at once.
    await hurryUntil(() => current.type === WorldType.RezirevaroMainCity && isInWorld(), PATIENCE_S);
  }
  times.sort((a, b) => a - b);
  // Needs sorted times and at least one duel. Of 200, a share of 0.9 picks index 179.
  const share = (part: number) => times[Math.floor((times.length - 1) * part)].toFixed(1);
  print(
    `${count} duels, ${odd} odd; seconds: half within ${share(0.5)}, nine of ten ${share(0.9)}, longest ${share(1)}`,
  );
}
