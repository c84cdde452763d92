/*
 * Announces rewards: a ribbon, one row of items on a wide strip and a button to confirm, over a
 * dimmed backdrop. One timeline brings the parts in, and a looping one turns the rays behind them.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { skin, skinPath } from "../../../theme/kit.ts";
import { fadeIn, popIn, spin } from "../../../theme/motions.ts";
import { Cell, Nested, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * The timelines find their targets by id or, for btn_sure, by var, so renaming either breaks the
 * motion. The backdrop ignores the mouse, which leaves clicks outside the sheet to box_close.
 * Entrances are staggered at 0, 2, 4 and 12, with the button last.
 */
export default scene(
  "View",
  full,
  <Sound open="reward" />,
  <box var="box_close" id="sky" {...full} mouseEnabled>
    <Backdrop mouseEnabled={false} />
    <label {...full} bgColor="#06141a" alpha={0.4} />
  </box>,
  <image
    id="rays"
    skin={skinPath("rays")}
    centerX={0}
    centerY={-150}
    width={620}
    height={620}
    {...middle}
    blendMode="add"
    alpha={0.65}
  />,
  <image var="bg" id="sheet" {...skin("strip")} left={0} right={0} centerY={10} height={230} />,
  <Skin of="ribbon" id="banner" centerX={0} centerY={-150} width={460} height={72} {...middle}>
    <label look="title" fontSize={34} width={460} y={10} align="center" text="恭喜获得" />
  </Skin>,
  <list var="list_reward" centerX={0} centerY={10} width={1240} height={160} repeatY={1} spaceX={12}>
    <Cell>
      <Nested scene="GainRewardItem" in="Common/gain" />
    </Cell>
  </list>,
  <TextButton var="btn_sure" look="gold" centerX={0} centerY={210} width={200} {...middle} label="确 定" />,
  timeline("ani1", fadeIn("sky", 0, 6), popIn("banner", 2), fadeIn("sheet", 4, 8), popIn("btn_sure", 12)),
  timeline("yuan", { loop: true }, spin("rays", 240)),
);
