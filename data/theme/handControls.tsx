import type { Child } from "#scene";
import { timeline } from "#scene";
import { middle, times } from "./arrange.tsx";
import { skin, skinPath } from "./kit.ts";
import { color } from "./looks.ts";
import { blink, popIn, popOut } from "./motions.ts";
import { Cell, RoundMask, Skin } from "./parts.tsx";

// The left thumb walks, the right thumb acts, and nothing stands between them.

const PROPS = "game/common/prop";

/** Side of the square in the lower right corner that holds all buttons of the right thumb. */
const REACH = 540;

/** Centre of a button, counted from the lower right corner. */
export type Spot = [left: number, up: number];

const at = ([left, up]: Spot) => ({ x: REACH - left, y: REACH - up, ...middle });

/** Where the thumb starts a walk, and the joystick that jumps under it. */
export const Joystick = ({ bar = "perfab_moveRockBar" }: { bar?: string }) => (
  <image var="img_rockBarArea" left={0} bottom={0} width={560} height={400} mouseEnabled>
    <image var={bar} runtime={`${PROPS}/HandRockBar.ts`} x={64} y={132} width={220} height={220} mouseEnabled>
      <Skin of="shade" name="img_simplyBg" y={70} width={220} height={80} visible={false} />
      <image name="img_defaultBg" width={220} height={220} alpha={0.7} mouseEnabled={false}>
        <sprite width={220} height={220}>
          <circle x={110} y={110} radius={98} fillColor="#0d293288" />
        </sprite>
        <image skin={skinPath("ring")} width={220} height={220} />
      </image>
      <image name="img_defaultPoint" {...knob} alpha={0.85} />
      <image name="img_touchPoint" {...knob} alpha={0}>
        <Skin of="arrow" name="img_arrow" x={104} y={28} visible={false} />
      </image>
    </image>
  </image>
);

const knob = { skin: skinPath("disc"), x: 110, y: 110, width: 96, height: 96, ...middle } as const;

/** Takes the swipes and taps of the right thumb. */
export const SwipeArea = ({ children }: { children?: Child }) => (
  <image var="img_slideArea" left={560} right={0} top={90} bottom={0} mouseEnabled>
    {children}
  </image>
);

/** The corner of the right thumb. Code moves it away from the round edge of wide phones. */
export const ThumbCorner = ({ children }: { children?: Child }) => (
  <box var="handBox" name="handBox" right={0} bottom={0} width={REACH} height={REACH} mouseThrough>
    {children}
  </box>
);

/** Sector that covers a round button while it cools down. Code draws it for a button `drawn` pixels wide. */
const CoolDown = ({ size, drawn }: { size: number; drawn: number }) => (
  <sprite
    name="sp_skillMask"
    width={drawn}
    height={drawn}
    scaleX={size / drawn}
    scaleY={size / drawn}
    alpha={0.55}
    mouseEnabled={false}
  />
);

/** A picture in a ring. Skills have square frames, which `beyond` leaves outside. */
const Picture = ({ name, size, of, beyond = 0 }: { name: string; size: number; of?: string; beyond?: number }) => {
  const seen = size - 24;
  const whole = { width: seen + 2 * beyond, height: seen + 2 * beyond };
  return (
    <image name={name} skin={of} x={12 - beyond} y={12 - beyond} {...whole}>
      <RoundMask size={seen} x={beyond} y={beyond} />
    </image>
  );
};

/** The key that does the same. Code shows it to those who have a keyboard. */
const KeyCap = ({ of, size }: { of: string; size: number }) => (
  <label name="lab_key" look="over" bold zOrder={1} x={size - 28} width={28} align="center" text={of} visible={false} />
);

/** A skill of the hero, hidden until code gives it one. */
export const SkillButton = ({
  slot,
  to,
  size = 123,
  drawn = 123,
}: {
  slot: number;
  to: Spot;
  size?: number;
  drawn?: number;
}) => (
  <button var={`btn_skill${slot}`} name={`btn_skill${slot}`} {...at(to)} width={size} height={size} visible={false}>
    <image name="bg" skin={skinPath("disc")} width={size} height={size} />
    <Picture name="img_default" size={size} of="res/handCtrl/sword.png" beyond={14} />
    <CoolDown size={size} drawn={drawn} />
    <sprite
      name="skill_ani"
      id={`glow${slot}`}
      texture={skinPath("glow")}
      x={-24}
      y={-24}
      width={size + 48}
      height={size + 48}
      alpha={0}
      blendMode="add"
      mouseEnabled={false}
    />
    <box name="btn_effBox" width={size} height={size} mouseEnabled={false} />
    <KeyCap of={"UIP"[slot]} size={size} />
  </button>
);

