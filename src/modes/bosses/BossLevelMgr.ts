/*
 * Holds the story bosses last fetched and, for bosses the player has entered, a BossMapInfo with
 * the waits of fallen heroes and the guests on show. The list has to be fetched before a fight is
 * entered, because a record is made only for a listed boss. Later calls find that record by cid
 * and pass through to it. Where there is none, reads give a default and writes to it do nothing.
 */
import { DB } from "../../config/DB.ts";
import type { StoryBossRow } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BossMapInfo, USUAL_SECONDS } from "./BossMapInfo.ts";
import type { RevivalState } from "./deadinfo.ts";
import { ALIVE } from "./deadinfo.ts";

const NO_BOSS = -1;

/** Which bosses of the story can be fought, and how the player's heroes fare against them. */
export class BossLevelMgr {
  private static _ins?: BossLevelMgr;
  static get ins(): BossLevelMgr {
    return (BossLevelMgr._ins ??= new BossLevelMgr());
  }

  /** Those that live, as last told. */
  storyBossLevels: StoryBossRow[] = [];
  private readonly storyBossMapInfos: BossMapInfo[] = [];

  private get service() {
    return NetMgr.inst.rpc.storyBoss;
  }

  async getOpenStoryBossLevel() {
    // The old list stays until the answer is here, and also if the call fails.
    this.storyBossLevels = (await this.service.getList()).filter(({ hp }) => hp > 0);
  }

  /** The boss of a chapter, whether he lives or not. */
  async getWorldBossJsonIDToBossId(chapterID: number): Promise<number> {
    // Asks anew, since storyBossLevels has lost the bosses without health.
    const rows = await this.service.getList();
    return rows.find(({ cid }) => DB.WorldBossJson.get(cid)?.mapId === chapterID)?.cid ?? NO_BOSS;
  }

  getIsOpenStoryBossLevel(cid: number): boolean {
    return !!this.getStoryBossItem(cid);
  }
  getStoryBossItem(cid: number): StoryBossRow | undefined {
    return this.storyBossLevels.find((boss) => boss.cid === cid);
  }

  async fight(cid: number) {
    const answer = await this.service.fight(cid);
    // A refusal makes no record, but the caller still gets the whole answer with its reason.
    if (answer[0]) this.addWorldBossItem(cid);
    return answer;
  }

  addWorldBossItem(cid: number) {
    if (this.getIsOpenStoryBossLevel(cid)) this.storyBossMapInfos.push(new BossMapInfo(cid));
  }
  getStoryBossMapInfo(cid: number): BossMapInfo | undefined {
    return this.storyBossMapInfos.find(({ worldBossCid }) => worldBossCid === cid);
  }

  /** The fight with him is over. */
  setStoryBossDead(cid: number) {
    const info = this.getStoryBossMapInfo(cid);
    if (!info) return;
    info.end();
    this.storyBossMapInfos.splice(this.storyBossMapInfos.indexOf(info), 1);
  }

  // ---- each hero stands up by himself

  getPlayerHerosLiveTime(cid: number): number {
    // With stages [1, 3], times [8, 12] and no fall counted, the first stage above 0 is at index
    // 0, so the wait is 8 seconds.
    return this.getStoryBossMapInfo(cid)?.heroSeconds ?? USUAL_SECONDS;
  }
  /** Heroes of other players wait as long as one's own. */
  getOtherPlayerHerosLiveTime(cid: number, type: ActorType): number {
    const isHero = type === ActorType.Hero || type === ActorType.OtherHero;
    return isHero ? this.getPlayerHerosLiveTime(cid) : USUAL_SECONDS;
  }

  setHeroliveData(cid: number, uid: number) {
    // A second fall sets the time anew on the hero's existing entry instead of adding another.
    this.getStoryBossMapInfo(cid)?.arm(uid, this.getPlayerHerosLiveTime(cid));
  }
  setOtherHeroliveData(cid: number, uid: number) {
    this.getStoryBossMapInfo(cid)?.arm(uid, this.getOtherPlayerHerosLiveTime(cid, ActorType.OtherHero));
  }
  getHeroliveData(cid: number, uid: number): RevivalState {
    return this.getStoryBossMapInfo(cid)?.stateOf(uid) ?? ALIVE;
  }
  setPlayerLiveSucc(cid: number, uid: number) {
    this.getStoryBossMapInfo(cid)?.confirm(uid);
  }

  recordOtherPlayerTeam(cid: number, pid: number, uids: readonly number[]) {
    this.getStoryBossMapInfo(cid)?.recordOtherPlayerTeam(pid, uids);
  }
  setStoryBossOtherPlayerShowNum(cid: number, pid: number): boolean {
    return this.getStoryBossMapInfo(cid)?.admit(pid) ?? false;
  }
}
