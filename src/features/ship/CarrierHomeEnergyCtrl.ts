/*
 * Shows the shared experience as a filled ball and lets the chosen hero level up or go on to
 * advancement. The hero comes from the main screen's crew, so `initEnergyView` has to run again
 * whenever the choice, the experience or a cabin level changes. The main screen calls `arrive`
 * when the lift has opened and `leave` before it departs; between the two the content is visible
 * and the drops fall. A level-up redraws the view through an event and then sends orbs from the
 * ball to the hero.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Carrier } from "../../common/names/Carrier.ts";
import { Guide } from "../../common/names/Guide.ts";
import { UI } from "../../common/names/UI.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { numFormat } from "../../common/StringUtil.ts";
import { DB } from "../../config/DB.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { CabinType, firstCabinKeys } from "../../model/home/homeTypes.ts";
import { GuideFinishType } from "../../model/quest/questTypes.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { HoldRepeat } from "../../ui/HoldRepeat.ts";
import { ExpBallEffectView } from "../../ui/hero/ExpBallEffectView.ts";
import { oneAtATime } from "../../ui/oneAtATime.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { CarrierHomeEnergyUI } from "../../ui/resui/Interface/carrier.ts";
import { levelUpHero } from "../heroes/growth.ts";
import { CarrierHomeDropCtrl } from "./CarrierHomeDropCtrl.ts";
import type { CarrierHomeMainCtrl } from "./CarrierHomeMainCtrl.ts";
import { CarrierMgr } from "./CarrierMgr.ts";
import { ExpOrbs } from "./ExpOrbs.ts";
import { Panel } from "./Panel.ts";

const { CarrierHomeEnergyCtrl: ID, CarrierHomeRoomLvUpCtrl, RankMainCtrl } = UI.UICtrlEnum;

const PANEL_WIDTH = 138;
/** Opens advancement, in games that have it. */
const ADVANCEMENT_STAGE = 140601;

export class CarrierHomeEnergyView extends CarrierHomeEnergyUI {}

/** Here the heroes spend the experience that they share. */
@BaseUiCtrl.bindView(CarrierHomeEnergyView, ID)
export class CarrierHomeEnergyCtrl extends BaseUiCtrl<CarrierHomeEnergyView, "CarrierHomeEnergyCtrl"> {
  private main!: CarrierHomeMainCtrl;
  private drops!: CarrierHomeDropCtrl;
  private ball!: ExpBallEffectView;
  private orbs!: ExpOrbs;
  private hold!: HoldRepeat;

  constructor() {
    super();
    this.addUrl("resui/Interface/carrier/CarrierHomeEnergy.json");
    this.addUrl("res/atlas/res/carrier.atlas");
  }

  override create() {
    super.create();
    const view = this.view!;
    this.ball = view.box_ball.addChild(new ExpBallEffectView());
    this.ball.pos((view.box_ball.width - this.ball.width) / 2, (view.box_ball.height - this.ball.height) / 2);
    this.orbs = new ExpOrbs(view.box_expEffect, (x, y) =>
      this.playEffect(view.box_expEffect, ResourceMgr.RES_ACTOR_PICKUP_JINBI_URL, x, y),
    );
    new Panel(view.box_heroSelect, view.btn_heroSelect, -PANEL_WIDTH, 0, true);
    // Holding the button repeats the level-up; `levelUp` itself stops the repeats once one fails.
    this.hold = new HoldRepeat(view.btn_lvUp, () => void this.levelUp());
    view.btn_advanced.on("click", this.advance, this);
    view.btn_createEnergy.on("click", () => openScreen(CarrierHomeRoomLvUpCtrl, [CabinType.Energy]));
  }

  override onViewAdd() {
    super.onViewAdd();
    this.main = this.params![0];
    const [cabin] = CarrierMgr.inst.getRoomByType(CabinType.Energy);
    // Made anew whenever the view is added, because it holds the cabin and the floor node of that
    // moment.
    this.drops = new CarrierHomeDropCtrl({ cabin, pos: firstCabinKeys.energy }, this.view!.box_item);
    this.hear(UI.Evt.EXP_UPDATEEXP, this.initEnergyView);
    this.hear(Carrier.Evt.ROOM_LEVELUP_REFRESH, this.initEnergyView);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // Stays hidden until `arrive`, though the view is filled at once.
    this.view!.box_energy.visible = false;
    this.initEnergyView();
    // The main screen refuses a ride until both cabin screens are set, so the kitchen asks as
    // well, and the later of the two can succeed.
    this.main.jumpTo();
  }

