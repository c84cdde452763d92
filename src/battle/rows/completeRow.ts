import type { Columns } from "../../config/schema.ts";

/** Gives every cell a value of its column's kind, so that a fight never meets a missing or malformed one. */
export function completeRow(table: string, columns: Columns, row: object) {
  const cells = row as Record<string, unknown>;
  for (const name in columns) {
    const column = columns[name];
    if (!("empty" in column)) continue;
    const cell = cells[name];
    cells[name] = sameKind(column.empty, cell);
    if (cell && cells[name] !== cell && typeof column.empty !== "boolean") {
      console.warn(`${table} ${cells.id}: the cell ${name} is no ${column.kind} and counts as empty`);
    }
  }
}

function sameKind(empty: unknown, cell: unknown): unknown {
  if (Array.isArray(empty)) return Array.isArray(cell) ? cell : [];
  if (typeof empty === "boolean") return Boolean(cell);
  if (typeof empty === "number") return Number.isFinite(cell) ? cell : 0;
  return typeof cell === "string" ? cell : "";
}
