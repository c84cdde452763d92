import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import { refreshMiddleSp } from "../../level/backdrop.ts";
import { makeGlobalID } from "../../level/mapObjects.ts";
import type { Part } from "../../Mode.ts";
import type { World } from "../../World.ts";
import { FarBackground } from "./FarBackground.ts";
import { MapMask } from "./MapMask.ts";
import { PlacedEffects } from "./PlacedEffects.ts";

type Entry = string | number;

/** Names, distances, layouts, heights and colours, each a list with one value for every layer. */
type MiddleLayers = readonly (readonly Entry[])[];

const numbers = (list: readonly Entry[] = []) => list.map(Number);

/** Changes the look of the map that is played. Its triggers give the orders, as their table has them. */
export class WorldMapEffMgr implements Part {
  private readonly mask: MapMask;
  private readonly far: FarBackground;
  private placed?: PlacedEffects = undefined;

  constructor(private readonly world: World) {
    this.mask = new MapMask(world);
    this.far = new FarBackground(world);
  }

  update() {
    // The map's objects are there by the first frame.
    this.placed ??= new PlacedEffects(this.world);
    this.mask.follow();
  }

  /** @param value a picture, a colour, or "clear" */
  changeMapMask(value: string) {
    if (value) this.mask.change(value);
  }

  /** @param value a picture, a colour, or "clear" for the map's own */
  changeMapFarBg(value: string) {
    if (value) this.far.change(value);
  }

  /** Replaces the parallax layers; [["clear"]] leaves none. */
  changeMiddleBg(layers: MiddleLayers) {
    if (!layers?.length) return;
    const { level } = this.world;
    for (const layer of level.middles ?? []) layer.destroy();
    level.middles = undefined;
    const [names, scales, layouts, fixedRatios, colors = []] = layers;
    if (names[0] === "clear") return;
    level.middles = refreshMiddleSp(
      level.tmxWorld,
      names.map(String),
      numbers(scales),
      numbers(fixedRatios),
      numbers(layouts),
      colors.map(String),
    );
    level.refreshMiddleParentAndZorder();
  }

  /** The entries name points by their numbers within one map. */
  showMapEffByTrigger(entries: readonly Entry[], mapIndex: number) {
    if (!entries?.length) return;
    this.showMapEffByPointIds(
      entries.map((entry) => `${entry}`.replace(/^[^:]*/, (id) => `${makeGlobalID(mapIndex, Number(id))}`)),
    );
  }

  /** See `PlacedEffects.askAll`. */
  showMapEffByPointIds(entries: readonly Entry[]): Promise<Skeleton | undefined> {
    return this.placed?.askAll(entries ?? []) ?? Promise.resolve(undefined);
  }

  destroy() {
    this.placed?.destroy();
  }
}
