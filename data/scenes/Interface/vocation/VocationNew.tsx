import { scene, timeline } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { fadeOut, slideIn } from "../../../theme/motions.ts";
import { Cell, ScreenBack, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/** Whom to take aboard next: the choice on the left, the hero large in the middle, who it is on the right. */
export default scene(
  "View",
  full,
  <image skin="res/login/loginBg/login_bg3.jpg" {...full} covers mouseEnabled />,
  <image skin="res/kit/vignette.png" {...full} />,
  <list var="list_bg" centerX={-40} centerY={0} width={620} height={620} repeatX={1} repeatY={1}>
    <Cell>
      <Skin of="rays" width={620} height={620} alpha={0.5} />
    </Cell>
  </list>,
  <image var="img_lihui" skin="dynamic/datas/heroPic/hero_9.png" centerX={-40} bottom={0} width={640} height={704} />,
  <image var="img_effect" centerX={-40} bottom={110} width={2} height={2} />,
  <image var="img_monster" centerX={-40} bottom={110} width={2} height={2} />,
  <image var="img_top" skin="res/main/mask.png" left={0} right={0} top={0} height={56} />,
  <image var="img_bottom" skin="res/main/mask.png" left={0} right={0} bottom={0} height={56} />,
  <image var="info" {...skin("panelDark")} right={40} centerY={-10} width={400} height={460}>
    <image var="img_vocation" skin="res/character/new/name_9.png" x={40} y={30} height={70} />
    <Skin of="divider" x={100} y={116} />
    <label var="lab_desc" look="storyLight" x={36} y={136} width={328}>
      相信世上没有一锤修不好的东西；如果有，就两锤。
    </label>
    <Skin of="disc" x={120} y={366} width={160} height={60} alpha={0.4} />
    <image var="img_container" x={200} y={398} width={2} height={2} />
  </image>,
  <box var="box_left" left={36} centerY={12} width={130} height={600} mouseThrough>
    <tab var="tab_vocation" width={130} height={600}>
      {times(5, (index) => (
        <button name={`item${index}`} {...skin("card")} y={index * 120} width={112} height={112}>
          <image
            name="img_icon"
            skin={`dynamic/datas/icon/vocation/vocation_${[9, 1, 2, 3, 5][index]}_1.png`}
            x={12}
            y={12}
            width={88}
            height={88}
          />
          <Sound click="tab2" />
        </button>
      ))}
      <sprite name="flag" />
    </tab>
  </box>,
  <ScreenBack var="btn_back" />,
  <TextButton var="btn_selectVocation" look="gold" right={130} bottom={72} width={220} label="选择职业" />,
  timeline("In", slideIn("img_lihui", "bottom", 0, -80), slideIn("info", "right", 40, -120, 3)),
  timeline("out", fadeOut(["img_lihui", "info"], 0, 6)),
);
