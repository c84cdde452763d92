/*
 * Stacks a card, a picture, a shade over the picture, an empty box for effects and a button that
 * covers the whole card.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Picture and shade share one rectangle, 10 pixels inside the card: 120 - 20 = 100 and 160 - 20 =
 * 140. The effect box ignores the mouse.
 */
export default scene(
  "View",
  { width: 120, height: 160 },
  <Skin of="card" var="bg" width={120} height={160} />,
  <image var="pic" x={10} y={10} width={100} height={140} />,
  <Skin of="shade" var="glass" x={10} y={10} width={100} height={140} />,
  <box var="effect" width={120} height={160} mouseEnabled={false} />,
  <button var="btn" width={120} height={160} />,
);
