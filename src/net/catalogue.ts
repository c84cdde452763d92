import type { ItemSpec } from "../config/schema.ts";
import type { InstanceType } from "../model/chapters/instanceTypes.ts";
import type { LevelDifficulty } from "../model/chapters/storyTypes.ts";
import type { HeroSexEnum } from "../model/hero/HeroSexEnum.ts";
import type { Dressing } from "../model/home/dressRoom.ts";
import type { harvestType } from "../model/home/homeTypes.ts";
import type { LayoutEntry, position } from "../model/home/layoutRecords.ts";
import type { MinorsForbitPlayReason } from "../model/player/AntiAddictionComp.ts";
import type { SetType } from "../model/player/SetComp.ts";
import type { ShopType } from "../model/shop/shopTypes.ts";
import type { AddFriendsCondition } from "../model/social/FriendComp.ts";
import type { GuildApplyType, GuildBuildingType, GuildTitle } from "../model/social/guildTypes.ts";
import type { Check } from "../model/util/Check.ts";
import type {
  ArenaFight,
  ArenaMatch,
  ArenaRank,
  ArenaRecord,
  ChatMessage,
  FightResult,
  FriendRecord,
  GuildApplicants,
  GuildOutcome,
  GuildRow,
  HistoricalRemainsInfo,
  Mail,
  Notice,
  OtherPlayer,
  OwnGuild,
  Reward,
  SecretWorldInfo,
  SecretWorldStay,
  StoryBossRow,
  WorldBossRow,
} from "./answers.ts";

/** A remote method: its arguments, and what it answers. Most answer nothing but the changes that they make. */
export interface Call<Args extends unknown[], Result> {
  readonly arity: number;
  readonly args?: Args;
  readonly result?: Result;
}

/** How many arguments there are must be known at run time, too. */
const call = <Args extends unknown[] = [], Result = void>(
  ...arity: Args extends [] ? [] : [Args["length"]]
): Call<Args, Result> => ({ arity: (arity as number[])[0] ?? 0 });

/** `hero` and `levelup` travel as "Hero.levelup". */
export const pathOf = (service: string, method: string): string =>
  `${service[0].toUpperCase()}${service.slice(1)}.${method}`;

