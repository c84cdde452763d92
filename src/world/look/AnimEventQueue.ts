/** Something that has happened in an animation: one of its labels, or its "start", "stopped" and "complete". */
export interface AnimEvent {
  name: string;
  /** Of "launch", "hit" and "backswing" the id of the cast, 0 when it has had its backswing. Of the others the action. */
  intValue: number;
  /** Of "hit" the name of a collider. Of the component's own events the animation. */
  stringValue: string;
}

/** The events since the last update. Their records are used again. */
export class AnimEventQueue {
  readonly events: AnimEvent[] = [];
  private readonly spare: AnimEvent[] = [];

  add(name: string, intValue: number, stringValue: string) {
    const event = this.spare.pop() ?? { name, intValue, stringValue };
    event.name = name;
    event.intValue = intValue;
    event.stringValue = stringValue;
    this.events.push(event);
  }

  clear() {
    for (let event = this.events.pop(); event; event = this.events.pop()) this.spare.push(event);
  }
}
