/*
 * Files buff effects by id and by buff, and answers for a buff either from the table or by asking
 * the unit that gives it.
 */
import type { Row } from "../../config/rows.ts";
import { buffEffect } from "../../config/tables/battle.ts";
import type { Unit } from "../unit/Unit.ts";
import { completeRow } from "./completeRow.ts";
import { EffectRegistry } from "./EffectRegistry.ts";

export type BuffEffectRow = Row<"buffEffect">;

class BuffEffectRegistry extends EffectRegistry<BuffEffectRow> {
  add(row: BuffEffectRow) {
    completeRow("buffEffect", buffEffect, row);
    this.file(row, row.buffID);
  }

  /** With a unit: the effects that the buff has when this unit gives it. */
  findByBuffID(buffID: number, unit?: Unit) {
    return unit ? unit.buff.getBuffEffects(buffID) : this.findByOwner(buffID);
  }

  cloneFor(buffID: number, id: number): BuffEffectRow | undefined {
    // The new owner is written on a copy, so the table's row keeps its buff; cells that are arrays
    // are still shared.
    const row = this.shallowCloneByID(id);
    return row && Object.assign(row, { buffID });
  }
}

export const BuffEffectConfig = new BuffEffectRegistry();
