import { host } from "../engine/Host.ts";
import { loadScenePack } from "../engine/scene/scenePack.ts";

/**
 * Tools that can take the place of the game, by the page's parameter `tool`. Each runs until the page is closed, and is
 * loaded only when it is asked for.
 */
const tools: Record<string, () => Promise<new () => object>> = {
  sk: async () => (await import("./skeleton/SKViewer.ts")).SKViewer,
  home: async () => (await import("./home/HomeViewer.ts")).HomeViewer,
  story: async () => (await import("./story/EditAnimationView.ts")).EditAnimationView,
};

/** Whether the page's address asked for a tool, which then owns the client. */
export async function enterInGameTool(): Promise<boolean> {
  if (host.query("test_battle") === "true") {
    await loadScenePack();
    new (await import("./deco/GamePlayDemo.ts")).GamePlayDemo();
    return true;
  }
  const name = host.query("tool");
  if (!name || !Object.hasOwn(tools, name)) return false;
  const [Tool] = await Promise.all([tools[name](), loadScenePack()]);
  new Tool();
  return true;
}
