import { scene } from "#scene";
import { full, ShipLooks } from "../../../../theme/shipSheets.tsx";

export default scene(
  "View",
  full,
  <ShipLooks>
    <label look="warning" x={960} y={62}>
      未获得
    </label>
    <label look="headingLight" x={620} y={230}>
      战斗力
    </label>
    <label look="headingLight" x={620} y={276}>
      属性
    </label>
    {["攻击", "防御", "生命"].map((caption, index) => [
      <label look="light" x={640} y={316 + index * 40}>
        {caption}
      </label>,
      <label look="gain" x={760} y={316 + index * 40}>
        +34%
      </label>,
    ])}
    <button look="teal" x={640} y={490} width={200}>
      前往获取
    </button>
    <button look="gold" x={860} y={490} width={200}>
      激活皮肤
    </button>
  </ShipLooks>,
);
