/*
 * Lays out the page for raising the riding rank star by star. The left side holds the rank name,
 * ten stars and the button, the right side the attributes and the cost. Row builds one attribute
 * line and is used for two groups of three, numbered through from 1 to 6. Its vars carry that
 * number, while its names are the same in every row and so tell parts apart only inside one row.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { RedDot, Skin, TextButton } from "../../../theme/parts.tsx";
import { enterPage, IconRow, RideSheet, RideSpace, ridePage } from "../../../theme/ridePages.tsx";
import { EarnedStar } from "../../../theme/stars.tsx";

/** A stat now and after the next star. */
const Row = ({ index, y }: { index: number; y: number }) => (
  <box var={`box${index}`} x={24} y={y} width={400} height={32} mouseThrough>
    <label var={`lab_name${index}`} name="attrName" look="light" fontSize={18} width={112} overflow="shrink">
      生命五个字：
    </label>
    <label var={`lab_att${index}`} name="attrValue" look="light" fontSize={18} x={114} width={88} overflow="shrink">
      +123456
    </label>
    <Skin of="arrow" var={`img_add${index}`} x={206} y={-3} width={30} height={30} />
    <label var={`lab_add${index}`} name="refineValue" look="gain" fontSize={18} x={242} width={144} overflow="shrink">
      +100086~388888
    </label>
  </box>
);

/**
 * Stars stand 48 pixels apart and are 44 wide, so the tenth ends at 9 * 48 + 44 = 476, inside the
 * 480 of its image. The first group takes rows 1 to 3 at y 70, 110 and 150, the second rows 4 to 6
 * at 254, 294 and 334.
 */
export default scene(
  "View",
  ridePage,
  <RideSpace>
    <Skin of="cardLight" x={277} y={94} width={400} height={56}>
      <label var="lab_level" look="heading" y={13} width={400} align="center" text="骑术一阶" />
    </Skin>
    <image name="star_gray" x={237} y={156} width={480} height={44}>
      {times(10, (index) => (
        <EarnedStar size={44} x={index * 48} lit={{ var: `star_${index + 1}`, name: `star_${index + 1}` }} />
      ))}
    </image>
    <TextButton var="btn_starUp" look="gold" x={377} y={630} width={200} click="equip" label="升 星">
      <RedDot name="sp_redPoint" />
    </TextButton>
  </RideSpace>,
  <RideSheet>
    <box var="box_attr" width={440} height={400} mouseThrough>
      <SheetHeading x={20} y={20}>
        骑术属性
      </SheetHeading>
      {times(3, (index) => (
        <Row index={index + 1} y={70 + index * 40} />
      ))}
      <image var="img_skill" x={20} y={204} width={300} height={36}>
        <SheetHeading>品阶属性</SheetHeading>
      </image>
      {times(3, (index) => (
        <Row index={index + 4} y={254 + index * 40} />
      ))}
    </box>
    <image var="img_cost" x={20} y={400} width={300} height={36}>
      <SheetHeading>升星消耗</SheetHeading>
    </image>
    <IconRow name="list_cost" x={30} y={452} width={380} />
  </RideSheet>,
  enterPage,
);
