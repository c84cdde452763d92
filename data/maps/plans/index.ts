/*
 * Gathers the map plans into one list and tells which stages are put together from rooms. The map
 * table gets its rows from `plans`, and the tests walk through the same list, so a map that is
 * left out here has neither row nor test. In `outlines`, the stage's first map is the key, and
 * `step` counts all daily stages, including those without `randomMap`. The two fixed entries come
 * last and would win over a daily stage with the same key.
 */
import { dailyStages, driftingRooms } from "../../tables/dailyStages.ts";
import arena from "./arena.ts";
import { cabins } from "./cabins.ts";
import clockTower from "./clockTower.ts";
import driftingRuins from "./driftingRuins.ts";
import gallery from "./gallery.ts";
import grove from "./grove.ts";
import guildTown from "./guildTown.ts";
import harbour from "./harbour.ts";
import homeland from "./homeland.ts";
import landing from "./landing.ts";
import lightTower from "./lightTower.ts";
import meadow from "./meadow.ts";
import nightQuay from "./nightQuay.ts";
import orrery from "./orrery.ts";
import outerSea from "./outerSea.ts";
import ring from "./ring.ts";
import secretSea from "./secretSea.ts";
import ship from "./ship.ts";
import shore from "./shore.ts";
import stormSea from "./stormSea.ts";
import { stormy } from "./stormy.ts";
import whaleReef from "./whaleReef.ts";
import windmill from "./windmill.ts";
import wreck from "./wreck.ts";
import yard from "./yard.ts";

const fights = [wreck, meadow, windmill, clockTower, landing, gallery, orrery];

export const plans = [
  harbour,
  guildTown,
  homeland,
  nightQuay,
  ...fights,
  ...stormy,
  shore,
  grove,
  yard,
  arena,
  ring,
  whaleReef,
  lightTower,
  outerSea,
  driftingRuins,
  stormSea,
  secretSea,
  ...cabins,
  ship,
];

/** Worlds that are joined anew each time: the kinds of their rooms, one after the other, by the first map of their stage. */
export const outlines: Record<number, string[]> = {
  ...Object.fromEntries(
    dailyStages.flatMap(({ stroyIds, randomMap }, step) => (randomMap ? [[stroyIds![0], driftingRooms(step)]] : [])),
  ),
  901: ["whale"],
  112001: ["lamp"],
};
