/*
 * Lays out the entrance page of a ruin: rules and reward preview in a panel on the right, entry
 * buttons below it, and the title bar with back and home on top. The bars are pinned to the screen
 * edges, so they follow the screen size while the panel keeps its own.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { IconBig, ScreenBack, ScreenHome, Skin, Sky } from "../../../theme/parts.tsx";

/**
 * Each rule yields two labels, number and text, so that the texts share one left edge at x = 66.
 * Lines start at 66, 100, 134 and 168; a fifth would start at 202 and run into the heading at 220.
 */
export default scene(
  "View",
  full,
  <Sky sky={{ name: "bg" }} haze={{ name: "dian" }} dim={0.5} />,
  <label look="smallLight" left={60} top={96} text="原画" />,
  <Skin of="panelDark" name="info_bg" right={40} top={96} width={560} height={440}>
    <label look="headingLight" x={30} y={24} text="规则说明：" />
    {["风停之后，遗迹会露出一个时辰。", "两人同行，宝箱更多。", "每日可领两次奖励。", "离开后不能再次进入。"].map(
      (rule, index) => [
        <label look="light" x={30} y={66 + index * 34} text={`${index + 1}：`} />,
        <label look="light" x={66} y={66 + index * 34} text={rule} />,
      ],
    )}
    <label look="headingLight" x={30} y={220} text="奖励预览" />
    {times(4, (index) => (
      <IconBig x={30 + index * 126} y={260} />
    ))}
    <label look="light" x={30} y={392} text="可获奖励次数：0/2" />
    <button name="buy" look="plain" x={230} y={376} width={150} height={56} label="200 购买" />
    <button name="vip" look="plain" x={392} y={376} width={140} height={56} label="VIP功能" />
  </Skin>,
  <box var="box_bottom" right={40} bottom={30} width={760} height={70} mouseThrough>
    <button var="btn_rule" look="plain" y={4} width={160} height={60} label="规则说明" />
    <button var="btn_solo" look="teal" x={320} width={200} label="单人进入" />
    <button var="btn_team" look="gold" x={550} width={200} label="队伍进入" />
  </box>,
  <box var="box_top" left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" var="img_name" left={0} right={0}>
      <label look="title" left={104} top={16} text="最多六个字啊" />
    </Skin>
    <ScreenBack var="btn_back" />
    <ScreenHome var="btn_close" name="home" click="close" />
  </box>,
);
