import { now } from "../../model/util/TimeUtil.ts";
import type { ArenaFight } from "../../net/answers.ts";
import { CellCtrl } from "../../ui/CellCtrl.ts";
import { ArenaRecordItemUI } from "../../ui/resui/Interface/arena.ts";
import { showFighter, showGuild } from "./fighters.ts";

/** Each unit counts so many of the one before it. */
const UNITS: readonly [unit: string, most: number][] = [
  ["秒之前", 60],
  ["分之前", 60],
  ["小时之前", 24],
  ["天之前", Infinity],
];

/** A full minute is still told in seconds, a full hour in minutes. */
export function agoText(ms: number): string {
  let count = Math.max(0, Math.floor(ms / 1000));
  for (const [unit, most] of UNITS) {
    if (count <= most) return count + unit;
    count = Math.floor(count / most);
  }
  return "";
}

/** A fight as the player had it, with whoever stood on the other side. */
export class ArenaRecordItemCtrl extends CellCtrl<ArenaRecordItemView> {
  setData(duel: ArenaFight) {
    const view = this.view!;
    const { isAttack, attackWin } = duel;
    view.img_atk.visible = isAttack;
    view.img_def.visible = !isAttack;
    view.img_win.visible = attackWin === isAttack;
    view.img_lose.visible = !view.img_win.visible;
    view.lab_recordTime.text = agoText(now() - duel.time);
    showFighter(
      view,
      isAttack
        ? { name: duel.defendName, level: duel.defendLevel, team: duel.defendTeam }
        : { name: duel.attackName, level: duel.attackLevel, team: duel.attackTeam },
    );
    void showGuild(view.lab_guildName, isAttack ? duel.defendPid : duel.attackPid);
  }
}

export class ArenaRecordItemView extends ArenaRecordItemUI {
  override control = new ArenaRecordItemCtrl(this);
}
