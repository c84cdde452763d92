/** Who answers an effect of a kind, and when. */
export class EffectHandlerEntry<Context> {
  constructor(
    readonly type: number,
    /** Bits. */
    readonly mode: number,
    readonly func: (ctx: Context) => void,
  ) {}
}

/** The handlers of a dispatcher by the effects that they answer. A later one takes an earlier one's place. */
export class EffectHandlers<Context extends { mode: number }> {
  private readonly entries = new Map<number, EffectHandlerEntry<Context>>();

  /** Marks a static method. */
  readonly reg = (type: number, mode: number) => (_cls: object, _name: string, method: PropertyDescriptor) =>
    void this.entries.set(type, new EffectHandlerEntry(type, mode, method.value));

  handle(type: number, ctx: Context) {
    const entry = this.entries.get(type);
    if (entry && (entry.mode & ctx.mode) !== 0) entry.func(ctx);
  }
}
