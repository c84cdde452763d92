/*
 * Hashes what a picture's draw function does instead of the pixels it makes. The function runs
 * against a proxy around a real pen, which notes each call and assignment in order and passes it
 * on to the real object.
 */
import { createHash } from "node:crypto";
import { Canvas, createCanvas, Path2D } from "@napi-rs/canvas";
import type { Picture } from "../../../data/art/Picture.ts";

type Call = (...args: unknown[]) => unknown;

/** Writes down what is done with a pen. What the pen gives, such as gradients, is watched as well. */
function watch(pen: object, note: (text: string) => void): any {
  // Leads from a proxy back to its real object, because the canvas library can't work with a proxy
  // as an argument.
  const real = new WeakMap<object, object>();
  const names = new WeakMap<object, string>();
  let count = 0;

  const isThing = (value: unknown): value is object => typeof value === "object" && value !== null;
  const unwrap = (value: unknown) => (isThing(value) ? (real.get(value) ?? value) : value);
  // Paths and canvases are told by their content, since JSON wouldn't show it. Watched objects go
  // by their number, other objects by their JSON.
  const describe = (value: unknown): string => {
    if (value instanceof Path2D) return value.toSVGString();
    if (value instanceof Canvas) return createHash("sha1").update(value.data()).digest("base64url");
    return isThing(value) ? (names.get(value) ?? JSON.stringify(value)) : String(value);
  };

  const wrap = (target: object): object => {
    // Numbers follow the order of creation, so equal drawings give equal notes: the pen is #0, its
    // first gradient #1, and using that is noted as "#0.fillStyle=#1".
    const name = `#${count++}`;
    const watched = new Proxy(target, {
      get(_, key) {
        const value = Reflect.get(target, key, target);
        if (typeof value !== "function") return value;
        return (...args: unknown[]) => {
          note(`${name}.${String(key)}(${args.map(describe).join()})`);
          const result = (value as Call).apply(target, args.map(unwrap));
          return isThing(result) ? wrap(result) : result;
        };
      },
      set(_, key, value) {
        note(`${name}.${String(key)}=${describe(value)}`);
        return Reflect.set(target, key, unwrap(value), target);
      },
    });
    real.set(watched, target);
    names.set(watched, name);
    return watched;
  };
  return wrap(pen);
}

/** Changes whenever a picture would look different, and takes a small part of the time to draw it. */
export function fingerprint({ width, height, grid, soft, draw }: Picture): string {
  const hash = createHash("sha1").update(`${width} ${height} ${grid} ${soft}`);
  // One pixel is enough, as only the calls count; draw still gets the picture's real width and
  // height.
  draw(
    watch(createCanvas(1, 1).getContext("2d"), (text) => hash.update(text)),
    width,
    height,
  );
  return hash.digest("base64url");
}
