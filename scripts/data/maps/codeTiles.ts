import { createCanvas } from "@napi-rs/canvas";
import { TILE } from "../../../data/maps/tiles/Terrain.ts";
import { GridTypes } from "../../../src/world/map/GridTypes.ts";

const COLUMNS = 18;
const ROWS = 17;

/** The tiles that map makers paint codes with: each shows its number and name. The game never loads them. */
export function codeTiles(): Promise<Buffer> {
  const canvas = createCanvas(COLUMNS * TILE, ROWS * TILE);
  const pen = canvas.getContext("2d");
  pen.textAlign = "center";
  for (let code = 1; code < COLUMNS * ROWS; code++) {
    const name = GridTypes[code];
    if (!name) continue;
    const [x, y] = [(code % COLUMNS) * TILE, Math.floor(code / COLUMNS) * TILE];
    pen.fillStyle = `hsla(${code * 47}, 70%, 55%, 0.75)`;
    pen.fillRect(x + 1, y + 1, TILE - 2, TILE - 2);
    pen.fillStyle = "#ffffff";
    pen.font = "bold 22px sans-serif";
    pen.fillText(String(code), x + TILE / 2, y + 28);
    pen.font = "10px sans-serif";
    pen.fillText(name, x + TILE / 2, y + 46, TILE - 6);
  }
  return canvas.encode("png");
}
