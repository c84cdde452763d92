import { SkillDamage } from "../../battle/skill/SkillDamage.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { StatType } from "../../config/StatType.ts";

const { HEALTH } = PowerType;

/** What the strongest of the winners always has left, and for a while the strongest of the losers too. */
const LAST_STAND = 0.25;
const WORTHY_S = 10;
/** So long the losers fight with all their strength, and so long it takes to leave them. */
const FRESH_S = 20;
const TIRING_S = 30;

const attack = ({ stat }: Unit) => stat.get(StatType.ATK);
const strongest = (units: readonly Unit[]) => [...units].sort((a, b) => attack(b) - attack(a)).at(0);

function standFast(unit?: Unit) {
  if (!unit?.isAlive) return;
  const least = unit.power.max(HEALTH) * LAST_STAND;
  if (unit.power.get(HEALTH) < least) unit.power.set(HEALTH, least);
}

/** Makes a duel go as the server has decided, however strong the losers are. */
export class Fate {
  private readonly champions: readonly (Unit | undefined)[];
  private seconds = 0;

  constructor(
    winners: readonly Unit[],
    private readonly losers: readonly Unit[],
  ) {
    this.champions = [winners, losers].map(strongest);
  }

  /** To be called for every step of the fight. */
  help(dt: number) {
    this.seconds += dt;
    const [winner, loser] = this.champions;
    standFast(winner);
    if (this.seconds < WORTHY_S) standFast(loser);
    if (this.seconds < FRESH_S) return;
    for (const unit of this.losers)
      SkillDamage.takeDamage(unit, (unit.power.max(HEALTH) * dt) / TIRING_S, undefined, 0);
  }
}
