/*
 * Lays out the page for eight linked riding stages, with upgrade cost and button in a side sheet.
 * STAGES drives the map: Link reads two neighbouring points to place a bar, and the scene then
 * draws a disc, icon, ring and counter at each point. Links come before the discs so that the
 * discs cover their ends. The texts here are starting values, and the vars are the handles for
 * changing them.
 */
import { scene } from "#scene";
import { middle } from "../../../theme/arrange.tsx";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { Cell, HeroStrip, IconBig, IconButton, Skin, TextButton } from "../../../theme/parts.tsx";
import { RideSheet, ridePage } from "../../../theme/ridePages.tsx";

/** Middles of the eight stages, from the first one up. */
const STAGES = [
  [90, 480],
  [230, 400],
  [370, 480],
  [510, 400],
  [510, 250],
  [370, 170],
  [230, 250],
  [90, 170],
];

/**
 * Side of a stage's square. The icon offset 16 is (96 - 64) / 2 and the ring's 108 is SIZE + 12,
 * so both need changing along with it.
 */
const SIZE = 96;

/** What the stages give by turns: health, defence, attack. */
const SIGNS = ["heart", "shield", "sword"];

/** Lies between two stages. */
const Link = ({ index }: { index: number }) => {
  // Needs index + 1 to exist in STAGES, so the last usable index is 6.
  const [[x1, y1], [x2, y2]] = [STAGES[index], STAGES[index + 1]];
  // In degrees, with y growing downward: stage 1 to 2 is (140, -80), which gives about -29.7.
  const angle = (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
  // Leaves the gap between two discs plus 6 pixels under each: the first link is 161 - 96 + 12 =
  // 77 long.
  const length = Math.round(Math.hypot(x2 - x1, y2 - y1)) - SIZE + 12;
  // The gold bar follows the plain one and lies exactly over it. Only the gold one gets a var,
  // link_light1 to link_light7, so it can be switched alone.
  return (["bar", "barGold"] as const).map((of) => (
    <Skin
      of={of}
      {...(of === "barGold" && { var: `link_light${index + 1}` })}
      x={(x1 + x2) / 2}
      y={(y1 + y2) / 2}
      width={length}
      height={12}
      {...middle}
      rotation={Math.round(angle * 10) / 10}
    />
  ));
};

/**
 * Vars count from 1 while indexes count from 0. SIGNS repeats every three stages: 1, 4 and 7 get
 * the heart, 2, 5 and 8 the shield, 3 and 6 the sword.
 */
export default scene(
  "View",
  ridePage,
  <box var="box_left" left={20} centerY={36} width={104} height={560} mouseThrough>
    <HeroStrip />
  </box>,
  <box centerX={-290} centerY={36} width={600} height={610} mouseThrough>
    <Skin of="panelDark" name="bg" width={600} height={610} alpha={0.75} />
    <label look="headingLight" x={30} y={22} text="骑术精通" />
    <label look="smallLight" x={30} y={58} text="一环扣一环，越骑越稳" />
    {STAGES.slice(1).map((_, index) => (
      <Link index={index} />
    ))}
    {STAGES.map(([x, y], index) => (
      <box var={`box_${index + 1}`} x={x - SIZE / 2} y={y - SIZE / 2} width={SIZE} height={SIZE}>
        <Skin of="disc" width={SIZE} height={SIZE} />
        <image
          var={`img_icon${index + 1}`}
          skin={`dynamic/datas/icon/skill/${SIGNS[index % SIGNS.length]}_gold.png`}
          x={16}
          y={12}
          width={64}
          height={64}
        />
        <Skin of="ring" var={`img_select${index + 1}`} x={-6} y={-6} width={108} height={108} visible={index === 0} />
        <label var={`lab_num${index + 1}`} look="over" y={76} width={SIZE} align="center" text="0/60" />
      </box>
    ))}
    <label var="lab_tip" look="warning" y={566} width={600} align="center" text="需上一个精通达到 级" />
    <IconButton var="btn_rule" of="help" x={560} y={40} />
  </box>,
  <RideSheet>
    <SheetHeading x={20} y={24}>
      骑术属性：
    </SheetHeading>
    <label var="lab_attr" look="gain" fontSize={22} x={30} y={100} width={380} text="五角色生命+25%" />
    <SheetHeading x={20} y={200}>
      升级消耗：
    </SheetHeading>
    <list var="list_cost" x={30} y={256} width={380} height={110} repeatY={1} spaceX={12}>
      <Cell>
        <IconBig />
      </Cell>
    </list>
    <label var="lab_lastTimes" look="light" y={440} width={440} align="center" visible={false} text="4" />
    <TextButton var="btn_levelUp" look="gold" x={120} y={500} width={200} click="confirm" label="升 级" />
  </RideSheet>,
);
