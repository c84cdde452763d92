/*
 * Plays the guild screens through a simulated game: opens them, presses their buttons and compares
 * what the views show, what the player is told and which requests were sent. The helpers at the
 * top wait after each step, since a press often starts several requests in a row. Tests that need
 * a guild call found first, which also empties the record of calls. Some tests reach past the
 * screen to the server's side, to set up a state that the screen doesn't know of yet.
 */
import { expect, test } from "vitest";
import { UI } from "../../../common/names/UI.ts";
import { StatType } from "../../../config/StatType.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { GuildApplyType } from "../../../model/social/guildTypes.ts";
import { now, TIME_DAY, TIME_HOUR, TIME_MINUTE } from "../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ConfirmCtrl } from "../../../ui/dialog/ConfirmCtrl.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { Game } from "../../testing/game.ts";
import { tellAbsence } from "./GuildMemberItemView.ts";

const {
  GuildMainCtrl,
  GuildSetUpCtrl,
  GuildIconCtrl,
  GuildInformationCtrl,
  GuildSettingCtrl,
  GuildHallCtrl,
  GuildSkillCtrl,
  GuildTaskCtrl,
} = UI.UICtrlEnum;
const { Diamond } = CurrencyType;

const game = new Game();

const toldTexts = () => game.told.mock.calls.map(([text]) => text);
/**
 * Several rounds, because one press can lead to a chain: an appointment waits for the title to be
 * set, then for the refresh of the screen.
 */
const settle = async () => {
  for (let i = 0; i < 6; i++) await game.settle();
};
const open = async (id: string, params?: unknown[]) => {
  const view = await game.open(id, params);
  await settle();
  return view;
};
/**
 * The stop function has to be there for handlers that keep a tap from going further. The wait lets
 * the requests finish before the next expectation.
 */
const press = async (button: any) => {
  button.emit("click", { stop() {}, target: button });
  await settle();
};

/**
 * Founds the guild by request instead of through the screen. The emblem 1, 2, 3 matters later,
 * where a refused change has to fall back to it. The calls are emptied last, so that founding
 * doesn't show among them.
 */
async function found(name = "云上炊烟") {
  game.player.item.items[Diamond] = 1000;
  await NetMgr.inst.rpc.guild.create(name, [1, 2, 3]);
  game.calls.length = 0;
}

test("a founder chooses an emblem and a name, and takes in whoever applies", async () => {
  game.player.item.items[Diamond] = 100;
  const view = await open(GuildSetUpCtrl);
  expect(view.img_icon.skin).toBe("");
  await press(view.btn_create);
  await press(view.btn_modifyIcon);
  const picker = await game.see(GuildIconCtrl);
  picker.list_bg.selectedIndex = 1;
  await press(picker.btn_ok);
  picker.list_frame.selectedIndex = 2;
  picker.list_icon.selectedIndex = 3;
  await press(picker.btn_ok);
  await press(view.btn_create);
  // One text for each refused press: creating without an emblem, confirming the picker with just a
  // background, and creating without a name. Nothing may have reached the server by then.
  expect(toldTexts()).toEqual(["请选择公会图标", "请选择公会图标！", "请输入公会名"]);
  expect(game.calls).toEqual([]);
  view.txt_guildName.text = "云上炊烟";
  await press(view.btn_create);

  const guild = await game.see(GuildInformationCtrl);
  await settle();
  expect([guild.lab_guildName.text, guild.lab_ownerName.text]).toEqual(["云上炊烟", "云客"]);
  // Places are counted from 0 and pictures from 1, so place 3 shows picture 4.
  expect(guild.img_icon.skin).toBe("res/guild/logo_icon_4.png");
  game.world.meetNeighbours();
  await press(guild.btn_applyList);
  expect(guild.lab_applyCount.text).toBe("共2人申请");
  await press(guild.btn_agreeAll);
  // The founder and the two who applied make 3.
  expect([guild.list_applyMember.length, guild.lab_memberCount.text]).toEqual([0, "3/25"]);
});

