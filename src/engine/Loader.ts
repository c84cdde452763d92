import { clock } from "./Clock.ts";
import { host } from "./Host.ts";

/** Turns the file at `path` into what the game works with. */
export interface Reader<T = any> {
  read(path: string): Promise<T>;
  /** Gives back what the value holds outside the heap. */
  free?(value: T): void;
}

export interface LoadItem {
  url: string;
  /** Names a reader where the path's ending doesn't. */
  type?: string;
  group?: string;
}

export interface LoadOptions {
  type?: string;
  /** Whoever releases the group lets go of everything loaded for it. */
  group?: string;
  /** Holds the file, in place of a group, until the request is cancelled: for those who show it. */
  untilCancelled?: boolean;
  /** Share of the list that is done, 0 to 1. */
  progress?: (share: number) => void;
}

/** Somebody's wish for one or more files. Cancelling it ends it for him alone. It may be cancelled more than once. */
export interface LoadRequest {
  cancel(): void;
}

interface Entry {
  value: unknown;
  reader: Reader;
  /** A file that nothing of these holds any more is freed after a while. */
  groups: Set<string>;
  /** How many show it. */
  uses: number;
  /** Loaded without a group, so kept until released by path. */
  kept: boolean;
  /** The file that brought this one along; they are held and freed together. */
  partOf?: string;
}

type Answer = (value: unknown) => void;

const done: LoadRequest = { cancel() {} };

/** A file that nobody needs any more waits this long, since screens are often opened again soon. */
const IDLE_MS = 60_000;

/** Holds an atlas while those who asked for a picture in it are told. */
const FINDING = "(finding a picture)";

/** Where a sound, picture or data file of a path comes from, and who still needs it. */
class Loader {
  private readonly readers = new Map<string, Reader>();
  private readonly held = new Map<string, Entry>();
  private readonly pending = new Map<string, Set<Answer>>();
  /** Files that nobody holds, with the time since when. The oldest come first. */
  private readonly idle = new Map<string, number>();
  private readonly reported = new Set<string>();

  /** Path to the name of the file to fetch, for files that change between versions. */
  versions: Record<string, string> = {};
  /** Picture to the atlas that contains it. */
  atlases: Record<string, string> = {};

  addReader(ending: string, reader: Reader) {
    this.readers.set(ending, reader);
  }

  /** Whether any file is on its way. */
  get isBusy(): boolean {
    return this.pending.size > 0;
  }

  get<T = any>(path: string): T | undefined {
    return this.idle.has(path) ? undefined : (this.held.get(path)?.value as T | undefined);
  }

  /** The address to fetch a path from. */
  address(path: string): string {
    return Object.hasOwn(this.versions, path) ? this.versions[path] : path;
  }

  /**
   * Answers once: with the value, or with nothing if the file can't be had. What is held comes back inside the call.
   */
  load<T = any>(path: string, answer?: (value: T | undefined) => void, options: LoadOptions = {}): LoadRequest {
    const entry = this.held.get(path);
    if (entry || !path) {
      if (entry) this.hold(path, options);
      answer?.(entry?.value as T | undefined);
      return entry && options.untilCancelled ? new Use(path) : done;
    }
    let live = true;
    let use: Use | undefined;
    const heard: Answer = (value) => {
      if (!live) return;
      live = false;
      if (this.held.has(path)) {
        this.hold(path, options);
        if (options.untilCancelled) use = new Use(path);
      }
      answer?.(value as T | undefined);
    };
    const waiting = this.pending.get(path);
    if (waiting) waiting.add(heard);
    else {
      this.pending.set(path, new Set([heard]));
      this.fetch(path, options.type);
    }
    return {
      cancel: () => {
        live = false;
        this.pending.get(path)?.delete(heard);
        use?.cancel();
      },
    };
  }

  /** Answers once, never inside the call: true when every file is there. */
  loadAll(
    items: readonly (string | LoadItem)[],
    answer?: (ok: boolean) => void,
    options: LoadOptions = {},
  ): LoadRequest {
    let live = true;
    let left = items.length;
    let ok = true;
    const requests: LoadRequest[] = [];
    const finish = () => {
      if (live) answer?.(ok);
      live = false;
    };
    const arrived = (value: unknown) => {
      if (value === undefined) ok = false;
      left--;
      if (live) options.progress?.(1 - left / items.length);
      if (left === 0) queueMicrotask(finish);
    };
    if (left === 0) queueMicrotask(finish);
    for (const item of items) {
      const { url, type, group } = typeof item === "string" ? ({ url: item } as LoadItem) : item;
      requests.push(this.load(url, arrived, { type: type ?? options.type, group: group ?? options.group }));
    }
    return {
      cancel() {
        live = false;
        for (const request of requests) request.cancel();
      },
    };
  }

