/*
 * Plays a run of server changes on a watched player, keeps each reported change as a patch, and
 * replays the patches in order on a second player that was untouched until then. Both begin equal,
 * so equal JSON at the end shows that the patches alone carry the whole state across.
 */
import { beforeEach, expect, test } from "vitest";
import { EquipPos } from "../../src/model/equip/EquipPos.ts";
import { Hero } from "../../src/model/hero/Hero.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { Player } from "../../src/model/player/Player.ts";
import { setGlobalPlayer } from "../../src/model/player/rootPlayer.ts";
import type { Patch } from "../../src/model/schema/applyPatch.ts";
import { applyPatch } from "../../src/model/schema/applyPatch.ts";
import { Helmet, heroTables, Ore, Sword } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { at } from "../../src/model/testing/time.ts";
import { watchObj } from "../../src/model/watch/watchObj.ts";
import { gain } from "./gain.ts";
import { pay } from "./pay.ts";

beforeEach(() => installTables(heroTables));

test("a client that repeats every change ends with the server's state", () => {
  // Both homes begin at the same moment.
  at("2026-03-02T12:00");
  const [server, client] = [new Player(), new Player()];
  const patches: Patch[] = [];
  // The round trip through JSON freezes the data as it is at this moment. Otherwise a patch could
  // hold live objects, which later steps would change before the replay.
  const player = watchObj(server, (path, action, data) => {
    patches.push(JSON.parse(JSON.stringify({ path, action, data })));
  });
  // The watched player has to be the global one, or changes made through the global player would
  // leave no patch.
  setGlobalPlayer(player);

  player.hero.addHero(8, 1, 1);
  const hero = player.hero.main;
  gain(
    player,
    [Helmet, Sword].map((cid) => ({ cid, count: 1 })),
  );
  gain(player, [
    { cid: Ore, count: 120 },
    { cid: CurrencyType.HeroExp, count: 80 },
  ]);
  pay(player, [{ cid: CurrencyType.HeroExp, count: hero.getLevelCfg()!.exp }]);
  hero.level += 1;
  const helmet = player.item.getItemsWithCid(Helmet)[0];
  hero.equip.getSlot(EquipPos.Head, true).equip = helmet.clone();
  player.item.bagDict.delete(helmet.uid);
  pay(player, [{ cid: Ore, count: 100 }]);
  hero.equip.slots[EquipPos.Head].equip!.level += 1;
  player.updatePlayerFightScore();

  for (const patch of patches) applyPatch(client, patch);
  expect(JSON.stringify(client)).toBe(JSON.stringify(server));
  // Equal JSON can't tell a plain object from a class instance, so the class is checked apart.
  expect(client.hero.main).toBeInstanceOf(Hero);
  // What the score looks up through the global player now comes from the client.
  setGlobalPlayer(client);
  expect(client.hero.main.getFightScore()).toBe(server.fightScore);
  expect(patches.filter(({ path }) => path === "fightScore")).toHaveLength(1);
});
