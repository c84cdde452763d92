import { host } from "../engine/Host.ts";

type Root = Record<string, any>;

const isRoot = (value: unknown): value is Root => typeof value === "object" && value !== null && !Array.isArray(value);

/**
 * Small values that outlive the game on this device, by `LocalStorageKey`.
 *
 * Before login each lies under its own key, for everybody. After it all lie in one object of the player: what is read is
 * then the stored value itself, and a change to it is saved with the next write.
 */
export class LocalStorageMgr {
  static readonly inst = new LocalStorageMgr();

  private readonly _prxStr = "ZMPA";
  private _storageRootKey?: string;
  private _storageRootValue: Root = {};
  /** What the device wouldn't take. It lasts until the game ends. */
  private readonly unsaved = new Map<string, string>();

  /** Player id and account. From here on everything belongs to him. */
  set storageRootKey(key: string) {
    this._storageRootKey = key;
    const stored = this.parse(key);
    this._storageRootValue = isRoot(stored) ? stored : {};
    if (!isRoot(stored)) this.saveRoot();
  }

  getJSON<T = any>(key: string): T | undefined {
    return this._storageRootKey === undefined ? this.parse(key) : this.member(key);
  }

  setJSON(key: string, value: unknown) {
    if (this._storageRootKey === undefined) this.write(key, JSON.stringify(value ?? null));
    else this.setMember(key, value);
  }

  getItem(key: string): string | undefined {
    return this._storageRootKey === undefined ? this.read(key) : this.member(key);
  }

  setItem(key: string, text: string) {
    if (this._storageRootKey === undefined) this.write(key, text);
    else this.setMember(key, text);
  }

  removeItem(key: string) {
    if (this._storageRootKey === undefined) return this.forget(key);
    delete this._storageRootValue[key];
    this.saveRoot();
  }

  /** Forgets who has logged in, but not what is stored. */
  reset() {
    this._storageRootKey = undefined;
    this._storageRootValue = {};
    this.unsaved.clear();
  }

  private member(key: string) {
    return Object.hasOwn(this._storageRootValue, key) ? this._storageRootValue[key] : undefined;
  }

  private setMember(key: string, value: unknown) {
    this._storageRootValue[key] = value;
    this.saveRoot();
  }

  private saveRoot() {
    this.write(this._storageRootKey!, JSON.stringify(this._storageRootValue));
  }

  /** What can't be read counts as never stored. */
  private parse(key: string) {
    const text = this.read(key);
    if (text === undefined) return undefined;
    try {
      return JSON.parse(text) ?? undefined;
    } catch (error) {
      console.warn(`Stored value ${key} is broken:`, error);
      return undefined;
    }
  }

  private read(key: string): string | undefined {
    const name = this._prxStr + key;
    if (this.unsaved.has(name)) return this.unsaved.get(name);
    try {
      return host.read(name);
    } catch (error) {
      console.warn(`Can't read ${key} from this device:`, error);
      return undefined;
    }
  }

  private forget(key: string) {
    const name = this._prxStr + key;
    this.unsaved.delete(name);
    try {
      host.remove(name);
    } catch (error) {
      console.warn(`Can't remove ${key} from this device:`, error);
    }
  }

  private write(key: string, text: string) {
    const name = this._prxStr + key;
    try {
      host.write(name, text);
      this.unsaved.delete(name);
    } catch (error) {
      this.unsaved.set(name, text);
      console.warn(`Can't store ${key} on this device:`, error);
    }
  }
}
