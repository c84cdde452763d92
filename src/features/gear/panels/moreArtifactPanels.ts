/*
 * Builds the panels for an artifact's skill, for the sources of artifacts and for a weapon part.
 * Each builder returns a list with one panel: a head on top, filled through refreshView before it
 * is handed over, and blocks of text or stats in the middle. The panels have no button column.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { ArtifactParts } from "../../../model/artifacts/ArtifactParts.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import type { IconView } from "../../../ui/icon/IconView.ts";
import {
  ArtifactsGainWayUI,
  ArtifactsPartInfoTopUI,
  SkillInfoTopUI,
} from "../../../ui/resui/Interface/artifacts/tip.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { skillTexts } from "./artifactPanel.ts";
import { ArtifactsInfoTop } from "./blocks/ArtifactsInfoTop.ts";
import { AttributeTip } from "./blocks/AttributeTip.ts";
import { quiet } from "./blocks/ItemInfoTopView.ts";
import { TipDesc } from "./blocks/texts.ts";
import type { Panel } from "./panel.ts";
import { builders } from "./panel.ts";

const { Em } = UI.Icon;

/**
 * The title is a key of the language table, but the markup is shown as given, so callers translate
 * it themselves.
 */
function describe(title: string, markup: string): TipDesc {
  const block = new TipDesc();
  block.refreshView(Lang(title), markup);
  return block;
}

// ---- its skill

class SkillInfoTop extends SkillInfoTopUI {
  refreshView({ cid, star }: Artifacts) {
    // An artifact's row may list several skills; the head shows the first. The star serves as the
    // skill's level, so star 3 ends the name with ".LV3".
    const [id] = DBC.artifacts.need(cid).skill;
    const skill = DBC.skill.get(id);
    // Without a skill row both labels are emptied and the icon gets no data, but the rest of the
    // head still stands.
    this.label_name.innerHTML = skill ? `${DBC.skillClient.need(id).name}.LV${star}` : "";
    this.label_type.innerHTML = skill
      ? `${Lang("skill_type")}: ${Lang(skill.isPassive ? "skill_passive" : "skill_active")}`
      : "";
    if (skill) this.skillIcon.control.setData(Em.Skill, id);
    quiet(this.skillIcon.control);
  }
}

builders[TipEm.ArtifactsSkillTip] = (artifact: Artifacts): Panel[] => {
  const head = new SkillInfoTop();
  head.refreshView(artifact);
  // The skill's texts become one block, with a line break between them.
  return [{ top: [head], mid: [describe("skill_effect", skillTexts(artifact).join("<br/>"))] }];
};

// ---- where artifacts come from

const WAYS = [1, 2, 3];

/**
 * The numbers in WAYS tie an icon to its caption: way 2 uses the child iconView2 and the key
 * artifacts_gainway2. A further number needs both a child in the scene and a text.
 */
class ArtifactsGainWay extends ArtifactsGainWayUI {
  constructor() {
    super();
    this.label_name.text = Lang("getWay");
    for (const way of WAYS) {
      const icon = this.childByName<IconView>(`iconView${way}`)!;
      // The icon's own tip is turned off because a click here raises the "unOpen" notice instead.
      icon.control.isShowTip = false;
      icon.control.setName(Lang(`artifacts_gainway${way}`));
      icon.on("click", () => E.event(Evt.TIP_NOTICE, this, [Lang("unOpen")]));
    }
  }
}

builders[TipEm.ArtifactsGainTip] = (): Panel[] => {
  const head = new ArtifactsInfoTop();
  // Called without an artifact, since this panel is about artifacts in general.
  head.refreshView();
  const ways = WAYS.map((way) => Lang(`artifacts_gainway${way}`)).join("<br/>");
  const introduction = describe("artifacts_introduce", Lang("artifacts_desc"));
  return [{ top: [head], mid: [introduction, describe("getWay", ways), new ArtifactsGainWay()] }];
};

// ---- a part of a hero's weapon

class ArtifactsPartInfoTop extends ArtifactsPartInfoTopUI {
  refreshView({ cid, level, star }: ArtifactParts) {
    quiet(this.icon.control);
    // A cid without a row gives an empty name instead of an error.
    this.rich_name.innerHTML = DBC.artifactsParts.get(cid)?.name ?? "";
    this.rich_level.innerHTML = level + Lang("level");
    this.rich_desc.innerHTML = star + Lang("star");
  }
}

builders[TipEm.ArtifactsPartTip] = (part: ArtifactParts): Panel[] => {
  const head = new ArtifactsPartInfoTop();
  head.refreshView(part);
  const attributes = new AttributeTip();
  attributes.showLabel(Lang("base_attr"), part.getBaseAtt());
  return [{ top: [head], mid: [attributes] }];
};
