/** Rows of effects by id, and by the skill or buff that they belong to. */
export abstract class EffectRegistry<Effect extends { id: number }> {
  private readonly rows = new Map<number, Effect>();
  private readonly byOwner = new Map<number, Effect[]>();

  /** A copy of a row for an effect that joins another skill or buff. */
  abstract cloneFor(ownerID: number, id: number): Effect | undefined;

  /** A row without an owner is only there to be added to others. */
  protected file(row: Effect, ownerID: number) {
    this.rows.set(row.id, row);
    if (!ownerID) return;
    const own = this.byOwner.get(ownerID);
    if (own) own.push(row);
    else this.byOwner.set(ownerID, [row]);
  }

  findByID(id: number): Effect | undefined {
    return this.rows.get(id);
  }

  /** In the order of the table. */
  findByOwner(ownerID: number): readonly Effect[] | undefined {
    return this.byOwner.get(ownerID);
  }

  shallowCloneByID(id: number): Effect | undefined {
    const row = this.rows.get(id);
    return row && { ...row };
  }

  clear() {
    this.rows.clear();
    this.byOwner.clear();
  }
}
