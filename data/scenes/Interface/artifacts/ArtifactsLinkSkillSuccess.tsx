/*
 * Lays out the notice of an activated resonance skill inside the shared Won frame: icon at the
 * left, type and description beside it, the next level's condition below.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { showWon, Won } from "../../../theme/artifacts.tsx";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { Icon } from "../../../theme/parts.tsx";

/**
 * The description has 134 of height, from 106 to the heading at 240.
 */
export default scene(
  "View",
  full,
  <Won title="共鸣技激活成功" width={760}>
    <Icon var="iconView" x={78} y={108} scale={1.4} />
    <label look="smallLight" fontSize={20} x={300} y={66} text="类型：" />
    <label var="lab_skill" look="light" x={360} y={66} text="主动技能" />
    <html var="html_skillDesc" look="storyLight" x={300} y={106} width={420}>
      六盏器魂一同亮起，照得敌人无处可藏，三息之内受到的伤害加重两成。
    </html>
    <SheetHeading x={290} y={240} width={440}>
      下一等级开启条件
    </SheetHeading>
    <html var="html_condition" look="light" x={306} y={292} width={420} innerHTML="器魂总星级达到200级" />
  </Won>,
  showWon(),
);
