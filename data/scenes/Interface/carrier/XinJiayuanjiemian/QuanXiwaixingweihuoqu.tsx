/*
 * Adds to the shared ship looks window what a look not yet owned needs: its bonuses and buttons to
 * get or activate it.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { ShipLooks } from "../../../../theme/shipSheets.tsx";

/**
 * Rows are 40 apart, so the three bonuses sit at y 316, 356 and 396.
 */
export default scene(
  "View",
  full,
  <ShipLooks>
    <label look="warning" x={960} y={62} text="未获得" />
    <label look="headingLight" x={620} y={230} text="战斗力" />
    <label look="headingLight" x={620} y={276} text="属性" />
    {["攻击", "防御", "生命"].map((caption, index) => [
      <label look="light" x={640} y={316 + index * 40} text={caption} />,
      <label look="gain" x={760} y={316 + index * 40} text="+34%" />,
    ])}
    <button look="teal" x={640} y={490} width={200} label="前往获取" />
    <button look="gold" x={860} y={490} width={200} label="激活皮肤" />
  </ShipLooks>,
);
