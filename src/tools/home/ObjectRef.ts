/*
 * Wraps a room, an item or nothing in one immutable value, so that selection and dragging can
 * treat them alike. The private constructor leaves creation to the makers and clone, which keep
 * the kind and the object in step; the casts in the getters rely on that. It refers to the object
 * without owning it.
 */
import type { Rect } from "../../world/Rect.ts";
import type { EditableItem } from "./EditableItem.ts";
import type { EditableRoom } from "./EditableRoom.ts";

enum RefType {
  None = 0,
  Room = 1,
  Item = 2,
}

/** Names one thing in the cabin, or nothing. */
export class ObjectRef {
  private constructor(
    readonly type: RefType,
    readonly data?: EditableRoom | EditableItem,
  ) {}

  static makeNone = () => new ObjectRef(RefType.None);
  static makeRoom = (room: EditableRoom) => new ObjectRef(RefType.Room, room);
  static makeItem = (item: EditableItem) => new ObjectRef(RefType.Item, item);

  get room(): EditableRoom | undefined {
    return this.type === RefType.Room ? (this.data as EditableRoom) : undefined;
  }
  get item(): EditableItem | undefined {
    return this.type === RefType.Item ? (this.data as EditableItem) : undefined;
  }
  get isNone(): boolean {
    return this.type === RefType.None;
  }
  get viewRect(): Rect | undefined {
    return this.data?.viewRect;
  }
  clone(): ObjectRef {
    // A new reference to the same object, not a copy of the room or item.
    return new ObjectRef(this.type, this.data);
  }
  equals(other: ObjectRef): boolean {
    // Compares objects by identity, so two rooms with the same id differ, while two empty
    // references are equal.
    return this.type === other.type && this.data === other.data;
  }
}
