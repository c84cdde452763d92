import { LocalStorageKey } from "../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../common/LocalStorageMgr.ts";
import { Skill } from "../../common/names/Skill.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import type { View } from "../../engine/controls/View.ts";
import { tween } from "../../engine/Tween.ts";
import { SkillNoticeAreaUI } from "../../ui/resui/Interface/combat.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import { Facing } from "../Consts.ts";
import type { World } from "../World.ts";
import { WorldLayerType } from "../WorldType.ts";
import { holdForGuide } from "./holdForGuide.ts";

/** The skill whose first warning teaches how to dodge, and the step of the guide that does it. */
const TEACHER = 140;
const DODGE_GUIDE = 20501;

const FADED = 0.2;

const { AreaNotice, FloorNotice } = Skill.SkillNoticeType;

/** Red areas that flash where a skill is going to strike, so that players can get out of the way. */
export class SkillAreaNoticeMgr {
  constructor(private readonly world: World) {}

  /** Nothing for a skill without a warning. */
  showNormalSkillNotice(caster: MovingActor, skillID: number) {
    const row = DB.SkillClientJson.get(skillID);
    if (!row?.noticeOffset.length || !row.noticeSize.length || row.noticeFlushTimes <= 0) return;
    if (row.noticeType !== AreaNotice && row.noticeType !== FloorNotice) return;
    const [offsetX, offsetY] = row.noticeOffset;
    const [width, height] = row.noticeSize;
    const ground = row.noticeType === FloorNotice ? caster.platform?.y : undefined;
    const view = new SkillNoticeAreaUI();
    view.size(width, height);
    view.pos(
      caster.facing === Facing.Right ? caster.x + offsetX : caster.x - offsetX - width,
      ground ?? caster.y + offsetY,
    );
    this.world.getRoot(WorldLayerType.TopSFX).addChild(view);
    this.flash(view, row, row.noticeFlushTimes);
  }

  private flash(view: View, row: Row<"skillClient">, left: number) {
    if (left === 0) {
      view.destroy();
      return;
    }
    if (left === 1 && row.id === TEACHER) this.teachDodging();
    view.alpha = 1;
    const done = () => this.flash(view, row, left - 1);
    tween(view, { alpha: FADED }, row.noticeTime / row.noticeFlushTimes, { done });
  }

  /** Once for each player: everything stands still until he has seen how. */
  private teachDodging() {
    const storage = LocalStorageMgr.inst;
    if (storage.getItem(LocalStorageKey.DodgeSkillGuideCount)) return;
    storage.setItem(LocalStorageKey.DodgeSkillGuideCount, "1");
    holdForGuide(this.world, DODGE_GUIDE);
  }
}
