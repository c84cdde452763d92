/*
 * Shows the two sides of an arena fight for three seconds and then switches the world to it; the
 * result is already among the parameters. The opponent is fetched first, since without him there
 * is no fight to build. Then the own side appears and the timer starts, and the opponent's side
 * follows once his standing arrives. The timer doesn't wait for that second request.
 */
import { UI } from "../../common/names/UI.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import type { Image } from "../../engine/controls/Image.ts";
import type { Label } from "../../engine/controls/Label.ts";
import { playerName } from "../../model/player/playerName.ts";
import type { ArenaRecord, OtherPlayer, TeamPlace } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import type { IconView } from "../../ui/icon/IconView.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { ask } from "../../ui/refusal.ts";
import { ArenaBattleUI } from "../../ui/resui/Interface/arena.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { PkType } from "../../world/SwitchWorldEvent.ts";
import { getHeroHeadIconUrl } from "../heroes/resourcePaths.ts";
import { showTeam } from "../people/heads.ts";
import { winRate } from "../people/standing.ts";
import { showGrade } from "./grade.ts";

const SHOWN_MS = 3000;
/**
 * These numbers end the names of the star and head controls.
 */
const PLACES = [1, 2, 3];

type Standing = Pick<ArenaRecord, "point" | "winTimes" | "fightTimes">;

export class ArenaBattleView extends ArenaBattleUI {}

/** Sets both sides against each other, and then leads into the fight. */
@BaseUiCtrl.bindView(ArenaBattleView, UI.UICtrlEnum.ArenaBattleCtrl)
export class ArenaBattleCtrl extends BaseUiCtrl<ArenaBattleView, "ArenaBattleCtrl"> {
  constructor() {
    super();
    this.addUrl("resui/Interface/arena/ArenaBattle.json");
  }

  override onViewAdd() {
    super.onViewAdd();
    const { box_self, img_selfHero, box_other, img_otherHero } = this.view!;
    // Each side stays hidden until showSide has its data.
    for (const part of [box_self, img_selfHero, box_other, img_otherHero]) part.visible = false;
    const [own, pid, isWin] = this.params!;
    void this.meet(own, pid, isWin);
  }

  private async meet(own: ArenaRecord, pid: number, isWin: boolean) {
    const { arena } = NetMgr.inst.rpc;
    const asked = await ask(arena.getOtherInfo(pid));
    if (!this.view) return;
    // Without the opponent the player goes back to the main page of the arena.
    if (!asked) return this.giveUp();
    const other = asked.answer;
    // Places without a hero are left out of the pictures and of the fight. Uids 7, 0 and 9 give
    // two heroes, and the portrait is that of 7.
    const heroes = own.attackTeam.filter(({ uid }) => uid > 0);
    this.showSide("self", playerName(), heroes, own);
    // The timer belongs to this controller, so onViewRemove can cancel it, and a screen that is
    // closed early starts no fight.
    clock.once(SHOWN_MS, this, () => this.fight(heroes, other, isWin));
    // A failure here is swallowed: the opponent's side stays hidden and the fight still begins on
    // time.
    const standing = await arena.getOtherArenaInfo(pid).catch(() => null);
    if (!standing || !this.view) return;
    // This fight counts already. The rate would tell how it ends.
    const fightTimes = standing.fightTimes - 1;
    // A win of the opponent is taken out only if the player loses. From 6 wins in 10 fights he is
    // shown with 5 in 9 if he wins this one, and with 6 in 9 if he loses it.
    const winTimes = standing.winTimes - Number(!isWin);
    this.showSide("other", other.name, Object.values(other.hero.heros), { ...standing, fightTimes, winTimes });
  }

  private giveUp() {
    openScreen(UI.UICtrlEnum.ArenaMainCtrl);
    this.destroy();
  }

  private showSide(side: "self" | "other", name: string, team: readonly TeamPlace[], standing: Standing) {
    const view = this.view!;
    // The names are put together at run time, so the compiler can't notice a control that the
    // scene lacks.
    const part = <T extends Image | Label>(member: string) => view.node<T>(member)!;
    const portrait = part<Image>(`img_${side}Hero`);
    const [first] = team;
    portrait.visible = !!first;
    if (first) portrait.skin = getHeroHeadIconUrl(DBC.heroVocation.need(first.cid).pic, first.sex, true);
    part(`box_${side}`).visible = true;
    part<Label>(`lab_${side}Name`).text = name;
    part<Label>(`lab_${side}WinRate`).text = winRate(standing);
    const stars = PLACES.map((star) => part<Image>(`img_${side}Star${star}`));
    showGrade(standing.point, part<Image>(`img_${side}Rank`), stars);
    const head = side === "self" ? "heroHead" : "otherHeroHead";
    // The heads of all three places are handed over, even when the team is shorter.
    const heads = PLACES.map((place) => view.node<IconView>(head + place));
    showTeam(heads, team);
  }

  private fight(heroes: readonly TeamPlace[], other: OtherPlayer, isWin: boolean) {
    const uids = heroes.map(({ uid }) => uid);
    WorldMgr.inst.switchToPk(PkType.Arena, uids, other, isWin, []);
    this.destroy();
  }

  override onViewRemove() {
    clock.clearAll(this);
    super.onViewRemove();
  }
}
