/*
 * Shows one hero's riding talents as a chain of boxes and raises the chosen one. A hero selection,
 * or the first slot on opening, leads through showHero to choose and refresh, so hero, talents and
 * chosen are set before anything is drawn. The order of the talent ids decides which box each
 * takes and which talents a link joins. levelUp asks the server and redraws the same state after
 * success.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Ride } from "../../../common/names/Ride.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { Lang } from "../../../config/DB.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { RideMasterUI } from "../../../ui/resui/Interface/ride.ts";
import { tellStrength } from "../../gear/strengthen/tellStrength.ts";
import { heroOf } from "../../heroes/heroes.ts";
import { listCosts, tellMountLack } from "./mountCosts.ts";

const { SwordBoy, SwordGirl } = Role.RoleVocation;

const RULES = 1;
const PLACES = 8;

export class RideMasterView extends RideMasterUI {}

/** What each hero learns about riding: eight talents, each of which needs the one before. */
@BaseUiCtrl.bindView(RideMasterView, UI.UICtrlEnum.RideMasterCtrl)
export class RideMasterCtrl extends BaseUiCtrl<RideMasterView> {
  private hero?: Hero;
  /**
   * Talent ids by place, counted from 0; a place without an id has its box hidden.
   */
  private talents: number[] = [];
  private chosen = 0;

  constructor() {
    super();
    this.addUrl("resui/Interface/ride/RideMaster.json");
  }

  /** Both main heroes ride alike. */
  private get vocation(): number {
    const { cid } = this.hero!;
    return cid === SwordGirl ? SwordBoy : cid;
  }
  /**
   * Places count from 0, the names in the view from 1: part("box_", 0) finds box_1.
   */
  private part<T extends Node = Node>(name: string, place: number): T {
    return this.view!.node<T>(`${name}${place + 1}`)!;
  }

