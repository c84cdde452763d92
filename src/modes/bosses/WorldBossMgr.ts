import { DB } from "../../config/DB.ts";
import type { WorldBossRow } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BossMapInfo } from "./BossMapInfo.ts";
import type { RevivalState } from "./deadinfo.ts";
import { ALIVE } from "./deadinfo.ts";

/** The whole team, or the boss's monsters. */
type Side = ActorType.Hero | ActorType.Monster;

/** The fight with one world boss. */
export class WorldBossMapInfo extends BossMapInfo {
  /** The team has fallen, and has not been seen to since. */
  isDead = false;
  /** Grows by three with each wave: it is beaten, it is awaited, it comes. */
  private monsterLiveNumber = 0;
  private readonly json = DB.WorldBossJson.get(this.worldBossCid)!;

  pushSeedGroupDeadinfo(side: Side) {
    if (side === ActorType.Monster) {
      this.setMonsterLiveNumber();
      this.arm(side, this.json.seedGroupReviveTime);
      return;
    }
    this.arm(side, this.heroSeconds);
    this.isDead = true;
    this.setHeroLiveNumber();
  }

  getSeedGroupInfo(side: Side): RevivalState {
    const isOver = side === ActorType.Monster && this.monsterLiveNumber >= this.json.seedGroupNum;
    return isOver ? ALIVE : this.stateOf(side);
  }

  setSeedGroupLiveSucc(side: Side) {
    this.confirm(side);
    if (side === ActorType.Monster) this.setMonsterLiveNumber();
  }

  setMonsterLiveNumber() {
    this.monsterLiveNumber++;
  }

  /** The group that comes next. */
  getMonsterSeedGroud(): number | undefined {
    const { seedGroup } = this.json;
    return seedGroup[this.monsterLiveNumber % seedGroup.length];
  }
}

/** The bosses whom all players fight together. */
export class WorldBossMgr {
  private static _ins?: WorldBossMgr;
  static get ins(): WorldBossMgr {
    return (WorldBossMgr._ins ??= new WorldBossMgr());
  }

  /** As last told. */
  worldBossListItems: WorldBossRow[] = [];
  private readonly worldBossMapInfos: WorldBossMapInfo[] = [];

  private get service() {
    return NetMgr.inst.rpc.worldBoss;
  }

  async getList(): Promise<WorldBossRow[]> {
    return (this.worldBossListItems = await this.service.getList());
  }
  getWorldBossItem(cid: number): WorldBossRow | undefined {
    return this.worldBossListItems.find((boss) => boss.cid === cid);
  }

  async fight(cid: number) {
    const answer = await this.service.fight(cid);
    if (answer[0]) this.addWorldBossItem(cid);
    return answer;
  }

  addWorldBossItem(cid: number) {
    if (this.getWorldBossItem(cid)) this.worldBossMapInfos.push(new WorldBossMapInfo(cid));
  }
  getWorldBossMapInfo(cid: number): WorldBossMapInfo | undefined {
    return this.worldBossMapInfos.find(({ worldBossCid }) => worldBossCid === cid);
  }

  /** The fight with him is over. */
  setWorldBossDead(cid: number) {
    const info = this.getWorldBossMapInfo(cid);
    if (!info) return;
    info.end();
    this.worldBossMapInfos.splice(this.worldBossMapInfos.indexOf(info), 1);
  }

  /** The player goes home. What he has done to the boss is kept. */
  leave(cid: number) {
    this.setSeedGroupLiveSucc(cid, ActorType.Hero);
    this.setWorldBossHeroDead(cid, false);
    return this.service.leave(cid);
  }

  // ---- other players

  /** A duel, which the server decides. */
  pk(cid: number, pid: number) {
    return this.service.pk(cid, pid);
  }
  getOtherPlayerInfo(cid: number, pid: number) {
    return this.service.getOtherPlayerInfo(cid, pid);
  }
  /** Whether this player is shown now and wasn't before, and how many are. */
  setWorldBossOtherPlayerShowNum(cid: number, pid: number): [isNew: boolean, count: number] | undefined {
    const info = this.getWorldBossMapInfo(cid);
    return info && [info.admit(pid), info.showOtherPlayer.length];
  }

  // ---- who falls and who comes

  /** A wave is beaten. */
  skillSeedGroup(cid: number) {
    this.getWorldBossMapInfo(cid)?.setMonsterLiveNumber();
    return this.service.skillSeedGroup(cid);
  }

  setSeedGroupliveData(cid: number, side: Side) {
    this.getWorldBossMapInfo(cid)?.pushSeedGroupDeadinfo(side);
  }
  getSeedGroupliveData(cid: number, side: Side): RevivalState {
    return this.getWorldBossMapInfo(cid)?.getSeedGroupInfo(side) ?? ALIVE;
  }
  setSeedGroupLiveSucc(cid: number, side: Side) {
    this.getWorldBossMapInfo(cid)?.setSeedGroupLiveSucc(side);
  }
  getMonsterSeedGroup(cid: number): number | undefined {
    return this.getWorldBossMapInfo(cid)?.getMonsterSeedGroud();
  }

  setWorldBossHeroDead(cid: number, isDead: boolean) {
    const info = this.getWorldBossMapInfo(cid);
    if (info) info.isDead = isDead;
  }
  getWorldBossHeroDead(cid: number): boolean | undefined {
    return this.getWorldBossMapInfo(cid)?.isDead;
  }
}
