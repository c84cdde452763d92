import { scene } from "#scene";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true },
  <box var="box_bottom" left={0} right={0} bottom={0} height={190} mouseThrough />,
  <box var="box_left" left={0} top={150} width={330} height={420} mouseThrough />,
  <box var="box_right" right={0} top={280} width={110} height={420} mouseThrough />,
  <box var="box_quickly" left={16} bottom={200} width={330} height={60} mouseThrough />,
  <box var="box_top" left={0} right={0} top={0} height={150} mouseThrough />,
  <box var="box_quickUse" centerX={0} bottom={150} width={300} height={240} mouseThrough />,
);
