/*
 * Turns markup into the styled runs that the layout takes. The markup is cut into comments, tags
 * and text; styling tags push a look onto a stack or pop it, and text and pictures take the look
 * on top. Breaks around blocks are held back until something follows them.
 */
import type { Run } from "./layoutText.ts";
import type { TextStyle } from "./textWidth.ts";

const ENTITIES: Record<string, string> = { amp: "&", lt: "<", gt: ">", quot: '"', apos: "'", nbsp: "\u00a0" };

/**
 * A code of zero or beyond the last code point leaves the escape as it was written;
 * `String.fromCodePoint` would throw on one that is too large.
 */
const signOf = (code: number, whole: string) => (code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : whole);

/**
 * One pass only, so `&amp;lt;` becomes `&lt;` and not a bracket.
 */
const decode = (text: string) =>
  text.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (whole, decimal, hex, name) => {
    if (name) return Object.hasOwn(ENTITIES, name) ? ENTITIES[name] : whole;
    return signOf(decimal ? Number(decimal) : Number.parseInt(hex, 16), whole);
  });

const isColor = (text: string) => /^#[0-9a-f]{3,8}$|^[a-z]+$/i.test(text);

/** Only pictures of the game: an address elsewhere would tell strangers who reads the text. */
const isOwnPicture = (path: string) => path !== "" && !/^[a-z][\w+.-]*:|^\/|\\/i.test(path);

/** Reads `name="value"` pairs, with single, double or no quotes. */
function* attributesOf(tag: string): Generator<[name: string, value: string]> {
  // An empty quoted value is kept as such, since `??` passes over only the groups that did not
  // match.
  for (const [, name, , double, single, bare] of tag.matchAll(/([\w-]+)\s*=\s*("([^"]*)"|'([^']*)'|([^\s"'>]+))/g)) {
    yield [name.toLowerCase(), decode(double ?? single ?? bare ?? "")];
  }
}

const setSize = (style: TextStyle, value: string) => {
  // Units are ignored: `30px` gives 30. A value without a number gives NaN, which fails the
  // comparison and leaves the size alone.
  const size = Number.parseFloat(value);
  if (size > 0 && size < 300) style.size = size;
};
const setBold = (style: TextStyle, value: string) => {
  style.bold = value !== "false" && value !== "normal";
};

/** What attributes and style rules may change. */
const LOOKS: Record<string, (style: TextStyle, value: string) => void> = {
  color: (style, value) => {
    if (isColor(value)) style.color = value;
  },
  size: setSize,
  fontsize: setSize,
  "font-size": setSize,
  bold: setBold,
  "font-weight": setBold,
  "text-decoration": (style, value) => {
    style.underline = value === "underline";
  },
};

/** The look that a tag asks for, on top of the one around it. */
function restyled(style: TextStyle, tag: string, attributes: string): TextStyle {
  // Always a new object, which leaves the outer look untouched and lets `add` tell runs apart by
  // identity.
  const next = { ...style };
  if (tag === "b") next.bold = true;
  if (tag === "u") next.underline = true;
  const apply = (name: string, value: string) => {
    if (Object.hasOwn(LOOKS, name)) LOOKS[name](next, value);
  };
  // Applied in the order they are written, so the later of two wins.
  for (const [name, value] of attributesOf(attributes)) {
    if (name !== "style") apply(name, value);
    else {
      for (const rule of value.split(";")) {
        const colon = rule.indexOf(":");
        if (colon > 0) apply(rule.slice(0, colon).trim().toLowerCase(), rule.slice(colon + 1).trim());
      }
    }
  }
  return next;
}

const STYLED = new Set(["span", "font", "p", "div", "b", "u"]);
const BLOCKS = new Set(["p", "div"]);

/** Turns markup into runs of text. Tags that are not known leave nothing but their text. */
export function readMarkup(markup: string, base: TextStyle): Run[] {
  const runs: Run[] = [];
  // The innermost look is last. The base stays at the bottom and is never popped.
  const styles = [base];
  /** A block has ended: whatever follows begins a new line. */
  let breaks = false;

  const add = (text: string) => {
    const style = styles.at(-1)!;
    const last = runs.at(-1);
    const next = breaks ? `\n${text}` : text;
    breaks = false;
    // Text under the same style object joins the run before it, so `3 < 5`, which arrives in three
    // parts, ends up as one run.
    if (last && "text" in last && last.style === style) last.text += next;
    else runs.push({ text: next, style });
  };
  const addPicture = (attributes: string) => {
    const { src = "", width = "24", height = width } = Object.fromEntries(attributesOf(attributes));
    if (!isOwnPicture(src)) return;
    // A picture can't carry a line break, so a pending one gets a text run of its own first.
    if (breaks) add("");
    runs.push({ picture: src, width: Number(width) || 24, height: Number(height) || 24, style: styles.at(-1)! });
  };

  // The order of the alternatives matters: a bracket counts as text only where neither a comment
  // nor a tag begins.
  for (const [part] of markup.replace(/\r/g, "").matchAll(/<!--[\s\S]*?-->|<\/?[a-z][^<>]*>|[^<]+|</gi)) {
    const [, closing, name = "", attributes = ""] = part.match(/^<(\/?)([a-z]+)([\s\S]*?)\/?>$/i) ?? [];
    const tag = name.toLowerCase();
    if (!name) {
      if (!part.startsWith("<!--")) add(decode(part));
    } else if (tag === "br") add("\n");
    else if (tag === "img") addPicture(attributes);
    else if (STYLED.has(tag)) {
      // Both the opening and the closing tag ask for a break, yet neighbouring blocks share one,
      // and none comes before the first run.
      if (BLOCKS.has(tag)) breaks ||= runs.length > 0;
      // A closing tag ends the innermost look, whatever its name.
      if (!closing) styles.push(restyled(styles.at(-1)!, tag, attributes));
      else if (styles.length > 1) styles.pop();
    }
  }
  return runs;
}
