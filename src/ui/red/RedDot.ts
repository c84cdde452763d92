/** What shows a dot's state. */
export interface DotView {
  visible: boolean;
}

/** A place in the tree of red dots. Its state is held whether or not anything shows it. */
export class RedDot {
  private readonly below: RedDot[] = [];
  private readonly views = new Set<DotView>();
  private on = false;

  constructor(private readonly above?: RedDot) {
    above?.below.push(this);
  }

  get visible(): boolean {
    return this.on;
  }
  /** Those above follow. */
  set visible(visible: boolean) {
    this.on = visible;
    for (const view of this.views) view.visible = visible;
    if (this.above) this.above.visible = this.above.below.some((dot) => dot.on);
  }

  show(view: DotView) {
    this.views.add(view);
    view.visible = this.on;
  }
  forget(view: DotView) {
    this.views.delete(view);
  }
}
