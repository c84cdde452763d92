/*
 * Shows a banner for a new or a finished task, with a light turning behind its icon. The boxes
 * xinrenwu and renwuwancheng start at the same point, so only one of them should be visible at a
 * time. Two timelines animate the same banner: ani1 takes it away again, while ani2 leaves it in
 * view.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { popIn, spin } from "../../../theme/motions.ts";
import { Icon, Skin } from "../../../theme/parts.tsx";

/**
 * Both timelines fade the banner in from 0 to 4. In ani1 it holds until 50 and is gone at 60; in
 * ani2 alpha is 1 at both 200 and 210, so those keys only keep it shown. With mouseEnabled off,
 * the scene takes no clicks meant for what lies below.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true, mouseEnabled: false },
  <box id="tip" centerX={0} centerY={-130} width={620} height={160} {...middle} mouseThrough>
    <Skin of="rays" var="img_light" x={90} y={74} width={300} height={300} {...middle} blendMode="add" alpha={0.5} />
    <Skin of="strip" var="img_task_bg" x={40} width={580} height={156} />
    <Skin of="disc" var="img_ring" x={26} y={10} width={128} height={128} />
    <image
      var="task_icon"
      name="task_icon"
      skin="dynamic/datas/icon/func/quest.png"
      x={46}
      y={30}
      width={88}
      height={88}
    />
    <Skin of="divider" var="img_text_bg" x={176} y={46} width={400} />
    <image var="img_text" x={176} y={6} width={400} height={40} />
    <box var="xinrenwu" x={176} y={6} width={420} height={146} mouseThrough>
      <label look="title" color={color.gold} text="新任务" />
      {/* Code makes the text narrow, so that it takes several lines. */}
      <html var="html_task" fontSize={20} color={color.ivory} y={48} width={400} wordWrap innerHTML="点亮三盏风灯" />
    </box>
    <box var="renwuwancheng" x={176} y={6} width={420} height={110} visible={false} mouseThrough>
      <label look="title" color={color.green} text="任务完成" />
    </box>
  </box>,
  // Code places them across the stage, from where they fly to the hero.
  <Icon var="icon_1" scale={0.65} x={650} centerY={-112} visible={false} />,
  <Icon var="icon_2" scale={0.65} x={728} centerY={-112} visible={false} />,
  ["ani1", "ani2"].map((name) =>
    timeline(name, popIn("tip"), spin("img_light", 60, 0.25), {
      target: "tip",
      props: {
        alpha: [
          [0, 0],
          [4, 1],
          [name === "ani1" ? 50 : 200, 1, "quadOut"],
          [name === "ani1" ? 60 : 210, name === "ani1" ? 0 : 1],
        ],
      },
    }),
  ),
);
