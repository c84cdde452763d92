import { SoundMgr } from "../common/SoundMgr.ts";
import { ViewUidMgr } from "../common/ViewUidMgr.ts";
import { RandomNameMgr } from "../features/account/character/RandomNameMgr.ts";
import { LogReportMgr } from "../net/LogReportMgr.ts";
import { UIEffectMgr } from "../ui/anime/UIEffectMgr.ts";
import { ConfirmCtrl } from "../ui/dialog/ConfirmCtrl.ts";
import { DescriptionCtrl } from "../ui/dialog/DescriptionCtrl.ts";
import { NumberInputCtrl } from "../ui/dialog/NumberInputCtrl.ts";
import { RedHitsMgr } from "../ui/red/RedHitsMgr.ts";
import { FightCtrl } from "../ui/tip/FightCtrl.ts";
import { TipMgr } from "../ui/tip/TipMgr.ts";
import { UiCtrl } from "../ui/UiCtrl.ts";
import { SpineEventMgr } from "../world/effects/SpineEventMgr.ts";

/** A service in its place in the start: its name, how it is woken, and itself or where it lies. */
export type Step<Service = Lazy> = [name: string, how: How, service: Service];

/** Gives the module that exports the service under its name. Loaded only when it is needed. */
export type Lazy = () => Promise<object>;

/**
 * "ins" and "inst" read the one instance, "init" and "run" call the method or the function itself. "screen" makes a
 * controller, which then listens for the events that open it; "prefetch" also loads its files, "open" puts it on the
 * stage. "load" needs nothing but the module itself.
 */
export type How = "load" | "ins" | "inst" | "init" | "run" | "screen" | "prefetch" | "open";

const panels = () => import("../features/gear/panels/screens.ts");

/** As soon as the stage is open. */
export const atStart: Step<unknown>[] = [
  ["LogReportMgr", "inst", LogReportMgr],
  ["SpineEventMgr", "inst", SpineEventMgr],
  ["SoundMgr", "ins", SoundMgr],
  ["UiCtrl", "ins", UiCtrl],
  ["UIEffectMgr", "ins", UIEffectMgr],
  ["TipMgr", "init", TipMgr],
  ["ViewUidMgr", "init", ViewUidMgr],
  ["RandomNameMgr", "ins", RandomNameMgr],
  ["DescriptionCtrl", "screen", DescriptionCtrl],
  ["ConfirmCtrl", "screen", ConfirmCtrl],
  ["NumberInputCtrl", "screen", NumberInputCtrl],
  ["FightCtrl", "screen", FightCtrl],
];

/** Answers true if the page's address asks for a developer tool, which then takes the place of the login. */
export const developerTools: Step[] = [["enterInGameTool", "run", () => import("../tools/enterInGameTool.ts")]];

export const login: Step[] = [["LoginMainCtrl", "open", () => import("../features/account/login/screens.ts")]];

/** When a player has logged in and exists. */
export const afterLogin: Step[] = [
  ["screens", "load", () => import("../features/screens.ts")],
  // Opened by its id when the tables can be read.
  ["MainCtrl", "prefetch", () => import("../features/root/MainCtrl.ts")],
  ["ItemMgr", "ins", () => import("../features/rewards/ItemMgr.ts")],
  ["ArtifactsMgr", "ins", () => import("../features/gear/artifacts/ArtifactsMgr.ts")],
  ["BagMgr", "ins", () => import("../features/gear/bag/BagMgr.ts")],
  ["RideMgr", "ins", () => import("../features/companions/mounts/RideMgr.ts")],
  ["QuickUseMgr", "ins", () => import("../features/gear/bag/QuickUseMgr.ts")],
  ["FightScoreMgr", "ins", () => import("../features/heroes/FightScoreMgr.ts")],
  ["SkillCDMgr", "init", () => import("../features/heroes/skills/SkillCDMgr.ts")],
  ["FunJumpMgr", "ins", () => import("../features/quests/functions/FunJumpMgr.ts")],
  ["ChatMgr", "ins", () => import("../features/people/chat/ChatMgr.ts")],
  ["RedHitsMgr", "ins", async () => ({ RedHitsMgr })],
  ["CameraCtrl", "screen", () => import("../world/map/CameraCtrl.ts")],
  ["MapPathMgr", "ins", () => import("../world/map/MapPathMgr.ts")],
  ["TipCtrl", "screen", panels],
  ["NewTipCtrl", "screen", panels],
  ["SmallTipCtrl", "screen", panels],
  ["registerAllLeafs", "run", () => import("../ai/registerAllLeafs.ts")],
  ["registerModes", "run", () => import("../modes/registerModes.ts")],
  ["registerTriggers", "run", () => import("../story/triggers/registerTriggers.ts")],
  ["registerHands", "run", () => import("../features/fight/hands/registerHands.ts")],
  ["MapMaskMgr", "inst", () => import("../features/maps/bigmap/MapMaskMgr.ts")],
  ["registerLevelMap", "run", () => import("../features/maps/registerLevelMap.ts")],
  ["registerHomeland", "run", () => import("../features/ship/homeworld/registerHomeland.ts")],
  ["LoadWaittingCtrl", "screen", () => import("../ui/dialog/LoadWaittingCtrl.ts")],
];

/** While the tables load. */
export const duringTables: Step[] = [
  ["VocationSelectCtrl", "screen", () => import("../features/heroes/ranks/VocationSelectCtrl.ts")],
  ["RoleRenameCtrl", "screen", () => import("../features/account/character/RoleRenameCtrl.ts")],
  ["CreateNewRoleCtrl", "screen", () => import("../features/account/character/CreateNewRoleCtrl.ts")],
  ["SkillTipCtrl", "screen", () => import("../features/heroes/skills/SkillTipCtrl.ts")],
  ["AcquireItemTipCtrl", "screen", () => import("../features/rewards/AcquireItemTipCtrl.ts")],
];

/** When the tables can be read. */
export const withTables: Step[] = [
  ["offerWorlds", "run", () => import("../world/flow/offerWorlds.ts")],
  ["StoryCMDMgr", "ins", () => import("../story/timeline/StoryCMDMgr.ts")],
  ["offerFight", "run", () => import("../features/fight/hands/offerFight.ts")],
  ["NoviceGuideMgr", "ins", () => import("../features/quests/tutorial/NoviceGuideMgr.ts")],
  ["ExperiencedMgr", "inst", () => import("../features/quests/log/ExperiencedMgr.ts")],
  ["NpcChatMgr", "ins", () => import("../features/quests/talks/NpcChatMgr.ts")],
  ["RedRefreshMgr", "inst", () => import("../ui/red/RedRefreshMgr.ts")],
  ["WingMgr", "ins", () => import("../features/gear/wings/WingMgr.ts")],
  ["FunOpenMgr", "ins", () => import("../features/quests/functions/FunOpenMgr.ts")],
  ["HeroMgr", "ins", () => import("../features/heroes/HeroMgr.ts")],
  ["RezirevaroCtrl", "screen", () => import("../features/stages/sheet/RezirevaroCtrl.ts")],
  ["developerScreens", "run", () => import("../tools/developerScreens.ts")],
];
