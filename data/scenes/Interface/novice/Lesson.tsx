import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { popIn } from "../../../theme/motions.ts";
import { Skin } from "../../../theme/parts.tsx";

/** What the first fight teaches just now. Presses go through to the fight. */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <box id="lesson" centerX={0} top={150} width={620} height={92} {...middle} mouseEnabled={false}>
    <Skin of="strip" width={620} height={92} />
    <Skin of="disc" x={12} y={8} width={76} height={76} />
    <label var="lab_step" x={12} y={34} width={76} align="center" fontSize={22} color={color.ivory} text="1/4" />
    <html
      var="html_lesson"
      x={106}
      y={30}
      width={500}
      fontSize={25}
      color={color.ivory}
      innerHTML="按住 <span color='#ffd98a'>D</span> 往前走"
    />
  </box>,
  <sprite var="sp_hand" width={1} height={1} />,
  <button var="btn_skip" look="plain" centerX={250} top={246} width={110} height={44} label="跳过" />,
  timeline("show", popIn("lesson")),
);
