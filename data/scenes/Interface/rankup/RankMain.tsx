/*
 * Frames the advancement screen with a backdrop, a strip of heroes at the left, a top bar and an
 * empty panel for the content.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { HeroStrip, TopBar } from "../../../theme/parts.tsx";

/**
 * The panel's 1200 by 620 equals the root size of RankItem.
 */
export default scene(
  "View",
  full,
  <Backdrop />,
  <panel var="panel_content" centerX={50} centerY={36} width={1200} height={620} />,
  <box var="box_left" left={14} centerY={36} width={104} height={560} mouseThrough>
    <HeroStrip />
  </box>,
  <TopBar title="职业进阶" />,
);
