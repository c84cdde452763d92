import { random } from "../../common/random.ts";
import { DB } from "../../config/DB.ts";
import { LegacyType } from "../../model/chapters/storyTypes.ts";

/** The legacies that a chapter has still to give. An id may be there more than once. */
export class ValuePool {
  private values: number[];
  private lastDraw: number[] = [];
  /** Already given. They come again only when little else is left. */
  private readonly given: number[] = [];

  /** @param held legacies of each hero; what the team shares counts once */
  constructor(values: readonly number[], held: Iterable<readonly number[]>) {
    let shared: number[] = [];
    for (const ids of held) {
      const ofTeam = ids.filter((id) => DB.LegacyJson.get(id)?.type === LegacyType.All);
      this.given.push(...ids.filter((id) => DB.LegacyJson.get(id)?.type === LegacyType.Single));
      if (shared.length === 0) shared = ofTeam;
    }
    const gone = [...shared, ...this.given];
    this.values = values.filter((id) => {
      const at = gone.indexOf(id);
      if (at >= 0) gone.splice(at, 1);
      return at < 0;
    });
  }

  get size(): number {
    return this.values.length;
  }

  shuffle(): this {
    const { values } = this;
    for (let i = values.length - 1; i > 0; i--) {
      const other = Math.floor(random() * (i + 1));
      [values[i], values[other]] = [values[other], values[i]];
    }
    return this;
  }

  /** Different ones if there are enough, else what there is. */
  draw(count: number): number[] {
    const distinct = [...new Set(this.values)];
    const fresh = distinct.filter((id) => !this.given.includes(id));
    const candidates = fresh.length >= count ? fresh : distinct.length >= count ? distinct : this.values;
    this.lastDraw = candidates.slice(-count);
    for (const id of this.lastDraw) this.values.splice(this.values.indexOf(id), 1);
    return [...this.lastDraw];
  }

  /** Takes one of the last draw; the others go back. */
  select(id: number): number {
    const at = this.lastDraw.indexOf(id);
    if (at >= 0) this.lastDraw.splice(at, 1);
    this.putBack();
    this.given.push(id);
    return id;
  }

  autoSelect(): number | undefined {
    const { lastDraw } = this;
    return lastDraw.length > 0 ? this.select(lastDraw[Math.floor(random() * lastDraw.length)]) : undefined;
  }

  /** Nobody has chosen. */
  putBack() {
    this.values.push(...this.lastDraw);
    this.lastDraw = [];
  }
}
