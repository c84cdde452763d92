/*
 * Wires the buttons of a debugging panel to server commands, fight tools and shortcuts to other
 * screens. `create` connects the buttons once, while `onViewAdd` and `onViewRemove` start and stop
 * what should live only as long as the panel is shown: the keyboard listener, the creature list's
 * events and the statistics. Server work goes through promises whose refusals are reported by
 * `tellRefusal`. Commands and monster groups are offered in combo boxes filled from the config
 * tables, and the keyboard offers some of the same tools without a click.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { Lang } from "../../config/DB.ts";
import { DBC } from "../../config/DBC.ts";
import type { KeyNotice } from "../../engine/keyboard.ts";
import { keyboard } from "../../engine/keyboard.ts";
import type { Node } from "../../engine/Node.ts";
import { fillStage, stage } from "../../engine/Stage.ts";
import { HandCtrlMgr } from "../../features/fight/hands/HandCtrlMgr.ts";
import { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { tellRefusal } from "../../ui/refusal.ts";
import { DebugControlUI } from "../../ui/resui/Interface.ts";
import { current } from "../../world/current.ts";
import { currentBattle, giveTestBuff, killAll, spawnGroup } from "./battleTools.ts";
import { CreatureList } from "./CreatureList.ts";
import { clearBags, grants, refreshRedDots, runAll, runGmCmd } from "./commands.ts";
import { createHeroes } from "./createHeroes.ts";
import { places } from "./places.ts";
import { Statistics } from "./Statistics.ts";

const { UICtrlEnum } = UI;
const Ctrl = 17;
const Q = 81;
const B = 66;
/** What is typed after it stays in the client. */
const LOCAL = "c ";

export class DebugControlView extends DebugControlUI {}

/** The developers' panel: it gives the player what he likes, steers the fight, and leads where no other way does. */
@BaseUiCtrl.bindView(DebugControlView, UICtrlEnum.DebugControlCtrl)
export class DebugControlCtrl extends BaseUiCtrl<DebugControlView> {
  static readonly runGmCmd = runGmCmd;