test("an application stays with its guild, wherever its row goes", async () => {
  const view = await open(GuildMainCtrl);
  const [first, second] = view.list_guildInfo.cells;
  await press(second.btn_accept);
  const marks = () => view.list_guildInfo.cells.map(({ btn_accept }: any) => btn_accept.label);
  expect(marks()).toEqual(["申请", "已申请"]);
  // The cells stay where they are and get each other's guilds. A mark kept in the cell instead of
  // with the guild would now be on the wrong row.
  view.list_guildInfo.array = [...view.list_guildInfo.array].reverse();
  expect(marks()).toEqual(["已申请", "申请"]);
  // After the reversal this cell holds the guild not yet applied to, and that one takes the player
  // in at once.
  await press(second.btn_accept);
  await game.see(GuildInformationCtrl);
  expect(first.btn_accept.label).toBe("已申请");
});

test("the owner appoints a member, turns another out, and ends the guild as its last member", async () => {
  UiCtrl.load(ConfirmCtrl);
  await found();
  game.world.meetNeighbours();
  const view = await open(GuildInformationCtrl);
  await press(view.btn_applyList);
  await press(view.btn_agreeAll);
  // The owner can't leave while others remain. This press accounts for the single text expected at
  // the end.
  await press(view.btn_quitGuild);
  await press(view.btn_memberInfo);
  // Keeps the order of a real tap: the row is chosen first, then the click reaches the screen. The
  // point lies far outside, so the menu has to be pushed back to the corner.
  const choose = async (index: number) => {
    view.list_memberInfo.selectedIndex = index;
    view.emit("click", { target: view, stageX: 5000, stageY: 5000 });
    await settle();
  };
  // Row 0 is the owner himself, for whom no menu opens.
  await choose(0);
  expect(view.tips_butList.visible).toBe(false);
  await choose(1);
  const { x, y, width, height } = view.tips_butList;
  expect([x + width, y + height]).toEqual([view.width, view.height]);
  await press(view.btn_appointment);
  expect(view.radio_title.labels).toBe("(0/1)副会长,(0/2)执事,成员");
  expect(view.radio_title.selectedIndex).toBe(2);
  // Entry 1 is the second title below the owner, the one with two places.
  view.radio_title.selectedIndex = 1;
  await press(view.btn_ok);
  expect(view.list_memberInfo.cells.map(({ lab_title }: any) => lab_title.text)).toEqual(["会长", "执事", "成员"]);
  await press(view.btn_appointment);
  // The menu is still open and must know the new title: reopened, the choice stands at 1 instead
  // of 2.
  expect(view.radio_title.selectedIndex).toBe(1);
  await press(view.btn_close);
  // From the last row upwards, so that the row still to come keeps its index when the list gets
  // shorter.
  for (let left = 2; left > 0; left--) {
    await choose(left);
    // A name with markup in it must appear in the question as plain text, not as bold type.
    view.list_memberInfo.array[left].name = "<b>风</b>";
    await press(view.btn_driveAway);
    expect((await game.see(UI.UICtrlEnum.ConfirmCtrl)).rich_desc.text).toContain("请&lt;b&gt;风&lt;/b&gt;离开");
    await game.press(UI.UICtrlEnum.ConfirmCtrl, "btn_ok");
    await settle();
  }
  await press(view.btn_quitGuild);
  await game.press(UI.UICtrlEnum.ConfirmCtrl, "btn_ok");
  await settle();
  expect(toldTexts()).toEqual(["会长不能退出公会"]);
  expect(await NetMgr.inst.rpc.guild.getInfo()).toBeNull();
  expect(game.calls).not.toContain("Guild.setNotice");
});

test("the last member is asked before the guild ends, though others have left behind his back", async () => {
  UiCtrl.load(ConfirmCtrl);
  await found();
  const view = await open(GuildInformationCtrl);
  // Makes the screen believe in two members while the server knows one. The question must follow
  // the server's count, or the guild would end unasked.
  Object.assign(UiCtrl.get(GuildInformationCtrl)!, { members: [{}, {}] });
  await press(view.btn_quitGuild);
  // The press alone must not end the guild; the answer to the question does.
  expect(await NetMgr.inst.rpc.guild.getInfo()).toBeTruthy();
  await game.press(UI.UICtrlEnum.ConfirmCtrl, "btn_ok");
  await settle();
  expect(await NetMgr.inst.rpc.guild.getInfo()).toBeNull();
});

test.each([GuildInformationCtrl, GuildHallCtrl, GuildTaskCtrl])(
  "whoever was turned out learns it from %s",
  async (id) => {
    // No guild was founded here, so the request for it finds none and the player is told so
    // exactly once.
    await open(id);
    expect(toldTexts()).toEqual(["你已经不在这个公会里了"]);
  },
);

