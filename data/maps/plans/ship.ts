import type { Place } from "../source.ts";
import { map } from "../source.ts";

const DECKS = 7;
/** Tiles from one deck to the next. */
const DECK = 6;
const WIDTH = 103;
/** Of the rooms on a deck: lifts run behind the second and the fifth. */
const COLUMNS = [1, 15, 31, 45, 59, 75, 89];

const decks = Array.from({ length: DECKS }, (_, deck) => deck * DECK + 1);
const rooms = decks.flatMap((row) =>
  COLUMNS.map((column): Place => ({ type: "ShipRoom", layer: "rooms", column, row })),
);

/** The home ship cut open: floors, with the places of its rooms between them. */
export default map({
  row: { id: 1112111121, name: "船舱", file: "ship", bgm: 10001 },
  sky: "harbour",
  land: "town",
  terrain: "quay",
  planks: "boardwalk",
  plan: Array.from({ length: DECKS * DECK + 1 }, (_, row) => (row % DECK ? "." : "#").repeat(WIDTH)).join("\n"),
  things: {},
  places: rooms,
});