  /**
   * In the same order as the labels of `combobox_cmd`, since the selected index is looked up here.
   */
  private commands: string[] = [];
  private statistics?: Statistics = undefined;
  private creatures!: CreatureList;
  /**
   * Shared by all buttons set up through `works`, so one running job blocks the others too.
   */
  private isBusy = false;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    // The seed bar is loaded along with the panel because `CreatureList` renders its rows with it.
    for (const scene of ["Interface/DebugControl", "Common/DebugSeedBar"]) this.addUrl(`resui/${scene}.json`);
    for (const atlas of ["comp", "DebugControl"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  override create() {
    super.create();
    const view = this.view!;
    fillStage(view);
    this.creatures = new CreatureList(view);
    this.wireCommands();
    this.wireBattleTools();
    for (const [button, go] of Object.entries(places)) {
      // Each key of `places` must be the name of a node in the view; a missing one would throw
      // here, during creation.
      view.node<Node>(button)!.on("click", () => {
        // The panel closes before the jump, so it isn't left lying over the destination.
        this.close();
        go();
      });
    }
    view.btn_close.on("click", this.close, this);
  }

  /** A button whose work takes a while. Until that is done, it and its like do nothing. */
  private works(button: Node, work: () => Promise<unknown>) {
    button.on("click", async () => {
      if (this.isBusy) return;
      this.isBusy = true;
      // The rejection is caught before the flag is cleared, so a refused command doesn't leave the
      // buttons locked.
      await work().catch(tellRefusal);
      this.isBusy = false;
    });
  }

  // ---- commands

  private wireCommands() {
    const view = this.view!;
    view.btn_cmd.on("click", () => void (view.command.visible = true));
    view.btn_cmd_close.on("click", () => {
      view.command.visible = false;
      view.input_cmd.text = "";
    });
    view.btn_cmd_run.on("click", this.onBtnCmdRun, this);
    this.works(view.btn_createHero, createHeroes);
    this.works(view.btn_addEquip, () => runAll(grants.equipment()));
    this.works(view.btn_addArtifacts, () => runAll(grants.artifacts()));
    this.works(view.btn_addPetAndWing, () => runAll(grants.companions()));
    this.works(view.btn_wingGem, () => runAll(grants.wingGems()));
    this.works(view.btn_onCelar, clearBags);
    this.works(view.btn_changeFirstHeroSex, () => this.changeFirstHeroSex());
    view.btn_chooseVocation.on("click", () => {
      openScreen(UICtrlEnum.VocationSelectCtrl);
      refreshRedDots();
    });
    view.btn_openBT.on("click", this.onOpenBT, this);
    view.btn_auto.on("click", this.autoBattle, this);
  }

  /**
   * Typed text wins over the combo box. "c light on" stays local and becomes the words "light" and
   * "on"; with neither text nor a selected command nothing is sent. The event `GM_SEND_GM_CMD`
   * leads here as well as the button.
   */
  private onBtnCmdRun() {
    const { input_cmd, combobox_cmd } = this.view!;
    const { text } = input_cmd;
    if (text.startsWith(LOCAL)) return this.runLocally(text.slice(LOCAL.length).split(" "));
    const command = text || this.commands[combobox_cmd.selectedIndex];
    if (!command) return;
    console.log("GM", command);
    void runGmCmd(command).catch(tellRefusal);
  }

  private runLocally([verb, state]: string[]) {
    // Anything but "on" turns the light off, including a missing word.
    if (verb === "light" && current.world) current.world.lightRoot.disable = state !== "on";
  }

  private async changeFirstHeroSex() {
    const { rpc, player } = NetMgr.inst;
    const { Male, Female } = HeroSexEnum;
    const { uid, sex } = player.hero.main;
    await rpc.hero.changeSex(uid, sex === Male ? Female : Male);
    // Reads the sex again from the player's data instead of the value taken before the call, so
    // the notice shows what the client holds now.
    this.tell(`${HeroSexEnum[player.hero.main.sex]}  , Refresh Game`);
  }

  private tell(text: string) {
    E.event(Evt.TIP_NOTICE, this, [text]);
  }

  // ---- switches

  /** The end of a fight closes the tree viewer, too. */
  private get isShowDebugBTUI(): boolean {
    return RV.UI.get(UICtrlEnum.BTDebugUITest)?.isOpen ?? false;
  }

  private onOpenBT() {
    const { lab_openBT } = this.view!;
    const { BTDebugUITest } = UICtrlEnum;
    if (this.isShowDebugBTUI) RV.UI.clear(BTDebugUITest);
    else if (GG.IsOpenBT) openScreen(BTDebugUITest);
    // Asks again after switching instead of assuming success: when `GG.IsOpenBT` is false the
    // viewer doesn't open and the label stays at 关.
    lab_openBT.text = `行为树：${this.isShowDebugBTUI ? "开" : "关"}`;
    this.tell(lab_openBT.text);
  }

  private autoBattle() {
    const { inst } = HandCtrlMgr;
    // `isCanHandler` is the opposite of auto combat, so its old value is the new state of auto
    // combat. If it was true, the label says true and the flag becomes false.
    const isAuto = inst.isCanHandler;
    this.view!.lab_auto.text = `${Lang("auto_combat")}:${isAuto}`;
    inst.isCanHandler = !isAuto;
  }

  // ---- battle

  private wireBattleTools() {
    const view = this.view!;
    view.btn_spawnSeedGroup.on("click", this.spawnSeedGroupClick, this);
    view.btn_spawnMonster.on("click", () => {
      // Spawns at the actor being controlled, and does nothing when there is none.
      const hero = HandCtrlMgr.inst.handlerActor;
      if (hero) this.spawnAt(hero);
    });
    view.btn_killAllMonsterExit.on("click", () => killAll(true));
    view.btn_killAllMonsterNotExit.on("click", () => killAll(false));
    view.btn_hideCombatUI.on("click", () => E.event(Evt.HIDE_SOME_COMBAT_UI, this));
  }

  /** The box takes turns with that of the commands. */
  private spawnSeedGroupClick() {
    if (!currentBattle()) return;
    const { command, box_spawnMonster, combox_spawnMosnter_seedGroupIds: groups } = this.view!;
    // Takes the box's old visibility before it is flipped, so exactly one of the two is visible
    // afterwards.
    command.visible = box_spawnMonster.visible;
    box_spawnMonster.visible = !box_spawnMonster.visible;
    if (!box_spawnMonster.visible) return;
    // Each label begins with the id because `spawnAt` reads the number back from it.
    groups.labels = DBC.seedGroup
      .rows()
      .map(({ id, desc }) => `${id}(${desc})`)
      .join();
    groups.selectedIndex = 0;
  }

  private spawnAt(point: { x: number; y: number }) {
    // `parseInt` stops at the bracket, so "1203(wolves)" gives 1203. An empty label gives NaN,
    // which like 0 spawns nothing.
    const group = Number.parseInt(this.view!.combox_spawnMosnter_seedGroupIds.selectedLabel, 10);
    if (group) spawnGroup(group, point);
  }

  // ---- keys

  private onKeyBoardDown({ code, repeated }: KeyNotice) {
    // A key held down acts once, not with each repeat.
    if (repeated) return;
    const { world } = current;
    if (code === Ctrl && world && currentBattle()) {
      // Turns the pointer's place on the stage into the world's own coordinates, so the group
      // appears under the pointer wherever the camera is.
      const { x, y } = world.root.fromStage(stage.mouseX, stage.mouseY);
      this.spawnAt({ x: Math.round(x), y: Math.round(y) });
    }
    if (code === B) giveTestBuff();
    // Looks at the keys held rather than at `code`, so either of the two may go down first.
    if (keyboard.isDown(Ctrl) && keyboard.isDown(Q)) this.toggleAll();
  }

  /** Takes all screens out of the picture, and this panel with them. */
  private toggleAll() {
    const layers = RV.UI.getMain()?.view?.node<Node>("img_allLayerCon");
    if (!layers) return;
    const view = this.view!;
    layers.visible = !layers.visible;
    // The key listener sits on the stage, not on the panel, so the same keys can bring the hidden
    // panel back.
    view.visible = !view.visible;
    if (this.statistics) this.statistics.visible = view.visible;
  }

  // ---- opening and closing

  override onViewAdd() {
    super.onViewAdd();
    const view = this.view!;
    // What is started from here on is undone in `onViewRemove`; a new listener or display needs
    // its counterpart there.
    this.hear(Evt.GM_SEND_GM_CMD, this.onBtnCmdRun);
    this.creatures.listen();
    stage.on("keydown", this.onKeyBoardDown, this);
    this.statistics = new Statistics();

    // Rows with an empty or zero id are left out before both lists are made, which keeps commands
    // and labels aligned.
    const commands = DBC.gmCMD.rows().filter(({ id }) => id);
    this.commands = commands.map(({ cmd }) => cmd);
    view.combobox_cmd.labels = commands.map(({ name }) => name).join();
    view.input_cmd.text = "";
    // The commands start visible and the monster box hidden, the state from which
    // `spawnSeedGroupClick` swaps them.
    view.command.visible = true;
    view.box_spawnMonster.visible = false;

    view.lab_openBT.text = `行为树:${this.isShowDebugBTUI ? "开" : "关"}`;
    // Reversed on purpose of the flag's meaning: 关 while the player may steer by hand, 开
    // otherwise.
    view.lab_auto.text = `自动战斗:${HandCtrlMgr.inst.isCanHandler ? "关" : "开"}`;
  }

  override onViewRemove() {
    // Needs the same function and the same `this` as in `onViewAdd`, or the listener would outlive
    // the panel.
    stage.off("keydown" as string, this.onKeyBoardDown, this);
    this.creatures.end();
    this.statistics?.destroy();
    this.statistics = undefined;
    E.event(Evt.GM_CHANGE_STATE, this);
    super.onViewRemove();
  }

  private close() {
    RV.UI.close(DebugControlCtrl);
    E.event(Evt.GM_CHANGE_STATE, this);
  }
}
