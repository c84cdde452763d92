/*
 * Covers life in a guild: founding, joining, titles, settings, donations, buildings, research and
 * tasks. Guilds are shared among players, so changes to them go through the functions of the guild
 * module, while costs, rewards and tasks belong to the calling player. Joining, ranks and most
 * settings run inside `judge`, which turns a refusal into an answer; the other calls let it go out
 * as an error. Authority is checked by `guildLedBy` for settings and by `guildAbove` for acts upon
 * another member.
 */
import { GG } from "../../src/common/GameGlobal.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import { DayResetDictType } from "../../src/model/days/dayResetTypes.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import {
  canAcceptTask,
  canCancelTask,
  canCompleteTask,
  canLevelupBuilding,
  getBuildingLevel,
  getBuildingLevelupCost,
  getLevelCfg,
  getTaskCfg,
  setBuildingLevel,
} from "../../src/model/social/GuildUtil.ts";
import {
  fightScoreArray,
  GuilCreateCost,
  GuildApplyMax,
  GuildApplyType,
  GuildContributionCid,
  GuildNameMax,
  GuildNoticeMax,
  GuildTitle,
  GuilSetHeadCost,
  GuilSetNameCost,
} from "../../src/model/social/guildTypes.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import type { GuildOutcome } from "../../src/net/answers.ts";
import type { SharedGuild } from "../people/guild.ts";
import {
  apply,
  changeGuild,
  changeMember,
  donationsToday,
  found,
  guildOf,
  handOver,
  isFull,
  letGo,
  listGuilds,
  memberNumber,
  ownGuild,
  takeIn,
  takeLeave,
  tellApplicants,
  tellGuild,
  titleOf,
  turnDown,
  welcome,
} from "../people/guild.ts";
import { beginTask, giveUpTask, refreshTasks, removeTask, tasksOf } from "../people/guildTasks.ts";
import { answerAsNeighbour, applyAsNeighbours, donateAsNeighbours } from "../people/neighbourGuilds.ts";
import type { People } from "../people/People.ts";
import { gain } from "../rules/gain.ts";
import { pay } from "../rules/pay.ts";
import { plainName } from "../rules/plainName.ts";
import { countQuestEvent } from "../rules/quests.ts";
import { ensure, find, Refusal, refuse } from "../rules/refusal.ts";
import { heroOf } from "./heroes.ts";
import type { Caller, Service } from "./method.ts";
import { flag, int, list, method, text, unwritten } from "./method.ts";

/**
 * Says in its answer why a player doesn't have what he wants: a rule gives the code, or refuses before it changes
 * anything.
 */
function judge(rule: () => unknown): GuildOutcome {
  try {
    const code = rule();
    // Only a string counts as a code, so a rule may return whatever another function gave it.
    // "need_examine" yields a false result with that text; undefined yields true with an empty
    // one.
    const infomation = typeof code === "string" ? code : "";
    return { result: infomation === "", infomation };
  } catch (error) {
    // Errors other than refusals are passed on, so a failure of the program isn't mistaken for a
    // rule's answer.
    if (!(error instanceof Refusal)) throw error;
    return { result: false, infomation: error.message };
  }
}

/** The player's guild, if his title allows this there. */
function guildLedBy({ people, player }: Caller, lowest: GuildTitle): SharedGuild {
  const guild = ownGuild(people, player.pid);
  // A smaller number is a higher title. With `Officer` as the lowest, officers and those above
  // them pass.
  if (titleOf(guild, player.pid) > lowest) refuse("guild_lack_authority");
  return guild;
}

/** The player's guild, if he stands above this member of it. */
function guildAbove({ people, player }: Caller, pid: number): SharedGuild {
  const guild = ownGuild(people, player.pid);
  // Membership has to be settled before the titles are compared, as `titleOf` is then asked about
  // this pid.
  if (!guild.members[pid]) refuse("member_gone");
  // Equal titles refuse as well. That also covers a player who names himself, so nobody can kick
  // himself out or change his own title this way.
  if (titleOf(guild, player.pid) >= titleOf(guild, pid)) refuse("guild_lack_authority");
  return guild;
}

/**
 * Expects a name that has already been through `plainName`, as both callers see to. The length is
 * counted in code points.
 */
