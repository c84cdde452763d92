/*
 * Stacks four button pictures on one spot and gives each a timeline to pop in and one to pop out.
 */
import { scene, timeline } from "#scene";
import { middle } from "../../theme/arrange.tsx";
import { popIn, popOut } from "../../theme/motions.ts";

/**
 * The whole view is this one square, with the pictures centred at 65.
 */
const SIZE = 130;
/**
 * Timeline names are written out whole because they do not all share a stem: Pohuaixianshi goes
 * with Pohuayincang. The image key is both the picture's name and the timelines' target.
 */
const KINDS = [
  { image: "interactive", sign: "shouzhanganniu", show: "Hudongxianshi", hide: "Hudongyincang" },
  { image: "talk", sign: "jiaotananniu", show: "Jiaoliuxianshi", hide: "Jiaoliuyincang" },
  { image: "ruin", sign: "pohuaianniu", show: "Pohuaixianshi", hide: "Pohuayincang" },
  { image: "sigh", sign: "renwuanniu", show: "Tanhaoxianshi", hide: "Tanhaoyincang" },
];

/** The button under the right thumb for whatever stands next to the hero. */
export default scene(
  "View",
  { width: SIZE, height: SIZE },
  ...KINDS.map(({ image, sign }) => (
    <image
      name={image}
      skin={`res/jiaohutishianniu/${sign}.png`}
      x={SIZE / 2}
      y={SIZE / 2}
      width={SIZE}
      height={SIZE}
      {...middle}
    />
  )),
  ...KINDS.flatMap(({ image, show, hide }) => [timeline(show, popIn(image)), timeline(hide, popOut(image))]),
);
