/*
 * Makes stormy twins of known maps, with an id, name and file of their own but the same plan,
 * things and land.
 */
import type { MapSource } from "../source.ts";
import clockTower from "./clockTower.ts";
import gallery from "./gallery.ts";
import landing from "./landing.ts";
import lightTower from "./lightTower.ts";
import meadow from "./meadow.ts";
import orrery from "./orrery.ts";
import whaleReef from "./whaleReef.ts";
import windmill from "./windmill.ts";

/**
 * The copy is shallow, so things and regions are shared with the source and mustn't be changed in
 * place. A file `meadow` would become `meadowStorm`.
 */
const inStorm = (source: MapSource, id: number, name: string): MapSource => ({
  ...source,
  row: { ...source.row, id, name, file: `${source.row.file}Storm` },
  sky: "storm",
});

/** Places that everybody knows, on the day when the weather has caught up with them. */
export const stormy = [
  inStorm(meadow, 1501, "迟到的雨"),
  inStorm(windmill, 1502, "倒转的风车"),
  inStorm(clockTower, 1503, "加班的钟塔"),
  inStorm(landing, 1504, "涨潮的码头"),
  inStorm(gallery, 1505, "跑调的长廊"),
  inStorm(orrery, 1506, "司辰的棋局"),
  inStorm(lightTower, 1507, "不眠的灯塔"),
  inStorm(whaleReef, 1508, "风暴眼"),
];
