/*
 * Panel describing a skill: icon, name and level on top, then its effect and that of the next
 * level, each under a heading.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { IconBig, Skin } from "../../../theme/parts.tsx";

/**
 * Gold caption on a strip; name becomes the var, so code can reach the strip. The width of 490
 * leaves 20 on each side of the panel.
 */
const Heading = ({ name, y, children }: { name: string; y: number; children: string }) => (
  <Skin of="heading" var={name} x={20} y={y} width={490}>
    <label fontSize={19} bold color={color.gold} x={36} y={6}>
      {children}
    </label>
  </Skin>
);

/**
 * Positions are fixed: each text starts 44 below its heading, and the effect has 80 before the
 * second heading at 250.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <image var="img_bg" {...skin("tip")} width={530} height={380} mouseEnabled>
    <IconBig var="icon_skill" x={20} y={20} scale={0.8} />
    <label var="lab_skillName" look="headingLight" x={124} y={28} width={386} text="技能名称" />
    <label var="lab_lv" look="light" x={124} y={64} text="2级" />
    <Heading name="img_desc" y={126}>
      效果描述
    </Heading>
    <html var="lab_skillDesc" fontSize={19} color={color.ivory} leading={6} x={26} y={170} width={482}>
      造成伤害
    </html>
    <Heading name="img_nextLv" y={250}>
      下一等级
    </Heading>
    <html var="lab_nextLv" fontSize={19} color={color.mist} leading={6} x={26} y={294} width={482} />
  </image>,
);
