/*
 * Turns each row of the leaf table into a declaration that outlines can name, then installs the
 * factory that makes an actor's mind.
 */
import { GG } from "../common/GameGlobal.ts";
import { ActorComps } from "../world/actor/ActorComps.ts";
import { comps } from "../world/registry.ts";
import { AILeafs } from "./AILeafs.ts";
import { BrainComp } from "./BrainComp.ts";
import { leafTable } from "./leafTable.ts";
import { DAI } from "./tree/DAI.ts";
import { ArgType, FuncArg, FunctionDecl } from "./tree/FunctionDecl.ts";

const types = { number: ArgType.Number, string: ArgType.String, boolean: ArgType.Boolean };

/** Lets outlines name the leaves, and gives actors their minds. */
export function registerAllLeafs() {
  for (const [name, func, args = {}] of leafTable) {
    // The declared type follows from the default value: a default of 2 makes the argument a
    // number, "cd" a string.
    const declared = Object.entries(args).map(
      ([arg, value]) => new FuncArg(types[typeof value as keyof typeof types], arg, value),
    );
    DAI.reg(new FunctionDecl(name, AILeafs[func], declared));
  }
  GG.IsOpenBT = true;
  comps[ActorComps.AI] = (actor) => new BrainComp(actor);
}
