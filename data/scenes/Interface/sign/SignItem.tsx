/*
 * One day's cell in the sign-in list, showing the reward, its amount and the day number. The
 * states are layers that start hidden: a glowing frame, a shaded mask with a tick, and strips for
 * a missed day and a rare reward. Later children are drawn over earlier ones, so the day number
 * and red dot stay above the mask.
 */
import { scene } from "#scene";
import { digits } from "../../../theme/digits.ts";
import { color } from "../../../theme/looks.ts";
import { RedDot, Skin, Tick } from "../../../theme/parts.tsx";

/**
 * Sign.tsx fits its four columns to this width, so change the two together.
 */
const WIDTH = 216;
/**
 * The strips are 40 high at y 48, which centres them in this height: 48 + 40 + 48 = 136.
 */
const HEIGHT = 136;

/**
 * The frame img_light starts at -6 and is 12 larger than the cell, so it stands out by 6 on each
 * side. The strips img_reissue and img_rare share one place and would cover each other if shown
 * together. Their plus sign has a y of -44 counted from the strip, which puts it at 4 from the top
 * of the cell.
 */
export default scene(
  "View",
  { width: WIDTH, height: HEIGHT },
  <Skin of="inset" width={WIDTH} height={HEIGHT} />,
  <Skin of="cardLight" var="img_bgUp" width={WIDTH} height={HEIGHT} />,
  <image var="img_icon" skin="dynamic/datas/icon/item/gift_red.png" centerX={35} y={16} width={76} height={76} />,
  <label var="lab_num" look="over" x={100} y={72} width={84} align="right" text="400" />,
  <label var="lab_iconName" look="text" centerX={35} y={102} width={128} align="center" text="名字六个字吧" />,
  <label var="lab_double" look="over" fontSize={16} color={color.gold} x={10} y={40} width={70} visible={false}>
    VIP10
  </label>,
  <image
    var="img_rareIcon"
    skin="dynamic/datas/icon/item/star_gold.png"
    x={12}
    y={101}
    width={28}
    height={28}
    visible={false}
  />,
  <Skin of="cardOn" var="img_light" x={-6} y={-6} width={WIDTH + 12} height={HEIGHT + 12} visible={false} />,
  <Skin of="shade" var="img_mask" width={WIDTH} height={HEIGHT} alpha={0.55} visible={false}>
    <Tick x={WIDTH - 48} y={8} />
  </Skin>,
  <Skin of="strip" var="img_reissue" y={48} width={WIDTH} height={40} visible={false}>
    <Skin of="plus" x={WIDTH - 52} y={-44} />
    <label look="over" color={color.gold} fontSize={22} width={WIDTH} y={6} align="center" text="补签" />
  </Skin>,
  <Skin of="strip" var="img_rare" y={48} width={WIDTH} height={40} visible={false}>
    <Skin of="plus" x={WIDTH - 52} y={-44} />
    <label look="over" color={color.gold} fontSize={22} width={WIDTH} y={6} align="center" text="稀有" />
  </Skin>,
  // Code moves the day between a large place beside the reward and a small one in the corner.
  <box name="num" mouseThrough>
    <clip var="fontClip_day" {...digits} value="03" x={-31} y={2} width={130} height={36} align="center" />
  </box>,
  <RedDot name="sp_redPoint" />,
);
