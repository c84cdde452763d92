/*
 * Sets up the root screen, turns events into calls on the worlds, the placed units and the ticker,
 * and sends the player into his first world. Adding the view creates the ticker and the hearers
 * before the server's notifications are registered. Displaying it puts up a picture of the map
 * ahead, opens the minimap and picks between the opening and the main city by the player's guide
 * file. News of bosses comes back from its helpers as a text or undefined, and only a text reaches
 * the ticker. Showing the layers again also sets the scale of the shared clock.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Guide } from "../../common/names/Guide.ts";
import { QuickUse } from "../../common/names/QuickUse.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { UiIndex } from "../../common/names/UiIndex.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { ease } from "../../engine/ease.ts";
import { stopTweens, tween } from "../../engine/Tween.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { MainUI } from "../../ui/resui/root.ts";
import { current } from "../../world/current.ts";
import { askToTryAgain } from "../../world/flow/askToTryAgain.ts";
import { loadingPicture } from "../../world/flow/loadAhead.ts";
import { worlds } from "../../world/flow/worlds.ts";
import { WorldType } from "../../world/WorldType.ts";
import { HeroMgr } from "../heroes/HeroMgr.ts";
import { ChatRecordComp } from "../people/chat/ChatRecordComp.ts";
import { bossBorn, bossDead, playerJoined, refreshStoryBosses } from "./bossNews.ts";
import { MainUnits } from "./MainUnits.ts";
import { firstMap, isNovice, openingChapter } from "./openingChapter.ts";
import { Ticker } from "./Ticker.ts";

const { UICtrlEnum } = UI;

const FADE_MS = 500;
/** Hidden layers keep a trace of themselves, so that they are still drawn into their places. */
const HIDDEN_ALPHA = 0.01;

const MAIN_HERO = 1;

export class MainView extends MainUI {}

/** The root of everything below the stage: the world, all layers of screens, the minimap and the ticker. */
@BaseUiCtrl.bindView(MainView, UICtrlEnum.MainCtrl)
export class MainCtrl extends BaseUiCtrl<MainView, "MainCtrl"> {
  /**
   * The layer is looked up at each `add`, because this field is set up before there is a view to
   * ask.
   */
  private readonly units = new MainUnits((kind) => this.view?.node(kind));
  private readonly notUsedItems: number[] = [];
  private ticker?: Ticker;

