/*
 * Lays out a popup for automatic buying, with four item columns, a line with an amount below them,
 * and cancel and confirm buttons.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { IconBig, Popup, Skin } from "../../../theme/parts.tsx";

/**
 * Columns are 172 pixels apart, from x 46 to 562, and the last ends at 712 within the 760-pixel
 * popup. The buttons leave 150 pixels free on either side.
 */
export default scene(
  "View",
  full,
  <Popup name="bg" size={[760, 480]} title="自动购买设置">
    {times(4, (index) => (
      <box x={46 + index * 172} y={70} width={150} height={220}>
        <IconBig x={20} />
        <label look="text" fontSize={16} y={120} width={150} height={44} align="center" wordWrap>
          {index === 0 ? "大翅膀鸡翅(珍惜)" : "最多八个字八个字"}
        </label>
        <Skin of="teal" x={30} y={170} width={90} height={44}>
          <label look="light" width={90} y={8} align="center" text="OFF" />
        </Skin>
      </box>
    ))}
    <label look="text" x={46} y={318} text="刷新后自动钻石购买" />
    <label look="heading" x={560} y={316} width={150} align="right" text="400000" />
    <button name="btn_cancel" look="teal" x={150} y={380} width={190} label="取 消" />
    <button name="btn_confirm" look="gold" x={420} y={380} width={190} label="确 定" />
  </Popup>,
);
