/*
 * Puts a heading over a vertically scrolling, single-column list whose cells are nested
 * ArtifactsRecommendItem scenes.
 */
import { scene } from "#scene";
import { Cell, Nested, Skin } from "../../../../theme/parts.tsx";
import { TIP_WIDTH, TipHeading } from "../../../../theme/tipBlocks.tsx";

/**
 * The list is 300 wide to match its item; at 60 pixels each, three rows fit its 180-pixel height.
 */
export default scene(
  "View",
  { width: TIP_WIDTH, height: 242 },
  <TipHeading name="label_name">套装搭配</TipHeading>,
  <list var="list_recommend" x={14} y={44} width={300} height={180} repeatX={1} scroll="y">
    <Cell>
      <Nested scene="ArtifactsRecommendItem" in="Interface/artifacts/tip" />
    </Cell>
  </list>,
  <Skin of="divider" var="img_line" bottom={4} width={TIP_WIDTH} />,
);
