/**
 * A service of the start, in its place: the name it is exported under, how it is woken, and where it lies.
 *
 * What isn't built yet keeps its place with a name alone. It joins by getting the rest of its line.
 */
export type Step = [name: string, how?: How, load?: () => Promise<object>];

/**
 * "ins" and "inst" read the one instance, "init" and "run" call the method or the function itself. "screen" makes a
 * controller, which then listens for the events that open it; "open" also puts it on the stage.
 */
export type How = "ins" | "inst" | "init" | "run" | "screen" | "open";

/** As soon as the stage is open. */
export const atStart: Step[] = [
  ["LogReportMgr"],
  ["SpineEventMgr"],
  ["SoundMgr", "ins", () => import("../game/common/SoundMgr.ts")],
  ["UiCtrl", "ins", () => import("../ui/UiCtrl.ts")],
  ["UIEffectMgr", "ins", () => import("../ui/anime/UIEffectMgr.ts")],
  ["TipMgr", "init", () => import("../ui/tip/TipMgr.ts")],
  ["ViewUidMgr", "init", () => import("../game/common/ViewUidMgr.ts")],
  ["RandomNameMgr"],
  ["DescriptionCtrl", "screen", () => import("../ui/dialog/DescriptionCtrl.ts")],
  ["ConfirmCtrl", "screen", () => import("../ui/dialog/ConfirmCtrl.ts")],
  ["NumberInputCtrl", "screen", () => import("../ui/dialog/NumberInputCtrl.ts")],
  ["FightCtrl"],
  ["CountDownCtrl"],
];

/** When settings and server list are there. */
export const beforeLogin: Step[] = [["registerAllLeafs"]];

/** Answers true if the page's address asks for a developer tool, which then takes the place of the login. */
export const developerTools: Step[] = [["enterInGameTool"]];

export const login: Step[] = [["LoginMainCtrl"]];

/** When a player has logged in and exists. */
export const afterLogin: Step[] = [
  ["ItemMgr"],
  ["ArtifactsMgr"],
  ["BagMgr"],
  ["RideMgr"],
  ["QuickUseMgr"],
  ["FunJumpMgr"],
  ["NpcChatMgr"],
  ["ChatMgr"],
  ["RedHitsMgr", "ins", () => import("../ui/red/RedHitsMgr.ts")],
  ["CameraCtrl"],
  ["TipCtrl"],
  ["NewTipCtrl"],
  ["SmallTipCtrl"],
  ["LoadWaittingCtrl", "screen", () => import("../ui/dialog/LoadWaittingCtrl.ts")],
  ["CutscenesCtrl"],
];

/** While the tables load. */
export const duringTables: Step[] = [
  ["VocationSelectCtrl"],
  ["RoleRenameCtrl"],
  ["CreateNewRoleCtrl"],
  ["GetRoleCtrl"],
  ["ArtifactsGetCtrl"],
  ["QuickUsePopCtrl"],
  ["ArtifactsSoulGetCtrl"],
  ["BattleStartCtrl"],
  ["LeaderAppearCtrl"],
  ["NpcTaskChatCtrl"],
  ["WaveCtrl"],
  ["AcquireHeroCtrl"],
  ["AcquireHeroHandCtrl"],
  ["GetPetCtrl"],
  ["SkillTipCtrl"],
  ["AcquireItemTipCtrl"],
];

/** When the tables can be read. */
export const withTables: Step[] = [
  ["NoviceGuideMgr"],
  ["RedRefreshMgr"],
  ["WingMgr"],
  ["FunOpenMgr"],
  ["HeroMgr"],
  ["RezirevaroCtrl"],
];
