export enum Evt {
  /** One list: jump id, then parameters for the screen it opens. */
  FUNCTION_JUMP = "UI_FUNCTION_JUMP",
}

export * as FunJump from "./FunJump.ts";
