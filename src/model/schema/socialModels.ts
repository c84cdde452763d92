/*
 * Declares the models of the player's social, payment, sign-in and settings components, each tying
 * a class to the kinds of its fields. Most are flat sets of numbers, flags and maps; the nested
 * ones take in a record model declared earlier or imported. All the declare calls run when the
 * module loads, so whatever they refer to must be ready by then.
 */
import { AchievementComp } from "../player/AchievementComp.ts";
import { AntiAddictionComp } from "../player/AntiAddictionComp.ts";
import { CollectComp } from "../player/CollectComp.ts";
import { DailyTaskComp } from "../player/DailyTaskComp.ts";
import { FriendComp } from "../player/FriendComp.ts";
import { FunctionOpenComp } from "../player/FunctionOpenComp.ts";
import { GuildComp } from "../player/GuildComp.ts";
import { MailComp } from "../player/MailComp.ts";
import { NPC } from "../player/NPC.ts";
import { NpcComp } from "../player/NpcComp.ts";
import { OnLineComp } from "../player/OnLineComp.ts";
import { PayComp } from "../player/PayComp.ts";
import { PrivilegeComp } from "../player/PrivilegeComp.ts";
import { RealNameComp } from "../player/RealNameComp.ts";
import { ServiceRewardComp } from "../player/ServiceRewardComp.ts";
import { SetComp } from "../player/SetComp.ts";
import { SigninComp } from "../player/SigninComp.ts";
import { TitleComp } from "../player/TitleComp.ts";
import { declare, flag, list, map, num, record, text } from "./declare.ts";
import { ClassGachaResultModelInfo } from "./progressModels.ts";

/**
 * Declared with no fields at all, yet still exported as a model like the others; DailyTaskComp is
 * treated the same way.
 */
export const MailCompModelInfo = declare(MailComp, {});

export const AchievementCompModelInfo = declare(AchievementComp, {
  values: map(num()),
  rewardRecved: map(flag()),
});

export const DailyTaskCompModelInfo = declare(DailyTaskComp, {});

export const GuildCompModelInfo = declare(GuildComp, {
  taskNextRefreshTime: num(),
  completeTaskNum: map(num()),
});

export const FriendCompModelInfo = declare(FriendComp, {
  friends: map(flag()),
  blacks: map(flag()),
  intimacys: map(num()),
});

/**
 * activeTime is looked up by key, whereas equiped is a list, so position matters there and a value
 * can occur twice.
 */
export const TitleCompModelInfo = declare(TitleComp, {
  activeTime: map(num()),
  equiped: list(num()),
});

export const SigninCompModelInfo = declare(SigninComp, {
  signInInfos: map(flag()),
  signDays: num(),
  completedBox: map(flag()),
  currentSignInCircle: num(),
});

export const PrivilegeCompModelInfo = declare(PrivilegeComp, {
  expiredTime: map(num()),
});

export const PayCompModelInfo = declare(PayComp, {
  firstPayTime: num(),
  firstPayRewardRecved: map(flag()),
  totalRecharge: num(),
});

export const FunctionOpenCompModelInfo = declare(FunctionOpenComp, {
  rewardRecved: map(flag()),
  open: map(flag()),
});

/**
 * The one model here that passes isSecret. The option belongs to the whole declaration and not to
 * a single field, so a field added here falls under it as well.
 */
export const RealNameCompModelInfo = declare(
  RealNameComp,
  {
    certified: flag(),
    name: text(),
    uid: text(),
    pi: text(),
  },
  { isSecret: true },
);

export const AntiAddictionCompModelInfo = declare(AntiAddictionComp, {
  prevOnlineTime: num(),
  isHoliday: flag(),
});

export const OnLineCompModelInfo = declare(OnLineComp, {
  onLineTime: num(),
  onLineTimeAll: num(),
  beginTime: num(),
  cid: num(),
  recivedTime: num(),
  loginDay: num(),
});

/**
 * The three maps share one record model from progressModels.ts. It is read while this module
 * loads, so an import cycle that delays that module would break this declaration.
 */
export const ServiceRewardCompModelInfo = declare(ServiceRewardComp, {
  worldBossReward: map(record(ClassGachaResultModelInfo)),
  storyBossReward: map(record(ClassGachaResultModelInfo)),
  loiteringReward: map(record(ClassGachaResultModelInfo)),
});

export const CollectCompModelInfo = declare(CollectComp, {
  decrate: map(map(num())),
});

export const NPCModelInfo = declare(NPC, {
  cid: num(),
  state: num(),
  relationship: num(),
  recivedRelationshipLevel: num(),
});

/**
 * Uses NPCModelInfo as a value, which is why that constant has to be declared first.
 */
export const NpcCompModelInfo = declare(NpcComp, {
  npc: map(record(NPCModelInfo)),
});

/**
 * The first three maps get a function that returns { 1: 1 }, an entry with key 1 and count 1. Each
 * call builds a new object, so two holders do not end up changing the same one. gifts and
 * specialData get no such function.
 */
export const SetCompModelInfo = declare(SetComp, {
  images: map(num(), () => ({ 1: 1 })),
  heads: map(num(), () => ({ 1: 1 })),
  headBorders: map(num(), () => ({ 1: 1 })),
  music: num(1),
  soundEffect: num(1),
  operation: num(1),
  gifts: map(num()),
  specialData: map(text()),
});
