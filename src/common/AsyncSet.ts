/**
 * Tickets for work that ends on a later frame. An owner takes one before it waits and clears the set when it is
 * destroyed, so that it learns on waking whether it is still wanted.
 */
export class AsyncSet<T = unknown> extends Set<number> {
  private _ticket = 1;
  private _recover?: (value: T) => void;

  /** Takes back what arrives for an owner that is gone. */
  set recover(recover: (value: T) => void) {
    this._recover = recover;
  }

  begin(): number {
    this.add(this._ticket);
    return this._ticket++;
  }

  /** The result of the work, or nothing if nobody waits for it any more. */
  end(ticket: number, value: T | undefined): T | undefined {
    if (this.delete(ticket)) return value;
    if (value !== undefined && value !== null) this._recover?.(value);
    return undefined;
  }
}
