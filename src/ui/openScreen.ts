import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { FunOpen } from "../common/names/FunOpen.ts";
import { RV } from "../common/RV.ts";
import { Lang } from "../config/DB.ts";
import type { Node } from "../engine/Node.ts";
import { tellRefusal } from "./refusal.ts";
import type { Params } from "./ScreenParams.ts";

/** Opens a screen by its id. Where there is none yet, the player learns that it isn't open. */
export function openScreen<Id extends string>(id: Id, params?: Params<Id>, origin?: Node | null, parent?: Node | null) {
  if (RV.UI.getClassByName(id)) RV.UI.open(id, parent, params, origin);
  else tellRefusal("function_not_open");
}

/** Whether a function of the game is open to the player. If not, he learns what opens it. */
export function checkFunction(id: number): boolean {
  if (E.get(FunOpen.Evt.FUNOPEN_CHECK_FUNC_IS_OPEN, checkFunction, [id]) === true) return true;
  const condition = E.get(FunOpen.Evt.FUNOPEN_GET_OPEN_CONDITION_LABEL, checkFunction, [id]);
  if (condition) E.event(Evt.TIP_NOTICE, checkFunction, [condition + Lang("open")]);
  else tellRefusal("function_not_open");
  return false;
}
