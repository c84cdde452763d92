/*
 * Marks out a rectangle in red: a filled middle, four thin edges and one corner picture used four
 * times. Edges and corners are tied to the sides, so they follow when the view is resized.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";

/**
 * Edges stop this far from the ends to leave room for the corners: at a width of 300 the top edge
 * is 300 - 48 = 252 long.
 */
const CORNER = 24;
/**
 * One picture, turned by a further 90 degrees clockwise from corner to corner. It is square and
 * turns about its centre, so it stays within the same 24 pixels.
 */
const corners = [
  { left: 0, top: 0 },
  { right: 0, top: 0, rotation: 90 },
  { right: 0, bottom: 0, rotation: 180 },
  { left: 0, bottom: 0, rotation: 270 },
];

/** Here it will hurt. Takes any size that code gives it. */
export default scene(
  "View",
  { width: 300, height: 120, mouseEnabled: false },
  <image skin="res/common/lightRed_full.png" {...full} alpha={0.9} />,
  <image skin="res/common/lightRed_Rect.png" left={CORNER} right={CORNER} top={0} height={4} />,
  <image skin="res/common/lightRed_Rect.png" left={CORNER} right={CORNER} bottom={0} height={4} />,
  <image skin="res/common/lightRed_Rect2.png" left={0} top={CORNER} bottom={CORNER} width={4} />,
  <image skin="res/common/lightRed_Rect3.png" right={0} top={CORNER} bottom={CORNER} width={4} />,
  ...corners.map((place) => (
    <image
      skin="res/common/lightRed_Rect4.png"
      {...place}
      width={CORNER}
      height={CORNER}
      pivotX={CORNER / 2}
      pivotY={CORNER / 2}
    />
  )),
);
