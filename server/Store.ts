import { createHash } from "node:crypto";
import {
  appendFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  truncateSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { isDeepStrictEqual } from "node:util";
import type { Player } from "../src/model/player/Player.ts";
import type { Shared } from "./people/People.ts";
import { soundPart } from "./people/People.ts";
import { applyChanges } from "./saves/changes.ts";
import { isRecord } from "./saves/json.ts";
import type { Change, PlayerFile } from "./saves/openSave.ts";
import { DamagedSave, openSave } from "./saves/openSave.ts";

const FIRST_PID = 1001;

const hashOf = (text: string) => createHash("sha1").update(text).digest("base64");

function parseFile(text: string, pid: number): PlayerFile {
  let file: PlayerFile;
  try {
    file = JSON.parse(text);
  } catch (error) {
    throw new DamagedSave((error as Error).message);
  }
  if (file?.pid !== pid) throw new DamagedSave(`it is the file of player ${file?.pid}`);
  return file;
}

/** What is still to be written at the end of a player's journal. */
interface Entry {
  readonly pid: number;
  /** Of the file that the journal goes on from. */
  readonly hash: string;
  /** The journal's length before, in bytes. */
  readonly size: number;
  readonly text: string;
}

const isPidList = (value: unknown): value is [string, number][] =>
  Array.isArray(value) && value.every((entry) => typeof entry?.[0] === "string" && Number.isSafeInteger(entry[1]));

const isShared = (value: unknown): value is Partial<Shared> & { entries?: Entry[] } => {
  if (!isRecord(value)) return false;
  const { cards = {}, guilds = {}, bosses = {}, worldTalk = [], entries = [] } = value;
  return [cards, guilds, bosses].every(isRecord) && [worldTalk, entries].every(Array.isArray);
};

/** A moment that lies ahead was kept by a clock that ran ahead. */
const isPast = (time: unknown): time is number => Number.isSafeInteger(time) && (time as number) <= Date.now();

/**
 * Accounts and players, as JSON files in one folder.
 *
 * The players' files are the truth; the lists of accounts and names can be made from them. A journal beside a player's
 * file holds what has changed since that was written.
 *
 * What they share has such a journal, too. What one call changes for several players comes to the disk at once, as part of
 * that. From there it goes on into their own journals, after a crash when the next server starts.
 */
export class Store {
  /** Player ids by account name. */
  private readonly accounts: Map<string, number>;
  /** Player ids by player's name. */
  private readonly names: Map<string, number>;
  /** When this world began. */
  readonly openTime: number;
  /** By player, of the file that his journal goes on from. */
  private readonly hashes = new Map<number, string>();
  /** What the journal of all that players share may still take before the whole is written again, in characters. */
  private room = 0;
  /** By player, while changes are gathered. */
  private gathered?: Map<number, Entry>;

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
    for (const entry of this.readShared().entries ?? []) this.makeUpFor(entry);
    const accounts = this.readList("accounts", isPidList);
    const names = this.readList("names", isPidList);
    const openTime = this.readList("openTime", isPast);
    const known = accounts && names && openTime ? [] : this.readAll();
    this.accounts = new Map(accounts ?? known.flatMap(({ account, pid }) => (account ? [[account, pid]] : [])));
    this.names = new Map(names ?? known.flatMap(({ name, pid }) => (name ? [[name, pid]] : [])));
    this.openTime = openTime ?? Math.min(Date.now(), ...known.map(({ createTime }) => createTime || Infinity));
    if (!accounts) this.write("accounts", JSON.stringify([...this.accounts]));
    if (!names) this.write("names", JSON.stringify([...this.names]));
    if (!openTime) this.write("openTime", JSON.stringify(this.openTime));
  }

  /** The player of an account, who is made when the account is new. */
  open(account: string): { pid: number; isNew: boolean } {
    const known = this.accounts.get(account);
    if (known) return { pid: known, isNew: false };
    // No number comes twice, whichever list or file has been lost.
    const pid = Math.max(FIRST_PID - 1, ...this.accounts.values(), ...this.pidsOfFiles(/^player-(\d+)\./)) + 1;
    // Written first: an account that is forgotten would leave its player without a way in.
    this.write("accounts", JSON.stringify([...this.accounts, [account, pid]]));
    this.accounts.set(account, pid);
    return { pid, isNew: true };
  }

  accountOf(pid: number): string {
    return [...this.accounts].find(([, each]) => each === pid)?.[0] ?? "";
  }

  /** A player as his file and its journal tell. */
  readPlayer(pid: number): PlayerFile | undefined {
    return existsSync(this.pathOf(`player-${pid}`)) ? this.openPlayer(pid) : undefined;
  }

  /** A file that is damaged goes where nothing overwrites it, once its player has come and can be told. */
  setPlayerAside(pid: number, error: DamagedSave) {
    this.setAside(`player-${pid}`, error);
  }

  private openPlayer(pid: number): PlayerFile {
    const text = readFileSync(this.pathOf(`player-${pid}`), "utf8");
    const file = parseFile(text, pid);
    const hash = hashOf(text);
    const { changes, isSound } = this.readJournal(pid, hash);
    const save = openSave(file, changes);
    if (save.version === file.version && isSound) this.hashes.set(pid, hash);
    else this.renewFile(pid, save);
    return save;
  }

  /** A journal can't go on from a file of an older form, nor after a line that was cut off. */
  private renewFile(pid: number, save: PlayerFile) {
    this.hashes.delete(pid);
    try {
      this.writePlayer(pid, JSON.stringify(save));
    } catch (error) {
      console.error(`player ${pid}: the file keeps its old form:`, error);
    }
  }

  writePlayer(pid: number, json: string) {
    this.write(`player-${pid}`, json);
    this.hashes.set(pid, hashOf(json));
    rmSync(this.journalOf(pid), { force: true });
  }

  /** Keeps a change until the whole file is written again. Before there is a file nothing can go on from it. */
  append(pid: number, change: Change) {
    const hash = this.hashes.get(pid);
    if (!hash) return;
    const before = this.gathered?.get(pid);
    const size = before?.size ?? statSync(this.journalOf(pid), { throwIfNoEntry: false })?.size ?? 0;
    const text = `${before?.text ?? (size === 0 ? `${hash}\n` : "")}${JSON.stringify(change)}\n`;
    if (this.gathered) this.gathered.set(pid, { pid, hash, size, text });
    else appendFileSync(this.journalOf(pid), text);
  }

  /** From now on changes wait for `release`. */
  gather() {
    this.gathered = new Map();
  }

  /** Whether the changes that wait are of several players. */
  get isForSeveral(): boolean {
    return (this.gathered?.size ?? 0) > 1;
  }

  release() {
    const entries = this.gathered?.values() ?? [];
    this.gathered = undefined;
    for (const { pid, text } of entries) {
      try {
        appendFileSync(this.journalOf(pid), text);
      } catch (error) {
        console.error(`player ${pid}: a change isn't kept:`, error);
      }
    }
  }

  /** The server was killed before an entry was in its journal, or while it was written there. A full disk stops nobody. */
  private makeUpFor(entry: Entry) {
    try {
      const { pid, hash, size, text } = entry;
      const path = this.pathOf(`player-${pid}`);
      if (!existsSync(path) || hashOf(readFileSync(path, "utf8")) !== hash) return;
      const journal = existsSync(this.journalOf(pid)) ? readFileSync(this.journalOf(pid)) : Buffer.alloc(0);
      const isThere = journal.subarray(size).toString().startsWith(text);
      if (journal.length < size || isThere) return;
      // What is there already isn't written again: it would be lost if it couldn't be.
      if (journal.length > size) truncateSync(this.journalOf(pid), size);
      appendFileSync(this.journalOf(pid), text);
    } catch (error) {
      console.error("A change that several players share isn't kept:", error);
    }
  }

  /** Names are unique on a server. Gives a player one in place of the one before; false when somebody else has it. */
  takeName(name: string, pid: number): boolean {
    const holder = this.names.get(name);
    if (holder !== undefined) return holder === pid;
    const names = [...this.names].filter(([, each]) => each !== pid);
    this.write("names", JSON.stringify([...names, [name, pid]]));
    for (const [old, each] of this.names) if (each === pid) this.names.delete(old);
    this.names.set(name, pid);
    return true;
  }

  /** What the players share. If some of it doesn't fit, a copy of all is set aside. */
  readPeople(): Partial<Shared> {
    const { entries: _, ...known } = this.readShared();
    const shared = soundPart(known);
    if (!isDeepStrictEqual({ ...shared, ...known }, shared)) {
      const aside = `people.damaged-${Date.now()}`;
      console.error(`Some of what the players share doesn't fit. All of it lies in ${aside}.json now`);
      try {
        this.write(aside, JSON.stringify(known));
        this.write("people", JSON.stringify(shared));
      } catch (error) {
        console.error("It can't be set aside yet:", error);
      }
    }
    return shared;
  }

  /** Together with the changes that wait. The first time since the server's start, the whole is written. */
  writePeople(all: Shared, changes: object) {
    const entries = [...(this.gathered?.values() ?? [])];
    const line = `\n${JSON.stringify({ ...changes, entries })}`;
    this.room -= line.length;
    if (this.room >= 0) return appendFileSync(this.sharedJournal, line);
    const json = JSON.stringify({ entries, ...all });
    this.write("people", json);
    writeFileSync(this.sharedJournal, hashOf(json));
    this.room = json.length;
  }

  /** A line that was cut off or is damaged costs only what it told. */
  private readShared(): Partial<Shared> & { entries?: Entry[] } {
    const known = this.readList("people", isShared);
    if (!known || !existsSync(this.sharedJournal)) return known ?? {};
    const [hash, ...lines] = readFileSync(this.sharedJournal, "utf8").split("\n");
    if (hash !== hashOf(readFileSync(this.pathOf("people"), "utf8"))) return known;
    for (const line of lines) {
      try {
        const changes: unknown = JSON.parse(line);
        if (!isShared(changes)) throw new Error("it holds something else");
        applyChanges(known, changes);
      } catch (error) {
        console.error("A change of what the players share can't be read:", error);
      }
    }
    return known;
  }

  private readonly pathOf = (name: string) => join(this.folder, `${name}.json`);
  private get sharedJournal() {
    return join(this.folder, "people.journal");
  }
  private readonly journalOf = (pid: number) => join(this.folder, `player-${pid}.journal`);

  private pidsOfFiles(pattern: RegExp): number[] {
    return readdirSync(this.folder).flatMap((file) => {
      const pid = pattern.exec(file)?.[1];
      return pid ? Number(pid) : [];
    });
  }

  /**
   * A journal that belongs to an older file has nothing new. A disk that was full may have cut off a line; what follows it
   * can't be trusted, but all before it counts.
   */
  private readJournal(pid: number, fileHash: string): { changes: Change[]; isSound: boolean } {
    const path = this.journalOf(pid);
    const waiting = this.gathered?.get(pid)?.text ?? "";
    const text = (existsSync(path) ? readFileSync(path, "utf8") : "") + waiting;
    const [hash, ...lines] = text.split("\n");
    const changes: Change[] = [];
    if (hash !== fileHash) return { changes, isSound: text === "" };
    const rest = lines.pop();
    try {
      for (const line of lines) changes.push(JSON.parse(line));
    } catch {
      console.error(`player ${pid}: only ${changes.length} of ${lines.length} latest changes can be read`);
    }
    return { changes, isSound: rest === "" && changes.length === lines.length };
  }

  /** Whom the players' files tell of. */
  private readAll() {
    return this.pidsOfFiles(/^player-(\d+)\.json$/).flatMap((pid) => {
      try {
        const { name = "", createTime = 0, desk } = this.openPlayer(pid) as PlayerFile & Partial<Player>;
        return { pid, name, createTime, account: desk?.account ?? "" };
      } catch {
        return [];
      }
    });
  }

  private readList<T>(name: string, isValid: (value: unknown) => value is T): T | undefined {
    if (!existsSync(this.pathOf(name))) return undefined;
    try {
      const value: unknown = JSON.parse(readFileSync(this.pathOf(name), "utf8"));
      if (isValid(value)) return value;
      throw new Error("it holds something else");
    } catch (error) {
      this.setAside(name, error);
      return undefined;
    }
  }

  private setAside(name: string, error: unknown) {
    const aside = `${name}.damaged-${Date.now()}`;
    renameSync(this.pathOf(name), join(this.folder, aside));
    console.error(`${name}.json can't be read (${(error as Error).message}) and lies in ${aside} now`);
  }

  /** A crash leaves either the old file or the new one. */
  private write(name: string, json: string) {
    const path = this.pathOf(name);
    writeFileSync(`${path}.new`, json);
    renameSync(`${path}.new`, path);
  }
}
