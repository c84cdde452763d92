/*
 * Lays out the page for breaking down gear. The left panel holds the gear list with a count of
 * chosen pieces and the buttons to cancel or start; the right one holds tick boxes by quality, two
 * luck values and a strip that starts hidden. A filter panel, hidden as well, lies over the right
 * side when shown. Which pieces a tick box selects is left to the code that uses these vars.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { Skin, TextButton } from "../../../theme/parts.tsx";
import { GearList, Smithy } from "../../../theme/smith.tsx";

/**
 * name becomes the var and color the colour of the caption. White and blue start ticked; the
 * others leave selected undefined. Boxes stand 56 apart from 34, so the sixth ends at 34 + 5 * 56
 * + 48 = 362, above the divider at 390. A seventh would cross it. cb_all is a row like the others,
 * and nothing here ties it to them.
 */
const QUALITIES = [
  { name: "cb_white", caption: "白色装备", color: "#6d6558", selected: true },
  { name: "cb_blue", caption: "蓝色装备", color: "#2f7fc4", selected: true },
  { name: "cb_purple", caption: "紫色装备", color: "#8a4fc0" },
  { name: "cb_yellow", caption: "黄色装备", color: "#b98a12" },
  { name: "cb_orange", caption: "橙色装备", color: "#d56a12" },
  { name: "cb_all", caption: "全部", color: "#587d90" },
];

/**
 * The first entry is the var of the value, the second its caption. The rows start at 420 and 472;
 * a third at 524 would run into the strip at 536.
 */
const LUCK = [
  ["lab_totalLuck", "累计幸运值"],
  ["lab_dailyLuck", "每日幸运值"],
];

/**
 * Measured from the middle of the screen, the left panel ends at -30 + 270 = 240 and the right one
 * starts at 460 - 200 = 260, a gap of 20. The filter repeats the right panel's centre and width,
 * so move both together. box_tipContainer comes last to keep tips above the rest; it fills the
 * screen, so without mouseThrough it would take the clicks meant for the page.
 */
export default scene(
  "View",
  full,
  <Smithy title="铁炉">
    <Skin of="panelDark" centerX={-30} centerY={40} width={540} height={610} mouseEnabled>
      <label look="smallLight" fontSize={19} x={30} y={24} text="提示：请点选需要分解的装备" />
      <label var="lab_curCount" look="number" x={410} y={22} width={50} align="right" text="10" />
      <label var="lab_total" look="light" x={464} y={24} text="/10" />
      <GearList x={32} y={64} width={476} height={450} />
      <TextButton var="btn_cancel" look="teal" x={70} y={530} width={180} click="page" label="取消" />
      <TextButton var="btn_decompose" look="gold" x={290} y={530} width={180} click="reward" label="分解" />
    </Skin>
    <Skin of="panel" centerX={460} centerY={40} width={400} height={610} mouseEnabled>
      {QUALITIES.map(({ name, caption, color, selected }, index) => (
        <checkbox
          var={name}
          look="check"
          labelColors={color}
          selected={selected}
          x={80}
          y={34 + index * 56}
          height={48}
        >
          {caption}
        </checkbox>
      ))}
      <Skin of="divider" x={40} y={390} width={320} />
      {LUCK.map(([name, caption], index) => [
        <label look="text" x={50} y={420 + index * 52} text={caption} />,
        <label var={name} look="heading" fontSize={22} x={180} y={418 + index * 52} width={170} align="right">
          982/1000
        </label>,
      ])}
      <Skin of="strip" var="img_beginDecompose" x={20} y={536} width={360} height={48} visible={false}>
        <label look="headingLight" fontSize={20} y={11} width={360} align="center" text="炉子启动，准备分解" />
      </Skin>
    </Skin>
  </Smithy>,
  <image var="img_filter" {...skin("panel")} centerX={460} centerY={40} width={400} height={420} visible={false}>
    <label look="heading" y={30} width={400} align="center" text="快捷筛选条件" />
    {[
      ["combo_level", "整备等级"],
      ["combo_quality", "装备品质"],
    ].map(([name, caption], index) => [
      <label look="text" x={40} y={110 + index * 90} text={caption} />,
      <combo
        var={name}
        look="drop"
        labels="label1,label2"
        selectedIndex={0}
        x={150}
        y={92 + index * 90}
        width={210}
        height={56}
      />,
    ])}
    <button var="btn_sure" look="gold" x={110} y={310} width={180} label="确定" />
  </image>,
  <box var="box_tipContainer" {...full} mouseThrough />,
);
