/*
 * Draws one row of a damage ranking. The place can be a text or a picture, lab_num or img_num;
 * they share one spot and only the text starts visible, so showing one calls for hiding the other.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 290, height: 44, mouseEnabled: true },
  <Skin of="strip" width={290} height={42} alpha={0.8} />,
  <label var="lab_num" look="number" x={4} y={6} width={44} align="center" text="28" />,
  <image var="img_num" skin="dynamic/datas/number/1.png" x={8} y={3} width={36} height={36} visible={false} />,
  <label var="lab_name" look="over" x={52} y={10} width={130} text="天下第一呀" />,
  <label var="lab_hurt" look="over" x={176} y={10} width={66} align="right" text="78%" />,
  <image
    var="img_reward"
    skin="res/worldBoss/reward_double.png"
    x={244}
    y={9}
    width={44}
    height={25}
    visible={false}
  />,
);
