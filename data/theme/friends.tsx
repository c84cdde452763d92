import type { Child } from "#scene";
import { Backdrop } from "./heroPages.tsx";
import { skin } from "./kit.ts";
import { Icon, Skin, TextButton } from "./parts.tsx";
import { ScreenTop } from "./screenTop.tsx";

/** The friend screens: night sky, and the bar with its name. */
export const FriendScreen = ({ children }: { children: Child }) => (
  <>
    <Backdrop view="harbour" name="bg" />
    {children}
    <ScreenTop title="好友" titleVar="lab_title" />
  </>
);

/** A player who may become a friend. */
export const Stranger = ({ width, children }: { width: number; children: Child }) => (
  <>
    <Skin of="card" name="bg_friend" width={width} height={112} />
    <Icon var="bg_headIcon" x={12} y={8} />
    <label var="lab_name" look="light" fontSize={22} x={122} y={18} width={180} overflow="shrink" text="玩家名字名字" />
    <image var="img_six" skin="dynamic/datas/icon/SexImage/female.png" x={120} y={56} width={40} height={40} />
    {children}
  </>
);

/** What can be done with another player: opens over everything, beside the player's head. */
export const PlayerMenu = ({
  is,
  head,
  name,
  sex,
  intimacy,
  caption,
  actions,
  ...place
}: {
  /** `var` of the menu, and of what it shows about the player. */
  is: string;
  head: string;
  name: string;
  sex: string;
  intimacy: string;
  caption: string;
  actions: [name: string, caption: string][];
  x: number;
  y: number;
}) => (
  <image var={is} {...skin("panelDark")} width={250} height={370} visible={false} mouseEnabled {...place}>
    <Icon var={head} x={16} y={16} scale={0.8} />
    <label var={name} look="light" x={104} y={20} width={130} overflow="shrink" text="玩家名字名字" />
    <label look="smallLight" x={104} y={58} text={caption} />
    <label var={intimacy} look="number" fontSize={18} x={168} y={57} width={34} text="11" />
    <image var={sex} skin="dynamic/datas/icon/SexImage/female.png" x={204} y={50} width={34} height={34} />
    {actions.map(([action, text], index) => (
      <TextButton var={action} look="plain" x={16} y={106 + index * 62} width={218} height={56} label={text} />
    ))}
  </image>
);
