import { Dictionary } from "./Dictionary.ts";
import { EventHandler } from "./EventHandler.ts";
import { labelFormat } from "./labelFormat.ts";
import * as StringUtil from "./StringUtil.ts";
import { Timer } from "./Timer.ts";

/** Short names of what is used everywhere. */
export const Ut = { Dic: Dictionary, EvtHandler: EventHandler, S: { ...StringUtil, labelFormat }, Time: Timer };