  override create() {
    super.create();
    const view = this.view!;
    for (let place = 0; place < PLACES; place++) this.part("box_", place).on("click", () => this.choose(place));
    view.btn_levelUp.on("click", this.levelUp, this);
    view.btn_rule.on("click", () => E.event(Evt.UI_DESCRIPTION, this, [RULES]));
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Evt.UI_HEROSELECT_INDEX, this.showHero);
  }

  override onViewReady() {
    super.onViewReady();
    // A hero selection can already have been heard since onViewAdd; that hero then stays.
    if (!this.hero) this.showHero(0);
  }

  private showHero(slot: number) {
    // Slots count from 0, while heroOf is asked from 1 on.
    const hero = heroOf(slot + 1);
    // Selecting the same hero again changes nothing, so the chosen talent is kept.
    if (!hero || hero === this.hero) return;
    this.hero = hero;
    // Needs this.hero to be set already, since vocation reads it. Without an answer the list is
    // empty: all boxes are hidden and the button is disabled.
    this.talents = E.get(Ride.Evt.GET_RIDE_MASTER_BY_VOCATION, this, [[], this.vocation]) ?? [];
    this.choose(0);
  }

  private choose(place: number) {
    // An empty place cannot be chosen. Place 0 passes even without talents, so that showHero still
    // gets the page redrawn.
    if (place > 0 && !this.talents[place]) return;
    this.chosen = place;
    this.refresh();
  }

  private refresh() {
    const view = this.view!;
    const { horseTalent } = this.hero!;
    const { Ride_Master_Limit: most, COLOR_GREEN, COLOR_WHITE } = GG.Setting;
    for (let place = 0; place < PLACES; place++) {
      const talent = this.talents[place];
      const next = this.talents[place + 1];
      this.part("box_", place).visible = !!talent;
      // Eight boxes have seven links between them. If the next talent is at level 2 and its level
      // 3 asks for 5 here, the link is lit from level 5 of this talent on.
      if (place < PLACES - 1) {
        // Lit when the next one may go on.
        const needed = next && horseTalent.getLevelReqPrevLevel(horseTalent.getLevel(next) + 1);
        // The test of needed comes first, so an empty place never has its level looked up.
        this.part("link_light", place).visible = !!needed && horseTalent.getLevel(talent) >= needed;
      }
      if (!talent) continue;
      const level = horseTalent.getLevel(talent);
      const count = this.part<Label>("lab_num", place);
      count.text = `${level}/${most}`;
      count.color = level === most ? COLOR_GREEN : COLOR_WHITE;
      this.part("img_select", place).visible = place === this.chosen;
    }
    this.showTalent(this.talents[this.chosen]);
    view.btn_levelUp.disabled = this.talents.length === 0;
  }

  private showTalent(talent?: number) {
    const view = this.view!;
    const { horseTalent } = this.hero!;
    listCosts(view.list_cost, talent ? horseTalent.getLevelupCost(talent) : []);
    // Cleared before the early return, so no text of an earlier talent remains.
    view.lab_attr.text = view.lab_tip.text = "";
    if (!talent) return;
    // Takes the first stat only and expects getAtt to give at least one.
    const [{ type, mod, value }] = horseTalent.getAtt(talent);
    const { name, value: amount } = AttributeMgr.getAttrData(type, mod, value);
    view.lab_attr.text = `${name}+${amount}`;
    view.lab_tip.text = this.whatIsMissing(talent);
  }

  /** What the player has to do elsewhere before the talent can grow, if it can. */
  private whatIsMissing(talent: number): string {
    // The checks run from the final level over the number of mounts to the previous talent, and
    // only the first that applies is told. An empty string means none of them does.
    const { horseTalent } = this.hero!;
    const level = horseTalent.getLevel(talent);
    if (!horseTalent.getLevelCfg(level + 1)) return Lang("master_level_max");
    const mounts = NetMgr.inst.player.horse.getActiveNum();
    // The mount count comes from the row of the present level, not the next. If that row says 4
    // and 2 mounts are active, the text ends in 2/4. Without a row no mounts are asked for.
    const { horseNum = 0 } = horseTalent.getLevelCfg(level) ?? {};
    if (mounts < horseNum) return `需要坐骑 ${mounts}/${horseNum}`;
    const previous = horseTalent.getPrevCfg(talent);
    const needed = horseTalent.getLevelReqPrevLevel(level + 1);
    // A talent without a previous one passes here at any level.
    return previous && horseTalent.getLevel(previous.id) < needed ? `需上一个精通达到${needed}级` : "";
  }

  @oneAtATime
  private async levelUp(touch: Touch) {
    // Kept from the moment of the click, because another hero or talent may be chosen before the
    // answer comes.
    const { hero, talents, chosen } = this;
    const talent = talents[chosen];
    if (!hero || !talent) return;
    const [isAllowed, code] = hero.horseTalent.canLevelup(talent, this.vocation);
    const missing = this.whatIsMissing(talent);
    // These two codes are explained with the words lab_tip shows for the talent; other codes keep
    // the common texts.
    const texts = { level_max: missing, prev_talent_limit: missing };
    if (!isAllowed) return tellMountLack(touch, code, hero.horseTalent.getLevelupCost(talent), texts);
    const asked = await ask(NetMgr.inst.rpc.horse.talentLevelup(hero.uid, talent));
    if (!asked) return;
    tellStrength();
    E.event(Evt.TIP_NOTICE, this, [Lang("level_up_success")]);
    // Strength and notice are told even if the view has gone; drawing and the effect need it.
    if (!this.uiReady) return;
    this.refresh();
    const box = this.part("box_", chosen);
    this.playEffect(box, ResourceMgr.RES_EQUIP_UI_PUT_ON, box.width / 2, box.height / 2);
  }

  override onViewRemove() {
    // Shown again, the view picks the first slot only if no hero is left here.
    this.hero = undefined;
    super.onViewRemove();
  }
}
