/*
 * Lays out the formation screen: three stands on a meadow, five numbered presets on the left, the
 * battle button on the right and a row of hero cards at the bottom. The table of stands places the
 * discs, the heroes and the unlock notes, so they move together. The cards come from the
 * FormationHeroItem scene.
 */
import { scene } from "#scene";
import { full, middle, times } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { Cell, IconButton, Nested, RedDot, Skin, TextButton } from "../../../theme/parts.tsx";
import { ScreenTop } from "../../../theme/screenTop.tsx";

/** Middle of each stand. The leader stands in front. */
const STANDS = [
  { x: 520, y: 350 },
  { x: 250, y: 320 },
  { x: 790, y: 320 },
];

/**
 * A hero picture is 300 high and centred 150 above its stand, so its lower edge meets the middle
 * of the disc. The discs are drawn in a pass of their own, before the heroes, so none covers a
 * hero. The notes skip the first stand, hence index + 2: the first note is lab_openCondition2, at
 * the second stand. The preset numbers are 68 apart, the height of img_selectBg, so preset 3 needs
 * that frame at y 10 + 2 * 68 = 146.
 */
export default scene(
  "View",
  full,
  // Raised, so that the heroes stand on the meadow and not over it.
  <Backdrop view="meadow" name="bg" top={-176} bottom={176} />,
  <image var="img_up" name="up" centerX={0} bottom={264} width={1040} height={384} mouseEnabled>
    {STANDS.map(({ x, y }, index) => (
      <Skin of="disc" var={`img_stage${index + 1}`} x={x - 110} y={y - 28} width={220} height={56} />
    ))}
    {STANDS.map(({ x, y }, index) => (
      <image var={`img_spContainer${index + 1}`} x={x} y={y - 150} width={230} height={300} {...middle} />
    ))}
    {STANDS.slice(1).map(({ x, y }, index) => (
      <label
        var={`lab_openCondition${index + 2}`}
        look="over"
        x={x - 130}
        y={y - 70}
        width={260}
        align="center"
        mouseEnabled={false}
      >
        通关第一章解锁
      </label>
    ))}
  </image>,
  <image var="img_memory" left={24} bottom={276} width={76} height={360} mouseEnabled>
    <Skin of="panelDark" width={76} height={360} />
    <Skin of="cardOn" var="img_selectBg" x={8} y={10} width={60} height={68} />
    {times(5, (index) => (
      <label
        var={`lab_prefab${index + 1}`}
        look="title"
        x={8}
        y={10 + index * 68}
        width={60}
        height={68}
        align="center"
        valign="middle"
        mouseEnabled
      >
        {index + 1}
      </label>
    ))}
  </image>,
  <box var="box_add" right={30} bottom={420} width={150} height={170} visible={false}>
    <image var="img_spContainer4" width={150} height={130} />
    <Skin of="plus" var="img_add" x={53} y={40} />
    <label look="over" y={130} width={150} align="center" text="添加助阵玩家" />
  </box>,
  <TextButton
    var="btn_enter"
    look="gold"
    right={28}
    bottom={284}
    width={210}
    height={84}
    labelSize={32}
    click="tab2"
    label="战 斗"
  >
    <RedDot name="sp_redPoint" />
  </TextButton>,
  <Skin of="panelDark" name="down" left={0} right={0} bottom={-14} height={276} mouseEnabled />,
  <list var="list_hero" left={86} right={86} bottom={14} height={226} repeatY={1} spaceX={14} scroll="x" selectEnable>
    <Cell>
      <Nested scene="FormationHeroItem" in="Interface/formation" />
    </Cell>
  </list>,
  <IconButton var="btn_left" of="arrowLeft" left={20} bottom={96} />,
  <IconButton var="btn_right" of="arrowRight" right={20} bottom={96} />,
  <ScreenTop title="编队" />,
);
