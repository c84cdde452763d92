import { move, scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import {
  Heroes,
  Joystick,
  lowHealth,
  SwipeArea,
  SwipeSkills,
  skillTurns,
  ThumbCorner,
} from "../../../theme/handControls.tsx";
import { Skin } from "../../../theme/parts.tsx";

/** The way in which a swipe would take the hero. */
const HINTS = { dash: 0, fall: 90, jump: -90 } as const;

/** For walks through the guild's town. */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <SwipeArea>
    {Object.entries(HINTS).map(([hint, rotation]) => (
      <Skin
        of="arrow"
        id={hint}
        centerX={0}
        centerY={0}
        width={80}
        height={80}
        {...middle}
        rotation={rotation}
        alpha={0}
      />
    ))}
  </SwipeArea>,
  <Joystick />,
  <Heroes />,
  <ThumbCorner>
    <SwipeSkills />
  </ThumbCorner>,
  ...skillTurns(),
  lowHealth(),
  ...Object.keys(HINTS).map((hint) =>
    timeline(
      hint,
      move(hint, {
        alpha: [
          [0, 0],
          [4, 1, "quadIn"],
          [16, 0],
        ],
      }),
    ),
  ),
);
