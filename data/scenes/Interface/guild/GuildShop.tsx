/*
 * Lays out the guild shop: its level on top, a scrolling grid of goods in the middle, and a
 * refresh note with the upgrade button at the bottom.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { GuildScreen } from "../../../theme/guild.tsx";
import { Cell, IconBig, Skin } from "../../../theme/parts.tsx";

/**
 * Five cells of 240 with four gaps of 20 fill the list's width of 1280 exactly, so a wider cell
 * needs fewer columns or smaller gaps. The exchange button, the sold note and the level note share
 * one spot near the foot of the cell; the notes start hidden because they would be drawn over the
 * button.
 */
export default scene(
  "View",
  full,
  <GuildScreen title="商城">
    <box var="box_num" centerX={0} top={84} width={300} height={40} mouseThrough>
      <label look="light" x={40} y={8} text="商店等级：" />
      <label look="number" x={150} y={6} text="Lv." />
    </box>
    <list centerX={0} top={132} bottom={100} width={1280} repeatX={5} spaceX={20} spaceY={16} scroll="y">
      <Cell>
        <box width={240} height={300}>
          <Skin of="card" width={240} height={300} />
          <IconBig x={65} y={24} />
          <label look="light" y={150} width={240} align="center" text="名字有六个字" />
          <label look="smallLight" y={186} width={240} align="center" text="今日库存2/2" />
          <button look="gold" x={40} y={218} width={160} label="兑 换" />
          <label look="smallLight" y={240} width={240} align="center" visible={false} text="已兑换" />
          <label look="warning" y={240} width={240} align="center" visible={false} text="商店达到Lv.3可购买" />
        </box>
      </Cell>
    </list>
    <label look="light" left={60} bottom={38} text="每天早上5点刷新商品数量" />
    <button look="gold" right={60} bottom={18} width={200} label="商店升级" />
  </GuildScreen>,
);
