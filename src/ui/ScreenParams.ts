/*
 * Ties screen ids to the tuples of values their screens are opened with, so that a wrong type or
 * order fails when compiling. `UiCtrl.open` takes `Params<Id>` for its id, puts the tuple on the
 * controller as `params` before it calls `coOpen`, and stores `null` if none came. `Params` turns
 * the id into its plain string and looks it up here: `"WaveCtrl"` gives `[wave: number]`, an
 * unlisted literal gives the empty tuple, and a bare `string` gives `unknown[]`. These are types
 * alone, so nothing is checked at run time, and opening by class uses that class's own `params`
 * type instead.
 */
import type { EventHandler } from "../common/EventHandler.ts";
import type { Artifact } from "../common/names/Artifact.ts";
import type { Guide } from "../common/names/Guide.ts";
import type { QuickUse } from "../common/names/QuickUse.ts";
import type { Ride } from "../common/names/Ride.ts";
import type { Role } from "../common/names/Role.ts";
import type { Skill } from "../common/names/Skill.ts";
import type { UiIndex } from "../common/names/UiIndex.ts";
import type { Row } from "../config/rows.ts";
import type { Node } from "../engine/Node.ts";
import type { HeldLegacies } from "../features/fight/cards/BuffTipInfoCtrl.ts";
import type { Finds, Spoils } from "../features/fight/results/spoils.ts";
import type { AddStarCostGroup } from "../features/gear/artifacts/stock.ts";
import type { BoxEntry } from "../features/gear/bag/BagMgr.ts";
import type { Proposal } from "../features/gear/bag/QuickUseMgr.ts";
import type { RemainsData } from "../features/maps/secretworlds/RemainsMgr.ts";
import type { taskState } from "../features/quests/log/TaskTipCtrl.ts";
import type { GuideStep, Place } from "../features/quests/tutorial/target.ts";
import type { FilmOpener } from "../features/root/StoryMovieViewCtrl.ts";
import type { CarrierHomeMainCtrl } from "../features/ship/CarrierHomeMainCtrl.ts";
import type { CabinPair, CarrierRoomData, OrderFood } from "../features/ship/records.ts";
import type { PowerNotEnoughTipType } from "../features/stages/formation/PowerNotEnoughTipType.ts";
import type { Artifacts } from "../model/artifacts/Artifacts.ts";
import type { EquipPos } from "../model/equip/EquipPos.ts";
import type { Hero } from "../model/hero/Hero.ts";
import type { HomeCabin } from "../model/home/HomeCabin.ts";
import type { CabinType } from "../model/home/homeTypes.ts";
import type { Item } from "../model/item/Item.ts";
import type { MinorsForbitPlayReason } from "../model/player/AntiAddictionComp.ts";
import type { decorateTask } from "../model/quest/questRecords.ts";
import type { ShopType } from "../model/shop/shopTypes.ts";
import type { ArenaRecord, FriendRecord, OwnGuild, SecretWorldInfo } from "../net/answers.ts";
import type { Actor } from "../world/actor/Actor.ts";
import type { ActorType } from "../world/actor/ActorType.ts";
import type { WorldType } from "../world/WorldType.ts";

/**
 * What screens are opened with, by their ids: whoever opens one must give just that, and the screen reads it as its
 * `params`. Screens that aren't named here take nothing.
 */
export interface ScreenParams {
  // Dialogs
  NumberInputCtrl: [place: { x: number; y: number }, start: number, done?: EventHandler];
  /**
   * The values are told apart by position alone, so a skill without an icon needs `undefined` in
   * the first place.
   */
  SkillTipCtrl: [icon?: Node, skill?: number, level?: number];

