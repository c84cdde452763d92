import type { BattleField } from "../../battle/BattleField.ts";
import type { BattleSharedComp } from "../link/BattleSharedComp.ts";
import { FightHost } from "../link/FightHost.ts";

/** The fight in its world that a unit or a script belongs to. A simulation all by itself has none. */
export const fightOf = ({ bf }: { readonly bf: BattleField }): BattleSharedComp | undefined =>
  bf.host instanceof FightHost ? bf.host.link : undefined;
