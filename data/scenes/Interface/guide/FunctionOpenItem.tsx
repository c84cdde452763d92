/*
 * Draws one function with its icon, name, description, opening condition and an item icon.
 */
import { scene } from "#scene";
import { Icon, Skin } from "../../../theme/parts.tsx";

/**
 * Description and condition shrink to fit 340, so they end at 122 + 340 = 462, before the item
 * icon at 478.
 */
export default scene(
  "View",
  { width: 590, height: 130 },
  <Skin of="card" var="img_bg" width={590} height={130} mouseEnabled />,
  <image var="img_icon" skin="dynamic/datas/icon/func/ship.png" x={16} y={21} width={88} height={88} />,
  <label var="lab_name" look="headingLight" x={122} y={18} text="家园飞船" />,
  <label var="lab_desc" look="light" fontSize={18} x={122} y={52} width={340} overflow="shrink">
    布置船舱，招募船员，扬帆远航
  </label>,
  <label var="lab_openCondition" look="gain" fontSize={18} x={122} y={86} width={340} overflow="shrink">
    角色达到30级
  </label>,
  <Icon var="iconView" x={478} y={17} />,
);
