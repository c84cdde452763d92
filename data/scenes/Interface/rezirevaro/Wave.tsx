/*
 * Announces a wave with a sound and a band that reads as a phrase around a number. The number is a
 * picture, so another wave needs another skin on img_wave, not a text.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Skin, Sound } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { ...full, mouseThrough: true },
  <Sound open="notice" />,
  <box var="box" left={0} right={0} centerY={-110} height={130} mouseThrough>
    <Skin of="strip" centerX={0} y={0} width={760} height={130} />
    <label look="title" fontSize={56} centerX={-110} y={24} text="第" />
    <image var="img_wave" skin="res/rezirevaro/img_1.png" centerX={-30} y={22} width={86} height={86} />
    <image var="img_bo" x={740} y={22} width={90} height={86}>
      <label look="title" fontSize={56} x={8} y={2} text="波" />
    </image>
  </box>,
);
