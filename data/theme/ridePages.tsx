import type { Child } from "#scene";
import { timeline } from "#scene";
import { full } from "./arrange.tsx";
import { fadeIn, slideIn } from "./motions.ts";
import type { Named } from "./parts.tsx";
import { Cell, IconBig, Nested, Skin } from "./parts.tsx";

/** Root of a page of the mount screen. */
export const ridePage = { ...full, mouseThrough: true } as const;

const SHEET = { width: 440, height: 610, right: 200 };

const CORNERS = {
  bg2_up_left: { x: 14, y: 14 },
  bg2_up_right: { x: 326, y: 14 },
  bg2_down_left: { x: 14, y: 590 },
  bg2_down_right: { x: 326, y: 590 },
};

/** What a page says about the mount, to the right of it. */
export const RideSheet = ({ children }: { children: Child }) => (
  <box name="you" right={SHEET.right} centerY={36} width={SHEET.width} height={SHEET.height}>
    <Skin of="panelDark" name="bg" width={SHEET.width} height={SHEET.height} mouseEnabled />
    {Object.entries(CORNERS).map(([name, place]) => (
      <Skin of="divider" name={name} {...place} width={100} height={4} alpha={0.6} />
    ))}
    {children}
  </box>
);

/** The mount's own place; code shows it 387 pixels from its left edge. */
export const RideSpace = ({ children }: { children?: Child }) => (
  <box name="zuo" left={0} centerY={0} width={820} height={720} mouseThrough>
    <box var="box_uiContainer" x={90} width={730} height={720} mouseThrough />
    {children}
  </box>
);

/** Heads of the mounts along the left edge. */
export const RideHeads = () => (
  <box var="box_left" left={16} top={92} bottom={20} width={120} mouseThrough>
    <list var="list_rideHead" top={0} bottom={0} width={120} repeatX={1} spaceY={10} scroll="y" selectEnable>
      <Cell>
        <Nested scene="RideHead" in="Interface/ride" />
      </Cell>
    </list>
  </box>
);

/** A stat that code finds by name within its row. */
export const StatRow = ({ name, y, x = 30, width = 380 }: { name: string; y: number; x?: number; width?: number }) => (
  <box var={name} x={x} y={y} width={width} height={34} mouseThrough>
    <label name="attrName" look="light" text="生命五个字：" />
    <label name="attrValue" look="gain" x={width / 2} width={width / 2} align="right" text="+123456" />
  </box>
);

/** Big icons side by side. Code makes them smaller. */
export const IconRow = ({ name, ...place }: Named & { name: string }) => (
  <list var={name} height={110} repeatY={1} spaceX={10} {...place}>
    <Cell>
      <IconBig />
    </Cell>
  </list>
);

/** Both halves of a page come in from their sides. */
export const enterPage = timeline("ani1", slideIn("you", "right", SHEET.right, -160), fadeIn("zuo", 0, 10));
