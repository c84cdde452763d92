/*
 * Lays out the hunt screen: a tab on top, the choice of a beast with its remaining tries on the
 * left, and the chosen beast with its drops on the right. The left panel keeps its width of 560
 * and the right one takes the rest of the screen.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Icon, Skin, Sky } from "../../../theme/parts.tsx";

/**
 * Script that runs the nested ring scene. HuntTips holds the same path, so a move of that script
 * has to be followed in both.
 */
const RING = "game/interface/artifacts/view/ArtifactsRingItem.ts";

/**
 * The left box ends at 600 and the right one starts at 630. Rows placed by bottom follow the lower
 * edge on taller screens, while those placed by y stay under the top.
 */
export default scene(
  "View",
  full,
  <Sky haze={{ var: "dian" }} />,
  <tab var="toggle" left={40} top={24} labels="狩猎,战报" look="tab" space={8} />,
  <box name="choose_boss" left={40} top={100} bottom={40} width={560} mouseThrough>
    <Skin of="panelDark" {...full} />
    <combo look="drop" labels="暮色森林边缘（一）" x={24} y={24} width={300} />
    <label look="light" x={24} y={84} text="暮色森林边缘（一）" />
    <label look="smallLight" x={220} y={87} text="（100年灵兽）" />
    <label look="light" x={24} bottom={96} text="挑战次数" />
    <label look="number" x={120} bottom={94} text="5/5" />
    <label look="smallLight" x={24} bottom={60} text="00：33：52恢复一次" />
    <button look="plain" x={240} bottom={56} width={120} height={56} label="VIP功能" />
    <button look="gold" x={372} bottom={52} label="挑 战" />
  </box>,
  <box name="boss_info" left={630} right={40} top={100} bottom={40} mouseThrough>
    <Skin of="panelDark" {...full} />
    <label look="title" x={30} y={24} text="巨面毒蛛" />
    <label look="light" x={30} y={76} text="关注：" />
    <checkbox look="check" x={96} y={70} />
    <label look="light" x={30} y={116} text="年份：100年" />
    <label look="light" x={30} y={152} text="争夺：" />
    <label look="light" x={96} y={152} text="1人" />
    <label look="headingLight" x={30} bottom={180} text="灵环掉落" />
    <nested scene="ArtifactsRingItem" runtime={RING} x={30} bottom={40} width={110} height={110} />
    <label look="headingLight" x={260} bottom={180} text="掉落物品" />
    <Icon var="iconView" x={260} bottom={60} />
  </box>,
);
