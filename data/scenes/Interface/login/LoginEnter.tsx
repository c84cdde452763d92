/*
 * Lays out the step before entering the game: a strip that names the chosen server and its state,
 * the large button under it, and entries for notices and the QR code at the right edge. The root
 * lets presses through between them.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The enter button reaches from 106 to 190 above the lower edge and the strip starts at 206, which
 * keeps 16 between them. The entries are 92 high although their disc is 72, so that the caption at
 * y 68 still belongs to the pressed area.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <Skin of="strip" var="img_chooceSer" centerX={0} bottom={206} width={460} height={52}>
    <image var="img_serState" skin="res/login/state_hot.png" x={96} y={14} width={24} height={24} />
    <label var="lab_serState" fontSize={20} color={color.rose} x={126} y={13} text="火爆" />
    <label var="lab_serName" look="light" fontSize={22} x={184} y={12} width={120} text="测试1服" />
    <label fontSize={20} color={color.green} x={310} y={13} text="选服" />
  </Skin>,
  <TextButton
    var="btn_enterGame"
    look="gold"
    labelSize={32}
    centerX={0}
    bottom={106}
    width={300}
    height={84}
    {...middle}
    click="登录界面用3"
    label="进入游戏"
  />,
  <box var="btn_notice" right={24} top={140} width={72} height={92} mouseEnabled>
    <Skin of="disc" width={72} height={72} />
    <image skin="res/login/icon_notice.png" x={14} y={14} width={44} height={44} />
    <label look="over" width={72} y={68} align="center" text="公告" />
  </box>,
  <button var="btn_qrCode" right={24} top={246} width={72} height={92} {...middle}>
    <Skin of="disc" width={72} height={72} />
    <image skin="res/login/icon_qr.png" x={14} y={14} width={44} height={44} />
    <label look="over" width={72} y={68} align="center" text="二维码" />
  </button>,
);
