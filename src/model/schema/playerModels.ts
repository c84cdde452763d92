/*
 * Declares the stored fields of the player's smaller components, such as quests, friends,
 * payments, sign-in and settings. They hardly depend on each other; only the rewards borrow a
 * model, from progressModels.ts. For the check, `num` and `moment` are the same kind, but
 * setMomentsRight sets a moment back to the clock when it lies further ahead than its allowance,
 * so the choice between them matters for each time.
 */
import { ServiceRewardComp } from "../chapters/ServiceRewardComp.ts";
import { OnLineComp } from "../days/OnLineComp.ts";
import { SigninComp } from "../days/SigninComp.ts";
import { CollectComp } from "../home/CollectComp.ts";
import { NPC } from "../home/NPC.ts";
import { NpcComp } from "../home/NpcComp.ts";
import { AntiAddictionComp } from "../player/AntiAddictionComp.ts";
import { RealNameComp } from "../player/RealNameComp.ts";
import { SetComp } from "../player/SetComp.ts";
import { TitleComp } from "../player/TitleComp.ts";
import { AchievementComp } from "../quest/AchievementComp.ts";
import { DailyTaskComp } from "../quest/DailyTaskComp.ts";
import { FunctionOpenComp } from "../quest/FunctionOpenComp.ts";
import { PayComp } from "../shop/PayComp.ts";
import { PrivilegeComp } from "../shop/PrivilegeComp.ts";
import { FriendComp } from "../social/FriendComp.ts";
import { GuildComp } from "../social/GuildComp.ts";
import { MailComp } from "../social/MailComp.ts";
import { TIME_DAY } from "../util/TimeUtil.ts";
import { declare, flag, list, map, moment, num, record, text } from "./declare.ts";
import { ClassGachaResultModelInfo } from "./progressModels.ts";

/**
 * Without fields, nothing received is checked and only the class is set. `declare` asks for every
 * public stored property, so adding one to MailComp won't compile until it is listed here.
 */
export const MailCompModelInfo = declare(MailComp, {});

export const AchievementCompModelInfo = declare(AchievementComp, {
  values: map(num()),
  rewardRecved: map(flag()),
});

export const DailyTaskCompModelInfo = declare(DailyTaskComp, {});

/**
 * The next refresh rightly lies ahead, by up to a day. 20 hours ahead is kept, 30 hours ahead
 * becomes now.
 */
export const GuildCompModelInfo = declare(GuildComp, {
  taskNextRefreshTime: moment(TIME_DAY),
  completeTaskNum: map(num()),
});

export const FriendCompModelInfo = declare(FriendComp, {
  friends: map(flag()),
  blacks: map(flag()),
  intimacys: map(num()),
});

export const TitleCompModelInfo = declare(TitleComp, {
  activeTime: map(moment()),
  equiped: list(num()),
});

export const SigninCompModelInfo = declare(SigninComp, {
  signInInfos: map(flag()),
  signDays: num(),
  completedBox: map(flag()),
  currentSignInCircle: num(),
});

/**
 * These ends may lie far ahead, so they are plain numbers. As moments without an allowance, all
 * later ones would be set back to the clock.
 */
export const PrivilegeCompModelInfo = declare(PrivilegeComp, {
  expiredTime: map(num()),
});

export const PayCompModelInfo = declare(PayComp, {
  firstPayTime: moment(),
  firstPayRewardRecved: map(flag()),
  totalRecharge: num(),
});

export const FunctionOpenCompModelInfo = declare(FunctionOpenComp, {
  rewardRecved: map(flag()),
  open: map(flag()),
});

/**
 * Because of `isSecret`, logMismatch writes *** in place of a value, both for a field in here and
 * when the whole record is of the wrong kind. `uid` is a text, unlike the uids of items and
 * heroes, so a received number is a mismatch.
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

/**
 * Only `beginTime` is compared with the clock; setMomentsRight leaves the other numbers alone.
 */
export const OnLineCompModelInfo = declare(OnLineComp, {
  onLineTime: num(),
  onLineTimeAll: num(),
  beginTime: moment(),
  cid: num(),
  recivedTime: num(),
  loginDay: num(),
});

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

export const NpcCompModelInfo = declare(NpcComp, {
  npc: map(record(NPCModelInfo)),
});

/**
 * The first three maps start with entry 1, in a new object on every call so that no two players
 * share one. This applies only when the map is missing: a received {} stays empty. `specialData`
 * takes texts, so "1" fits and 1 doesn't.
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
