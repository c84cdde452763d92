/*
 * Draws the popup for raising a room's level, in three sections: what the next level unlocks, the
 * conditions to meet and the resources to spend. The unlock section stacks one box per room type,
 * with rows that set the present value beside the next one. Conditions, costs and new orders are
 * lists, each described by a single sample cell.
 */
import type { Child } from "#scene";
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { BackButton, CabinPopup, Section } from "../../../theme/homeShip.tsx";
import { skin } from "../../../theme/kit.ts";
import { Cell, Dim, Icon, Skin, Tick } from "../../../theme/parts.tsx";

/** A value now and after the next level. */
const Step = ({
  caption,
  now,
  next,
  y,
}: {
  /**
   * Fixed text at the left of the row; it gets no var, unlike the two values.
   */
  caption: string;
  /**
   * A pair of the label's var and its sample text, in that order, such as lab_room1_roomNumCur and
   * 666.
   */
  now: [string, string];
  /**
   * Same order as now, but drawn in the gain look to the right of the arrow.
   */
  next: [string, string];
  /**
   * Shared by the three labels. The arrow sits 8 higher to line up with the text, so y 30 puts it
   * at 22.
   */
  y: number;
}) => (
  <>
    <label look="light" x={30} y={y} text={caption} />
    <label var={now[0]} look="light" x={180} y={y} text={now[1]} />
    <Skin of="arrow" x={250} y={y - 8} />
    <label var={next[0]} look="gain" x={320} y={y} text={next[1]} />
  </>
);

/**
 * Room types 1 to 4 each have a box here at the same place, and type 1 starts visible. Showing
 * another means hiding the current one first, or their rows overlap. Rows are placed from the
 * box's own top, so a second row at y 84 still fits in the height of 150.
 */
const Unlocks = ({ type, children }: { type: number; children: Child }) => (
  <image
    var={`img_room${type}_container`}
    {...skin("insetDark")}
    x={20}
    y={60}
    width={500}
    height={150}
    visible={type === 1}
  >
    {children}
  </image>
);

/**
 * Parts inside the list cells carry a name instead of a var, because a cell is repeated for many
 * entries and one var could not stand for all the copies. The cost list runs sideways in one row,
 * while the condition list runs down in one column and scrolls.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <CabinPopup title="升级房间" width={1160} height={600}>
    <label var="lab_roomCurNameLv" look="headingLight" x={60} y={50} text="鹦鹉螺号Lv.1" />
    <Skin of="arrow" x={260} y={44} />
    <label var="lab_roomNextNameLv" look="headingLight" x={330} y={50} text="鹦鹉螺号Lv.2" />
    <Section title="功能解锁" x={30} y={96} width={540} height={230}>
      <Unlocks type={1}>
        <Step caption="船舱数量" now={["lab_room1_roomNumCur", "666"]} next={["lab_room1_roomNumNext", "999"]} y={30} />
      </Unlocks>
      <Unlocks type={2}>
        <Step caption="经验效率" now={["lab_room2_expPerCur", "666%"]} next={["lab_room2_expPerNext", "999%"]} y={30} />
        <Step
          caption="能量池上限"
          now={["lab_room2_expPoolMaxCur", "666"]}
          next={["lab_room2_expPoolMaxNext", "999"]}
          y={84}
        />
      </Unlocks>
      <Unlocks type={3}>
        <label look="light" x={30} y={14} text="解锁订单" />
        <list var="list_newFoods" x={140} y={26} width={340} height={96} repeatY={1} spaceX={12}>
          <Cell>
            <Icon name="item_item" />
          </Cell>
        </list>
      </Unlocks>
      <Unlocks type={4}>
        <Step
          caption="属性提升"
          now={["lab_room4_curAttrPer", "666%"]}
          next={["lab_room4_nextAttrPer", "999%"]}
          y={30}
        />
      </Unlocks>
    </Section>
    <Section title="需满足以下条件" x={590} y={96} width={540} height={230}>
      <list var="list_conditions" x={30} y={64} width={480} height={150} repeatX={1} spaceY={8} scroll="y">
        <Cell>
          <box width={480} height={40}>
            <Tick name="img_conditionCompele" />
            <label name="lab_conditionContent" look="light" x={50} y={8} text="获得猎尼人职称" />
          </box>
        </Cell>
      </list>
    </Section>
    <Section title="消耗以下资源" x={30} y={340} width={1100} height={160}>
      <list var="list_costItems" x={30} y={60} width={1040} height={90} repeatY={1} spaceX={20}>
        <Cell>
          <box width={240} height={80}>
            <label look="smallLight" text="消耗" />
            <label name="lab_costNum" look="light" x={60} text="123" />
            <label look="smallLight" y={40} text="持有" />
            <label name="lab_hasNum" look="gain" x={60} y={40} text="123" />
          </box>
        </Cell>
      </list>
    </Section>
    <button var="btn_lvUp" look="gold" x={480} y={514} width={200} label="升级房间" />
    <BackButton />
  </CabinPopup>,
);
