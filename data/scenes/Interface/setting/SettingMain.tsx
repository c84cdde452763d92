/*
 * Lays out the settings window: a column of tabs on the left and five sections stacked in one
 * place on the right. SECTIONS feeds the tabs, while Section frames the content, which Head,
 * Volume and Layout help to fill. The first view is the feedback section, and the tabs' starting
 * visibility agrees with it. Switching means changing a section's visibility together with the
 * pictures of its tab.
 */
import type { Child } from "#scene";
import { scene } from "#scene";
import { full, Row } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Cell, Dim, Popup, Skin, Sound, TextButton, Tick } from "../../../theme/parts.tsx";

/**
 * Each name becomes two vars, as in img_cdkL and img_cdkD, and the order sets the height: the
 * fifth tab starts at 4 * 76 = 304. The section boxes are named separately, so images belongs to
 * box_imageSetting and normal to box_normalSetting.
 */
const SECTIONS = [
  ["images", "形象设置"],
  ["normal", "基本设置"],
  ["operate", "操作设置"],
  ["cdk", "兑换礼包"],
  ["feedback", "玩家反馈"],
];

/**
 * The name is the box's var. All sections share one rectangle, so two visible ones would cover
 * each other; at the start only box_feedback shows. Renaming that box without the test here would
 * open the window with no section.
 */
const Section = ({ name, children }: { name: string; children?: Child }) => (
  <box var={name} x={226} y={56} width={916} height={532} visible={name === "box_feedback"} mouseThrough>
    <Skin of="inset" width={916} height={532} />
    {children}
  </box>
);

/**
 * Three pictures from back to front: slot, portrait, frame. With byName they get names instead of
 * vars, which suits the list cell: it is repeated, so a var would not tell one copy from another.
 * The head button uses the vars.
 */
const Head = ({ byName = false, x, y, size }: { byName?: boolean; x: number; y: number; size: number }) =>
  [
    ["img_headBg", "res/kit/slot.png"],
    ["img_head", "dynamic/datas/icon/head/hero_9.png"],
    ["img_headBox", "dynamic/datas/icon/headFrame/border_1.png"],
  ].map(([name, skin], layer) => {
    // Only the portrait shrinks, by a twelfth on each side, so that the frame surrounds it: size
    // 120 gives an inset of 10 and a picture of 100, size 96 gives 8 and 80.
    const inset = layer === 1 ? size / 12 : 0;
    return (
      <image
        {...(byName ? { name } : { var: name })}
        skin={skin}
        x={x + inset}
        y={y + inset}
        width={size - 2 * inset}
        height={size - 2 * inset}
      />
    );
  });

/**
 * The kind goes into four vars: music gives lab_musicVolume, img_musicSub, hSlider_music and
 * img_musicAdd. The slider runs from 84 to 616, which leaves 28 pixels to the minus and plus
 * pictures on either side.
 */
const Volume = ({ kind, caption, y }: { kind: string; caption: string; y: number }) => (
  <box x={110} y={y} width={700} height={120} mouseThrough>
    <label look="heading" text={caption} />
    <label var={`lab_${kind}Volume`} look="heading" width={700} align="right" text="100" />
    <Skin of="minus" var={`img_${kind}Sub`} y={46} width={56} height={56} mouseEnabled />
    <hslider var={`hSlider_${kind}`} look="brass" min={0} max={100} value={70} x={84} y={66} width={532} />
    <Skin of="plus" var={`img_${kind}Add`} x={644} y={46} width={56} height={56} mouseEnabled />
  </box>
);

/**
 * The type picks both the vars and the picture, as in img_hand3 and img_operate3.png. Type 3 gets
 * attack, jump and dash buttons, any other type the swipe picture. The highlight reaches 8 pixels
 * beyond each edge, hence 390 + 16 and 230 + 16. The caption at 252 hangs below the picture, which
 * is 230 high.
 */
const Layout = ({ type, caption, x }: { type: number; caption: string; x: number }) => (
  <image var={`img_hand${type}`} skin={`res/setting/img_operate${type}.png`} x={x} y={110} width={390} height={230}>
    <Skin of="cardOn" var={`img_select${type}`} x={-8} y={-8} width={406} height={246} />
    <Skin of="ring" x={36} y={84} />
    <Skin of="disc" x={62} y={100} width={56} height={56} />
    {type === 3 ? (
      <>
        <image skin="res/handCtrl/attack.png" x={292} y={104} width={72} height={72} />
        <image skin="res/handCtrl/jump.png" x={226} y={126} width={50} height={50} />
        <image skin="res/handCtrl/dash.png" x={304} y={44} width={50} height={50} />
      </>
    ) : (
      <image skin="res/setting/swipes.png" x={232} y={40} width={140} height={140} />
    )}
    <Skin of="strip" x={125} y={184} width={140} height={34}>
      <label look="light" y={5} width={140} align="center" text="查看" />
    </Skin>
    <label look="heading" y={252} width={390} align="center" text={caption} />
  </image>
);

