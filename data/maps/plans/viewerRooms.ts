import { map } from "../source.ts";

/** Rooms of six tiles' height with a shelf, for the developers' layout viewer. The map table doesn't know them. */
export const viewerRooms = [5, 6, 7, 8].map((width) =>
  map({
    row: { id: 666666, name: `${width}x6`, file: `${width}x6` },
    sky: "harbour",
    land: "town",
    terrain: "quay",
    planks: "boardwalk",
    plan: [
      ...[":".repeat(width), ":".repeat(width), ":".repeat(width)],
      ...["==".padEnd(width, ":"), ":".repeat(width), "=".repeat(width)],
    ].join("\n"),
    things: {},
  }),
);
