/*
 * Answers the game's requests from memory and a folder, so that it runs under Node without a page.
 * Files are looked up in `files` first and then on disk, and pictures take the same path as bytes.
 * Alerts and restarts are only recorded, for tests to read. Pictures still loading are kept in a
 * set that all instances share, and `endPictures` waits for it.
 */
import { readFile } from "node:fs/promises";
import { loadImage } from "@napi-rs/canvas";
import { DOMParser } from "@xmldom/xmldom";
import type { Host } from "./Host.ts";

const coming = new Set<Promise<unknown>>();
let isOver = false;

/** A thread that ends while a picture is decoded would speak of a memory leak. */
export async function endPictures() {
  // Set before the wait: a picture that joined later would not be among those waited for.
  isOver = true;
  await Promise.allSettled(coming);
}

/** The game's surroundings under Node: files from a folder, everything else in memory and open to tests. */
export class HeadlessHost implements Host {
  device: Host["device"] = "desktop";
  width = 1440;
  height = 720;
  orientation = 90;
  parameters: Record<string, string> = {};
  readonly storage = new Map<string, string>();
  /** Files that tests put in place of those on disk. */
  readonly files = new Map<string, string | ArrayBuffer>();
  readonly alerts: string[] = [];
  readonly globals: Record<string, unknown> = {};
  restarts = 0;
  isOnline = true;

  constructor(private readonly folder = "public") {}

  query(name: string) {
    // Only own entries count, so a name like "toString" gives undefined and not an inherited
    // method.
    return Object.hasOwn(this.parameters, name) ? this.parameters[name] : undefined;
  }

  read(key: string) {
    return this.storage.get(key);
  }
  write(key: string, text: string) {
    this.storage.set(key, text);
  }
  remove(key: string) {
    this.storage.delete(key);
  }

  async fetchText(path: string) {
    const file = this.files.get(path);
    if (typeof file === "string") return file;
    return new TextDecoder().decode(file ?? (await this.fetchBytes(path)));
  }
  async fetchBytes(path: string) {
    const file = this.files.get(path);
    // A text put in place of a file is encoded as UTF-8, so it can be read as bytes too.
    if (typeof file === "string") return new TextEncoder().encode(file).buffer as ArrayBuffer;
    if (file) return file;
    const { buffer, byteOffset, byteLength } = await readFile(`${this.folder}/${path}`);
    // Node may hand out a view into a larger shared buffer, so just the file's own part is copied.
    return buffer.slice(byteOffset, byteOffset + byteLength) as ArrayBuffer;
  }
  fetchPicture(path: string) {
    // Stays pending for ever: after the end nothing new is decoded, and the caller sees neither a
    // result nor an error.
    if (isOver) return new Promise<never>(() => {});
    const picture = this.fetchBytes(path).then((bytes) => loadImage(Buffer.from(bytes)));
    coming.add(picture);
    const end = () => coming.delete(picture);
    // Given for both outcomes, so a failed picture leaves the set too and this branch raises no
    // unhandled rejection. The caller still gets the failure from `picture`.
    picture.then(end, end);
    return picture as unknown as Promise<ImageBitmap>;
  }
  parseXml(text: string) {
    return new DOMParser().parseFromString(text, "application/xml") as unknown as Document;
  }

  hideLoadPage() {}
  offerReload(text: string) {
    this.alert(text);
  }
  restart() {
    this.restarts++;
  }
  alert(text: string) {
    this.alerts.push(text);
  }
  openUrl() {}
  async copy() {}
  publish(name: string, value: unknown) {
    this.globals[name] = value;
  }
  nativeClass() {
    return undefined;
  }
  async pickFiles() {
    return [];
  }
}
