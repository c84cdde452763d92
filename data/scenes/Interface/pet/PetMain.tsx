/*
 * Lays out the pet screen in three parts: the pet with its name and force at the left, its details
 * in the middle, and the bag of pets at the right. The middle place is shared by the detail panel
 * and the food panel, which starts hidden, so opening one means hiding the other. Small local
 * components build the repeated pieces and derive the var names by which code reaches them. Inside
 * the list cells nodes carry name instead of var, because a cell is repeated for many items.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { digits } from "../../../theme/digits.ts";
import { Backdrop, SheetHeading } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Cell, IconBig, Nested, RedDot, Skin, Sound, TextButton, TopBar } from "../../../theme/parts.tsx";

/** A choice with a picture of its own for the chosen look; code exchanges the two. */
const Choice = ({
  name,
  caption,
  x,
  width,
  chosen,
}: {
  /**
   * Stem of three var names: "skill" gives btn_skill, btn_skillL and lab_skill. Changing a stem
   * renames all three, so code that looks them up must change with it.
   */
  name: string;
  /**
   * Stands in one label over both buttons, so exchanging them leaves the text untouched. The label
   * ignores the mouse, or it would take the presses meant for the button below.
   */
  caption: string;
  /**
   * Shared by both buttons and the label, so the chosen look appears in exactly the same place.
   */
  x: number;
  width: number;
  /**
   * Sets the starting state: one button is shown and its twin hidden. Code that exchanges them
   * later must set both, or the two overlap or both vanish.
   */
  chosen: boolean;
}) => (
  <>
    <button var={`btn_${name}`} {...skin("teal")} x={x} width={width} height={56} visible={!chosen}>
      <Sound click="tab2" />
    </button>
    <button var={`btn_${name}L`} {...skin("gold")} x={x} width={width} height={56} visible={chosen} />
    <label
      var={`lab_${name}`}
      fontSize={20}
      bold
      color={color.ivory}
      stroke={3}
      strokeColor={color.night}
      x={x}
      y={14}
      width={width}
      align="center"
      mouseEnabled={false}
    >
      {caption}
    </label>
  </>
);

/**
 * Var stem and caption of each page choice. Placed at index * 100 with a width of 96, they start
 * at 0, 100, 200 and 300, and the last ends at 396, the full width of box_btns. A fifth page would
 * not fit without new spacing. The first entry starts as chosen.
 */
const PAGES = [
  ["property", "属性"],
  ["skill", "技能"],
  ["qualityUp", "升品"],
  ["evolve", "进化"],
];

/**
 * Var stem and caption of each filter in the bag. The first is 72 wide at 0; the others are 58
 * wide at 16 + index * 60, so "earth" starts at 76 and "dark" at 376. The row ends at 434, just
 * inside the 436 of box_bagBtns. The wide place belongs to index 0, so "all" must stay first.
 * These stems share one set of var names with PAGES and must not repeat any of them.
 */
const ELEMENTS = [
  ["all", "全部"],
  ["earth", "地"],
  ["water", "水"],
  ["fire", "火"],
  ["wind", "风"],
  ["light", "光"],
  ["dark", "暗"],
];

/**
 * A caption with a number drawn by a clip in the shared digits style. The height on the page is
 * fixed at 566 here, while x and visible pass through the spread to the outer box, so hiding it
 * hides caption and number together.
 */
const Force = ({
  box,
  caption,
  clip,
  ...place
}: {
  /**
   * The var of the outer box, which code uses to show or hide the whole piece.
   */
  box: string;
  caption: string;
  /**
   * The var of the number itself, kept apart from the box so the value can change without touching
   * the caption.
   */
  clip: string;
  x: number;
  /**
   * When left out, no visible property reaches the box and it keeps its default; box_abilityForce
   * passes false and starts hidden.
   */
  visible?: boolean;
}) => (
  <box var={box} {...place} y={566} width={220} height={40} mouseThrough>
    <label look="over" color={color.gold} y={8} text={caption} />
    <clip var={clip} {...digits} value="15630" x={48} y={5} scaleX={0.8} scaleY={0.8} />
  </box>
);

/** Level and experience; the names are those of level, bar, present and needed experience. */
const LevelBar = ({ names: [level, bar, now, total], y }: { names: string[]; y: number }) => (
  <>
    <label var={level} look="headingLight" x={28} y={y} text="12级" />
    <progress var={bar} look="green" value={0.7} x={110} y={y + 6} width={292} />
    <label var={now} look="over" fontSize={16} x={150} y={y + 5} width={100} align="right" text="222" />
    <label var={total} look="over" fontSize={16} x={252} y={y + 5} text="/300" />
  </>
);

/**
 * Size shared by the middle panels, which also share one centre and so cover each other exactly.
 * The bag takes just the height from here, as it is 470 wide.
 */
const PANEL = { width: 430, height: 624 };

/**
 * Several pieces share ground and rely on their starting visibility. box_btns lies over the band
 * of the first LevelBar, while box_bagBtns and the two break buttons lie over list_bag, so all of
 * these start hidden. box_flyFood comes after the panels and fills the view, and needs
 * mouseThrough to let presses reach them.
 */
