import { scene, timeline } from "#scene";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { fadeIn, popIn } from "../../../theme/motions.ts";
import { Dim, Icon, Popup, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <Dim />,
  <Skin of="vignette" var="img_bg" left={0} right={0} top={0} bottom={0} mouseEnabled />,
  <Popup dark var="img_main" size={[760, 380]} title="共鸣技激活成功" anchorX={0.5} anchorY={0.5}>
    <Skin of="rays" x={10} y={40} width={260} height={260} blendMode="add" alpha={0.5} />
    <Icon var="iconView" x={73} y={103} scale={1.4} />
    <label var="lab_name" look="title" fontSize={26} x={20} y={292} width={240} align="center">
      暮光之剑
    </label>
    <label look="smallLight" fontSize={20} x={300} y={66}>
      类型：
    </label>
    <label var="lab_skill" look="light" x={360} y={66}>
      主动技能
    </label>
    <html var="html_skillDesc" look="storyLight" x={300} y={106} width={420}>
      六盏器魂一同亮起，照得敌人无处可藏，三息之内受到的伤害加重两成。
    </html>
    <SheetHeading x={290} y={240} width={440}>
      下一等级开启条件
    </SheetHeading>
    <html var="html_condition" look="light" x={306} y={292} width={420}>
      器魂总星级达到200级
    </html>
  </Popup>,
  <label id="hint" look="smallLight" fontSize={20} centerX={0} centerY={240}>
    点击空白处关闭
  </label>,
  timeline("chuxian", popIn("img_main"), fadeIn("hint", 12)),
);
