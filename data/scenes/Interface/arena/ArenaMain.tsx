/*
 * Builds the arena's main page from two blocks side by side. The left one holds the attack and
 * defence tabs, three team places and the button that starts a fight; the right one shows grade,
 * score, season time, results and the ways to shop, rewards, ranking and records. Place numbers
 * its vars from 1, so slot 2 owns box2, lab_lv2 and the rest, and stands at (2 - 1) * 270 = 270.
 * Its zero-sized img_spContainer is a mounting point at 128, the middle of the 256-wide card.
 */
import { scene } from "#scene";
import { GRADE } from "../../../theme/arena.tsx";
import { full, times } from "../../../theme/arrange.tsx";
import { digits } from "../../../theme/digits.ts";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { FeatureButton, IconButton, Skin, Sound, TextButton } from "../../../theme/parts.tsx";
import { ScreenTop } from "../../../theme/screenTop.tsx";

/** A place in the team, with the hero who stands there. */
const Place = ({ slot }: { slot: number }) => (
  <box var={`box${slot}`} x={(slot - 1) * 270} y={74} width={256} height={430} mouseEnabled>
    <Skin of="card" width={256} height={430} alpha={0.75} />
    <Skin of="glow" var={`img_light${slot}`} x={18} y={90} width={220} height={260} blendMode="add" alpha={0.35} />
    <Skin of="disc" x={38} y={306} width={180} height={44} />
    <image var={`img_spContainer${slot}`} x={128} y={328} width={0} height={0} />
    <Skin of="plus" var={`img_add${slot}`} x={92} y={170} width={72} height={72} />
    <label var={`lab_lv${slot}`} look="over" x={18} y={16} text="3阶16级" />
    <image var={`img_nameContainer${slot}`} {...skin("strip")} x={8} y={348} width={240} height={36}>
      <label var={`lab_name${slot}`} look="over" width={240} y={7} align="center" text="名字六个字吧" />
    </image>
    <image var={`img_fight${slot}`} skin="res/common2/fightScore.png" x={28} y={386} width={36} height={36} />
    <clip var={`fontClip_fight${slot}`} {...digits} value="342442" x={70} y={392} scaleX={0.72} scaleY={0.72} />
    <Sound click="click" />
  </box>
);

/**
 * Returns a caption and a value as two siblings with no box around them, so x counts from the
 * panel that holds them, and the heights 298 and 322 are fixed to fit the inset that spans 286 to
 * 360. Only the value gets a var, taken from the is prop. The three calls use 56, 205 and 354, a
 * step of 149, which leaves 20 free at both ends of the inset: 56 - 36 on the left and 494 - 474
 * on the right.
 */
const Stat = ({ is, caption, value, x }: { is: string; caption: string; value: string; x: number }) => [
  <label look="smallLight" x={x} y={298} width={120} align="center" text={caption} />,
  <label var={is} look="number" x={x} y={322} width={120} align="center" text={value} />,
];

/**
 * Tab buttons are named from zero, item0 and item1, and selectedIndex 0 starts on the attack
 * setup, whereas team places and stars count from 1. The two score labels meet at the slash:
 * lab_totalScore is right-aligned and ends at 266, lab_curScore starts at 268, so both can grow
 * outwards without touching. As the caption above says, the first is the score needed to rise and
 * the second the current one. box_uiContainer comes last to lie over everything, and mouseThrough
 * keeps the page usable while it is empty.
 */
