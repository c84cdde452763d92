import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import type { ExtRow } from "../../../config/rows.ts";
import { clock } from "../../../engine/Clock.ts";
import { host } from "../../../engine/Host.ts";
import { stage } from "../../../engine/Stage.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { isDone } from "../../../model/quest/questRecords.ts";
import { GuideFinishType, GuideOpenType } from "../../../model/quest/questTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { uiServices } from "../../../ui/services.ts";
import { WorldType } from "../../../world/WorldType.ts";
import type { NoviceGuideCtrl } from "./NoviceGuideCtrl.ts";
import type { GuideStep, Place } from "./target.ts";
import { findTarget, isPlaceTaken, multiLayerComp } from "./target.ts";

const { NONE, Force, NoForce } = Guide.NoviceGuideType;
const { NoviceGuideCtrl: OVERLAY, NoviceGuidePanelCtrl: PANEL } = UI.UICtrlEnum;

/** Quests that the player finishes on a growth screen: the last step stays until then. */
const GROWTH: number[] = [GuideFinishType.LevelUp, GuideFinishType.RoleNumLevel];
/** A chain that has just begun counts as running, though its screen may still be on its way. */
const GRACE_MS = 1000;

const guide = () => clientPlayer()!.guide;

const isSame = (a?: Place, b?: Place) =>
  a === b || (!!a && !!b && a.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height);

/** The chain that followed the quest before this one, if the player has left the game in the middle of it. */
function unfinishedBefore({ open }: ExtRow<"guide">): number | undefined {
  const { acceptedNovices } = guide();
  const before = open.flatMap(({ condition }) => condition.filter(([kind]) => kind === GuideOpenType.FinishGuide));
  const chains = before.map(([, quest]) => DBC.guide.get(quest)?.afNoviceId ?? 0);
  return chains.find((chain) => acceptedNovices[chain] && !guide().isGuideCompleted(chain));
}

/**
 * Leads new players by the hand, one press after the other. Steps are rows; a chain is named by its first one.
 *
 * A step shows whenever its target can be pressed and goes away when that ends, so that it never stands in the way.
 */
export class NoviceGuideMgr {
  private static _ins?: NoviceGuideMgr;
  static get ins(): NoviceGuideMgr {
    return (NoviceGuideMgr._ins ??= new NoviceGuideMgr());
  }

  static readonly multiLayerComp = multiLayerComp;
  static getNoviceIdIsComplete(this: void, chain: number): boolean {
    return guide().isGuideCompleted(chain);
  }
  static getCtrlName(this: void): string {
    return NoviceGuideMgr._ins?.row?.ctrl ?? "";
  }

  private chain = 0;
  private row?: GuideStep = undefined;
  /** The quest that the chain helps with. */
  private quest = 0;
  private isAccepting = false;
  private begunAt = Number.NEGATIVE_INFINITY;
  /** Where the target was in the last frame, and where the overlay stands. */
  private seen?: Place = undefined;
  private shown?: Place = undefined;
  private isChecked = false;

  private constructor() {
    host.publish("NoviceGuideMgr", NoviceGuideMgr);
    const { Evt: On } = Guide;
    E.on(On.OPEN_NOVICE_GUIDE_VIEW, this, this.onForceGuide);
    E.on(On.CLICK_GUIDE, this, this.onClick);
    E.on(On.CLICK_SKIP_GUIDE, this, this.end);
    E.on(On.GET_GUIDE_STATE, this, this.isGuide);
    E.on(Evt.UI_WORLD_LOADED, this, this.onWorldLoaded);
    uiServices.guidedScreen = NoviceGuideMgr.getCtrlName;
    uiServices.nextGuideStep = () => this.nextStep();
  }

  /** What shows now. */
  private get type(): Guide.NoviceGuideType {
    if (!this.row || !this.shown) return NONE;
    return this.row.isForce ? Force : NoForce;
  }

  private isGuide(): boolean {
    const isBeginning = !!this.row && clock.realTime - this.begunAt < GRACE_MS;
    return this.type !== NONE || this.isAccepting || isBeginning || !!RV.UI.get(PANEL)?.isOpen;
  }

  // ---- a chain

  /** @param isAgain also if the player has been through it */
  private async onForceGuide(chain: number, isAgain = false, quest = 0) {
    const first = DBC.noviceGuide.get(chain);
    if (!first || (!isAgain && guide().isGuideCompleted(chain))) return;
    this.isAccepting = true;
    try {
      await NetMgr.inst.rpc.guide.acceptGuide(chain);
      this.chain = chain;
      this.quest = quest;
      this.begunAt = clock.realTime;
      this.begin(first);
    } catch (reason) {
      console.error(`Chain ${chain} of the guide can't begin:`, reason);
    }
    this.isAccepting = false;
  }

