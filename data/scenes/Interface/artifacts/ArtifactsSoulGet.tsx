/*
 * Shows a newly won soul in a titled window, with the artifact on the left, three attribute rows
 * in the middle and a rich-text skill description on the right.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Artifact, showWon, Won } from "../../../theme/artifacts.tsx";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Each attribute row is 56 pixels below the last, so the captions stand at y 124, 180 and 236. The
 * values are numbered lab_attr1 to lab_attr3 in caption order, so reordering the captions changes
 * which value stands beside which word.
 */
export default scene(
  "View",
  full,
  <Won title="获得器魂" width={800}>
    <Artifact var="ringItem" x={68} y={98} scale={1.4} />
    <SheetHeading x={290} y={62} width={230}>
      属性
    </SheetHeading>
    {["攻击", "防御", "生命"].map((caption, index) => [
      <label look="light" x={306} y={124 + index * 56} text={caption} />,
      <label
        var={`lab_attr${index + 1}`}
        look="gain"
        fontSize={22}
        x={370}
        y={122 + index * 56}
        width={130}
        align="right"
      >
        1330
      </label>,
      <Skin of="divider" x={296} y={160 + index * 56} width={216} alpha={0.5} />,
    ])}
    <SheetHeading x={552} y={62} width={210}>
      技能
    </SheetHeading>
    <html var="html_rich" fontSize={18} color="#c7b18b" leading={6} x={568} y={118} width={180}>
      挥剑时有两成机会唤来一道暮光，斩向面前的敌人，造成攻击力一倍半的伤害。
    </html>
  </Won>,
  showWon(),
);