export default scene(
  "View",
  full,
  <Backdrop view="ruins" />,
  <box centerX={-290} centerY={40} width={800} height={600} mouseThrough>
    <tab var="tab" width={400} height={60} selectedIndex={0}>
      {["进攻配置", "防守配置"].map((caption, index) => (
        <TextButton
          name={`item${index}`}
          look="tab"
          x={index * 190}
          width={180}
          height={60}
          click="tab2"
          label={caption}
        />
      ))}
    </tab>
    <label look="light" x={560} y={22} text="队伍战力" />
    <label var="lab_teamFight" look="number" fontSize={26} x={650} y={17} text="45646" />
    {times(3, (index) => (
      <Place slot={index + 1} />
    ))}
    <label look="light" x={10} y={540} text="今日剩余次数：" />
    <label var="lab_fightCount" look="number" x={156} y={538} text="10" />
    <label var="lab_totalFightCount" look="light" x={186} y={540} text="/10" />
    <IconButton var="btn_add" of="plus" x={262} y={552} />
    <button var="btn_setTeam" look="teal" x={310} y={518} width={190} height={70} labelSize={22} label="调整队伍" />
    <TextButton var="btn_beginFight" look="gold" x={530} y={514} width={260} height={78} label="开始战斗" />
  </box>,
  <Skin of="panelDark" centerX={432} centerY={40} width={530} height={600} alpha={0.92}>
    <image var="img_rank" skin={GRADE} x={36} y={30} width={150} height={150} />
    <label var="lab_grading" look="title" fontSize={32} color={color.gold} x={210} y={34} text="青铜" />
    {times(3, (index) => (
      <image
        var={`img_star${index + 1}`}
        skin="dynamic/datas/icon/item/star_gold.png"
        x={352 + index * 46}
        y={32}
        width={42}
        height={42}
      />
    ))}
    <label var="lab_playerName" look="light" fontSize={24} x={210} y={88} text="名字六个字吧" />
    <label look="smallLight" fontSize={20} x={210} y={130} text="排名" />
    <label var="lab_rank" look="number" x={262} y={128} text="9999" />
    <label look="smallLight" x={244} y={176} width={250} align="right" text="升段所需 / 当前积分" />
    <progress var="progress" look="gold" value={0.5} x={36} y={204} width={458} height={24} />
    <image var="img_shadow" {...skin("strip")} x={165} y={200} width={200} height={32} alpha={0.6} />
    <label var="lab_totalScore" look="over" x={200} y={205} width={66} align="right" text="50" />
    <label var="lab_curScore" look="over" x={268} y={205} text="/50" />
    <label var="lab_time" look="light" x={36} y={246} width={300} align="right" text="3天23小时58分" />
    <label look="smallLight" x={346} y={248} text="(赛季剩余)" />
    <Skin of="insetDark" x={36} y={286} width={458} height={74} />
    <Stat is="lab_winCount" caption="胜利" value="999" x={56} />
    <Stat is="lab_loseCount" caption="失败" value="10" x={205} />
    <Stat is="lab_winRate" caption="胜率" value="10.56" x={354} />
    <FeatureButton
      var="btn_shop"
      icon="dynamic/datas/icon/item/bag_gold.png"
      caption="商店"
      click="click"
      size={88}
      x={92}
      y={432}
    />
    <FeatureButton
      var="btn_reward"
      icon="dynamic/datas/icon/item/gift_red.png"
      caption="奖励"
      click="click"
      size={88}
      x={207}
      y={432}
    />
    <FeatureButton
      var="btn_rank"
      icon="dynamic/datas/icon/item/trophy_gold.png"
      caption="排名"
      click="click"
      size={88}
      x={322}
      y={432}
    />
    <FeatureButton
      var="btn_record"
      icon="dynamic/datas/icon/item/letter_gold.png"
      caption="记录"
      click="click"
      size={88}
      x={437}
      y={432}
    />
    <Skin of="strip" x={60} y={512} width={410} height={56} />
    <image skin="dynamic/datas/icon/item/medal_gold.png" x={160} y={516} width={48} height={48} />
    <label var="lab_honor" look="number" fontSize={26} x={216} y={524} width={110} text="342442" />
    <IconButton var="btn_addHonor" of="plus" x={364} y={540} />
  </Skin>,
  <ScreenTop title="竞技场">
    <IconButton var="btn_rule" of="help" left={200} top={8} />
  </ScreenTop>,
  <box var="box_uiContainer" {...full} mouseThrough />,
);
