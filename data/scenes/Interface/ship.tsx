/*
 * Draws a ship picture with four empty sprites, cell1 to cell4, laid over it.
 */
import { scene } from "#scene";
import { times } from "../../theme/arrange.tsx";

/**
 * The cells start at x 210, 290, 370 and 450, leaving gaps of 10.
 */
export default scene(
  "Scene",
  { width: 720, height: 400 },
  <image skin="dynamic/datas/icon/func/ship.png" x={180} y={20} width={360} height={360} />,
  times(4, (index) => <sprite var={`cell${index + 1}`} x={210 + index * 80} y={250} width={70} height={70} />),
);
