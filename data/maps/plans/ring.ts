import { map, otherHeroPort, port, spawner } from "../source.ts";

/**
 * The square behind the quay, where people measure themselves against each other and against straw clouds. It fills the
 * widest phone.
 */
export default map({
  row: { id: 1109, name: "港口练武场", file: "ring", bgm: 10101 },
  sky: "harbour",
  land: "town",
  terrain: "quay",
  planks: "boardwalk",
  plan: `
    ...................................
    ...................................
    ...................................
    ...................................
    ...................................
    ...................................
    ...................................
    ...................................
    ...................................
    ...................................
    ...................................
    ...................................
    k.l.V.P.a.h..g.Rb...HcO.V.l.B..g.l.
    ###################################
    ###################################
    ###################################
    ###################################`,
  things: {
    P: port(1),
    O: otherHeroPort(2),
    a: spawner(1),
    b: spawner(2),
    c: spawner(3),
    k: "crates",
    l: "lanternPost",
    g: "bush",
    V: "banners",
    h: "houseGreen",
    R: "lanternRope",
    H: "houseRed",
    B: "blossom",
  },
});
