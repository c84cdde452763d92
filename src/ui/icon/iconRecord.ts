/*
 * Turns a kind of thing and its id into what a cell draws. The kind picks a finder, which reads
 * the row of that id from its config table and builds a record with a whole icon address, together
 * with the address of a frame. Only items that aren't gems bring a glow. A kind without a finder,
 * or an id without a row, gives undefined.
 */
import { UI } from "../../common/names/UI.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { DB } from "../../config/DB.ts";
import { SkillType } from "../../model/hero/SkillType.ts";
import { ItemType } from "../../model/item/ItemType.ts";

const { Em, PathEm } = UI.Icon;

/** What a cell shows: a whole address and a name. A `type` above 0 replaces the cell's kind. */
export interface IconRecord {
  icon?: string;
  name?: string;
  type?: number;
  [column: string]: unknown;
}

interface Found {
  record: IconRecord;
  /** Address of the frame. */
  frame?: string;
  /** Quality whose glow lies around the cell. */
  glow?: number;
}

/**
 * Quality 0 or none is drawn as 1.
 */
const itemFrame = (quality: number) => ResourceMgr.getQualityBg(UI.QualityBgEm.Item, quality || 1);
const iconOf = (folder: string, name: string) => (name ? ResourceMgr.getIconUrl(folder, name) : "");

const skillFrame = (type: number) => {
  if (type === SkillType.Ultimate || type === SkillType.Resonance) return "res/common2/kuang_skill4.png";
  return type >= SkillType.General && type <= SkillType.Active2
    ? "res/common2/kuang_skill2.png"
    : "res/common2/kuang_skill1.png";
};

function item(id: number, isGem: boolean): Found | undefined {
  const row = DB.ItemJson.get(id);
  if (!row) {
    console.error(`注意：：道具表没有id为${id}的`);
    return undefined;
  }
  // The address comes after the spread, or the row's bare icon name would overwrite it.
  const record: IconRecord = { ...row, icon: iconOf(PathEm.Item, row.icon) };
  if (isGem) {
    // Takes the place of the row's own type, which is an item type and would otherwise be read as
    // a kind of cell; 0 leaves the cell's kind as it is.
    record.type = 0;
    return { record, frame: itemFrame(row.quality) };
  }
  // An id asked for as Em.Item still becomes Em.Equip if its row is equipment.
  record.type = row.type === ItemType.Equip ? Em.Equip : Em.Item;
  return { record, frame: itemFrame(row.quality), glow: row.quality };
}

const finders: Record<number, (id: number, params: any) => Found | undefined> = {
  [Em.Item]: (id) => item(id, false),
  [Em.Equip]: (id) => item(id, false),
  [Em.Gem]: (id) => item(id, true),
  [Em.WingGem]: (id) => item(id, true),
  [Em.Hero](id, params) {
    const row = DB.HeroVocationJson.get(id);
    // With the icon "a", params [2] give "a_2"; no params, or a 0, leave "a".
    const sex = params?.[0];
    return (
      row && {
        record: { ...row, type: 0, icon: iconOf(PathEm.Head, sex ? `${row.icon}_${sex}` : row.icon) },
        frame: "res/common/bg_hero.png",
      }
    );
  },
  [Em.Skill](id) {
    const row = DB.SkillJson.get(id);
    const look = DB.SkillClientJson.get(id);
    // Name and icon come from the client table, the frame from the other, so a skill needs a row
    // in both.
    if (!row || !look) return undefined;
    return {
      record: { ...row, type: 0, name: look.name, icon: iconOf(PathEm.Skill, look.icon) },
      frame: skillFrame(row.skillType),
    };
  },
  [Em.Monster](id) {
    const row = DB.MonsterJson.get(id);
    return row && { record: { icon: iconOf(PathEm.Head, row.bossIcon) }, frame: itemFrame(1) };
  },
  [Em.Decrate](id) {
    const row = DB.HomeDecrateJson.get(id);
    return (
      row && {
        record: { id, name: row.name, icon: ResourceMgr.RES_CATTIERROOM_PATH + row.activeIcon },
        frame: itemFrame(1),
      }
    );
  },
  [Em.Artifact](id) {
    const row = DB.ArtifactsJson.get(id);
    return (
      row && {
        record: { name: row.name, icon: iconOf(PathEm.Artifacts, row.icon) },
        frame: ResourceMgr.getQualityBg(UI.QualityBgEm.Artifacts, 1),
      }
    );
  },
};

/** Looks a thing up by its kind and id. */
export const iconRecord = (type: number, id: number, params?: any): Found | undefined => finders[type]?.(id, params);
