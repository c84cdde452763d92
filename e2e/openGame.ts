import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { chromium } from "playwright-core";
import type { Inspection, Seen, SeenWorld } from "../src/start/inspect.ts";

declare global {
  /** What the page offers with `?inspect`. */
  const inspect: Inspection;
}

const PICTURES = ".cache/journeys";
const PHONE =
  "Mozilla/5.0 (Linux; Android 13) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0.0.0 Mobile Safari/537.36";

/** How near a blow has to be, to either side and up or down. */
const REACH = 130;

interface Way {
  x: number;
  y: number;
}

/** A player in front of the running game. */
export class Visitor {
  readonly logged: string[] = [];

  constructor(
    readonly page: Page,
    readonly address: string,
    private readonly isPhone = false,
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
    let place = await this.see(screen, member);
    // Screens slide in.
    for (let before = Number.NaN; before !== place.x + place.y; place = await this.see(screen, member)) {
      before = place.x + place.y;
      await this.nextPicture();
    }
    await this.press(place);
  }

  /** A busy machine draws seldom, and what it hasn't drawn hasn't moved. */
  private nextPicture() {
    return this.page.evaluate(async () => {
      for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame);
    });
  }

  private press({ x, y }: { x: number; y: number }) {
    return this.isPhone ? this.page.touchscreen.tap(x, y) : this.page.mouse.click(x, y, { delay: 30 });
  }

  async type(screen: string, member: string, text: string) {
    await this.click(screen, member);
    await this.page.waitForSelector("input, textarea");
    await this.page.keyboard.type(text);
  }

  /** Waits until a text can be read in a node of a screen. */
  async read(screen: string, member: string, text: string) {
    await this.page.waitForFunction(
      ([screen, member, text]) => inspect.node(screen, member)?.text.includes(text),
      [screen, member, text],
    );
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

  /** A newcomer of this name logs in. */
  async enterHarbour(name: string) {
    await this.visit(`user=${name}`);
    await this.click("LoginAccountCtrl", "btn_login");
    await this.click("LoginEnterCtrl", "btn_enterGame");
    await this.arrive("RezirevaroMainCity");
  }

  /** Presses again and again the first of these that can be seen, until the screen comes up. */
  async pressUntil(goal: string, ...places: [screen: string, member: string][]) {
    while (!(await this.screens()).includes(goal)) {
      const next = await this.page.evaluate(
        (places) => places.map(([screen, member]) => inspect.node(screen, member)).find((node) => node?.visible),
        places,
      );
      if (next) await this.press(next);
      await this.page.waitForTimeout(200);
    }
  }

  /** A newcomer's first quest leads through talk to the first stage. */
  async followQuestIntoFight() {
    await this.pressUntil(
      "ChapterInfoCtrl",
      ["GainRewardCtrl", "btn_sure"],
      ["CreateNewRoleCtrl", "btn_sure"],
      ["NpcTaskChatCtrl", "btn_next"],
      ["NpcTaskChatCtrl", "btn_chatNext"],
      ["NpcChatCtrl", "img_chatBg"],
      ["IndexLeftBarCtrl", "img_mainExperContainer"],
    );
    await this.click("ChapterInfoCtrl", "btn_challenge");
    await this.click("FormationMainCtrl", "btn_enter");
    await this.arrive("Rezirevaro");
  }

  /** Who still stands against the player, as ways from his hero: the nearest first. */
  async foes(): Promise<Way[]> {
    const { actors } = (await this.page.evaluate(() => inspect.world()))!;
    const hero = actors.find(({ kind }) => kind === "Hero")!.onMap;
    return actors
      .filter(({ kind, health }) => kind === "Monster" && health! > 0)
      .map(({ onMap }) => ({ x: onMap.x - hero.x, y: onMap.y - hero.y }))
      .sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y));
  }

  /** Goes to the nearest foe, jumps over what is in the way, and does beside him what is to be done. */
  async seekFoes(hands: Hands, isDone: (foes: Way[]) => Promise<boolean>, beside = async () => {}) {
    let before = Number.NaN;
    for (let foes = await this.foes(); !(await isDone(foes)); foes = await this.foes()) {
      const [way] = foes;
      if (Math.abs(way.x) < REACH && Math.abs(way.y) < REACH) {
        await hands.walk(0);
        await beside();
      } else {
        await hands.walk(Math.sign(way.x));
        if (way.x === before || way.y < -REACH) await hands.jump();
      }
      before = way.x;
      await this.page.waitForTimeout(120);
    }
    await hands.walk(0);
  }

  /** Types a command for developers. */
  command(text: string): Promise<unknown> {
    const type = `({ NetMgr }) => NetMgr.inst.rpc.player.execGMCmd(${JSON.stringify(text)})`;
    return this.page.evaluate(`import("/src/net/NetMgr.ts").then(${type})`);
  }

  /** For people who want to look at what the test saw. */
  async picture(name: string) {
    mkdirSync(PICTURES, { recursive: true });
    await this.page.screenshot({ path: join(PICTURES, `${name}.png`) });
  }
}

