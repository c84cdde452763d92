export interface HeapItem {
  /** Its place in the heap that holds it. */
  heapIndex: number;
}

/** Hands out the element with the lowest score first. */
export class BinaryHeap<T extends HeapItem> {
  readonly datas: T[] = [];

  constructor(readonly scoreFunc: (item: T) => number) {}

  get size(): number {
    return this.datas.length;
  }

  reset() {
    this.datas.length = 0;
  }

  push(value: T) {
    this.datas.push(value);
    this.sinkDown(this.datas.length - 1);
  }

  pop(): T | undefined {
    const { datas } = this;
    const top = datas[0];
    const last = datas.pop();
    if (last && datas.length > 0) {
      datas[0] = last;
      this.bubbleUp(0);
    }
    return top;
  }

  /** The value's score has fallen. */
  rescore(value: T) {
    this.sinkDown(value.heapIndex);
  }

  remove(value: T) {
    const { datas } = this;
    const index = value.heapIndex;
    const last = datas.pop()!;
    if (last === value) return;
    datas[index] = last;
    if (this.scoreFunc(last) < this.scoreFunc(value)) this.sinkDown(index);
    else this.bubbleUp(index);
  }

  /** Moves an element towards the root as far as its score allows. */
  private sinkDown(index: number) {
    const { datas, scoreFunc } = this;
    const item = datas[index];
    const score = scoreFunc(item);
    let at = index;
    while (at > 0) {
      const parentIndex = ((at + 1) >> 1) - 1;
      const parent = datas[parentIndex];
      if (score >= scoreFunc(parent)) break;
      datas[at] = parent;
      parent.heapIndex = at;
      at = parentIndex;
    }
    datas[at] = item;
    item.heapIndex = at;
  }

  /** Moves an element towards the leaves as far as its score demands. */
  private bubbleUp(index: number) {
    const { datas, scoreFunc } = this;
    const { length } = datas;
    const item = datas[index];
    const score = scoreFunc(item);
    let at = index;
    while (true) {
      const first = 2 * at + 1;
      if (first >= length) break;
      const second = first + 1;
      const least = second < length && scoreFunc(datas[first]) >= scoreFunc(datas[second]) ? second : first;
      const child = datas[least];
      if (scoreFunc(child) >= score) break;
      datas[at] = child;
      child.heapIndex = at;
      at = least;
    }
    datas[at] = item;
    item.heapIndex = at;
  }
}
