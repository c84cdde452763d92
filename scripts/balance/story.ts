/*
 * Walks the chain of stages and at each one collects, strengthens the team, fights and prints a
 * row. The purse is read before and after collecting, after growing and after the fight, which
 * separates income from spending. A lost stage starts again from collecting, and the run ends with
 * the chain, at a closed stage or when the tries are used up.
 */
import "../../src/engine/headless.ts";
import { parseArgs } from "node:util";
import { DBC } from "../../src/config/DBC.ts";
import { LevelDifficulty, StageType } from "../../src/model/chapters/storyTypes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { clientPlayer } from "../../src/model/player/rootPlayer.ts";
import { fight } from "./fight.ts";
import { collect, grow, levelUp, team } from "./grow.ts";
import { openGame } from "./openGame.ts";

// Plays the story from its first stage as a newcomer would, and prints how it went.

const { values: options } = parseArgs({
  options: {
    /** Wears and trains nothing, and reaches only the levels without which a stage is closed. */
    lazy: { type: "boolean", default: false },
    /** So often a stage is tried before the player gives up. */
    tries: { type: "string", default: "5" },
  },
});

const print = console.log;
// Must come after print has kept the real log, since from here on these three methods print
// nothing.
for (const method of ["log", "debug", "warn"] as const) console[method] = () => {};

/**
 * The order counts: playStory takes 0 as gold, 1 as exp and 2 as stamina.
 */
const purse = () => {
  const { item } = clientPlayer()!;
  return [CurrencyType.Money, CurrencyType.HeroExp, CurrencyType.physicalStrength].map((type) =>
    item.getCurrency(type),
  );
};

const COLUMNS = [8, 8, 10, 10, 8, 9, 9, 9, 9, 9, 7, 7, 7, 9];
const row = (...cells: (string | number)[]) =>
  print(cells.map((cell, i) => (i ? String(cell).padStart(COLUMNS[i]) : String(cell).padEnd(COLUMNS[i]))).join(""));

/** The stages of the story in the order in which they open. */
function story() {
  const stages = DBC.storyInstanceEasyChapter.keys().map((id) => DBC.storyInstanceEasyChapter.need(id));
  const road: typeof stages = [];
  for (;;) {
    // The road starts from the stage whose prevID is 0 and then follows these links, whatever the
    // order of the table.
    const last = road.at(-1)?.id ?? 0;
    const next = stages.find(
      ({ type, prevID, cost }) => type === StageType.trunk && prevID === last && cost.length > 0,
    );
    if (!next) return road;
    road.push(next);
  }
}

const HEAD = "stage wanted strength levels tries seconds lowest% gold+ gold- gold exp+ exp- exp stamina";

export async function playStory(loginPort: number) {
  await openGame("试炼", loginPort);
  row(...HEAD.split(" "));
  let total = 0;
  road: for (const stage of story()) {
    const letIn = () => clientPlayer()!.storyInstance.canFight(LevelDifficulty.Easy, stage.id);
    for (let tries = 1; ; tries++) {
      const found = purse();
      await collect();
      const rich = purse();
      if (options.lazy) await levelUp(() => letIn()[0]);
      else await grow();
      const ready = purse();
      const heroes = team();
      const strength = heroes.reduce((sum, hero) => sum + hero.getFightScore(), 0);
      const [isAllowed, reason] = letIn();
      if (!isAllowed) {
        print(`${stage.prefixName} ${stage.name}: ${reason}`);
        break road;
      }
      const { won, seconds, lowest } = await fight(
        stage.id,
        heroes.map(({ uid }) => uid),
      );
      total += seconds;
      const left = purse();
      // Income is what collecting and the fight brought, spending what growing took. Found 100,
      // rich 150, ready 30 and left 80 give 50 + 50 = 100 in, 120 out and 80 left.
      const [gold, exp] = [0, 1].map((i) => [rich[i] - found[i] + left[i] - ready[i], rich[i] - ready[i], left[i]]);
      row(
        stage.prefixName,
        stage.totalCombatEffectiveness,
        strength,
        heroes.map(({ level }) => level).join("+"),
        won ? tries : `${tries} lost`,
        Math.round(seconds),
        lowest,
        ...gold,
        ...exp,
        left[2],
      );
      if (won) break;
      // With the default of 5 the fifth loss ends the run, and the total is still printed.
      if (tries >= Number(options.tries)) break road;
    }
  }
  print(`${Math.round(total / 60)} minutes of fighting`);
}
