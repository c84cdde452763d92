/*
 * Lets the player choose the heroes of his attacking or defending team. On opening, the present
 * team is asked for by event; clicks on cards then change a local copy, and the list is redrawn
 * from it. The sure button sends the copy to the server and, once accepted, announces it by event
 * and closes the panel. A click beside list and button closes it without sending.
 */
import { E } from "../../common/E.ts";
import { Arena } from "../../common/names/Arena.ts";
import { UI } from "../../common/names/UI.ts";
import type { Touch } from "../../engine/Touch.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../ui/oneAtATime.ts";
import { ask } from "../../ui/refusal.ts";
import { ArenaSelectHeroUI } from "../../ui/resui/Interface/arena.ts";
import { getHeros } from "../heroes/heroes.ts";
import { ArenaSelectHeroItemView } from "./ArenaSelectHeroItemView.ts";

const NOBODY = -1;

export class ArenaSelectHeroView extends ArenaSelectHeroUI {}

/** Sets up a team, opened over the arena. */
@BaseUiCtrl.bindView(ArenaSelectHeroView, UI.UICtrlEnum.ArenaSelectHeroCtrl)
export class ArenaSelectHeroCtrl extends BaseUiCtrl<ArenaSelectHeroView, "ArenaSelectHeroCtrl"> {
  /** The team in its places. */
  private team: number[] = [];
  private isAttack = true;

  constructor() {
    super();
    for (const scene of ["ArenaSelectHero", "ArenaSelectHeroItem"]) this.addUrl(`resui/Interface/arena/${scene}.json`);
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_hero: list, btn_sure } = view;
    list.itemRender = ArenaSelectHeroItemView;
    list.renderHandler = ({ control }: ArenaSelectHeroItemView, index) => {
      const uid = list.array[index];
      control.refreshView(uid, index);
      control.setSelect(this.team.includes(uid));
    };
    list.pointerHandler = ({ type }, index) => type === "click" && this.toggle(list.array[index]);
    btn_sure.on("click", () => void this.save());
    view.on("click", ({ target }: Touch) => {
      if (!list.contains(target) && !btn_sure.contains(target)) this.destroy();
    });
  }

  override onViewAdd() {
    super.onViewAdd();
    this.isAttack = this.params?.[0] ?? true;
    const uids = getHeros().map(({ uid }) => uid);
    const known = E.get(Arena.Evt.GET_SET_TEAM_HERO_UIDS, this) ?? [];
    // Keeps every place where it was: with hero 9 no longer owned, [5, 9] becomes [5, -1] and not
    // [5].
    this.team = known.map((uid) => (uids.includes(uid) ? uid : NOBODY));
    const { list_hero: list } = this.view!;
    list.array = uids;
    // A short row narrows the list: three cards of 100 in a list of 500 give 300, while ten leave
    // it at 500.
    list.width = Math.min(list.width, uids.length * list.cells[0].width);
  }

  /**
   * With [7, -1] a click on 7 empties its place and a click on 8 gives [7, 8]. When no place is
   * free, a new hero is ignored until another is taken out.
   */
  private toggle(uid: number) {
    const place = this.team.indexOf(uid);
    const free = this.team.indexOf(NOBODY);
    if (place >= 0) this.team[place] = NOBODY;
    else if (free >= 0) this.team[free] = uid;
    this.view!.list_hero.refresh();
  }

  @oneAtATime
  private async save() {
    // A copy, so that what is announced afterwards is what was sent, even if cards are clicked
    // during the wait.
    const team = [...this.team];
    if (!(await ask(NetMgr.inst.rpc.arena.setTeam(team, this.isAttack)))) return;
    E.event(Arena.Evt.SET_TEAM_CHOOSE_HERO, this, [team]);
    this.destroy();
  }
}
