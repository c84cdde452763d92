/*
 * Lays out a dimmed view for choosing heroes: one row of nested hero cards that scrolls sideways,
 * with a confirm button below.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { Cell, CloseSign, Dim, Nested, TextButton } from "../../../theme/parts.tsx";

/**
 * The list is as high as one nested card, 440, and as wide as five of 240.
 */
export default scene(
  "View",
  full,
  <Dim alpha={0.75} />,
  <label look="title" centerX={0} centerY={-270} text="点选三位出战的英雄" />,
  <list var="list_hero" centerX={0} centerY={-10} width={1200} height={440} repeatY={1} scroll="x" elastic selectEnable>
    <Cell>
      <Nested scene="ArenaSelectHeroItem" in="Interface/arena" />
    </Cell>
  </list>,
  <TextButton var="btn_sure" look="gold" centerX={0} centerY={270} width={200} {...middle} label="上 阵" />,
  <CloseSign right={16} top={8} />,
);