export default scene(
  "View",
  full,
  <Sound open="page2" />,
  <Sound close="close" />,
  <Backdrop view="meadow" var="bg" />,

  <box centerX={-466} centerY={36} width={480} height={624} mouseThrough>
    <Skin of="glow" x={50} y={70} width={380} height={380} blendMode="add" alpha={0.3} />
    <Skin of="disc" x={100} y={420} width={280} height={66} />
    {/* The pet stands on its zero point. */}
    <image var="img_petSpineContainer" x={240} y={452} />
    <Skin of="strip" var="img_fightState" x={160} y={90} width={160} height={38} visible={false}>
      <label look="gain" bold y={7} width={160} align="center" text="已出战" />
    </Skin>
    <box var="box_msg" y={500} width={480} height={56} mouseThrough>
      <Skin of="strip" var="img_nameBg" x={10} width={460} height={54} />
      <Skin of="disc" var="img_vocationBg" x={20} y={-2} width={58} height={58} visible={false} />
      <image
        var="img_vocation"
        skin="dynamic/datas/icon/vocation/vocation_1_1.png"
        x={27}
        y={5}
        width={44}
        height={44}
        visible={false}
      />
      <label var="lab_petName" look="title" fontSize={24} x={36} y={11} width={290} text="灯灵小煤球" />
      <image var="img_qualityBg" skin="res/equip/img_quality1.png" x={340} y={8} width={100} height={38}>
        <label var="lab_quality" look="over" y={8} width={100} align="center" text="普通" />
      </image>
    </box>
    <Force box="box_fightForce" caption="战力" clip="fontClip_petBp" x={150} />
    <Force box="box_abilityForce" caption="资质" clip="fontClip_ability" x={262} visible={false} />
  </box>,

  <image var="img_msgBg" centerX={6} centerY={36} {...PANEL}>
    <Skin of="panelDark" {...PANEL} mouseEnabled />
  </image>,
  <image var="img_msg" centerX={6} centerY={36} {...PANEL}>
    <box var="box_btns" x={17} y={20} width={396} height={56} visible={false}>
      {PAGES.map(([name, caption], index) => (
        <Choice name={name} caption={caption} x={index * 100} width={96} chosen={index === 0} />
      ))}
    </box>
    <LevelBar names={["lab_petLv", "pregressBar_petLv", "lab_expCur", "lab_expTotal"]} y={28} />
    <SheetHeading x={20} y={82}>
      属性
    </SheetHeading>
    <Skin of="insetDark" x={20} y={128} width={390} height={150} />
    <list var="list_petAttr" x={40} y={144} width={350} height={124} repeatX={1} spaceY={8} scroll="y">
      <Cell>
        <box width={350} height={34}>
          <html name="htmlDiv_attr" look="light" y={4} width={350} innerHTML="攻击 9999" />
        </box>
      </Cell>
    </list>
    <SheetHeading x={20} y={306}>
      技能
    </SheetHeading>
    <Nested scene="SkillItem" in="Interface/hero" var="skillCell_skill0" x={70} y={360} />
    <Nested scene="SkillItem" in="Interface/hero" var="skillCell_skill1" x={250} y={360} />
    <TextButton var="btn_petFightState" look="teal" x={24} y={540} width={184} label="出战" />
    <TextButton var="btn_petLvUp" look="gold" x={222} y={540} width={184} click="equip" label="升级">
      <RedDot name="sp_redPoint" />
    </TextButton>
  </image>,

  <image var="img_chosFoodContainer" centerX={6} centerY={36} {...PANEL} visible={false}>
    <LevelBar names={["lab_chosFoodPetLv", "progressBar_chosFoodPetExp", "lab_cueExpPre", "lab_totalExpPre"]} y={28} />
    <list var="list_foodList" x={32} y={80} width={366} height={440} repeatX={3} spaceX={18} spaceY={14} scroll="y">
      <Cell>
        <box width={110} height={140}>
          <IconBig name="icon_itemPet" />
          <label name="lab_count" look="over" y={114} width={110} align="center" text="12" />
        </box>
      </Cell>
    </list>
    <TextButton var="btn_closeFoodChooseUI" look="teal" x={125} y={540} width={180} click="page" label="取 消" />
  </image>,

  <image var="img_bag" centerX={474} centerY={36} width={470} height={PANEL.height}>
    <Skin of="panelDark" width={470} height={PANEL.height} mouseEnabled />
    <combo var="com_sort" look="drop" labels="品质,战力,等级" selectedIndex={0} x={24} y={18} width={180} height={56} />
    <label var="lab_bagCap" look="number" x={290} y={32} width={80} align="right" visible={false} text="12" />
    <label var="lab_bagCapMax" look="light" x={374} y={34} visible={false} text="/100" />
    <box var="box_bagBtns" x={17} y={84} width={436} height={56} visible={false}>
      {ELEMENTS.map(([name, caption], index) => (
        <Choice
          name={name}
          caption={caption}
          x={index === 0 ? 0 : 16 + index * 60}
          width={index === 0 ? 72 : 58}
          chosen={index === 0}
        />
      ))}
    </box>
    <list
      var="list_bag"
      x={24}
      y={92}
      width={422}
      height={510}
      repeatX={3}
      spaceX={10}
      spaceY={12}
      scroll="y"
      selectEnable
    >
      <Cell>
        <box width={134} height={172}>
          <Skin of="card" width={134} height={172} />
          <IconBig name="icon_itemPet" x={12} y={12} />
          <label name="label_petLv" look="over" fontSize={16} x={20} y={98} text="12级" />
          <Skin of="badge" name="img_fightState" x={98} y={6} width={32} height={32} visible={false}>
            <label look="over" fontSize={16} y={6} width={32} align="center" text="战" />
          </Skin>
          <label name="lab_bp" look="over" fontSize={16} y={136} width={134} align="center" text="战力：15630" />
        </box>
      </Cell>
    </list>
    {[
      ["btn_breakDown", "快速分解"],
      ["btn_choiceBreak", "批量分解"],
    ].map(([name, caption], index) => (
      <button var={name} look="teal" x={40 + index * 206} y={540} width={184} visible={false} label={caption} />
    ))}
  </image>,

  <box var="box_flyFood" {...full} mouseThrough />,
  <TopBar title="精灵界面" currency="box_currency" />,
);
