import { WebSocket } from "ws";
import { GG } from "../../src/common/GameGlobal.ts";
import { clock } from "../../src/engine/Clock.ts";
import type { Node } from "../../src/engine/Node.ts";
import { stage } from "../../src/engine/Stage.ts";
import { NetMgr } from "../../src/net/NetMgr.ts";
import { startGame } from "../../src/start/Main.ts";
import { UiCtrl } from "../../src/ui/UiCtrl.ts";
import { current } from "../../src/world/current.ts";

const STEP_MS = 1000 / 60;
/** Steps of a fight between two looks at what files and server have brought. */
const BATCH = 6;

// The game's time is that of its steps, for the server too: an hour of play takes minutes.
let time = Date.now();
Date.now = () => Math.floor(time);

function step() {
  time += STEP_MS;
  clock.step(STEP_MS);
}

/** Waits at the pace of a real game, since files and answers take their time. */
export async function until(isTrue: () => unknown, seconds = 60): Promise<boolean> {
  for (let left = seconds * 1000; !isTrue(); left -= STEP_MS) {
    if (left <= 0) return false;
    step();
    await new Promise((next) => setTimeout(next, STEP_MS));
  }
  return true;
}

/** As fast as the machine can, for what is all there. */
export async function hurryUntil(isTrue: () => unknown, seconds: number): Promise<boolean> {
  for (let left = seconds * 1000; !isTrue(); left -= BATCH * STEP_MS) {
    if (left <= 0) return false;
    for (let i = 0; i < BATCH; i++) step();
    await new Promise((next) => setImmediate(next));
  }
  return true;
}

async function press(screen: string, member: string) {
  const button = () => (UiCtrl.get(screen)?.view as unknown as Record<string, Node> | null)?.[member];
  if (!(await until(() => button()?.displayed))) throw new Error(`${screen} has never shown ${member}`);
  button()!.emit("click", undefined as never);
}

export const isInWorld = () => !!current.world && !current.world.pause;

/** Brings a new player into the harbour. */
export async function openGame(name: string, loginPort: number) {
  NetMgr.inst.socketClass = WebSocket;
  await startGame(async (shape) => void stage.size(shape().width, shape().height));
  await until(() => UiCtrl.get("LoginAccountCtrl")?.view?.displayed);
  GG.ServerInfo = [{ name: "", ip: "127.0.0.1", port: loginPort }];
  (UiCtrl.get("LoginAccountCtrl")!.view as unknown as { input_account: { text: string } }).input_account.text = name;
  await press("LoginAccountCtrl", "btn_login");
  await press("LoginEnterCtrl", "btn_enterGame");
  if (!(await until(isInWorld))) throw new Error("The harbour has never opened");
}
