import type { HeroMgr } from "../features/hero/HeroMgr.ts";

/**
 * Services above the screens that widgets ask something. The start fills them in as they are made; until then a widget
 * goes without.
 */
export const services: {
  hero?: HeroMgr;
  /** Id of the screen that the running step of the novice guide points at. */
  guidedScreen?(): string;
} = {};
