/*
 * Lays out the bag page, with the hero and his gear on one side and the item sheet on the other.
 * Gear slots are generated from position numbers, and the sheet's three category tabs from a list
 * of kinds. Below the tabs come the capacity and a scrolling item grid, with a breakdown button at
 * the foot. An empty box for hero details and a hidden equipment tip come last, so they lie over
 * the page.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { HeroHeader, HeroSpace, LevelUp, Pedestal, SHEET, Sheet } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Cell, IconBig, IconButton, RedDot, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * The first word of each pair builds the names btn_, btn_L and lab_ for its tab; the second is the
 * caption. The first pair is the tab drawn as selected at the start.
 */
const KINDS = [
  ["equip", "装 备"],
  ["item", "道 具"],
  ["materials", "材 料"],
];

/** Positions of the gear on either side of the hero. */
const SLOTS = { box_left: [13, 12, 5, 3], box_right: [10, 11, 4, 8] };

/**
 * The key order of SLOTS matters: the first box goes to x 0 and the second to x 400. The numbers
 * only name the slots, while their order in the array sets the height, 118 pixels per step, so
 * equip_13 is at y 0 and equip_3 at y 354. Each slot carries the same string as var and name.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <box var="box_main" {...full} mouseThrough>
    <HeroSpace>
      <Pedestal />
      <box var="box_heroSpine" x={250} y={440} />
      {Object.entries(SLOTS).map(([box, positions], side) => (
        <box var={box} x={side === 0 ? 0 : 400} width={100} height={470} mouseThrough>
          {positions.map((position, index) => (
            <IconBig var={`equip_${position}`} name={`equip_${position}`} scale={0.9} y={index * 118}>
              <RedDot name="sp_redPoint" />
            </IconBig>
          ))}
        </box>
      ))}
      {/* Wings and the pet that follows, over his head. */}
      {[1, 9].map((position, index) => (
        <IconBig var={`equip_${position}`} name={`equip_${position}`} scale={0.7} x={168 + index * 87} />
      ))}
      <HeroHeader name="岚" />
      <IconButton var="btn_heroInfo" of="help" x={360} y={30} />
      <LevelUp />
    </HeroSpace>
    <Sheet var="img_bag" centerY={undefined} top={84} bottom={12}>
      {KINDS.map(([kind, caption], index) => {
        // Button, highlight and caption share this rectangle, so they stay aligned; tabs start at
        // x 18, 160 and 302 with 6 pixels between them.
        const place = { x: 18 + index * 142, y: 18, width: 136, height: 58 };
        // The gold image lies over the teal button and ignores the mouse, so presses still reach
        // the button while its tab is highlighted. The caption is a separate label on top because
        // the gold image would cover text inside the button. Its y of 31 must stay after the
        // spread, or the shared y of 18 would win.
        return [
          <button var={`btn_${kind}`} {...skin("teal")} {...place}>
            <Sound click="page2" />
            <RedDot name="sp_redPoint" />
          </button>,
          <image var={`btn_${kind}L`} {...skin("gold")} {...place} visible={index === 0} mouseEnabled={false} />,
          <label
            var={`lab_${kind}`}
            fontSize={23}
            bold
            color={index === 0 ? "#f2e5d4" : "#a9ceeb"}
            stroke={3}
            strokeColor={color.night}
            {...place}
            y={31}
            align="center"
            mouseEnabled={false}
          >
            {caption}
          </label>,
        ];
      })}
      <label var="lab_bagCap" look="number" x={470} y={34} width={64} align="right" text="222" />
      <label var="lab_bagCapMax" look="light" x={538} y={37} text="/300" />
      <list
        var="list_bag"
        x={25}
        top={84}
        bottom={76}
        width={570}
        repeatX={5}
        spaceX={5}
        spaceY={8}
        scroll="y"
        selectEnable
      >
        <Cell>
          <IconBig />
        </Cell>
      </list>
      <TextButton var="btn_breakDown" look="gold" x={220} bottom={4} width={180} click="reward" label="一键分解" />
    </Sheet>
    <box var="box_heroInfo" right={SHEET.right} centerY={36} width={SHEET.width} height={SHEET.height} mouseThrough />
    <Skin of="panelDark" var="img_equipTip" centerX={-337} centerY={-150} width={500} height={160} visible={false}>
      <IconBig var="icon_putonEquip" x={20} y={25} />
      <label var="lab_equipName" look="headingLight" fontSize={22} x={146} y={22} text="技能名称" />
      <html var="lab_equipDesc" fontSize={22} color="#f28a1a" wordWrap x={146} y={58} width={330}>
        攻击时有机会唤起一阵旋风。
      </html>
    </Skin>
  </box>,
);
