/*
 * Draws one artifact cell and answers taps on it. A screen fills the cell through setData,
 * setIllustratedBookData or showAdd; these blank it first through initUI and then turn on the
 * parts that apply, so marks such as the lock or the selection have to be set afterwards. Putting
 * an artifact on takes two steps: an event notes its uid, and the next setData with that uid plays
 * the flash. Unlocking a slot goes from a tap through a question, a request to the server and an
 * animation to an event that tells the other views.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { Artifact } from "../../../common/names/Artifact.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { ExtRow } from "../../../config/rows.ts";
import { registerClass } from "../../../engine/ClassRegistry.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import { loader } from "../../../engine/Loader.ts";
import type { SkeletonTemplate } from "../../../engine/skeleton/SkeletonTemplate.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { hear } from "../../../ui/hear.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { ArtifactsRingItemUI } from "../../../ui/resui/Interface/artifacts.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { getCurrentHero } from "../../heroes/heroes.ts";
import { tellStrength } from "../strengthen/tellStrength.ts";
import { showStars } from "./stars.ts";

/** Glows around the qualities 4 to 7. */
const GLOWS: Record<number, string> = { 4: "hunag", 5: "cheng", 6: "hong", 7: "cai" };

const { UICtrlEnum } = UI;

const RIGHT = 2;
/**
 * With 2 stars a tap closes the star popup if it is open; with 3 the popup goes on with the
 * artifact.
 */
const STARS_TO_RISE = 3;

/**
 * Declares just the method that a tap calls on the open popup. The type argument of RV.UI.get
 * isn't checked against the real screen, so the spelling here has to match the method there or the
 * call fails at run time.
 */
interface LevelUpScreen extends BaseUiCtrl {
  udpateData(artifact: Artifacts): void;
}
interface StarUpScreen extends BaseUiCtrl {
  updateData(artifact: Artifacts): void;
}

/** The cell of an artifact. */
export class ArtifactsRingItem extends ArtifactsRingItemUI {
  private artifact?: Artifacts;
  private showsTip = false;
  /**
   * Survives initUI, so that an empty cell still knows its slot when something is put on there.
   */
  private slotIndex = 0;
  private add?: () => void;
  /** What has just been put on flashes as soon as the cell shows it. */
  private arriving?: number;

  constructor() {
    super();
    hear(this, Artifact.Evt.PUTON, this.expect);
  }

  protected override onAwake() {
    super.onAwake();
    this.img_icon.on("click", this.showTip, this);
    this.img_add.mouseEnabled = this.img_lock.mouseEnabled = true;
    // Reads the field when the tap comes, so a later showAdd takes effect without a new listener.
    this.img_add.on("click", () => this.add?.());
    this.img_lock.on("click", this.askUnlock, this);
  }

  /**
   * Only notes the uid, because the cell may not show the artifact yet. If uid 50 goes into slot
   * 3, the cell with slotIndex 3 keeps 50 until setData brings that artifact.
   */
  private expect(artifact: Artifacts, slot: number) {
    if (slot === this.slotIndex) this.arriving = artifact.uid;
  }

  /** With `showTip` a tap explains the artifact. `slotIndex` is the hero's slot that the cell stands for. */
  setData(artifact?: Artifacts | null, showTip = false, _tipBtns?: UI.TipBtnsEm, slotIndex = 0) {
    // Has to come first, since it clears the artifact and hides what is turned on below. The three
    // fields are then set even without an artifact, which leaves the cell blank but tied to its
    // slot.
    this.initUI();
    this.artifact = artifact ?? undefined;
    this.showsTip = showTip;
    this.slotIndex = slotIndex;
    const row = artifact?.getCfg();
    if (!artifact || !row) return;
    this.showKind(row, artifact.star);
    this.lab_strengLv.visible = true;
    this.lab_strengLv.text = artifact.level + Lang("level");
    // Vocation 0 has neither background nor picture; vocation 8 loads vocation8_5.png.
    this.img_vocationBg.visible = row.vocation !== 0;
    if (row.vocation)
      this.show(this.img_vocation, `${ResourceMgr.RES_ICON_PATH}vocation/vocation${row.vocation}_5.png`);
    this.glow(row.quality);
    // The flash belongs to the first drawing after the artifact was put on. Clearing the uid
    // before it starts keeps later redraws of the same artifact from repeating it.
    if (artifact.uid !== this.arriving) return;
    this.arriving = undefined;
    void this.flash();
  }