  private begin(row: GuideStep) {
    this.hide();
    this.row = row;
    if (row.isOpenPanel) RV.UI.open(PANEL, null, [row]);
    clock.everyFrame(this, this.look);
    stage.off("down", this.onStageDown, this);
    stage.on("down", this.onStageDown, this);
  }

  /** The player has done by himself what the chain helps with. */
  private get isNeedless(): boolean {
    const record = this.quest ? guide().accepted[this.quest] : undefined;
    return !!record && isDone(record) && !DBC.guide.get(this.quest)?.isContinueNovice;
  }

  /** Ends the step and goes on with the chain. Also for whoever has done what an asynchronous step asked for. */
  nextStep() {
    const { row } = this;
    if (!row) return;
    const record = this.quest ? guide().accepted[this.quest] : undefined;
    const next = DBC.noviceGuide.get(row.nextStep);
    if (next) return this.isNeedless ? this.end() : this.begin(next);
    const kinds = record?.guideComplete.flatMap(({ guideCompleteData }) => guideCompleteData.map(({ type }) => type));
    const isGrowing = !!record && !isDone(record) && kinds!.some((kind) => GROWTH.includes(kind));
    if (isGrowing) this.begin(row);
    else this.end();
  }

  private end() {
    const { chain, row } = this;
    this.drop();
    if (!row || row.repeatGuide || guide().isGuideCompleted(chain)) return;
    NetMgr.inst.rpc.guide
      .completeGuide(chain)
      .catch((reason) => console.error(`The end of chain ${chain} of the guide wasn't kept:`, reason));
  }

  private drop() {
    this.hide();
    clock.clearAll(this);
    stage.off("down", this.onStageDown, this);
    this.row = undefined;
    this.chain = this.quest = 0;
  }

  // ---- a step

  /** Shows the step when its target has come to rest, and lets go of it when it can't be pressed any more. */
  private look() {
    const { row } = this;
    if (!row || RV.UI.get(PANEL)?.isOpen || RV.UI.get<NoviceGuideCtrl>(OVERLAY)?.isDone) return;
    if (!row.ctrl || this.isNeedless) return this.end();
    if (isPlaceTaken(row)) return this.nextStep();
    const place = findTarget(row);
    const isAtRest = isSame(place, this.seen);
    this.seen = place;
    if (!place) this.hide();
    else if (isAtRest && !isSame(place, this.shown)) this.show(row, place);
  }

  private show(row: GuideStep, place: Place) {
    const isOpen = this.shown !== undefined;
    this.shown = place;
    if (isOpen) RV.UI.get<NoviceGuideCtrl>(OVERLAY)?.place(place);
    else RV.UI.open(OVERLAY, null, [row, place]);
  }

  private hide() {
    if (this.shown) {
      E.event(Guide.Evt.CLOSE_NOVICE_GUIDE_VIEW, this);
      // An overlay that is still on its way hears nothing.
      RV.UI.close(OVERLAY);
    }
    this.seen = this.shown = undefined;
  }

  /** Hints go with any press, also with a quick one that has covered them before the frame ends. */
  private onStageDown() {
    if (this.type === NoForce) clock.endOfFrame(this, this.pass);
  }

  private onClick() {
    if (this.shown) this.pass();
  }

  private pass() {
    const { row } = this;
    if (!row) return;
    const closes = row.compName.length === 0 && row.type[0] === Guide.NoviceClickAreaType.ClickCloseView;
    if (closes) RV.UI.close(row.ctrl);
    if (!row.isAsync) this.nextStep();
  }

  // ---- worlds

  /** Hints that nobody has to follow stay behind. In the harbour the player is reminded of the quest that he is at. */
  private onWorldLoaded(type: WorldType) {
    if (type !== WorldType.MainCity && type !== WorldType.RezirevaroMainCity) {
      if (this.row && !this.row.isForce) this.drop();
      return;
    }
    if (this.isChecked || this.row) return;
    this.isChecked = true;
    const [first] = Object.values(guide().accepted);
    const row = first && DBC.guide.get(first.guideId);
    if (!row) return;
    const chain = unfinishedBefore(row) ?? (isDone(first) ? 0 : row.preNoviceId);
    if (chain) void this.onForceGuide(chain, true);
  }
}