  private get hero(): Hero | undefined {
    return this.main.crew.chosen?.hero;
  }

  initEnergyView() {
    const view = this.view!;
    const { player } = NetMgr.inst;
    const most = player.getExpMax();
    view.lab_exp.text = `${numFormat(player.getExp())}/${numFormat(most)}`;
    // A maximum of 0 shows an empty ball instead of dividing by 0.
    this.ball.control.setWaterHeight(most > 0 ? player.getExp() / most : 0);
    const { hero } = this;
    const next = hero?.getNextLevelCfg();
    // The hero stands at a gate when the next level belongs to another rank. If level 20 had rank
    // 1 and level 21 rank 2, a hero at 20 would get the advancement button in place of the
    // level-up button.
    const isGate = !!next && next.rank !== hero!.getLevelCfg()?.rank;
    view.btn_lvUp.visible = !!next && !isGate;
    view.btn_advanced.visible = isGate;
    // Gray is a look alone here: `advance` checks the condition again and tells the player what is
    // needed.
    view.btn_advanced.gray = !this.isAdvancementOpen;
    // With no hero chosen, none of the three buttons is visible.
    view.btn_maxLv.visible = !!hero && !next;
  }

  private get isAdvancementOpen(): boolean {
    // Where the configuration lacks this stage there is nothing to pass, so advancement is open.
    if (!DB.StoryInstanceEasyChapterJson.get(ADVANCEMENT_STAGE)) return true;
    return NetMgr.inst.player.storyInstance.getStar(LevelDifficulty.Easy, ADVANCEMENT_STAGE) > 0;
  }

  /** The lift has opened. */
  arrive() {
    this.view!.box_energy.visible = true;
    this.drops.initDrops();
  }

  leave() {
    this.hold.stop();
    this.drops.clearDrops();
    this.view!.box_energy.visible = false;
  }

  @oneAtATime
  private async levelUp() {
    // Keeps the hero with whom the call began, as the getter may give another one after the wait.
    const { hero } = this;
    if (!hero) return;
    if (!(await levelUpHero(hero))) return this.hold.stop();
    // The hero goes along so that the main screen can refresh the figure; this screen hears the
    // same event and redraws.
    E.event(UI.Evt.EXP_UPDATEEXP, this, [hero]);
    E.event(Guide.Evt.GUIDE_COMPLETE_CONDITION, this, [[GuideFinishType.RoleLvUpHand]]);
    // Read again after the wait: the player may have chosen someone else, or nobody, and the cheer
    // and the orbs need a figure that is there.
    const walker = this.main.crew.chosen;
    if (!this.view?.parent || !walker) return;
    this.main.crew.cheer(walker);
    this.sendOrbs(walker.box.toStage(0, -100));
  }

  private sendOrbs(target: { x: number; y: number }) {
    const { box_ball, box_expEffect } = this.view!;
    // Both ends go through stage coordinates, because the ball and the figure have other parents
    // than the layer in which the orbs fly.
    const inSky = ({ x, y }: { x: number; y: number }) => box_expEffect.fromStage(x, y);
    void this.orbs.fly(inSky(box_ball.toStage(box_ball.width / 2, box_ball.height / 2)), inSky(target));
  }

  private advance() {
    const { hero } = this;
    if (!hero) return;
    if (!this.isAdvancementOpen) return void E.event(Evt.TIP_NOTICE, this, ["通关1-6解锁升阶！！"]);
    // Must be set before the screen opens. While it is true the main screen ignores changes of
    // selection, so the hero is kept until `CLOSE_RANK_UI`.
    this.main.isRankUpOpen = true;
    openScreen(RankMainCtrl, [hero.uid]);
  }

  override onViewRemove() {
    // The main screen can close this one without calling `leave`, so the repeats and the drops are
    // stopped here too.
    this.hold.stop();
    this.drops.clearDrops();
    this.orbs.clear();
    super.onViewRemove();
  }
}
