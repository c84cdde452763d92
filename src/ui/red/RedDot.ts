/** What shows a dot's state. */
interface DotView {
  visible: boolean;
}

/** A place in the tree of red dots. Its state is held whether or not anything shows it. */
export class RedDot {
  parent?: RedDot;
  readonly children: RedDot[] = [];
  view?: DotView;
  private on = false;

  constructor(readonly em: number) {}

  get visible(): boolean {
    return this.on;
  }
  set visible(visible: boolean) {
    this.on = visible;
    if (this.view) this.view.visible = visible;
  }

  /** Takes a dot under this one, away from where it hung before. */
  addChild(child: RedDot) {
    if (child.parent === this) return;
    child.parent?.children.splice(child.parent.children.indexOf(child), 1);
    child.parent = this;
    this.children.push(child);
  }
}
