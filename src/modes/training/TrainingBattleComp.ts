/*
 * Runs a training fight that goes on until no hero is left. begin brings the first group and then
 * the heroes; from then on update advances the battle and calls another group whenever an area has
 * been cleared. processDieEvents reports dead monsters to the server and strikes dead heroes off
 * standing, and when that list runs empty a timer leads back to the main city.
 */
import { random } from "../../common/random.ts";
import { DB } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { liftCover } from "../../world/flow/covers.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import type { Mode } from "../../world/Mode.ts";
import type { SpawnPoint } from "../../world/map/records.ts";
import type { SwitchWorldEvent } from "../../world/SwitchWorldEvent.ts";
import type { World } from "../../world/World.ts";
import { BattleSharedComp } from "../link/BattleSharedComp.ts";
import { TeamArrival } from "../link/TeamArrival.ts";

const HOME_MS = 3000;

/** Group after group comes, until the last hero has fallen. */
export class TrainingBattleComp implements Mode {
  readonly battleShared: BattleSharedComp;
  private readonly groups: readonly number[];
  private standing: number[];
  /** Those of the map. Whoever is summoned adds others to it. */
  private spawnPoints: readonly SpawnPoint[] = [];
  /** Groups that have come so far. */
  private step = 0;

  constructor(
    private readonly world: World,
    { trainingMapID, heroUids }: SwitchWorldEvent,
  ) {
    this.battleShared = new BattleSharedComp(world);
    // An unknown map yields no groups, and spawnGroup then brings nobody.
    this.groups = DB.TrainingMapJson.get(trainingMapID)?.seedGroup ?? [];
    this.standing = heroUids.filter((uid) => uid > 0);
  }

  begin() {
    this.world.part(new TeamArrival(this.battleShared, liftCover));
    this.spawnPoints = [...this.world.records.spawnPoints];
    this.spawnGroup();
    this.battleShared.spawnPlayerHeros(this.standing);
    // Nobody waits for a hero who never came.
    this.standing = [...this.battleShared.battleHeroUids];
  }

  /** The groups walk over the spawn points and back: 0, 1, 2, 2, 1, 0, 1, ... */
  private spawnGroup() {
    const { spawnPoints } = this;
    const last = spawnPoints.length - 1;
    // With 3 points, last is 2 and the cycle is 5 long: step 1 gives 3 % 5 - 2 = 1, step 3 gives 0
    // - 2, so point 2 again. The far end is thus used twice in a row, the near one once. Without
    // any points the index hits nothing and the check below skips the spawn.
    const point = spawnPoints[Math.abs(((last + this.step++) % (2 * last + 1)) - last)];
    const group = this.groups[Math.floor(random() * this.groups.length)];
    if (point && group) this.battleShared.spawnMonsters(point, group);
  }

  update(dt: number) {
    if (this.world.pause) return;
    this.battleShared.tickBattle(dt);
    this.battleShared.focusOnVaildActor();
    if (this.battleShared.popAreaCleanedEvents()) this.spawnGroup();
  }

  processDieEvents() {
    const { dieEvents, getCreateContext } = this.battleShared;
    if (dieEvents.length === 0) return;
    for (const actor of dieEvents) {
      if (actor.type === ActorType.Monster) {
        const tid = actor.getComp(BattleUnitSlot)?.unit?.tid ?? -1;
        // The method was taken off its object above, so it needs call to get its this back.
        const group = getCreateContext.call(this.battleShared, tid)?.seedGroupID;
        // Nobody waits for the answer, and a failed report is swallowed so that it can't disturb
        // the fight.
        void NetMgr.inst.rpc.secretWorld.monsterDie(actor.typeID, group).catch(() => {});
      } else if (actor.type === ActorType.Hero) this.onHeroDead(actor.typeID);
    }
    // Without this the same deaths would be handled again on the next call.
    this.battleShared.clearDieEvents();
  }

  private onHeroDead(uid: number) {
    this.standing = this.standing.filter((other) => other !== uid);
    if (this.standing.length === 0) clock.once(HOME_MS, this, () => WorldMgr.inst.switchToMainCity());
  }

  destroy() {
    // The timer home has this object as its owner, so leaving early also cancels the switch to the
    // city.
    clock.clearAll(this);
  }
}
