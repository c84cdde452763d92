import type { Renderer } from "pixi.js";
import { expect, test } from "vitest";
import { Label } from "../controls/Label.ts";
import { repaintAll, TextView } from "./TextView.ts";

const renderer = { uid: 1, resolution: 1, texture: { initSource() {} } } as unknown as Renderer;

test("numbers of one look share their signs, and a shorter one leaves the batch as it is", () => {
  const write = (label: Label, text: string) => {
    label.text = text;
    const view = label.children.find((child): child is TextView => child instanceof TextView)!;
    view.paint(renderer);
    const quads = view.quadsFor(renderer);
    // Quads without width are left over from a longer text and show nothing.
    const shown = quads.filter(({ bounds }) => bounds.maxX > bounds.minX);
    return { quads: quads.length, shown: shown.length, pictures: new Set(quads.map(({ texture }) => texture.source)) };
  };
  const [health, other] = [0, 1].map(() => Object.assign(new Label(), { hasReadySigns: true, stroke: 3 }));
  const whole = write(health, "120 / 480");
  // Seven signs besides the spaces, at two quads each, make 14. "9 / 480" has five, so 10 are
  // shown while all 14 stay.
  expect(whole).toMatchObject({ quads: 14, shown: 14 });
  expect(write(health, "9 / 480")).toEqual({ ...whole, shown: 10 });
  expect(write(other, "77").pictures).toEqual(whole.pictures);
  repaintAll();
  expect(write(health, "8 / 480").pictures.size).toBe(1);
  // This text isn't split into signs: one quad holds both.
  expect(write(health, "倒下")).toMatchObject({ quads: 1, shown: 1 });
});
