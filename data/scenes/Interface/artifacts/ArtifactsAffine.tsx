/*
 * Lays out the popup for injecting affinity into an artifact. A column at the left lists the
 * artifacts; beside it, from top to bottom, stand the chosen one with its level and progress, its
 * attributes before and after, the materials to be used up, and the buttons. Values fills both
 * attribute panels, so their control names differ just in Bf and Af. The blocks beside the column
 * share x 190 and width 866, ending at 1056, which leaves the same margin of 24 as at the left.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { Artifact, ArtifactList } from "../../../theme/artifacts.tsx";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { IconBig, Popup, RedDot, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Where the right half of the centre block is measured from: its heading and divider start at 466,
 * its panel at 462. The left panel ends at 16 + 370 = 386, so the arrows at 413 stand between the
 * two.
 */
const HALF = 400;

/** What an artifact gives before or after the injection, two attributes below each other. */
const Values = ({ when, added }: { when: "Bf" | "Af"; added?: boolean }) => (
  <>
    {[1, 2].map((row) => [
      <label var={`lab_attr${when}Name${row}`} look="light" x={24} y={row * 42 - 30} text="生命" />,
      <label var={`lab_attr${when}Value${row}`} look="light" x={100} y={row * 42 - 30}>
        {added ? "12312545" : "5556666"}
      </label>,
      added && <label var={`label_attrAdd${row}`} look="gain" x={230} y={row * 42 - 30} text="+324" />,
    ])}
  </>
);

/**
 * Values puts its rows at y 12 and 54, as 1 * 42 - 30 and 2 * 42 - 30. Only the Af panel asks for
 * the added gains: label_attrAdd1 and label_attrAdd2 carry neither Bf nor Af, so asking for them
 * in both panels would give two controls one name. The progress value 0.45 goes with its text, as
 * 5556666 / 12312545 is about 0.45. The material icons stand 130 apart, the fifth at 520, and the
 * panel of 700 scrolls sideways for longer rows.
 */
export default scene(
  "View",
  full,
  <Popup dark var="box_main" size={[1080, 630]} title="亲和注入">
    <box var="box_rings" x={24} y={44} width={150} height={560} mouseThrough>
      <Skin of="insetDark" width={150} height={560} />
      <ArtifactList x={20} y={20} width={110} height={496} repeatX={1} />
      <Skin of="arrowDown" var="up" x={61} y={528} />
    </box>
    <image var="bg_ArtifactsAffine" {...skin("insetDark")} x={190} y={44} width={866} height={150}>
      <Skin of="disc" var="box_part" x={20} y={11} width={128} height={128} alpha={0.6} />
      <Skin of="ring" var="box_part1" x={20} y={11} width={128} height={128} />
      <box var="box_item" x={29} y={20} width={110} height={110}>
        <Skin of="glow" var="img_effect" width={110} height={110} blendMode="add" alpha={0.4} />
        <Artifact var="ringItem" />
      </box>
      <image var="img_labInfo" x={180} y={22} width={640} height={110} mouseThrough>
        <label look="headingLight" text="Lv." />
        <label var="lab_lv" look="headingLight" x={40} text="324" />
        <label var="label_order" look="light" x={130} y={3} text="三阶" />
        <progress var="progress_affine" look="green" y={48} width={500} height={24} value={0.45} />
        <label var="label_exp" look="over" y={49} width={500} align="center" text="5556666/12312545" />
      </image>
    </image>
    <image var="box_center" x={190} y={206} width={866} height={164} mouseThrough>
      <image var="img_CenterBg" {...skin("insetDark")} width={866} height={164} />
      <SheetHeading var="label_ArtifactsLevelUp" x={20} y={10}>
        梦核属性
      </SheetHeading>
      <SheetHeading var="label_ArtifactsLevelUp2" x={HALF + 66} y={10}>
        亲和属性
      </SheetHeading>
      <Skin of="divider" var="bottom_star_bf" x={20} y={148} width={340} />
      <Skin of="divider" var="bottom_star_af" x={HALF + 66} y={148} width={340} />
      <panel var="panel_left" x={16} y={52} width={370} height={92}>
        <Values when="Bf" />
      </panel>
      <Skin of="arrow" var="img_arrow1" x={413} y={52} />
      <Skin of="arrow" var="img_arrow2" x={413} y={96} />
      <panel var="panel_right" x={HALF + 62} y={52} width={380} height={92}>
        <Values when="Af" added />
      </panel>
    </image>
    <box var="box_element" x={190} y={382} width={866} height={144} mouseThrough>
      <image var="bg_consume" {...skin("insetDark")} width={866} height={144} />
      <Skin of="strip" var="bg_purple" x={10} y={12} width={120} height={120} />
      <label look="headingLight" x={20} y={58} width={100} align="center" text="消耗" />
      <panel var="panel_item" x={150} y={17} width={700} height={112} scroll="x">
        {times(5, (index) => (
          <IconBig x={index * 130} />
        ))}
      </panel>
    </box>
    <Skin of="strip" var="img_bottomBtn" x={190} y={534} width={866} height={76} />
    <checkbox var="checkbox_autoLow" look="check" labelColors={color.ivory} x={216} y={554} label="自动选择最低孔位" />
    <TextButton var="btn_affine" look="gold" x={523} y={540} width={200} click="confirm" label="注 入">
      <RedDot var="sp_redPoint" />
    </TextButton>
    <TextButton var="btn_rule" look="teal" x={860} y={540} width={170} click="confirm" label="规则说明" />
  </Popup>,
);
