import { resPaths } from "../../../common/resPaths.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import type { SceneSFXPoint } from "../../map/records.ts";
import type { World } from "../../World.ts";
import { WorldLayerType } from "../../WorldType.ts";

/** Where a map effect stands. */
export enum MapEffectEm {
  /** At a fixed place of the screen, before the far background. */
  FarEffect = 1,
  /** Behind the ground. */
  Forward = 2,
  /** Before everything. */
  ForwardTop = 3,
  /** On the ground, behind everybody. */
  BetweenActorAndMap = 4,
}

class PlacedEffect {
  skeleton?: Skeleton = undefined;
  /** Animations still to come. */
  queue: string[] = [];
  /** Times that the first animation is still to be played. */
  plays = 0;
  /** Was shown to go on and on: what it is told to play leaves it there. */
  stays = false;
  /** Counts what was asked, so that a later wish ends the loading of an earlier one. */
  wishes = 0;

  constructor(readonly point: SceneSFXPoint) {}

  clear() {
    this.wishes++;
    this.skeleton?.destroy();
    this.skeleton = undefined;
  }

  /** Each once, the last one on and on if there are several. */
  playAll(names: readonly string[]) {
    this.queue = names.slice(1);
    this.skeleton?.play(names[0]);
  }

  goOn() {
    const { skeleton, queue } = this;
    const next = queue.shift();
    if (next !== undefined) skeleton?.play(next, queue.length === 0);
    else if (--this.plays > 0) skeleton?.play(0);
    else if (!this.stays) this.clear();
  }
}

/** The effects that a map has placed: fires, falls, lights on the water. */
export class PlacedEffects {
  private readonly effects = new Map<number, PlacedEffect>();

  constructor(private readonly world: World) {
    for (const point of world.records.sceneSFXs) this.effects.set(point.id, new PlacedEffect(point));
    for (const { point } of this.effects.values()) if (point.isInit) this.ask(`${point.id}`);
  }

  /**
   * Carries out entries: "7" shows the effect of that point, "7:clear" removes it, "7:play:a:b" plays its animations in
   * this order. Answers with the first that was shown without names; what comes after it is left out.
   */
  async askAll(entries: readonly (string | number)[]): Promise<Skeleton | undefined> {
    for (const entry of entries) {
      const shown = await this.ask(`${entry}`);
      if (shown) return shown;
    }
    return undefined;
  }

  private async ask(entry: string): Promise<Skeleton | undefined> {
    const [id, command, ...names] = entry.split(":");
    const effect = this.effects.get(Number(id));
    if (!effect) return undefined;
    if (command === "clear") effect.clear();
    else if (effect.skeleton) {
      if (command === "play" && names.length > 0) effect.playAll(names);
    } else if (await this.show(effect)) {
      effect.stays = names.length === 0 && effect.plays <= 0;
      if (names.length === 0) return effect.skeleton;
      effect.playAll(names);
    }
    return undefined;
  }

  private async show(effect: PlacedEffect): Promise<boolean> {
    const row = DB.MapEffectJson.get(effect.point.mapEffectCid);
    const place = row && this.placeOf(row.type, effect.point);
    if (!place) return false;
    const wish = ++effect.wishes;
    const template = await this.world.templetCache.load(resPaths.RES_SCENE_PATH + row.url);
    if (!template || wish !== effect.wishes || !this.world.running) return false;
    const skeleton = place.parent.addChild(template.build());
    skeleton.pos(place.x, place.y);
    turnAndScale(skeleton, row, effect.point);
    effect.skeleton = skeleton;
    effect.plays = row.loopTimes;
    skeleton.on("stopped", effect.goOn, effect);
    skeleton.play(0, !(row.loopTimes > 0));
    return true;
  }

  private placeOf(type: MapEffectEm, point: SceneSFXPoint): { parent: Node; x: number; y: number } | undefined {
    const { level } = this.world;
    const { x, y, perFarBgX, perFarBgY } = point;
    switch (type) {
      case MapEffectEm.FarEffect:
        return (
          level.farMapEffCon && { parent: level.farMapEffCon, x: perFarBgX * stage.width, y: perFarBgY * stage.height }
        );
      case MapEffectEm.Forward:
        return level.middleMapEffCon && { parent: level.middleMapEffCon, x, y };
      case MapEffectEm.ForwardTop:
        return { parent: this.world.getRoot(WorldLayerType.TopEffect), x, y };
      case MapEffectEm.BetweenActorAndMap:
        return { parent: this.world.getRoot(WorldLayerType.BottomEffect), x, y };
      default:
        return undefined;
    }
  }

  destroy() {
    for (const effect of this.effects.values()) effect.clear();
    this.effects.clear();
  }
}

/** The point has the first word, except about the mirror. */
function turnAndScale(skeleton: Skeleton, row: Row<"mapEffect">, point: SceneSFXPoint) {
  const scale = point.scale || row.scale;
  const isMirrored = row.isMirror.toLowerCase() === "true" || point.isMirror;
  skeleton.scale.set(isMirrored ? -scale : scale, scale);
  skeleton.angle = point.rotation || row.rotation;
}
