import { scene } from "#scene";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: true },
  <label left={0} right={0} top={0} bottom={0} bgColor="#0b1a22" />,
  <image var="img_effContainer" left={0} right={0} top={0} bottom={0} />,
  <image var="img_spine" right={170} bottom={60} />,
  <button var="btn_test" look="plain" right={20} top={20} visible={false} label="测试" />,
);
