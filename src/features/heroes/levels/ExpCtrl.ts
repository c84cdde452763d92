/*
 * Shows how much shared experience there is, as text and as the level of a ball, above a list of
 * heroes who can use it. `create` builds the parts and sets how a row is drawn, `onViewAdd`
 * subscribes to the bus, and `onViewReady` fills the screen for the first time. Every later
 * refresh goes through `updateUI` too, which reads the player anew and keeps no copy. `tellGrowth`
 * raises `EXP_UPDATEEXP`, so a hero's new level or rank reaches this screen that way.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { numFormat } from "../../../common/StringUtil.ts";
import { DBC } from "../../../config/DBC.ts";
import { HeroNumMax } from "../../../model/hero/Hero.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ExperienceRewardType } from "../../../model/quest/questTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { ExpBallEffectView } from "../../../ui/hero/ExpBallEffectView.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { showDot } from "../../../ui/red/showDot.ts";
import { EXPMainUI } from "../../../ui/resui/Interface/exp.ts";
import { getHeros } from "../heroes.ts";
import { HeroAddExpCellView } from "./HeroAddExpCellView.ts";

const { UICtrlEnum } = UI;
const { UnlockHero, UnlockHeroByUI } = ExperienceRewardType;

const RULES = 3;
const BALL_SCALE = 0.9;

/** Where on the experience track heroes join, one after the other. The first is there from the start. */
const pointsOfHeroes = (): number[] =>
  DBC.experiencePoints
    .rows()
    .filter(({ type }) => type === UnlockHero || type === UnlockHeroByUI)
    .map(({ experiencePoint }) => experiencePoint);

export class ExpView extends EXPMainUI {}

/** The experience that all heroes share, and who gets it. */
@BaseUiCtrl.bindView(ExpView, UICtrlEnum.ExpCtrl)
export class ExpCtrl extends BaseUiCtrl<ExpView> {
  /**
   * Set in `create`, so `updateUI` must not run before that.
   */
  private ball!: ExpBallEffectView;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    this.addUrl("resui/Interface/exp/EXPMain.json");
    this.addUrl("resui/Interface/exp/HeroAddEXPCell.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    this.ball = view.img_ballContainer.addChild(new ExpBallEffectView());
    this.ball.control.setScale(BALL_SCALE);
    view.list_heroInfo.itemRender = HeroAddExpCellView;
    view.list_heroInfo.renderHandler = ({ control, btn_upgrade, btn_advanced }: HeroAddExpCellView, row) => {
      // Looked up at each drawing. There can be more rows than heroes, and then this is
      // `undefined`.
      const hero = getHeros()[row];
      showDot(btn_upgrade, `hero_lvUp${hero?.uid}`);
      showDot(btn_advanced, `hero_rank${hero?.uid}`);
      // The first hero needs no point, so the points lag one behind the rows: row 1 takes point 0,
      // and row 0 asks for index -1 and gets `undefined`.
      control.setData(hero, pointsOfHeroes()[row - 1]);
    };
    this._tweenComp = [[view.list_heroInfo, 1]];
    view.btn_main.on("click", this.playUICloseAni, this);
    view.btn_rule.on("click", () => E.event(Evt.UI_DESCRIPTION, this, [RULES]));
    view.img_useMedicine.on("click", () => openScreen(UICtrlEnum.UseLiquidMedicineCtrl));
    view.img_usePets.on("click", () => openScreen(UICtrlEnum.UsePetsCtrl));
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(UI.Evt.EXP_UPDATEEXP, this.updateUI);
    this.hear(UI.Evt.CLOSE_RANK_UI, this.updateUI);
    this.hear(UI.Evt.CLOSE_EXP_UI, this.playUICloseAni);
  }

  override onViewReady() {
    super.onViewReady();
    this.updateUI();
    // The opening movement of the list is left out while a guide state is reported.
    if (!E.get(Guide.Evt.GET_GUIDE_STATE, this)) this.compentTweenHandler();
  }

  private updateUI() {
    const { player } = NetMgr.inst;
    const pool = player.item.getCurrency(CurrencyType.HeroExp);
    const most = player.getExpMax();
    this.view!.lab_expSum.text = `${numFormat(pool)}/${numFormat(most)}`;
    // A share from 0 up, so 50 of 200 gives 0.25. With a maximum of 0 the ball is empty instead of
    // getting NaN or infinity.
    this.ball.control.setWaterHeight(most ? pool / most : 0);
    // The rows carry nothing but their index, and the render handler finds the hero by it. Their
    // number is fixed by `HeroNumMax`, so places for heroes still to come are drawn as well.
    this.view!.list_heroInfo.array = Array.from({ length: HeroNumMax }, (_, row) => row);
  }
}
