/*
 * Shows a found artifact with its name, base attributes and skill texts, and closes on a tap
 * outside the main picture. The parameters carry an id and perhaps the artifact itself; without
 * one, a bare artifact is built from the id so that the rest can treat both alike. The drop info
 * panel is switched off when the view is ready and on again when it is removed, so the two events
 * have to stay paired.
 */
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { ArtifactsSoulGetUI } from "../../../ui/resui/Interface/artifacts.ts";
import { MomentCtrl } from "../../rewards/MomentCtrl.ts";
import { ArtifactsMgr } from "./ArtifactsMgr.ts";

export class ArtifactsSoulGetView extends ArtifactsSoulGetUI {}

/** Presents an artifact that the player has found. Opened with its id, and itself if it is there. */
@BaseUiCtrl.bindView(ArtifactsSoulGetView, UI.UICtrlEnum.ArtifactsSoulGetCtrl)
export class ArtifactsSoulGetCtrl extends MomentCtrl<ArtifactsSoulGetView, "ArtifactsSoulGetCtrl"> {
  constructor() {
    super("artifacts/ArtifactsSoulGet", true);
  }

  override create() {
    super.create();
    const view = this.view!;
    // A tap on a child of img_main counts as inside, because contains looks at the actual target.
    view.on("click", ({ target }: Touch) => !view.img_main.contains(target) && this.leave());
  }

  override onViewReady() {
    super.onViewReady();
    E.event(Rezirevaro.Evt.UPDATE_SHOW_DROP_INFO_PANEL, this, [false]);
    const view = this.view!;
    view.chuxian.play();
    const [cid, found] = this.params ?? [];
    // A given artifact wins, and its own cid is used from here on.
    const artifact: Artifacts = found ?? Object.assign(new Artifacts(), { cid });
    const row = DBC.artifacts.get(artifact.cid);
    if (!row) return;
    view.ringItem.setData(artifact);
    view.lab_name.text = row.name;
    for (const [i, { type, mod, value }] of artifact.getBaseAtt().entries()) {
      // Labels count from 1: the first attribute goes to lab_attr1. Attributes beyond the last
      // label are left out.
      const label = view.node<Label>(`lab_attr${i + 1}`);
      if (label) label.text = AttributeMgr.getAttrData(type, mod, value).value;
    }
    // The skill texts depend on a hero, so one is looked up by the artifact's vocation.
    const heroUid = ArtifactsMgr.getHeroUIDByArtifactsVoc(row.vocation);
    view.html_rich.innerHTML = row.skill
      .map((skill) => ArtifactsMgr.getSkillDesc(skill, artifact.star, 0, heroUid) ?? "")
      .join("");
  }

  override onViewRemove() {
    super.onViewRemove();
    E.event(Rezirevaro.Evt.UPDATE_SHOW_DROP_INFO_PANEL, this, [true]);
  }
}
