/*
 * Keeps the boss-fight part of the combat view: the list of fighters, the player's own place, and
 * the notice that a side is down. The owner calls `begin` for each new world, `rank` when a
 * ranking arrives, `tellFall` on news of a side and `destroy` at the end. Picking a row starts a
 * duel, which needs answers from the server before the world is switched. A timer refreshes the
 * waiting time while the notice is visible.
 */
import { DB, Lang } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { getFightHigherHero } from "../../../model/hero/getFightHigherHero.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { isDue } from "../../../modes/bosses/deadinfo.ts";
import { WorldBossMgr } from "../../../modes/bosses/WorldBossMgr.ts";
import type { BossFighter, BossRanking } from "../../../net/answers.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { ask } from "../../../ui/refusal.ts";
import type { CombatUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { worldBossListCellUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { current, isInBossWorld } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { PkType } from "../../../world/SwitchWorldEvent.ts";
import { WorldType } from "../../../world/WorldType.ts";

const NUMBERS = "dynamic/datas/number/";
const PLACES_WITH_PICTURE = 3;
const COUNT_MS = 100;

/** The share of the boss's health that somebody has taken, with up to two decimals. */
const shareOf = (damage: number, cid = 0): string => {
  const most = DB.WorldBossJson.get(cid)?.monsterHp;
  // Scaled by 10000 and floored to keep two decimals: 12345 of 1000000 gives 123 and so 1.23%. An
  // unknown boss gives 0%.
  return `${most ? Math.floor((damage / most) * 10000) / 100 : 0}%`;
};

export class WorldBossListCellCtrl extends CellCtrl<WorldBossListCellView> {
  setData({ rank, name, killBossHp }: BossFighter, boss?: { cid: number }) {
    const { img_num, lab_num, img_reward, lab_name, lab_hurt } = this.view!;
    // Ranks count from 0, shown places from 1.
    const place = rank + 1;
    // The first three places have a picture; the others show their number as text.
    img_num.visible = place <= PLACES_WITH_PICTURE;
    lab_num.visible = !img_num.visible;
    if (img_num.visible) img_num.skin = `${NUMBERS}${place}.png`;
    lab_num.text = String(place);
    img_reward.visible = place === 1;
    lab_name.text = name;
    lab_hurt.text = shareOf(killBossHp, boss?.cid);
  }
}

/** Somebody who fights the boss, with his place. */
export class WorldBossListCellView extends worldBossListCellUI {
  override control = new WorldBossListCellCtrl(this);
}

/** Who has done what against the boss of this world, and whom the player may challenge. */
export class BossRanks {
  private ranking?: BossRanking = undefined;
  /** A duel is being arranged. */
  private isAsking = false;

  constructor(private readonly view: CombatUI) {
    const { list_Players: list } = view;
    list.itemRender = WorldBossListCellView;
    // Reads the ranking when a row is drawn, not when the handler is set, so `rank` must store it
    // before filling the list.
    list.renderHandler = (cell: WorldBossListCellView, i) =>
      cell.control.setData(list.array[i], this.ranking?.bossInfo);
    list.selectHandler = (i) => {
      if (i < 0) return;
      // Clearing the choice lets the same row be picked again; the check above ends a call that
      // this itself may cause.
      list.selectedIndex = -1;
      void this.challenge(list.array[i]);
    };
  }

  private get bossCid(): number {
    return current.request?.bossCid ?? 0;
  }

  /** Another world. */
  begin() {
    const { view } = this;
    // Hidden until a ranking for this world comes in.
    view.view_playerList.visible = false;
    const isDown = current.type === WorldType.worldBoss && WorldBossMgr.ins.getWorldBossHeroDead(this.bossCid);
    this.tellFall(ActorType.Hero, !!isDown);
    // `begin` can run many times, and without this each boss world would add to a timer left from
    // the one before.
    clock.clearAll(this);
    if (current.type === WorldType.worldBoss) clock.repeat(COUNT_MS, this, this.countDown);
  }

  destroy() {
    clock.clearAll(this);
  }

  rank(ranking?: BossRanking) {
    // A late answer may arrive after the player has left the boss world.
    if (!isInBossWorld() || !ranking) return;
    this.ranking = ranking;
    const { list_Players, view_playerList, lab_ranknum, lab_rankname, lab_rankhurt } = this.view;
    list_Players.array = ranking.playerInfo;
    view_playerList.visible = true;
    const own = ranking.playerInfo.find(({ pid }) => pid === clientPlayer()?.pid);
    // A player who is not in the ranking gets the list, but the labels for the own place are left
    // alone.
    if (!own) return;
    lab_ranknum.text = String(own.rank + 1);
    lab_rankname.text = own.name;
    lab_rankhurt.text = shareOf(own.killBossHp, this.bossCid);
  }

  private async challenge({ pid }: BossFighter) {
    // Held from before the wait, so the duel and the switch concern the same boss even if the
    // current request changes.
    const { bossCid } = this;
    // One duel at a time, never against oneself, and only in the world boss's world.
    if (this.isAsking || pid === clientPlayer()?.pid || current.type !== WorldType.worldBoss) return;
    this.isAsking = true;
    const bosses = WorldBossMgr.ins;
    // Both requests run side by side, and the duel goes on only if both have an answer.
    const asked = await ask(Promise.all([bosses.getOtherPlayerInfo(bossCid, pid), bosses.pk(bossCid, pid)]));
    // Cleared before the result is looked at, so a refusal does not block the next try.
    this.isAsking = false;
    // The world may have changed during the wait; a switch now would tear the player out of the
    // new one.
    if (!asked || current.type !== WorldType.worldBoss) return;
    const [other, isWon] = asked.answer;
    WorldMgr.inst.switchToPk(PkType.WorldBoss, getFightHigherHero(), other, isWon, [bossCid]);
  }

  /** Everybody of a side is down, or has come back. */
  tellFall(side: ActorType, isDown: boolean) {
    const { img_newsTip, lab_newsTip } = this.view;
    // A fall elsewhere than in the world boss's world brings no notice, and the text is emptied
    // with it.
    img_newsTip.visible = isDown && current.type === WorldType.worldBoss;
    if (!img_newsTip.visible) lab_newsTip.text = "";
    else if (side === ActorType.Hero) lab_newsTip.text = Lang("hero_liveing");
    else if (side === ActorType.Monster) lab_newsTip.text = Lang("monster_liveing");
  }

  /** How long the heroes have still to wait. */
  private countDown() {
    // The notice doubles as the switch for the countdown: the timer keeps running, but writes
    // nothing while it is hidden.
    if (!this.view.img_newsTip.visible) return;
    const state = WorldBossMgr.ins.getSeedGroupliveData(this.bossCid, ActorType.Hero);
    // Rounded down, so 12.7 shows as 12. When the time is due or used up, the last text stays
    // until `tellFall` changes it.
    if (!isDue(state) && state[1] > 0) this.view.lab_newsTip.text = Lang("hero_live_timeing") + Math.floor(state[1]);
  }
}
