import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { IconBig, Skin } from "../../../theme/parts.tsx";

// Code sizes the bubble to its text, and mirrors all of it for the player's own words.
export default scene(
  "View",
  { width: 700, height: 110, mouseThrough: true },
  <IconBig var="iconView" x={2} y={2} scale={0.75} />,
  <box var="box_playerInfo" x={98} y={2} width={240} height={28} mouseThrough>
    <image var="img_bg" skin="res/chat/shijie.png" width={56} height={28} />
    <label var="lab_name" look="smallLight" fontSize={18} color={color.gold} x={64} y={3} text="玩家名字" />
    <Skin of="badge" var="img_vip" x={146} y={0}>
      <label var="lab_vip" look="over" fontSize={16} width={28} y={4} align="center" text="6" />
    </Skin>
  </box>,
  <box var="box_chatInfo" x={98} y={36} width={590} height={48} mouseThrough>
    <image var="img_richBg" {...skin("tip")} width={290} height={46} />
    <html var="rich_content" fontSize={20} color={color.ivory} leading={6} x={20} y={9} width={580}>
      啦啦啦啦啦啦啦啦啦啦啦啦
    </html>
  </box>,
);
