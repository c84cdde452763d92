/*
 * Lays out a popup that asks whether to spend an item on building a cabin, over a dimmed full-size
 * backdrop.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { CabinPopup } from "../../../theme/homeShip.tsx";
import { Dim, Icon } from "../../../theme/parts.tsx";

/**
 * The total is right-aligned and ends at 300, the cost starts at 304, so the two labels read as
 * one "20/5".
 */
export default scene(
  "View",
  full,
  <image var="img_dark" {...full} mouseEnabled>
    <Dim mouseEnabled={false} />
  </image>,
  <CabinPopup title="功能舱建设" width={600} height={380}>
    <label var="lab_msg" look="light" y={60} width={600} align="center" text="是否消耗以下道具将该空房间建设为宿舍" />
    <Icon var="icon_cost" x={252} y={110} />
    <label var="lab_total" look="gain" x={250} y={216} width={50} align="right" text="20" />
    <label var="lab_cost" look="light" x={304} y={216} text="/5" />
    <button var="btn_cancel" look="teal" x={100} y={276} width={180} label="取消" />
    <button var="btn_create" look="gold" x={320} y={276} width={180} label="建设" />
  </CabinPopup>,
);
