/*
 * Follows a guild from founding to its end with two visitors in the same game. Clicks drive the
 * screens under test, while direct calls fetch ids, apply for membership and remove members. The
 * steps build on each other: the guild must exist before wind applies, and cloud must be alone
 * before leaving ends it.
 */
import { expect, test } from "vitest";
import type { Visitor } from "./openGame.ts";
import { openGame } from "./openGame.ts";

/**
 * The call is pasted into an expression that the page evaluates, so arguments have to be written
 * as source text, as in guild.kickOut(5).
 */
const rpc = (visitor: Visitor, call: string): Promise<any> => visitor.page.evaluate(`net.rpc.${call}`);

/**
 * The screen's name is passed as an argument because the inner function runs in the page, where
 * the test's variables do not exist.
 */
const untilGone = (visitor: Visitor, screen: string) =>
  visitor.page.waitForFunction((screen) => !inspect.screens().includes(screen), screen);

test("a guild is founded, joined, worked for, and ends with its last member", async () => {
  const { visitor: cloud, invite, close } = await openGame({ width: 480, height: 240, isDeveloper: true });
  try {
    const wind = await invite();
    await cloud.enterHarbour("cloud");
    await wind.enterHarbour("wind");
    const cloudPid = await cloud.page.evaluate("net.player.pid");
    const open = (visitor: Visitor, screen: string) => visitor.page.evaluate(`void uiCtrl.open("${screen}")`);

    await open(cloud, "GuildMainCtrl");
    await cloud.click("GuildMainCtrl", "btn_create");
    await cloud.click("GuildSetUpCtrl", "btn_modifyIcon");
    for (const list of ["list_bg", "list_frame", "list_icon"]) await cloud.click("GuildIconCtrl", `${list}.1`);
    await cloud.click("GuildIconCtrl", "btn_ok");
    await untilGone(cloud, "GuildIconCtrl");
    await cloud.type("GuildSetUpCtrl", "txt_guildName", "云上炊烟");
    await cloud.click("GuildSetUpCtrl", "btn_create");
    await cloud.read("GuildInformationCtrl", "lab_guildName", "云上炊烟");
    await cloud.picture("guild-founded");

    const { uid } = await rpc(cloud, "guild.getInfo()");
    await rpc(wind, `guild.applyJoin(${uid})`);
    await cloud.click("GuildInformationCtrl", "btn_applyList");
    await cloud.click("GuildInformationCtrl", "btn_agreeAll");
    await cloud.read("GuildInformationCtrl", "lab_applyCount", "共0人");
    await cloud.click("GuildInformationCtrl", "btn_closeApplyList");

    // A member goes straight to his guild's island.
    await open(wind, "GuildMainCtrl");
    await wind.arrive("Guild");
    await wind.picture("guild-island");
    await wind.click("GuildCityCtrl", "btn_guildHall");
    await wind.click("GuildHallCtrl", "btn_freeDonate");
    await wind.read("GuildHallCtrl", "lab_funds", "公会资金 50");

    // Object keys are strings, so they are turned into numbers before the comparison with cloud's
    // own pid, which must be spared.
    for (const pid of Object.keys((await rpc(cloud, "guild.getInfo()")).members).map(Number)) {
      if (pid !== cloudPid) expect((await rpc(cloud, `guild.kickOut(${pid})`)).result).toBe(true);
    }
    await wind.click("GuildHallCtrl", "btn_recording");
    await wind.arrive("RezirevaroMainCity");
    // Exactly two letters bear the guild's name at this point, so a missing or doubled one fails
    // the test.
    expect((await rpc(wind, "mail.getInfo()")).filter(({ title }: any) => title === "云上炊烟")).toHaveLength(2);

    await cloud.click("GuildInformationCtrl", "btn_quitGuild");
    await cloud.click("ConfirmCtrl", "btn_ok");
    await untilGone(cloud, "GuildInformationCtrl");
    expect((await rpc(cloud, "guild.getList()")).map(({ name }: any) => name)).not.toContain("云上炊烟");
  } finally {
    await close();
  }
});