/** How a player leads his hero. */
export interface Hands {
  /** To the left (-1), to the right (1), or nowhere. */
  walk(way: number): Promise<void>;
  jump(): Promise<void>;
  strike(): Promise<void>;
}

export function byKeyboard({ keyboard }: Page): Hands {
  const press = (key: string) => keyboard.press(key, { delay: 30 });
  const keys = ["a", "", "d"];
  let held = "";
  return {
    async walk(way) {
      const key = keys[way + 1];
      if (key === held) return;
      if (held) await keyboard.up(held);
      if (key) await keyboard.down(key);
      held = key;
    },
    jump: () => press("k"),
    strike: () => press("j"),
  };
}

/** One thumb on the joystick, the other one swipes and taps. */
export async function byTouch(page: Page): Promise<Hands> {
  const { width, height } = page.viewportSize()!;
  const screen = await page.context().newCDPSession(page);
  const left = { x: width * 0.11, y: height * 0.78, id: 1 };
  const right = { x: width * 0.6, y: height * 0.6, id: 2 };
  let thumb: typeof left | undefined;
  const send = (type: "touchStart" | "touchMove" | "touchEnd", ...touchPoints: (typeof left)[]) =>
    screen.send("Input.dispatchTouchEvent", { type, touchPoints });
  const resting = () => (thumb ? [thumb] : []);
  return {
    async walk(way) {
      const next = way ? { ...left, x: left.x + way * 40 } : undefined;
      if (next?.x === thumb?.x) return;
      if (!next) await send("touchEnd", thumb!);
      else {
        if (!thumb) await send("touchStart", left);
        await send("touchMove", next);
      }
      thumb = next;
    },
    async jump() {
      await send("touchStart", ...resting(), right);
      const up = { ...right, y: right.y - 80 };
      await send("touchMove", ...resting(), up);
      await send("touchEnd", up);
    },
    async strike() {
      await send("touchStart", ...resting(), right);
      await send("touchEnd", right);
    },
  };
}

interface Visit {
  width?: number;
  height?: number;
  isPhone?: boolean;
  /** New players begin with the opening. */
  hasOpening?: boolean;
  /** Pages may run developer commands. */
  isDeveloper?: boolean;
}

/** Lets a process run ahead of this machine's clock, by as many milliseconds as the file says. */
const aheadBy = (file: string) =>
  `--import data:text/javascript,${encodeURIComponent(`
    import { readFileSync } from "node:fs";
    const { now } = Date;
    let ahead = 0;
    const read = () => (ahead = Number(readFileSync(${JSON.stringify(file)}, "utf8")));
    read();
    setInterval(read, 50).unref();
    Date.now = () => now() + ahead;`)}`;

/** Starts client and server as `npm start` does, with players of their own, and a browser. */
export async function openGame({ width = 1440, height = 720, isPhone, hasOpening, isDeveloper }: Visit = {}) {
  const folder = mkdtempSync(join(tmpdir(), "journeys-"));
  const clock = join(folder, "ahead");
  writeFileSync(clock, "0");
  const options = ["--folder", folder, "--login-port", "0", "--game-port", "0"];
  if (!hasOpening) options.push("--skip-opening");
  if (isDeveloper) options.push("--developer");
  const game = spawn(process.execPath, ["--import", "tsx", "scripts/start.ts", ...options], {
    env: { ...process.env, PORT: "0", NODE_OPTIONS: aheadBy(clock) },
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
  const phone = isPhone && { userAgent: PHONE, isMobile: true, hasTouch: true };
  /** Somebody before a device of his own. */
  const invite = async () => {
    const context = await browser.newContext({ viewport: { width, height }, ...phone });
    context.setDefaultTimeout(90_000);
    return new Visitor(await context.newPage(), address, isPhone);
  };
  return {
    visitor: await invite(),
    invite,
    /** The game goes on with the same time of the next day. */
    sleepOneDay: () => writeFileSync(clock, `${24 * 60 * 60 * 1000}`),
    close: async () => {
      await browser.close();
      const gone = once(game.removeAllListeners("exit"), "exit");
      game.kill();
      await gone;
      rmSync(folder, { recursive: true, force: true });
    },
  };
}
