/*
 * Lays out the kitchen cabin: the orders of a kitchen in a sideways-scrolling panel, the automatic
 * production rate, floor buttons, and a drawer with the list of kitchens. The drawer starts
 * outside the view and the orders panel inside it. Both lists are selectable, and their cells hold
 * sample content under fixed names for code to fill.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Drawer, FloorButton, ShipFloor, ShipRoom, Unbuilt } from "../../../theme/homeShip.tsx";
import { skin } from "../../../theme/kit.ts";
import { Cell, Icon, Skin } from "../../../theme/parts.tsx";

/**
 * Size of a row in the drawer. Four rows with gaps of 10 take 4 * 92 + 3 * 10 = 398 of the list's
 * 408; more have to be scrolled to.
 */
const KITCHEN = { width: 228, height: 92 };
/**
 * Size of an order. Three orders with gaps of 8 take 532 of the list's 593, so a fourth is cut off
 * at the edge.
 */
const ORDER = { width: 172, height: 196 };

/**
 * The drawer's left of -255 is minus its own width, which puts its panel just outside the view;
 * change the two together. The arrow beside the orders uses the same trick, hanging its full width
 * of 44 outside the panel. The steam box has no size and only marks a point.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <ShipRoom sky={3} cabin="kitchen" var="img_kitchen" />,
  <box var="box_steam" centerX={158} bottom={372} width={0} height={0} mouseThrough />,
  <box var="box_kitchen" {...full} mouseThrough>
    <ShipFloor />
    <box var="box_kitchenBtns" {...full} mouseThrough>
      <image var="img_kitchenList" {...skin("panelDark")} left={180} top={246} width={600} height={224} mouseEnabled>
        <list
          var="list_orders"
          x={3}
          y={14}
          width={593}
          height={ORDER.height}
          repeatY={1}
          spaceX={8}
          scroll="x"
          selectEnable
        >
          <Cell>
            <box {...ORDER}>
              <image name="img_orderBg" {...skin("card")} {...ORDER}>
                <label name="lab_name" look="light" y={12} width={ORDER.width} align="center" overflow="shrink">
                  订单
                </label>
                <Icon name="icon" x={38} y={46} />
                <Skin of="plus" name="img_add" x={64} y={74} visible={false} />
                <label name="lab_time" look="over" y={156} width={ORDER.width} align="center" text="00:00:00" />
              </image>
            </box>
          </Cell>
        </list>
        <image var="img_arrow" right={-44} centerY={0} width={44} height={84} mouseEnabled>
          <Skin of="panelDark" width={44} height={84} />
          <Skin of="arrowRight" x={4} y={17} width={36} height={50} />
        </image>
      </image>
      <box var="box_system" right={90} top={260} width={220} height={64}>
        <Skin of="card" width={220} height={64} />
        <label look="light" x={24} y={20} text="自动生产" />
        <label var="lab_percent" look="gain" x={130} y={20} width={70} align="right" text="100%" />
      </box>
      <FloorButton var="btn_collectFood" look="gold" right={290}>
        一键收获
      </FloorButton>
      <FloorButton var="btn_closeKitchen" centerX={0} visible={false}>
        电梯上行
      </FloorButton>
      <FloorButton var="btn_createKitchen" right={90}>
        建造
      </FloorButton>
    </box>
    <box var="box_kitchenList" left={-255} top={150} width={255} height={440} mouseThrough>
      <Drawer name="btn_kitchenList" caption="厨房" top={350} />
      <Skin of="panelDark" width={255} height={440} mouseEnabled />
      <list
        var="list_kitchen"
        x={14}
        y={16}
        width={KITCHEN.width}
        height={408}
        repeatX={1}
        spaceY={10}
        scroll="y"
        selectEnable
      >
        <Cell>
          <box {...KITCHEN}>
            <Skin of="card" {...KITCHEN} />
            <image name="img_coin" skin="dynamic/datas/icon/item/gold.png" x={180} y={28} width={36} height={36} />
            <Skin of="cardOn" name="img_selected" {...KITCHEN} visible={false} />
            <Unbuilt {...KITCHEN} line={52} />
            <label name="lab_name" look="light" fontSize={18} x={14} y={16} width={166} overflow="shrink">
              1号烹饪舱Lv.3
            </label>
          </box>
        </Cell>
      </list>
    </box>
  </box>,
);