  /** A kind of artifact that nobody need own. */
  setIllustratedBookData(cid: number, star: number) {
    this.initUI();
    const row = DBC.artifacts.get(cid);
    if (row) this.showKind(row, star);
  }

  /**
   * Needs only the table row and a star count, which lets the illustrated book use it without an
   * artifact. Order 2 and quality 5 give the background artifacts_2_5.png.
   */
  private showKind({ icon, quality, equalOrder }: ExtRow<"artifacts">, star: number) {
    this.show(this.img_icon, ResourceMgr.getIconUrl(UI.Icon.PathEm.Artifacts, icon));
    this.show(this.img_qualityBoder, ResourceMgr.getQualityBg(UI.QualityBgEm.Artifacts, quality));
    this.show(this.img_bg, `${ResourceMgr.RES_ICON_PATH}bg/artifacts_${equalOrder}_${quality}.png`);
    this.setStar(star);
  }

  /** Leaves the cell blank. */
  initUI() {
    // Also turns away a glow that is still loading, because its callback compares the artifact it
    // was started for with this field.
    this.artifact = undefined;
    this.box_selectEff.destroyChildren();
    this.img_icon.skin = "";
    for (const part of [
      this.img_qualityBoder,
      this.img_bg,
      this.img_lock,
      this.img_countBg,
      this.lab_count,
      this.lab_tip,
      this.box_star,
      this.img_add,
      this.img_select,
      this.img_vocationBg,
      this.img_vocation,
      this.lab_strengLv,
      this.box_choose,
      this.img_redPoint,
    ])
      part.visible = false;
  }

  setStar(star: number) {
    this.box_star.visible = star > 0;
    showStars([this.img_star1, this.img_star2, this.img_star3], star);
  }

  /**
   * Filling or blanking the cell hides this mark again, so it has to be set after setData and not
   * before.
   */
  showSelect(on: boolean) {
    this.img_select.visible = on;
  }

  /** An empty slot that can be filled: a tap calls the owner's method. */
  showAdd(shown: boolean, owner?: object, callback?: () => void) {
    // Blanks the whole cell, so anything else that the slot should show has to follow this call.
    // Without a callback a tap on the plus does nothing.
    this.initUI();
    this.img_add.visible = shown;
    this.add = callback?.bind(owner);
  }

  /** A slot that opens with the next rank of the hero's weapon. A tap asks whether the player pays for it. */
  showLock(shown: boolean) {
    this.img_lockBg.visible = this.img_lock.visible = shown;
  }

  /** The mark of what is chosen from a list. */
  showReplaceSelect(on: boolean) {
    this.box_choose.visible = on;
  }

  private show(image: Image, skin: string) {
    image.visible = true;
    image.skin = skin;
  }

  private glow(quality: number) {
    // Qualities outside the table have no glow: 3 ends here, before anything is loaded.
    if (!GLOWS[quality]) return;
    // Kept for the callback, by which time the cell may be destroyed, blank or showing another
    // artifact.
    const { artifact } = this;
    loader.load<SkeletonTemplate>(`dynamic/datas/effect/quality/biankuang_${GLOWS[quality]}_y.sk`, (template) => {
      if (!template || this.destroyed || artifact !== this.artifact) return;
      // Two setData calls for the same artifact can both get past the check above; emptying the
      // box leaves one glow instead of two.
      this.box_selectEff.destroyChildren();
      const glow = template.build();
      // The glow lies over the icon and must not catch the taps meant for it.
      glow.mouseEnabled = false;
      this.box_selectEff.addChild(glow).play(0, true);
    });
  }

