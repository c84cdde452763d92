import type { Run, TextStyle } from "./layoutText.ts";

const ENTITIES: Record<string, string> = { amp: "&", lt: "<", gt: ">", quot: '"', apos: "'", nbsp: "\u00a0" };

const decode = (text: string) =>
  text.replace(/&(?:#(\d+)|(\w+));/g, (whole, code, name) =>
    code
      ? String.fromCodePoint(Math.min(Number(code), 0x10ffff))
      : Object.hasOwn(ENTITIES, name)
        ? ENTITIES[name]
        : whole,
  );

const isColor = (text: string) => /^#[0-9a-f]{3,8}$|^[a-z]+$/i.test(text);

/** Reads `name="value"` pairs, with single, double or no quotes. */
function* attributesOf(tag: string): Generator<[name: string, value: string]> {
  for (const [, name, , double, single, bare] of tag.matchAll(/([\w-]+)\s*=\s*("([^"]*)"|'([^']*)'|([^\s"'>]+))/g)) {
    yield [name.toLowerCase(), decode(double ?? single ?? bare ?? "")];
  }
}

/** The look that a tag asks for, on top of the one around it. */
function restyled(style: TextStyle, tag: string): TextStyle {
  const next = { ...style };
  const apply = (name: string, value: string) => {
    const size = Number.parseFloat(value);
    if (name === "color" && isColor(value)) next.color = value;
    else if ((name === "fontsize" || name === "font-size" || name === "size") && size > 0 && size < 300)
      next.size = size;
    else if (name === "bold" || name === "font-weight") next.bold = value !== "false" && value !== "normal";
    else if (name === "text-decoration") next.underline = value === "underline";
  };
  for (const [name, value] of attributesOf(tag)) {
    if (name !== "style") apply(name, value);
    else {
      for (const rule of value.split(";")) {
        const [key, ...rest] = rule.split(":");
        if (rest.length > 0) apply(key.trim().toLowerCase(), rest.join(":").trim());
      }
    }
  }
  return next;
}

/** Turns markup into runs of text. Tags that are not known leave nothing but their text. */
export function readMarkup(markup: string, base: TextStyle): Run[] {
  const runs: Run[] = [];
  const styles = [base];
  const add = (text: string) => {
    const style = styles.at(-1)!;
    const last = runs.at(-1);
    if (last && "text" in last && last.style === style) last.text += text;
    else runs.push({ text, style });
  };
  for (const [part] of markup.replace(/\r/g, "").matchAll(/<!--[\s\S]*?-->|<\/?[a-zA-Z][^<>]*>|[^<]+|</g)) {
    const [, closing, name = "", rest = ""] = part.match(/^<(\/?)([a-zA-Z]+)([\s\S]*?)\/?>$/) ?? [];
    if (!name) {
      if (!part.startsWith("<!--")) add(decode(part));
      continue;
    }
    const tag = name.toLowerCase();
    if (tag === "br") add("\n");
    else if (tag === "img" && !closing) {
      const { src = "", width = "24", height = width } = Object.fromEntries(attributesOf(rest));
      if (src)
        runs.push({ picture: src, width: Number(width) || 24, height: Number(height) || 24, style: styles.at(-1)! });
    } else if (["span", "font", "p", "b", "u", "div"].includes(tag)) {
      if (closing) {
        if (styles.length > 1) styles.pop();
        if (tag === "p" || tag === "div") add("\n");
      } else {
        const style = restyled(styles.at(-1)!, rest);
        if (tag === "b") style.bold = true;
        if (tag === "u") style.underline = true;
        styles.push(style);
      }
    }
  }
  const last = runs.at(-1);
  if (last && "text" in last && /<\/(p|div)>\s*$/i.test(markup)) last.text = last.text.replace(/\n\s*$/, "");
  return runs;
}
