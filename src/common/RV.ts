import type { ConfigJsonCtrl } from "../config/ConfigJsonCtrl.ts";
import type { GameInit } from "../start/GameInit.ts";
import type { Icon } from "../ui/icon/Icon.ts";
import type { RedHitsMgr } from "../ui/red/RedHitsMgr.ts";
import type { UiCtrl } from "../ui/UiCtrl.ts";
import { ClassPoolCtrl } from "./ClassPoolCtrl.ts";
import { GameGlobal } from "./GameGlobal.ts";
import { LoadResSequence } from "./LoadResSequence.ts";
import { contains, getCenterPos, getDistance, randomBetween } from "./MathUtil.ts";
import { ResourceMgr } from "./ResourceMgr.ts";
import { ViewUidMgr } from "./ViewUidMgr.ts";

/** Services above this floor. The starting code puts them here. */
interface LateServices {
  /** The screens. */
  UI: typeof UiCtrl;
  /** Loads the tables; `DB` reads them. */
  DB: typeof ConfigJsonCtrl;
  /** Red dots. */
  RED: typeof RedHitsMgr;
  ICON: typeof Icon;
  /** The stages of the start that follow the login. */
  Init: typeof GameInit;
}

const services = {
  GG: GameGlobal,
  RES: ResourceMgr,
  RESLoad: LoadResSequence,
  Math: { random: randomBetween, getDistance, contains, getCenterPos },
  ClzPool: ClassPoolCtrl,
  Uid: ViewUidMgr,
};

/** The shared services by their short names. */
export const RV = services as typeof services & LateServices;
