/*
 * One row of the mailbox: an envelope, a title, a date, an optional icon and one button, with a
 * frame over everything for the chosen row.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { Icon, RedDot, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Must equal the width of list_email in Email. The buttons start at 980 - 184 = 796 and end at
 * 956, a margin of 24 like the envelope's at the left.
 */
const WIDTH = 980;

/**
 * Two pairs share a place, closed and open envelope, receive and delete; show one of a pair and
 * hide the other. On img_bg the skin has to follow the spread, since the later value replaces the
 * picture that cardLight may bring.
 */
export default scene(
  "View",
  { width: WIDTH, height: 104 },
  <image var="img_bg" {...skin("cardLight")} skin="res/mail/bg_noOpen.png" width={WIDTH} height={104} />,
  <image var="img_close" skin="res/mail/letter_bg.png" x={24} y={14} width={76} height={76} />,
  <image var="img_open" skin="res/mail/letter_open_bg.png" x={24} y={14} width={76} height={76} visible={false} />,
  <label var="tf_emailName" look="heading" x={124} y={20} width={600} overflow="hidden" text="标题不知道有几个字" />,
  <label var="tf_emailTime" look="small" x={124} y={60} text="2093年12月22日" />,
  <Icon var="iconView" x={660} y={4} visible={false} />,
  <TextButton var="btn_get" look="gold" x={WIDTH - 184} y={20} width={160} click="tab" label="接 收" />,
  <TextButton var="btn_del" look="red" x={WIDTH - 184} y={20} width={160} visible={false} click="page" label="删 除" />,
  <Skin of="cardOn" var="img_choose" width={WIDTH} height={104} visible={false} />,
  <RedDot name="sp_redPoint" visible={false} />,
);
