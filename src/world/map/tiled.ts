/** Maps in the JSON form of the Tiled editor, as far as the game reads them. */
export interface TiledMap {
  width: number;
  height: number;
  /** Light of the surroundings, "#rrggbb" or "#aarrggbb". */
  backgroundcolor?: string;
  properties?: TiledProperty[];
  tilesets: TiledTileset[];
  /** From back to front. */
  layers: TiledLayer[];
}

export interface TiledProperty {
  name: string;
  type?: string;
  value: unknown;
}

export interface TiledTileset {
  /** Global id of its first tile. */
  firstgid: number;
  /** Path of the picture from the map's folder. */
  image: string;
  imagewidth: number;
  imageheight: number;
  columns: number;
  tilecount: number;
}

export interface TiledTileLayer {
  type: "tilelayer";
  name: string;
  visible: boolean;
  width: number;
  height: number;
  /** Row by row: global tile id and flip flags, 0 for an empty cell. */
  data: number[];
}

export interface TiledObjectLayer {
  type: "objectgroup";
  name: string;
  visible: boolean;
  objects: TiledObject[];
}

export type TiledLayer = TiledTileLayer | TiledObjectLayer;

export interface TiledObject {
  id: number;
  name: string;
  type: string;
  x: number;
  y: number;
  width: number;
  height: number;
  rotation: number;
  visible: boolean;
  point?: boolean;
  /** Relative to the object's place. */
  polyline?: { x: number; y: number }[];
  properties?: TiledProperty[];
}

/** A map object that is what its parts say, and nothing else. */
export const tiledObject = (id: number, parts: Partial<TiledObject>): TiledObject => ({
  id,
  name: "",
  type: "",
  x: 0,
  y: 0,
  width: 0,
  height: 0,
  rotation: 0,
  visible: true,
  ...parts,
});

// Flags in the upper bits of a cell.
export const FLIP_HORIZONTAL = 0x80000000;
export const FLIP_VERTICAL = 0x40000000;
export const FLIP_DIAGONAL = 0x20000000;
export const TILE_ID = 0x1fffffff;

/** The property's value as text. */
export function getProperty(properties: readonly TiledProperty[] | undefined, name: string, defValue = ""): string {
  const property = properties?.find((entry) => entry.name === name);
  return property ? String(property.value) : defValue;
}

export function getPropertyNumber(
  properties: readonly TiledProperty[] | undefined,
  name: string,
  defValue = 0,
): number {
  const property = properties?.find((entry) => entry.name === name);
  return property ? Number(property.value) : defValue;
}

export const getBasename = (url: string) => url.slice(url.lastIndexOf("/") + 1);

export const getDir = (url: string) => url.slice(0, Math.max(0, url.lastIndexOf("/")));

/** Resolves a picture's path against the folder of the map that names it. */
export function resolvePath(dir: string, path: string): string {
  const steps: string[] = [];
  for (const step of `${dir}/${path}`.split("/")) {
    if (step === "..") steps.pop();
    else if (step !== "" && step !== ".") steps.push(step);
  }
  return steps.join("/");
}

const CODES = "tiles.png";

/** The tile set whose tiles are codes. It is never drawn. */
export const findCodeTileset = (map: TiledMap) => map.tilesets.find(({ image }) => image.endsWith(CODES));

export const isCodeTileset = ({ image }: TiledTileset) => getBasename(image) === CODES;

export const findTileLayer = (map: TiledMap, name: string) =>
  map.layers.find((layer): layer is TiledTileLayer => layer.name === name && layer.type === "tilelayer");

export const findObjectLayer = (map: TiledMap, name: string) =>
  map.layers.find((layer): layer is TiledObjectLayer => layer.name === name && layer.type === "objectgroup");
