import { DecorationAreaType } from "../../../common/names/Carrier.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { DBC } from "../../../config/DBC.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { Node } from "../../../engine/Node.ts";
import type { Decoration } from "./RoomDraft.ts";

/** Of a piece whose picture can't be had: it can still be taken down. */
const UNKNOWN_SIZE = 80;

const FRAME = 4;

export const roomPicture = (file: string): string => resPaths.RES_CARRIER_ROOMBG_PATH + file;

/** A piece of furniture in its room. Grounds hold it by its lower left corner, walls and ceilings by the upper one. */
export class FurnitureNode extends Node {
  readonly area: DecorationAreaType;
  private plate?: string;

  constructor(readonly piece: Decoration) {
    super();
    const { type, activeIcon } = DBC.homeDecrate.need(piece.id);
    this.area = type;
    this.size(UNKNOWN_SIZE, UNKNOWN_SIZE);
    this.anchorY = type === DecorationAreaType.Ground ? 1 : 0;
    const picture = this.addChild(new Image());
    picture.on("resize", () => this.size(picture.width, picture.height));
    picture.skin = roomPicture(activeIcon);
    this.update();
  }

  /** Goes where its piece is. */
  update() {
    const { x, y, scaleX } = this.piece;
    this.pos(x, y);
    this.scaleX = scaleX;
  }

  holds(stageX: number, stageY: number): boolean {
    const { x, y } = this.fromStage(stageX, stageY);
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** Lies behind the picture, as a frame that lets the room be seen. */
  light(color = "") {
    this.plate = color;
    this.onResize();
  }

  protected override onResize() {
    if (this.plate !== undefined) this.draw.clear().rect(0, 0, this.width, this.height, undefined, this.plate, FRAME);
  }
}
