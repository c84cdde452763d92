import { openGame } from "../e2e/openGame.ts";
import type { Measurement } from "./run.ts";

/** How long a player waits on his way into the game. Slower than the built game, which comes in few files. */
export default async function measure(): Promise<Measurement[]> {
  const { visitor, close } = await openGame();
  const timed = async (go: () => Promise<unknown>, member: [screen: string, node: string]) => {
    const start = performance.now();
    await go();
    await visitor.see(...member);
    return performance.now() - start;
  };
  try {
    const open = () => timed(() => visitor.visit("user=bench"), ["LoginAccountCtrl", "btn_login"]);
    await open();
    const login = await open();
    await visitor.click("LoginAccountCtrl", "btn_login");
    await visitor.see("LoginEnterCtrl", "btn_enterGame");
    const enter = await timed(() => visitor.click("LoginEnterCtrl", "btn_enterGame"), ["MainCtrl", "fullscreen"]);
    return [
      { name: "from opening the page to the login", value: login, unit: "ms" },
      { name: "from the click on enter to the root screen", value: enter, unit: "ms" },
    ];
  } finally {
    await close();
  }
}
