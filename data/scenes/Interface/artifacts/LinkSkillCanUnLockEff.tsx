/*
 * Stacks twelve hidden rings of growing size on one centre and lets a looping timeline show them
 * as a flipbook while the lock blinks.
 */
import { scene, timeline } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { blink, flipbook } from "../../../theme/motions.ts";
import { Skin } from "../../../theme/parts.tsx";

const SIZE = 140;
/**
 * Sets both the number of rings and the frames of the flipbook; the widest ring is 60 + 11 * 7 =
 * 137, just inside SIZE.
 */
const FRAMES = 12;

const middle = { x: SIZE / 2, y: SIZE / 2, anchorX: 0.5, anchorY: 0.5 } as const;

/** A ring that widens around the lock, over and over. */
export default scene(
  "View",
  { width: SIZE, height: SIZE, mouseEnabled: false },
  times(FRAMES, (index) => (
    <Skin
      of="ring"
      id={`ring${index}`}
      {...middle}
      width={60 + index * 7}
      height={60 + index * 7}
      alpha={0}
      blendMode="add"
    />
  )),
  <Skin of="lock" id="lock" {...middle} />,
  timeline("ani1", { loop: true }, flipbook(times(FRAMES, (index) => `ring${index}`)), blink("lock", 0.5, FRAMES * 2)),
);