test("only a notice that was changed is sent, and typing outlives a fresh look at the guild", async () => {
  await found();
  let view = await open(GuildInformationCtrl);
  UiCtrl.close(GuildInformationCtrl);
  // Opening and closing without typing must send nothing.
  expect(game.calls).not.toContain("Guild.setNotice");
  view = await open(GuildInformationCtrl);
  view.txt_guildNotice.text = "今晚喝汤";
  // Agreeing to applications makes the screen look at the guild again, which must not overwrite
  // the typed text.
  await press(view.btn_agreeAll);
  UiCtrl.close(GuildInformationCtrl);
  // Closing sends the notice without anyone waiting for it, so the test waits before it asks the
  // server.
  await settle();
  expect((await NetMgr.inst.rpc.guild.getInfo())!.notice).toBe("今晚喝汤");
});

test("settings that were changed are sent once, and a refused one goes back", async () => {
  await found();
  const guild = (await NetMgr.inst.rpc.guild.getInfo())!;
  const view = await open(GuildSettingCtrl, [guild]);
  game.calls.length = 0;
  view.txt_guildName.text = "新灶";
  view.com_guildState.selectedIndex = GuildApplyType.CanJion;
  view.com_condition.selectedIndex = 2;
  // The second press finds nothing changed, hence each request appears once below.
  for (let i = 0; i < 2; i++) await press(view.btn_save);
  expect(game.calls).toEqual(["Guild.setName", "Guild.setApply", "Guild.setFightScore"]);
  expect(await NetMgr.inst.rpc.guild.getInfo()).toMatchObject({ name: "新灶", applyType: 0, applyFightScore: 1e6 });

  game.player.item.items[Diamond] = 0;
  (UiCtrl.get(GuildSettingCtrl) as any).setEmblem([0, 0, 0]);
  await press(view.btn_save);
  expect(toldTexts()).toEqual(["消耗道具不足"]);
  // Background 0 was refused for want of diamonds, so the founder's place 1 comes back, which is
  // picture 2.
  expect(view.img_bg.skin).toBe("res/guild/logo_bg_2.png");
});

test("donations raise the hall, what they earn makes heroes stronger, and tasks are taken from the board", async () => {
  await found();
  const hall = await open(GuildHallCtrl);
  // The funds are still empty, so this press is refused. It gives the one text expected further
  // down.
  await press(hall.btn_upgrade);
  for (let i = 0; i < 2; i++) await press(hall.btn_diamondDonate);
  // What the page doesn't know of yet counts too.
  await NetMgr.inst.rpc.guild.donate(3);
  await press(hall.btn_upgrade);
  expect(hall.btn_diamondDonate.disabled).toBe(true);
  expect([hall.lab_hallLevel.text, hall.lab_funds.text]).toEqual(["LV2", "公会资金 0，升级需要 3000"]);
  expect(toldTexts()).toEqual(["资金不足"]);
  await press(hall.btn_recording);
  expect([hall.box_record.visible, hall.list_record.length]).toEqual([true, 1]);

  const school = await open(GuildSkillCtrl);
  // A function, since the value is needed both before and after learning.
  const attack = () => game.player.hero.main.getPropertys()[StatType.ATK] ?? 0;
  const before = attack();
  await press(school.btn_learn);
  expect([attack() - before, school.lab_now.text, school.lab_cost.text]).toEqual([3, "+3", "250/100"]);

  const board = await open(GuildTaskCtrl);
  const [card] = board.list_task.cells;
  await press(card.btn_accept);
  expect([card.btn_accept.visible, card.btn_giveUp.visible, board.lab_receivedCount.text]).toEqual([false, true, "1"]);
  expect(card.lab_taskTime.text).toMatch(/^寻宝中\d\d:\d\d:\d\d$/);
  await press(card.btn_giveUp);
  expect(board.lab_receivedCount.text).toBe("0");
});

// Half a minute is rounded up to one, while everything above is cut off: a millisecond short of an
// hour still gives 59 minutes, and the full hour changes the unit.
test.each([
  [TIME_MINUTE / 2, "1分钟前"],
  [TIME_HOUR - 1, "59分钟前"],
  [TIME_HOUR, "1小时前"],
  [TIME_DAY, "1天前"],
  [365 * TIME_DAY, "1年前"],
])("away for %i ms", (away, text) => expect(tellAbsence(now() - away)).toBe(text));
