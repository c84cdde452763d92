/*
 * Ties the player's cabins, their views, the camera and the pointer together into an editor of the
 * home. The layout is read into `originStates` and copied into `states`, and the yard's cabins
 * write every move straight into the objects of that copy. What can be saved is found by comparing
 * the two maps. Presses and drags come from the sensor and move either the selected cabin or the
 * camera, while `update` lets cabins fall. `beginEdit` and `endEdit` have to alternate, and both
 * drop moves that were not saved.
 */
import { assert } from "../../../common/assert.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { CabinType } from "../../../model/home/homeTypes.ts";
import { firstCabinKeys } from "../../../model/home/homeTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { Consts } from "../../../world/Consts.ts";
import { SafeWorldComp } from "../../../world/flow/SafeWorldComp.ts";
import type { XY } from "../../../world/level/Ground.ts";
import { Rect } from "../../../world/Rect.ts";
import type { World } from "../../../world/World.ts";
import { CabinYard } from "./CabinYard.ts";
import type { EditableCabin } from "./EditableCabin.ts";
import { HomeCamera } from "./HomeCamera.ts";
import type { Gestures } from "./InputSensor.ts";
import { InputSensor } from "./InputSensor.ts";
import type { CabinState, CabinStates } from "./layout.ts";
import {
  align,
  cloneCabinStates,
  drawAlignGrids,
  getCabinOrigin,
  makeCabinStatesFromPlayer,
  peek,
  serialize,
} from "./layout.ts";

const { TileWidth, TileHeight } = Consts;

const kGridColor = "#a4c5e9";
const kHintBorder = 8;
/** Pulses a second. */
const kHintSpeed = 2;
const FITS = "#00ff00";
const DOES_NOT_FIT = "#ff0000";

/**
 * Only placed cabins count, sorted by uid, so the order in which a map was filled makes no
 * difference.
 */
const textOf = (states: CabinStates) => JSON.stringify(serialize(states));

/** The player's own island: his hero walks between the cabins, and he arranges them. */
export class HomelandComp extends SafeWorldComp implements Gestures {
  private readonly yard: CabinYard;
  private readonly camera: HomeCamera;
  private readonly sensor = new InputSensor(this);
  private readonly cabinRoot: Node;
  private readonly grid: Node;
  private readonly hint: Node;

  /** As the server has them, and as they stand now. */
  private originStates: CabinStates = new Map();
  /**
   * The yard's cabins hold these very objects, so the map and the cabins must be replaced
   * together, as `reset` does.
   */
  private states: CabinStates = new Map();
  private loaded: Promise<void> = Promise.resolve();

  private isEditing = false;
  /** Seconds of editing. */
  private time = 0;
  /**
   * The zoom for which the lines were drawn last; 0 while there are none.
   */
  private gridZoom = 0;
  private selection?: EditableCabin = undefined;
  /** Where the selection is held, from its upper left corner. */
  private grip?: XY = undefined;
  /** The cabins in store are others than before. */
  refreshEvent = false;

  constructor(world: World) {
    super(world);
    const origin = getCabinOrigin(world);
    const { editWidth, editHight } = assert(NetMgr.inst.player.home.getBridgeLevelCfg(), "the home has no level");
    // Heights are negative, as y grows downwards and the ground lies at 0: an `editHight` of 600
    // allows y from -600 to 0.
    this.yard = new CabinYard(world.level.tmxWorld, origin, new Rect(0, -editHight, editWidth, 0));
    this.camera = new HomeCamera(world);
    this.cabinRoot = world.root.addChild(new Node()).pos(origin.x, origin.y);
    this.grid = this.cabinRoot.addChild(new Node());
    this.hint = this.cabinRoot.addChild(new Node());
  }

  override begin() {
    this.readPlayer();
    super.begin();
  }

  /** The player sees his home when it stands. */
  protected override async appear() {
    await this.loaded;
    super.appear();
  }

  override update(dt: number) {
    this.yard.update(dt, this.selection);
    if (!this.isEditing) return;
    this.time += dt;
    this.updateGrids();
    this.updateHint();
  }

  override destroy() {
    super.destroy();
    // The sensor's node and listeners hang on the stage, not on the world, and would outlive it.
    this.sensor.destroy();
    RV.UI.close(UI.UICtrlEnum.ArkEditCtrl);
  }

