import { Pool } from "./Pool.ts";

/** The game's shared pool. Its keys are class names: take with `getClz`, return with `recover(X.name, x)`. */
export class ClassPoolCtrl extends Pool {
  static readonly ins = new ClassPoolCtrl();
}
