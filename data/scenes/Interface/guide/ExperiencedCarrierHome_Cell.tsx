/*
 * Draws one furniture task: name, stars and description on the left, progress in the middle,
 * rewards and buttons on the right.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { Icon, Skin, TextButton } from "../../../theme/parts.tsx";
import { FinishButton } from "../../../theme/tasks.tsx";

/**
 * The stars are spread because the scene takes its nodes as separate arguments. They stand 30
 * apart, from img_xin00 at x 24 to img_xin06 at x 204. Progress has two forms at x 416, item icons
 * or a count such as 3/5; the count starts hidden, and showing it calls for hiding the icons.
 */
export default scene(
  "Scene",
  { width: 1038, height: 150 },
  <Skin of="card" var="img_bg" width={1038} height={150} />,
  <label var="lab_name" look="headingLight" x={26} y={16} text="船舱换新" />,
  ...times(7, (index) => (
    <image
      var={`img_xin0${index}`}
      skin="dynamic/datas/icon/item/star_gold.png"
      x={24 + index * 30}
      y={48}
      width={28}
      height={28}
    />
  )),
  <label var="lab_tip" look="light" fontSize={18} x={26} y={84} width={310} height={54} leading={4} wordWrap>
    把两盏旧船灯送到舵手的舱房
  </label>,
  <label look="smallLight" fontSize={18} x={356} y={60} text="进度：" />,
  <box var="box_Views" x={416} y={32} width={190} height={86} mouseThrough>
    <Icon var="iconView0" scale={0.88} />
    <Icon var="iconView1" scale={0.88} x={96} />
  </box>,
  <box var="box_Texts" x={416} y={52} width={190} height={40} visible={false} mouseThrough>
    <label var="lab_num" look="gain" fontSize={26} text="3" />
    <label var="lab_needNum" look="light" fontSize={26} x={34} text="/5" />
  </box>,
  <box var="box_reward" x={640} y={32} width={190} height={86} mouseThrough>
    <Icon var="UIView_0" scale={0.88} />
    <Icon var="UIView_1" scale={0.88} x={96} />
  </box>,
  <FinishButton y={14} width={160} right={18} caption="接取" />,
  <TextButton var="btn_close" look="plain" right={18} y={84} width={160} height={56} label="放弃" />,
);
