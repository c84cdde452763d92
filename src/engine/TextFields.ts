import type { FieldHost, TextInput } from "./controls/TextInput.ts";
import type { Display } from "./Display.ts";
import { LINE_HEIGHT } from "./text/layoutText.ts";

/** Browsers set letters this much lower than `layoutText` does, as a share of the font size. */
const LOWER_IN_FIELDS = 0.086;
const KINDS = { text: "text", password: "password", number: "tel" } as const;

/** Lays real fields of the page over the canvas, in the look of the node below and moving with it. */
export class TextFields implements FieldHost {
  constructor(private readonly display: Display) {}

  edit(input: TextInput): () => void {
    const field = document.createElement(input.multiline ? "textarea" : "input");
    if (field instanceof HTMLInputElement) field.type = KINDS[input.type];
    field.value = input.text;
    field.placeholder = input.prompt;
    field.autocomplete = "off";
    field.autocapitalize = "off";
    field.spellcheck = false;
    Object.assign(field.style, {
      position: "absolute",
      border: "none",
      outline: "none",
      background: "transparent",
      resize: "none",
      boxSizing: "border-box",
      fontFamily: "Game, sans-serif",
      fontWeight: input.bold ? "bold" : "normal",
      lineHeight: LINE_HEIGHT,
      textAlign: input.align,
      color: input.color,
      transform: `translateY(${-LOWER_IN_FIELDS}em)`,
    });

    let isComposing = false;
    /** The game may have changed the text, or not have taken all of it. */
    const show = () => {
      const { text } = input;
      if (isComposing || field.value === text) return;
      const behindCursor = field.value.length - (field.selectionEnd ?? 0);
      field.value = text;
      const cursor = Math.max(0, text.length - behindCursor);
      field.setSelectionRange(cursor, cursor);
    };
    const read = () => {
      input.typed(field.value);
      show();
    };
    let frame = 0;
    const follow = () => {
      frame = requestAnimationFrame(follow);
      if (!input.isSeen) return input.blur();
      this.place(input, field);
      show();
    };
    follow();

    const listening = new AbortController();
    const { signal } = listening;
    const on = (event: string, listener: (event: any) => void) => field.addEventListener(event, listener, { signal });
    on("compositionstart", () => {
      isComposing = true;
    });
    on("compositionend", () => {
      isComposing = false;
      read();
    });
    on("input", () => isComposing || read());
    on("keydown", (event: KeyboardEvent) => {
      const { isComposing, key, keyCode, shiftKey } = event;
      if (isComposing || (key === "Enter" && shiftKey)) return;
      // The inputs know their order, the page doesn't. Where Enter does something it begins no line.
      if (key === "Tab" || (key === "Enter" && input.listenerCount("enter") > 0)) event.preventDefault();
      input.keyed(keyCode);
    });
    on("blur", () => input.blur());
    // A finger takes the focus away only after the button below it has been clicked, which would miss the last word.
    const leave = ({ target }: Event) => target !== field && input.blur();
    window.addEventListener("pointerdown", leave, { capture: true, signal });
    // A phone's keyboard has come up, and may lie over the field.
    const uncover = () => field.scrollIntoView({ block: "nearest" });
    for (const view of [window, window.visualViewport]) view?.addEventListener("resize", uncover, { signal });

    this.display.frame.append(field);
    takeFocus(field);
    return () => {
      listening.abort();
      cancelAnimationFrame(frame);
      if (isComposing) input.typed(field.value);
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
