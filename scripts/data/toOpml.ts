const escaped = (line: string) =>
  line.replace(/&/g, "&amp;").replace(/</g, "&lt;").replace(/>/g, "&gt;").replace(/"/g, "&quot;");

/** An outline from indented lines, two spaces a level. Empty lines and those that begin with "#" are left out. */
export function toOpml(text: string): string {
  const lines = text.split("\n").filter((line) => line.trim() && !line.trim().startsWith("#"));
  const first = lines[0]?.search(/\S/) ?? 0;
  const open: string[] = [];
  let xml = "";
  for (const line of lines) {
    const depth = (line.search(/\S/) - first) / 2;
    if (!Number.isInteger(depth) || depth < 0 || depth > open.length) throw new Error(`"${line}" is indented wrongly`);
    while (open.length > depth) xml += open.pop();
    xml += `<outline text="${escaped(line.trim())}">`;
    open.push("</outline>");
  }
  return `<opml version="2.0"><body>${xml}${open.join("")}</body></opml>`;
}
