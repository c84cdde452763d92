/*
 * Presents a newly gained hero on a full screen: portrait card on the left, name, rank and a
 * spoken line on the right. The timeline brings these in one after another, from the card to the
 * message. Its targets and end positions repeat ids, vars and coordinates from the layout, so the
 * two have to be changed together.
 */
import { scene, timeline } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin, skinPath } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { fadeIn, popIn, slideIn } from "../../../theme/motions.ts";
import { Skin, Sound } from "../../../theme/parts.tsx";

/**
 * The card travels from x -500 to 110 over frames 0 to 14, and 110 is also its x in the layout;
 * likewise slideIn receives 680 and 700, the resting x of the name and rank strips. If a strip
 * were moved in the layout alone, the animation would still use the old place. The bottom strip
 * begins at alpha 0 and ani1 does not touch it, so the hint to continue stays hidden until code
 * raises it.
 */
export default scene(
  "View",
  full,
  <Sound open="Sound3" />,
  <image var="img_bg" skin="res/login/loading.jpg" {...full} covers mouseEnabled />,
  <box centerX={0} centerY={0} width={1280} height={720}>
    <image id="card" {...skin("panelDark")} x={110} y={60} width={540} height={594}>
      <image id="rays" skin={skinPath("rays")} x={10} y={37} width={520} height={520} blendMode="add" alpha={0.55} />
      <image var="img_hero" skin="dynamic/datas/heroPic/half_hero_2.png" x={10} y={10} width={520} height={572} />
      <image {...skin("portrait")} width={540} height={594} />
    </image>
    <image var="img_nameBg" {...skin("strip")} x={680} y={120} width={560} height={130}>
      <image var="img_heroName" skin="res/acquireHero/heroName_2.png" x={60} y={14} width={100} height={100} />
      <label var="lab_heroName" look="title" fontSize={46} x={166} y={36} width={300} text="锤" />
      <image var="img_sex" skin="res/acquireHero/sex_1.png" x={476} y={43} />
    </image>
    <image var="img_rankBg" {...skin("strip")} x={700} y={270} width={420} height={88}>
      <image var="img_rank" skin="res/acquireHero/heroVocation_2.png" x={60} y={8} />
      <label var="lab_rank" look="headingLight" fontSize={28} x={148} y={24} width={220} text="锻星匠" />
    </image>
    <image var="img_msgBg" {...skin("tip")} x={720} y={390} width={480} height={150}>
      <label var="lab_msg" look="storyLight" fontSize={22} x={30} y={26} width={420}>
        “这艘船的龙骨还能再响三十年。让我上船，我来敲！”
      </label>
    </image>
  </box>,
  <Skin of="topBar" var="img_top" left={0} right={0} top={-20} />,
  <image var="img_bottom" {...skin("strip")} left={-120} right={-120} bottom={0} height={64} alpha={0}>
    <label look="over" color={color.mist} centerX={0} y={20} width={300} align="center" text="点击任意处继续" />
  </image>,
  timeline(
    "ani1",
    fadeIn("rays", 0, 10),
    {
      target: "card",
      props: {
        x: [
          [0, -500, "quartOut"],
          [14, 110],
        ],
      },
    },
    slideIn("img_nameBg", "x", 680, 500, 8),
    slideIn("img_rankBg", "x", 700, 500, 12),
    popIn("img_msgBg", 20),
  ),
);
