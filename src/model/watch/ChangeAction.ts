/** What happened at the path of a change. */
export enum ChangeAction {
  Set = 0,
  Del = 1,
  ArrayPush = 2,
  ArrayPop = 3,
  ArrayShift = 4,
  ArrayUnShift = 5,
  ArraySplice = 6,
}
