import type { FieldHost, TextInput } from "./controls/TextInput.ts";
import type { Display } from "./Display.ts";

const KINDS = { text: "text", password: "password", number: "tel" } as const;

/** Lays real fields of the page over the canvas, in the look of the node below and moving with it. */
export class TextFields implements FieldHost {
  constructor(private readonly display: Display) {}

  edit(input: TextInput): () => void {
    const field = document.createElement(input.multiline ? "textarea" : "input");
    if (field instanceof HTMLInputElement) field.type = KINDS[input.type];
    field.value = input.text;
    field.autocomplete = "off";
    Object.assign(field.style, {
      position: "absolute",
      border: "none",
      outline: "none",
      background: "transparent",
      resize: "none",
      boxSizing: "border-box",
      fontFamily: "Game, sans-serif",
      color: input.color,
    });
    let frame = 0;
    const follow = () => {
      this.place(input, field);
      frame = requestAnimationFrame(follow);
    };
    follow();

    let isComposing = false;
    const typed = () => {
      if (isComposing) return;
      input.typed(field.value);
      if (field.value !== input.text) field.value = input.text;
    };
    field.addEventListener("compositionstart", () => {
      isComposing = true;
    });
    field.addEventListener("compositionend", () => {
      isComposing = false;
      typed();
    });
    field.addEventListener("input", typed);
    field.addEventListener("keydown", (event) => {
      if ((event as KeyboardEvent).isComposing) return;
      input.keyed((event as KeyboardEvent).keyCode);
    });
    field.addEventListener("blur", () => input.blur());
    this.display.frame.append(field);
    takeFocus(field);
    return () => {
      cancelAnimationFrame(frame);
      field.remove();
      // Phones move the page to keep the field above their keyboard, and may leave it there.
      window.scrollTo(0, 0);
    };
  }

  private place(input: TextInput, field: HTMLElement) {
    const { scale } = this.display;
    const corner = input.toStage(0, 0);
    const end = input.toStage(input.width, input.height);
    const [top, right, bottom, left] = input.paddings.map((side) => `${side * scale}px`);
    Object.assign(field.style, {
      left: `${corner.x * scale}px`,
      top: `${corner.y * scale}px`,
      width: `${(end.x - corner.x) * scale}px`,
      height: `${(end.y - corner.y) * scale}px`,
      fontSize: `${((input.fontSize * (end.y - corner.y)) / input.height) * scale}px`,
      padding: `${top} ${right} ${bottom} ${left}`,
    });
  }
}

/**
 * Phones open their keyboard only for a focus that comes within the press itself. What the browser still has to tell of
 * that press must not take the focus back to the canvas.
 */
function takeFocus(field: HTMLElement) {
  const keep = (event: Event) => event.target !== field && event.preventDefault();
  window.addEventListener("mousedown", keep);
  window.addEventListener("pointerdown", () => window.removeEventListener("mousedown", keep), { once: true });
  field.focus({ preventScroll: true });
}
