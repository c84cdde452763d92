/*
 * Lays out the forging page in three columns: a list of pieces, a board with four corner slots
 * around a centre icon, and a strip of tabs. The list repeats the zhaugbei_list scene as its cell.
 * The slots come from a small table of grid positions.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { Cell, IconBig, IconButton, Nested, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Column and row of each slot, 0 or 1, scaled on the board: downyou [1, 1] lands at x 60 + 330 =
 * 390 and y 60 + 260 = 320. Key order also numbers the backgrounds, so upzuo holds bg_kaung1 and
 * downyou bg_kaung4.
 */
const CORNERS = { upzuo: [0, 0], upyou: [1, 0], downzuo: [0, 1], downyou: [1, 1] };

/**
 * The glow and the diamond share the centre 280, 230, so move them together. tittle_choose has the
 * size of a tab and starts on the first one. The slot and lock below the tabs share one place and
 * both start hidden.
 */
export default scene(
  "View",
  { width: 1180, height: 620, mouseThrough: true },
  <box name="zuo" width={360} height={620}>
    <Skin of="panelDark" width={360} height={620} />
    <list x={20} y={20} width={320} height={580} repeatX={1} spaceY={10} scroll="y" selectEnable>
      <Cell>
        <Nested scene="zhaugbei_list" in="Interface/equip" />
      </Cell>
    </list>
  </box>,
  <box name="pan" x={390} width={560} height={620}>
    <Skin of="panelDark" width={560} height={620} />
    {Object.entries(CORNERS).map(([name, [x, y]], index) => (
      <box name={name} x={60 + x * 330} y={60 + y * 260} width={110} height={110}>
        <Skin of="slot" name={`bg_kaung${index + 1}`} width={110} height={110} />
      </box>
    ))}
    <Skin of="glow" name="light" x={180} y={130} width={200} height={200} blendMode="add" />
    <image name="diamond" skin="dynamic/datas/icon/item/diamond_blue.png" x={240} y={190} width={80} height={80} />
    <IconBig var="iconView" x={225} y={175} />
    <Skin of="help" name="icon_tip" x={400} y={20} visible={false} />
    <label look="smallLight" y={460} width={560} align="center" text="请在左侧列表选择需要融合的圣骸" />
    <TextButton var="btn_fuse" look="gold" x={180} y={520} width={200} click="reward" label="打 造" />
    <IconButton var="btn_rule" of="help" x={520} y={42} />
  </box>,
  <box name="tittle" x={970} width={200} height={620}>
    {["头 盔", "肩 甲", "衣 服", "戒 指", "武 器"].map((caption, index) => (
      <button look="sideTab" selected={index === 0} y={index * 74} width={200} height={66} label={caption} />
    ))}
    <Skin of="cardOn" name="tittle_choose" width={200} height={66} />
    {times(2, (index) => (
      <Skin
        of={index === 0 ? "slot" : "lock"}
        name={index === 0 ? "bg_kuang" : "bg_kuang_lock"}
        x={52}
        y={420}
        visible={false}
      />
    ))}
  </box>,
);
