/*
 * Declares the equipment bag as a sheet near the right edge, with a scrolling grid to pick from
 * and buttons to cancel or confirm. The root lets the mouse through outside the sheet, so what
 * lies behind it can stay usable.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Sheet, SheetHeading } from "../../../theme/heroPages.tsx";
import { Cell, IconBig, IconButton, RedDot, TextButton } from "../../../theme/parts.tsx";

/**
 * The single cell is the template that the list repeats. Four columns with three gaps of 10 leave
 * 111 for each cell in the width of 474, so a wider icon needs fewer columns or a wider list.
 */
export default scene(
  "View",
  { name: "equip_bag", ...full, mouseThrough: true },
  <box var="box_main" right={184} centerY={36} width={500} height={624}>
    <Sheet right={0} centerY={0} width={500}>
      <SheetHeading x={24} y={22}>
        装备背包
      </SheetHeading>
      <list
        var="list_bag"
        x={14}
        y={72}
        width={474}
        height={462}
        repeatX={4}
        spaceX={10}
        spaceY={10}
        scroll="y"
        selectEnable
      >
        <Cell>
          <IconBig />
        </Cell>
      </list>
      <TextButton var="btn_cancel" look="teal" x={40} y={548} click="page" label="取消" />
      <TextButton var="btn_confirm" look="gold" x={270} y={548} width={180} label="确认选择">
        <RedDot name="sp_redPoint" />
      </TextButton>
      <IconButton var="btn_back" of="close" x={470} y={14} click="page" />
    </Sheet>
  </box>,
);
