import { GG } from "../../../common/GameGlobal.ts";
import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";

/** Nobody stands there. */
export const EMPTY = -1;
const STANDS = 3;

const nobody = () => new Array<number>(STANDS).fill(EMPTY);
const keyOf = (team: number) => `PrefabTeam_${team + 1}`;

/** The stages that open the stands behind the first one. */
export const stagesOfStands = (): readonly number[] => GG.Setting.UNLOCK_BATTLE_POS_CONDITION.slice(0, STANDS - 1);

export const isStandOpen = (stand: number): boolean =>
  stand === 0 || !!clientPlayer()?.storyInstance.getStar(LevelDifficulty.Easy, stagesOfStands()[stand - 1]);

/** Whether another hero has to wait for a stage that opens the next stand. */
export function hasNoPlace(): boolean {
  const heroes = Object.keys(clientPlayer()?.hero.heros ?? {}).length;
  return heroes < STANDS && !isStandOpen(heroes);
}

/** A device that knows no team yet begins with the first hero in the first one. */
export function lineUpFirstHero() {
  const [first] = Object.values(clientPlayer()?.hero.heros ?? {});
  if (!first || LocalStorageMgr.inst.getJSON(keyOf(0))) return;
  LocalStorageMgr.inst.setJSON(keyOf(0), [first.uid, EMPTY, EMPTY]);
}

/** Who goes into a fight, in the order of the stands. The device keeps five teams for the player, each as it was last. */
export class LineUp {
  uids = nobody();
  /** From 0. */
  team = 0;

  /** @param isAppointed a single hero goes, and nothing is kept */
  constructor(private readonly isAppointed = false) {
    if (!isAppointed) this.choose(LocalStorageMgr.inst.getJSON(LocalStorageKey.LastSelectTeamId) ?? 0);
  }

  /** Whoever has left the player since the team was kept leaves a gap. */
  choose(team: number) {
    this.team = team;
    const kept = LocalStorageMgr.inst.getJSON<number[]>(keyOf(team)) ?? [];
    this.uids = nobody().map((_, stand) => (clientPlayer()?.hero.getHero(kept[stand]) ? kept[stand] : EMPTY));
  }

  isOpen(stand: number): boolean {
    return this.isAppointed ? stand === 0 : isStandOpen(stand);
  }

  get isEmpty(): boolean {
    return this.uids.every((uid) => uid === EMPTY);
  }

  /** Sends a hero home, or to the first free stand. Answers whether anything has changed. */
  pick(uid: number): boolean {
    const at = this.uids.indexOf(uid);
    const free = this.uids.indexOf(EMPTY);
    if (at < 0 && (free < 0 || !this.isOpen(free))) return false;
    this.uids[at < 0 ? free : at] = at < 0 ? uid : EMPTY;
    this.closeGaps();
    return true;
  }

  leave(stand: number) {
    this.uids[stand] = EMPTY;
    this.closeGaps();
  }

  /** Two stands change places, whoever is on them. */
  swap(from: number, to: number): boolean {
    if (!this.isOpen(from) || !this.isOpen(to)) return false;
    [this.uids[from], this.uids[to]] = [this.uids[to], this.uids[from]];
    this.keep();
    return true;
  }

  private closeGaps() {
    this.uids = [...this.uids.filter((uid) => uid !== EMPTY), ...nobody()].slice(0, STANDS);
    this.keep();
  }

  private keep() {
    if (!this.isAppointed) LocalStorageMgr.inst.setJSON(keyOf(this.team), [...this.uids]);
  }

  /** The next time begins with this team. */
  keepChoice() {
    if (!this.isAppointed) LocalStorageMgr.inst.setJSON(LocalStorageKey.LastSelectTeamId, this.team);
  }
}