/**
 * In each tab the D picture comes after the L one and hides it. Only feedback starts without its D
 * picture, so it alone looks selected. The buttons for image, head and frame each cover a light
 * card of the same size and caption, so a hidden button leaves that card in view. In the list,
 * eight cells of 96 with gaps of 12 take 852 of the 860 pixels, and two rows take 202 of 210.
 */
export default scene(
  "View",
  full,
  <Dim var="beside" />,
  <Popup size={[1170, 616]} title="设置">
    {/* Code hides it beside the other sections; the ribbon keeps its caption. */}
    <label var="lab_title" look="title" y={-15} width={1170} align="center" text="设置" />
    <box var="box_right" x={30} y={62} width={186} height={400} mouseThrough>
      {SECTIONS.map(([name, caption], index) =>
        (["L", "D"] as const).map((light) => (
          <image
            var={`img_${name}${light}`}
            skin={`res/setting/img_right${light === "L" ? "Select" : "Unselect"}.png`}
            y={index * 76}
            width={186}
            height={66}
            visible={light === "L" || name !== "feedback"}
            mouseEnabled
          >
            <label
              fontSize={22}
              bold={light === "L"}
              color={light === "L" ? color.ink : color.mist}
              y={18}
              width={186}
              align="center"
            >
              {caption}
            </label>
          </image>
        )),
      )}
    </box>

    <Section name="box_imageSetting">
      <button var="head" x={28} y={24} width={120} height={120}>
        <Head x={0} y={0} size={120} />
      </button>
      <label look="text" x={172} y={40} text="昵称:" />
      <label var="lab_playerName" look="heading" x={228} y={36} width={220} text="名字" />
      <label look="text" x={172} y={100} text="账号:" />
      <label var="lab_playerID" look="text" x={228} y={100} width={220} text="10086001" />
      <TextButton var="btn_changeName" look="plain" x={460} y={26} width={120} height={56} label="改名" />
      <TextButton var="btn_copy" look="plain" x={460} y={86} width={120} height={56} label="复制" />
      <Skin of="divider" x={24} y={156} width={868} />
      <Row x={28} y={172} gap={12}>
        {[
          ["btn_image", "形象"],
          ["btn_head", "头像"],
          ["btn_headBox", "头像框"],
        ].map(([name, caption]) => (
          <box width={136} height={56} mouseThrough>
            <Skin of="cardLight" width={136} height={56} />
            <label fontSize={22} bold color={color.ink} width={136} y={13} align="center" text={caption} />
            <button var={name} look="teal" labelSize={22} width={136} height={56} label={caption} />
          </box>
        ))}
      </Row>
      <list
        var="list_images"
        x={28}
        y={242}
        width={860}
        height={210}
        repeatX={8}
        spaceX={12}
        spaceY={10}
        scroll="y"
        selectEnable
      >
        <Cell>
          <box width={96} height={96}>
            <Head byName x={0} y={0} size={96} />
            <Tick name="img_select" x={58} y={58} />
            <Skin of="lock" name="img_lock" x={28} y={26} visible={false} />
            <Skin of="cardOn" name="img_light" x={-4} y={-4} width={104} height={104} visible={false} />
          </box>
        </Cell>
      </list>
      <TextButton var="btn_changeImage" look="gold" x={368} y={458} width={180} label="确认" />
    </Section>

    <Section name="box_normalSetting">
      <Volume kind="music" caption="音乐" y={100} />
      <Volume kind="sound" caption="音效" y={290} />
    </Section>

    <Section name="box_operateSetting">
      <Layout type={3} caption="常规模式" x={46} />
      <Layout type={1} caption="滑动模式" x={480} />
    </Section>

    <Section name="box_cdk">
      <label look="heading" y={130} width={916} align="center" text="输入礼包码" />
      <input var="input_cdk" look="field" x={208} y={190} width={500} height={60} align="center" maxChars={32} />
      <TextButton var="btn_cdkSure" look="gold" x={368} y={320} width={180} label="确定" />
    </Section>

    <Section name="box_feedback">
      <input
        var="input_feedback"
        look="field"
        prompt="有什么反馈可以写下来哦（100字以内）"
        x={28}
        y={28}
        width={860}
        height={390}
        multiline
        maxChars={100}
      />
      <TextButton var="btn_sure" look="gold" x={368} y={444} width={180} label="确定" />
    </Section>

    <box var="btn_close" right={-16} top={-16} width={60} height={60}>
      <Skin of="close" />
      <Sound click="click" />
    </box>
  </Popup>,
);
