import { Node } from "./Node.ts";

/** Root of the display tree, as large as the game's own coordinates say. */
class Stage extends Node {
  /** The pointer's latest place. */
  mouseX = 0;
  mouseY = 0;

  constructor() {
    super();
    this.name = "stage";
    this.displayed = true;
    this.size(1440, 720);
  }

  override get isStage(): boolean {
    return true;
  }

  /** A press that hits nothing else is the stage's. */
  override isHit(): boolean {
    return true;
  }
}

export const stage = new Stage();

/** Keeps a node as large as the stage, which takes another shape when a phone is turned. */
export function fillStage(node: Node) {
  const fill = () => void node.size(stage.width, stage.height);
  fill();
  stage.on("resize", fill);
  node.once("destroyed", () => stage.off("resize", fill));
}
