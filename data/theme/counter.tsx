/*
 * Draws a number field with two buttons on either side, each button built twice in the same place,
 * once grey and once light. The light one starts visible and the grey one hidden, so code that
 * switches a button has to change both.
 */
import type { Place } from "../../src/engine/scene/SceneFile.ts";
import { kit, skin } from "./kit.ts";
import { Skin, Sound } from "./parts.tsx";

/**
 * An entry has either `of`, which takes picture and size from the kit, or `caption`, which gives a
 * plain 96 by 56 button. `btn_min` becomes `btn_minGrey` and `btn_minLight`.
 */
const BUTTONS = [
  { name: "btn_min", caption: "最小", x: 0 },
  { name: "btn_sub", of: "minus", x: 116 },
  { name: "btn_add", of: "plus", x: 340 },
  { name: "btn_max", caption: "最大", x: 404 },
] as const;

/** How many: least, one less, one more, most. Code shows the grey twin of a button that leads no further. */
export const Counter = ({ light, ...place }: Place & { light?: boolean }) => (
  <box width={500} height={60} mouseThrough {...place}>
    <Skin of={light ? "insetDark" : "inset"} x={172} width={156} height={56} />
    <label var="lab_count" look={light ? "number" : "heading"} x={172} y={13} width={156} align="center" text="5/5" />
    {BUTTONS.map(({ name, x, ...button }) =>
      (["Grey", "Light"] as const).map((state) => (
        <button
          var={name + state}
          {...("of" in button
            ? { ...skin(button.of), width: kit[button.of].width, height: kit[button.of].height, y: 6 }
            : { ...skin("plain"), label: button.caption, labelSize: 20, width: 96, height: 56 })}
          x={x}
          gray={state === "Grey"}
          visible={state === "Light"}
        >
          <Sound click="click" />
        </button>
      )),
    )}
  </box>
);
