/*
 * Runs the home ship: a lift carries the heroes between the bridge, the energy cabin and the
 * kitchen. The two cabins are screens of their own, opened inside this one with it as their
 * parameter, and they call back for titles, the crew and the ride asked for at opening. A ride
 * tells them to leave, closes the doors, moves the pictures, opens the doors and lets the new
 * cabin arrive. `cabin` says where the lift stands and changes when a ride ends; `isRiding` keeps
 * a second ride from starting meanwhile. Dormitories and the secret world open on top.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Carrier } from "../../common/names/Carrier.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { DB, Lang } from "../../config/DB.ts";
import { ease } from "../../engine/ease.ts";
import type { Node } from "../../engine/Node.ts";
import { tween } from "../../engine/Tween.ts";
import { CabinType, firstCabinKeys } from "../../model/home/homeTypes.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../ui/openScreen.ts";
import type { Routine } from "../../ui/Routines.ts";
import { CarrierHomeMainUI } from "../../ui/resui/Interface/carrier.ts";
import { CarrierHomeDropCtrl } from "./CarrierHomeDropCtrl.ts";
import { CarrierHomeEnergyCtrl } from "./CarrierHomeEnergyCtrl.ts";
import { CarrierHomeKitchenCtrl } from "./CarrierHomeKitchenCtrl.ts";
import { CarrierMgr } from "./CarrierMgr.ts";
import { Crew } from "./Crew.ts";

const { CarrierHomeMainCtrl: ID, CarrierHomeDormitoryListCtrl, CarrierHomeRoomLvUpCtrl, BigWorldCtrl } = UI.UICtrlEnum;
const { Bridge, Energy, Kitchen, Dormitory } = CabinType;

const STEP_MS = 500;
const RIDE_MS = 1500;
/** Cabins above and below the one on view. */
const OUT_OF_SIGHT = 1500;
const WALL_HEIGHT = 780;
const DOOR = 300;
const LIFT_FLOOR = 135;
const SIGNS_UP = -240;

/**
 * A place that is no cabin type but can stand in `cabin`, so that `back` knows what to close.
 */
const SECRET_WORLD = "BigWorldCtrl";
type Cabin = CabinType.Bridge | CabinType.Energy | CabinType.Kitchen;

export class CarrierHomeMainView extends CarrierHomeMainUI {}

/** The home ship. A lift goes from the bridge to the energy cabin and the kitchen; the heroes ride along. */
@BaseUiCtrl.bindView(CarrierHomeMainView, ID)
export class CarrierHomeMainCtrl extends BaseUiCtrl<CarrierHomeMainView, "CarrierHomeMainCtrl"> {
  readonly crew = new Crew(this);
  /** The advancement screen was opened from here, so the hero stays chosen. */
  isRankUpOpen = false;
  /** The cabin at which the lift stands. */
  private cabin: Cabin | typeof SECRET_WORLD = Bridge;
  /**
   * Also true while the secret world opens or closes; `back` and `ride` do nothing during that
   * time.
   */
  private isRiding = false;
  private drops!: CarrierHomeDropCtrl;
  /**
   * Both cabin screens are undefined until `setUp` has opened them, which is why `ride` asks with
   * `?.`.
   */
  private energy!: CarrierHomeEnergyCtrl;
  private kitchen!: CarrierHomeKitchenCtrl;

  constructor() {
    super();
    // The layouts of the two cabins are listed here as well, since `setUp` opens them inside this
    // screen.
    for (const name of ["carrier/CarrierHomeMain", "carrier/CarrierHomeEnergy", "carrier/CarrierHomeKitchen"])
      this.addUrl(`resui/Interface/${name}.json`);
    for (const name of ["Common/hero/HeroSelectList", "Common/hero/HeroSelectItem", "Interface/exp/ExpBallEff"])
      this.addUrl(`resui/${name}.json`);
    this.addUrl("res/atlas/res/carrier.atlas");
  }

  override create() {
    super.create();
    const view = this.view!;
    for (const button of [view.btn_back, view.btn_bridge1, view.btn_bridge2, view.btn_bridge3])
      button.on("click", this.back, this);
    view.btn_home.on("click", () => RV.UI.close(ID));
    view.btn_energy.on("click", () => this.ride(Energy));
    view.btn_kitchen.on("click", () => this.ride(Kitchen));
    view.btn_dormitory.on("click", this.pullRope, this);
    for (const button of [view.btn_training, view.btn_tax])
      button.on("click", () => E.event(Evt.TIP_NOTICE, this, ["开发中..."]));
    // Does the same as a tap on one of the drops: the whole bridge is harvested.
    view.btn_allCollect.on("click", () => this.drops.clickDropItem());
    view.btn_createBridge.on("click", () => openScreen(CarrierHomeRoomLvUpCtrl, [Bridge]));
  }

