import { spawn } from "node:child_process";
import { mkdirSync, mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { chromium } from "playwright-core";

interface Seen {
  x: number;
  y: number;
  text: string;
  visible: boolean;
}

interface SeenWorld {
  kind: string;
  paused: boolean;
  actors: { kind: string; id: number; health?: number; state: string; x: number; y: number }[];
}

declare global {
  /** What the page offers with `?inspect`. */
  const inspect: {
    screens(): string[];
    node(screen: string, member: string): Seen | undefined;
    /** How many there are on the stage. */
    nodes(): number;
    world(): SeenWorld | undefined;
  };
}

const PICTURES = ".cache/journeys";

/** A player in front of the running game. */
export class Visitor {
  readonly logged: string[] = [];

  constructor(
    readonly page: Page,
    private readonly address: string,
  ) {
    page.on("console", (message) => this.logged.push(message.text()));
  }

  visit(query = "") {
    return this.page.goto(`${this.address}?inspect&${query}`);
  }

  /** Waits until a node of a screen can be seen. */
  async see(screen: string, member: string): Promise<Seen> {
    const found = await this.page.waitForFunction(
      ([screen, member]) => {
        const node = (globalThis as any).inspect && inspect.node(screen, member);
        return node?.visible && node;
      },
      [screen, member],
    );
    return (await found.jsonValue()) as Seen;
  }

  async click(screen: string, member: string) {
    const { x, y } = await this.see(screen, member);
    await this.page.mouse.click(x, y, { delay: 30 });
  }

  async type(screen: string, member: string, text: string) {
    await this.click(screen, member);
    await this.page.waitForSelector("input");
    await this.page.keyboard.type(text);
  }

  screens(): Promise<string[]> {
    return this.page.evaluate(() => inspect.screens());
  }

  /** Waits until the player stands in such a world and nothing hides it any more. */
  async arrive(kind: string): Promise<SeenWorld> {
    const found = await this.page.waitForFunction((kind) => {
      const world = inspect.world();
      const isHidden = inspect.screens().some((id) => /Loading|loadChapter/.test(id));
      return world?.kind === kind && !world.paused && !isHidden && world;
    }, kind);
    return (await found.jsonValue()) as SeenWorld;
  }

  /** Through the login, as whoever was here last or is named in the address. */
  async enter() {
    await this.click("LoginAccountCtrl", "btn_login");
    await this.click("LoginEnterCtrl", "btn_enterGame");
  }

  /** For people who want to look at what the test saw. */
  async picture(name: string) {
    mkdirSync(PICTURES, { recursive: true });
    await this.page.screenshot({ path: join(PICTURES, `${name}.png`) });
  }
}

/** Starts client and server as `npm start` does, with players of their own, and a browser. */
export async function openGame() {
  const folder = mkdtempSync(join(tmpdir(), "journeys-"));
  const options = ["--folder", folder, "--login-port", "0", "--game-port", "0"];
  const game = spawn(process.execPath, ["--import", "tsx", "scripts/start.ts", ...options], {
    env: { ...process.env, PORT: "0" },
  });
  const address = await new Promise<string>((resolve, reject) => {
    let said = "";
    const hear = (data: Buffer) => {
      said += data;
      const address = /ready: (\S+)/.exec(said)?.[1];
      if (address) resolve(address);
    };
    game.stdout.on("data", hear);
    game.stderr.on("data", hear);
    game.on("exit", () => reject(new Error(`The game doesn't start:\n${said}`)));
  });
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium",
    args: ["--use-gl=angle", "--use-angle=swiftshader", "--enable-unsafe-swiftshader"],
  });
  const context = await browser.newContext({ viewport: { width: 1440, height: 720 } });
  return {
    visitor: new Visitor(await context.newPage(), address),
    close: async () => {
      await browser.close();
      game.removeAllListeners("exit").kill();
      rmSync(folder, { recursive: true, force: true });
    },
  };
}
