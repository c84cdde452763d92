/*
 * Reads attributes from numbered columns of table rows, either as raw numbers for calculation or
 * as name and value texts for display. Both readers go up through the numbers and stop at the
 * first empty type, so a gap hides whatever follows it. The texts get their name and number format
 * from the attribute type table.
 */
import { assert } from "../common/assert.ts";
import { isNum } from "../common/StringUtil.ts";
import { DB } from "../config/DB.ts";

export interface StatSpec {
  type: number;
  mod: number;
  value: number;
}

/** An attribute as it is shown. */
export interface AttributeText {
  name: string;
  value: string;
}

type AnyRow = Readonly<Record<string, any>> | null | undefined;

const SPEC_MAX = 100;
const ATTRIBUTES_MAX = 9;
/** `valueType` of amounts that are shares of 10000. */
const PERCENT = 2;

/** Turns attributes of table rows into texts. */
export class AttributeMgr {
  /**
   * A missing row or a type of 0 gives undefined, which ends the series in `parseStatSpecs`. A
   * type that is set but incomplete fails the assertion.
   */
  static parseStatSpec(row: AnyRow, typeKey: string, modKey: string, valueKey: string): StatSpec | undefined {
    const type = row?.[typeKey];
    if (!type) return undefined;
    const spec = { type, mod: row[modKey], value: row[valueKey] };
    assert(isNum(spec.type) && isNum(spec.mod) && isNum(spec.value), `${typeKey} is no attribute`);
    return spec;
  }

  /** The attributes of the columns `<prefix>Type<n>`, from `first` on to the first gap. */
  static parseStatSpecs(row: AnyRow, prefix: string, first = 1): StatSpec[] {
    const specs: StatSpec[] = [];
    for (let n = first; n < first + SPEC_MAX; n++) {
      const spec = AttributeMgr.parseStatSpec(row, `${prefix}Type${n}`, `${prefix}Mod${n}`, `${prefix}Value${n}`);
      if (!spec) break;
      specs.push(spec);
    }
    return specs;
  }

  static getAttrDataByConfig(row: AnyRow): AttributeText[] {
    const texts: AttributeText[] = [];
    for (let n = 1; n <= ATTRIBUTES_MAX; n++) {
      const type = row?.[`attType${n}`];
      // Unlike `parseStatSpec`, a type that is no number ends the list quietly.
      if (!isNum(type) || type === 0) break;
      texts.push(AttributeMgr.getAttrData(type, row![`attMod${n}`], row![`attValue${n}`]));
    }
    return texts;
  }

  static getAttrData(type: number, mod: number, value: number): AttributeText {
    let text: AttributeText = { name: "", value: "" };
    DB.AttributeTypeJson.foreach((row) => {
      // Type and mod must both match. Without a match the texts stay empty, yet the entry keeps
      // its place in the list.
      if (row.attType !== type || row.attMod !== mod) return true;
      text = { name: row.name, value: AttributeMgr.getAttrValue(value, row.valueType) };
      return false;
    });
    return text;
  }

  static getAttrValue(value: number, valueType: number): string {
    // A share of 250 becomes "2.5%".
    return valueType === PERCENT ? `${value / 100}%` : String(value);
  }
}
