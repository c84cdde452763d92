/*
 * Paints the bare head and the expressions that go on it. drawHead lays down skull, shading and
 * ear, without any features; faces returns one painter per expression, each bound to the eye and
 * hair colours of a look. A painter draws a complete set of eyes, brows and mouth from the small
 * helpers and does not clear anything, so one expression at a time belongs on a head.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, mix, spot, thin } from "../../art/paint/brush.ts";
import { INK, solid } from "../../art/paint/figure.ts";
import { blob, oval, path } from "../../art/paint/shapes.ts";
import type { Look } from "./Look.ts";

// Everything here is drawn from the neck, which is the zero point, looking to the right.

const skull = blob([
  [-17, -40],
  [3, -50],
  [21, -43],
  [27, -28],
  [25.5, -14],
  [17, -4],
  [9, -1.5],
  [-3, -4.5],
  [-14, -13],
  [-20, -27],
]);

export function drawHead(pen: Pen, { skin }: Look) {
  solid(pen, skull, skin, { depth: 3.5, shadow: 0.16, light: 0.3 });
  // Shading stays within the skull. The cheek spot at x 23 needs this, because it would otherwise
  // spill over the edge of the face, which lies near x 26.
  inside(pen, skull, () => {
    // The hair throws a shadow on the forehead.
    fill(
      pen,
      blob([
        [-22, -52],
        [30, -52],
        [29, -27],
        [14, -29],
        [2, -26],
        [-12, -24],
        [-22, -20],
      ]),
      thin("#8a3f4a", 0.2),
    );
    spot(pen, 1, -9.5, 6.5, thin("#f0705a", 0.42));
    spot(pen, 23, -10, 5, thin("#f0705a", 0.4));
  });
  // Painted after the face so that it lies on top. Only the near ear is drawn.
  const ear = oval(-14.5, -17, 4.6, 6, -12);
  solid(pen, ear, skin, { depth: 1.6, shadow: 0.2 });
  line(pen, path("M-16 -19C-13 -21 -12 -17 -14.5 -14.5"), 1, thin("#8a3f4a", 0.55));
}

/**
 * Width and height are half measures. The iris sits forwards and low: for the near eye, 5.2 by 7.6
 * at y -18.5, its lower edge falls at about -10.9, right where the white ends, so white shows
 * mainly behind and above. The dark centre and then the two glints go over it.
 */
function eye(pen: Pen, x: number, y: number, width: number, height: number, iris: string) {
  const white = oval(x, y, width, height);
  fill(pen, white, ["#dfe6ee", "#ffffff"]);
  inside(pen, white, () => {
    const pupil = oval(x + width * 0.16, y + 0.8, width * 0.82, height * 0.9);
    fill(pen, pupil, [mix(iris, INK, 0.75), iris, mix(iris, "#fff3c8", 0.45)]);
    fill(pen, oval(x + width * 0.18, y + 0.4, width * 0.36, height * 0.42), thin(INK, 0.85));
    fill(pen, oval(x - width * 0.18, y - height * 0.42, width * 0.34, height * 0.26), "#ffffff");
    fill(pen, oval(x + width * 0.45, y + height * 0.5, width * 0.2, height * 0.14), thin("#ffffff", 0.8));
  });
  // The lid is drawn outside the clipped part because it reaches past the white on both sides.
  line(
    pen,
    path(
      `M${x - width - 1} ${y - height * 0.25}Q${x - width * 0.6} ${y - height - 1.4} ${x + width * 0.3} ${y - height - 0.4}Q${x + width} ${y - height + 0.6} ${x + width + 0.6} ${y - height * 0.3}`,
    ),
    2.3,
    INK,
  );
  line(
    pen,
    path(`M${x - width * 0.6} ${y + height}Q${x} ${y + height + 0.8} ${x + width * 0.6} ${y + height}`),
    0.9,
    thin(INK, 0.5),
  );
}

/**
 * Returns a painter instead of painting, so callers have to pass the pen in a second call. The ink
 * mixed in keeps brows visible under hair of the same colour.
 */
const brows = (hair: string, near: string, far: string) => (pen: Pen) => {
  for (const outline of [near, far]) line(pen, path(outline), 2, mix(hair, INK, 0.45));
};

/**
 * An open mouth is filled and needs a closed outline; a closed one is a single stroke.
 */
const mouth = (pen: Pen, outline: string, open = false) => {
  const lips = path(outline);
  if (open) {
    fill(pen, lips, ["#7a2230", "#d9675f"]);
    line(pen, lips, 1.4, INK);
  } else line(pen, lips, 1.5, mix(INK, "#a8453e", 0.35));
};

const shut = (pen: Pen, outlines: string[]) => {
  for (const outline of outlines) line(pen, path(outline), 2.2, INK);
};

/** What the face shows, each on the same place. */
export function faces({ eyes, hair }: Look): Record<string, (pen: Pen) => void> {
  // The far eye is narrower, 3.8 against 5.2, because the face is turned. Expressions with closed
  // eyes skip this and draw lids through shut.
  const open = (pen: Pen) => {
    eye(pen, 5, -18.5, 5.2, 7.6, eyes);
    eye(pen, 21, -18.8, 3.8, 7.2, eyes);
  };
  return {
    calm(pen) {
      open(pen);
      brows(hair, "M0 -29.5Q5 -32 11 -29.8", "M18 -30Q22 -31.6 25 -29.4")(pen);
      mouth(pen, "M11.5 -7.4Q14.5 -5.2 17.6 -7.6");
    },
    // Mouth as in calm and brows only about 0.8 lower, so that switching between the two reads as
    // a blink and not as a change of mood.
    blink(pen) {
      shut(pen, ["M0.4 -17.6Q6 -13 11.6 -17.4", "M17 -17.4Q21 -13.6 24.6 -17.6"]);
      brows(hair, "M0 -28.7Q5 -31 11 -29", "M18 -29.2Q22 -30.8 25 -28.6")(pen);
      mouth(pen, "M11.5 -7.4Q14.5 -5.2 17.6 -7.6");
    },
    // Both brows drop towards the nose, the near one from -31.5 to -26.6.
    fierce(pen) {
      open(pen);
      brows(hair, "M-0.5 -31.5Q6 -30.5 12 -26.6", "M17.6 -26.8Q21 -29.4 25.4 -30.6")(pen);
      mouth(pen, "M10 -8.4Q15 -10 19 -8.6Q18 -3.4 14 -3.2Q10.6 -3.6 10 -8.4Z", true);
    },
    // The lids form angles pointing at each other, and the brows rise towards the nose, the
    // reverse of fierce.
    hurt(pen) {
      shut(pen, ["M1 -22L9.4 -18L1 -14", "M24.4 -22L18 -18.2L24.4 -14.4"]);
      brows(hair, "M0 -28Q5 -31 11 -31", "M18 -31.4Q22 -30.6 25 -28")(pen);
      mouth(pen, "M10.6 -5Q12.4 -9.4 15 -7Q17 -9.6 18.8 -5.4Q15 -3 10.6 -5Z", true);
    },
    // The lids arch upwards, with the middle above the ends; in blink they sag below them.
    happy(pen) {
      shut(pen, ["M0.4 -16Q6 -22.6 11.6 -16", "M17 -16Q21 -22 24.6 -16"]);
      brows(hair, "M0 -29.5Q5 -32.6 11 -30.4", "M18 -30.6Q22 -32.4 25 -30")(pen);
      mouth(pen, "M10 -8.6Q14.6 -7.4 19 -8.8Q18 -2.6 14 -2.8Q10.6 -3.2 10 -8.6Z", true);
    },
  };
}
