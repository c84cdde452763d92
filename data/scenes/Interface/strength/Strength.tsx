/*
 * Screen of ways to grow stronger, one StrengthCell to a row, under a bar with a title, a back and
 * a home button.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Nested, ScreenBack, ScreenHome, Skin } from "../../../theme/parts.tsx";

/**
 * The list width of 900 matches StrengthCell. The bar comes after the list, so it is drawn over
 * it.
 */
export default scene(
  "Scene",
  full,
  <image name="img_bg" skin="res/index/map_bg.jpg" {...full} covers mouseEnabled />,
  <list centerX={0} top={100} bottom={20} width={900} repeatX={1} spaceY={12} scroll="y">
    <Cell>
      <Nested scene="StrengthCell" in="Interface/strength" />
    </Cell>
  </list>,
  <Skin of="topBar" name="img_topBg" left={0} right={0} />,
  <image name="img_title" left={104} top={16} width={120} height={40}>
    <label look="title" text="我要变强" />
  </image>,
  <ScreenBack var="btn_back" />,
  <ScreenHome var="btn_main" click="close" />,
);
