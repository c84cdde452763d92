/*
 * Lays out the experience collector: a ball with its total and two shortcuts on the left, and a
 * scrolling list of heroes on the right. The list repeats HeroAddEXPCell as its cell. Two looping
 * timelines turn the rays and make the ring pulse behind the ball.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { blink, spin } from "../../../theme/motions.ts";
import { Cell, IconButton, Nested, ScreenHome, Skin, Sound } from "../../../theme/parts.tsx";

/**
 * Width of the ball on this screen. Its holder is 110 wide and the ball fills 0.9 of that, or 99,
 * so a scale of 250 / 99 brings it to 250. With the corner at 220 - 125 = 95, its centre falls on
 * x 220, like the rays and the ring.
 */
const BALL = 250;

/**
 * A pressable card for one way to gain experience; `is` becomes the var of the whole card, so a
 * press anywhere on it counts. Two cards of 180 at x 22 and 218 leave equal margins of 22 in the
 * 420 wide panel.
 */
const Shortcut = ({ is, icon, caption, x }: { is: string; icon: string; caption: string; x: number }) => (
  <image var={is} {...skin("card")} x={x} y={52} width={180} height={92} mouseEnabled>
    <image skin={`dynamic/datas/icon/item/${icon}.png`} x={12} y={14} width={64} height={64} />
    <label look="light" x={86} y={18} text={caption} />
    <label look="gain" x={86} y={48} text="20%" />
  </image>
);

/**
 * The rays and rings need their ids, since the timelines at the end address them by id. The left
 * column ends 220 left of the middle and the panel begins 180 left of it, which leaves a gap of
 * 40; widening either one uses that up.
 */
export default scene(
  "View",
  full,
  <Backdrop name="img_bg" />,
  <image name="dian" skin="res/main/mask.png" {...full} alpha={0.3} />,
  <box centerX={-440} centerY={30} width={440} height={600} mouseThrough>
    <Skin of="rays" id="rays" x={220} y={170} width={460} height={460} {...middle} blendMode="add" alpha={0.2} />
    <box name="box_rings" id="rings" x={220} y={170} width={330} height={330} {...middle} alpha={0.5} mouseThrough>
      <Skin of="ring" width={330} height={330} />
    </box>
    {/* The ball is made for the main city's bar and shown at 0.9 there; here it is the heart of the screen. */}
    <image
      var="img_ballContainer"
      x={220 - BALL / 2}
      y={170 - BALL / 2}
      width={110}
      height={110}
      scaleX={BALL / 99}
      scaleY={BALL / 99}
    />
    <image name="enenrgy_fram" {...skin("ring")} x={82} y={32} width={276} height={276} />
    <image var="img_starBg" {...skin("strip")} x={40} y={322} width={360} height={52}>
      <label var="lab_expSum" look="number" fontSize={28} width={360} y={8} align="center" text="4亿1千万" />
    </image>
    <image name="tips_downbg" {...skin("panelDark")} x={10} y={400} width={420} height={164}>
      <label look="light" y={18} width={420} align="center" text="快速提升经验效率途径" />
      <Shortcut is="img_useMedicine" icon="drop_red" caption="药水" x={22} />
      <Shortcut is="img_usePets" icon="feather_wind" caption="宠物" x={218} />
    </image>
  </box>,
  <Skin of="panelDark" centerX={200} top={86} bottom={12} width={760} alpha={0.85} />,
  <list var="list_heroInfo" centerX={200} top={104} bottom={30} width={720} repeatX={1} spaceY={8} scroll="y" elastic>
    <Cell>
      <Nested scene="HeroAddEXPCell" in="Interface/exp" />
    </Cell>
  </list>,
  <image name="img_topBg" {...skin("topBar")} left={0} right={0} top={0} height={72}>
    <label look="title" left={32} top={17} text="收集器" />
  </image>,
  <IconButton var="btn_rule" of="help" left={136} top={8} />,
  <ScreenHome var="btn_main" click="close" />,
  <Sound click="Sound2" />,
  timeline("loop1", { loop: true }, spin("rays", 480)),
  timeline("loop2", { loop: true }, blink("rings", 0.25, 72, 0, 0.6)),
);