  override onViewAdd() {
    super.onViewAdd();
    // The lift starts at the bridge whenever the view is added, even if it was closed elsewhere or
    // in the middle of a ride.
    this.cabin = Bridge;
    this.isRiding = false;
    const [bridge] = CarrierMgr.inst.getRoomByType(Bridge);
    this.drops = new CarrierHomeDropCtrl({ cabin: bridge, pos: firstCabinKeys.bridge }, this.view!.box_item);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.co(this.setUp());
  }

  private *setUp(): Routine {
    const view = this.view!;
    // Gives the boxes the full size of the view before the cabin screens are opened in them.
    for (const box of [view.box_energy, view.box_kitchen]) box.size(view.width, view.height);
    view.img_floor.skin = "dynamic/datas/carrierRoom/dianti.png";
    this.setTitle(Bridge);
    // The crew must be on the floor first: the cabin screens read `crew.chosen` as soon as they
    // are displayed.
    yield* this.crew.enter(view.box_land);
    this.energy = RV.UI.open(CarrierHomeEnergyCtrl, view.box_energy, [this]);
    this.kitchen = RV.UI.open(CarrierHomeKitchenCtrl, view.box_kitchen, [this]);
    this.drops.initDrops();
    // An opening for the dormitories is handled here, one for the energy cabin in `jumpTo`.
    if (this.jumpType === Dormitory) this.openDormitories();
    // The event can come without a hero; then there is no figure to refresh.
    this.hear(UI.Evt.EXP_UPDATEEXP, (hero) => hero && this.crew.refresh(hero));
    // These listeners come after the cabin screens are opened, because their handlers use
    // `kitchen` and `energy`.
    this.hear(Carrier.Evt.ROOM_LEVELUP_REFRESH, this.showNewLevel);
    this.hear(Evt.UI_HEROSELECT_INDEX, this.onSelectHero);
    this.hear(UI.Evt.CLOSE_RANK_UI, () => {
      this.isRankUpOpen = false;
    });
    this.hear(Carrier.Evt.CLOSE_ROOM, (type: CabinType) => type === Dormitory && this.closeDormitories());
  }

  private get jumpType(): CabinType | undefined {
    return this.params?.[0];
  }

  /** The energy cabin asks for it once it stands. */
  jumpTo() {
    // Can be called more than once: `ride` refuses until both cabins have a view, and again while
    // the lift is moving.
    if (this.jumpType === Energy) this.ride(Energy);
  }

  /** Kitchens and dormitories show the level of one cabin, the others have only one. */
  setTitle(type: CabinType, slot?: number) {
    const { home } = NetMgr.inst.player;
    const isOnly = type === Bridge || type === Energy;
    // Without a slot the key is -1, which finds no cabin, so the title is the bare name. With a
    // cabin of level 3 it is the name followed by "Lv.3".
    const cabin = isOnly ? CarrierMgr.inst.getRoomByType(type)[0] : home.getCabinAndSoltByType(type)[slot ?? -1];
    const name = DB.HomeCabinJson.get(type)?.name ?? "";
    this.view!.btn_title.label = cabin ? `${name}Lv.${cabin.level}` : name;
  }

  private showNewLevel(type: CabinType) {
    // The kitchen list is rebuilt even when the lift is elsewhere; the title changes just for the
    // cabin on view.
    if (type === Kitchen) this.kitchen.initKitchenView();
    if (type !== this.cabin) return;
    this.setTitle(type, type === Kitchen ? this.kitchen.chosen?.pos : undefined);
  }

  // ---- heroes

  changeHerosParent(floor: Node) {
    this.crew.moveTo(floor);
  }

  /** Only in the energy cabin can a hero step forward. */
  private onSelectHero(index: number) {
    if (this.isRankUpOpen || this.cabin !== Energy) return;
    // The selection counts from 0 and the heroes from 1, so index 2 asks for hero 3. Index -1,
    // used when a cabin is left, asks for number 0.
    this.crew.choose(NetMgr.inst.player.hero.getHero(index + 1));
    this.energy.initEnergyView();
  }

  /** On the floor of the cabin on view. */
  private gatherHeroes() {
    // On the bridge this screen is its own guest; all three views have a `box_land`.
    const guest = this.cabin === Energy ? this.energy : this.cabin === Kitchen ? this.kitchen : this;
    this.changeHerosParent(guest.view!.box_land);
    // The selection list may still have a hero marked, so its index is asked for again. Without an
    // answer -1 is used, and outside the energy cabin the call has no effect.
    this.onSelectHero(E.get(Evt.UI_GET_HEROSELECT_INDEX, this) ?? -1);
  }

  // ---- the lift