/** The big skill or one that answers an ally's. It lights up for a moment only. */
export const TriggerButton = ({
  slot,
  to,
  size = 106,
  drawn = 106,
}: {
  slot: number;
  to: Spot;
  size?: number;
  drawn?: number;
}) => (
  <button
    var={`btn_triggerSkill${slot}`}
    name={`btn_triggerSkill${slot}`}
    {...at(to)}
    width={size}
    height={size}
    visible={false}
  >
    <image name="img_spine2" width={size} height={size} />
    <image skin={skinPath("disc")} width={size} height={size} />
    <Picture name="img_default" size={size} of="res/handCtrl/staff.png" beyond={12} />
    <CoolDown size={size} drawn={drawn} />
    <image name="img_spine5" width={size} height={size} />
    <box name="btn_effBox" width={size} height={size} mouseEnabled={false} />
    {slot === 1 && <KeyCap of="O" size={size} />}
  </button>
);

const hotkeys: Record<string, string> = { attack: "J", jump: "K", dash: "L" };

/** A move that every hero knows: strike, jump, dash. */
export const MoveButton = ({
  id,
  icon,
  iconVar,
  to,
  size = 118,
  children,
}: {
  id: string;
  icon: string;
  iconVar?: string;
  to: Spot;
  size?: number;
  children?: Child;
}) => (
  <button var={id} name={id} {...at(to)} skin={skinPath("disc")} width={size} height={size}>
    <image
      {...(iconVar && { var: iconVar })}
      skin={`res/handCtrl/${icon}.png`}
      x={size * 0.16}
      y={size * 0.16}
      width={size * 0.68}
      height={size * 0.68}
    />
    <KeyCap of={hotkeys[icon]} size={size} />
    {children}
  </button>
);

/** The dash, under the sector of its cool-down, which code draws 65 pixels wide. */
export const DashButton = ({ to, children }: { to: Spot; children?: Child }) => (
  <MoveButton id="btn_slide" icon="dash" to={to} size={112}>
    <CoolDown size={112} drawn={65} />
    {children}
  </MoveButton>
);

const SIGNS = "res/jiaohutishianniu";

/** What the hero can do with the things around. Code shows one at a time, where skills of the moment stand otherwise. */
export const MapButtons = ({ to: [left, up] }: { to: Spot }) => [
  <box var="box_interactiveUI" {...at([left, up])} width={130} height={130} mouseThrough>
    <KeyCap of="H" size={130} />
  </box>,
  ...(
    [
      ["btn_gate", "shouzhanganniu", left, up],
      ["btn_chat", "jiaotananniu", left, up],
      ["btn_portPoint", "shouzhanganniu", left, up],
      ["btn_backMainCity", "shouzhanganniu", left, up],
      ["btn_use", "pohuaianniu", left, up],
      ["btn_trigger", "renwuanniu", left, up],
      ["btn_addKeroseneTime", "renwuanniu", 462, 196],
      ["btn_delKeroseneTime", "pohuaianniu", 484, 318],
    ] as const
  ).map(([name, sign, x, y]) => (
    <button var={name} {...at([x, y])} skin={`${SIGNS}/${sign}.png`} width={110} height={110} visible={false} />
  )),
  <image var="img_sk" {...at([left, up])} width={130} height={130} mouseEnabled={false} />,
];

const BARS = "dynamic/datas/icon/HPTopBarImage";
const bar = { x: 104, width: 236 } as const;