  // ---- layout

  /** Cabins may have been built or moved elsewhere. */
  private readPlayer() {
    this.originStates = makeCabinStatesFromPlayer();
    this.reset();
  }

  /** Back to what the server has. */
  reset() {
    // Has to come before `load`, while the yard still knows the selection: `remove` looks a cabin
    // up among those of the yard, which are all new afterwards.
    this.unselect();
    this.states = cloneCabinStates(this.originStates);
    this.loaded = this.yard.load(this.states);
    this.refreshEvent = true;
  }

  get canSave(): boolean {
    // A cabin that is carried off and put back gives the same text again, so there is nothing to
    // save.
    return this.isEditing && !this.yard.isFalling && textOf(this.states) !== textOf(this.originStates);
  }

  @oneAtATime
  async save() {
    const { home } = NetMgr.inst.player;
    // The copy is fixed before the wait. Moves made while the server answers go into `states`
    // alone, and still count as unsaved when the copy becomes `originStates`.
    const saved = cloneCabinStates(this.states);
    const { cabins } = serialize(saved);
    const [isAllowed, code] = home.checkCanSetHome(cabins);
    if (!isAllowed) return tellRefusal(code);
    if (!(await ask(NetMgr.inst.rpc.home.setCabin(cabins)))) return;
    this.originStates = saved;
    // The player has left the editor meanwhile, which brought back the layout before.
    if (!this.isEditing && this.world.running) this.reset();
  }

  popRefreshEvent(): boolean {
    const isDue = this.refreshEvent;
    this.refreshEvent = false;
    return isDue;
  }

  /** The kinds of cabins that stand in the home, or lie in store. */
  collectTypeIDs(placed: boolean): CabinType[] {
    const found = [...this.states.values()].filter((state) => state.placed === placed);
    return [...new Set(found.map(({ typeID }) => typeID))];
  }

  statisticCabinNum(type: CabinType, placed: boolean): number {
    return [...this.states.values()].filter((state) => state.typeID === type && state.placed === placed).length;
  }

  // ---- edit mode

  beginEdit() {
    assert(!this.isEditing, "the home is being edited already");
    const { world } = this;
    // While a preview lasts the camera ignores drags and zooms, so it must not reach into editing.
    this.endPreview();
    this.isEditing = true;
    this.readPlayer();
    // Nothing is saved before all cabins are known to rest.
    this.yard.isFalling = true;
    this.sensor.enable(true);
    this.camera.overlook(this.cabinRoot.x, this.cabinRoot.y);
    const [port] = world.records.ports;
    world.focusActor?.setPositionForce(port.x, port.y);
    world.scale = GG.Setting.CAMERA_MAINCITY_FINAL_SCALE;
  }

  endEdit() {
    assert(this.isEditing, "the home is not being edited");
    // Before `follow`, or else the view from before the preview would be put back over it.
    this.endPreview();
    this.isEditing = false;
    this.sensor.enable(false);
    this.camera.follow();
    this.grid.draw.clear();
    this.hint.draw.clear();
    // The lines are wiped, and at an unchanged zoom `updateGrids` would not draw them again.
    this.gridZoom = 0;
    this.reset();
  }

  get isPreviewing(): boolean {
    return this.camera.isPreviewing;
  }
  beginPreview() {
    this.camera.beginPreview();
  }
  endPreview() {
    this.camera.endPreview();
  }

  // ---- hands

  press(x: number, y: number) {
    const at = this.cabinRoot.fromStage(x, y);
    const cabin = peek(this.yard.cabins, at.x, at.y);
    if (cabin) this.selectCabin(cabin);
    // Beside all cabins there is no grip, so a drag moves the camera although the selection stays.
    this.grip = cabin && { x: at.x - cabin.viewRect.minX, y: at.y - cabin.viewRect.minY };
  }

  drag(x: number, y: number, dx: number, dy: number) {
    const { selection, grip } = this;
    if (!selection || !grip) return this.camera.drag(dx, dy);
    const at = this.cabinRoot.fromStage(x, y);
    this.moveCabin(selection, at.x - grip.x, at.y - grip.y);
  }

  zoom(delta: number) {
    this.camera.zoom(delta);
  }

