import type { Host, NativeClass, PickedFile } from "./Host.ts";

const device = (): Host["device"] => {
  const { userAgent, maxTouchPoints } = navigator;
  if (/android/i.test(userAgent)) return "android";
  // iPads present themselves as Macs, but Macs have no touch screen.
  return /iphone|ipad|ipod/i.test(userAgent) || (/macintosh/i.test(userAgent) && maxTouchPoints > 1)
    ? "ios"
    : "desktop";
};

/** Files lie below the game's own address, whatever page asks for them. */
const root = new URL(import.meta.env.BASE_URL, location.href);

/** The server has no such file, however often it is asked. */
class NoFile extends Error {}

async function fetched(path: string, priority?: RequestPriority): Promise<Response> {
  const response = await fetch(new URL(path, root), { priority }).catch((cause) => {
    throw new Error(`${path}: no connection`, { cause });
  });
  // A single-page server answers unknown paths with its page.
  const isPage = response.headers.get("content-type")?.startsWith("text/html") && !path.endsWith(".html");
  if (response.ok ? isPage : response.status === 404) throw new NoFile(`${path}: not found`);
  if (!response.ok) throw new Error(`${path}: ${response.status}`);
  return response;
}

/** Before a file is asked for once more. */
const PAUSE_MS = 500;

/** A line that fails for a moment shall cost nothing: many who ask for a file never do so again. */
export async function fetchAs<T>(
  path: string,
  read: (file: Response) => Promise<T>,
  priority?: RequestPriority,
): Promise<T> {
  const attempt = async () => read(await fetched(path, priority));
  return attempt().catch(async (error) => {
    if (error instanceof NoFile) throw error;
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    return attempt();
  });
}

export class BrowserHost implements Host {
  readonly device = device();
  private readonly parameters = new URLSearchParams(location.search);

  query(name: string) {
    return this.parameters.get(name) ?? undefined;
  }

  get width() {
    return document.documentElement.clientWidth;
  }
  get height() {
    return document.documentElement.clientHeight;
  }
  get orientation() {
    return this.width < this.height ? 0 : 90;
  }

  read(key: string) {
    return localStorage.getItem(key) ?? undefined;
  }
  write(key: string, text: string) {
    localStorage.setItem(key, text);
  }
  remove(key: string) {
    localStorage.removeItem(key);
  }

  fetchText(path: string) {
    return fetchAs(path, (file) => file.text());
  }
  fetchBytes(path: string) {
    return fetchAs(path, (file) => file.arrayBuffer());
  }
  /** Its bytes never pass through the game's own thread. */
  fetchPicture(path: string) {
    return fetchAs(path, async (file) => createImageBitmap(await file.blob()));
  }
  parseXml(text: string) {
    const document = new DOMParser().parseFromString(text, "application/xml");
    const fault = document.querySelector("parsererror");
    if (fault) throw new Error(`broken XML: ${fault.textContent}`);
    return document;
  }

  hideLoadPage() {
    (globalThis as any).hideLoadPage?.();
  }
  offerReload(text: string) {
    (globalThis as any).offerReload?.(text);
  }
  get isOnline() {
    return navigator.onLine;
  }
  restart() {
    location.reload();
  }
  alert(text: string) {
    window.alert(text);
  }
  openUrl(url: string) {
    window.open(url, "_blank", "noopener");
  }
  async copy(text: string) {
    await navigator.clipboard.writeText(text);
  }

  publish(name: string, value: unknown) {
    (globalThis as any)[name] = value;
  }
  nativeClass(name: string): NativeClass | undefined {
    return (globalThis as any).NativeShell?.createClass?.(name);
  }

  pickFiles(ending: string, many: boolean): Promise<PickedFile[]> {
    const field = Object.assign(document.createElement("input"), { type: "file", accept: ending, multiple: many });
    return new Promise((resolve) => {
      field.onchange = () => resolve([...(field.files ?? [])]);
      field.oncancel = () => resolve([]);
      field.click();
    });
  }
}