  private back() {
    if (this.isRiding) return;
    // From the bridge it closes the screen, from the secret world it goes back to the bridge, and
    // from the other cabins the lift rides up.
    if (this.cabin === Bridge) RV.UI.close(ID);
    else if (this.cabin === SECRET_WORLD) this.co(this.closeBigWorld());
    else this.ride(Bridge);
  }

  private ride(to: Cabin) {
    if (this.isRiding || !this.energy?.view || !this.kitchen?.view) return;
    // Set before the routine starts, so that a second tap finds the lift taken.
    this.isRiding = true;
    this.co(this.rideTo(to));
  }

  private *rideTo(to: Cabin): Routine {
    const view = this.view!;
    // `cabin` keeps its old value until the doors have opened again: `leaveCabin` and `moveCabins`
    // both need to know where the ride began.
    this.leaveCabin();
    // The new cabin is filled before its picture comes into sight.
    if (to === Energy) this.energy.initEnergyView();
    if (to === Kitchen) this.kitchen.prepare();
    // The heroes change to this screen's floor for the ride, as both cabin floors move with their
    // pictures.
    this.changeHerosParent(view.box_land);
    yield this.moveDoors(true);
    // The signs change behind closed doors, with `SIGNS_UP` having taken them out of the way.
    this.showSigns(to);
    yield this.moveCabins(this.cabin as Cabin, to);
    yield this.moveDoors(false);
    // Must come before `enterCabin`, which takes the floor, the drops and the title from it.
    this.cabin = to;
    this.isRiding = false;
    this.enterCabin();
  }

  /** What belongs to the cabin on view goes out of sight. */
  private leaveCabin() {
    // The hero can step back just while `cabin` is still the energy cabin, so this has to happen
    // before the ride changes it.
    this.onSelectHero(-1);
    this.view!.box_btns.visible = false;
    this.drops.clearDrops();
    // Both cabins are told to leave, whichever one is on view.
    this.energy.leave();
    this.kitchen.leave();
  }

  private enterCabin() {
    this.gatherHeroes();
    if (this.cabin === Energy) this.energy.arrive();
    else if (this.cabin === Kitchen) this.kitchen.arrive();
    else {
      this.view!.box_btns.visible = true;
      this.drops.initDrops();
    }
    // The kitchen is named by the chosen one's slot, and without a choice the title has no level.
    this.setTitle(this.cabin as Cabin, this.cabin === Kitchen ? this.kitchen.chosen?.pos : undefined);
  }

  /** The sign of the cabin on view leads back to the bridge. */
  private showSigns(to: Cabin) {
    const { btn_energy, btn_kitchen, img_title1, img_title2 } = this.view!;
    const signs = [
      [Energy, btn_energy, img_title1],
      [Kitchen, btn_kitchen, img_title2],
    ] as const;
    for (const [cabin, button, title] of signs) {
      // On a ride to the energy cabin its own button goes and its title shows the bridge, while
      // the kitchen keeps its button and title.
      button.visible = cabin !== to;
      title.skin = `res/carrier/title_${cabin === to ? Bridge : cabin}.png`;
    }
  }

  private move(node: Node, to: Partial<Node>, ms: number): Promise<void> {
    // Turns the end of a tween into a promise, so that a routine can wait for it and several can
    // be joined.
    return new Promise((done) => tween(node, to as object, ms, { replace: true, done }));
  }

  private moveDoors(areClosed: boolean): Promise<unknown> {
    const { img_left, img_right, img_floor, box_btnEnergy, box_btnKitchen } = this.view!;
    return Promise.all([
      this.move(img_right, { right: areClosed ? DOOR : 0 }, STEP_MS),
      this.move(img_left, { left: areClosed ? 0 : -DOOR }, STEP_MS),
      this.move(img_floor, { bottom: areClosed ? 0 : -LIFT_FLOOR }, STEP_MS),
      ...[box_btnEnergy, box_btnKitchen].map((sign) => this.move(sign, { y: areClosed ? SIGNS_UP : 0 }, STEP_MS)),
    ]);
  }

  /** The bridge is above all other cabins. */
  private moveCabins(from: Cabin, to: Cabin): Promise<unknown> {
    const { box_wall, box_bridge, box_energy, box_kitchen, height } = this.view!;
    const pictures = { [Bridge]: box_bridge, [Energy]: box_energy, [Kitchen]: box_kitchen };
    // The direction in which the pictures move. Going down it is -1: the new cabin starts at 1500
    // and rises to 0, the old one goes to -1500, and the wall passes from the lower edge to -780.
    // To the bridge it is 1 and all this is reversed.
    const way = to === Bridge ? 1 : -1;
    box_wall.y = way < 0 ? height : -WALL_HEIGHT;
    // The target is placed out of sight first, on the side from which it has to come in.
    pictures[to].y = -way * OUT_OF_SIGHT;
    return Promise.all([
      this.move(box_wall, { y: way < 0 ? -WALL_HEIGHT : height }, RIDE_MS),
      this.move(pictures[from], { y: way * OUT_OF_SIGHT }, RIDE_MS),
      new Promise<void>((done) => this.showTween(pictures[to], { y: 0 }, RIDE_MS, this, done, undefined, 0, true)),
    ]);
  }

