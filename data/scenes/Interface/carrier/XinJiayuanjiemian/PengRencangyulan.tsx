/*
 * Lists six kitchens as cards, with the efficiency above them and one button to collect from all.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { CabinPopup } from "../../../../theme/homeShip.tsx";
import { CabinCards } from "../../../../theme/shipSheets.tsx";

/**
 * Each card here has a single text, either a cabin name or its state. The button ends at 1140, 40
 * from the right edge.
 */
export default scene(
  "View",
  full,
  <CabinPopup title="烹饪舱" width={1180} height={600}>
    <label look="light" x={40} y={52} text="生产效率：38%" />
    <CabinCards
      x={30}
      y={130}
      cards={[
        ["1号烹饪舱Lv.119"],
        ["2号烹饪舱Lv.119"],
        ["待建设"],
        ["4号烹饪舱Lv.119"],
        ["鹦鹉螺号Lv.5解锁"],
        ["待整备"],
      ]}
    />
    <button look="gold" x={950} y={44} width={190} label="一键收取" />
  </CabinPopup>,
);
