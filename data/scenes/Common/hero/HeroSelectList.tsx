/*
 * Scrolls hero slots in a single column, driven by the runtime class named in the view's options.
 */
import { scene } from "#scene";
import { Cell, Nested } from "../../../theme/parts.tsx";

/**
 * Five slots need 5 * 104 + 4 * 8 = 552 of the 560.
 */
export default scene(
  "View",
  { width: 110, height: 560, runtime: "game/interface/common/hero/HeroSelectListCtrl.ts" },
  <list var="list_hero" name="list_hero" width={110} height={560} repeatX={1} spaceY={8} scroll="y" selectEnable>
    <Cell>
      <Nested scene="HeroSelectItem" in="Common/hero" />
    </Cell>
  </list>,
);
