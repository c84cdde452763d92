/*
 * Offers three kinds of cabin to build as cards side by side, one drawn as selected and one as
 * locked.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { CabinPopup } from "../../../../theme/homeShip.tsx";
import { Skin } from "../../../../theme/parts.tsx";

/**
 * Cards are 270 wide and start 290 apart, at 0, 290 and 580, so the last ends at 850 inside the
 * 860 wide panel. The selection frame and the lock come after the picture, so that they are drawn
 * on top of it.
 */
export default scene(
  "View",
  full,
  <CabinPopup title="选择建设舱室" width={940} height={380}>
    <panel x={40} y={60} width={860} height={280}>
      {[
        ["宿舍", "dormitory"],
        ["厨房", "kitchen"],
        ["合成舱", "energy"],
      ].map(([caption, picture], index) => (
        <button x={index * 290} width={270} height={260}>
          <Skin of="card" width={270} height={260} />
          <image skin={`dynamic/datas/carrierRoom/${picture}.png`} x={25} y={24} width={220} height={146} />
          <label look="headingLight" y={200} width={270} align="center" text={caption} />
          {index === 0 && <Skin of="cardOn" width={270} height={260} />}
          {index === 2 && [
            <Skin of="lock" x={115} y={60} />,
            <label look="over" y={114} width={270} align="center" text="Lv.5可建设" />,
          ]}
        </button>
      ))}
    </panel>
  </CabinPopup>,
);
