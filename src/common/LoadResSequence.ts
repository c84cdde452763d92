import type { LoadItem } from "../engine/Loader.ts";
import type { Listen } from "./EventHandler.ts";
import { EventHandler } from "./EventHandler.ts";
import { load } from "./loadRes.ts";
import { isArray, isString } from "./StringUtil.ts";

export interface SequenceEntry {
  urls: string | LoadItem[];
  /** Is given what has been loaded. */
  handler: EventHandler;
}

/** Loads files strictly one after the other and stops at the first that can't be had. */
export class LoadResSequence {
  private readonly _loadInfoSqeuence: SequenceEntry[] = [];
  private _loadIndex = 0;
  private _loadComplete?: EventHandler;
  private _loadError?: EventHandler;

  addLoadOnce<Owner extends object>(url: string, caller: Owner | undefined, method: Listen<Owner>, type?: string) {
    this._loadInfoSqeuence.push({ urls: [{ url, type }], handler: EventHandler.create(caller, method, true) });
  }

  /** Whether the entry can be loaded and has been added. */
  addInfo(info: SequenceEntry | undefined): boolean {
    const fault = this.faultOf(info);
    if (fault) console.warn(`ResourceMgr checkInfo error ${fault} invalid`);
    else this._loadInfoSqeuence.push(info!);
    return !fault;
  }

  /** `errHandler` is given a text and the index of the entry that failed. */
  load(completeHandler?: EventHandler, errHandler?: EventHandler) {
    if (this._loadInfoSqeuence.length === 0) {
      console.warn("ResourceMgr load error infoSqeuence invalid");
      return;
    }
    this._loadComplete = completeHandler;
    this._loadError = errHandler;
    this._loadIndex = 0;
    this.loadNext();
  }

  private faultOf(info: SequenceEntry | undefined) {
    if (!info) return "info";
    if (!isString(info.urls) && !isArray(info.urls)) return "info.urls";
    return info.handler ? undefined : "info.handler";
  }

  private loadNext() {
    load(this._loadInfoSqeuence[this._loadIndex].urls, this, this.onLoaded);
  }

  private onLoaded(value: unknown) {
    if (!value) return this.finish(this._loadError, ["ResourceMgr error load error", this._loadIndex]);
    this._loadInfoSqeuence[this._loadIndex].handler.runWith(this, [value]);
    this._loadIndex++;
    if (this._loadIndex < this._loadInfoSqeuence.length) this.loadNext();
    else this.finish(this._loadComplete);
  }

  private finish(handler?: EventHandler, args?: unknown[]) {
    this._loadComplete = this._loadError = undefined;
    handler?.runWith(this, args);
  }
}
