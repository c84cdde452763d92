/*
 * Lays out the screen after a lost battle: the headline, the loot on the left, a list of ways to
 * get stronger on the right, and the buttons to leave or go on with its cost. The opening timeline
 * finds its nodes by name, so the id word has to match the popIn that moves it.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { digits } from "../../../theme/digits.ts";
import { color } from "../../../theme/looks.ts";
import { fadeIn, popIn } from "../../../theme/motions.ts";
import { Cell, Nested, Sound, TextButton } from "../../../theme/parts.tsx";
import { ChapterTitle, Loot, ResultGround } from "../../../theme/results.tsx";

/**
 * Each list cell nests BattleLoseItem, whose width of 372 is also the list's. Three items need 3 *
 * 80 + 2 * 8 = 256 of its 260 pixels; further ones are reached by scrolling.
 */
export default scene(
  "View",
  full,
  <ResultGround>
    <label id="word" look="title" fontSize={64} color={color.mist} centerX={0} centerY={-262} {...middle}>
      挑战失败
    </label>
  </ResultGround>,
  <Sound open="Sound4" />,
  <ChapterTitle {...digits} value="1" />,
  <Loot title="临时奖励" centerX={-260} centerY={70} width={440} />,
  <label var="lab_none" look="light" centerX={-260} centerY={20} width={440} align="center" text="这次两手空空" />,
  <label look="headingLight" centerX={250} centerY={-66} width={380} align="center" text="我要变强" />,
  <list var="list_strength" centerX={250} centerY={86} width={372} height={260} repeatX={1} spaceY={8} scroll="y">
    <Cell>
      <Nested scene="BattleLoseItem" in="Interface/settlement" />
    </Cell>
  </list>,
  <TextButton
    var="btn_exit"
    look="teal"
    centerX={-140}
    centerY={290}
    width={220}
    {...middle}
    click="sail"
    label="离 开"
  />,
  <TextButton
    var="btn_continue"
    look="gold"
    centerX={140}
    centerY={290}
    width={220}
    {...middle}
    click="open2"
    label="继续挑战"
  />,
  <image
    var="img_cost"
    skin="dynamic/datas/icon/item/stamina.png"
    centerX={284}
    centerY={290}
    width={44}
    height={44}
  />,
  <label var="lab_cost" look="number" centerX={336} centerY={290} width={60} text="-15" />,
  timeline("ani1", fadeIn("band"), popIn("word"), popIn("title", 4)),
);
