/*
 * Shows a timed reward as an item icon with a clock below and a message across it.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Icon, Skin } from "../../../theme/parts.tsx";

/**
 * The strips img_tip and img_tip2 cover the same place: the first says that the reward can be
 * claimed, the second shows a time. The second and its bar start hidden, so switching state means
 * changing both sides.
 */
export default scene(
  "View",
  { width: 110, height: 150 },
  <Icon var="iconView" x={7} />,
  <Skin of="strip" x={-4} y={108} width={118} height={28} />,
  <label var="lab_time" look="over" fontSize={17} x={-4} y={111} width={118} align="center" text="01:58:32" />,
  <Skin of="strip" var="img_tip" x={-4} y={36} width={118} height={30}>
    <label
      var="lab_tip"
      fontSize={18}
      bold
      color={color.green}
      stroke={2}
      strokeColor={color.night}
      width={118}
      y={3}
      align="center"
    >
      可领取
    </label>
  </Skin>,
  <Skin of="barGold" var="img_tip2_bg" x={7} y={98} width={96} height={8} visible={false} />,
  <Skin of="strip" var="img_tip2" x={-4} y={36} width={118} height={30} visible={false}>
    <label var="lab_tipTime" look="over" fontSize={17} width={118} y={4} align="center" text="00:58:32" />
  </Skin>,
);
