export enum TokenType {
  Word = 0,
  Colon = 1,
  Comma = 2,
  Equals = 3,
  /** A word that begins with "@". */
  Key = 4,
  Number = 5,
  Boolean = 6,
}

/** One item of a node's line. */
export interface Token {
  type: TokenType;
  text: string;
  double: number;
  bool: boolean;
}

/** Keeps the tokens of the last line, which serve again for the next one. */
class TokenizerContext {
  readonly result: Token[] = [];
  private readonly cache: Token[] = [];

  reset() {
    this.cache.push(...this.result);
    this.result.length = 0;
  }

  pushToken(type: TokenType): Token {
    const token = this.cache.pop() ?? ({} as Token);
    this.result.push(token);
    return Object.assign(token, { type, text: "", double: 0, bool: false });
  }
}

const context = new TokenizerContext();

function pushValue(text: string) {
  // An empty text is the number 0.
  const number = Number(text);
  if (!Number.isNaN(number)) context.pushToken(TokenType.Number).double = number;
  else if (text === "true" || text === "false") context.pushToken(TokenType.Boolean).bool = text === "true";
  else context.pushToken(text.startsWith("@") ? TokenType.Key : TokenType.Word).text = text;
}

/** Takes a node's line apart. The answer holds until the next call. */
export function tokenizer(line: string): readonly Token[] {
  context.reset();
  line.split(":").forEach((segment, i) => {
    if (i > 0) context.pushToken(TokenType.Colon);
    segment.split(",").forEach((block, k) => {
      if (k > 0) context.pushToken(TokenType.Comma);
      block.split("=").forEach((part, n) => {
        if (n > 0) context.pushToken(TokenType.Equals);
        pushValue(part.trim());
      });
    });
  });
  return context.result;
}
