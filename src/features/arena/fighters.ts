import type { Label } from "../../engine/controls/Label.ts";
import type { TeamPlace } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import type { IconView } from "../../ui/icon/IconView.ts";
import { showTeam } from "../people/heads.ts";
import { levelText } from "./grade.ts";

/** What the rows of the arena's lists have in common. */
interface FighterView {
  readonly lab_name: Label;
  readonly lab_playerLv: Label;
  readonly lab_guildName: Label;
  readonly heroHead1: IconView;
  readonly heroHead2: IconView;
  readonly heroHead3: IconView;
}

export interface Fighter {
  readonly name: string;
  readonly level: number;
  readonly team: readonly TeamPlace[];
}

/** Who it is and with whom he fights. */
export function showFighter(view: FighterView, { name, level, team }: Fighter) {
  view.lab_name.text = name;
  view.lab_playerLv.text = levelText(level);
  view.lab_guildName.text = "";
  showTeam([view.heroHead1, view.heroHead2, view.heroHead3], team);
}

const asked = new WeakMap<Label, number>();

/** The name comes when the server has answered, unless the row shows somebody else by then. */
export async function showGuild(label: Label, pid: number) {
  asked.set(label, pid);
  const guild = await NetMgr.inst.rpc.guild.getBaseInfo(pid).catch(() => null);
  if (asked.get(label) === pid && !label.destroyed) label.text = guild?.name ?? "";
}
