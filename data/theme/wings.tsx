import type { Child } from "#scene";
import { timeline } from "#scene";
import { full, times } from "./arrange.tsx";
import { slideIn } from "./motions.ts";
import type { Named } from "./parts.tsx";
import { Cell, IconBig, Nested, Skin } from "./parts.tsx";

/** Root of a page of the wing screen. */
export const wingPage = { ...full, mouseThrough: true } as const;

const SHEET_RIGHT = 200;

/** The right half of a page. It comes in from its side. */
export const WingSheet = ({ name = "you", children }: { name?: string; children: Child }) => (
  <box name={name} right={SHEET_RIGHT} centerY={36} width={460} height={610}>
    <Skin of="panelDark" width={460} height={610} mouseEnabled />
    {children}
  </box>
);

export const enter = (name = "you") => timeline("in", slideIn(name, "right", SHEET_RIGHT, -160));

/** Places for relics or godheads around the figure. */
export const Sockets = ({ count, ...place }: Named & { count: number }) => (
  <box width={600} height={600} mouseThrough {...place}>
    {times(count, (index) => {
      const angle = (index / count) * Math.PI * 2 - Math.PI / 2;
      return <IconBig x={Math.round(245 + Math.cos(angle) * 235)} y={Math.round(245 + Math.sin(angle) * 235)} />;
    })}
  </box>
);

/** A grid of relics to choose from. */
export const RelicList = (place: Named) => (
  <list var="list_bag" repeatX={2} spaceX={12} spaceY={12} scroll="y" selectEnable {...place}>
    <Cell>
      <Nested scene="WingGemItem" in="Interface/wing" />
    </Cell>
  </list>
);

/** A panel with a scrolling text, over the page. */
export const ScrollSheet = ({ title, children }: { title: string; children?: Child }) => (
  <>
    <Skin of="panelDark" var="img_bg" width={460} height={560} mouseEnabled />
    <label var="lab_title" look="headingLight" y={26} width={460} align="center" text={title} />
    {children}
    <panel var="panel_content" x={30} y={100} width={400} height={430} scroll="y" />
  </>
);
