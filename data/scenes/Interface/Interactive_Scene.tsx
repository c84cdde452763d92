/*
 * Stacks four signs on one spot, all hidden at first, and gives each of them three timelines: one
 * to pop in, one to bob and one to pop out.
 */
import { scene, timeline } from "#scene";
import { middle } from "../../theme/arrange.tsx";
import { bob, popIn, popOut } from "../../theme/motions.ts";
import { Skin } from "../../theme/parts.tsx";

/**
 * Signs are centred at SIZE / 2 = 38; the view's extra 20 below makes room for the arrow, which
 * starts at 72.
 */
const SIZE = 76;
/**
 * The action is the stem of the timeline names, such as Hudongxianshi, Hudongchixu and
 * Hudongyincang.
 */
const KINDS = [
  { image: "hudong", sign: "shouzhanganniu", action: "Hudong" },
  { image: "jiaoliu", sign: "jiaotananniu", action: "Jiaoliu" },
  { image: "pohuai", sign: "pohuaianniu", action: "Pohuai" },
  { image: "tanhao", sign: "renwuanniu", action: "Tanhao" },
];

/** Floats over things and people that the hero can turn to. */
export default scene(
  "View",
  { width: SIZE, height: SIZE + 20, mouseEnabled: false },
  ...KINDS.map(({ image, sign }) => (
    <image
      var={image}
      skin={`res/jiaohutishianniu/${sign}.png`}
      x={SIZE / 2}
      y={SIZE / 2}
      width={SIZE}
      height={SIZE}
      {...middle}
      visible={false}
    >
      <Skin of="arrowDown" x={SIZE / 2 - 14} y={SIZE - 4} />
    </image>
  )),
  ...KINDS.flatMap(({ image, action }) => [
    timeline(`${action}xianshi`, popIn(image)),
    timeline(`${action}chixu`, bob(image, SIZE / 2, 8)),
    timeline(`${action}yincang`, popOut(image)),
  ]),
);
