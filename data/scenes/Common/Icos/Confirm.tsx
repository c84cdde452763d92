/*
 * Asks for a yes or no in a small popup with centred rich text, without the dimmed backdrop or an
 * item list of its own.
 */
import { scene } from "#scene";
import { Popup } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { noview: true, width: 560, height: 320 },
  <Popup var="desc_layout" size={[560, 320]} title="确认界面" titleVar="label_title">
    <html var="rich_desc" look="text" x={50} y={70} width={460} align="center" />
    <button var="btn_close" look="teal" x={70} y={230} width={180} label="取 消" />
    <button var="btn_ok" look="gold" x={310} y={230} width={180} label="确 认" />
  </Popup>,
);