  constructor() {
    super();
    for (const scene of ["Main", "GameBroadcast", "Interface/index/SmallMap"]) this.addUrl(`resui/${scene}.json`);
    for (const atlas of ["main", "smallMap", "index/new"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  override onViewAdd() {
    super.onViewAdd();
    const { img_liveBroadcast, lab_broadcast } = this.view!;
    this.ticker = new Ticker(img_liveBroadcast, lab_broadcast);
    this.listen();
    // Private messages and applications are filed as soon as they can be heard.
    ChatRecordComp.inst;
    // Comes after `listen`, so that what the server pushes finds its hearers. `offNotify` in
    // `onViewRemove` is the counterpart.
    NetMgr.inst.stcMgr.registNotify();
    refreshStoryBosses();
  }

  private listen() {
    // Takes away the picture that `onViewDisplay` put into the sky.
    this.hear(Evt.UI_WORLD_LOADED, () => void (this.view!.img_sky.visible = false));
    // `bossBorn` may also open a window or ask the server for the story's bosses, whether or not
    // it returns a line to show.
    this.hear(Evt.WORLD_BOSS_BORN, (boss) => this.tell(bossBorn(boss)));
    this.hear(Evt.WORLD_BOSS_DEAD, (boss) => this.tell(bossDead(boss)));
    this.hear(Evt.WORLD_BOSS_PLAYER, (boss) => this.tell(playerJoined(boss)));
    this.hear(Evt.SECRET_WORLD_PLAYER_PK, this.onAttacked);
    this.hear(UI.Evt.MAIN_UI_SET_VISIBLE, this.setUIVisibleEff);
    this.hear(Rezirevaro.Evt.SHOW_COMBAT_AND_SMALLMAP, (visible) => void (this.view!.box_smallMap.visible = visible));
    this.hear(UiIndex.Evt.STOP_NAVIGATION, () => worlds.inst?.stopNavigation());
    this.hear(Guide.Evt.CLOSE_MAIN_HERO_NAVIGATIONCOMP_FASLE, () => worlds.inst?.endNavigationOfDash());
    this.hear(QuickUse.Evt.GET_NOT_USE_ITEM_CIDS, () => this.notUsedItems);
    // `more` carries `isOfMap`, `interval` and `direction`. With x = 100, an interval of 50 and
    // direction -1, three units stand at 100, 50 and 0.
    this.hear(Evt.MAIN_ADD_UNIT, (kind, units, x, y, ...more) => this.units.add(kind, units, x, y, ...more));
    this.hear(Evt.MAIN_REMOVE_UNIT, (uids) => this.units.remove(uids));
    this.hear(Evt.MAIN_REMOVE_ALLUNIT, () => this.units.removeAll());
    // Takes only the units that were added with `isOfMap`; the others stay until they are removed
    // by uid or all together.
    this.hear(Evt.MAP_EXIT, () => this.units.leaveMap());
    this.hear(Evt.MAIN_GET_LAYER, (kind) => this.view?.node(kind));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    RV.UI.close(UICtrlEnum.LoadingCtrl);
    const view = this.view!;
    // Moves are passed on only between a press and its release. `off` below names the same method
    // and the same `this`, which is how the listener is found again.
    view.on("down", () => view.on("move", this.onMove, this));
    view.on("up", () => {
      view.off("move", this.onMove, this);
      view.screentip.draw.clear();
    });
    // Params of any kind make the player count as new, even if he has won the last fight of the
    // opening.
    const isNew = !!this.params || isNovice(NetMgr.inst.player);
    view.img_sky.skin = loadingPicture(firstMap(NetMgr.inst.player));
    RV.UI.open(UICtrlEnum.SmallMapCtrl, view.box_smallMap, [isNew]);
    this.enterWorld(isNew);
  }

  private onMove(event: unknown) {
    E.event(Evt.MAIN_MOUSE_MOVE, this, [event]);
  }

  /** Novices go on with the opening, everybody else lands in the main city. */
  private async enterWorld(isNew: boolean) {
    // Being new isn't enough: the file must also name a step of the opening. An empty file gives
    // chapter 888, while one that `openingChapter` doesn't know gives undefined and so the main
    // city.
    const chapter = isNew ? openingChapter(NetMgr.inst.player.guide.file) : undefined;
    if (chapter === undefined) return worlds.inst!.switchToMainCity();
    try {
      // The chapter begins only after the server has answered. If the call fails, no world is
      // entered, and trying again runs the whole method, which reads the guide file anew.
      await NetMgr.inst.rpc.player.clearPlayerDate();
      worlds.inst!.switchToRezirevaroChapter(chapter, LevelDifficulty.Easy, false, [MAIN_HERO]);
    } catch (error) {
      console.error("The opening can't begin:", error);
      askToTryAgain(() => this.enterWorld(isNew));
    }
  }

  private tell(news?: string) {
    if (news) this.ticker?.show(news);
  }

  /** His ship stays out there when the player has gone on to something else, and nothing tears him from that. */
  private onAttacked({ playerInfo, result }: { playerInfo: unknown; result: unknown }) {
    this.tell("你在秘境世界被砍");
    if (current.type !== WorldType.SecretWorld) return;
    RV.UI.closeAll();
    worlds.inst?.switchToPk(HeroMgr.getFightHigherHero(), playerInfo, result);
  }

  /** Shows or hides all screens. The game's speed changes when they have come back. */
  setUIVisibleEff(visible: boolean, timeScale = 1) {
    const view = this.view!;
    const { img_allLayerCon: layers } = view;
    view.mouseEnabled = layers.visible = visible;
    // A fade left over from an earlier call would go on raising `alpha` and set the clock at its
    // end, even if the layers have been hidden since.
    stopTweens(layers);
    if (!visible) {
      layers.alpha = HIDDEN_ALPHA;
      // `timeScale` is ignored when hiding. A film that has set its own speed just before it hides
      // the screens therefore keeps it.
      return;
    }
    const done = () => {
      clock.scale = timeScale;
    };
    // The fade starts from the present `alpha`: after hiding it goes from 0.01 to 1 in 500 ms, and
    // only then does `done` set the clock.
    tween(layers, { alpha: 1 }, FADE_MS, { ease: ease.circIn, done });
  }

  override onViewRemove() {
    NetMgr.inst.stcMgr.offNotify();
    this.ticker?.stop();
    super.onViewRemove();
  }
}
