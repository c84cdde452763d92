import type { ChildProcess } from "node:child_process";
import { spawn } from "node:child_process";
import { once } from "node:events";

/** Runs a script of ours in a process of its own, which reads the sources as they are now. */
export const runScript = (script: string, args: readonly string[] = []): ChildProcess =>
  spawn(process.execPath, ["--import", "tsx", script, ...args], { stdio: ["inherit", "inherit", "inherit", "ipc"] });

/** The game server. It has a process of its own, so that a busy page build never delays an answer. */
export class GameServerProcess {
  loginPort = 0;
  private process?: ChildProcess;

  constructor(private readonly options: readonly string[]) {
    process.on("exit", () => this.process?.kill());
    for (const signal of ["SIGINT", "SIGTERM"] as const) process.on(signal, () => process.exit(0));
  }

  /** When it ends by itself, so does the game. */
  async start() {
    const child = this.launch();
    child.on("exit", (code) => child === this.process && process.exit(code ?? 0));
    await this.answer(child);
  }

  /** With its code and tables as they are now. One that doesn't start has said why, and the next change may help. */
  async restart() {
    await this.stop();
    await this.answer(this.launch());
  }

  /** Once this is done, the players are kept and nobody writes to their folder. */
  async stop() {
    const old = this.process;
    this.process = undefined;
    if (!old || old.exitCode !== null) return;
    const gone = once(old, "exit");
    old.kill();
    await gone;
  }

  private launch(): ChildProcess {
    this.process = runScript("server/main.ts", this.options);
    return this.process;
  }

  private async answer(child: ChildProcess) {
    const [message] = await Promise.race([once(child, "message"), once(child, "exit")]);
    if (message?.loginPort) this.loginPort = message.loginPort;
  }
}
