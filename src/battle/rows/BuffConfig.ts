/*
 * Keeps buff rows by id, each given a mask of its tags when it is set; the bits are counted apart
 * from those of skills.
 */
import type { Row } from "../../config/rows.ts";
import { buff } from "../../config/tables/battle.ts";
import { completeRow } from "./completeRow.ts";
import { TagSpace } from "./TagSpace.ts";

export type BuffRow = Row<"buff"> & {
  /** Mask of its tags. */
  tagValue: number;
};

/** The buffs by id, and their tags. */
class BuffRegistry extends TagSpace {
  private readonly rows = new Map<number, BuffRow>();

  set(id: number, row: Row<"buff">) {
    completeRow("buff", buff, row);
    this.rows.set(id, Object.assign(row, { tagValue: this.regTags(row.tags) }));
  }

  findByID(id: number): BuffRow | undefined {
    return this.rows.get(id);
  }

  override clear() {
    // Both go together: a kept row's mask would stand for other tags once the bits are given out
    // anew.
    super.clear();
    this.rows.clear();
  }
}

export const BuffConfig = new BuffRegistry();
