/*
 * Asks for a decision in a dark popup over a dimmed view, with rich text that scrolls, a single
 * row of item cells, and buttons to cancel or confirm.
 */
import { scene } from "#scene";
import { full } from "../../theme/arrange.tsx";
import { Cell, Dim, IconBig, Popup } from "../../theme/parts.tsx";

/**
 * The confirm caption is a label with its own var, so code can reword it apart from the button.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <Popup dark size={[620, 380]} title="提示" titleVar="label_title">
    <image var="desc_layout" x={60} y={56} width={500} height={224}>
      <html var="rich_desc" look="text" width={500} align="center" overflow="scroll" />
    </image>
    <list var="list_item" centerX={0} y={164} width={500} height={110} repeatY={1} spaceX={20}>
      <Cell>
        <IconBig />
      </Cell>
    </list>
    <button var="btn_close" look="teal" x={90} y={294} width={190} height={64} label="取 消" />
    <button var="btn_ok" look="gold" x={340} y={294} width={190} height={64}>
      <label var="label_ok" look="onGold" width={190} y={14} align="center" text="确 认" />
    </button>
  </Popup>,
);
