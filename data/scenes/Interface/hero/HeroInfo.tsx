/*
 * Declares the hero equipment screen: heroes down the left edge, twelve equipment slots in two
 * columns around the hero figure, a panel of values and actions, and a scrolling bar of function
 * buttons at the right. Repeated pieces are generated from small tables, and their var names are
 * numbered from 1 while the loops count from 0. The function buttons reuse the FuncBtn scene.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { Cell, Icon, Nested, ScreenBack, Skin } from "../../../theme/parts.tsx";

/**
 * Six captions serve twelve slots, since both columns repeat them from top to bottom. The length
 * has to stay 6 to match the arithmetic in Slot.
 */
const SLOTS = ["翅膀", "项链", "宠物", "头部", "胸甲", "手臂"];
/**
 * The rows follow this order, 48 apart, from y 230 to 374.
 */
const VALUES = ["攻击", "防御", "生命", "攻速"];
/**
 * Keys are var names and values captions. At steps of 136 the buttons start at x 20, 156 and 292,
 * and the last ends at 420 in a panel 440 wide, so a fourth would not fit.
 */
const ACTIONS = { img_oneKey: "一键穿戴", img_perfect: "极品大师", img_moreInfo: "更多属性" };

/**
 * Draws one equipment slot from its index: 0 to 5 fill the left column and 6 to 11 the right one,
 * and the remainder by 6 gives row and caption. Index 7 becomes img_equip8 at x 480, y 102, with
 * the caption 项链. The last row ends at 606, inside the box height of 620.
 */
const Slot = ({ index }: { index: number }) => (
  <image
    var={`img_equip${index + 1}`}
    {...skin("slot")}
    x={index < 6 ? 0 : 480}
    y={(index % 6) * 102}
    width={96}
    height={96}
  >
    <Icon name="render" />
    <label look="over" y={70} width={96} align="center" text={SLOTS[index % 6]} />
  </image>
);

/**
 * The hero selection frame is a single box declared after the five hero slots, so it draws over
 * them; matching a slot means setting its y to a multiple of 112. Among the value rows, just the
 * first gets var names: for the others the condition is false, and spreading false adds no
 * properties. The top bar comes last and stays above the content.
 */
export default scene(
  "View",
  full,
  <Backdrop var="img_bg" />,
  <box var="box" {...full} mouseThrough>
    <box var="box_hero" left={14} top={90} width={104} height={560}>
      {times(5, (index) => (
        <image var={`img_hero${index + 1}`} {...skin("slot")} y={index * 112} />
      ))}
      <box var="box_selectHero" width={104} height={104}>
        <Skin of="cardOn" width={104} height={104} />
      </box>
    </box>
    <box var="box_equip" left={150} top={90} width={580} height={620}>
      {times(12, (index) => (
        <Slot index={index} />
      ))}
      <sprite var="spineContaniner" x={288} y={520} />
      <image var="img_equipName" {...skin("strip")} x={190} y={560} width={200} height={40}>
        <label var="label_equipName" look="over" width={200} y={8} align="center" text="名字六个字" />
      </image>
      <Skin of="badge" var="img_redPoint" x={84} y={-8} visible={false} />
    </box>
    <box var="box_info" right={220} top={90} width={440} height={620}>
      <image {...skin("panelDark")} width={440} height={620} />
      <image var="img_nameBg" {...skin("ribbon")} x={70} y={20} width={300} height={56}>
        <label var="label_content" look="title" width={300} y={8} align="center" text="职阶名" />
      </image>
      <image var="img_jobBarBg" {...skin("strip")} x={40} y={96} width={360} height={44}>
        <Skin of="disc" var="img_job" width={44} height={44} />
        <label look="light" x={60} y={9} text="职阶：混师" />
      </image>
      <image var="img_power" {...skin("strip")} x={40} y={150} width={360} height={44}>
        <label var="label_power" look="number" width={360} y={8} align="center" text="156300" />
      </image>
      <Skin of="round" var="img_changeNameBg" x={376} y={16} width={48} height={48} />
      <Skin of="divider" var="img_line" x={40} y={206} width={360} />
      {VALUES.map((name, index) => (
        <box x={60} y={230 + index * 48} width={320} height={40}>
          <label {...(index === 0 && { var: "label_atk" })} look="light" text={name} />
          <label {...(index === 0 && { var: "label_atkV" })} look="number" x={160} width={160} align="right">
            2590
          </label>
        </box>
      ))}
      {Object.entries(ACTIONS).map(([name, caption], index) => (
        <image var={name} {...skin("teal")} x={20 + index * 136} y={520} width={128} height={60}>
          <label look="light" width={128} y={15} align="center" text={caption} />
        </image>
      ))}
    </box>
    <list var="list_rightBar" right={40} top={90} width={120} height={620} repeatX={1} spaceY={10} scroll="y">
      <Cell>
        <Nested scene="FuncBtn" in="Interface/hero" />
      </Cell>
    </list>
  </box>,
  <box var="box_top" left={0} right={0} top={0} height={72}>
    <image var="img_topbar" {...skin("topBar")} left={0} right={0} height={72} />
    <ScreenBack var="img_back" />
    <label var="label_title" look="title" left={110} top={18} text="装备" />
    <Skin of="help" var="img_help" left={200} top={14} />
    <Skin of="close" var="img_close" right={16} top={8} />
  </box>,
);
