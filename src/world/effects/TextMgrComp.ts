/*
 * Shows short texts that swell or shrink, drift and fade, and keeps their clips for the next text
 * of the same kind. `add` looks up the flight of the kind, `take` finds or builds a clip, and
 * `fly` lays out all its tweens at once, spaced by delays. A clip is in `flying` until its last
 * tween is done, then in `idle`.
 */
import { random } from "../../common/random.ts";
import { FontClip } from "../../engine/controls/FontClip.ts";
import type { Ease } from "../../engine/ease.ts";
import { ease } from "../../engine/ease.ts";
import type { Node } from "../../engine/Node.ts";
import { stopTweens, tween } from "../../engine/Tween.ts";
import { FontType } from "../../ui/tip/FontType.ts";
import { Consts } from "../Consts.ts";
import type { Part } from "../Mode.ts";

interface Flight {
  skin: string;
  sheet: string;
  /** Scales at the beginning and at the end. */
  from: number;
  to: number;
  /** It swells first. */
  pops?: boolean;
  moveEase: Ease;
  /** Where it goes, from where it starts. */
  way(): { x: number; y: number };
}

const POP_MS = 100;
const SHRINK_MS = 200;
const MOVE_MS = 800;
const FADE_MS = 500;
const LETTER_GAP = -6;
const DIGITS = "0123456789";

/**
 * Passes the sign on as it is, so a negative offset rises; `aside` turns the sign itself.
 */
const up = (y: number) => () => ({ x: 0, y });
/** Anywhere in the upper quarter. */
function aside() {
  // From 45 to 135 degrees. A `random()` of 0.5 gives 90, which is straight up: x about 0, y at
  // -reach.
  const angle = ((45 + random() * 90) * Math.PI) / 180;
  const reach = Consts.TextOffsetYCritical;
  return { x: reach * Math.cos(angle), y: -reach * Math.sin(angle) };
}
const gentle = { from: 1.2, to: 1, moveEase: ease.quadOut, way: up(Consts.TextOffsetYHeal) };

/** How each kind of text looks and flies. */
const flights: { readonly [K in FontType]?: Flight } = {
  [FontType.Normal]: {
    skin: "res/comp/fontClip_hurt.png",
    sheet: `-${DIGITS}`,
    from: 2.7,
    to: 1,
    moveEase: ease.quadOut,
    way: up(Consts.TextOffsetYDamage),
  },
  [FontType.Critical]: {
    skin: "res/comp/fontClip_cri.png",
    sheet: `-${DIGITS}`,
    from: 3,
    to: 1.2,
    pops: true,
    moveEase: ease.cubicOut,
    way: aside,
  },
  [FontType.Heal]: { skin: "res/comp/fontClip_heal.png", sheet: `+${DIGITS}`, ...gentle },
  [FontType.Dodge]: { skin: "res/comp/fontClip_miss.png", sheet: "闪避！", ...gentle },
  [FontType.Def]: { skin: "res/comp/fontClip_block.png", sheet: "格挡！", ...gentle },
};

/** Short texts that pop up in the world, drift away and fade. */
export class TextMgrComp implements Part {
  /**
   * Kept by kind, because a clip gets its skin and sheet only when it is built.
   */
  private readonly idle = new Map<FontType, FontClip[]>();
  private readonly flying = new Set<FontClip>();

  constructor(private readonly root: Node) {}

  /** Nothing for a kind that has no letters of its own. */
  add(type: FontType, text: string, x: number, y: number) {
    const flight = flights[type];
    if (!flight) return;
    const clip = this.take(type, flight);
    clip.value = text;
    clip.pos(x, y);
    this.fly(clip, flight, () => {
      clip.visible = false;
      this.flying.delete(clip);
      // `take` has made this list, and `destroy` stops the tweens before it drops the lists.
      this.idle.get(type)!.push(clip);
    });
  }

  private take(type: FontType, { skin, sheet }: Flight): FontClip {
    let idle = this.idle.get(type);
    if (!idle) this.idle.set(type, (idle = []));
    const clip =
      idle.pop() ??
      this.root.addChild(
        Object.assign(new FontClip(), { skin, sheet, spaceX: LETTER_GAP, anchorX: 0.5, anchorY: 0.5 }),
      );
    this.flying.add(clip);
    // Undoes what the last flight left behind, a hidden clip faded to 0. Scale, text and place are
    // set anew by the callers.
    clip.visible = true;
    clip.alpha = 1;
    return clip;
  }

  private fly(clip: FontClip, { from, to, pops, moveEase, way }: Flight, done: () => void) {
    const { x, y } = way();
    clip.scale.set(pops ? 1 : from);
    const start = pops ? POP_MS : 0;
    if (pops) tween(clip, { scaleX: from, scaleY: from }, POP_MS, { ease: ease.quadIn });
    tween(clip, { scaleX: to, scaleY: to }, SHRINK_MS, { ease: ease.quadOut, delay: start });
    // Without a pop the shrinking takes 0 to 200 ms and the move 200 to 1000; a pop shifts both by
    // 100.
    const moving = start + SHRINK_MS;
    tween(clip, { x: clip.x + x, y: clip.y + y }, MOVE_MS, { ease: moveEase, delay: moving });
    // Timed to end together with the move: 200 + 800 - 500 starts it at 500 ms and ends it at
    // 1000. That is why `done` can hang on this tween alone.
    tween(clip, { alpha: 0 }, FADE_MS, { ease: ease.quadOut, delay: moving + MOVE_MS - FADE_MS, done });
  }

  destroy() {
    // Only clips in flight have tweens to stop. The clips themselves stay children of the root.
    for (const clip of this.flying) stopTweens(clip);
    this.flying.clear();
    this.idle.clear();
  }
}
