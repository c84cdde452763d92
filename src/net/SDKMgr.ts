import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { GG } from "../common/GameGlobal.ts";
import type { NativeClass } from "../engine/Host.ts";
import { host } from "../engine/Host.ts";

/** Moments that the analytics of the phone app hear of. The settings hold their tokens. */
export enum SDKAdjustEventKey {
  none = "None",
  register = "register",
  level1 = "level1",
  level2 = "level2",
  level9 = "level9",
  level15 = "level15",
  level20 = "level20",
  recharge = "recharge",
}

/** Pages that open in the system's browser. The settings hold their addresses. */
export enum SDKJumpUrlEm {
  PrivacyAgreement = "PrivacyAgreement",
  TermsOfService = "TermsOfService",
}

const BRIDGE = "mistvale.JSBridge";
const MAIN_HERO = 1;
const LEVEL_EVENTS: Record<number, SDKAdjustEventKey> = {
  1: SDKAdjustEventKey.level1,
  2: SDKAdjustEventKey.level2,
  9: SDKAdjustEventKey.level9,
  15: SDKAdjustEventKey.level15,
  20: SDKAdjustEventKey.level20,
};

/** The sign-in of the phone app, as the login screen takes it. */
export type GoogleSignIn = [googleToken: string, displayName: string, photoUrl: string, email: string];

/** The phone app around the game. In a browser there is none, and every call does nothing. */
export class SDKMgr {
  /** The login screen that waits for a sign-in. */
  static onSignIn?: (account: string, signIn: GoogleSignIn) => void;

  static getBridge(): NativeClass | undefined {
    return host.nativeClass(BRIDGE);
  }

  static dismissSplash() {
    SDKMgr.getBridge()?.call("hideSplash");
  }
  static loginGoogleSDK() {
    SDKMgr.getBridge()?.call("LoginGoogle");
  }
  static sendInfoToAdjust(key: SDKAdjustEventKey) {
    const token = GG.Setting.ADJUST_EVENTS?.[key];
    if (token) SDKMgr.getBridge()?.call("AdjustEvent", token);
  }
  static sendInfoOpenBrowser(page: SDKJumpUrlEm) {
    const address = GG.Setting.PAGES?.[page];
    if (address) SDKMgr.getBridge()?.call("OpenBrowserByUrl", address);
  }

  static onHeroLvUpSendAdjustEvent(heroUid: number, level: number) {
    const event = LEVEL_EVENTS[level];
    if (heroUid === MAIN_HERO && event) SDKMgr.sendInfoToAdjust(event);
  }

  static onJumpToQQ() {}

  /**
   * The app's answer to a sign-in: token, display name, photo, e-mail and account with commas between them. Only the
   * display name may hold commas of its own.
   */
  static SDKUserData({ data }: { data: string }) {
    if (data === "0") {
      E.event(Evt.TIP_NOTICE, SDKMgr, ["SdkInitFailed"]);
      return;
    }
    const fields = data.split(",");
    if (fields.length < 5) {
      console.warn("A sign-in of the app has too few fields");
      return;
    }
    const [photoUrl, email, account] = fields.slice(-3);
    SDKMgr.onSignIn?.(account, [fields[0], fields.slice(1, -3).join(","), photoUrl, email]);
  }

  static GameLog({ data }: { data: string }) {
    console.log(`nativeMsg:   ${data}`);
  }
}
