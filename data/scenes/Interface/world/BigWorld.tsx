/*
 * Shows the world map as a large wheel with ten worlds on its rim and a panel on the left for
 * exploration time, rewards and shield. Positions on the wheel are computed from one centre and
 * one radius, and the worlds and the ship are children of the wheel image, so turning that image
 * carries them all along.
 */
import { scene } from "#scene";
import { full, middle, times } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Cell, Icon, IconButton, ScreenBack, ScreenHome, Skin, Sky, TextButton } from "../../../theme/parts.tsx";

/**
 * Side of the square wheel; the radii below are fixed numbers and do not follow it.
 */
const WHEEL = 1100;
/**
 * Both the drawing centre of the rings and the point at which the wheel image is placed.
 */
const CENTER = WHEEL / 2;
/**
 * Half a slot is 95, so a world on radius 430 reaches 525 from the centre and stays within 550.
 */
const SLOT = 190;
const BRASS = { lineColor: "#c8963c", lineWidth: 8 } as const;
/**
 * From large to small, since a filled circle drawn later would cover the smaller ones. The worlds
 * sit on the ring of radius 430, the number slotAt uses as well.
 */
const RINGS = [
  { radius: 540, fillColor: "#0f3440", ...BRASS },
  { radius: 520, lineColor: color.gold, lineWidth: 2 },
  { radius: 430, lineColor: "#2f6a75", lineWidth: 6 },
  { radius: 330, fillColor: "#16485699", lineColor: color.gold, lineWidth: 2 },
  { radius: 190, fillColor: "#0a2730", ...BRASS },
];

/** The tenth world stands on top; code turns the best open world there. */
const slotAt = (index: number) => {
  // Ten worlds stand 36 degrees apart, and -90 moves the zero point from the right to the top; y
  // grows downwards, so the order runs clockwise. Index 0 gives -54 degrees, index 4 gives 90, the
  // bottom.
  const angle = ((index + 1) * 36 - 90) * (Math.PI / 180);
  // Index 9 comes to 270 degrees, hence x 550 and y 120; index 0 gives 803 and 202.
  return { x: Math.round(CENTER + 430 * Math.cos(angle)), y: Math.round(CENTER + 430 * Math.sin(angle)) };
};

/**
 * The ship's anchor is its bottom centre, so it stands on the middle of a slot, and it starts
 * hidden at the tenth. btn_open and btn_close share one place with only btn_open visible, so they
 * must be switched together.
 */
export default scene(
  "View",
  full,
  <Sky dim={0.4} />,
  <box var="box_container" centerX={190} top={200} width={WHEEL} height={WHEEL} mouseThrough>
    <image var="img_turntable" x={CENTER} y={CENTER} width={WHEEL} height={WHEEL} {...middle} mouseEnabled>
      <sprite width={WHEEL} height={WHEEL}>
        {RINGS.map((ring) => (
          <circle x={CENTER} y={CENTER} {...ring} />
        ))}
      </sprite>
      {times(10, (index) => (
        <image var={`img_world${index + 1}`} {...slotAt(index)} width={SLOT} height={SLOT} {...middle} mouseEnabled />
      ))}
      <image
        var="img_spaceShip"
        skin="dynamic/datas/icon/func/ship.png"
        {...slotAt(9)}
        width={80}
        height={80}
        anchorX={0.5}
        anchorY={1}
        visible={false}
      />
    </image>
  </box>,
  <box var="box_hangUp" left={24} centerY={36} width={350} height={580} mouseThrough>
    <Skin of="panelDark" width={350} height={580} />
    <label var="lab_hangUpName" look="headingLight" y={20} width={350} align="center" text="秘境探索" />
    <label var="lab_totalTime" look="light" x={50} y={62} width={130} align="right" text="00:00:00/" />
    <label var="lab_hangUpTime" look="gain" x={184} y={62} text="00:00:00" />
    <Skin of="divider" x={75} y={100} />
    <label look="light" y={114} width={350} align="center" text="获得奖励" />
    <list var="list_reward" x={36} y={148} width={290} height={170} repeatX={3} spaceX={0} spaceY={0} scroll="y">
      <Cell>
        <Icon />
      </Cell>
    </list>
    <TextButton var="btn_receive" look="gold" x={91} y={330} click="tab" label="领取" />
    <Skin of="divider" x={75} y={414} />
    <label look="light" x={40} y={432} text="护罩时间" />
    <label var="lab_shieldTime" look="number" x={136} y={430} text="00:00:00" />
    <IconButton var="btn_add" of="plus" x={300} y={444} />
    <button var="btn_open" look="teal" x={91} y={484} label="开 启" />
    <button var="btn_close" look="red" x={91} y={484} visible={false} label="关 闭" />
  </box>,
  <box var="box_top" left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" left={0} right={0} />
    <ScreenBack var="btn_back" />
    <label var="lab_funcName" look="title" left={104} top={16} text="秘境世界" />
    <ScreenHome var="btn_home" click="close" />
  </box>,
);
