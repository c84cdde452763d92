import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { join } from "node:path";

const FIRST_PID = 1001;

/** Accounts and players, as JSON files in one folder. */
export class Store {
  /** Player ids by account name. */
  private readonly accounts: Map<string, number>;
  /** When this world began. */
  readonly openTime: number;

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
    this.accounts = new Map(this.read<[string, number][]>("accounts") ?? []);
    const openTime = this.read<number>("openTime");
    this.openTime = openTime ?? Date.now();
    if (!openTime) this.write("openTime", JSON.stringify(this.openTime));
  }

  /** The player of an account, who is made when the account is new. */
  open(account: string): { pid: number; isNew: boolean } {
    const known = this.accounts.get(account);
    if (known) return { pid: known, isNew: false };
    const pid = FIRST_PID + this.accounts.size;
    // Written first: an account that is forgotten would leave its player to the next newcomer.
    this.write("accounts", JSON.stringify([...this.accounts, [account, pid]]));
    this.accounts.set(account, pid);
    return { pid, isNew: true };
  }

  readPlayer(pid: number): object | undefined {
    return this.read(`player-${pid}`);
  }

  writePlayer(pid: number, json: string) {
    this.write(`player-${pid}`, json);
  }

  /** Names are unique on a server. Gives a player one in place of the one before; false when somebody else has it. */
  takeName(name: string, pid: number): boolean {
    const names = { ...this.read<Record<number, string>>("names") };
    const holder = Object.keys(names).find((each) => names[Number(each)] === name);
    if (holder !== undefined && Number(holder) !== pid) return false;
    names[pid] = name;
    this.write("names", JSON.stringify(names));
    return true;
  }

  private read<T>(name: string): T | undefined {
    const path = join(this.folder, `${name}.json`);
    if (!existsSync(path)) return undefined;
    try {
      return JSON.parse(readFileSync(path, "utf8"));
    } catch (cause) {
      throw new Error(`Can't read ${path}`, { cause });
    }
  }

  /** A crash leaves either the old file or the new one. */
  private write(name: string, json: string) {
    const path = join(this.folder, `${name}.json`);
    writeFileSync(`${path}.new`, json);
    renameSync(`${path}.new`, path);
  }
}
