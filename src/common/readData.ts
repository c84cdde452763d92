/**
 * Reads a data file: JSON, or the notation that people write settings in. There member names may stand without quotes,
 * comments and trailing commas are allowed, and the value may be assigned to a name. Only the first value counts, and
 * nothing in the file is ever run.
 */
export function readData(text: string, name: string): any {
  const start = text.search(/[{[]/);
  // Without a bracket `start` is -1 and the end is 0, so the slice is empty, `JSON.parse` throws
  // and the reader reports the fault.
  const plain = text.slice(start, Math.max(text.lastIndexOf("}"), text.lastIndexOf("]")) + 1);
  try {
    return JSON.parse(plain);
  } catch {
    return new DataReader(text, name).read();
  }
}

/**
 * These patterns are sticky: they match only at `lastIndex`, which `take` sets before each use
 * because all readers share them.
 */
const GAP = /(?:\s|\/\/.*|\/\*[\s\S]*?\*\/)*/y;
const HEAD = /(?:(?:export|default|var|let|const)\s+)*(?:[\w$.]+\s*=)?/y;
const TEXT = /"(?:[^"\\\n]|\\.)*"/y;
const WORD = /[\w$.+\-\u0080-\uffff]+/y;
const WORDS = new Map<string, unknown>([
  ["true", true],
  ["false", false],
  ["null", null],
]);

class DataReader {
  private at = 0;

  constructor(
    private readonly text: string,
    private readonly name: string,
  ) {}

  read(): unknown {
    this.take(GAP);
    this.take(HEAD);
    const from = this.at;
    const value = this.value();
    if (typeof value !== "object" || value === null) this.fail(from);
    return value;
  }

  private value(): unknown {
    // `Object.fromEntries` defines own members, so a key `__proto__` stays an ordinary key.
    if (this.takes("{")) return Object.fromEntries(this.members("}", () => this.member()));
    if (this.takes("[")) return this.members("]", () => this.value());
    const text = this.take(TEXT);
    if (text) return JSON.parse(text);
    const from = this.at;
    const word = this.take(WORD);
    if (WORDS.has(word)) return WORDS.get(word);
    // `Number("")` is 0, so an empty word needs a check of its own.
    if (!word || Number.isNaN(Number(word))) this.fail(from);
    return Number(word);
  }

  private member(): [string, unknown] {
    const from = this.at;
    const text = this.take(TEXT);
    const key = text ? JSON.parse(text) : this.take(WORD);
    if (!key || !this.takes(":")) this.fail(from);
    return [key, this.value()];
  }

  private members<T>(end: string, next: () => T): T[] {
    const list: T[] = [];
    // Looking for the end before each element admits empty lists and trailing commas: in `[1, 2,]`
    // the comma after 2 leads back here, where `]` ends the loop.
    while (!this.takes(end)) {
      list.push(next());
      if (this.takes(",")) continue;
      if (!this.takes(end)) this.fail();
      break;
    }
    return list;
  }

  private takes(sign: string): boolean {
    this.take(GAP);
    if (this.text[this.at] !== sign) return false;
    this.at++;
    return true;
  }

  private take(pattern: RegExp): string {
    // Skipping the gap before `GAP` itself would recurse without end.
    if (pattern !== GAP) this.take(GAP);
    pattern.lastIndex = this.at;
    const found = pattern.exec(this.text)?.[0] ?? "";
    this.at += found.length;
    return found;
  }

  private fail(from = this.at): never {
    // Leading space is dropped first, so that the line counted is the one where the quoted text
    // begins.
    const rest = this.text.slice(from).trimStart();
    const line = this.text.slice(0, this.text.length - rest.length).split("\n").length;
    throw new Error(`${this.name}, line ${line}: can't read ${JSON.stringify(rest.slice(0, 20))}`);
  }
}
