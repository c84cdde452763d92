import { DB } from "../config/DB.ts";
import { Button } from "../engine/controls/Button.ts";
import { host } from "../engine/Host.ts";
import { E } from "../game/common/E.ts";
import { EventHandler } from "../game/common/EventHandler.ts";
import { Evt } from "../game/common/Evt.ts";
import { GG } from "../game/common/GameGlobal.ts";
import { RV } from "../game/common/RV.ts";
import { SoundMgr } from "../game/common/SoundMgr.ts";
import { showFailure } from "./FailureNotice.ts";
import { prepare, wakeAll } from "./prepare.ts";
import { afterLogin, atStart, duringTables, withTables } from "./steps.ts";

/** What the start asks of a connection to the game server. */
export interface GameSession {
  ws: { onmessage: ((frame: { data: any }) => void) | null; close(): void };
  /** Done when everything in the frame has been done. */
  onRecvMsg(text: string): Promise<unknown>;
  onConnClosed(code: number, reason: string): void;
}

let session: GameSession | undefined;

/** Presses close the open information panel, except those of buttons in its own layer. */
function closePanel(button: Button) {
  if (button.zIndex !== GG.Setting?.UN_CLOSETIP_BTN_ZORDER) E.event(Evt.UI_TIP_SHOW, button, [button]);
}

/** Brings the services into being: at the start, after login, and when the tables can be read. */
export const GameInit = {
  init() {
    Button.onPress = closePanel;
    wakeAll(atStart);
    SoundMgr.ins.table = () => DB.SoundJson;
  },

  /** For the login screens, once the player exists. The tables are ready with `DATA_JSON_READY`. */
  async start() {
    try {
      const [services, screens, last] = await Promise.all([afterLogin, duringTables, withTables].map(prepare));
      E.once(Evt.DATA_JSON_READY, GameInit, () => {
        console.log("Json Res laded");
        last();
      });
      services();
      RV.DB.LoadJson(showFailure);
      screens();
    } catch (error) {
      showFailure(error);
    }
  },

  /** For the login screens, as soon as the game server has let the player in. */
  initClientRefreshMessage(current: GameSession) {
    session = current;
    const receive = current.onRecvMsg.bind(current);
    let last: Promise<unknown> = Promise.resolve();
    // One frame after the other, since each builds on the state that the one before has left.
    current.ws.onmessage = ({ data }) => {
      last = last.then(() => receive(data)).catch((error) => console.error(error));
    };
    current.onConnClosed = (code, reason) => {
      console.log("connection closed", code, reason);
      GameInit.onSocketClosed();
    };
    SoundMgr.ins.refreshVolume();
  },

  onSocketClosed() {
    const again = () => EventHandler.create(GameInit, GameInit.reLoadGame, true);
    const message = "已断开连接，点击下方任意按钮重新连接";
    E.event(Evt.UI_CONFIRM, GameInit, [message, again(), "失去同步", "确定", again()]);
  },

  /** Starts the whole game anew. */
  reLoadGame: () => host.restart(),

  /** Ends the connection, and with it the game. */
  gameOver: () => session?.ws.close(),
};
