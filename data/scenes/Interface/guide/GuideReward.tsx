/*
 * Shows a hero picture with a lock on the left and a grid of rewards on the right.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Nested, Skin } from "../../../theme/parts.tsx";
import { page } from "../../../theme/tasks.tsx";

/**
 * The lock is centred under the hero: 186 + 32 and 28 + 190 both give 218. Five cells of 140 with
 * gaps of 14 need 756 across.
 */
export default scene(
  "View",
  page,
  <Skin of="panelDark" {...full} alpha={0.85} />,
  <Skin of="insetDark" left={18} top={18} bottom={18} width={400} />,
  <image var="img_hero" skin="dynamic/datas/heroPic/hero_9_1.png" left={28} bottom={90} width={380} height={507} />,
  <Skin of="lock" var="img_lock" left={186} bottom={34} width={64} height={70} />,
  <list var="list_reward" left={440} right={18} top={24} bottom={18} repeatX={5} spaceX={14} spaceY={14} scroll="y">
    <Cell>
      <Nested scene="GuideRewardItem" in="Interface/guide" />
    </Cell>
  </list>,
);
