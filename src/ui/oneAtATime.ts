/**
 * While a method waits for an answer, calling it again does nothing: a second press neither costs twice nor is refused.
 *
 *     @oneAtATime
 *     private async levelUp() { … }
 */
export function oneAtATime<M extends (...args: any[]) => Promise<unknown>>(
  _owner: object,
  _name: string,
  method: TypedPropertyDescriptor<M>,
) {
  const work = method.value!;
  const busy = new WeakSet<object>();
  method.value = async function (this: object, ...args: unknown[]) {
    if (busy.has(this)) return;
    busy.add(this);
    try {
      await work.apply(this, args);
    } finally {
      busy.delete(this);
    }
  } as M;
}
