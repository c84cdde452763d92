/**
 * Plain data: a cid and a count, both 0 at first.
 */
export class ClassWingGemSpec {
  cid = 0;
  count = 0;
}