/** The hero in control in the upper left corner, the other two below, where the left thumb reaches them. */
export const Heroes = ({ numbers = true }: { numbers?: boolean }) => [
  <box var="box_hero_0" left={20} top={12} width={350} height={150} visible={false} mouseThrough>
    <Skin of="strip" x={60} y={8} width={296} height={74} />
    <sprite id="danger" x={-9} y={-9} width={126} height={126} alpha={0}>
      <circle x={63} y={63} radius={63} fillColor={color.red} />
    </sprite>
    <Skin of="disc" width={108} height={108} />
    <Picture name="img_icon" size={108} of="dynamic/datas/icon/head/hero_8_1.png" />
    <Skin of="ring" width={108} height={108} />
    <image var="img_barBg" {...skin("bar")} {...bar} y={34} height={24} />
    <image var="bufferhpbar" skin={`${BARS}/hp_temp.png`} x={112} y={42} width={220} height={8} />
    <image var="hpbar" skin={`${BARS}/hero_hp.png`} x={107} y={37} width={230} height={18} />
    <image var="img_rageBg" {...skin("bar")} {...bar} y={62} width={190} height={14} />
    <image var="img_rage" {...skin("barBlue")} {...bar} y={62} width={190} height={14} />
    {numbers && [
      <label var="lab_hpText" look="over" {...bar} y={35} align="center" text="999/9999" />,
      <label var="lab_lv" look="over" bold x={112} y={8} width={140} text="等级:15" />,
    ]}
    <box name="box_com" width={108} height={108} mouseEnabled={false} />
    <box name="btn_effBox" width={108} height={108} mouseEnabled={false} />
    <list var="list_buffIcon" x={104} y={82} width={250} height={50} repeatY={1}>
      <Cell>
        <box width={50} height={50}>
          <image name="img_duration" skin={skinPath("disc")} width={46} height={46}>
            <sprite name="sp_mask" width={46} height={46} />
          </image>
          <image name="img_buff" x={5} y={5} width={36} height={36} />
        </box>
      </Cell>
    </list>
  </box>,
  ...times(2, (index) => (
    <box var={`box_hero_${index + 1}`} left={24} top={156 + index * 112} width={100} height={100} visible={false}>
      <KeyCap of={`${index + 1}`} size={100} />
    </box>
  )),
];

/** Makes room for an action on the spot, and takes it back. */
export const skillTurns = () =>
  ["btn_skill0", "btn_skill1"].flatMap((skill) => [
    timeline(`${skill}_show`, popIn(skill)),
    timeline(`${skill}_hide`, popOut(skill)),
  ]);

/** Shines around a skill that has become ready or was just learned. */
export const skillGlows = () => times(2, (slot) => timeline(`skill_ani_${slot + 1}`, blink(`glow${slot}`, 0, 30)));

/** Plays while the hero is close to death. */
export const lowHealth = () => timeline("anim_hp", blink("danger", 0, 18));

/** A skill that tells the seconds until it is ready. */
export const TimedSkill = ({ id, to, size = 118 }: { id: string; to: Spot; size?: number }) => (
  <button
    var={id}
    name={id}
    runtime={`${PROPS}/HandSkillBtn.ts`}
    {...at(to)}
    skin={skinPath("disc")}
    width={size}
    height={size}
  >
    <Picture name="img_skillIcon" size={size} of="res/handCtrl/sword.png" beyond={14} />
    <sprite name="sp_skillMask" mouseEnabled={false} />
    <label name="lab_cd" look="number" y={size / 2 - 14} width={size} align="center" />
  </button>
);

/** Two keys in place of the joystick, or one pad on which a knob slides to either side. */
export const LeftRight = ({ id, script, slides = false }: { id: string; script: string; slides?: boolean }) => (
  <image
    var={id}
    runtime={`${PROPS}/${script}.ts`}
    {...skin("shade")}
    left={40}
    bottom={40}
    width={360}
    height={150}
    mouseEnabled
  >
    {(["left", "right"] as const).map((side, index) => (
      <button name={`btn_${side}`} x={10 + index * 190} y={5} width={150} height={140}>
        {["Dim", "Bright"].map((light) => (
          <image
            name={`img_${side}${light}`}
            skin={skinPath(side === "left" ? "arrowLeft" : "arrowRight")}
            x={51}
            y={38}
            width={48}
            height={64}
            alpha={light === "Dim" ? 0.6 : 1}
            visible={light === "Dim"}
          />
        ))}
      </button>
    ))}
    {slides && [
      <image name="img_fixedPoint" skin={skinPath("ring")} x={150} y={45} width={60} height={60} />,
      <image name="img_movePoint" skin={skinPath("disc")} x={140} y={35} width={80} height={80} />,
    ]}
  </image>
);

/** Skills for a thumb that mostly swipes: close to the corner, out of its way. */
export const SwipeSkills = () => (
  <>
    <SkillButton slot={0} to={[94, 94]} size={136} />
    <SkillButton slot={1} to={[240, 84]} />
    <SkillButton slot={2} to={[84, 240]} />
    <TriggerButton slot={1} to={[206, 206]} size={120} />
    <TriggerButton slot={2} to={[334, 186]} />
    <TriggerButton slot={3} to={[186, 334]} />
    <MapButtons to={[212, 212]} />
  </>
);

/** Skills around the buttons for the moves. Code draws their cool-down `drawn` pixels wide. */
export const ButtonSkills = ({ drawn }: { drawn?: number }) => (
  <>
    <SkillButton slot={0} to={[254, 76]} size={116} drawn={drawn} />
    <SkillButton slot={1} to={[392, 74]} size={116} drawn={drawn} />
    <SkillButton slot={2} to={[78, 254]} size={116} drawn={drawn} />
  </>
);