  /** Puts a value in place of a file: something built rather than fetched, or a part of the file `partOf`. */
  put(path: string, value: unknown, partOf?: string) {
    this.held.set(path, { value, reader: { read: async () => value }, groups: new Set(), uses: 0, kept: true, partOf });
  }

  /** Lets go of one file, whoever loaded it. Nodes that still show it keep it. */
  release(path: string) {
    const entry = this.held.get(path);
    if (!entry) return;
    this.held.delete(path);
    this.idle.delete(path);
    entry.reader.free?.(entry.value);
  }

  releaseGroup(group: string) {
    for (const path of [...this.held.keys()]) this.unhold(path, group);
  }

  /** One who showed the file does so no more. */
  endUse(path: string) {
    const whole = this.wholeOf(path);
    const entry = this.held.get(whole);
    // Somebody may have released it by force, and it was loaded anew.
    if (!entry || entry.uses === 0) return;
    entry.uses--;
    this.restIfFree(whole, entry);
  }

  /** The path of the file that a part came with, or the path itself. */
  private wholeOf(path: string): string {
    const partOf = this.held.get(path)?.partOf;
    return partOf !== undefined && this.held.has(partOf) ? partOf : path;
  }

  private hold(path: string, { group, untilCancelled }: LoadOptions) {
    const whole = this.wholeOf(path);
    const entry = this.held.get(whole)!;
    if (untilCancelled) entry.uses++;
    else if (group === undefined) entry.kept = true;
    else entry.groups.add(group);
    this.idle.delete(whole);
  }

  private unhold(path: string, group: string) {
    const entry = this.held.get(path);
    if (entry?.groups.delete(group)) this.restIfFree(path, entry);
  }

  private restIfFree(path: string, { groups, uses, kept }: Entry) {
    if (groups.size > 0 || uses > 0 || kept) return;
    this.idle.set(path, clock.realTime);
    for (const [oldest, since] of this.idle) {
      if (clock.realTime - since < IDLE_MS) return;
      this.release(oldest);
    }
  }

  private async fetch(path: string, type?: string) {
    const atlas = Object.hasOwn(this.atlases, path) ? this.atlases[path] : undefined;
    let value: unknown;
    try {
      if (atlas) value = await this.fromAtlas(path, atlas);
      else {
        const ending = type ?? path.slice(path.lastIndexOf(".") + 1).toLowerCase();
        const reader = this.readers.get(ending);
        if (!reader) throw new Error(`${path}: no reader for "${ending}"`);
        value = await reader.read(path);
        if (!this.isWanted(path)) reader.free?.(value);
        else if (value !== undefined && !this.held.has(path)) {
          this.held.set(path, { value, reader, groups: new Set(), uses: 0, kept: false });
        }
      }
    } catch (error) {
      this.report(path, error);
    }
    const waiting = this.pending.get(path) ?? new Set<Answer>();
    this.pending.delete(path);
    for (const answer of waiting) {
      try {
        answer(value);
      } catch (error) {
        console.error(error);
      }
    }
    if (atlas) this.unhold(atlas, FINDING);
  }

  private isWanted(path: string): boolean {
    return (this.pending.get(path)?.size ?? 0) > 0;
  }

  private fromAtlas(path: string, atlas: string): Promise<unknown> {
    return new Promise((resolve, reject) =>
      this.load(atlas, () => (this.held.has(path) ? resolve(this.get(path)) : reject(new Error(`not in ${atlas}`))), {
        group: FINDING,
      }),
    );
  }

  /** One line for each file that can't be had. */
  private report(path: string, error: unknown) {
    if (this.reported.has(path)) return;
    this.reported.add(path);
    console.warn(`Can't load ${path}:`, error instanceof Error ? error.message : error);
  }
}

export const loader = new Loader();

/** Holds a file for one who shows it. */
class Use implements LoadRequest {
  private live = true;

  constructor(private readonly path: string) {}

  cancel() {
    if (!this.live) return;
    this.live = false;
    loader.endUse(this.path);
  }
}

const text: Reader<string> = { read: (path) => host.fetchText(loader.address(path)) };
const json: Reader = { read: async (path) => JSON.parse(await text.read(path)) };
const bytes: Reader<ArrayBuffer> = { read: (path) => host.fetchBytes(loader.address(path)) };
const xml: Reader<Document> = { read: async (path) => host.parseXml(await text.read(path)) };

for (const [endings, reader] of [
  ["text txt", text],
  ["json meta part", json],
  ["bytes buffer bin", bytes],
  ["xml opml", xml],
] as const) {
  for (const ending of endings.split(" ")) loader.addReader(ending, reader);
}
