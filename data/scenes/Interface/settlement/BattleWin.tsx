/*
 * Lays out the screen after a won battle: stars or a victory headline, the loot, then gains on the
 * left and three places for star conditions on the right. GAINS and STARS hold what differs
 * between the repeated parts. STARS also feeds the opening timeline, so stars and their motions
 * keep the same count and numbering. The rays turn in a looping timeline of their own.
 */
import { scene, timeline } from "#scene";
import { full, middle, times } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { fadeIn, popIn, spin } from "../../../theme/motions.ts";
import { Skin, Sound, TextButton } from "../../../theme/parts.tsx";
import { ChapterTitle, Loot, ResultGround } from "../../../theme/results.tsx";
import { EarnedStar } from "../../../theme/stars.tsx";

/**
 * Pairs hold a var first, then the starting text; for an icon the second entry is the file name.
 * The time row has no icon, so nothing is drawn for it.
 */
const GAINS = [
  { title: ["lab_clearance", "通关用时:"], value: ["lab_time", "01:03:32"] },
  { title: ["lab_gainExp", "获得经验:"], value: ["lab_expNum", "68亿"], icon: ["img_exp", "exp"] },
  { title: ["lab_gainMoney", "获得金币:"], value: ["lab_moneyNum", "68亿"], icon: ["img_money", "gold"] },
];

/** The middle star stands higher and is larger. */
const STARS = [
  { centerX: -124, centerY: -250, size: 104 },
  { centerX: 0, centerY: -276, size: 136 },
  { centerX: 124, centerY: -250, size: 104 },
];

/**
 * The stars and lab_victory fill the same spot, so only one kind should show at a time. The places
 * box_1 to box_3 measure 380 by 40, exactly the size of a BattleWinItem. In ani3 the stars are
 * given 6, 11 and 16, and the exit button 24, so it comes last.
 */
export default scene(
  "View",
  full,
  <Sound open="victory" />,
  <ResultGround>
    {STARS.map((place, index) => (
      <EarnedStar
        {...place}
        {...middle}
        dark={{ var: `img_starGray${index + 1}` }}
        lit={{ var: `img_starLight${index + 1}` }}
      />
    ))}
    {/* Bosses are beaten without stars. */}
    <label var="lab_victory" look="title" fontSize={72} color={color.gold} centerX={0} centerY={-250} {...middle}>
      讨伐成功
    </label>
  </ResultGround>,
  <ChapterTitle skin="res/kit/numerals.png" sheet="一二三四五六七八九十" value="一" />,
  <Loot title="通关奖励" centerX={0} centerY={0} width={880} />,
  <Skin of="divider" var="img_separate" centerX={0} centerY={70} width={900} />,
  <box var="box_left" centerX={-230} centerY={150} width={400} height={130} mouseThrough>
    {/* Code puts a picture as far before its number as the label is wide, whatever the number. */}
    {GAINS.map(({ title, value, icon }, index) => [
      <label var={title[0]} look="light" x={0} y={4 + index * 44} text={title[1]} />,
      icon && (
        <image
          var={icon[0]}
          skin={`dynamic/datas/icon/item/${icon[1]}.png`}
          x={115}
          y={index * 44 - 2}
          width={36}
          height={36}
        />
      ),
      <label var={value[0]} look="number" x={156} y={2 + index * 44} width={36} text={value[1]} />,
    ])}
  </box>,
  <box var="box_right" centerX={230} centerY={150} width={400} height={130} mouseThrough>
    {times(3, (index) => (
      <box var={`box_${index + 1}`} y={index * 44} width={380} height={40} mouseThrough />
    ))}
  </box>,
  <TextButton var="btn_exit" look="gold" centerX={0} centerY={290} width={220} {...middle} label="退 出" />,
  timeline("ani2", { loop: true }, spin("rays", 240)),
  timeline(
    "ani3",
    fadeIn("band", 0, 6),
    popIn("lab_victory"),
    popIn("title", 4),
    STARS.flatMap((_, index) => popIn(`img_starLight${index + 1}`, 6 + index * 5)),
    popIn("btn_exit", 24),
  ),
);
