/*
 * Fills the head of an artifact panel: icon, coloured name, a worn label and up to five captioned
 * facts. `refreshView` first sets the state for no artifact, then `factsOf` overwrites name and
 * colour and returns the facts, which `tell` writes into the rows.
 */
import { GG } from "../../../../common/GameGlobal.ts";
import { Lang } from "../../../../config/DB.ts";
import { DBC } from "../../../../config/DBC.ts";
import type { Artifacts } from "../../../../model/artifacts/Artifacts.ts";
import { ArtifactsInfoTopUI } from "../../../../ui/resui/Interface/artifacts/tip.ts";
import "../../artifacts/screens.ts";
import { getArtifactOwnwerUID } from "../../artifacts/worn.ts";

/** What an artifact is; without one, just that there are artifacts. */
export class ArtifactsInfoTop extends ArtifactsInfoTopUI {
  refreshView(artifact?: Artifacts) {
    this.lab_equiped.visible = !!artifact && getArtifactOwnwerUID(artifact.uid) !== undefined;
    this.ringItem.visible = !!artifact;
    this.label_name.text = Lang("artifacts");
    this.label_name.color = GG.Setting.COLOR_WHITE;
    // This has to come after the defaults above, because `factsOf` sets the name and colour again
    // and would otherwise be overwritten.
    this.tell(artifact ? this.factsOf(artifact) : []);
  }

  private factsOf(artifact: Artifacts): string[][] {
    const { name, vocation, heroLevel, mainSkillID } = DBC.artifacts.need(artifact.cid);
    this.ringItem.setData(artifact);
    this.label_name.text = name;
    const quality = artifact.getLevelCfg()?.quality;
    // White also stands in when the level has no quality or the quality has no colour.
    this.label_name.color = (quality && DBC.quality.get(quality)?.fontColor) || GG.Setting.COLOR_WHITE;
    return [
      ["artifacts_year", artifact.level + Lang("level")],
      ...(vocation ? [["limit_artifacts", DBC.heroVocation.need(vocation).name]] : []),
      ["putOn_level", heroLevel + Lang("level")],
      ["cur_soul_star", artifact.star + Lang("star")],
      ["soul_type", Lang(mainSkillID.length > 0 ? "soul_active" : "soul_passive")],
    ];
  }

  private tell(facts: string[][]) {
    const rows = [
      [this.label_year, this.label_yearValue],
      [this.label_job, this.label_jobValue],
      [this.label_lv, this.label_lvValue],
      [this.lab_star, this.lab_starValue],
      [this.lab_type, this.lab_typeValue],
    ];
    // All five rows are written each time, so no text of an earlier artifact stays. Without a
    // vocation there are four facts: the level limit moves up to the second row and the fifth is
    // blanked.
    for (const [i, [caption, value]] of rows.entries()) {
      const fact = facts[i];
      caption.text = fact ? `${Lang(fact[0])}:` : "";
      value.text = fact?.[1] ?? "";
    }
  }
}
