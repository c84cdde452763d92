import { map, port, spawner } from "../source.ts";
import { grating } from "../tiles/planks.ts";
import * as clockwork from "../tiles/props/clockwork.ts";
import * as nature from "../tiles/props/nature.ts";
import { ruin } from "../tiles/ruin.ts";

/** Room of a drifting island: the shore on which one lands. */
export default map({
  row: { id: 1301, name: "漂流岛·岸", file: "shore", bgm: 10101 },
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
    #............................h.........#
    #.........................=======......#
    #......................................#
    #......................................>
    #...............c....======............>
    #.............#####....................>
    #...b...P..g..#####.o...a....y....g.l..>
    ########################################
    ########################################
    ########################################
    ########################################
    ########################################`,
  things: {
    P: port(1),
    a: spawner(1),
    h: spawner(2),
    b: clockwork.columnBroken,
    c: clockwork.spiritLamp,
    y: clockwork.greatWheel,
    o: clockwork.columnWhole,
    l: clockwork.spiritLamp,
    g: nature.bush,
  },
});
