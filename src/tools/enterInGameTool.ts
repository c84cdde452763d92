import { host } from "../engine/Host.ts";
import { SKViewer } from "./skeleton/SKViewer.ts";

/** Tools that can take the place of the game, by the page's parameter `tool`. Each runs until the page is closed. */
const tools: Record<string, new () => object> = { sk: SKViewer };

/** Whether the page's address asked for a tool, which then owns the client. */
export function enterInGameTool(): boolean {
  const name = host.query("tool");
  if (!name || !Object.hasOwn(tools, name)) return false;
  new tools[name]();
  return true;
}