function checkName(people: People, name: string) {
  if (name === "") refuse("guild_input_name");
  if ([...name].length > GuildNameMax) refuse("guild_name_tooMany");
  // The player's own guild is among those compared, which is why `setName` returns early when the
  // name stays the same.
  if (Object.values(people.shared.guilds).some((guild) => guild.name === name)) refuse("guild_name_in_use");
}

function checkHead(head: readonly number[]) {
  const { GUILD_ICON_BG, GUILD_ICON_FRAME, GUILD_ICON } = GG.Setting;
  const layers = [GUILD_ICON_BG, GUILD_ICON_FRAME, GUILD_ICON];
  // A head is one index per layer, in the order of `layers`: [2, 0, 5] needs background 2, frame 0
  // and icon 5 to exist. Too few or too many numbers refuse.
  if (head.length !== layers.length || !head.every((part, i) => layers[i][part])) refuse("guild_select_icon");
}

/**
 * Reads the first entry with the contribution's cid; a list without one counts as 0.
 */
const contributionIn = (items: readonly ItemSpec[]) =>
  items.find(({ cid }) => cid === GuildContributionCid)?.count ?? 0;

/**
 * For players who join by their own call. Somebody let in by an officer gets `welcome` instead,
 * run on him through `reach`.
 */
const join = (player: Player) => countQuestEvent(player, GuideFinishType.JoinGuild);

function checkPlaces({ members, lobbyLevel }: SharedGuild, title: GuildTitle) {
  const { ViceOwnerNum, OfficerNum } = getLevelCfg(lobbyLevel);
  // Titles missing from this table give undefined and so have no limit.
  const places = { [GuildTitle.ViceOwner]: ViceOwnerNum, [GuildTitle.Officer]: OfficerNum }[title as number];
  const holders = Object.values(members).filter((member) => member.title === title);
  // Holders are counted before the new one is added: with 2 places, a third holder is refused.
  if (places !== undefined && holders.length >= places) refuse("guild_title_full");
}

/** The player's tasks. They are for members only. */
function taskList({ people, player }: Caller) {
  // Called for its refusal when the player has no guild; the tasks themselves are kept with the
  // player.
  ownGuild(people, player.pid);
  return tasksOf(player);
}

