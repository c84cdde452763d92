/*
 * Lays out a page for putting together a portrait: a preview on the left, and one sideways
 * scrolling list for each feature on the right.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { Cell, Icon, IconBig, ScreenBack, Skin } from "../../../theme/parts.tsx";

/**
 * One row each, 126 pixels apart, so the lists start at y 40, 166 and 292. A fourth would run over
 * the button at 428.
 */
const FEATURES = ["眼睛", "嘴巴", "头发"];

export default scene(
  "Scene",
  full,
  <image skin="res/uiGames/bg.png" {...full} covers mouseEnabled />,
  <ScreenBack name="back" />,
  <image {...skin("panelDark")} centerX={0} centerY={10} width={1120} height={520}>
    <Skin of="disc" x={60} y={110} width={260} height={260} />
    <IconBig x={102} y={152} scale={1.6} />
    {FEATURES.map((feature, row) => [
      <label look="headingLight" x={380} y={72 + row * 126} text={feature} />,
      <list x={460} y={40 + row * 126} width={616} height={96} repeatY={1} spaceX={8} scroll="x" selectEnable>
        <Cell>
          <Icon />
        </Cell>
      </list>,
    ])}
    <button look="gold" centerX={0} y={428} label="确认" />
  </image>,
);
