/*
 * Stacks five hero icons in a column with one frame to mark the chosen hero.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { Icon, Skin } from "../../../theme/parts.tsx";

/**
 * Icons stand 112 apart, so hero3 is at 224; box_selectHero has no offset and starts on hero1.
 */
export default scene(
  "View",
  { noview: true, width: 104, height: 560 },
  times(5, (index) => <Icon name={`hero${index + 1}`} var={`hero${index + 1}`} x={4} y={index * 112} />),
  <box var="box_selectHero" width={104} height={104}>
    <Skin of="cardOn" width={104} height={104} />
  </box>,
  <Skin of="arrow" x={104} y={32} />,
);
