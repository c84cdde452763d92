/** Everything the game asks of the place it runs in. The browser has one form, tests and tools under Node another. */
export interface Host {
  /** A parameter of the page's address. */
  query(name: string): string | undefined;
  readonly device: "android" | "ios" | "desktop";
  /** Client area in pixels. */
  readonly width: number;
  readonly height: number;
  /** 0 or 180 in portrait, 90 or 270 in landscape. */
  readonly orientation: number;

  /** Text that outlives the page. Reading gives nothing for an unknown key; both may throw when storage is barred. */
  read(key: string): string | undefined;
  write(key: string, text: string): void;
  remove(key: string): void;

  /** The file at a path of the served folder. Rejects with an error that names the path. */
  fetchText(path: string): Promise<string>;
  fetchBytes(path: string): Promise<ArrayBuffer>;
  /** A picture as the renderer takes it, with its `width` and `height`. */
  fetchPicture(path: string): Promise<ImageBitmap>;
  parseXml(text: string): Document;

  /** Takes away what the page shows until the game has something to show itself. */
  hideLoadPage(): void;
  /** Puts a button on the page's own loading screen, for when the game can't draw one. */
  offerReload(text: string): void;
  /** Whether there is a line to any server at all. */
  readonly isOnline: boolean;
  /** Starts the whole client anew. */
  restart(): void;
  /** Shows a text that can't be overlooked. */
  alert(text: string): void;
  /** Opens a page outside the game. */
  openUrl(url: string): void;
  /** Puts a text on the clipboard. Fails where the browser doesn't allow it. */
  copy(text: string): Promise<void>;

  /** Makes a value reachable under a global name, for the native shell and for debugging. */
  publish(name: string, value: unknown): void;
  /** A class that the phone app offers, absent in a browser. */
  nativeClass(name: string): NativeClass | undefined;

  /** Lets the player pick local files. Empty when he changes his mind. */
  pickFiles(ending: string, many: boolean): Promise<PickedFile[]>;
}

export interface NativeClass {
  callWithBack(callback: (answer: unknown) => void, method: string, ...args: unknown[]): void;
  call(method: string, ...args: unknown[]): unknown;
}

export interface PickedFile {
  name: string;
  text(): Promise<string>;
}

export let host: Host;

export function setHost(next: Host) {
  host = next;
}
