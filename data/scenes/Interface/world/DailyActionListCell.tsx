/*
 * Draws one row of the stage list: a picture, a name, and below it either the recommended strength
 * or the condition still unmet. Both lines take the same place, so `box_condition2` starts hidden
 * and the strength has to give way when it shows. Lock and selection frame start hidden too.
 */
import { scene } from "#scene";
import { digits } from "../../../theme/digits.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * As wide as the list in DailyActionListLevelMap. The two background halves meet at x 128 and
 * leave 8 free at either end.
 */
const WIDTH = 560;
const HEIGHT = 130;

export default scene(
  "Scene",
  { width: WIDTH, height: HEIGHT },
  <Skin of="card" var="img_bg" width={WIDTH} height={HEIGHT} />,
  <image var="img_bg_l" skin="res/DailyAction/no_select_l.png" x={8} y={8} width={120} height={HEIGHT - 16} />,
  <image
    var="img_bg_r"
    skin="res/DailyAction/no_select_r.png"
    x={128}
    y={8}
    width={WIDTH - 136}
    height={HEIGHT - 16}
  />,
  <image skin="res/EnterMap/btn_1.png" x={22} y={20} width={90} height={90} />,
  <image var="img_lv" x={22} y={20} width={90} height={90} />,
  <Skin of="lock" var="img_noOpenTip" x={47} y={42} visible={false} />,
  <label var="lab_name" look="headingLight" x={146} y={24} text="金币副本：金币王国" />,
  <label var="lab_fight" look="light" x={146} y={74} text="推荐战力：" />,
  <clip var="clip_fight" {...digits} value="7777777" x={246} y={66} scaleX={0.8} scaleY={0.8} />,
  <box var="box_condition2" x={146} y={66} width={400} height={50} visible={false} mouseThrough>
    <label var="lab_on_open" look="warning" y={8} text="未达到开启条件:" />
    <html var="rich2" fontSize={20} color="#ffffff" x={158} y={8} width={240} innerHTML="htmlText" />
  </box>,
  <Skin of="cardOn" var="img_selectBg" width={WIDTH} height={HEIGHT} visible={false}>
    <Skin of="arrow" var="img_selectTip" x={WIDTH - 56} y={45} />
  </Skin>,
);
