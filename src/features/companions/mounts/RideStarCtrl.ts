/*
 * Shows the player's horsemanship level with its stars, cost and stats, and raises it by one star
 * at a time. refresh draws everything from the row of the present level and the rows after it, and
 * showStats fills two blocks of the same build, one for the next star and one for the next rank.
 * starUp checks on the client, asks the server, then redraws and plays an effect on the star
 * reached. RideEffectCtrl lives as long as this view.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Ride } from "../../../common/names/Ride.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { StatSpec } from "../../../config/schema.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { RideStarUI } from "../../../ui/resui/Interface/ride.ts";
import { tellStrength } from "../../gear/strengthen/tellStrength.ts";
import { listCosts, tellMountLack } from "./mountCosts.ts";
import { teamGain } from "./RideMgr.ts";

/**
 * Both the number of star nodes in the view and the distance in levels from one rank to the next.
 */
const STARS = 10;
const ROWS = 3;
export class RideStarView extends RideStarUI {}

/** Horsemanship: star by star and rank by rank all heroes become stronger. */
@BaseUiCtrl.bindView(RideStarView, UI.UICtrlEnum.RideStarCtrl)
export class RideStarCtrl extends BaseUiCtrl<RideStarView> {
  constructor() {
    super();
    this.addUrl("resui/Interface/ride/RideStar.json");
  }

  private get horse() {
    return NetMgr.inst.player.horse;
  }

  override create() {
    super.create();
    this.view!.btn_starUp.on("click", this.starUp, this);
  }

  override onViewReady() {
    super.onViewReady();
    this.refresh();
    RV.UI.open(UI.UICtrlEnum.RideEffectCtrl, this.view!.box_uiContainer, [true, Ride.RideType.NORMAL]);
  }

  private refresh() {
    const view = this.view!;
    const row = this.horse.getLevelCfg();
    // Without a row for the present level the page stays as it is.
    if (!row) return;
    const mounts = this.horse.getActiveNum();
    // No row one level further means the highest level is reached.
    const isMax = !this.horse.getLevelCfg(1);
    // At the highest level a lack of mounts no longer matters. Below it, 3 active mounts where the
    // row asks for 5 add 3/5 to the level text and turn the button gray.
    const missing = !isMax && mounts < row.horseNum ? `（需要坐骑 ${mounts}/${row.horseNum}）` : "";
    view.lab_level.text = Lang("horsemanship_level", row.rank) + missing;
    view.btn_starUp.gray = isMax || !!missing;
    for (let star = 1; star <= STARS; star++) view.node(`star_${star}`)!.visible = star <= row.star;
    view.btn_starUp.childByName("sp_redPoint")!.visible = this.horse.canLevelup()[0];
    listCosts(view.list_cost, isMax ? [] : this.horse.getLevelupCost());
    // The next star, and below it the next rank.
    const rankBegins = this.horse.level - row.star;
    // At level 34 with 4 stars rankBegins is 30: this block sets level 34 against 35, the lower
    // one sets 30 against 40.
    this.showStats(1, row.att, this.horse.getLevelCfg(1)?.att);
    // Starts at box4, behind the three rows of the upper block. A missing row gives undefined,
    // which showStats takes for an empty list.
    this.showStats(1 + ROWS, DBC.horseLevel.get(rankBegins)?.att, DBC.horseLevel.get(rankBegins + STARS)?.att);
  }

  /**
   * Fills ROWS rows from the box numbered first: 1 covers box1 to box3, 4 covers box4 to box6.
   * Without stats in now the rows are hidden; without next they show no gain.
   */
  private showStats(first: number, now: readonly StatSpec[] = [], next: readonly StatSpec[] = []) {
    const view = this.view!;
    for (let row = 0; row < ROWS; row++) {
      const place = first + row;
      // Present and later stats are paired by position, so both rows must name their stats in the
      // same order.
      const [spec, later] = [now[row], next[row]];
      view.node(`box${place}`)!.visible = !!spec;
      if (!spec) continue;
      const { name, value } = teamGain(spec);
      view.node<Label>(`lab_name${place}`)!.text = name;
      view.node<Label>(`lab_att${place}`)!.text = `+${value}`;
      view.node(`img_add${place}`)!.visible = !!later;
      // The full value of the later row, not the difference: 100 now and 120 later reads +100 and
      // +120.
      view.node<Label>(`lab_add${place}`)!.text = later ? `+${teamGain(later).value}` : "";
    }
  }

  @oneAtATime
  private async starUp(touch: Touch) {
    const [isAllowed, code] = this.horse.canLevelup();
    if (!isAllowed)
      return tellMountLack(touch, code, this.horse.getLevelupCost(), { level_max: "horsemanship_level_max" });
    const asked = await ask(NetMgr.inst.rpc.horse.levelup());
    if (!asked) return;
    tellStrength();
    E.event(Evt.TIP_NOTICE, this, [Lang("star_up_success")]);
    if (!this.uiReady) return;
    this.refresh();
    // Read after the answer, so it is the star of the new level. If the view has no node of that
    // name, no effect plays.
    const star = this.view!.node(`star_${this.horse.getLevelCfg()?.star}`);
    if (star) this.playEffect(star, ResourceMgr.RES_EQUIP_UI_PUT_ON, star.width / 2, star.height / 2);
  }

  override onViewRemove() {
    RV.UI.close(UI.UICtrlEnum.RideEffectCtrl);
    super.onViewRemove();
  }
}
