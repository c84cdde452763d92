/*
 * Shows the player's own guild tasks and carries out what he does with them. Drawing fetches the
 * guild and takes the tasks from his member entry. Rows report an index, which is checked against
 * the tasks last drawn and then sent to the server through the base page's act. After that the
 * page is drawn anew, so indices are again taken from a fresh list.
 */
import { E } from "../../../common/E.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import {
  calcTaskAcceptNum,
  canAcceptTask,
  canCancelTask,
  canCompleteTask,
  getLevelCfg,
} from "../../../model/social/GuildUtil.ts";
import type { GuildTask } from "../../../model/social/guildTypes.ts";
import { GuildTaskBestCost, GuildTaskRefreshCost } from "../../../model/social/guildTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { Nothing } from "../../../ui/Nothing.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { GuildTaskUI } from "../../../ui/resui/Interface/guild.ts";
import { GuildPageCtrl } from "./GuildPageCtrl.ts";
import { GuildTaskItemView } from "./GuildTaskItemView.ts";
import { fetchGuild } from "./ownGuild.ts";

export class GuildTaskView extends GuildTaskUI {}

/** What a member can do for his guild while he is about other things: tasks that run by the clock. */
@BaseUiCtrl.bindView(GuildTaskView, UI.UICtrlEnum.GuildTaskCtrl)
export class GuildTaskCtrl extends GuildPageCtrl<GuildTaskView> {
  /**
   * The tasks as last drawn. A task's place here is what the checks and the requests go by, so the
   * order must stay that of the server.
   */
  private tasks: GuildTask[] = [];
  private nothing!: Nothing;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    for (const scene of ["GuildTask", "GuildTaskItem"]) this.addUrl(`resui/Interface/guild/${scene}.json`);
  }

  /**
   * The server calls, not the guild's data; draw has a local guild for the latter.
   */
  private get guild() {
    return NetMgr.inst.rpc.guild;
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_task: list } = view;
    const { guild } = this;
    list.itemRender = GuildTaskItemView;
    list.renderHandler = ({ control }: GuildTaskItemView, index) => {
      // The check runs at the click and reads this.tasks anew, so it sees the latest draw. The
      // request is wrapped in a function so that it starts only if the check passes.
      control.onAcceptFunc = (i) => void this.act(canAcceptTask(this.tasks, i), () => guild.acceptTask(i));
      control.onGiveUpFunc = (i) => void this.act(canCancelTask(this.tasks, i), () => guild.cancelTask(i));
      control.onReceiveFunc = (i) => void this.receive(i);
      control.onHelpFunc = () => tellRefusal("function_not_open");
      control.setData(list.array[index], index);
    };
    this.nothing = new Nothing(view, list);
    // No check beforehand: the pair [true, ""] lets act send the request at once. The flag tells
    // the paid refresh from the free one.
    view.btn_diamRefresh.on("click", () => void this.act([true, ""], () => guild.refreshTask(true)));
    view.btn_freeRefresh.on("click", () => void this.act([true, ""], () => guild.refreshTask(false)));
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.playUIBackAni());
  }

  protected override async draw() {
    const guild = await fetchGuild();
    // No guild any more, or the page was closed during the fetch: nothing is touched.
    if (!guild || !this.view) return undefined;
    const { list_task, lab_receivedMaxCount, lab_receivedCount, btn_freeRefresh, lab_refreshCost, lab_bestCost } =
      this.view;
    const { pid, guild: own } = NetMgr.inst.player;
    // Members are keyed by player id; the player is expected to be among them.
    this.tasks = guild.members[pid].tasks;
    list_task.array = this.tasks;
    this.nothing.show(this.tasks.length > 0 ? "" : "任务都做完了，刷新一下，看看还有什么活。");
    // The limit and the count are separate labels. With 1 task accepted of 3, this one ends in
    // "/3" and the next one holds "1".
    lab_receivedMaxCount.text = `${Lang("received_task")}： /${getLevelCfg(guild.lobbyLevel).acceptTaskCount}`;
    lab_receivedCount.text = `${calcTaskAcceptNum(this.tasks)}`;
    const isFree = own.canRefreshTask();
    btn_freeRefresh.disabled = isFree;
    lab_refreshCost.text = isFree ? Lang("guild_refresh_free") : `-${GuildTaskRefreshCost[0].count}`;
    lab_bestCost.text = `-${GuildTaskBestCost[0].count}`;
    return guild;
  }

  private receive(index: number) {
    // The reward panel is raised inside the call, so it comes after the server's answer and before
    // act draws the page again. If the request throws, no reward is shown.
    return this.act(canCompleteTask(this.tasks, index), async () => {
      const reward = await this.guild.completeTask(index);
      E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [reward]);
    });
  }
}
