/*
 * Lays out the dialog for pets that raise experience gain, a popup with a single column list. Each
 * row shows a portrait, the pet's name and bonus, and two buttons, one to buy and wear it and one
 * just to wear it.
 */
import { scene } from "#scene";
import { Cell, Popup, Skin, Sound } from "../../../theme/parts.tsx";

/**
 * The row is repeated, so its parts carry a name or nothing; a var could not stand for several
 * copies. The buttons sit side by side, the first ending at 538 and the second running from 550 to
 * 680, which leaves 20 to the row's edge. The price begins at 156 in a button of 200, so it has 44
 * units of room.
 */
export default scene(
  "Dialog",
  { width: 760, height: 520 },
  <Popup size={[760, 500]} title="提示" close="btn_close">
    {/* Seen while nothing is on offer. */}
    <label look="text" y={230} width={760} align="center">
      还没有能帮忙的宠物，过些日子再来看看吧。
    </label>
    <list var="list_pets" x={30} y={56} width={700} height={414} repeatX={1} spaceY={10} scroll="y" elastic>
      <Cell>
        <box name="render" width={700} height={130}>
          <Skin of="cardLight" width={700} height={130} />
          <box name="head" x={16} y={16} width={96} height={96}>
            <Skin of="slot" />
            <Skin of="plus" name="img_noHeroHead" x={26} y={26} visible={false} />
            <image
              name="img_haveHeroHead"
              skin="dynamic/datas/icon/item/feather_wind.png"
              x={8}
              y={8}
              width={80}
              height={80}
            />
            <Skin of="strip" name="img_lv" y={68} width={96} height={26} />
            <label name="lab_roleLv" look="over" fontSize={16} y={71} width={96} align="center" text="Lv.32" />
          </box>
          <label look="heading" x={130} y={20} text="飞龙宝宝" />
          <label look="small" x={130} y={54} text="紫嫣红兰妖的" />
          <label look="text" x={130} y={84} text="提升" />
          <label look="text" bold color="#3f8f4c" x={176} y={84} text="20%" />
          <button look="gold" x={338} y={32} width={200}>
            <label look="onGold" fontSize={20} x={18} y={18} text="购买并穿戴" />
            <image skin="dynamic/datas/icon/item/diamond.png" x={124} y={17} width={28} height={28} />
            <label look="onGold" fontSize={20} x={156} y={18} text="28" />
            <Sound click="confirm" />
          </button>
          <button look="teal" x={550} y={32} width={130} label="穿戴" />
        </box>
      </Cell>
    </list>
  </Popup>,
);
