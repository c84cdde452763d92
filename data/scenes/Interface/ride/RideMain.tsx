/*
 * Frames the mount pages with a backdrop, tabs on the right and a title bar on top. The box
 * box_uiContainer is empty here and comes before tabs and bar, so what is put into it is drawn
 * beneath them.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { ScreenBack, SideTabs, Skin } from "../../../theme/parts.tsx";

/**
 * Feeds both tabs and titles: the first entry gets img_title1, and a new entry adds a title box as
 * well.
 */
const TABS = [
  { caption: "坐 骑", title: "坐骑", red: "byCode" },
  { caption: "升 星", title: "骑术升星" },
  { caption: "精 通", title: "骑术精通" },
  { caption: "皮 肤", title: "坐骑皮肤" },
] as const;

/**
 * Only the first title starts visible, and the checks on index give the vars img_funcName and
 * lab_funcName to that one alone. The buttons item4 and item5 share y 288, so at most one should
 * be shown.
 */
export default scene(
  "View",
  full,
  <Backdrop view="harbour" name="bg" />,
  <box var="box_uiContainer" {...full} mouseThrough />,
  <box var="box_right" right={10} top={96} width={176} height={440} mouseThrough>
    {times(3, (index) => (
      <Skin of="shade" var={`bg_little${index + 1}_`} visible={false} />
    ))}
    <SideTabs width={176} items={TABS}>
      <button name="item4" look="sideTab" y={288} width={176} height={64} visible={false} label="技 能" />
      <button name="item5" look="sideTab" y={288} width={176} height={64} visible={false} label="装备技能" />
      <sprite name="flag" />
      <sprite name="labelFlag" />
    </SideTabs>
  </box>,
  <box var="box_top" left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" left={0} right={0} />
    {TABS.map(({ title }, index) => (
      <box var={`img_title${index + 1}`} left={104} top={17} width={260} height={40} visible={index === 0}>
        {index === 0 && <image var="img_funcName" width={40} height={40} visible={false} />}
        <label {...(index === 0 && { var: "lab_funcName" })} look="title" text={title} />
      </box>
    ))}
    <ScreenBack var="btn_home" />
  </box>,
);
