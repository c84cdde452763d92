/*
 * Holds two covers for a change of chapter, an iris that scales and a plain black one that fades,
 * each with timelines for in and out. Both start hidden.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../theme/arrange.tsx";
import { fadeIn, fadeOut } from "../../theme/motions.ts";

// Code shows one of the two covers.

/** A lantern grows until it fills the view, and gives way again on the other side. */
const GONE = 0.02;
const FULL = 1;
/**
 * At GONE this leaves 40 across, at FULL all 2000.
 */
const SIZE = 2000;
const FRAMES = 14;

const grow = (name: string, from: number, to: number, ease: "cubicIn" | "cubicOut") => {
  // Both axes share these keys, so the iris keeps its proportions while it scales.
  const scale: [[number, number, typeof ease], [number, number]] = [
    [0, from, ease],
    [FRAMES, to],
  ];
  return timeline(name, { target: "img_loading_bigHead", props: { scaleX: scale, scaleY: scale } });
};

export default scene(
  "View",
  full,
  <image
    var="img_loading_bigHead"
    skin="res/loading/iris.png"
    centerX={0}
    centerY={0}
    width={SIZE}
    height={SIZE}
    {...middle}
    visible={false}
    mouseEnabled
  />,
  <image var="img_loading_flushBlack" {...full} visible={false} mouseEnabled>
    <label id="black" {...full} bgColor="#000000" />
  </image>,
  <box var="sound" />,
  grow("loading_in", GONE, FULL, "cubicOut"),
  grow("loading_out", FULL, GONE, "cubicIn"),
  timeline("loadingBlack_in", fadeIn("black", 0, 12)),
  timeline("loadingBlack_out", fadeOut("black", 0, 12)),
  timeline("loadingBlack_inAlpha", fadeIn("black", 0, 24)),
);
