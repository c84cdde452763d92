/*
 * Lays out the title screen: a scrolling list of titles on the left, the attributes of one in the
 * middle, and side tabs on the right. Attributes draws the two groups of name and value rows in
 * the middle panel. The panels are placed from the centre of the screen: the left one ends at 30
 * and the next starts at 42, so widening either closes the gap of 12.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { Backdrop, SheetHeading } from "../../../theme/heroPages.tsx";
import { color } from "../../../theme/looks.ts";
import { Cell, ScreenBack, SideTabs, Skin, Sound, TextButton, Tick } from "../../../theme/parts.tsx";

/**
 * Heading with rows beneath, placed from y: the first row is 46 below it and each further one 32
 * lower. Nothing moves the next group down, so the caller must leave room. The group at 22 has its
 * third row at 132, and a fourth at 164 would run into the heading at 178.
 */
const Attributes = ({ title, y, rows }: { title: string; y: number; rows: [string, string][] }) => (
  <>
    <SheetHeading x={20} y={y} width={320}>
      {title}
    </SheetHeading>
    {rows.map(([name, value], index) => [
      <label look="smallLight" fontSize={18} x={30} y={y + 46 + index * 32} text={name} />,
      <label look="gain" x={150} y={y + 45 + index * 32} width={240} align="right" text={value} />,
    ])}
  </>
);

/**
 * Two cells of 280 and a gap of 12 fill the list's 572 exactly. Each cell stacks eight pictures,
 * logo1 to logo8, in one place with just the first visible, so showing another means hiding that
 * one. The lock starts hidden but the tick yipeidai does not, so code must hide it for titles that
 * are not worn. The backgrounds bg_little1_ to bg_little3_ keep their closing underscore in both
 * name and var.
 */
export default scene(
  "View",
  full,
  <Backdrop name="img_bg" />,
  <image name="dian" skin="res/main/mask.png" {...full} alpha={0.3} />,
  <Skin of="panelDark" centerX={-280} centerY={36} width={620} height={620}>
    <label look="headingLight" x={30} y={22} text="已佩戴2/6" />
    <list x={24} y={66} width={572} height={530} repeatX={2} spaceX={12} spaceY={12} scroll="y" selectEnable>
      <Cell>
        <box width={280} height={90}>
          <Skin of="card" width={280} height={90} />
          {times(8, (index) => (
            <image
              name={`logo${index + 1}`}
              skin="dynamic/datas/icon/title/title_1.png"
              x={30}
              y={20}
              width={220}
              height={50}
              visible={index === 0}
            />
          ))}
          <Skin of="lock" name="lock" x={120} y={23} visible={false} />
          <Tick name="yipeidai" x={236} y={46} />
        </box>
      </Cell>
    </list>
  </Skin>,
  <Skin of="panelDark" centerX={252} centerY={36} width={420} height={620}>
    <Attributes
      title="佩戴属性"
      y={22}
      rows={[
        ["五角色攻击", "195697"],
        ["五角色防御", "537"],
        ["五角色血量", "77777"],
      ]}
    />
    <Attributes
      title="激活属性"
      y={178}
      rows={[
        ["生效时间", "永久"],
        ["获取途径", "VIP用户自动获得"],
      ]}
    />
    <label look="smallLight" x={30} y={318} width={360} wordWrap leading={6}>
      佩戴属性只有佩戴后生效，只能佩戴一个称谓。
    </label>
    <checkbox look="check" labelColors={color.ivory} x={140} y={440} label="显示称号" />
    <TextButton look="gold" x={110} y={520} width={200} click="tab2" label="佩 戴" />
  </Skin>,
  <box var="box_right" right={12} top={100} width={190} height={320} mouseThrough>
    {times(3, (index) => (
      <Skin of="shade" name={`bg_little${index + 1}_`} var={`bg_little${index + 1}_`} visible={false} />
    ))}
    <SideTabs width={190} items={["装 备", "圣 骸", "神器强化", "神器升星"].map((caption) => ({ caption }))}>
      <sprite name="labelFlag" />
      <sprite name="flag" />
    </SideTabs>
  </box>,
  <box left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" left={0} right={0} />
    <ScreenBack />
    <image var="img_title" left={104} top={14} width={140} height={40}>
      <label look="title" text="称 号" />
    </image>
    <label look="title" visible={false} text="号" />
    <Sound close="close" />
  </box>,
);
