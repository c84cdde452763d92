import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";

/** The lower corners belong to the thumbs: the left one walks, the right one uses what the hero stands at. */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <box var="box_bottom" left={0} right={0} bottom={0} height={190} mouseThrough />,
  <box var="box_left" left={0} top={118} width={330} height={470} mouseThrough />,
  // Measured from below, as is the chest that comes above it.
  <box var="box_right" right={0} bottom={20} width={110} height={420} mouseThrough />,
  <box var="box_quickly" left={430} bottom={94} width={200} height={60} mouseThrough />,
  <box var="box_top" left={0} right={0} top={0} height={150} mouseThrough />,
  <box var="box_quickUse" centerX={226} bottom={6} width={300} height={92} mouseThrough />,
);
