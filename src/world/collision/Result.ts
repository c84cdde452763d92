import type { Body } from "./Body.ts";

/** What a test found out, for callers that want more than yes or no. One can be reused for any number of tests. */
export class Result {
  collision = false;
  /** The two bodies of the test: its source and its target. */
  a?: Body = undefined;
  b?: Body = undefined;
  /** The source lies wholly inside the target. */
  a_in_b = false;
  b_in_a = false;
  /** Depth of the smallest overlap, absent when the test ended before it found one. */
  overlap?: number = 0;
  /** Direction of that overlap, from the source towards the target. */
  overlap_x = 0;
  overlap_y = 0;
}