  // Between worlds
  MainCtrl: [isNew?: true];
  /**
   * The flag must be given either way, while `MainCtrl` takes `true` or nothing.
   */
  SmallMapCtrl: [isNew: boolean];
  /**
   * `map` may be `undefined` but can't be left out, because `covered` has to stay second.
   */
  loadChapterCtrl: [map: number | undefined, covered: EventHandler];
  CutscenesCtrl: [opened?: EventHandler];
  /**
   * Both numbers have the same type, so the compiler won't notice if they are swapped.
   */
  VideoMainCtrl: [before: number, next: number, done: EventHandler];
  /**
   * `covered` is required even when there is no handler: `[undefined, 2]` is valid, `[2]` is not.
   */
  ChangeChapterLoadingCtrl: [covered: EventHandler | undefined, style: number, walksOn?: boolean];
  /**
   * `onStart` is a plain function here, not an `EventHandler` like the callbacks of the loading
   * screens above.
   */
  StoryMovieViewCtrl: [opener: FilmOpener, hasSpeed: boolean, onStart?: () => void];
  WorldBossTipCtrl: [boss: number];

  // Account
  CertifyTipCtrl: [source: "login" | "NetMgr", reason?: MinorsForbitPlayReason];
  GameLvTipCtrl: [isAboutAge: boolean];
  SettingMainCtrl: [isInHarbour: boolean];

  // Fights
  BossHpTopUICtrl: [boss: Actor];
  BossHpTopSmallUICtrl: [boss: Actor];
  BossAppearCtrl: [boss: Actor, row: Row<"monsterAppear">, done: EventHandler];
  WaveCtrl: [wave: number];
  /**
   * The numbers themselves are the params, in a list of any length: `[4, 7]` and not `[[4, 7]]`.
   */
  LegacyCtrl: number[];
  PhysicalStrengthCtrl: number[];
  /**
   * Like the two above, this is an open list, so an empty array passes and the reader can't count
   * on a first entry.
   */
  BuffTipInfoCtrl: HeldLegacies[];
  /**
   * Two callbacks of the same type: swapped, they still compile, and the choices would do each
   * other's work.
   */
  BattleResurgenceCtrl: [revive: () => void, giveUp: () => void];
  BattleWinCtrl: [spoils?: Spoils[], finds?: Finds];
  BattleLoseCtrl: [spoils?: Spoils[], finds?: Finds];
  /**
   * `stars` is one list inside the tuple, so it stays nested: `[12, true, [1, 3]]`.
   */
  LevelStarChangeCtrl: [stage: number, isEasy: boolean, stars: number[]];
  WinEffectCtrl: [x: number, y: number, kind: UiIndex.WinEffectEm, scale?: number];

  // Stages
  ChapterInfoCtrl: [stage: number];
  /**
   * One object holds all the values. Its key is spelled `stroyId`, and callers and reader must
   * both use that spelling.
   */
  RezirevaroFightTipCtrl: [asked: { chapterName: string; stroyId: number; fight: () => void }];
  DailyActionListLevelMapCtrl: [kind: number];
  FormationMainCtrl: [kind: WorldType, stage: number, isEasy?: boolean];
  PowerNotEnoughTipCtrl: [goOn: () => void, type?: PowerNotEnoughTipType];
  BigWorldCtrl: [isOnShip?: boolean];
  RemainsCtrl: [world: number, ruin: RemainsData, info: SecretWorldInfo];
  ArenaSelectHeroCtrl: [isAttack: boolean];
  ArenaBattleCtrl: [own: ArenaRecord, pid: number, isWin: boolean];

  // Heroes and their companions
  RoleMainCtrl: [tab?: number, slot?: number | null, thing?: Item | number];
  RankMainCtrl: [heroUid?: number];
  RankSuccessCtrl: [hero: Hero];
  GetSkillCtrl: [kind: Skill.SkillShowType, value: number];
  HeroAttrTipCtrl: [text: string, beside: { x: number; y: number; width: number }];
  GetPetCtrl: [pet?: number];
  RideMainCtrl: [tab?: number];
  RideEffectCtrl: [hasRider: boolean, type: Ride.RideType, cid?: number];

