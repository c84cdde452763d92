import { E } from "../../../common/E.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { DB } from "../../../config/DB.ts";
import { host } from "../../../engine/Host.ts";
import { stage } from "../../../engine/Stage.ts";
import { checkFunction, openScreen } from "../../../ui/openScreen.ts";

const NONE = -1;

/** "3,abc" is the number 3 and a text. */
const valuesOf = (params: string) =>
  params.split(",").map((part) => (Number.isNaN(Number(part)) ? part : Number(part)));

/** Leads the player to the screens that items, quests, people and places send him to. */
export class FunJumpMgr {
  private static _ins?: FunJumpMgr;
  static get ins(): FunJumpMgr {
    return (FunJumpMgr._ins ??= new FunJumpMgr());
  }

  constructor() {
    host.publish("FunJumpMgr", this);
    E.on(FunJump.Evt.FUNCTION_JUMP, this, this.jump);
  }

  /** The id of a jump, and parameters that take the place of its own. */
  private jump(asked?: [id: number, ...params: unknown[]]) {
    const [id, ...given] = asked ?? [];
    const row = id === undefined ? undefined : DB.FunctionJumpJson.get(id);
    if (!row || (row.funOpenId && !checkFunction(row.funOpenId))) return;
    if (given.length > 0) return openScreen(row.openUi, given, null, stage);
    const params = [...(row.index === NONE ? [] : [row.index]), ...(row.params ? valuesOf(String(row.params)) : [])];
    openScreen(row.openUi, params.length > 0 ? params : null);
  }
}
