/*
 * Lays out a panel with a sideways row of kitchens, the production efficiency and a button to
 * collect from all of them.
 */
import { scene } from "#scene";

import { Cell, Skin } from "../../../theme/parts.tsx";

/**
 * Also the size of the shade over a kitchen that can't be used. Four cells with gaps of 14 take
 * 954 of the list's 992. The height matches the list's 130.
 */
const KITCHEN = { width: 228, height: 130 };

export default scene(
  "View",
  { width: 1040, height: 240 },
  <Skin of="panelDark" width={1040} height={240} />,
  <button var="btn_oneKeyGet" look="gold" x={820} y={16} width={190} label="一键收取" />,
  <label var="lab_pudPerc" look="light" x={30} y={36} text="生产效率：38%" />,
  <list var="list_kitchen" x={24} y={90} width={992} height={130} repeatY={1} spaceX={14} scroll="x" selectEnable>
    <Cell>
      <box {...KITCHEN}>
        <Skin of="card" {...KITCHEN} />
        <label name="lab_name" look="light" x={16} y={50} text="1号烹饪舱" />
        <image name="img_coin" skin="dynamic/datas/icon/item/gold.png" x={180} y={46} width={34} height={34} />
        <image name="img_disableContainer" width={228} height={130}>
          <Skin of="shade" {...KITCHEN} />
          <Skin of="lock" name="img_lock" x={12} y={42} />
          <label name="lab_state" look="over" x={56} y={40} text="待建设" />
          <label name="lab_unLockInfo" look="over" fontSize={15} x={56} y={68} text="鹦鹉螺号Lv.5解锁" />
        </image>
      </box>
    </Cell>
  </list>,
);
