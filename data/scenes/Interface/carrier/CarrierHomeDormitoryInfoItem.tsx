/*
 * Lays out a portrait with a move-in button below it; the hidden label for residents shares the
 * button's place.
 */
import { scene } from "#scene";
import { Icon, TextButton } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 130, height: 176 },
  <Icon var="icon_head" x={17} />,
  <TextButton var="btn_liveIn" look="gold" labelSize={20} y={112} width={130} height={58} label="入住" />,
  <label var="lab_isLive" look="light" y={128} width={130} align="center" visible={false} text="已入住" />,
);
