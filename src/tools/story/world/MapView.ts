import { Panel } from "../../../engine/controls/Panel.ts";
import { keyboard } from "../../../engine/keyboard.ts";
import { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { EditAnimationUI } from "../../../ui/resui/Interface/editGameStory.ts";
import { CameraType } from "../../../world/CameraType.ts";
import { current } from "../../../world/current.ts";
import type { XY } from "../../../world/level/Ground.ts";
import { PopNotice } from "../PopNotice.ts";

/** At this speed the camera is there within a frame. */
const AT_ONCE = 30;
const ZOOM_STEP = 0.02;
const LEAST_ZOOM = 0.1;
const BACK_QUOTE = 192;
const AREA_COLOR = "#623232";

const held = (value: number, low: number, high: number) => Math.max(low, Math.min(value, Math.max(low, high)));

/** The panel in which the map is seen: its size, and what part of the map it shows. */
export class MapView {
  /** The world hangs its picture here. Lights and backgrounds reach as far as the game's screen, and so does this. */
  readonly _mapContainer = new Panel();
  /** Hears that the map is taken in hand. */
  onPan = () => {};

  private drag?: { touchId: number; x: number; y: number } = undefined;
  private area = new Node();

  constructor(private readonly view: EditAnimationUI) {
    const { panel_mapContainer: panel, textInput_mapW, textInput_mapH } = view;
    panel.addChild(this._mapContainer);
    this._mapContainer.size(stage.width, stage.height);
    panel.on("down", this.onMapPanelMouseDown, this);
    panel.on("wheel", this.onMouseWheelHandler, this);
    stage.on("move", this.onStageMoveHandler, this);
    textInput_mapW.text = panel.width;
    textInput_mapH.text = panel.height;
    textInput_mapW.on("blur", () => this.resetMapSize(this.sizeIn("W", 1280), panel.height));
    textInput_mapH.on("blur", () => this.resetMapSize(panel.width, this.sizeIn("H", 720)));
    this.resetMapSize(panel.width, panel.height);
  }

  /** What was typed, or the usual size in its place. */
  private sizeIn(side: "W" | "H", usual: number): number {
    const input = this.view[`textInput_map${side}`];
    if (/^0*[1-9]\d*$/.test(input.text)) return Number(input.text);
    PopNotice(`无效${side === "W" ? "宽" : "高"}度，已重置为${usual}`);
    input.text = usual;
    return usual;
  }

  /** Shows the map at another size. What is larger than its place is shown smaller. */
  resetMapSize(width: number, height: number) {
    const { panel_mapContainer: panel } = this.view;
    const share = Math.min(width / stage.width, height / stage.height);
    this._mapContainer.scale.set(share);
    this._mapContainer.pos((width - stage.width * share) / 2, (height - stage.height * share) / 2);
    panel.size(width, height);
    const place = panel.parent as Node;
    const fit = Math.min(1, place.width / width, place.height / height);
    panel.scale.set(fit);
    panel.pos((place.width - width * fit) / 2, (place.height - height * fit) / 2);
  }

  /** The map's point at a point of the stage. */
  getMapPosByStagePos(stageX: number, stageY: number): XY | undefined {
    return current.world?.root.fromStage(stageX, stageY);
  }

  private onStageMoveHandler({ stageX, stageY }: Touch) {
    const at = this.getMapPosByStagePos(stageX, stageY);
    if (at) this.view.lab_mapMousePoint.text = `场景坐标：${Math.floor(at.x)} , ${Math.floor(at.y)}`;
  }

  // ---- moved by hand

  private onMapPanelMouseDown({ touchId, stageX, stageY }: Touch) {
    if (this.drag || !current.world) return;
    this.drag = { touchId, x: stageX, y: stageY };
    stage.on("move", this.onMapPanelMouseMove, this);
    stage.on("up", this.onMapPanelMouseUp, this);
  }

  private onMapPanelMouseUp({ touchId }: Touch) {
    if (touchId !== this.drag?.touchId) return;
    this.drag = undefined;
    stage.off("move", this.onMapPanelMouseMove, this);
    stage.off("up", this.onMapPanelMouseUp, this);
  }

  private onMapPanelMouseMove({ touchId, stageX, stageY }: Touch) {
    const { drag } = this;
    if (touchId !== drag?.touchId || !current.world) return;
    this.onPan();
    const from = this.getMapPosByStagePos(drag.x, drag.y)!;
    const to = this.getMapPosByStagePos(stageX, stageY)!;
    if (keyboard.isDown(BACK_QUOTE)) {
      this.drawTriggerRect(from, to);
      return;
    }
    this.look((at) => ({ x: at.x + from.x - to.x, y: at.y + from.y - to.y }));
    this.drag = { touchId, x: stageX, y: stageY };
  }

  /** Lets go of whoever was followed, and shows another place. */
  private look(move: (at: XY) => XY, zoom = (scale: number) => scale) {
    const { world } = current;
    if (!world) return;
    const { camera, cameraMgr, level } = world;
    const isFree = camera.cameraType === CameraType.NoFocus;
    const scale = zoom(isFree ? cameraMgr.specialScale : camera.scale);
    const { x, y } = move(isFree ? { x: cameraMgr.targetX, y: cameraMgr.targetY } : camera);
    const [halfWidth, halfHeight] = [stage.width / scale / 2, stage.height / scale / 2];
    const { rect } = level;
    cameraMgr.setNoFocusData(
      held(x, rect.x + halfWidth, rect.right - halfWidth),
      held(y, rect.y + halfHeight, rect.bottom - halfHeight),
      AT_ONCE,
      scale,
    );
    camera.cameraType = CameraType.NoFocus;
  }

  private onMouseWheelHandler({ nearer }: Touch) {
    const step = nearer > 0 ? ZOOM_STEP : -ZOOM_STEP;
    this.look(
      (at) => at,
      (scale) => Math.max(LEAST_ZOOM, scale + step),
    );
  }

  /** Shows a rectangle whose corners can be read beside the map. */
  private drawTriggerRect(from: XY, to: XY) {
    // The one before may have gone with its world.
    if (this.area.destroyed) this.area = new Node();
    current.world!.root.addChild(this.area);
    this.area.draw.clear().rect(from.x, from.y, to.x - from.x, to.y - from.y, AREA_COLOR);
  }
}
