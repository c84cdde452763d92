/*
 * One text row, 208 wide to match the list in BTDebugUI01 that repeats it.
 */
import { scene } from "#scene";

export default scene(
  "View",
  { width: 208, height: 40 },
  <label var="lab_bt" fontSize={18} bold color="#101010" bgColor="#87908f" padding="10,8,8,8" width={208} height={40}>
    lable
  </label>,
);
