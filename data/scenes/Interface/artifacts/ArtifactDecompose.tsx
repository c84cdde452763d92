/*
 * Lays out the soul store and the soul bag as two equal panels, each with a heading, a list of
 * four columns, a hidden notice for an empty list and a strip of buttons. Each side has a default
 * and a confirming state in the same place, the latter hidden at first, so a change of state is a
 * matter of swapping visibility. In the store only the button changes; in the bag a whole box of
 * controls does.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { SoulList } from "../../../theme/artifacts.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * Width of one panel. The outer image is 1240 wide, so the right panel starts at 1240 - 610 = 630
 * and a gap of 20 remains.
 */
const WIDTH = 610;
/**
 * Height of the outer image, both panels and both state boxes. The state boxes cover their panel
 * fully, so coordinates inside them are panel coordinates.
 */
const HEIGHT = 620;

/**
 * Choices split at the commas, with index 0 chosen at first. Both combox_Baglv and combox_absorb
 * use this text, so an index means the same in either, and inserting an entry shifts the later
 * ones in both.
 */
const KEEP = "全部,等级低于已吸收,相同神器保留1个,相同神器保留2个,相同神器保留3个,XX级以下";
/**
 * Row and width common to the large buttons, which sit on the strip from 530 to 610. At this width
 * x 215 is the centre of a panel, as (610 - 180) / 2 = 215, and the pair at 95 and 335 leaves 95
 * free on both sides.
 */
const button = { y: 540, width: 180 } as const;

/**
 * Gives title, count and limit as an array, without a box around them. The name becomes the
 * title's var and also picks the suffix: "store" leads to label_capacityStore and
 * label_capacityStoreMax, any other name to the Bag ones. The count is right-aligned and ends at
 * 520, just before the limit at 522, so it grows to the left and still reads as 6/300.
 */
const Heading = ({ name, title, count }: { name: string; title: string; count: string }) => [
  <label var={name} look="headingLight" x={28} y={26} text={title} />,
  <label
    var={`label_capacity${name === "store" ? "Store" : "Bag"}`}
    look="gain"
    x={460}
    y={29}
    width={60}
    align="right"
  >
    {count}
  </label>,
  <label var={`label_capacity${name === "store" ? "Store" : "Bag"}Max`} look="light" x={522} y={29} text="/300" />,
];

/**
 * The text is a child of the strip, so showing or hiding img_storeEmpty or img_bagEmpty takes it
 * along. The strip is centred in the panel: (610 - 400) / 2 = 105.
 */
const Empty = ({ of }: { of: "store" | "bag" }) => (
  <Skin of="strip" var={`img_${of}Empty`} x={105} y={290} width={400} height={48} visible={false}>
    <label var={`label_${of}Empty`} look="light" y={12} width={400} align="center" text="这里还没有器魂" />
  </Skin>
);

/** The store at the left, the bag at the right; its buttons change once something is chosen. */
export default scene(
  "View",
  full,
  <image var="box_main" centerX={0} centerY={30} width={1240} height={HEIGHT} mouseThrough>
    <box var="box_left" width={WIDTH} height={HEIGHT}>
      <Skin of="panelDark" width={WIDTH} height={HEIGHT} mouseEnabled />
      <Heading name="store" title="器魂仓库" count="6" />
      <SoulList var="list_stroe" x={30} y={78} width={550} height={440} repeatX={4} />
      <Empty of="store" />
      <Skin of="strip" var="img_leftBottomBtn" x={16} y={530} width={WIDTH - 32} height={80} />
      <TextButton var="btn_get" look="teal" x={215} {...button} click="confirm" label="批量取出" />
      <TextButton
        var="btn_getConfirm"
        look="gold"
        x={215}
        {...button}
        visible={false}
        click="confirm"
        label="确认取出"
      />
    </box>
    <box var="box_right" x={1240 - WIDTH} width={WIDTH} height={HEIGHT}>
      <Skin of="panelDark" width={WIDTH} height={HEIGHT} mouseEnabled />
      <Heading name="bag" title="器魂背包" count="20" />
      <SoulList var="list_bag" x={30} y={152} width={550} height={366} repeatX={4} />
      <Empty of="bag" />
      <image var="img_line" {...skin("slider")} x={590} y={152} width={8} height={366}>
        <Skin of="slider" var="img_sliderTop" width={8} height={90} />
        <Skin of="slider" var="img_sliderBottom" y={90} width={8} height={20} />
      </image>
      <Skin of="strip" var="img_rightBottomBtn" x={16} y={530} width={WIDTH - 32} height={80} />
      <box var="box_stateDefaultBag" width={WIDTH} height={HEIGHT} mouseThrough>
        <Skin of="strip" var="img_rightDefTop" x={16} y={72} width={WIDTH - 32} height={72} />
        <combo
          var="combox_Bagstar"
          look="drop"
          labels="专属,等阶,品质,星级,等级"
          selectedIndex={0}
          x={30}
          y={80}
          width={210}
          height={56}
        >
          <Sound click="tick" />
        </combo>
        <combo var="combox_Baglv" look="drop" labels={KEEP} selectedIndex={0} x={252} y={80} width={260} height={56}>
          <Sound click="tick" />
        </combo>
        <button var="btn_sort" look="plain" x={522} y={80} width={60} height={56}>
          <Skin of="arrow" x={30} y={26} width={30} height={30} {...middle} rotation={90} />
          <Sound click="tick" />
        </button>
        <checkbox var="checkbox_auto" look="check" labelColors={color.ivory} x={40} y={554} label="背包满自动分解" />
        <TextButton var="btn_decompose" look="gold" x={380} {...button} click="confirm" label="批量分解" />
      </box>
      <box var="box_stateConfirmBag" width={WIDTH} height={HEIGHT} mouseThrough visible={false}>
        <Skin of="strip" var="img_rightConfTop" x={16} y={72} width={WIDTH - 32} height={72} />
        <html var="label_select" look="light" x={40} y={96} width={240} innerHTML="已选择6个器魂" />
        <combo var="combox_absorb" look="drop" labels={KEEP} selectedIndex={0} x={300} y={80} width={280} height={56}>
          <Sound click="tick" />
        </combo>
        <TextButton var="btn_cancel" look="teal" x={95} {...button} click="page" label="取消分解" />
        <TextButton var="btn_decomposeConfirm" look="gold" x={335} {...button} click="confirm" label="确认分解" />
      </box>
    </box>
  </image>,
);
