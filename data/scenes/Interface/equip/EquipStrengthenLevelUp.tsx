/*
 * Lays out the strengthening page: the shared Strengthen frame with its button, and a hidden
 * success picture over turning rays. Two timelines serve the success moment.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { fadeIn, popIn, spin } from "../../../theme/motions.ts";
import { RedDot, Skin, TextButton } from "../../../theme/parts.tsx";
import { Strengthen } from "../../../theme/strengthen.tsx";

/**
 * Box and picture share centerX -110 and centerY 0, so move them together. The timelines find
 * their targets by these id and var strings, so a rename must be made in both places.
 */
export default scene(
  "View",
  full,
  <Strengthen title="装备强化" caption="强化等级:">
    <TextButton var="btn_strenthen" look="gold" x={90} y={400} width={200} click="equip" label="强 化">
      <RedDot name="sp_redPoint" />
    </TextButton>
  </Strengthen>,
  <box var="box_guang" centerX={-110} centerY={0} width={300} height={300} visible={false} mouseThrough>
    <Skin of="rays" id="rays" x={150} y={150} width={300} height={300} {...middle} />
  </box>,
  <image
    var="img_strengSuccess"
    skin="res/tanchu_tongyong/strength_success.png"
    centerX={-110}
    centerY={0}
    visible={false}
    mouseEnabled={false}
  />,
  timeline("ani1", spin("rays", 72)),
  timeline("ani2", fadeIn("box_guang"), popIn("img_strengSuccess")),
);
