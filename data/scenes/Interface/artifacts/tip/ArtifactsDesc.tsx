import { scene } from "#scene";
import { color } from "../../../../theme/looks.ts";
import { Skin } from "../../../../theme/parts.tsx";
import { TIP_WIDTH } from "../../../../theme/tipBlocks.tsx";

/** Titles have four characters; the text stands beside them. */
export default scene(
  "View",
  { width: TIP_WIDTH, height: 132 },
  <label var="label_title" fontSize={20} bold color={color.gold} x={8} y={12} text="攻击属性" />,
  <html var="label_desc" fontSize={20} color="#f7f2ea" leading={18} x={104} y={12} width={214}>
    挥剑时有两成机会唤来一道暮光，斩向面前的敌人。
  </html>,
  <Skin of="divider" var="img_line" bottom={-4} width={TIP_WIDTH} />,
);
