/*
 * Puts a marker on the map for each stage the player knows of and draws dotted ways for the main
 * and the branch stages. The level points of the world's records give the markers, which the ways
 * then look up by stage, so only known stages get a way. All of it is built once in the
 * constructor; later only the locks are refreshed.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { DBC } from "../../../config/DBC.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { World } from "../../../world/World.ts";
import { WorldLayerType } from "../../../world/WorldType.ts";
import { ChapterItemView } from "./ChapterItemView.ts";
import { routeDots } from "./routeDots.ts";

const { ChapterType } = Rezirevaro;

const DOT = "res/rezirevaro/lianxian.png";
const DOT_WIDTH = 32;
/** Between two dots, in their widths. */
const GAP = 1.2;

/** Whether the player has come so far that he knows of the stage. */
export function isStageKnown(id: number): boolean {
  const row = DBC.storyInstanceEasyChapter.get(id);
  if (!row) return false;
  // Written so that a missing prevID counts like 0: such a stage is known from the start. With
  // prevID 1, one star in stage 1 on Easy is enough.
  return !(row.prevID > 0) || NetMgr.inst.player.storyInstance.getStar(LevelDifficulty.Easy, row.prevID) > 0;
}

/** The stages on a chapter's map that the player knows of, and the dotted ways that lead to them. */
export class StageMarkers {
  /** By stage. */
  readonly views = new Map<number, ChapterItemView>();

  constructor(private readonly world: World) {
    const layer = world.getRoot(WorldLayerType.SceneUI);
    for (const { id, x, y, scale } of world.records.levelPoints) {
      if (!isStageKnown(id)) continue;
      const view = new ChapterItemView();
      view.control.setData(id);
      view.control.showLock();
      // No scale, or 0, leaves the marker at its own size.
      if (scale) view.scale.set(scale);
      layer.addChild(view).pos(x, y);
      this.views.set(id, view);
    }
    const [main, branch] = GG.Setting.WORLD_MAP_CONNECT_COLOR_SIZE;
    // Only after the loop above, as drawWays() takes its stages from views.
    this.drawWays(ChapterType.MainLine, main);
    this.drawWays(ChapterType.BranchLine, branch);
  }

  private drawWays(type: Rezirevaro.ChapterType, scale: number) {
    const { chapterLines } = this.world.records;
    const stages = [...this.views.keys()].filter((id) => DBC.storyInstanceEasyChapter.need(id).type === type);
    const ways = stages.map((stage) => {
      const line = chapterLines.find(({ chapterId }) => chapterId === stage);
      // Corners are relative to the line's own place: a corner at 5 on a line at 100 lies at 105.
      // A stage without a line gives an empty way, which routeDots() passes over.
      return (line?.polyline ?? []).map(({ x, y }) => ({ x: line!.x + x, y: line!.y + y }));
    });
    const layer = this.world.getRoot(WorldLayerType.BottomEffect);
    // The distance shrinks with the dots: at scale 0.5 it is 1.2 * 32 * 0.5 = 19.2.
    for (const { x, y, angle } of routeDots(ways, GAP * DOT_WIDTH * scale)) {
      const dot = layer.addChild(new Image()).pos(x, y);
      dot.skin = DOT;
      dot.scale.set(scale);
      dot.angle = angle;
    }
  }

  showLocks() {
    for (const { control } of this.views.values()) control.showLock();
  }
}
