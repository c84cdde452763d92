/** Scripts by the skill that they belong to. Two for one skill are an error. */
export class ScriptClasses<Owner, Script> {
  private readonly classes = new Map<number, new (owner: Owner) => Script>();

  readonly reg = (skillID: number) => (cls: new (owner: Owner) => Script) => {
    if (this.classes.has(skillID)) throw new Error(`skill ${skillID} has two scripts`);
    this.classes.set(skillID, cls);
  };

  create(skillID: number, owner: Owner): Script | undefined {
    const cls = this.classes.get(skillID);
    return cls && new cls(owner);
  }
}
