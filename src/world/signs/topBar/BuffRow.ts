/*
 * Turns a unit's applied buffs into icons with stack counts and hands them to a list control.
 * show() may be called often: it boils the buffs down to a key and touches the list only when that
 * key differs from the last.
 */
import type { Unit } from "../../../battle/unit/Unit.ts";
import { DB } from "../../../config/DB.ts";
import type { List } from "../../../engine/controls/List.ts";
import { buffUIIconUI } from "../../../ui/resui/Interface/rezirevaro.ts";

const ICONS = "dynamic/datas/icon/buff/";
const NO_ICON = "attack_up";

interface Shown {
  readonly icon: string;
  readonly stack: number;
}

/**
 * Left out are buffs with no time remaining, those without a row in the table and those tagged
 * invisible.
 */
function shownBuffs(unit: Unit): Shown[] {
  const shown: Shown[] = [];
  for (const app of unit.buff.appliedBuffApps) {
    const buff = app.getBase();
    const row = buff.getRemaining() > 0 ? DB.BuffJson.get(buff.getBuffID()) : undefined;
    if (row && !row.tags.includes("invisible"))
      shown.push({ icon: row.buffIcon || NO_ICON, stack: buff.getStackNum() });
  }
  return shown;
}

/** The timed buffs of a fighter as a row of icons. */
export class BuffRow {
  /** What the row shows, to change it only when something has. */
  private key = "";

  constructor(
    private readonly list: List,
    scale = 0.5,
  ) {
    list.itemRender = buffUIIconUI;
    list.renderHandler = (cell: buffUIIconUI, index: number) => {
      const { icon, stack } = list.array![index] as Shown;
      cell.scale.set(scale);
      cell.img_buff.skin = `${ICONS}${icon}.png`;
      cell.lab_num.text = stack > 1 ? `${stack}` : "";
    };
    list.visible = false;
  }

  show(unit: Unit) {
    // An empty unit still goes on while a key is left, or the last icons would never be cleared.
    if (unit.buff.appliedBuffApps.size === 0 && !this.key) return;
    const buffs = shownBuffs(unit);
    // Two stacks of "a" and one of "b" give "a2,b1".
    const key = buffs.map(({ icon, stack }) => `${icon}${stack}`).join();
    if (key === this.key) return;
    this.key = key;
    this.list.array = buffs;
    this.list.visible = buffs.length > 0;
  }
}
