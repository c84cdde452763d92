/*
 * Arranges the wing page for relics: six sockets on the left and a sheet with score, attributes,
 * upgrade cost and actions beside them. The sheet has two states, one for a worn relic and one for
 * an empty socket, and both are built in advance.
 */
import { scene } from "#scene";
import { Icon, IconButton, Skin, TextButton } from "../../../theme/parts.tsx";
import { enter, Sockets, WingSheet, wingPage } from "../../../theme/wings.tsx";

/**
 * box_noWear and box_gemInfo cover the same rectangle and box_noWear starts hidden, so exactly one
 * of them should show. The two attribute rows come from the indexes 1 and 2, at y 30 and 94. Their
 * labels repeat the names attrName and attrValue, so they have to be looked up within box1 or
 * box2, whereas box_add1 and box_add2 have vars of their own.
 */
export default scene(
  "View",
  wingPage,
  <Sockets count={6} left={140} centerY={36} />,
  <WingSheet>
    <label look="headingLight" x={30} y={30} text="圣骸评分" />
    <label var="lab_score" look="number" x={150} y={31} text="12350" />
    <IconButton var="btn_rule" of="help" x={420} y={42} />
    <Skin of="insetDark" x={24} y={80} width={412} height={170} />
    <box var="box_noWear" x={24} y={80} width={412} height={170} visible={false}>
      <label look="light" y={50} width={412} align="center" text="当前未佩戴任何圣骸" />
      <label look="smallLight" y={90} width={412} align="center" text="请先点击孔位佩戴圣骸" />
    </box>
    <box var="box_gemInfo" x={24} y={80} width={412} height={170}>
      {[1, 2].map((index) => (
        <box name={`box${index}`} x={20} y={30 + (index - 1) * 64} width={372} height={44}>
          <label name="attrName" look="light" text="生命五个字：" />
          <label name="attrValue" look="gain" x={140} text="+200086" />
          <box var={`box_add${index}`} x={270} width={100} height={40}>
            <label look="smallLight" text="(" />
            <Skin of="arrowUp" name="add" x={10} />
            <label look="smallLight" x={46} text="200）" />
          </box>
        </box>
      ))}
    </box>
    <box var="box_cost" x={24} y={266} width={412} height={110}>
      <label look="headingLight" x={40} y={34} text="消" />
      <label look="headingLight" x={72} y={34} text="耗" />
      <Icon var="view_cost" x={158} y={6} />
    </box>
    <TextButton var="btn_levelUp" look="gold" x={130} y={388} width={200} click="equip" label="升 级" />
    <button var="btn_wear" look="teal" x={30} y={462} width={190} label="佩 戴" />
    <button var="btn_replace" look="teal" x={240} y={462} width={190} label="替 换" />
    <TextButton var="btn_overview" look="plain" x={30} y={538} width={190} height={56} label="圣骸总览" />
    <TextButton var="btn_totalAttr" look="plain" x={240} y={538} width={190} height={56} label="累计属性" />
  </WingSheet>,
  enter(),
);