  /** To the nearest tile. The ground gives way to nothing. */
  private moveCabin(cabin: EditableCabin, x: number, y: number) {
    // Only the ground is enforced here; other cabins and the sides are left to `canPlace`. For a
    // cabin 300 high and tiles of 60, a y of -100 is aligned to -120 and then held at -300, so
    // that its lower edge is at 0.
    cabin.moveViewTo(align(x, TileWidth), Math.min(align(y, TileHeight), -cabin.viewRect.height));
  }

  // ---- selection

  get isSelectionValid(): boolean {
    return this.selection !== undefined;
  }

  canPlaceSelection(): boolean {
    return !!this.selection && this.yard.canPlace(this.selection);
  }

  getSelectionRectOnStage(): { x: number; y: number; width: number; height: number } | undefined {
    if (!this.selection) return undefined;
    const { minX, minY, maxX, maxY } = this.selection.viewRect;
    const { x, y } = this.cabinRoot.toStage(minX, minY);
    const end = this.cabinRoot.toStage(maxX, maxY);
    return { x, y, width: end.x - x, height: end.y - y };
  }

  private selectCabin(cabin: EditableCabin) {
    // Going on would send a cabin without a place back to the store at a second press.
    if (cabin === this.selection) return;
    this.unselect();
    this.selection = cabin;
    // It becomes the last of the yard's cabins, and `peek` takes the last one under the point.
    this.yard.popup(cabin);
  }

  /** A cabin that was taken out of the store and has no place yet goes back. */
  private unselect() {
    const { selection } = this;
    this.selection = this.grip = undefined;
    if (selection && !selection.state.placed) this.yard.remove(selection);
  }

  /** Takes a cabin of this kind out of the store. It stands in the home once it is confirmed. */
  newCabin(type: CabinType) {
    const isStored = ({ typeID, placed }: CabinState) => typeID === type && !placed;
    // May find the state of the cabin in hand, if that is not confirmed. The new cabin then takes
    // over the state, and `selectCabin` takes the old one down.
    const state = [...this.states.values()].find(isStored);
    if (!state || !this.isEditing) return;
    const { cabin } = this.yard.add(state);
    const middle = this.cabinRoot.fromStage(stage.width / 2, stage.height / 2);
    this.moveCabin(cabin, middle.x - cabin.viewRect.width / 2, middle.y - cabin.viewRect.height / 2);
    this.selectCabin(cabin);
  }

  placeSelection() {
    if (!this.selection) return;
    if (!this.canPlaceSelection()) return tellRefusal("cabin_no_room");
    // Set before `unselect`, which would take the cabin out of the yard otherwise.
    this.selection.state.placed = true;
    this.unselect();
    this.refreshEvent = true;
  }

  /** Puts the cabin into the store. */
  recycleSelection() {
    const { selection } = this;
    if (!selection) return;
    if (Object.values(firstCabinKeys).includes(selection.state.uid)) return tellRefusal("cabin_must_stay");
    selection.state.placed = false;
    this.unselect();
    this.refreshEvent = true;
  }

  // ---- lines

  /** As thin as a line of the screen. */
  private updateGrids() {
    const zoom = this.world.root.scaleX;
    if (zoom === this.gridZoom) return;
    this.gridZoom = zoom;
    const { width, height } = this.yard.area;
    const [columns, rows] = [Math.floor(width / TileWidth), Math.floor(height / TileHeight)];
    // A width of 1 / zoom cancels the zoom: at 0.5 the lines are 2 wide in the world.
    drawAlignGrids(this.grid.draw.clear(), columns, rows, kGridColor, 1 / zoom);
  }

  private updateHint() {
    const pen = this.hint.draw.clear();
    if (!this.selection) return;
    const { minX, minY, width, height } = this.selection.viewRect;
    pen.rect(minX, minY, width, height, undefined, this.getHintColor(), kHintBorder);
  }

  private getHintColor(): string {
    // Rises from 0 to 1 and back within each pulse. At 0.125 seconds the pulse is a quarter done,
    // alpha is 1 - |0.5 - 1| = 0.5, and the digits are 7f.
    const alpha = 1 - Math.abs(2 * ((this.time * kHintSpeed) % 1) - 1);
    const digits = Math.floor(255 * alpha)
      .toString(16)
      .padStart(2, "0");
    return (this.canPlaceSelection() ? FITS : DOES_NOT_FIT) + digits;
  }
}
