/*
 * Plays each of the `players` through a number of simulated days in one process and prints a table
 * row for each day. `live` moves the clock to an hour of the day, logs the player in, lets his
 * habits act until his minutes are used up, and logs him out. The calls go through the rpc that
 * `begin` puts in place, which a `LoneWorld` answers. The clock, the global player and that rpc
 * are shared, so players have to live one after another.
 */
import "../../src/engine/headless.ts";
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { LoneWorld } from "../../server/people/LoneWorld.ts";
import { deskOf } from "../../server/rules/desk.ts";
import { login, logout, passTime } from "../../server/rules/login.ts";
import { refreshProgress } from "../../server/rules/progress.ts";
import { steps } from "../../server/saves/steps.ts";
import { loadSetting } from "../../src/common/loadSetting.ts";
import { ConfigJsonCtrl } from "../../src/config/ConfigJsonCtrl.ts";
import { DBC } from "../../src/config/DBC.ts";
import { DBCConfig } from "../../src/config/DBCConfig.ts";
import { HeroSexEnum } from "../../src/model/hero/HeroSexEnum.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import { Player } from "../../src/model/player/Player.ts";
import { setGlobalPlayer } from "../../src/model/player/rootPlayer.ts";
import {
  getDayBeginTime,
  now,
  setTimeOffset,
  TIME_DAY,
  TIME_HOUR,
  TIME_MINUTE,
} from "../../src/model/util/TimeUtil.ts";
import { sumOf } from "../../src/model/util/Util.ts";
import { toJson } from "../../src/net/messages.ts";
import { NetMgr } from "../../src/net/NetMgr.ts";
import { createRpcClient } from "../../src/net/RpcClient.ts";
import { belongings } from "./belongings.ts";
import { Day, SOURCES } from "./Day.ts";
import { team } from "./grow.ts";
import type { Habits } from "./habits.ts";
import { players } from "./habits.ts";

// The first days of players who differ in their time, their care and their purse: what each day brings them, and from where.

const PID = 1001;
/**
 * Taken before `playDays` puts an empty function in place of `console.log`, so the table still
 * gets out.
 */
const print = console.log;

const COLUMNS = [4, 6, 7, 9, 9, 9, 8, 6, 8];
/**
 * Cells past the ninth, which are the sources, fall back to a width of 9.
 */
const row = (...cells: (string | number)[]) =>
  print(cells.map((cell, i) => String(cell).padStart(COLUMNS[i] ?? 9)).join(""));
const thousands = (gold: number) => `${Math.round(gold / 1000)}k`;

/** A new player whose calls the server's rules answer. Those that they refuse give nothing. */
async function begin(): Promise<Player> {
  const player = new Player();
  // `team`, `heroes` and the rest of grow.ts ask for the global player, so he has to be set before
  // any habit runs.
  setGlobalPlayer(player);
  player.pid = PID;
  const world = new LoneWorld(player, () => {});
  const callRpc = async (path: string, args: readonly unknown[]) => {
    world.meetNeighbours();
    const answer = world.call(path, args);
    // Strength and progress are brought up to date after each answered call, since the next choice
    // of a stage or a reward reads them. A call that throws skips both.
    player.updatePlayerFightScore();
    refreshProgress(player);
    return answer;
  };
  const rpc = createRpcClient({ callRpc });
  // Without `configurable`, defining this again for the next player would throw.
  Object.defineProperty(NetMgr.inst, "rpc", { value: rpc, configurable: true });
  NetMgr.inst._client = { getPlayer: () => player } as never;
  await rpc.player.createPlayer("试炼", 8, HeroSexEnum.Male);
  return player;
}

/** As a server has him who is started with this folder: his account is his habits and the day, as in "Lazy-7". */
function keep(folder: string, player: Player, { name }: Habits, day: number) {
  // `day` counts from 1, so the third day of "Sensible", at index 2, gets 1001 + 200 + 3 = 1204.
  // The ranges of two players stay apart for up to 100 days.
  const pid = PID + 100 * players.findIndex((each) => each.name === name) + day;
  const account = `${name.replaceAll(" ", "")}-${day}`;
  const desk = { ...deskOf(player), account };
  // The later keys win over those of the copied player. He himself keeps his pid and name, and
  // goes on living with them.
  const file = { ...player, version: steps.length, pid, name: account, desk };
  writeFileSync(join(folder, `player-${pid}.json`), toJson(file));
}

