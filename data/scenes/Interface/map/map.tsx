/*
 * Stacks nine empty full-screen boxes under a back button.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { ScreenBack } from "../../../theme/parts.tsx";

/**
 * Later names lie on top, so the order decides what covers what.
 */
const LAYERS = ["bg", "middle", "layer", "unit", "topbar", "effect", "behit", "info", "drawing"];

/**
 * Without `mouseThrough` the topmost box would swallow presses meant for those below.
 */
export default scene(
  "View",
  full,
  ...LAYERS.map((name) => <box var={name} {...full} mouseThrough />),
  <ScreenBack var="btn_back" />,
);
