/*
 * Covers the stage with a notice when the game can't go on. showFailure logs the error, hides the
 * load page and adds the notice, whose button restarts through the host. Panel and button are
 * drawn as plain shapes, placed once from the stage's size at construction.
 */
import { Label } from "../engine/controls/Label.ts";
import { host } from "../engine/Host.ts";
import { Node } from "../engine/Node.ts";
import { stage } from "../engine/Stage.ts";

const WIDTH = 640;
const HEIGHT = 300;
const MARGIN = 40;

/** Tells the player what went wrong, and starts anew at the press of a button. Needs no file, since files may be missing. */
export class FailureNotice extends Node {
  readonly retry = new Node();

  constructor(reason: string) {
    super();
    this.name = "FailureNotice";
    this.zIndex = 10_000;
    this.mouseEnabled = true;
    this.size(stage.width, stage.height);
    const left = (stage.width - WIDTH) / 2;
    const top = (stage.height - HEIGHT) / 2;
    this.draw.rect(0, 0, stage.width, stage.height, "#0b1a22");
    this.draw.roundRect(left, top, WIDTH, HEIGHT, 12, "#f3ead4");

    this.write("游戏没能继续", 30, "#3a2e22", left, top + MARGIN);
    this.write("请检查网络后再试一次。如果还是不行，请稍后再来。", 20, "#3a2e22", left, top + MARGIN + 52);
    this.write(reason, 15, "#8a7a62", left, top + MARGIN + 90);

    this.retry.name = "retry";
    this.retry.size(180, 56);
    // Measured from the panel's lower edge: 300 - 40 - 56 puts the button 204 below its top. The
    // reason starts at 130, which leaves 74 for its wrapped lines.
    this.retry.pos((stage.width - 180) / 2, top + HEIGHT - MARGIN - 56);
    this.retry.draw.roundRect(0, 0, 180, 56, 10, "#c8963c");
    this.retry.addChild(
      Object.assign(new Label("再试一次"), { fontSize: 22, color: "#ffffff", centerX: 0, centerY: 0 }),
    );
    this.retry.on("click", () => host.restart());
    this.addChild(this.retry);
  }

  private write(text: string, fontSize: number, color: string, left: number, y: number) {
    const label = Object.assign(new Label(text), { fontSize, color, wordWrap: true, align: "center" as const });
    // 640 less a margin on either side leaves 560 for wrapping and centring.
    label.width = WIDTH - 2 * MARGIN;
    label.pos(left + MARGIN, y);
    this.addChild(label);
  }
}

/** For whatever the game can't go on without. */
export function showFailure(error: unknown) {
  console.error(error);
  host.hideLoadPage();
  // Anything can be thrown, so what is no Error is turned into a string.
  stage.addChild(new FailureNotice(error instanceof Error ? error.message : String(error)));
}
