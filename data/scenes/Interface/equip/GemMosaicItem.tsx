/*
 * Lays out one socket row, with the socket on a card and either a prompt or the gem's details
 * beside it.
 */
import { scene } from "#scene";
import { Skin, TextButton } from "../../../theme/parts.tsx";
import { Socket } from "../../../theme/smith.tsx";

/**
 * The socket box is centred in this height: 11 + 70 + 11 = 92.
 */
const SIZE = { width: 480, height: 92 };

/**
 * lab_add and box_gemInfo overlap, and the prompt starts hidden. lab_attr shrinks its text to stay
 * within 190, because lab_preview begins just 2 units after it.
 */
export default scene(
  "View",
  SIZE,
  <Skin of="card" x={16} width={448} height={92} />,
  <box x={26} y={11} width={70} height={70} mouseThrough>
    <Socket size={70} />
  </box>,
  <label var="lab_add" look="light" x={116} y={34} visible={false} text="请放入宝石" />,
  <box var="box_gemInfo" x={108} width={356} height={92} mouseThrough>
    <label var="lab_attr" look="gain" x={4} y={34} width={190} overflow="shrink" text="防御+23423" />
    <label var="lab_preview" look="smallLight" x={196} y={36} text="(预览)" />
    <label var="lab_level" look="warning" x={4} y={60} visible={false} text="等级不符" />
    <TextButton
      var="btn_putOff"
      look="teal"
      labelSize={22}
      x={244}
      y={16}
      width={104}
      height={60}
      click="page"
      label="拆卸"
    />
  </box>,
);
