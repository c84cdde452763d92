import { scene, timeline } from "#scene";
import { full, middle } from "../../theme/arrange.tsx";
import { fadeIn, fadeOut } from "../../theme/motions.ts";

// Code shows one of the two covers.

/** A lantern's round light closes around the hero and opens again on the other side. */
const CLOSED = 0.02;
const OPEN = 1;

export default scene(
  "View",
  full,
  <image
    var="img_loading_bigHead"
    skin="res/loading/iris.png"
    centerX={0}
    centerY={0}
    width={3200}
    height={3200}
    {...middle}
    visible={false}
    mouseEnabled
  />,
  <image var="img_loading_flushBlack" {...full} visible={false} mouseEnabled>
    <label id="black" {...full} bgColor="#000000" />
  </image>,
  <box var="sound" />,
  timeline("loading_in", {
    target: "img_loading_bigHead",
    props: {
      scaleX: [
        [0, OPEN, "cubicInOut"],
        [18, CLOSED],
      ],
      scaleY: [
        [0, OPEN, "cubicInOut"],
        [18, CLOSED],
      ],
    },
  }),
  timeline("loading_out", {
    target: "img_loading_bigHead",
    props: {
      scaleX: [
        [0, CLOSED, "cubicInOut"],
        [18, OPEN],
      ],
      scaleY: [
        [0, CLOSED, "cubicInOut"],
        [18, OPEN],
      ],
    },
  }),
  timeline("loadingBlack_in", fadeIn("black", 0, 12)),
  timeline("loadingBlack_out", fadeOut("black", 0, 12)),
  timeline("loadingBlack_inAlpha", fadeIn("black", 0, 24)),
);
