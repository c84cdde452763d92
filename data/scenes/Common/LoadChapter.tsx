/*
 * Covers the view with a dark ground while a chapter loads, with places for an effect and a
 * figure.
 */
import { scene } from "#scene";
import { full } from "../../theme/arrange.tsx";

export default scene(
  "View",
  { ...full, mouseEnabled: true },
  <label {...full} bgColor="#0b1a22" />,
  <image var="img_effContainer" {...full} />,
  <image var="img_spine" right={170} bottom={60} />,
  <button var="btn_test" look="plain" right={20} top={20} visible={false} label="测试" />,
);
