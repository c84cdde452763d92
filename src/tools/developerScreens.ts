import { GG } from "../common/GameGlobal.ts";

/** Lets developers open their screens by their ids. Players never load them. */
export async function developerScreens() {
  if (!GG.Setting.Show_Debug) return;
  await Promise.all([
    import("./gm/DebugControlCtrl.ts"),
    import("./gm/HandGuideSelectCtrl.ts"),
    import("./gm/barrage/BarrageGamesCtrl.ts"),
    import("./bt/BTDebugUITest.ts"),
  ]);
  const { answerForFight } = await import("./gm/answerForFight.ts");
  answerForFight();
}
