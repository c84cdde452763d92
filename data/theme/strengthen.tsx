import type { Child } from "#scene";
import { color } from "./looks.ts";
import { CloseSign, Icon, Ribbon, Skin, Sound } from "./parts.tsx";

/** Code sets the cost icons 142 pixels from the left edge, or 82 and 198. */
const WIDTH = 380;

/** A popup of the role screen that leads one level higher: level now and next, what it costs, ten steps at once. */
export const Strengthen = ({ title, caption, children }: { title: string; caption: string; children: Child }) => (
  <box var="box_main" centerX={-110} centerY={0} width={WIDTH} height={510}>
    <Skin of="panelDark" width={WIDTH} height={510} mouseEnabled />
    <Ribbon title={title} centerX={0} top={-26} width={280} />
    <label look="light" x={36} y={62} text={caption} />
    <label var="lab_strengLv" look="light" fontSize={22} x={140} y={60} text="888级" />
    <Skin of="arrow" x={216} y={54} />
    <label var="lab_nextStrengLv" look="gain" fontSize={22} x={270} y={60} text="889级" />
    <Skin of="heading" x={30} y={110} width={320} />
    <label look="headingLight" fontSize={20} y={114} width={WIDTH} align="center" text="消耗材料" />
    <Icon var="sView1" x={82} y={168} />
    <Icon var="sView2" x={198} y={168} />
    <checkbox var="checkbox_ten" look="check" labelColors={color.ivory} x={124} y={310} height={48}>
      强化10次
      <Sound click="click" />
    </checkbox>
    {children}
    <CloseSign />
  </box>
);
