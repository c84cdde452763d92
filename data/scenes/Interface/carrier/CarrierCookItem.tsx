/*
 * Draws one entry of the dish list as a card, with the dish above a divider and a single row of
 * ingredients that scrolls sideways.
 */
import { scene } from "#scene";
import { Dish, IngredientCell } from "../../../theme/homeShip.tsx";
import { Cell, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 450, height: 290 },
  <Skin of="card" width={450} height={290} />,
  <Dish />,
  <Skin of="divider" x={24} y={142} width={402} />,
  <list var="list_costs" x={24} y={156} width={402} height={124} repeatY={1} spaceX={6} scroll="x">
    <Cell>
      <IngredientCell />
    </Cell>
  </list>,
);
