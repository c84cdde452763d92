import { E } from "./E.ts";
import type { Listener } from "./Payloads.ts";

/** What an owner hears on the bus, so that all of it ends at once. */
export class Listening<Owner extends object> {
  private heard: [key: string, listen: unknown][] = [];

  constructor(private readonly owner: Owner) {}

  on<K extends string>(key: K, listen: Listener<K, Owner>): this {
    this.heard.push([key, listen]);
    E.on(key, this.owner, listen);
    return this;
  }

  end() {
    for (const [key, listen] of this.heard) E.off(key, this.owner, listen);
    this.heard = [];
  }
}
