/*
 * Sets a skill icon beside two rich-text lines for name and type.
 */
import { scene } from "#scene";
import { skin } from "../../../../theme/kit.ts";
import { Icon } from "../../../../theme/parts.tsx";
import { TIP_WIDTH } from "../../../../theme/tipBlocks.tsx";

/**
 * The background comes first so that it lies behind the rest; its height of 96 repeats the scene's
 * and must change with it.
 */
export default scene(
  "View",
  { width: TIP_WIDTH, height: 96 },
  <image var="bg" {...skin("insetDark")} width={TIP_WIDTH} height={96} />,
  <Icon var="skillIcon" x={10} y={10} scale={0.79} />,
  <html var="label_name" fontSize={20} color="#ffffff" x={98} y={16} width={280} innerHTML="乱披风之舞.Lv1" />,
  <html var="label_type" fontSize={20} color="#ffffff" x={98} y={52} width={280} innerHTML="技能类型 : 主动技能" />,
);