async function live(habits: Habits, days: number, folder?: string) {
  // The first day is tomorrow, counted from the start of today, so hour 20 of day 0 lies 20 hours
  // after the coming day begins.
  const first = getDayBeginTime(Date.now()) + TIME_DAY;
  const arrive = (day: number, hour: number) => setTimeOffset(first + day * TIME_DAY + hour * TIME_HOUR - Date.now());
  arrive(0, habits.hours[0]);
  const player = await begin();
  const all = new Day(player);
  const { name, hours, minutes, diamonds } = habits;
  print(`\n${name}: ${hours.length} × ${minutes} minutes a day, buys ${diamonds} diamonds a week. Gold by source:`);
  row("day", "story", "stages", "strength", "levels", "gold", "diamond", "sand", "stamina", ...SOURCES);
  // What he has from the start is known already and doesn't show up as news of the first day.
  const known = new Set(belongings(player));
  for (let number = 0; number < days; number++) {
    const today = new Day(player);
    // Falls on days 1, 8, 15 and so on: 300 a week makes 600 in a fortnight. It doesn't go through
    // `book`, so no source shows it.
    if (number % 7 === 0) player.item.items[CurrencyType.Diamond] += habits.diamonds;
    for (const hour of habits.hours) {
      arrive(number, hour);
      login(player);
      const end = now() + habits.minutes * TIME_MINUTE;
      // Time is charged after the deed, so the last one may run past the end. With 10 minutes and
      // fights of 2, the fourth leaves time and the fifth uses up the rest.
      await habits.visit(today, (minutes) => {
        setTimeOffset(now() + minutes * TIME_MINUTE - Date.now());
        passTime(player);
        return now() < end;
      });
      logout(player);
    }
    if (folder) keep(folder, player, habits, number + 1);
    all.add(today);
    const { item } = player;
    const fighters = team();
    const star = DBC.storyInstanceEasyChapter
      .rows()
      .findLast(({ id, type }) => type === 1 && player.storyInstance.star[id]);
    row(
      number + 1,
      star?.prefixName ?? "-",
      today.stages,
      sumOf(fighters.map((hero) => hero.getFightScore())),
      fighters.map(({ level }) => level).join("+"),
      thousands(item.getCurrency(CurrencyType.Money)),
      item.getCurrency(CurrencyType.Diamond),
      today.sand,
      Math.round(item.getCurrency(CurrencyType.physicalStrength)),
      ...SOURCES.map((source) => thousands(today.gains[source].gold)),
    );
    // `add` returns the set, which is truthy, so the filter keeps a new name and marks it as known
    // in one go. A second piece of the same name is no news, not even on the same day.
    const news = belongings(player).filter((each) => !known.has(each) && known.add(each));
    print(`     ${news.join("，")}`);
  }
  const purse = DBC.item.rows().filter(({ id, type }) => type === ItemType.Currency && player.item.getItemNum(id) >= 1);
  print(`In his purse: ${purse.map(({ id, name }) => `${name} ${Math.floor(player.item.getItemNum(id))}`).join("，")}`);
  print("All days together:");
  for (const kind of ["gold", "exp", "diamonds", "sand", "cogwheels", "stamina"] as const)
    row("", "", "", "", "", "", "", "", kind, ...SOURCES.map((source) => Math.round(all.gains[source][kind])));
}

/** @param folder gets every player as he stands at the end of each day */
export async function playDays(days: number, folder?: string) {
  for (const method of ["log", "debug", "warn"] as const) console[method] = () => {};
  await loadSetting();
  await ConfigJsonCtrl.asyncLoadJson();
  DBCConfig.readTables();
  for (const habits of players) await live(habits, days, folder);
}
