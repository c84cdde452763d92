import { scene } from "#scene";
import { Skin, TextButton } from "../../../theme/parts.tsx";

const WIDTH = 1120;

export default scene(
  "View",
  { width: WIDTH, height: 150 },
  <Skin of="card" var="cell" width={WIDTH} height={150} />,
  <Skin of="slot" var="img_bg" x={16} y={13} width={124} height={124} />,
  <image var="img_icon" skin="dynamic/datas/icon/head/boss_crab.png" x={24} y={21} width={108} height={108} />,
  <Skin of="shade" var="img_relive" x={16} y={13} width={124} height={124} visible={false}>
    <Skin of="swirl" x={30} y={30} />
    <label look="warning" x={148} y={87} text="复活时间" />
    <label var="lab_time" look="warning" x={248} y={87} text="00:00:00" />
  </Skin>,
  <label var="lab_name" look="headingLight" x={164} y={24} text="boss名称" />,
  <label var="lab_ltip" look="light" x={164} y={64} text="等级：40" />,
  <label var="lab_boss" look="light" x={300} y={64} text="位置;杀戮之地" />,
  <button var="but_reward" look="plain" x={WIDTH - 490} y={47} width={130} height={56} label="奖励" />,
  <button var="but_record" look="plain" x={WIDTH - 348} y={47} width={130} height={56} label="战报" />,
  <TextButton var="but_open" look="gold" x={WIDTH - 196} y={43} label="讨伐" />,
);
