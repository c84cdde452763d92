/*
 * Lays out the controls for building and editing the ship's rooms, leaving the middle open to the
 * ship behind. Counts and the two modes stand at the upper left, preview, save and reset at the
 * right, and the categories with their list along the bottom. The confirm buttons and the tip
 * start hidden, while the detail panel is shown. In that panel the lock picture covers the same
 * area as box_createDetail, so code should show one and hide the other.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Cell, IconBig, Skin, Sound, TextButton, TopBar } from "../../../theme/parts.tsx";

/**
 * Var stem and caption of each category. Each makes two buttons in one place, a teal one ending in
 * D and a gold one ending in L, such as btn_guestD and btn_guestL. The D buttons all start visible
 * and the L button just for the first entry, where it comes later and so lies on top. They stand
 * at 8, 67 and 126 with a height of 57, so the last ends at 183 within the 190 of the bar; a
 * fourth would not fit.
 */
const CATEGORIES = [
  ["guest", "客 房"],
  ["production", "生 产"],
  ["carry", "搭载物"],
];

/**
 * Var and caption of each count. Captions stand at 12, 46, 80 and 114, right-aligned to end at
 * 106, and the values start at 110, one pixel higher. The fourth row begins 42 above the foot of
 * the 156 high box, so a fifth needs a taller one.
 */
const COUNTS = [
  ["lab_roomNum", "客房："],
  ["lab_peopleNum", "人口："],
  ["lab_productionNum", "生产："],
  ["lab_decorateNum", "搭载物："],
];

/**
 * A mode button made from an image, with its own click sound. The value of is serves both as the
 * var and as the test for the starting scale: img_edit starts at 0.8 and img_create at full size,
 * which marks the two apart although both use the gold skin. The places 76 and 226 differ by 150,
 * the width of a button, so they do not overlap even when both are at full size. Renaming img_edit
 * here means changing the test too.
 */
const Mode = ({ is, x, children }: { is: string; x: number; children: string }) => (
  <image
    var={is}
    {...skin("gold")}
    x={x}
    y={36}
    width={150}
    height={72}
    {...middle}
    scaleX={is === "img_edit" ? 0.8 : 1}
    scaleY={is === "img_edit" ? 0.8 : 1}
    mouseEnabled
  >
    <label look="onGold" width={150} y={18} align="center">
      {children}
    </label>
    <Sound click="click" />
  </image>
);

// The ship lies behind and is pressed wherever nothing stands over it.
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <box left={20} top={84} width={240} height={156} mouseThrough>
    <Skin of="shade" width={240} height={156} />
    {COUNTS.map(([name, caption], index) => [
      <label look="smallLight" fontSize={19} x={16} y={12 + index * 34} width={90} align="right" text={caption} />,
      <label var={name} look="number" fontSize={20} x={110} y={11 + index * 34} text="1/3" />,
    ])}
  </box>,
  <box left={20} top={252} width={320} height={76} mouseThrough>
    <Mode is="img_create" x={76}>
      建设
    </Mode>
    <Mode is="img_edit" x={226}>
      编辑
    </Mode>
  </box>,
  <image var="img_preview" {...skin("shade")} right={20} top={84} width={150} height={60} mouseEnabled>
    <label var="lab_preview" look="light" width={150} y={17} align="center" text="全图预览" />
  </image>,
  <TextButton var="btn_save" look="gold" right={20} top={156} width={150} label="保存" />,
  <TextButton var="btn_reset" look="teal" right={20} top={228} width={150} label="还原" />,
  <box var="box_decoration" left={0} right={0} bottom={0} height={190} mouseThrough>
    <image {...skin("panelDark")} left={0} right={0} height={190} mouseEnabled />
    {CATEGORIES.map(([name, caption], index) =>
      ["D", "L"].map((state) => (
        <button
          var={`btn_${name}${state}`}
          {...skin(state === "D" ? "teal" : "gold")}
          label={caption}
          labelSize={22}
          labelBold
          labelColors={state === "D" ? color.ivory : color.umber}
          left={16}
          y={8 + index * 59}
          width={140}
          height={57}
          visible={state === "D" || index === 0}
        />
      )),
    )}
    <list var="list_decoration" left={172} right={16} y={14} height={164} repeatY={1} spaceX={12} scroll="x" elastic>
      <Cell>
        <box width={170} height={162}>
          <Skin of="card" name="img_bg" width={170} height={162} />
          <image name="img_icon" skin="dynamic/datas/carrierRoom/kitchen.png" x={25} y={12} width={120} height={84} />
          <label name="lab_name" look="light" y={100} width={170} align="center" text="椅子" />
          <label name="lab_num" look="smallLight" y={130} width={170} align="center" text="数量:999" />
        </box>
      </Cell>
    </list>
  </box>,
  <image var="img_conform" {...skin("shade")} centerX={0} centerY={-40} width={270} height={76} visible={false}>
    <button var="btn_sure" look="gold" x={8} y={7} width={124} label="确定" />
    <button var="btn_cancel" look="teal" x={138} y={7} width={124} label="卸下" />
  </image>,
  <image var="img_tipMsg" {...skin("tip")} left={20} bottom={204} width={320} height={108} visible={false}>
    <label var="lab_tipName" look="headingLight" x={22} y={14} text="厨房" />
    <label var="lab_tipMsg" look="light" x={22} y={50} width={280} height={48} wordWrap text="-----" />
  </image>,
  <image var="img_createDetail" {...skin("panelDark")} right={190} top={84} width={440} height={428} mouseEnabled>
    <box var="box_createDetail" width={440} height={428} mouseThrough>
      <Skin of="slot" x={26} y={26} width={136} height={100} />
      <image var="img_createIcon" skin="dynamic/datas/carrierRoom/kitchen.png" x={34} y={34} width={120} height={84} />
      <label var="lab_createName" look="headingLight" x={182} y={28} text="厨房" />
      <label var="lab_createMsg" look="smallLight" x={182} y={64} width={236} height={64} wordWrap>
        为船员准备热汤的地方。
      </label>
      {["客房", "人口"].map((caption, index) => (
        <box x={26 + index * 200} y={142} width={190} height={40}>
          <Skin of="insetDark" width={190} height={40} />
          <label look="light" x={16} y={8} text={caption} />
          <label var={`lab_createCost${index + 1}`} look="number" x={100} y={6} width={74} align="right" text="1" />
        </box>
      ))}
      <label look="headingLight" x={26} y={194} text="花费" />
      <list var="list_createCost" x={26} y={226} width={390} height={112} repeatY={1} spaceX={12} scroll="x">
        <Cell>
          <IconBig />
        </Cell>
      </list>
      <TextButton var="btn_create" look="gold" x={130} y={350} width={180} label="建造" />
    </box>
    <image var="img_lock" width={440} height={428} visible={false}>
      <Skin of="lock" x={190} y={130} width={60} height={66} />
      <label var="lab_lockMsg" look="light" fontSize={24} y={220} width={440} align="center" text="方舟999级开启" />
    </image>
  </image>,
  <TopBar title="方舟" titleVar="btn_title" />,
);