  private async flash() {
    // setData doesn't wait for this method, so a failed load is turned into undefined here and the
    // flash is simply left out.
    const template = await ResourceMgr.loadSpine(ResourceMgr.RES_ARTIFACTS_RING_WEAR_SUCC_SMALL).catch(() => undefined);
    if (!template || this.destroyed) return;
    const flash = this.addChild(template.build());
    flash.mouseEnabled = false;
    flash.pos(this.width / 2, this.height / 2);
    // The flash is a child of the cell itself, which initUI doesn't clear, so it has to remove
    // itself when it ends.
    flash.once("stopped", () => flash.destroy());
    flash.play(0);
  }

  /**
   * Returns before touch.stop if there is nothing to explain, which leaves the tap to whoever else
   * listens.
   */
  private showTip(touch: Touch) {
    const { artifact } = this;
    if (!this.showsTip || !artifact) return;
    touch.stop();
    E.event(Evt.ARTIFACTS_SET_SELECT_SLOT_INDEX, this, [this.slotIndex]);
    const parent = E.get(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, this);
    E.event(Evt.UI_NEW_TIP_SHOW, this, [TipEm.ArtifactsTip, [artifact, UI.TipBtnsEm.Instead], RIGHT, parent]);
    // A popup that is open goes on with this artifact if it can.
    const levelUp = RV.UI.get<LevelUpScreen>(UICtrlEnum.ArtifactsLevelUpCtrl);
    // Level-up goes on only with an artifact that has at least one star; with 0 stars the popup
    // closes rather than keep showing the previous artifact.
    if (levelUp?.uiReady) artifact.star > 0 ? levelUp.udpateData(artifact) : RV.UI.close(levelUp.ctrlEnum);
    const starUp = RV.UI.get<StarUpScreen>(UICtrlEnum.ArtifactsStarUpCtrl);
    if (starUp?.uiReady) artifact.star >= STARS_TO_RISE ? starUp.updateData(artifact) : RV.UI.close(starUp.ctrlEnum);
  }

  // ---- a closed slot

  private askUnlock(touch: Touch) {
    touch.stop();
    const hero = getCurrentHero();
    if (!hero) return;
    const [isAllowed, code] = hero.artifacts.canAdvanceRank();
    // These two codes leave nothing to pay for, so they are told at once. With other refusals the
    // question still appears with its price, and the reason follows when the player agrees.
    if (code === "rank_already_max" || code === "invalid_cfg") return tellRefusal(code);
    // The spread comes last, so a type given by the cost itself wins over the default.
    const costs = hero.artifacts.getAdvanceRankCost().map((spec) => ({ type: UI.Icon.Em.Item, ...spec }));
    // The hero's uid is fixed when the question is asked, so the payment goes to that hero even if
    // another one is current by the time of the answer.
    const yes = EventHandler.create(this, () => (isAllowed ? void this.unlock(hero.uid) : tellRefusal(code)), true);
    const question = Lang("artifact_lockTip");
    E.event(Evt.UI_CONFIRM, this, [question, yes, Lang("prompt"), Lang("sure"), undefined, costs, true]);
  }

  @oneAtATime
  private async unlock(heroUid: number) {
    if (!(await ask(NetMgr.inst.rpc.artifacts.advanceHeroRank(heroUid)))) return;
    tellStrength();
    // The rank has been paid for by now, so the strength is told even if the cell is gone; only
    // the animation needs the cell.
    if (this.destroyed) return;
    this.box_unLock.visible = true;
    // The event waits for the end of the animation, so that a redraw it causes doesn't cut the
    // animation short. The listener is in place before play starts.
    this.ani1.once("complete", () => {
      this.box_unLock.visible = false;
      E.event(Evt.ARTIFACTS_UPDATE_EQUIPED_CIDLIST, this);
    });
    this.ani1.play();
  }
}

registerClass("game/interface/artifacts/view/ArtifactsRingItem.ts", ArtifactsRingItem);
