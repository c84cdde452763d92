import { isTied, splitWords } from "./splitWords.ts";
import type { TextStyle } from "./textWidth.ts";
import { textWidth } from "./textWidth.ts";

export interface TextRun {
  text: string;
  style: TextStyle;
}

/** A picture among the text. */
export interface PictureRun {
  picture: string;
  width: number;
  height: number;
  style: TextStyle;
}

export type Run = TextRun | PictureRun;

/** A part of a run on one line, at its place from the line's left end. */
export interface Piece {
  run: Run;
  text: string;
  x: number;
  width: number;
}

export interface Line {
  pieces: Piece[];
  width: number;
  /** Counted from the text's top. */
  y: number;
  height: number;
  /** Where the letters stand, counted from the line's top. */
  baseline: number;
}

export interface TextLayout {
  lines: Line[];
  width: number;
  height: number;
}

/** Height of a line and of its letters above the baseline, as shares of the font size. */
export const LINE_HEIGHT = 1.3;
const BASELINE = 1;
/** The same for pictures, which hang a little below the baseline. */
const PICTURE_BASELINE = 0.85;

const heightOf = (run: Run) => ("picture" in run ? run.height : run.style.size * LINE_HEIGHT);
const baselineOf = (run: Run) => ("picture" in run ? run.height * PICTURE_BASELINE : run.style.size * BASELINE);

const emptyLine = (): Line => ({ pieces: [], width: 0, y: 0, height: 0, baseline: 0 });

/** Fills lines of a given width one after the other. */
class Lines {
  readonly done: Line[] = [];
  private line = emptyLine();

  constructor(
    private readonly room: number,
    private readonly leading: number,
  ) {}

  get isEmpty(): boolean {
    return this.done.length === 0 && this.line.pieces.length === 0;
  }

  addPicture(run: PictureRun) {
    if (!this.fits(run.width)) this.end(run.style);
    this.put(run, "", run.width);
  }

  addText(run: TextRun, text: string) {
    const width = textWidth(text, run.style);
    if (this.line.width + width <= this.room) return this.put(run, text, width);
    for (const word of splitWords(text)) this.addWord(run, word);
  }

  private addWord(run: TextRun, word: string) {
    const width = textWidth(word, run.style);
    if (!this.fits(width)) {
      const tied = this.takeTied(word, this.room - width);
      this.end(run.style);
      if (tied) this.put(tied.run, tied.text, tied.width);
      if (word === " ") return;
    }
    if (width <= this.room) return this.put(run, word, width);
    // A word longer than a whole line is broken where it must.
    for (const sign of word) {
      const wide = textWidth(sign, run.style);
      if (!this.fits(wide)) this.end(run.style);
      this.put(run, sign, wide);
    }
  }

  /** Takes the end of the line along to the next one, where a mark of another colour would begin that alone. */
  private takeTied(word: string, room: number): Piece | undefined {
    const { line } = this;
    const last = line.pieces.at(-1)!;
    if (!isTied(last.text.slice(-1), word[0])) return undefined;
    const text = splitWords(last.text).at(-1) ?? "";
    const width = text ? textWidth(text, last.run.style) : last.width;
    if (width > room || width >= line.width) return undefined;
    last.text = last.text.slice(0, last.text.length - text.length);
    last.width -= width;
    line.width -= width;
    if (!last.text) line.pieces.pop();
    return { run: last.run, text, x: 0, width };
  }

  /** Something always fits on an empty line. */
  private fits(width: number): boolean {
    return this.line.pieces.length === 0 || this.line.width + width <= this.room;
  }

  private put(run: Run, text: string, width: number) {
    const { line } = this;
    const last = line.pieces.at(-1);
    if (last?.run === run) {
      last.text += text;
      last.width += width;
    } else line.pieces.push({ run, text, x: line.width, width });
    line.width += width;
  }

  /** An empty line is as high as its text would be. */
  end({ size }: TextStyle) {
    const { line, done } = this;
    const above = done.at(-1);
    line.y = above ? above.y + above.height + this.leading : 0;
    for (const { run } of line.pieces) {
      line.height = Math.max(line.height, heightOf(run));
      line.baseline = Math.max(line.baseline, baselineOf(run));
    }
    line.height ||= size * LINE_HEIGHT;
    line.baseline ||= size * BASELINE;
    done.push(line);
    this.line = emptyLine();
  }
}

/** Breaks runs into lines no wider than `width`, unless a single sign is. */
export function layoutText(runs: readonly Run[], width = Number.POSITIVE_INFINITY, leading = 0): TextLayout {
  const lines = new Lines(width, leading);
  for (const run of runs) {
    if ("picture" in run) lines.addPicture(run);
    else {
      run.text.split("\n").forEach((paragraph, index) => {
        if (index > 0) lines.end(run.style);
        if (paragraph) lines.addText(run, paragraph);
      });
    }
  }
  if (!lines.isEmpty) lines.end(runs.at(-1)!.style);
  let widest = 0;
  for (const line of lines.done) widest = Math.max(widest, line.width);
  const last = lines.done.at(-1);
  return { lines: lines.done, width: Math.ceil(widest), height: last ? Math.ceil(last.y + last.height) : 0 };
}
