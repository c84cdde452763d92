/*
 * Asks whether to spend the listed items on building a room, with the room's name above the items
 * and cancel and build buttons below.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Amounts, BackButton, CabinPopup } from "../../../theme/homeShip.tsx";
import { Cell, Dim, Icon } from "../../../theme/parts.tsx";

/**
 * The buttons span 120 to 300 and 340 to 520, which leaves 120 free on both sides of the 640 wide
 * popup. Each cost shows as one text, such as 9/4, under its icon.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <CabinPopup title="建造" width={640} height={420}>
    <label look="light" y={60} width={640} align="center" text="是否消耗以下道具建造" />
    <label var="lab_roomName" look="headingLight" y={94} width={640} align="center" text="666" />
    <Amounts name="list_costItems" x={60} y={146} width={520}>
      <Cell>
        <box width={96} height={130}>
          <Icon name="item_item" />
          <label name="lab_costNum" look="over" y={102} width={96} align="center" text="9/4" />
        </box>
      </Cell>
    </Amounts>
    <button var="btn_cancel" look="teal" x={120} y={316} width={180} label="取消" />
    <button var="btn_buildEmpty" look="gold" x={340} y={316} width={180} label="建造" />
    <BackButton />
  </CabinPopup>,
);
