import type { Child } from "#scene";
import { Backdrop } from "./heroPages.tsx";
import { Icon, Skin } from "./parts.tsx";
import { ScreenTop } from "./screenTop.tsx";

/** The friend screens: night sky, and the bar with its name. */
export const FriendScreen = ({ children }: { children: Child }) => (
  <>
    <Backdrop name="bg" />
    {children}
    <ScreenTop title="好友" titleVar="lab_title" />
  </>
);

/** A player who may become a friend. */
export const Stranger = ({ width, children }: { width: number; children: Child }) => (
  <>
    <Skin of="card" name="bg_friend" width={width} height={112} />
    <Icon var="bg_headIcon" x={12} y={8} />
    <label var="lab_name" look="light" fontSize={22} x={122} y={18} width={180} overflow="shrink">
      玩家名字名字
    </label>
    <image var="img_six" skin="dynamic/datas/icon/SexImage/female.png" x={120} y={56} width={40} height={40} />
    {children}
  </>
);
