/** Kinds of values in the player's state. */
export enum FieldType {
  Number = 0,
  String = 1,
  Boolean = 2,
  Array = 3,
  /** An object with any keys. */
  Map = 4,
  /** An object that is to become an instance of a class. */
  Class = 5,
}
