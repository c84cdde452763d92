/*
 * Draws one name row for the chat lists, with a selection frame that starts hidden.
 */
import { scene } from "#scene";
import { Skin, Sound } from "../../../theme/parts.tsx";

/**
 * A name wider than 142 shrinks to fit instead of running past the row.
 */
export default scene(
  "View",
  { width: 150, height: 52, mouseEnabled: true },
  <image var="img_bg" skin="res/chat/siliaomingzi.png" width={150} height={52}>
    <Sound click="tab2" />
  </image>,
  <label var="lab_name" look="text" x={4} y={14} width={142} align="center" overflow="shrink" text="名字是六个字" />,
  <Skin of="cardOn" var="img_select" width={150} height={52} visible={false} />,
);
