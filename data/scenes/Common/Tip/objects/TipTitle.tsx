/*
 * Heads a tip with a name and two buttons. The name is cut off at 4 + 170 = 174 so that it cannot
 * run under the compare button at 178.
 */
import { scene } from "#scene";
import { TextButton } from "../../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 328, height: 44 },
  <label var="lab_name" look="headingLight" x={4} y={7} width={170} overflow="hidden" text="替换器魂" />,
  <TextButton var="btn_compare" look="plain" labelSize={17} x={178} width={70} height={44} label="比较" />,
  <TextButton var="btn_close" look="plain" labelSize={17} x={254} width={70} height={44} label="关闭" />,
);
