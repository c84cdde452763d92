/*
 * Builds the overlay shown during a fight: counters and buttons at the top right, boss bar and
 * timers down the middle, and notices that appear when needed. Several boxes stand empty here and
 * merely fix the place and size of what goes into them. Full-size containers let the mouse
 * through, so the field below still gets input. The pulse timelines at the end find the counters'
 * pictures and numbers by their vars, some of which come from the pictures table.
 */
import type { Child } from "#scene";
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { HudLine } from "../../../theme/battleHud.tsx";
import { CountIn, countInBeats } from "../../../theme/countIn.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { pulse } from "../../../theme/motions.ts";
import { Cell, Nested, Skin, Sound } from "../../../theme/parts.tsx";

// The heroes stand in the upper left corner and the small map in the right one; both thumbs own the lower half. What
// remains is the middle of the top edge and a strip beside the heroes.

/** "12/99" beside its picture. Code throws sparks over the picture. */
const Counter = ({
  is,
  picture,
  num,
  max,
  total,
  y,
}: Record<"is" | "picture" | "num" | "max" | "total", string> & { y: number }) => (
  <box var={is} y={y} width={150} height={36} mouseThrough>
    <Skin of="shade" x={16} y={1} width={134} height={34} />
    <image {...pictures[picture]} x={18} y={18} width={44} height={44} {...middle} mouseEnabled />
    <label var={num} look="number" x={70} y={18} width={56} height={28} {...middle} align="right">
      0
    </label>
    <label var={max} look="over" x={100} y={7} text={total} />
  </box>
);

/** A thumb needs more room than the disc. */
const RoundButton = ({
  is,
  right,
  caption,
  icon,
  click = "click",
  children,
}: {
  /**
   * Becomes the button's var, the name by which it can be reached.
   */
  is: string;
  /**
   * Distance from the right edge. The buttons use 9, 91 and 173, steps of 82, so they stand side
   * by side without a gap.
   */
  right: number;
  /**
   * Sits low on the disc, at y 54, which is why the icon is centred at 36 and not at 41. Left out,
   * no label is made.
   */
  caption?: string;
  /**
   * Bare file name; the folder res/index and the ending .png are added.
   */
  icon?: string;
  /**
   * Name of the sound on press, not a handler.
   */
  click?: string;
  /**
   * Drawn over disc, icon and caption. The pause button passes two bars here in place of an icon;
   * they span 29 to 53, centred on 41.
   */
  children?: Child;
}) => (
  <button var={is} right={right} top={5} width={82} height={82} {...middle}>
    <Skin of="round" x={7} y={7} width={68} height={68} />
    {icon && <image skin={`res/index/${icon}.png`} x={41} y={36} width={44} height={44} {...middle} />}
    {caption && <label look="over" fontSize={18} bold width={82} y={54} align="center" text={caption} />}
    {children}
    <Sound click={click} />
  </button>
);

/**
 * Looked up by Counter's picture prop and spread into its image. The vars here are the names that
 * the anim_star and anim_rewaed timelines pulse, so they change together. The type accepts any
 * string as a key, so the compiler won't catch a misspelt one, which would leave the image without
 * var and skin.
 */
const pictures: Record<string, { var: string; skin: string }> = {
  star: { var: "img_gold", skin: "res/common2/item_19.png" },
  chest: { var: "img_rewardAltar", skin: "res/rezirevaro/combat/baoxiang.png" },
};

/**
 * Shared by the ranking box and the player's own row inside it to keep them equally wide. Their
 * heights add up too: 176 for the list, a gap of 4 and 74 for the row make 254.
 */
const ranks = { width: 290, mouseThrough: true } as const;