  // Gear
  BagCtrl: [item?: Item];
  BoxSelectItemCtrl: [entries: BoxEntry[], item: Item, count: number, asker: QuickUse.UseType];
  UseItemPopUpCtrl: [item: Item, asker: QuickUse.UseType, stacks?: Item[]];
  QuickUsePopCtrl: [proposal: Proposal, host: QuickUse.Type];
  EquipBagCtrl: [heroUid: number, position: EquipPos];
  EquipStrengthenLevelUpCtrl: [position: EquipPos, item: Item];
  /**
   * An item can only come second, so a caller without a page still has to fill the first place.
   */
  EquipIdentifyCtrl: [page?: number, item?: Item];
  GemMosaicCtrl: [item?: Item];
  ArtifactsInsteadBagCtrl: [heroUid: number, slot: number];
  /**
   * Both are uids and plain numbers, the hero's first; the compiler can't tell one from the other.
   */
  ArtifactsReplaceCtrl: [heroUid: number, artifactUid: number];
  ArtifactsLevelUpCtrl: [artifact: Artifacts];
  ArtifactsStarUpCtrl: [artifact: Artifacts];
  /**
   * `num` is taken out of the cost group and put back as optional, so a caller may pass a group
   * without a count and the reader must cope with its absence.
   */
  ArtifactsAddStarPopCtrl: [
    kind: Artifact.ArtifactAddStarType,
    group: Omit<AddStarCostGroup, "num"> & { num?: number },
    chosen?: Artifacts[],
    place?: number,
    given?: Artifacts[],
  ];
  ArtifactsSoulGetCtrl: [cid: number, found?: Artifacts];
  SuccessCommonEffCtrl: [kind: Role.SuccessCommonEffType, x: number, y: number];

  // Quests
  ExperiencedMainCtrl: [tab?: Guide.ExperiencedTabEm];
  GuideMainCtrl: [tab?: Guide.selectEm];
  TaskTipCtrl: [state: taskState, quest: number];
  NpcTaskChatCtrl: [npc: number, takesBack?: number, quest?: number];
  /**
   * The actor may be `undefined`, but its place must be filled since the two values after it are
   * required.
   */
  NpcChatCtrl: [npc: Actor | undefined, first: number, isFocused: boolean];
  CharacterInfoCtrl: [kind: ActorType, cid: number, next?: () => void];
  NoviceGuideCtrl: [step: GuideStep, target: Place];
  NoviceGuidePanelCtrl: [step: GuideStep];
  NewFunctionOpenCtrl: [id: number];

  // Trade
  ShopMainCtrl: [tab?: number];
  /**
   * Three numbers follow the type, so only their order tells id, amount and place apart.
   */
  ShopPopupCtrl: [type: ShopType, id: number, amount: number, place?: number];
  TrainRewardCtrl: [occasion: number];

  // Ship
  CarrierHomeMainCtrl: [cabin?: CabinType, task?: decorateTask];
  /**
   * Takes the controller of the ship's main screen itself, not an id, so the caller must already
   * hold it.
   */
  CarrierHomeEnergyCtrl: [ship: CarrierHomeMainCtrl];
  CarrierHomeKitchenCtrl: [ship: CarrierHomeMainCtrl];
  /**
   * The cabin comes wrapped in an object, `{ cabin }`; a bare `HomeCabin` doesn't fit.
   */
  CarrierHomeRoomLvUpCtrl: [type: CabinType, cabin?: { cabin: HomeCabin }];
  CarrierHomeDormitoryListCtrl: [type: CabinType, task?: decorateTask];
  CarrierHomeDormitoryInfoCtrl: [dormitory: CabinPair, done?: () => void];
  CarrierCookCtrl: [kitchen: CarrierRoomData, order?: OrderFood];
  CarrierCookConfirmCtrl: [kitchen: CarrierRoomData, food: number, order?: OrderFood];

  // People
  ChatCtrl: [place: { x: number; y: number }];
  ChatBlackCtrl: [pid: number];
  FriendFlowerCtrl: [friend: FriendRecord];
  /**
   * The choice goes back through `chosen`, which gets the emblem as a list of numbers.
   */
  GuildIconCtrl: [chosen: (emblem: number[]) => void, isPaid?: boolean];
  GuildSettingCtrl: [guild: OwnGuild];
}

/** An id that only the tables know may bring anything. */
type Given<Id> = Id extends keyof ScreenParams ? ScreenParams[Id] : string extends Id ? unknown[] : [];

/** `null` where nothing was given. */
export type Params<Id extends string> = Given<`${Id}`> | null;
