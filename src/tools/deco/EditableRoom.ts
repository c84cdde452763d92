/*
 * Runs the editing of one room: choosing, replacing, adding, stacking and dragging decorations. It
 * copies the resting decorations into editable ones, and `buildDecorations` turns them back into
 * resting data on leaving. Each tick settles the selection first, because the key commands act on
 * it, then moves and limits every decoration, and draws the frames last from the updated pictures.
 */
import type { Rectangle } from "pixi.js";
import type { Node } from "../../engine/Node.ts";
import type { DecoRoom } from "./DecoRoom.ts";
import { Deco } from "./DecoRoom.ts";
import { cfgs, Layer } from "./decos.ts";
import { EditableDeco } from "./EditableDeco.ts";
import { createEditKeys, isPressed, sampleKeys } from "./keys.ts";

/** Slots of the keys. The first nine choose a decoration. */
enum EditorKeys {
  SelDeco1 = 0,
  /**
   * The nine entries of `cfgs` fill slots 0 to 8. A tenth would land on this slot and be
   * overwritten by it.
   */
  NewDeco = 9,
  MoveDown = 10,
  MoveUp = 11,
}
const { SelDeco1, NewDeco, MoveDown, MoveUp } = EditorKeys;

const KEY_1 = 49;
const [KEY_N, MINUS, MINUS_OF_FIREFOX, EQUALS, EQUALS_OF_FIREFOX] = [78, 189, 173, 187, 61];
const BESIDE = 30;
const LINE = 4;
const GAP = 2;

/** The room that is being furnished. */
export class EditableRoom {
  readonly slotID: number;
  readonly rect: Rectangle;
  readonly decos: EditableDeco[] = [];
  selection?: EditableDeco = undefined;
  private readonly keys = createEditKeys(
    ...cfgs.map((_, i) => [SelDeco1 + i, KEY_1 + i] as const),
    [NewDeco, KEY_N],
    [MoveDown, MINUS, MINUS_OF_FIREFOX],
    [MoveUp, EQUALS, EQUALS_OF_FIREFOX],
  );

  constructor(
    private readonly layers: readonly Node[],
    { slotID, rect, decos = [] }: DecoRoom,
  ) {
    this.slotID = slotID;
    this.rect = rect;
    for (const { cfg, x, y, z } of decos) this.add(new EditableDeco(cfg, x, y, z));
  }

  private add(deco: EditableDeco): EditableDeco {
    deco.createView(this.layers);
    this.decos.push(deco);
    return deco;
  }

  buildDecorations(): Deco[] {
    return this.decos.map(({ cfg, x, y, z }) => new Deco(cfg, x, y, z));
  }

  destroyViews() {
    for (const deco of this.decos) deco.destroyView();
    // The frames live in a layer shared with the other rooms, so they have to be cleared on
    // leaving.
    this.layers[Layer.Hint].draw.clear();
  }

  tick() {
    sampleKeys(this.keys);
    this.handleSelectEvent();
    this.handleChangeDecoration();
    this.handleNewDeco();
    this.handleChangeZOrder();
    // Runs after the key handlers, so a decoration added or replaced in this tick already gets its
    // place before it is drawn.
    for (const deco of this.decos) {
      deco.handleMoveEvent();
      deco.limitInArea(this.rect);
      deco.syncView();
    }
    this.handleHint();
  }

  private handleSelectEvent() {
    // Takes one press per tick; a second flagged decoration waits for the next.
    const pressed = this.decos.find(({ selectEvent }) => selectEvent);
    if (!pressed) return;
    pressed.selectEvent = false;
    this.selection = pressed;
  }

  private handleChangeDecoration() {
    for (const [i, cfg] of cfgs.entries()) {
      // Read anew in each pass because the selection may just have been replaced; of two digits
      // pressed together the higher one wins.
      const { selection } = this;
      if (!selection || !isPressed(this.keys, SelDeco1 + i)) continue;
      const next = new EditableDeco(cfg, selection.x, selection.y, selection.z);
      selection.destroyView();
      next.createView(this.layers);
      // The replacement takes over the list position as well as the place and `z`, though its
      // layer may differ.
      this.decos[this.decos.indexOf(selection)] = this.selection = next;
    }
  }

  private handleNewDeco() {
    if (!isPressed(this.keys, NewDeco)) return;
    const { selection, rect } = this;
    const cfg = selection?.cfg ?? cfgs[0];
    const x = selection ? selection.x + BESIDE : rect.x + rect.width / 2;
    const y = selection ? selection.y - BESIDE : rect.y + rect.height / 2;
    const heights = this.decos.filter((deco) => deco.cfg.layer === cfg.layer).map(({ z }) => z);
    // `Math.max` of nothing is -Infinity, hence the 0. Heights 1, 4 and 2 put the new decoration
    // at 5, an empty layer at 1.
    const top = heights.length > 0 ? Math.max(...heights) : 0;
    this.selection = this.add(new EditableDeco(cfg, x, y, top + 1));
  }

  /** Past the next one that it covers or is covered by. */
  private handleChangeZOrder() {
    const { selection } = this;
    if (!selection) return;
    // From 5 with the next lower at 3 it goes to 2. Without a neighbour the fallback cancels out:
    // 5 + 1 - 1 leaves 5.
    if (isPressed(this.keys, MoveDown)) selection.z = (this.next(-1)?.z ?? selection.z + 1) - 1;
    if (isPressed(this.keys, MoveUp)) selection.z = (this.next(1)?.z ?? selection.z - 1) + 1;
  }
  /**
   * Finds the nearest overlapping decoration of the same layer in the given direction. An equal
   * `z` counts as distance 0, so ties can be broken both ways.
   */
  private next(way: -1 | 1): EditableDeco | undefined {
    const selection = this.selection!;
    const distance = ({ z }: EditableDeco) => (z - selection.z) * way;
    return this.decos
      .filter((deco) => deco !== selection && deco.cfg.layer === selection.cfg.layer && deco.overlapped(selection))
      .filter((deco) => distance(deco) >= 0)
      .sort((a, b) => distance(a) - distance(b))[0];
  }

  private handleHint() {
    const { draw } = this.layers[Layer.Hint];
    draw.clear();
    const { x, y, width, height } = this.rect;
    if (this.selection?.view) {
      const { minX, minY, width, height } = this.selection.bounds;
      // Leaves 6 on each side, so a picture of 100 by 50 gets a frame of 112 by 62.
      const away = LINE + GAP;
      draw.rect(minX - away, minY - away, width + 2 * away, height + 2 * away, undefined, "#00FF00", LINE);
    }
    draw.rect(x, y, width, height, undefined, "#00008F", LINE);
  }
}