/**
 * Some notices share a place: the two timers at top 112, and the tip and news lines at top 248, so
 * one of each pair has to be hidden while the other shows. The pulsed parts are anchored in their
 * middle, so x and y name the centre, as 191 does for a width of 382. The combo bar empties
 * exactly, since 27 times 5 is its width of 135, and the mask must keep the bar's size. The skill
 * box has no size, so its children count from the screen's centre.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <box var="HeroBuffItemView" left={20} top={12} width={100} height={100} mouseThrough />,
  <box var="npcIcons" left={16} top={160} width={110} height={300} mouseThrough />,

  <box var="box_tempBox" left={140} top={168} width={250} height={156} zOrder={1} mouseThrough>
    <image var="img_richTextBg" {...skin("shade")} width={250} height={156} alpha={0.6} visible={false} />
    <panel var="panel_popInfo" x={14} y={13} width={222} height={130}>
      <html var="rich_htmlInfo" look="over" fontSize={20} width={222} />
    </panel>
  </box>,

  <box var="box_coinItem" right={262} top={10} width={150} height={76} mouseThrough>
    <Counter is="box_score" picture="star" num="lab_star" max="lab_starMax" total="/99" y={0} />
    <Counter is="box_rewardAltar" picture="chest" num="lab_rewardAltar" max="lab_rewardAltarMax" total="/9" y={39} />
  </box>,
  <RoundButton is="btn_buff" right={173} icon="icon_buff" caption="增益" />,
  <RoundButton is="btn_setting" right={91} icon="icon_setting" caption="设置" />,
  <RoundButton is="btn_pause" right={9} click="open2">
    <label x={29} y={27} width={8} height={28} bgColor={color.ivory} />
    <label x={45} y={27} width={8} height={28} bgColor={color.ivory} />
  </RoundButton>,

  <image var="img_guideContainer" right={262} top={96} width={246} height={120}>
    <list var="list_chapterGuide" x={30} y={10} width={206} height={100} repeatX={1} spaceY={4} scroll="y" elastic>
      <Cell>
        <label look="over" width={200} height={50} wordWrap text="找回三盏风灯 0/3" />
      </Cell>
    </list>
  </image>,

  <box var="view_playerList" right={16} top={92} height={254} {...ranks} visible={false}>
    <list var="list_Players" height={176} width={290} repeatX={1} scroll="y" elastic selectEnable mouseEnabled>
      <Cell>
        <Nested scene="worldBossListCell" in="Interface/rezirevaro" />
      </Cell>
    </list>
    <box var="view_selfInfo" y={180} height={74} {...ranks}>
      <Skin of="card" width={290} height={46} />
      <label var="lab_ranknum" look="number" x={4} y={9} width={44} align="center" text="28" />
      <label var="lab_rankname" look="over" color={color.gold} x={52} y={12} width={130} text="天下第一呀" />
      <label var="lab_rankhurt" look="over" color={color.gold} x={206} y={12} width={70} align="right" text="78%" />
      <label var="lab_tip" look="over" y={50} width={290} align="center" text="排名越高，奖励越多！" />
    </box>
  </box>,

  <box var="box_bossHp" centerX={-10} top={10} width={640} height={104} mouseThrough />,
  <box var="box_airshipHp" centerX={-10} top={156} width={286} height={36} mouseThrough />,
  <HudLine var="img_countDown" centerX={-10} top={112} width={320} visible={false}>
    <label look="over" x={40} y={8} width={120} align="right" text="剩余时间：" />
    <label var="lab_countDown" look="number" x={164} y={5} text="" />
  </HudLine>,
  <HudLine var="lab_instanceCdContainer" centerX={-10} top={112} width={320}>
    <label look="over" x={40} y={8} width={100} align="right" text="副本时间" />
    <label var="lab_instanceCD" look="number" x={154} y={5} text="00:00:00" />
  </HudLine>,
  <box var="lab_keroseneCdContainer" centerX={-10} top={158} width={170} height={46} visible={false} mouseThrough>
    <Skin of="shade" width={170} height={44} />
    <box var="box_kerosenEff" x={26} y={22} mouseThrough />
    <label var="lab_keroseneCD" look="number" x={52} y={8} text="00:00:30" />
  </box>,
  <HudLine var="img_goldAndExp" centerX={-10} top={154} width={382} height={46} visible={false}>
    <image
      var="img_icon"
      skin="dynamic/datas/icon/item/coins_gold.png"
      x={120}
      y={3}
      width={40}
      height={40}
      anchorX={1}
    />
    <label var="lab_goldAndExpNum" look="number" x={191} y={23} width={382} height={28} {...middle} align="center">
      59866金币
    </label>
    <label
      var="lab_diamondNum"
      look="over"
      x={191}
      y={23}
      width={382}
      height={24}
      {...middle}
      align="center"
      visible={false}
    >
      目标:50 已收集:12
    </label>
  </HudLine>,
  <HudLine var="img_tip" centerX={0} top={248} width={520} height={64} visible={false}>
    <label look="title" width={520} y={13} align="center" text="距离结束时间还有　　秒" />
    <label var="lab_timeTip" look="title" color={color.red} fontSize={34} x={342} y={9} width={56} align="center">
      30
    </label>
  </HudLine>,
  <HudLine var="img_newsTip" centerX={0} top={248} width={520} height={56} visible={false}>
    <label var="lab_newsTip" look="title" fontSize={26} width={520} y={11} align="center" text="刷新中....." />
  </HudLine>,

  <image var="img_comboCount" left={372} top={290} width={220} height={110} {...middle} visible={false}>
    <clip
      var="lab_comboCount"
      skin="res/rezirevaro/combat/hit_text1.png"
      sheet="0123456789"
      value="28"
      direction="horizontal"
      x={144}
      y={36}
      width={140}
      height={58}
      anchorX={1}
      anchorY={0.5}
      align="right"
    />
    <image var="img_comboText" x={150} y={20} width={70} height={40}>
      <label look="title" fontSize={30} color={color.gold} width={70} text="连击" />
    </image>
    {/* Code takes five pixels off it 27 times while a combo lasts. */}
    <image var="img_combat" {...skin("barGold")} x={60} y={74} width={135} height={14}>
      <sprite var="sp_mask" renderType="mask" width={135} height={14}>
        <rect width={135} height={14} fillColor="#ffffff" />
      </sprite>
    </image>
  </image>,

  <image var="img_sk" centerX={0} centerY={0} width={0} height={0} mouseEnabled={false}>
    <label var="lab_skillName" look="title" fontSize={44} x={120} y={60} visible={false} text="技能名字" />
    <sprite var="sp_triggerSkillLightningStartPos" x={0} y={0} />
  </image>,
  <image var="img_forceMoveSpine" centerX={0} centerY={120} width={0} height={0} mouseEnabled={false} />,
  <HudLine var="img_hands" centerX={0} bottom={6} width={640} height={40} visible={false}>
    <label var="lab_hands" look="over" y={10} width={640} align="center" text="A D 移动" />
  </HudLine>,
  <box var="box_quickUse" left={24} top={376} width={300} height={92} mouseThrough />,
  <box var="box_timeBack" {...full} visible={false} mouseThrough>
    <CountIn start="开战！" />
  </box>,

  timeline("timeback", countInBeats()),
  timeline("anim_rewaed", pulse("img_rewardAltar")),
  timeline("anim_rewaedtext", pulse("lab_rewardAltar")),
  timeline("anim_star", pulse("img_gold")),
  timeline("anim_startext", pulse("lab_star")),
  timeline("goldAndExpNum", pulse(["lab_goldAndExpNum", "lab_diamondNum"], 1.2)),
);