  // ---- dormitories

  private pullRope() {
    const { img_lineDormitory: rope } = this.view!;
    // The rope stretches to 200 in 250 ms and springs back to 160 in 175 ms. It moves during a
    // ride too, but the dormitories don't open then.
    tween(rope, { height: 200 }, STEP_MS / 2, {
      ease: ease.elasticOut,
      replace: true,
      done: () => tween(rope, { height: 160 }, STEP_MS * 0.35, { ease: ease.elasticOut }),
    });
    if (!this.isRiding) this.openDormitories();
  }

  private openDormitories() {
    const { box_dormitory, box_energy, box_kitchen } = this.view!;
    openScreen(CarrierHomeDormitoryListCtrl, [Dormitory, this.params?.[1]], null, box_dormitory);
    const list = RV.UI.get(CarrierHomeDormitoryListCtrl);
    // If the list did not open, the cabins stay visible and the hero stays chosen.
    if (!list) return;
    Object.assign(list, { homeMainCtrl: this });
    box_energy.visible = box_kitchen.visible = false;
    this.onSelectHero(-1);
  }

  private closeDormitories() {
    const view = this.view!;
    // Both cabin boxes can be shown again, because a cabin that is not on view hides its own
    // content.
    for (const box of [view.box_top, view.box_jumpToBtns, view.box_energy, view.box_kitchen]) box.visible = true;
    // Brings the heroes back to the floor of the cabin where the lift stands, and the marked hero
    // forward if that is the energy cabin.
    this.gatherHeroes();
  }

  // ---- the secret worlds, to which no button leads yet

  onExploreClick() {
    // Without an entry both conditions are 0.
    const { heroNum = 0, heroLevel = 0 } = DB.SecretWorldJson.get(1) ?? {};
    if (!NetMgr.inst.player.hero.checkHeroNumLevel(heroNum, heroLevel))
      E.event(Evt.TIP_NOTICE, this, [Lang("blackShop_open_condition", heroNum, heroLevel)]);
    else if (!this.isRiding) this.co(this.openBigWorld());
  }

  private *openBigWorld(): Routine {
    const { btn_explore, box_bigWorld, box_jumpToBtns, box_screen, img_screen, btn_title } = this.view!;
    // Blocks `back` until the world is fully on view. From then on `cabin` makes `back` close it.
    this.isRiding = true;
    this.cabin = SECRET_WORLD;
    btn_explore.visible = box_jumpToBtns.visible = false;
    openScreen(BigWorldCtrl, [true], null, box_bigWorld);
    // The three moves follow one another: the screen comes down, its picture grows, and the world
    // fades in. `closeBigWorld` takes them in the opposite order.
    yield this.move(box_screen, { y: 0 }, STEP_MS);
    yield this.move(img_screen, { scaleX: 2.5, scaleY: 2.5, y: -230, x: -792 }, STEP_MS);
    yield this.move(box_bigWorld, { alpha: 1 }, STEP_MS);
    btn_title.label = "秘境探索";
    this.isRiding = false;
  }

  private *closeBigWorld(): Routine {
    const { btn_explore, box_bigWorld, box_jumpToBtns, box_screen, img_screen } = this.view!;
    this.isRiding = true;
    yield this.move(box_bigWorld, { alpha: 0 }, STEP_MS);
    // Closed after it has faded out, so it does not vanish at once.
    RV.UI.close(BigWorldCtrl);
    yield this.move(img_screen, { scaleX: 1, scaleY: 1, y: 0, x: 67 }, STEP_MS);
    yield this.move(box_screen, { y: -720 }, STEP_MS);
    btn_explore.visible = box_jumpToBtns.visible = true;
    // The lift counts as standing at the bridge again before the block is lifted, so the next
    // `back` closes the ship.
    this.cabin = Bridge;
    this.isRiding = false;
    this.setTitle(Bridge);
  }

  override onViewRemove() {
    this.drops.clearDrops();
    this.crew.leave();
    // These screens live inside this one, so they are closed with it. The secret world is closed
    // just when the lift's place says that it is open.
    for (const guest of [CarrierHomeEnergyCtrl, CarrierHomeKitchenCtrl, CarrierHomeDormitoryListCtrl])
      RV.UI.close(guest);
    if (this.cabin === SECRET_WORLD) RV.UI.close(BigWorldCtrl);
    super.onViewRemove();
  }
}
