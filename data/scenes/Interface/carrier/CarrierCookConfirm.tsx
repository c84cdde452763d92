/*
 * Confirms the cooking of one dish: the dish on top, its ingredients in a sideways list, a row to
 * set the count, and the cook button.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { BackButton, CabinPopup, Dish, IngredientCell } from "../../../theme/homeShip.tsx";
import { Cell, Dim, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * An entry without a width gets 64 when it is unpacked below.
 */
const COUNTERS = [
  { name: "btn_countSub", caption: "-", x: 90 },
  { name: "btn_countAdd", caption: "+", x: 304 },
  { name: "btn_max", caption: "最多", x: 382, width: 100 },
];

/**
 * A caption longer than one character gets label size 20 instead of 30, so it fits its button. The
 * count field spans x 164 to 294, with 10 pixels to the minus button and to the plus button.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <CabinPopup title="烹饪" width={560} height={510}>
    <box x={30} y={36} width={500} height={150} mouseThrough>
      <Dish />
    </box>
    <Skin of="divider" x={40} y={186} width={480} />
    <list var="list_costs" centerX={0} y={202} width={490} height={124} repeatY={1} spaceX={12} scroll="x">
      <Cell>
        <IngredientCell />
      </Cell>
    </list>
    {COUNTERS.map(({ name, caption, x, width = 64 }) => (
      <TextButton
        var={name}
        look="plain"
        labelSize={caption.length > 1 ? 20 : 30}
        x={x}
        y={344}
        width={width}
        height={60}
        label={caption}
      />
    ))}
    <Skin of="insetDark" x={164} y={346} width={130} height={56} />
    <label var="lab_curCount" look="number" x={164} y={360} width={130} align="center" text="1" />
    <TextButton var="btn_cookFood" look="gold" x={180} y={424} width={200} click="equip" label="烹饪" />
    <BackButton />
  </CabinPopup>,
);
