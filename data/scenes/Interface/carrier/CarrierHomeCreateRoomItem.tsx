/*
 * Lays out one card for a cabin type, with picture, name, a hidden selection frame and a lock
 * cover on top.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Shared by card, frame and cover, so that all three coincide.
 */
const SIZE = { width: 260, height: 250 };

export default scene(
  "View",
  SIZE,
  <Skin of="card" {...SIZE} />,
  <image var="img_bg" skin="dynamic/datas/carrierRoom/dormitory.png" x={20} y={24} width={220} height={146} />,
  <label var="lab_typeName" look="headingLight" y={192} width={260} align="center" text="宿舍" />,
  <Skin of="cardOn" var="img_sellect" {...SIZE} visible={false} />,
  <box var="box_unlock" {...SIZE} mouseThrough>
    <Skin of="shade" {...SIZE} />
    <Skin of="lock" var="img_lock" x={110} y={70} />
    <label var="lab_unlock" look="over" y={130} width={260} align="center" text="Lv.5可建设" />
  </box>,
);