/** All methods of the game server, by service. */
export const catalogue = {
  achievement: {
    recvReward: call<[cid: number]>(1),
  },
  antiAddiction: {
    isTimeout: call<[], MinorsForbitPlayReason>(),
    minorsCanPlay: call(),
  },
  arena: {
    getInfo: call<[], ArenaRecord>(),
    getOtherArenaInfo: call<[pid: number], Pick<ArenaRecord, "fightTimes" | "winTimes" | "point"> | null>(1),
    getOtherInfo: call<[pid: number], OtherPlayer>(1),
    getRanking: call<[], ArenaRank[]>(),
    getLastRanking: call(),
    setTeam: call<[uids: number[], isAttack: boolean]>(2),
    match: call<[], ArenaMatch>(),
    getMatchInfo: call<[], ArenaFight[]>(),
  },
  artifacts: {
    puton: call<[heroUID: number, slot: number, artifactsUID: number]>(3),
    putoff: call<[heroUID: number, slot: number]>(2),
    advanceHeroRank: call<[heroUID: number]>(1),
    levelup: call<[heroUID: number, slot: number, times: number]>(3),
    addStar: call<[uid: number, uids: number[]], ItemSpec[]>(2),
    addOrder: call<[uid: number, uids: number[]]>(2),
    slotInject: call<[heroUID: number, slot: number, mode: number]>(3),
    decompose: call<[uids: number[]]>(1),
    warehouse: call<[uids: number[], b2w: boolean]>(2),
    partsLevelup: call<[heroUID: number, slot: number, times: number]>(3),
    partsAddStar: call<[heroUID: number, slot: number]>(2),
    partsActivation: call<[heroUID: number, slot: number]>(2),
    activation: call<[heroUID: number, index: number]>(2),
  },
  blackMarket: {
    buy: call<[cid: number, index: number]>(2),
    refresh: call<[cid: number]>(1),
  },
  boss: {},
  chat: {
    getWorldChatHistory: call<[], ChatMessage[]>(),
    chatWorld: call<[content: string]>(1),
    chatPrivate: call<[targetPlayerID: number, content: string]>(2),
    chatGuild: call<[content: string]>(1),
  },
  collect: {
    recvReward: call<[suitId: number]>(1),
  },
  cooking: {
    use: call<[cid: number]>(1),
  },
  dailyTask: {},
  equip: {
    puton: call<[heroUID: number, itemUID: number]>(2),
    putoff: call<[heroUID: number, slot: number]>(2),
    levelup: call<[uid: number, times: number]>(2),
    addstar: call<[uid: number, times: number]>(2),
    wingLevelup: call<[heroUID: number]>(1),
    wingCompose: call<[heroUID: number]>(1),
    compose: call<[cid: number, uids: number[]]>(2),
    weaponCompose: call<[cid: number, uid: number]>(2),
    identify: call<[uid: number]>(1),
    decompose: call<[cabinUid: number, uids: number[]], Reward>(2),
    setGemstone: call<[equipUid: number, gemstoneCid: number, slot: number]>(3),
    removeGemstone: call<[equipUid: number, slot: number]>(2),
  },
  friend: {
    getFriendsInfo: call<[], FriendRecord[]>(),
    getBlacksInfo: call<[], FriendRecord[]>(),
    getFriendsApplyInfo: call<[], FriendRecord[]>(),
    sendFlowers: call<[pid: number, count: number]>(2),
    agreeApply: call<[pid: number]>(1),
    addFriend: call<[pid: number], Check>(1),
    addBlack: call<[pid: number]>(1),
    delFriend: call<[pid: number]>(1),
    delBlack: call<[pid: number]>(1),
    searchPlayer: call<[name: string], FriendRecord | null>(1),
    getRecommendFriendInfos: call<[type: AddFriendsCondition], FriendRecord[] | null>(1),
    updateFriends: call<[targetPid: number, isDel: boolean]>(2),
  },
  functionOpen: {
    recvReward: call<[cid: number]>(1),
  },
  guide: {
    complete: call<[cid: number], Reward>(1),
    completeTask: call<[cid: number], Reward | null>(1),
    getPointReward: call<[cid: number], Reward>(1),
    getActivesReward: call<[stage: number], ItemSpec | null>(1),
    updateProgress: call<[cid: number, count: number, type: number]>(3),
    recordKillBoss: call<[cid: number]>(1),
    recordLevelUpByHand: call<[count: number]>(1),
    completeGuide: call<[cid: number]>(1),
    acceptGuide: call<[cid: number]>(1),
    setNovicesStep: call<[data: any]>(1),
    setFile: call<[data: string]>(1),
    addProgress: call<[cid: number]>(1),
    completeEvent: call<[cid: number]>(1),
    addDecrateTask: call<[type: number, index: number]>(2),
    completeDecrateTask: call<[type: number, index: number]>(2),
    delDecrateTask: call<[type: number, index: number]>(2),
    refrashSuitTask: call<[suitId: number, refrashType: number]>(2),
    completeNpcTask: call<[cid: number, index: number]>(2),
    delNpcTask: call<[cid: number, index: number]>(2),
    refrashNpcTask: call<[cid: number, refrashType: number]>(2),
  },
  guild: {
    create: call<[name: string, head: number[]], GuildOutcome>(2),
    setName: call<[name: string], GuildOutcome>(1),
    setHead: call<[head: number[]], GuildOutcome>(1),
    setApply: call<[applyType: GuildApplyType], GuildOutcome>(1),
    applyJoin: call<[uid: number], GuildOutcome>(1),
    dealJoin: call<[memberPid: number, agree: boolean], GuildOutcome>(2),
    getJoinList: call<[], GuildApplicants>(),
    setFightScore: call<[fightScore: number], GuildOutcome>(1),
    leave: call<[], GuildOutcome>(),
    setTitle: call<[memberPid: number, title: GuildTitle], GuildOutcome>(2),
    kickOut: call<[memberPid: number], GuildOutcome>(1),
    setNotice: call<[notice: string]>(1),
    getList: call<[], GuildRow[]>(),
    getInfo: call<[], OwnGuild | null>(),
    getBaseInfo: call<[pid: number], Pick<OwnGuild, "name"> | null>(1),
    donate: call<[cid: number]>(1),
    buildingLevelup: call<[type: GuildBuildingType]>(1),
    techLevelup: call<[heroUID: number, cid: number]>(2),
    refreshTask: call<[useFreeTimes: boolean]>(1),
    acceptTask: call<[index: number]>(1),
    cancelTask: call<[index: number]>(1),
    completeTask: call<[index: number], Reward>(1),
    recvBox: call<[uid: number]>(1),
    recvBoxPointReward: call<[cid: number]>(1),
    shopBuy: call<[cid: number]>(1),
  },
  hero: {
    levelup: call<[heroUID: number]>(1),
    rankup: call<[heroUID: number]>(1),
    changeName: call<[heroUID: number, name: string]>(2),
    createHero: call<[vocation: number, sex: HeroSexEnum]>(2),
    changeSex: call<[heroUID: number, sex: HeroSexEnum]>(2),
  },
  home: {
    /** Answers the key of the new cabin, which lies in store. */
    createCabin: call<[id: number], number>(1),
    addDecorate: call<[id: number, num: number]>(2),
    levelupCabin: call<[], Check>(),
    setCabin: call<[setInfo: LayoutEntry[]]>(1),
    putonCabin: call<[uid: number, position: position]>(2),
    putoffCabin: call<[uid: number]>(1),
    moveCabin: call<[uid: number, position: position]>(2),
    exchangeCabin: call<[pos1: number, pos2: number]>(2),
    putonDecorate: call<[id: number, position: position]>(2),
    putoffDecorate: call<[index: number]>(1),
    moveDecorate: call<[index: number, position: position]>(2),
    cookAdd: call<[pos: number, cid: number, num: number]>(3),
    cookErase: call<[pos: number, listPos: number, uid: number]>(3),
    cookRefresh: call<[pos: number]>(1),
    cookChange: call<[pos: number, cid: number, num: number, listPos: number, uid: number]>(5),
    setAutoCookConfig: call<[pos: number, isAuto: number, foodLevel: number, foodVip: number, foodQuality: number]>(5),
    harvest: call<[type: harvestType, pos: number], Reward>(2),
    homeQuickReward: call<[type: number], Reward>(1),
    intoDormitory: call<[heroUID: number, pos: number]>(2),
    leaveDormitory: call<[pos: number]>(1),
    addRoom: call<[pos: number, roomId: number]>(2),
    /** Dresses a room anew, all of it or nothing. */
    setRoomDecorate:
      call<
        [
          pos: number,
          roomId: number,
          remove: Dressing["remove"],
          add: Dressing["add"],
          move: Dressing["move"],
          change: Dressing["change"],
        ]
      >(6),
  },
  horse: {
    active: call<[cid: number]>(1),
    puton: call<[cid: number]>(1),
    putoff: call<[cid: number]>(1),
    levelup: call(),
    talentLevelup: call<[heroUID: number, talentCID: number]>(2),
  },
  instance: {
    buyFightTimes: call<[type: InstanceType]>(1),
    exchangeFightTimes: call<[type: number]>(1),
    fightSchoolTraining: call<[cid: number, grade: number, bonusKillNum: number]>(3),
    fightSlaughterCity: call<[cid: number, clearNum: number]>(2),
    fightJiuKao: call<[cid: number, grade: number]>(2),
  },
  item: {
    sell: call<[uids: number[]]>(1),
    sellItem: call<[sellInfos: any]>(1),
    smelt: call<[uids: number[]]>(1),
    warehouse: call<[uids: number[], b2w: boolean]>(2),
    compose: call<[cid: number, times: number]>(2),
    useItem: call<[uid: number, num: number, param: number | null], Reward | null>(3),
    useCurrency: call<[type: number, num: number]>(2),
    setNewFalse: call<[uids: number[]]>(1),
  },
  mail: {
    getInfo: call<[], Mail[]>(),
    open: call<[uid: number]>(1),
    recv: call<[uid: number]>(1),
    recvAll: call(),
    del: call<[uid: number]>(1),
  },
  moneyTree: {
    shake: call(),
  },
  onLine: {
    recvOnlineReward: call<[key: number], ItemSpec>(1),
  },
  pay: {
    recvFirstPayReward: call(),
    pay: call<[type: number, cid: number]>(2),
  },
  pet: {
    setPet: call<[uid: number]>(1),
    addRank: call(),
  },
  player: {
    createPlayer: call<[name: string, vocation: number, heroSex: HeroSexEnum]>(3),
    changeName: call<[name: string]>(1),
    changeHead: call<[cid: number]>(1),
    changeHeadBorder: call<[cid: number]>(1),
    getServerTime: call<[], number>(),
    getServerOpenTime: call<[], number>(),
    execGMCmd: call<[cmd: string]>(1),
    clearPlayerDate: call(),
    set: call<[type: SetType, params: number[]]>(2),
    setSpecialData: call<[id: string, data: string]>(2),
    receiveGift: call<[key: string], Check>(1),
    feedBack: call<[msg: string]>(1),
    getHorns: call(),
    getNoticeList: call<[], Notice[]>(),
    saveInfo: call<[msg: string]>(1),
  },
  privilege: {
    buy: call<[cid: number]>(1),
  },
  questionnaire: {
    Questionnaire: call<[data: any]>(1),
  },
  realName: {
    auth: call<[name: string, uid: string], boolean>(2),
    clearAuth: call(),
  },
  secretWorld: {
    intoWorld: call<[worldCid: number], SecretWorldInfo>(1),
    getHistoricalRemainsInfo: call<
      [worldCid: number, group: number, historicalRemainsId: number],
      HistoricalRemainsInfo
    >(3),
    occupy: call<[worldCid: number, group: number, historicalRemainsId: number, pos: number], boolean>(4),
    leave: call<[worldCid: number, group: number, historicalRemainsId: number, pos: number]>(4),
    monsterDie: call<[monsterCid: number, seedGroupId: number]>(2),
    getOnHookTime: call<[], number>(),
    getSecretWorldReward: call<[], Reward | null>(),
    giveLoiteringReward: call<[give: boolean], Reward | null>(1),
    shield: call<[open: boolean]>(1),
    getPlayerInfo: call<[], SecretWorldStay>(),
    setTeam: call<[uids: number[], isAttack: boolean]>(2),
    match: call<[otherPid: number]>(1),
    position: call<[position: { x: number; y: number; z: number }], Record<number, { x: number; y: number }>>(1),
  },
  shop: {
    buy: call<[type: ShopType, cid: number, costIndex: number | null]>(3),
  },
  signin: {
    signin: call<[day: number], Reward>(1),
    getRewardBox: call<[cid: number], Reward | null>(1),
  },
  skill: {
    levelup: call<[heroUID: number, slot: number]>(2),
  },
  storyBoss: {
    getList: call<[], StoryBossRow[]>(),
    fight: call<[cid: number], Check>(1),
    death: call<[cid: number]>(1),
    getOtherPlayerInfo: call<[cid: number, otherPid: number], OtherPlayer>(2),
    leave: call<[cid: number]>(1),
    getFightBoss: call(),
    getStoryBossReward: call<[mail: boolean], FightResult[]>(1),
  },
  storyInstance: {
    tempGachaResults: call<[], Pick<FightResult, "gachaResults">[]>(),
    fight: call<
      [difficulty: LevelDifficulty, cid: number, star: number, task: number[], ranking: number, leftHerosHp: string[]],
      FightResult[]
    >(6),
    fightLose: call<[difficulty: LevelDifficulty, cid: number]>(2),
    monsterDie: call<[monsterCid: number, seedGroupId: number], Reward | null>(2),
    updateHerosHp: call<[herosHp: number]>(1),
    updateherosPower: call<[herosPower: number]>(1),
    changeInstance: call<[instanceId: number, instanceIdPassed: number]>(2),
    dropLegacy: call<[heroUids: number, legacyId: number]>(2),
    chooseLegacy: call<[heroUids: number, legacyId: number]>(2),
    enterStoryInstance: call<[difficulty: LevelDifficulty, cid: number, instanceId: number]>(3),
    storyInstances: call<[instanceIds: number[]]>(1),
    pickupSpecial: call<[dropCid: number, sceneId: number]>(2),
    consumeDurability: call<[weaponCid: number, costTimes: number]>(2),
    saveLeftTime: call<[time: number]>(1),
    saveHandleHeroUID: call<[heroUID: number]>(1),
    saverelicAltarState: call<[id: number, state: number]>(2),
    saveteleportAltarState: call<[id: number, state: number]>(2),
    trapDestroy: call<[cid: number], Reward | null>(1),
    rewardBoxFirstDrop: call<
      [groupId: number, id: number, place: readonly [map: number, point: number]],
      Reward | null
    >(3),
    mapTriggerLoot: call<[triggerId: number, id: number], Reward | null>(2),
    resurrection: call(),
    trigger: call<[triggerId: number]>(1),
    loot: call<[lootId: number], Reward>(1),
    pickupTemp: call<[item: ItemSpec, params: number[]]>(2),
    openAltar: call<[id: number, place: readonly [map: number, point: number]], boolean>(2),
  },
  title: {
    puton: call<[cid: number]>(1),
    putoff: call<[cid: number]>(1),
  },
  training: {
    enterMap: call<[cid: number]>(1),
    unlockMap: call<[cid: number]>(1),
    recvDrop: call<[], Reward>(),
    specTrain: call<[], Reward>(),
  },
  wingGem: {
    puton: call<[heroUID: number, slot: number, gemUID: number]>(3),
    putoff: call<[heroUID: number, slot: number]>(2),
    levelup: call<[heroUID: number, slot: number]>(2),
    decompose: call<[uids: number[]]>(1),
    revert: call<[uid: number]>(1),
    compose: call<[targetCid: number, uidA: number, uidB: number]>(3),
  },
  worldBoss: {
    getList: call<[], WorldBossRow[]>(),
    fight: call<[cid: number], Check>(1),
    pk: call<[cid: number, pid: number], boolean>(2),
    skillSeedGroup: call<[cid: number]>(1),
    death: call<[cid: number]>(1),
    getOtherPlayerInfo: call<[cid: number, otherPid: number], OtherPlayer>(2),
    leave: call<[cid: number]>(1),
    getFightBoss: call(),
    getWorldBossReward: call<[mail: boolean], FightResult[]>(1),
  },
};
