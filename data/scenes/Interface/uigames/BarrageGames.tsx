/*
 * Sets the stage for a side-scrolling game: paired background and cloud layers with the hero, the
 * boss, a skill image and a full-screen slide area between the far and the near clouds.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";

/**
 * Width of each layer picture and so the offset of its twin: number 1 lies at x 0, number 2 at
 * 1440.
 */
const WIDTH = 1440;

/** Two pictures of each layer follow each other without end. */
const layer = (name: string, skin: string, width: number, height: number, y: number) =>
  [1, 2].map((number) => (
    <image
      var={`${name}_${number}`}
      skin={`res/uiGames/${skin}.png`}
      x={(number - 1) * width}
      y={y}
      width={width}
      height={height}
    />
  ));

export default scene(
  "View",
  full,
  <label bgColor="#312f2f" {...full} />,
  ...layer("img_bg", "bg", WIDTH, 720, 0),
  ...layer("img_far_cloud", "cloud_2", WIDTH, 200, 90),
  <image var="img_skill" />,
  <image var="img_slideArea" {...full} mouseEnabled />,
  <image var="imp_hero" x={900} y={320} width={150} height={150} mouseEnabled={false} />,
  <image var="img_boss" y={120} width={300} height={480} mouseEnabled={false} />,
  ...layer("img_near_cloud", "cloud_1", WIDTH, 240, 500),
);
