/*
 * Lays out a bag cell with an artifact, an arrow and a selection frame.
 */
import { scene } from "#scene";
import { Artifact } from "../../../theme/artifacts.tsx";
import { Skin } from "../../../theme/parts.tsx";

const SIZE = 130;

/**
 * Both arrows share one spot, so only one should show; the down arrow and the frame start hidden.
 */
export default scene(
  "View",
  { width: SIZE, height: SIZE, runtime: "game/interface/artifacts/view/ArtifactsInsteadBagItem.ts" },
  <Skin of="card" var="img_bg" width={SIZE} height={SIZE} />,
  <Artifact var="ringItem" x={10} y={10} />,
  <Skin of="arrowUp" var="img_up" x={92} y={62} />,
  <Skin of="arrowDown" var="img_down" x={92} y={62} visible={false} />,
  <Skin of="cardOn" var="img_select" width={SIZE} height={SIZE} visible={false} />,
);
