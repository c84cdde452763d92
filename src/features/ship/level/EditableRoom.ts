/*
 * Holds editable copies of a room's furniture, tracks the chosen piece and draws frames around it
 * and the room. Presses and drags are noted by the pieces and worked off in `tick`. Adding,
 * swapping and reordering change the pieces at once, and the pictures follow at the next `tick`.
 * At the end `buildDecos` turns the pieces back into plain furniture.
 */
import type { Rect } from "../../../world/Rect.ts";
import type { CarrierRoom } from "./CarrierRoom.ts";
import type { DecoConfig } from "./Deco.ts";
import { Deco } from "./Deco.ts";
import { EditableDeco } from "./EditableDeco.ts";
import type { CarrierLayers } from "./shipPlan.ts";
import { CarrierRoomLayer } from "./shipPlan.ts";

const LINE = 4;
/** From the picture to the middle of the line around it. */
const GAP = 6;
const CHOSEN = "#00FF00";
const ROOM = "#00008F";
/** To the right and upwards. */
const CLONE_STEP = 30;

/** A room while it is furnished. Nothing of it reaches the server. */
export class EditableRoom {
  readonly slotID: number;
  readonly rect: Rect;
  readonly decos: EditableDeco[];
  selection?: EditableDeco = undefined;

  constructor(
    { slotID, rect, decos }: CarrierRoom,
    private readonly layers: CarrierLayers,
  ) {
    this.slotID = slotID;
    this.rect = rect;
    this.decos = decos.map(({ cfg, x, y, z }) => this.make(cfg, x, y, z));
  }

  private make(cfg: DecoConfig, x: number, y: number, z: number): EditableDeco {
    const deco = new EditableDeco(cfg, z);
    // Only noted here; the picture gets its place at the next `tick`.
    deco.move(x, y);
    deco.createView(this.layers);
    return deco;
  }

  tick() {
    // Comes before the frame is drawn, so a fresh press is framed in the same tick. The pieces are
    // synced before that too, because the frame is measured on the picture.
    this.handleSelectEvent();
    for (const deco of this.decos) {
      deco.handleMoveEvent();
      deco.limitInArea(this.rect);
      deco.syncView();
    }
    this.handleHint();
  }

  private handleSelectEvent() {
    const pressed = this.decos.find(({ selectEvent }) => selectEvent);
    if (!pressed) return;
    pressed.selectEvent = false;
    this.selection = pressed;
  }

  private handleHint() {
    // Drawn anew each tick, so the old frame has to be cleared first.
    const pen = this.layers[CarrierRoomLayer.Debug].draw.clear();
    const chosen = this.selection?.bounds;
    if (chosen) {
      const { x, y, width, height } = chosen;
      // A picture 100 wide gets a frame 100 + 2 * 6 = 112 wide.
      pen.rect(x - GAP, y - GAP, width + 2 * GAP, height + 2 * GAP, undefined, CHOSEN, LINE);
    }
    const { minX, minY, width, height } = this.rect;
    pen.rect(minX, minY, width, height, undefined, ROOM, LINE);
  }

  destroyViews() {
    for (const deco of this.decos) deco.destroyView();
    this.layers[CarrierRoomLayer.Debug].draw.clear();
  }

  buildDecos(): Deco[] {
    return this.decos.map(({ cfg, x, y, z }) => new Deco(cfg, x, y, z));
  }

  // ---- pieces

  /** On top of its layer. */
  newDeco(cfg: DecoConfig, x: number, y: number): EditableDeco {
    // With pieces at 0 and 3 in the layer the new one gets 4; in an empty layer it gets 1.
    const deco = this.make(cfg, x, y, this.getMaxZOfLayer(cfg.layer) + 1);
    this.decos.push(deco);
    this.selection = deco;
    return deco;
  }

  /**
   * The copy is also brought to the top and becomes the selection, through `newDeco`.
   */
  cloneDeco({ cfg, x, y }: EditableDeco, xOffset = CLONE_STEP, yOffset = -CLONE_STEP): EditableDeco {
    return this.newDeco(cfg, x + xOffset, y + yOffset);
  }

  /** Puts another piece into its place. */
  change(deco: EditableDeco, cfg: DecoConfig): EditableDeco {
    const next = this.make(cfg, deco.x, deco.y, deco.z);
    deco.destroyView();
    // Takes the same index, so the list keeps its order. The selection isn't touched here;
    // `changeSelection` sees to that.
    this.decos[this.decos.indexOf(deco)] = next;
    return next;
  }

  changeSelection(cfg: DecoConfig) {
    if (this.selection) this.selection = this.change(this.selection, cfg);
  }

  // ---- order

  getMaxZOfLayer(layer: CarrierRoomLayer): number {
    // The 0 also covers a layer without pieces, where `Math.max` alone would give minus infinity.
    return Math.max(0, ...this.decos.filter(({ cfg }) => cfg.layer === layer).map(({ z }) => z));
  }

  /** Those of the same layer that it covers, or that cover it. */
  private touching(deco: EditableDeco): EditableDeco[] {
    return this.decos.filter((other) => other !== deco && other.cfg.layer === deco.cfg.layer && deco.overlapped(other));
  }

  findFirstDecorationBelow(deco: EditableDeco): EditableDeco | undefined {
    // A piece with the same `z` counts as below here and as above in `findFirstDecorationAbove`,
    // so equal pieces can be parted either way.
    const below = this.touching(deco).filter(({ z }) => z <= deco.z);
    return below.find(({ z }) => z === Math.max(...below.map((each) => each.z)));
  }

  findFirstDecorationAbove(deco: EditableDeco): EditableDeco | undefined {
    const above = this.touching(deco).filter(({ z }) => z >= deco.z);
    return above.find(({ z }) => z === Math.min(...above.map((each) => each.z)));
  }

  moveDown(deco: EditableDeco) {
    const below = this.findFirstDecorationBelow(deco);
    // Goes just under the nearest piece it overlaps: at 5, over pieces at 3 and 1, it gets 2.
    // Pieces that don't overlap are passed over, since swapping with them would change nothing to
    // be seen.
    if (below) deco.z = below.z - 1;
  }

  moveUp(deco: EditableDeco) {
    const above = this.findFirstDecorationAbove(deco);
    if (above) deco.z = above.z + 1;
  }
}
