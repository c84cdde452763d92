import { scene } from "#scene";
import { CabinPopup } from "../../../../theme/homeShip.tsx";
import { Skin } from "../../../../theme/parts.tsx";
import { full } from "../../../../theme/shipSheets.tsx";

export default scene(
  "View",
  full,
  <CabinPopup title="飞船外形" width={1100} height={590}>
    <Skin of="panelDark" x={30} y={50} width={560} height={500}>
      <label look="light" x={24} y={20}>
        21/33
      </label>
      {[0, 1, 2, 3, 4, 5].map((index) => (
        <image
          skin={`res/carrier/roomBg_${index + 1}.png`}
          x={24 + (index % 2) * 262}
          y={60 + Math.floor(index / 2) * 140}
          width={250}
          height={125}
        />
      ))}
      <Skin of="cardOn" x={20} y={56} width={258} height={133} />
    </Skin>
    <label look="headingLight" x={620} y={60}>
      皮肤名称
    </label>
    <label look="light" x={620} y={110}>
      皮肤介绍
    </label>
    <label look="smallLight" x={620} y={144}>
      说明
    </label>
    <button look="gold" x={740} y={490} width={200}>
      使用
    </button>
  </CabinPopup>,
);
