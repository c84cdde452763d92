/** Ways to improve a piece of equipment. */
export enum AddType {
  equipLevelup = 1,
  equipAddStar = 2,
}
