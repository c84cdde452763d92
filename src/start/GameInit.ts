import { E } from "../common/E.ts";
import { EventHandler } from "../common/EventHandler.ts";
import { Evt } from "../common/Evt.ts";
import { GG } from "../common/GameGlobal.ts";
import { UI } from "../common/names/UI.ts";
import { RV } from "../common/RV.ts";
import type { PlayerVolumes } from "../common/SoundMgr.ts";
import { SoundMgr } from "../common/SoundMgr.ts";
import { DB, Lang } from "../config/DB.ts";
import { clock } from "../engine/Clock.ts";
import { Button } from "../engine/controls/Button.ts";
import { host } from "../engine/Host.ts";
import { loadScenePack } from "../engine/scene/scenePack.ts";
import type { HeroMgr } from "../features/heroes/HeroMgr.ts";
import { SetType } from "../model/player/SetComp.ts";
import { LostLine } from "../net/LostLine.ts";
import { NetMgr } from "../net/NetMgr.ts";
import { uiServices } from "../ui/services.ts";
import { current } from "../world/current.ts";
import { showFailure } from "./FailureNotice.ts";
import { loadAhead, prepare, wakeAll } from "./prepare.ts";
import { afterLogin, atStart, duringTables, withTables } from "./steps.ts";

/** Loaded after login. */
let heroes: typeof HeroMgr | undefined;

/** Fetches what the player sees first. */
const first = () => import("../features/root/fetchFirst.ts");

/** Nobody waits for it yet. Whoever needs it later learns of what can't be had. */
const goAhead = (work: () => Promise<unknown>) => work().catch((error) => console.warn("Not there ahead:", error));

/** So often a player who only waits hears what has changed. */
const NEWS_MS = 60_000;

/** Presses close the open information panel, except those of buttons in its own layer. */
function closePanel(button: Button) {
  if (button.zIndex !== GG.Setting?.UN_CLOSETIP_BTN_ZORDER) E.event(Evt.UI_TIP_SHOW, button, [button]);
}

/** The volumes that the server keeps for the player. */
function playerVolumes(): PlayerVolumes {
  const { player, rpc } = NetMgr.inst;
  const { music, soundEffect } = player.set;
  return { music, soundEffect, save: (kind, volume) => rpc.player.set(SetType[kind], [volume]) };
}

/** Brings the services into being: at the start, after login, and when the tables can be read. */
export const GameInit = {
  isPlayerKnown: false,

  init() {
    Button.onPress = closePanel;
    NetMgr.inst.onCodeFailure = showFailure;
    wakeAll(atStart);
    SoundMgr.ins.table = () => DB.SoundJson;
  },

  /** To be called when the login is shown: what comes after it is on its way while the player reads. */
  loadAhead() {
    for (const steps of [afterLogin, duringTables, withTables]) loadAhead(steps);
    void goAhead(RV.DB.loadAhead);
    void goAhead(async () => {
      await loadScenePack();
      (await first()).fetchFirstScreens();
    });
  },

  /** To be called when the player is known, who may still think about entering. */
  fetchFirstWorld() {
    GameInit.isPlayerKnown = true;
    void goAhead(async () => {
      await RV.DB.loadAhead();
      (await first()).fetchFirstWorld();
    });
  },

  /** For the login screens, once the player exists. The tables are ready with `DATA_JSON_READY`. */
  async start() {
    try {
      const [first, screens, last] = await Promise.all([afterLogin, duringTables, withTables].map(prepare));
      await loadScenePack();
      heroes = (await import("../features/heroes/HeroMgr.ts")).HeroMgr;
      E.once(Evt.DATA_JSON_READY, GameInit, () => {
        const [missing] = RV.DB.missing;
        if (missing) return showFailure(`游戏数据不完整：${missing}`);
        console.log("Json Res laded");
        last();
        uiServices.hero = heroes!.ins;
      });
      first();
      RV.DB.LoadJson(showFailure);
      screens();
    } catch (error) {
      showFailure(error);
    }
  },

  /** For the login screens, as soon as the game server has let the player in. */
  initClientRefreshMessage() {
    const session = NetMgr.inst._client!;
    let last: Promise<unknown> = Promise.resolve();
    const receive = async (text: string) => {
      await session.onRecvMsg(text);
      heroes?.getServerData(text);
    };
    // One frame after the other, since each builds on the state that the one before has left.
    session.ws.onmessage = ({ data }) => {
      last = last.then(() => receive(data)).catch((error) => console.error(error));
    };
    session.onConnClosed = (code, reason) => {
      console.log("connection closed", code, reason);
      session.failAll(new LostLine());
      // A connection that a later login has replaced is nobody's loss.
      if (session === NetMgr.inst._client) GameInit.onSocketClosed(reason);
    };
    clock.repeat(NEWS_MS, GameInit, GameInit.askForNews);
    SoundMgr.ins.player = playerVolumes;
    SoundMgr.ins.refreshVolume();
  },

  /** What the server changes by itself, such as stamina that grows, comes with its next answer. */
  askForNews: () => void NetMgr.inst.rpc.player.getServerTime().catch(() => {}),

  /** The server gives a code of the language table when it has a reason. */
  onSocketClosed(reason = "") {
    // Nobody is beaten behind the question, which needs the time that a pause has stopped.
    current.world?.hold();
    RV.UI.close(UI.UICtrlEnum.PauseCtrl);
    const again = () => EventHandler.create(GameInit, GameInit.reLoadGame, true);
    const why = Lang(reason) === reason ? "已断开连接" : Lang(reason);
    const message = `${why}，点击下方任意按钮重新连接`;
    E.event(Evt.UI_CONFIRM, GameInit, [message, again(), "失去同步", "确定", again()]);
  },

  /** Starts the whole game anew, once there is a line again: the page couldn't load without. */
  reLoadGame() {
    if (host.isOnline) host.restart();
    else GameInit.onSocketClosed("offline");
  },

  /** Ends the connection, and with it the game. */
  gameOver: () => NetMgr.inst._client?.ws.close(),
};
