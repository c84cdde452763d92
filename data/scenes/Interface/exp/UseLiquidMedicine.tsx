/*
 * Lays out the dialog for buying potions, a popup whose single column list repeats one offer row
 * with an icon, its effect and a price button.
 */
import { scene } from "#scene";
import { Cell, IconBig, Popup, Skin, Sound } from "../../../theme/parts.tsx";

/**
 * Rows are 130 high with 10 between, so three end at 410 and just fit the 414 of the list. Labels
 * sit at fixed x positions: the price has 38 units before the word after it begins.
 */
export default scene(
  "Dialog",
  { width: 640, height: 520 },
  <Popup size={[640, 500]} title="购买药水" close="btn_close">
    {/* Seen while nothing is on offer. */}
    <label look="text" y={230} width={640} align="center">
      商船还没有带来药水，过些日子再来看看吧。
    </label>
    <list var="list_liquid" x={30} y={56} width={580} height={414} repeatX={1} spaceY={10} scroll="y" elastic>
      <Cell>
        <box name="render" width={580} height={130}>
          <Skin of="cardLight" width={580} height={130} />
          <IconBig x={14} y={10} />
          <label look="heading" x={142} y={28} text="紫嫣红兰妖的" />
          <label look="text" x={142} y={72} text="提升" />
          <label look="text" bold color="#3f8f4c" x={188} y={72} text="20%" />
          <label look="small" x={250} y={74} text="Lv.32" />
          <button look="gold" x={400} y={32} width={160}>
            <image skin="dynamic/datas/icon/item/diamond.png" x={14} y={14} width={36} height={36} />
            <label look="onGold" fontSize={22} x={52} y={17} text="28" />
            <label look="onGold" fontSize={22} x={90} y={17} text="购买" />
            <Sound click="confirm" />
          </button>
        </box>
      </Cell>
    </list>
  </Popup>,
);
