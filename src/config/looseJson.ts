const blanks = /(?:\s|\/\/.*|\/\*[\s\S]*?\*\/)*/y;
const assignment = /(?:(?:var|let|const)\s+)?[\w$.]+\s*=(?!=)/y;
const string = /"(?:[^"\\]|\\.)*"/y;
const word = /[\w$.+-]+/y;

/**
 * Reads the value of a data file that is written as a script: `var name = {...}`.
 *
 * The value is JSON that may also have comments, bare names and commas at the end of a list. The file is never run;
 * what follows its first value doesn't count.
 */
export function readLooseJson(text: string): unknown {
  let at = 0;

  function take(pattern: RegExp): string | undefined {
    pattern.lastIndex = at;
    const found = pattern.exec(text)?.[0];
    at += found?.length ?? 0;
    return found;
  }

  /** The next sign that means something. */
  function next(): string | undefined {
    take(blanks);
    return text[at];
  }

  function fail(expected: string): never {
    const line = text.slice(0, at).split("\n").length;
    throw new SyntaxError(`Line ${line}: ${expected} expected at "${text.slice(at, at + 20)}"`);
  }

  /** Calls `readItem` for each item up to the closing bracket. */
  function readItems(close: string, readItem: () => void) {
    at++;
    while (next() !== close) {
      readItem();
      if (next() === ",") at++;
      else if (next() !== close) fail(`"," or "${close}"`);
    }
    at++;
  }

  function readMember(): [string, unknown] {
    const name = text[at] === '"' ? readString() : (take(word) ?? fail("a name"));
    if (next() !== ":") fail('":"');
    at++;
    return [name, readValue()];
  }

  const readString = (): string => JSON.parse(take(string) ?? fail("a text"));

  function readWord() {
    const found = take(word) ?? fail("a value");
    if (found === "true") return true;
    if (found === "false") return false;
    if (found === "null") return null;
    const number = Number(found);
    return Number.isNaN(number) ? fail(`a value instead of ${found}`) : number;
  }

  function readValue(): unknown {
    switch (next()) {
      case "{": {
        const members: [string, unknown][] = [];
        readItems("}", () => members.push(readMember()));
        // Makes own members of all names, "__proto__" too.
        return Object.fromEntries(members);
      }
      case "[": {
        const items: unknown[] = [];
        readItems("]", () => items.push(readValue()));
        return items;
      }
      case '"':
        return readString();
      default:
        return readWord();
    }
  }

  take(blanks);
  take(assignment);
  if (next() === undefined) return undefined;
  try {
    // Large files are plain JSON, which the engine reads many times faster.
    return JSON.parse(text.slice(at).replace(/;\s*$/, ""));
  } catch {
    return readValue();
  }
}
