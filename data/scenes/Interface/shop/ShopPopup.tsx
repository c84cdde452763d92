/*
 * Builds the purchase dialog shared by six kinds of ware. Each kind has its own Section in the
 * same place, and the cancel and buy buttons below serve them all. Sections overlap, so showing
 * one means hiding the one shown before; view_diamonds is the one visible at the start. Line and
 * Step keep the text rows and the amount buttons alike across the sections.
 */
import type { Child } from "#scene";
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { Cell, Icon, Popup, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * Width of each section and of its centred lines. With the section's x of 20 it leaves 20 on
 * either side of the 540 wide popup.
 */
const WIDTH = 500;

/** What is bought, by its kind; code shows one of them. */
const Section = ({ is, kind, children }: { is: string; kind: string; children: Child }) => (
  <box var={is} name={kind} x={20} y={52} width={WIDTH} height={230} visible={is === "view_diamonds"} mouseThrough>
    {children}
  </box>
);

/**
 * A centred row of text as wide as the section. The var is set just when a name is given, so fixed
 * wording such as 确认购买 gets none, while lab_d_number can be filled in by code.
 */
const Line = ({ y, is, children }: { y: number; is?: string; children: Child }) => (
  <label {...(is && { var: is })} look="text" fontSize={22} y={y} width={WIDTH} align="center">
    {children}
  </label>
);

/** A step of the amount, lit while it can be taken. */
const Step = ({ name, caption, x }: { name: string; caption: string; x: number }) =>
  ["Grey", "Light"].map((state) => (
    <TextButton
      var={`btn_${name}${state}`}
      look="plain"
      labelBold
      gray={state === "Grey"}
      visible={state === "Light"}
      x={x}
      y={148}
      width={72}
      height={58}
      label={caption}
    />
  ));

/**
 * Place of a single picture: 190 + 120 + 190 makes the 500 of the section, so it is centred. The
 * clothing section puts its own x after the spread, where it wins over this one; 110 and 270 give
 * two pictures with 40 between them and 110 outside.
 */
const picture = { x: 190, y: 6, width: 120, height: 120 } as const;

/**
 * Each Step yields two buttons in one spot, such as btn_minGrey and btn_minLight, so code must
 * switch them as a pair. The amount row is measured by hand: the buttons are 72 wide at 16 and 96,
 * the number plate runs from 176 to 324, then come buttons at 332 and 412, with gaps of 8
 * throughout. Widening one part means shifting those after it.
 */
export default scene(
  "Dialog",
  { width: 540, height: 420 },
  <Popup var="img_shopWares" size={[540, 400]} title="购买" titleVar="lab_name">
    <Section is="view_diamonds" kind="钻石">
      <Line y={6}>确认购买</Line>
      <Icon var="view_d_icon" x={202} y={48} />
      <Line is="lab_d_number" y={166}>
        76000 (4854+8612)
      </Line>
    </Section>
    <Section is="view_giftBag" kind="大礼包">
      <Icon var="view_g_icon" x={202} y={8} />
      <Line y={124}>购买次数</Line>
      <label var="lab_g_num" look="heading" x={150} y={152} width={100} align="right" text="2" />
      <label var="lab_g_numMax" look="text" fontSize={22} x={252} y={154} text="/3" />
      <label look="small" x={130} y={192} width={110} align="right" text="剩余时间" />
      <label var="lab_g_time" look="small" x={250} y={192} text="6天3小时" />
    </Section>
    <Section is="view_MessyGoods" kind="道具">
      <Icon var="view_m_iconView" x={60} y={10} />
      <label var="lab_m_name" look="heading" x={176} y={16} text="道具名称六字" />
      <html var="html_m_tip" look="text" fontSize={17} x={176} y={52} width={290} innerHTML="确认购买4" />
      <Step name="min" caption="最小" x={16} />
      <Step name="sub" caption="－" x={96} />
      <Skin of="inset" x={176} y={148} width={148} height={56} />
      <label var="lab_m_num" look="heading" x={176} y={162} width={148} align="center" text="1" />
      <Step name="add" caption="＋" x={332} />
      <Step name="max" caption="最大" x={412} />
    </Section>
    <Section is="view_furniture" kind="家具">
      <image var="img_f_icon" skin="dynamic/datas/icon/item/lantern_gold.png" {...picture} />
      <list var="list" x={20} y={132} width={460} height={96} repeatY={1} spaceX={10} scroll="x">
        <Cell>
          <Icon />
        </Cell>
      </list>
    </Section>
    <Section is="view_clothing" kind="皮肤">
      <image var="img_c_icon1" skin="dynamic/datas/icon/item/cloth_blue.png" {...picture} x={110} />
      <image var="img_c_icon2" skin="dynamic/datas/icon/item/cloth_wood.png" {...picture} x={270} />
      <Line is="lab_c_name" y={136}>
        超值皮肤
      </Line>
      <image var="img_jumbIcon" {...skin("strip")} x={160} y={170} width={180} height={34}>
        <label var="lab_c_jumb" look="over" width={180} y={6} align="center" text="女主" />
      </image>
    </Section>
    <Section is="view_special" kind="竞技场">
      <image var="img_s_icon" skin="dynamic/datas/icon/item/medal_gold.png" {...picture} />
      <Line is="lab_s_name" y={132}>
        道具名称六字
      </Line>
      <html var="html_s_tip" look="text" fontSize={17} x={50} y={166} width={400} align="center">
        竞技场的奖牌
      </html>
    </Section>
    <image var="img_close" {...skin("teal")} x={50} y={300} width={200} height={66} mouseEnabled>
      <label look="light" fontSize={26} bold width={200} y={15} align="center" text="取 消" />
      <Sound click="close" />
    </image>
    <image var="img_buy" {...skin("gold")} x={290} y={300} width={200} height={66} mouseEnabled>
      <image var="img_buyIcon" skin="dynamic/datas/icon/item/diamond.png" x={34} y={12} width={40} height={40} />
      <label var="lab_buy" look="onGold" x={80} y={15} text="648" />
      <Sound click="click" />
    </image>
  </Popup>,
);