export const guild: Service<"guild"> = {
  getList: ({ people }) => listGuilds(people),
  getInfo: ({ people, player }) => {
    // Comes before the guild is read, so the answer already includes what the neighbours donate
    // now.
    donateAsNeighbours(people, player.pid);
    const guild = guildOf(people, player.pid);
    if (!guild) return null;
    const told = tellGuild(people, guild);
    // Tasks aren't part of the shared guild, so the caller's own are put into his entry here.
    told.members[player.pid].tasks = tasksOf(player);
    return told;
  },
  getBaseInfo: method([int], ({ people }, pid) => {
    const guild = guildOf(people, pid);
    return guild ? { name: guild.name } : null;
  }),
  getJoinList: ({ people, player }) => tellApplicants(people, ownGuild(people, player.pid)),

  create: method([text, list(int)], ({ people, player }, wish, head) =>
    judge(() => {
      // The name is cleaned first, so that length and uniqueness are judged on what will be
      // stored.
      const name = plainName(wish);
      if (guildOf(people, player.pid)) refuse("already_in_guild");
      checkName(people, name);
      checkHead(head);
      // Paid after all other checks, so a bad name or head costs nothing. The neighbours can apply
      // only once `found` has given the guild its uid.
      pay(player, GuilCreateCost);
      const uid = found(people, player.pid, name, head);
      join(player);
      applyAsNeighbours(people, player, uid);
    }),
  ),
  applyJoin: method([int], (caller, uid) =>
    judge(() => {
      const { people, player } = caller;
      const { pid, fightScore } = player;
      if (guildOf(people, pid)) refuse("already_in_guild");
      const guild = find(people.shared.guilds[uid], "guild_gone");
      if (guild.applyType === GuildApplyType.CannotJoin) refuse("guild_closed");
      if (fightScore < guild.applyFightScore) refuse("guild_fightScore_notEnough");
      if (isFull(guild)) refuse("guild_full");
      // An open guild takes the player in at once, and the call succeeds. For a guild that
      // examines, the rest leaves an application and answers "need_examine", which `judge` reports
      // as a false result.
      if (guild.applyType === GuildApplyType.CanJion) {
        takeIn(people, uid, pid);
        return join(player);
      }
      // Applying twice gives the same answer without a second entry, even when the list of
      // applicants is full.
      if (guild.applicants[pid]) return "need_examine";
      if (Object.keys(guild.applicants).length >= GuildApplyMax) refuse("guild_apply_full");
      apply(caller, guild, find(people.card(pid), "player_not_created"));
      answerAsNeighbour(people, player, uid);
      return "need_examine";
    }),
  ),
  dealJoin: method([int, flag], (caller, pid, isAgreed) =>
    judge(() => {
      const { people, reach } = caller;
      const guild = guildLedBy(caller, GuildTitle.Officer);
      if (!guild.applicants[pid]) refuse("guild_apply_gone");
      // Turning somebody down comes before the test for room, so a full guild can still clear its
      // applicants.
      if (!isAgreed) return turnDown(people, guild, pid);
      if (isFull(guild)) refuse("guild_full");
      takeIn(people, guild.uid, pid);
      reach(pid, (player) => welcome(player, guild));
    }),
  ),
  /** Whoever makes somebody else the owner becomes a plain member. */
  setTitle: method([int, int], (caller, pid, title) =>
    judge(() => {
      const { people, player } = caller;
      const guild = guildAbove(caller, pid);
      const own = titleOf(guild, player.pid);
      // An owner naming a new owner hands out a title equal to his own, which the next line would
      // forbid. This exception lets it through; everybody else can give only titles below his own.
      const isHandedOver = title === GuildTitle.Owner && own === GuildTitle.Owner;
      if (!isHandedOver && (title <= own || title > GuildTitle.Last)) refuse("guild_lack_authority");
      // Giving a member the title he already has succeeds without a change, and he isn't counted
      // against the places of that title.
      if (titleOf(guild, pid) === title) return;
      checkPlaces(guild, title);
      changeMember(people, guild, pid, { title });
      if (isHandedOver) {
        // The guild is fetched again, so the second change starts from the guild with its new
        // owner in it.
        changeMember(people, ownGuild(people, player.pid), player.pid, { title: GuildTitle.Member });
        caller.reach(pid, (owner) => handOver(owner, guild));
      }
    }),
  ),
  kickOut: method([int], (caller, pid) =>
    judge(() => {
      const guild = guildAbove(caller, pid);
      letGo(caller.people, guild, pid);
      caller.reach(pid, (player) => takeLeave(player, guild));
    }),
  ),
  leave: ({ people, player }) =>
    judge(() => {
      const guild = ownGuild(people, player.pid);
      const isOwner = titleOf(guild, player.pid) === GuildTitle.Owner;
      // An owner can leave only as the last member. With others present he has to hand the guild
      // over first.
      if (isOwner && memberNumber(guild) > 1) refuse("Owner_cannot_leave");
      letGo(people, guild, player.pid);
    }),

  setName: method([text], (caller, wish) =>
    judge(() => {
      const { people, player } = caller;
      const guild = guildLedBy(caller, GuildTitle.ViceOwner);
      const name = plainName(wish);
      // An unchanged name ends in success before `pay`, so it costs nothing.
      if (name === guild.name) return;
      checkName(people, name);
      pay(player, GuilSetNameCost);
      changeGuild(people, guild.uid, { name });
    }),
  ),
  setHead: method([list(int)], (caller, head) =>
    judge(() => {
      const guild = guildLedBy(caller, GuildTitle.ViceOwner);
      checkHead(head);
      // Arrays are compared as text, since two arrays with the same numbers aren't equal by `===`:
      // both [1, 2, 3] become "1,2,3".
      if (`${head}` === `${guild.head}`) return;
      pay(caller.player, GuilSetHeadCost);
      changeGuild(caller.people, guild.uid, { head });
    }),
  ),
  setApply: method([int], (caller, applyType) =>
    judge(() => {
      const { uid } = guildLedBy(caller, GuildTitle.ViceOwner);
      if (!(applyType in GuildApplyType)) refuse("invalid_param");
      changeGuild(caller.people, uid, { applyType });
    }),
  ),
  setFightScore: method([int], (caller, applyFightScore) =>
    judge(() => {
      const { uid } = guildLedBy(caller, GuildTitle.ViceOwner);
      if (!fightScoreArray.includes(applyFightScore)) refuse("invalid_param");
      changeGuild(caller.people, uid, { applyFightScore });
    }),
  ),
  setNotice: method([text], (caller, notice) => {
    const { uid } = guildLedBy(caller, GuildTitle.Officer);
    // This call stands outside `judge`, so a refusal is thrown to the caller. An empty notice is
    // allowed.
    if ([...notice].length > GuildNoticeMax) refuse("guild_notice_tooLong");
    changeGuild(caller.people, uid, { notice });
  }),

  donate: method([int], ({ people, player }, kind) => {
    const guild = ownGuild(people, player.pid);
    ensure(player.guild.canDonate(kind));
    // The `!` relies on `canDonate` above having refused any kind without a configuration.
    const { cost, reward, guildMoney } = player.guild.getDonateCfg(kind)!;
    if (cost.length > 0) pay(player, cost);
    // Today's use of this kind goes up by one, apart from the member's `donateDayTimes`, which
    // counts donations of all kinds.
    player.dayReset.modDictValue(DayResetDictType.GuildDonate, kind, 1);
    const gained = gain(player, reward);
    const member = guild.members[player.pid];
    // The contribution grows by what `gain` reports, not by what the configuration promises: 40
    // and a gained 10 make 50.
    changeMember(people, guild, player.pid, {
      contribution: member.contribution + contributionIn(gained.items),
      donateTime: now(),
      donateDayTimes: donationsToday(member) + 1,
    });
    // Just the money is handed over, so the member's entry changed above isn't overwritten with
    // older data.
    changeGuild(people, guild.uid, { money: guild.money + guildMoney });
  }),
  buildingLevelup: method([int], ({ people, player }, type) => {
    const guild = ownGuild(people, player.pid);
    ensure(canLevelupBuilding(guild, type, player.pid));
    const level = getBuildingLevel(guild, type);
    // Works on a copy, so money and level reach the shared guild together through `changeGuild`.
    // The price is that of the present level: a building at 3 pays the cost listed for 3 and
    // becomes 4.
    const raised = { ...guild, money: guild.money - getBuildingLevelupCost(getLevelCfg(level), type) };
    setBuildingLevel(raised, type, level + 1);
    changeGuild(people, guild.uid, raised);
  }),
  techLevelup: method([int, int], ({ people, player }, heroUid, cid) => {
    const { researchLevel } = ownGuild(people, player.pid);
    const { guildTech } = heroOf(player, heroUid);
    // The guild's research level goes into the check, while the technology is paid for by the
    // player and belongs to one hero.
    ensure(guildTech.canLevelup(cid, researchLevel));
    pay(player, guildTech.getLevelupCost(cid));
    guildTech.level[cid] = guildTech.getLevel(cid) + 1;
  }),

  refreshTask: method([flag], (caller, isUsual) => {
    // The list isn't used; this refuses players without a guild.
    taskList(caller);
    // The flag is turned round: a usual refresh passes false to `refreshTasks`.
    refreshTasks(caller.player, !isUsual);
  }),
  acceptTask: method([int], (caller, index) => {
    ensure(canAcceptTask(taskList(caller), index));
    beginTask(caller.player, index);
  }),
  cancelTask: method([int], (caller, index) => {
    ensure(canCancelTask(taskList(caller), index));
    giveUpTask(caller.player, index);
  }),
  completeTask: method([int], (caller, index) => {
    const { people, player } = caller;
    const tasks = taskList(caller);
    ensure(canCompleteTask(tasks, index));
    // Read before the task is removed, since afterwards the index no longer stands for it. A task
    // without a configuration is refused while it is still in the list.
    const { id, star, reward } = find(getTaskCfg(tasks[index].cid), "invalid_cfg");
    removeTask(player, index);
    const { completeTaskNum } = player.guild;
    // Completed tasks are counted by the configuration's id, starting from 0.
    completeTaskNum[id] = (completeTaskNum[id] ?? 0) + 1;
    const gained = gain(player, reward);
    const guild = ownGuild(people, player.pid);
    const { contribution } = guild.members[player.pid];
    // The reward's contribution goes to the member's entry in the guild, as with a donation; the
    // guild's money stays as it is.
    changeMember(people, guild, player.pid, { contribution: contribution + contributionIn(gained.items) });
    countQuestEvent(player, GuideFinishType.GuildTaskNum, id);
    // Two quest events are counted for one task: the first by id alone, this one with its star as
    // well.
    countQuestEvent(player, GuideFinishType.GuildTaskStarNum, id, 1, star);
    return gained;
  }),
  recvBox: unwritten,
  recvBoxPointReward: unwritten,
  shopBuy: unwritten,
};
