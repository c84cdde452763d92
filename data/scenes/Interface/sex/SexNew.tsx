/*
 * Lays out the screen where a player picks a girl or a boy and types a name before entering the
 * game. The background sits at the back, then the figure, the bars, and last the two boxes with
 * the controls. Both timelines find their targets by the var names given in the layout, so
 * renaming a box means renaming it there too.
 */
import { scene, timeline } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Dice } from "../../../theme/dice.tsx";
import { skin } from "../../../theme/kit.ts";
import { fadeIn, fadeOut, slideIn } from "../../../theme/motions.ts";
import { Cell, IconButton, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * The first number given to slideIn, 60, repeats the left of box_left; change both together or the
 * box will not come to rest where the layout puts it. The warning lab_sameName starts hidden and
 * has y -34, so it appears above the name row instead of covering the input. Inside box_name, the
 * enter button runs from 500 to 720 of the 760 available.
 */
export default scene(
  "View",
  full,
  <Sound open="男女界面用4" />,
  <list var="list_bg" {...full} repeatX={1} repeatY={1}>
    <Cell>
      <image name="bg" skin="res/uiGames/bg.png" width={1440} height={720} />
    </Cell>
  </list>,
  <image var="img_container" centerX={120} bottom={0} width={700} height={700}>
    <image var="img_effect" skin="res/kit/rays.png" width={700} height={700} blendMode="add" alpha={0.3} />
    <image var="img_monster" x={440} y={420} width={220} height={220} />
    <image var="img_lihui" skin="dynamic/datas/heroPic/hero_boy.png" x={140} y={100} width={450} height={600} />
  </image>,
  <image var="img_top" {...skin("topBar")} left={0} right={0} top={0} height={72} />,
  <image var="img_bottom" {...skin("strip")} left={0} right={0} bottom={0} height={120} />,
  <box var="box_left" left={60} centerY={-20} width={260} height={360}>
    <Skin of="ribbon" var="img_flag" width={260} />
    <label var="lab_desc" look="storyLight" y={80} width={260} visible={false} text="这是旅人" />
    <TextButton var="btn_girl" look="teal" x={46} y={160} click="男女界面用1" label="女" />
    <TextButton var="btn_boy" look="teal" x={46} y={244} click="男女界面用2" label="男" />
  </box>,
  <box var="box_name" name="info" centerX={0} bottom={28} width={760} height={72}>
    <input var="input_name" look="field" prompt="请输入角色名" maxChars={12} width={380} height={64} />
    <IconButton var="btn_randomName" of="round" x={426} y={32}>
      <Dice x={32} y={32} />
    </IconButton>
    <TextButton var="btn_enterGame" look="gold" x={500} width={220} click="男女界面用3" label="进入游戏" />
    <label var="lab_sameName" look="warning" x={14} y={-34} visible={false} text="此名字已被使用" />
  </box>,
  timeline("In", slideIn("box_left", "left", 60, -400), fadeIn(["img_container", "box_name"])),
  timeline("out", fadeOut(["box_left", "img_container", "box_name"])),
);
