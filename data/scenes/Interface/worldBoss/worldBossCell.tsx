/*
 * Draws one boss as a wide card: the portrait on the left, name, level, place, life and rewards to
 * its right, and the button to set out in the upper corner. While the boss is dead, `img_relive`
 * can cover the portrait with the time until its return; it starts hidden.
 */
import { scene } from "#scene";
import { Cell, Icon, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The width of the list in worldBossChoice that shows these cards.
 */
const WIDTH = 1120;
const HEIGHT = 360;
/**
 * With 30 above and below it makes up the height of 360. The icon sits 12 inside the slot, so it
 * is 276 wide. The words begin 34 to the right of the picture's edge at 330.
 */
const PICTURE = 300;
/** Where the words begin. */
const LEFT = 364;

// The bill of a hunt: who it is, how he fares, and what is to be won.
export default scene(
  "View",
  { width: WIDTH, height: HEIGHT },
  <Skin of="card" var="cell" width={WIDTH} height={HEIGHT} />,
  <Skin of="slot" var="img_bg" x={30} y={30} width={PICTURE} height={PICTURE} />,
  <image var="img_icon" x={42} y={42} width={PICTURE - 24} height={PICTURE - 24} />,
  <Skin of="shade" var="img_relive" x={30} y={30} width={PICTURE} height={PICTURE} visible={false}>
    <Skin of="swirl" x={118} y={66} />
    <label look="title" width={PICTURE} y={150} align="center" text="复活时间" />
    <label var="lab_time" look="number" fontSize={34} width={PICTURE} y={188} align="center" text="00:00:00" />
  </Skin>,
  <label var="lab_name" look="title" fontSize={36} x={LEFT} y={34} text="boss名称" />,
  <label var="lab_ltip" look="light" x={LEFT} y={92} text="等级：40" />,
  <label var="lab_boss" look="light" x={LEFT + 150} y={92} text="位置;杀戮之地" />,
  <progress var="bar_hp" look="red" value={1} x={LEFT} y={134} width={520} height={26} />,
  <label var="lab_hp" look="over" x={LEFT} y={136} width={520} align="center" text="剩余生命 100%" />,
  <label look="headingLight" x={LEFT} y={186} text="讨伐奖励" />,
  <list var="list_reward" x={LEFT} y={222} width={WIDTH - LEFT - 30} height={110} repeatY={1} spaceX={8} scroll="x">
    <Cell>
      <Icon />
    </Cell>
  </list>,
  <button var="but_open" look="teal" x={WIDTH - 190} y={34} width={160} height={64} label="讨伐" />,
  // Nothing keeps a record of hunts, and what they pay is in sight.
  <TextButton var="but_reward" look="plain" visible={false} label="奖励" />,
  <TextButton var="but_record" look="plain" visible={false} label="战报" />,
);
