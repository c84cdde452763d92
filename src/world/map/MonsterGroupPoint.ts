import type { SpawnPoint } from "./records.ts";

/** Counts the living monsters of one seed group at one spawn point. */
export class MonsterGroupPoint {
  private alive = 0;
  private sum = 0;

  constructor(
    readonly spawnPoint: SpawnPoint,
    public seedGroupID: number,
  ) {}

  static makeID(spawnPointID: number, groupID: number): number {
    return spawnPointID * 100000 + groupID;
  }

  get id(): number {
    return MonsterGroupPoint.makeID(this.spawnPoint.id, this.seedGroupID);
  }
  get aliveNum(): number {
    return this.alive;
  }
  /** Of all monsters that ever belonged to the group. */
  get cost(): number {
    return this.sum;
  }

  addMonster(cost: number) {
    this.sum += cost;
    this.alive++;
  }

  removeMonster() {
    this.alive--;
  }
}
