import type { Child, Motion } from "#scene";
import { move, timeline } from "#scene";
import { middle, times } from "./arrange.tsx";
import { skinPath } from "./kit.ts";
import { fadeIn, popIn, spin } from "./motions.ts";
import { Skin } from "./parts.tsx";

const WIDTH = 760;
const HEIGHT = 380;

const CENTER = { x: WIDTH / 2, y: HEIGHT / 2, ...middle } as const;

/** Rays of light around the middle, in three layers that turn against each other. */
const LAYERS = [
  { names: ["Black beam", "White beam", ...times(6, (index) => `White beam${index + 1}`)], length: 900, alpha: 0.1 },
  { names: times(8, (index) => `White beam${index + 7}`), length: 720, alpha: 0.14 },
  { names: times(6, (index) => `White beam${index + 1}.1`), length: 560, alpha: 0.2 },
];

const angleOf = (layer: number, index: number) => (index * 180) / LAYERS[layer].names.length + layer * 7;

const Beams = () =>
  LAYERS.flatMap(({ names, length, alpha }, layer) =>
    names.map((name, index) => (
      <image
        name={name}
        skin={skinPath("glow")}
        {...CENTER}
        width={length}
        height={44}
        rotation={angleOf(layer, index)}
        alpha={alpha}
        blendMode="add"
      />
    )),
  );

/** The banner over the outcome of a fight. It is placed by its middle and grows from there. */
export const Verdict = ({ children }: { children?: Child }) => (
  <image var="img_victory" x={720} y={230} width={WIDTH} height={HEIGHT} {...middle} mouseEnabled={false}>
    <Beams />
    <Skin of="glow" name="Whitebg" {...CENTER} width={620} height={360} blendMode="add" alpha={0.3} />
    <Skin of="strip" name="bg1" {...CENTER} width={1100} height={150} />
    <Skin of="strip" name="bg2" {...CENTER} width={820} height={190} alpha={0.7} />
    <Skin of="ring" name="yuan" {...CENTER} width={300} height={300} alpha={0.5} />
    <Skin of="rays" name="guang" {...CENTER} width={460} height={460} blendMode="add" alpha={0.35} />
    {children}
  </image>
);

/** The entry of the banner, and the turning of its light. */
export const verdictTimelines = (...entry: Motion[][]) => [
  timeline("in", fadeIn(["bg1", "bg2"], 0, 8), popIn("yuan", 2), fadeIn("guang", 8, 10), entry.flat()),
  ...LAYERS.map(({ names }, layer) =>
    timeline(
      `turn${layer + 1}`,
      { loop: true },
      names.map((name, index) => {
        const start = angleOf(layer, index);
        return move(name, {
          rotation: [
            [0, start],
            [360, start + (layer === 1 ? -180 : 180)],
          ],
        });
      }),
    ),
  ),
];

/** What goes on shining once the banner stands. */
export const shining = (name: string) => timeline(name, spin("guang", 240));
