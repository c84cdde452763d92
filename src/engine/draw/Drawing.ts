import type { Texture } from "pixi.js";
import { Container, Graphics, Sprite, Text } from "pixi.js";
import { arcPoints, Pie } from "./Pie.ts";
import type { Paint } from "./paint.ts";
import { setPaint } from "./paint.ts";
import { Triangles } from "./Triangles.ts";

/**
 * What a node draws itself: a list of commands that stays until it is cleared. A node that hands it out as `mask`
 * cuts by its shape.
 *
 * A list that is cleared and drawn again in the same order keeps its views, so redrawing every frame is cheap for pies,
 * textures and triangles, and dearer for lines and filled shapes.
 */
export class Drawing extends Container {
  private used = 0;

  clear(): this {
    while (this.children.length > this.used) this.children.at(-1)!.destroy();
    // Changing the scale, unlike hiding, leaves the built frame as it is.
    for (const view of this.children) view.scale.set(0);
    this.used = 0;
    return this;
  }

  /** Negative sizes reach to the left and upwards. */
  rect(x: number, y: number, width: number, height: number, fill?: Paint, line?: Paint, lineWidth = 1): this {
    const left = Math.min(x, x + width);
    const top = Math.min(y, y + height);
    return this.shape((pen) => pen.rect(left, top, Math.abs(width), Math.abs(height)), fill, line, lineWidth);
  }

  roundRect(x: number, y: number, width: number, height: number, radius: number, fill?: Paint, line?: Paint): this {
    return this.shape((pen) => pen.roundRect(x, y, width, height, radius), fill, line, 1);
  }

  circle(x: number, y: number, radius: number, fill?: Paint, line?: Paint, lineWidth = 1): this {
    return this.shape((pen) => pen.circle(x, y, radius), fill, line, lineWidth);
  }

  line(fromX: number, fromY: number, toX: number, toY: number, color: Paint, width = 1): this {
    return this.shape((pen) => pen.moveTo(fromX, fromY).lineTo(toX, toY), undefined, color, width);
  }

  /** `points` are pairs of x and y, counted from the given place. */
  lines(x: number, y: number, points: readonly number[], color: Paint, width = 1): this {
    return this.shape((pen) => pen.poly(moved(points, x, y), false), undefined, color, width);
  }

  polygon(x: number, y: number, points: readonly number[], fill?: Paint, line?: Paint, lineWidth = 1): this {
    return this.shape((pen) => pen.poly(moved(points, x, y)), fill, line, lineWidth);
  }

  /** Degrees, 0 to the right and clockwise, from `start` to `end` whichever is larger. */
  pie(x: number, y: number, radius: number, start: number, end: number, fill?: Paint, line?: Paint, width = 1): this {
    if (fill) {
      const pie = this.take(Pie);
      pie.position.set(x, y);
      pie.set(radius, start, end, fill);
    }
    if (line) {
      const points = [0, 0];
      arcPoints(points, radius, start, end, 48, 2);
      this.polygon(x, y, points, undefined, line, width);
    }
    return this;
  }

  /** A picture, stretched to a size of its own if one is given. */
  texture(texture: Texture, x = 0, y = 0, width = texture.width, height = texture.height, tint = "#ffffff"): this {
    const sprite = this.take(Sprite);
    sprite.texture = texture;
    sprite.position.set(x, y);
    sprite.setSize(width, height);
    setPaint(sprite, tint);
    return this;
  }

  /** Pairs of x and y, the picture's points for them from 0 to 1, and three indices for each triangle. */
  triangles(
    texture: Texture,
    x: number,
    y: number,
    points: ArrayLike<number>,
    uvs: ArrayLike<number>,
    indices: ArrayLike<number>,
  ): this {
    const triangles = this.take(Triangles);
    triangles.position.set(x, y);
    triangles.set(texture, points, uvs, indices);
    return this;
  }

  /** Plain text for tools; `font` as in "14px Arial". */
  text(text: string, x: number, y: number, font: string, color: Paint): this {
    const label = this.take(PlainText);
    const [size, ...family] = font.split(" ");
    label.text = text;
    label.style.fontSize = Number.parseInt(size, 10);
    label.style.fontFamily = `${family.join(" ")}, Game`;
    label.position.set(x, y);
    setPaint(label, color);
    return this;
  }

  override destroy() {
    // Shapes leave their context behind in the renderer unless it is named here.
    super.destroy({ children: true, context: true });
  }

  private shape(path: (pen: Graphics) => void, fill?: Paint, line?: Paint, lineWidth = 1): this {
    if (!fill && !line) return this;
    const last = this.children[this.used - 1];
    const pen = last instanceof Graphics ? last : this.take(Graphics).clear();
    path(pen);
    if (fill) pen.fill(fill);
    if (line) pen.stroke({ color: line, width: lineWidth });
    return this;
  }

  /** The next view of the list, if possible the one that stood there before the last clearing. */
  private take<T extends Container>(Kind: new () => T): T {
    let view = this.children[this.used];
    if (!(view instanceof Kind)) view = this.addChildAt(new Kind(), this.used);
    this.used++;
    view.scale.set(1);
    return view as T;
  }
}

class PlainText extends Text {
  constructor() {
    super({ style: { fill: "#ffffff" } });
  }
}

const moved = (points: readonly number[], x: number, y: number) =>
  points.map((value, i) => value + (i % 2 === 0 ? x : y));
