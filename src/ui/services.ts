import type { HeroMgr } from "../features/heroes/HeroMgr.ts";

/**
 * Services above the screens that widgets ask something. The start fills them in as they are made; until then a widget
 * goes without.
 */
export const uiServices: {
  hero?: HeroMgr;
  /** Id of the screen that the running step of the novice guide points at. */
  guidedScreen?(): string;
  /** Ends the running step of the novice guide. */
  nextGuideStep?(): void;
} = {};
