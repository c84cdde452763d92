/** A node of an outline as it is written. */
export interface OutlineLine {
  text: string;
  /** 0 for the root. */
  depth: number;
}

/** Lines are indented by two spaces a level. Empty ones and those that begin with "#" are left out. */
export function readOutline(text: string): OutlineLine[] {
  const lines = text.split("\n").filter((line) => line.trim() && !line.trim().startsWith("#"));
  let last = -1;
  return lines.map((line) => {
    const depth = line.search(/\S/) / 2;
    if (!Number.isInteger(depth) || depth > last + 1) throw new Error(`"${line.trim()}" is indented wrongly`);
    last = depth;
    return { text: line.trim(), depth };
  });
}

const escaped = (line: string) =>
  line.replace(/&/g, "&amp;").replace(/</g, "&lt;").replace(/>/g, "&gt;").replace(/"/g, "&quot;");

/** The outline as the game reads it. */
export function toOpml(text: string): string {
  let open = 0;
  let xml = "";
  for (const line of readOutline(text)) {
    xml += `${"</outline>".repeat(open - line.depth)}<outline text="${escaped(line.text)}">`;
    open = line.depth + 1;
  }
  return `<opml version="2.0"><body>${xml}${"</outline>".repeat(open)}</body></opml>`;
}
