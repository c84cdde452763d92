/*
 * Lists the dishes that can be made in a scrolling two-column popup over a dimmed screen.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { BackButton, CabinPopup } from "../../../theme/homeShip.tsx";
import { Cell, Dim, Nested } from "../../../theme/parts.tsx";

/**
 * Two 450-pixel items and the 12-pixel gap fill the list's width of 912.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <CabinPopup title="可以制造的产品" width={980} height={620}>
    <list var="list_foodList" x={34} y={50} width={912} height={540} repeatX={2} spaceX={12} spaceY={12} scroll="y">
      <Cell>
        <Nested scene="CarrierCookItem" in="Interface/carrier" />
      </Cell>
    </list>
    <BackButton />
  </CabinPopup>,
);
