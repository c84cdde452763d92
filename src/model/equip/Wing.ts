/** What a wing has beside its item fields. */
export class Wing {
  /** Refining progress: 10000 is all there is, and lets the wing be composed into the next one. */
  refineValue = 0;

  clone(): Wing {
    return Object.assign(new Wing(), this);
  }
}
