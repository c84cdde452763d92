import { Listening } from "../../common/Listening.ts";
import { Guide } from "../../common/names/Guide.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { Actor } from "../actor/Actor.ts";
import { CollisionTags } from "../collision/CollisionTags.ts";
import type { Part } from "../Mode.ts";
import type { TiledLayer } from "../map/tiled.ts";
import { worldServices } from "../services.ts";
import type { World } from "../World.ts";

enum Condition {
  /** The chapter has a star. */
  Chapter = 1,
  /** The quest is done. */
  Task = 2,
}

interface Registered {
  readonly npc: Actor;
  readonly row: Row<"npcVisible">;
}

function isMet([kind, id]: readonly number[]): boolean {
  if (kind === Condition.Chapter) return (clientPlayer()?.storyInstance.getStar(LevelDifficulty.Easy, id) ?? 0) > 0;
  if (kind === Condition.Task) return worldServices.quests?.onCheckExperComplete(id) ?? false;
  return false;
}

const areMet = (conditions: readonly number[][]) => conditions.length > 0 && conditions.every(isMet);

/** Who is there already, by how far the player has come. */
export class NpcVisibleMgr implements Part {
  private readonly registered: Registered[] = [];
  private isInitialised = false;
  private readonly listening = new Listening(this).on(Guide.Evt.GUIDE_COMPLETE_REFRESH, this.checkAllNpcVis);
  /** Layers of map files as they were. The files serve all later worlds too. */
  private readonly layersBefore = new Map<TiledLayer, boolean>();

  constructor(private readonly world: World) {}

  /** Somebody without a rule is always there. */
  registNpc(npc: Actor) {
    const row = DB.NpcVisibleJson.get(npc.npcVisibleId ?? 0);
    if (row) this.registered.push({ npc, row });
  }

  /** Shows and hides everybody once, when the map's altars are there to be switched with them. */
  update() {
    const { altarMgr } = this.world;
    if (this.isInitialised || altarMgr.altarAltars.some(({ skeleton }) => !skeleton)) return;
    this.isInitialised = true;
    for (const each of this.registered) this.setNpcVis(each, this.isDue(each));
  }

  private isDue({ row }: Registered): boolean {
    return areMet(row.showCondi) && !areMet(row.hideCondi);
  }

  /** Lets those come whose time has come. Nobody leaves before the eyes of the player. */
  checkAllNpcVis() {
    for (const each of this.registered) if (!each.npc.visible && this.isDue(each)) void this.reveal(each);
  }

  private async reveal(each: Registered) {
    const { unclockMapEffId, tilemapLayerName } = each.row;
    if (unclockMapEffId) {
      const effect = await this.world.mapEffMgr.showMapEffByPointIds([String(unclockMapEffId)]);
      if (!effect) return;
      await new Promise((resolve) => effect.once("removed", resolve));
      if (!tilemapLayerName || !this.world.running) return;
    }
    this.setNpcVis(each, true);
  }

  private setNpcVis({ npc, row }: Registered, isShown: boolean) {
    npc.visible = isShown;
    this.showLayer(npc, row.tilemapLayerName, !isShown);
    // Nobody touches who isn't there.
    npc.body.tag = isShown ? CollisionTags.Actor : CollisionTags.None;
    if (!isShown) return;
    for (const id of row.activeAltar) {
      this.world.altarMgr.changeAltarVisible(id, true);
      this.world.altarMgr.changeAltarInteractor(id, true);
    }
  }

  /** What stands in the place of somebody who isn't there. */
  private showLayer({ x, y }: Actor, name: string, isShown: boolean) {
    const layers = this.world.level.getMapInstance(x, y)?.res.imap.layers;
    const layer = name ? layers?.find((each) => each.name === name) : undefined;
    if (!layer) return;
    if (!this.layersBefore.has(layer)) this.layersBefore.set(layer, layer.visible);
    layer.visible = isShown;
  }

  destroy() {
    this.listening.end();
    for (const [layer, visible] of this.layersBefore) layer.visible = visible;
  }
}
