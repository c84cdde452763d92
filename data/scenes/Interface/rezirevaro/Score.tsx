/*
 * Lays out two panels side by side over a dimmed stage: the score ranking on the left, and kill
 * points with dropped items on the right. PLACES gives the ranking one row per entry.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { digits } from "../../../theme/digits.ts";
import { Dim, Icon, IconButton, Skin } from "../../../theme/parts.tsx";

/**
 * The three ranks come first and the player last; the rows rely on this, as index < 3 decides
 * which of them get a rank digit.
 */
const PLACES = ["第一名ID", "第二名ID", "第三名ID", "玩家ID"];

/**
 * Rows step by 92 from y 100, so the fourth reaches from 376 to 456 inside the 500 high panel,
 * while a fifth would end at 548, outside it. The buttons at y 520 stand below the panel but still
 * within the 600 high box.
 */
export default scene(
  "View",
  full,
  <Dim alpha={0.75} />,
  <box name="box_bg" {...full} mouseThrough>
    <image name="dian" skin="res/main/mask.png" {...full} alpha={0.4} />
  </box>,
  <box name="box_left" centerX={-310} centerY={0} width={580} height={600} mouseThrough>
    <Skin of="panelDark" width={580} height={500} />
    <label look="headingLight" y={24} width={580} align="center" text="积分排行榜" />
    <label look="smallLight" y={64} width={580} align="center" text="前三名外显展示区域" />
    {PLACES.map((place, index) => (
      <box x={30} y={100 + index * 92} width={520} height={80}>
        <Skin of="card" width={520} height={80} />
        {index < 3 && <clip {...digits} value={String(index + 1)} x={26} y={22} />}
        <label look="light" x={90} y={26} text={place} />
        <clip {...digits} value="999" x={380} y={22} />
      </box>
    ))}
    <button name="btn_retry" look="teal" x={90} y={520} width={190} label="再打一次" />
    <button name="btn_score" look="teal" x={300} y={520} width={190} label="积分奖励" />
  </box>,
  <box name="box_right" centerX={310} centerY={0} width={580} height={600} mouseThrough>
    <Skin of="panelDark" width={580} height={500} />
    <label look="headingLight" x={30} y={24} text="杀怪积分" />
    <label look="light" x={30} y={70} text="击杀 /5" />
    <progress name="slide" look="gold" value={0.6} x={130} y={74} width={420} />
    <label look="headingLight" x={30} y={130} text="掉落物品" />
    {[0, 1, 2, 3, 4].map((index) => (
      <Icon x={30 + index * 106} y={174} />
    ))}
    <button name="btn_confirm" look="gold" x={195} y={520} width={190} label="确 认" />
    <IconButton name="btn_rule" of="help" x={536} y={40} />
    <label look="smallLight" x={440} y={32} text="规则说明" />
  </box>,
);
