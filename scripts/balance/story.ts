import "../../src/engine/headless.ts";
import { parseArgs } from "node:util";
import { DBC } from "../../src/config/DBC.ts";
import { LevelDifficulty, StageType } from "../../src/model/chapters/storyTypes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { clientPlayer } from "../../src/model/player/rootPlayer.ts";
import { fight } from "./fight.ts";
import { grow } from "./grow.ts";
import { openGame } from "./openGame.ts";

// Plays the story from its first stage as a newcomer would, and prints how it went.

const { values: options } = parseArgs({
  options: {
    /** Never wears, learns or levels anything. */
    lazy: { type: "boolean", default: false },
    /** So often a stage is tried before the player gives up. */
    tries: { type: "string", default: "5" },
  },
});

const print = console.log;
for (const method of ["log", "debug", "warn"] as const) console[method] = () => {};

const purse = () => {
  const { item } = clientPlayer()!;
  return [CurrencyType.Money, CurrencyType.HeroExp, CurrencyType.physicalStrength].map((type) =>
    item.getCurrency(type),
  );
};
const team = () =>
  Object.values(clientPlayer()!.hero.heros)
    .sort((a, b) => b.getFightScore() - a.getFightScore())
    .slice(0, 4);

const COLUMNS = [8, 8, 10, 12, 8, 9, 9, 9, 8, 8, 9];
const row = (...cells: (string | number)[]) =>
  print(cells.map((cell, i) => (i ? String(cell).padStart(COLUMNS[i]) : String(cell).padEnd(COLUMNS[i]))).join(""));

/** The stages of the story in the order in which they open. */
function story() {
  const stages = DBC.storyInstanceEasyChapter.keys().map((id) => DBC.storyInstanceEasyChapter.need(id));
  const road: typeof stages = [];
  for (;;) {
    const last = road.at(-1)?.id ?? 0;
    const next = stages.find(
      ({ type, prevID, cost }) => type === StageType.trunk && prevID === last && cost.length > 0,
    );
    if (!next) return road;
    road.push(next);
  }
}

export async function playStory(loginPort: number) {
  await openGame("试炼", loginPort);
  row("stage", "wanted", "strength", "levels", "tries", "seconds", "gold +", "gold -", "exp +", "exp -", "stamina");
  let [spentGold, spentExp] = [0, 0];
  let total = 0;
  road: for (const stage of story()) {
    for (let tries = 1; ; tries++) {
      if (!options.lazy) {
        const [gold, exp] = purse();
        await grow();
        const [goldLeft, expLeft] = purse();
        [spentGold, spentExp] = [gold - goldLeft, exp - expLeft];
      }
      const before = purse();
      const heroes = team();
      const strength = heroes.reduce((sum, hero) => sum + hero.getFightScore(), 0);
      const [isAllowed, reason] = clientPlayer()!.storyInstance.canFight(LevelDifficulty.Easy, stage.id);
      if (!isAllowed) {
        print(`${stage.prefixName} ${stage.name}: ${reason}`);
        break road;
      }
      const { won, seconds } = await fight(
        stage.id,
        heroes.map(({ uid }) => uid),
      );
      total += seconds;
      const [gold, exp, stamina] = purse().map((now, i) => now - before[i]);
      row(
        stage.prefixName,
        stage.totalCombatEffectiveness,
        strength,
        heroes.map(({ level }) => level).join("+"),
        won ? `${tries}` : `${tries} lost`,
        Math.round(seconds),
        gold,
        spentGold,
        exp,
        spentExp,
        stamina,
      );
      if (won) break;
      if (tries >= Number(options.tries)) break road;
    }
  }
  print(`${Math.round(total / 60)} minutes of fighting`);
}
