/*
 * Lays out a product picker: six tier tabs on the left, a panel of items, and below it the chosen
 * item's name, time and amount controls.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { CabinPopup } from "../../../../theme/homeShip.tsx";
import { DrawnItem } from "../../../../theme/shipSheets.tsx";

/**
 * Tabs step by 72 from y 50, so the sixth starts at 410 and ends at 474, inside the popup's 580.
 * The first is drawn as selected.
 */
export default scene(
  "View",
  full,
  <CabinPopup title="可制造的产品" width={1000} height={580}>
    {["一阶", "二阶", "三阶", "四阶", "五阶", "六阶"].map((caption, index) => (
      <button look="sideTab" selected={index === 0} x={24} y={50 + index * 72} width={150} height={64}>
        {caption}
      </button>
    ))}
    <panel x={200} y={50} width={760} height={320}>
      <DrawnItem x={10} y={10} />
    </panel>
    <label look="headingLight" x={210} y={396} text="道具名称" />
    <label look="light" x={210} y={436} text="03：00:00" />
    <button look="plain" x={480} y={400} width={64} height={60} label="-" />
    <label look="number" x={550} y={416} width={80} align="center" text="11" />
    <button look="plain" x={636} y={400} width={64} height={60} label="+" />
    <button look="plain" x={720} y={400} width={100} height={60} label="最多" />
  </CabinPopup>,
);
