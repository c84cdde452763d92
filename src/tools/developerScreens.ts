import { GG } from "../common/GameGlobal.ts";

/** Lets developers open their screens by their ids. Players never load them. */
export async function developerScreens() {
  if (!GG.Setting.Show_Debug) return;
  await import("./gm/DebugControlCtrl.ts");
  const { answerForFight } = await import("./gm/answerForFight.ts");
  answerForFight();
}
