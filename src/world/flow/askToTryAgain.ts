import { E } from "../../common/E.ts";
import { EventHandler } from "../../common/EventHandler.ts";
import { Evt } from "../../common/Evt.ts";

/** For players who are nowhere yet: either button leads on. */
export function askToTryAgain(enter: () => unknown) {
  const again = () => EventHandler.create(undefined, enter, true);
  E.event(Evt.UI_CONFIRM, undefined, ["进入世界失败，请重试", again(), "提示", "重试", again()]);
}
