/*
 * Lays out a small card for one dormitory, with room name, resident and a coin, and a cover for
 * the unbuilt state.
 */
import { scene } from "#scene";
import { Unbuilt } from "../../../theme/homeShip.tsx";
import { Skin } from "../../../theme/parts.tsx";

const SIZE = { width: 228, height: 130 };

/**
 * The portrait overlaps the bed picture and comes after it, so it lies in front when both are
 * visible.
 */
export default scene(
  "View",
  SIZE,
  <Skin of="card" {...SIZE} />,
  <image var="img_bed" skin="dynamic/datas/carrierRoom/dormitory.png" x={12} y={14} width={90} height={60} />,
  <image var="img_heroDraw" skin="dynamic/datas/icon/head/hero_1.png" x={26} y={10} width={64} height={64} />,
  <label var="lab_heroName" look="light" x={112} y={22} text="小红帽" />,
  <label var="lab_roomName" look="smallLight" x={14} y={92} text="1号成员舱Lv.3" />,
  <image var="img_coin" skin="dynamic/datas/icon/item/gold.png" x={182} y={84} width={34} height={34} />,
  <Unbuilt {...SIZE} byVar />,
);
