/*
 * Turns finger events on two child buttons into callbacks that an owner sets from outside. A press
 * lights the button, reports itself and starts a frame callback on the clock; a release undoes
 * these in turn. `listen` and `unlisten` are the seam for subclasses, which may feed `pressLeft`,
 * `releaseLeft` and their twins from another gesture.
 */
import { registerClass } from "../../../../engine/ClassRegistry.ts";
import { clock } from "../../../../engine/Clock.ts";
import { Image } from "../../../../engine/controls/Image.ts";
import type { Node } from "../../../../engine/Node.ts";

/**
 * Also a part of child names: "left" leads to `img_leftBright` and `img_leftDim`.
 */
type Side = "left" | "right";

/** Two keys, one for each way. Each tells when it is pressed, every frame while it is held, and when it is let go. */
export class HandLeftRightBtn extends Image {
  leftDownFunc?: () => void;
  leftTouchFunc?: () => void;
  leftUpFunc?: () => void;
  /** After `leftUpFunc`. */
  leftCancelFunc?: () => void;
  rightDownFunc?: () => void;
  rightTouchFunc?: () => void;
  rightUpFunc?: () => void;
  rightCancelFunc?: () => void;

  get leftBtn(): Node {
    return this.childByName("btn_left")!;
  }
  get rightBtn(): Node {
    return this.childByName("btn_right")!;
  }

  override onEnable() {
    super.onEnable();
    this.listen();
  }

  protected listen() {
    this.each((button, press, release) =>
      button.on("down", press, this).on("up", release, this).on("out", release, this),
    );
  }
  protected unlisten() {
    this.each((button, press, release) =>
      button.off("down", press, this).off("up", release, this).off("out", release, this),
    );
  }

  /**
   * Handlers go out unbound with `this` as their context, so `off` gets the same function
   * references that `on` got.
   */
  private each(work: (button: Node, press: () => void, release: () => void) => void) {
    work(this.leftBtn, this.pressLeft, this.releaseLeft);
    work(this.rightBtn, this.pressRight, this.releaseRight);
  }

  protected pressLeft() {
    this.shine("left", true);
    this.leftDownFunc?.();
    clock.everyFrame(this, this.holdLeft);
  }
  protected pressRight() {
    this.shine("right", true);
    this.rightDownFunc?.();
    clock.everyFrame(this, this.holdRight);
  }

  private holdLeft() {
    this.leftTouchFunc?.();
  }
  private holdRight() {
    this.rightTouchFunc?.();
  }

  /**
   * Nothing checks that a press came before, so the up and cancel callbacks must bear a release
   * without one.
   */
  protected releaseLeft() {
    clock.clear(this, this.holdLeft);
    this.shine("left", false);
    this.leftUpFunc?.();
    this.leftCancelFunc?.();
  }
  protected releaseRight() {
    clock.clear(this, this.holdRight);
    this.shine("right", false);
    this.rightUpFunc?.();
    this.rightCancelFunc?.();
  }

  private shine(side: Side, isBright: boolean) {
    const button = side === "left" ? this.leftBtn : this.rightBtn;
    button.childByName(`img_${side}Bright`)!.visible = isBright;
    button.childByName(`img_${side}Dim`)!.visible = !isBright;
  }

  /**
   * The touch and cancel callbacks are dropped here, so an owner must set them again after the
   * next enabling.
   */
  override onDisable() {
    this.unlisten();
    clock.clearAll(this);
    this.leftTouchFunc = this.leftCancelFunc = this.rightTouchFunc = this.rightCancelFunc = undefined;
    super.onDisable();
  }
}
registerClass("game/common/prop/HandLeftRightBtn.ts", HandLeftRightBtn);
