type Id = number | string;

/** Numbers and their texts reach the same row: 1001 and "1001". */
function keyOf(id: Id): Id {
  if (typeof id === "number") return id;
  const number = Number(id);
  return String(number) === id ? number : id;
}

/** The rows of one table. They are shared by all readers, who leave them as they are. */
export class TableAccess<R extends object> {
  private rows = new Map<Id, R>();
  private ids: Id[] = [];

  /** Takes over the rows of a data file and tells their number. */
  convert([header, ...lines]: unknown[][]): number {
    const names = header as string[];
    const idName = names[0] === "key" ? "key" : "id";
    const rows = new Map<Id, R>();
    const ids: Id[] = [];
    const hasId = names.includes(idName);
    for (let i = 0; i < lines.length; i++) {
      const row = translateData(names, lines[i]);
      const id = hasId ? (row[idName] as Id) : i + 1;
      rows.set(keyOf(id), row as R);
      ids.push(id);
    }
    this.rows = rows;
    this.ids = ids;
    return lines.length;
  }

  get(id: Id): R | undefined {
    return this.rows.get(keyOf(id));
  }

  /** All ids in the order of the data file. It is the table's own list: copy it before you sort it. */
  keys(): IdOf<R>[] {
    return this.ids as IdOf<R>[];
  }

  /** Visits the rows in the order of the data file for as long as the callback answers true. */
  foreach(visit: (row: R, position: number) => boolean) {
    for (let i = 0; i < this.ids.length; i++) if (!visit(this.get(this.ids[i])!, i)) return;
  }
}

/** Language rows and weapon kinds are known by a text, all others by a number. */
type IdOf<R> = R extends { id: infer I } | { key: infer I } ? I : never;

/** A row by column names. Cells without a value read as 0; of two columns with one name the later counts. */
export function translateData(names: string[], values: unknown[]): Record<string, unknown> {
  const row: Record<string, unknown> = {};
  for (let i = 0; i < names.length; i++) row[names[i]] = values[i] ?? 0;
  return row;
}
