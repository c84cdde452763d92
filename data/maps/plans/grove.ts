import { chest, map, spawner } from "../source.ts";
import { grating } from "../tiles/planks.ts";
import * as clockwork from "../tiles/props/clockwork.ts";
import * as nature from "../tiles/props/nature.ts";
import { ruin } from "../tiles/ruin.ts";

/** Room of a drifting island: the grove at its end. */
export default map({
  row: { id: 1302, name: "漂流岛·林", file: "grove", bgm: 10101 },
  sky: "ruins",
  terrain: ruin,
  planks: grating,
  plan: `
    #......................................#
    #......................................#
    #......................................#
    #......................................#
    #......................................#
    #......................................#
    #......................................#
    #......................................#
    #...............h......................#
    #.............=====....................#
    #......................y..m............#
    <...................########.....c.....#
    <.......======......########..======...#
    <...................########...........#
    <..k...g...a....w...########.l..b......#
    ########################################
    ########################################
    ########################################
    ########################################
    ########################################`,
  things: {
    a: spawner(1),
    b: spawner(2),
    h: chest(1),
    w: clockwork.arch,
    k: clockwork.columnWhole,
    y: clockwork.pipes,
    l: clockwork.spiritLamp,
    c: nature.bush,
    g: nature.bush,
    m: nature.boulders,
  },
});
