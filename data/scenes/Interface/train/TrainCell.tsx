/*
 * Draws one row of the training list: a scene picture with its lock overlay, the name and hourly
 * or per-minute yields, a strip of dropped items and an action button at the right end. The texts
 * are placeholders in nodes that carry a var, while labels without one stay fixed.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Cell, Icon, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * Shared by the root, the card and the buttons: at 1200 the buttons start at x 1004, so a new
 * width moves them along with the right edge.
 */
const WIDTH = 1200;

/**
 * btn_lock, btn_enter and btn_fight sit on the same spot and only btn_fight starts visible, so
 * showing another one means hiding it. The lock and its mask over the picture start hidden too.
 */
export default scene(
  "View",
  { width: WIDTH, height: 170 },
  <Sound open="equip" />,
  <Skin of="card" width={WIDTH} height={170} />,
  <image var="img_scenePic" skin="dynamic/datas/news/meadow.png" x={14} y={14} width={260} height={142}>
    <Skin of="strip" y={106} width={260} height={36} />
    <label look="over" x={10} y={112} text="模拟" />
    <image var="icon_training" skin="dynamic/datas/icon/func/flame.png" x={4} y={4} width={50} height={50} />
    <Skin of="shade" var="img_lockMask" width={260} height={142} visible={false} />
    <Skin of="lock" var="img_lock" x={110} y={46} visible={false} />
  </image>,
  <label look="headingLight" x={298} y={18} text="训练-" />,
  <label var="lab_trainName" look="headingLight" x={364} y={18} text="修炼场-325" />,
  <label look="smallLight" x={520} y={24} text="模拟训练" />,
  <label var="lab_money" look="light" x={298} y={62} text="标准金币：" />,
  <label var="lab_moneyValue" look="number" x={400} y={60} text="X/小时" />,
  <label var="lab_exp" look="light" x={298} y={96} text="标准经验：" />,
  <label var="lab_expValue" look="number" x={400} y={94} text="XXXX/分钟" />,
  <html var="lab_lockInfo" fontSize={18} color={color.rose} x={298} y={130} width={240} innerHTML="234 234阶46级" />,
  <box var="box_dropItem" x={610} y={14} width={360} height={142} mouseThrough>
    <label look="smallLight" text="掉落奖励" />
    <list var="list_Item" y={30} width={360} height={100} repeatY={1} spaceX={12} scroll="x">
      <Cell>
        <Icon />
      </Cell>
      <Sound click="tab2" />
    </list>
  </box>,
  <button var="btn_lock" look="teal" gray x={WIDTH - 196} y={53} visible={false} label="未开启" />,
  <button var="btn_enter" look="teal" x={WIDTH - 196} y={53} visible={false} />,
  <TextButton var="btn_fight" look="gold" x={WIDTH - 196} y={53} label="进 入" />,
);
