/*
 * Registers the panel builder for artifacts and holds the helpers that build its parts. The
 * builder puts name and facts at the top, then level attributes, star attributes, skill texts and
 * recommended artifacts in the middle, and the buttons below. A helper with nothing to show
 * returns undefined in place of a block. The preview flags add the values of a later level or
 * star, while `isCompare` with `worn` adds arrows; both pass through `attributes` to the same
 * block.
 */
import { Artifact } from "../../../common/names/Artifact.ts";
import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { StatSpec } from "../../../config/schema.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { heroOf } from "../../heroes/heroes.ts";
import { ArtifactsMgr } from "../artifacts/ArtifactsMgr.ts";
import { beginChoice } from "./artifactActions.ts";
import { ArtifactsInfoTop } from "./blocks/ArtifactsInfoTop.ts";
import { ArtifactsRecommend } from "./blocks/ArtifactsRecommend.ts";
import { AttributeTip, compareSpecs } from "./blocks/AttributeTip.ts";
import type { PanelTitle } from "./blocks/TipTitleView.ts";
import { titled } from "./blocks/TipTitleView.ts";
import { TipDesc } from "./blocks/texts.ts";
import type { Panel, PanelButton } from "./panel.ts";
import { builders } from "./panel.ts";

const { Evt } = Artifact;
const { TipBtnsEm } = UI;

/** From here on the next star needs artifacts as material, and a screen to choose them. */
const STARS_TO_RISE = 3;

/** What the screens that raise levels and stars leave out, since they are open already. */
enum Hidden {
  None = 0,
  LevelUp = 1,
  StarUp = 2,
}

function attributes(
  title: string,
  specs: readonly StatSpec[],
  next?: readonly StatSpec[],
  marks?: readonly number[],
): AttributeTip | undefined {
  if (specs.length === 0) return undefined;
  const block = new AttributeTip();
  block.showLabel(Lang(title), specs, next, marks);
  return block;
}

/** What its skills do, and what they would do with more stars. */
export function skillTexts({ cid, star }: Artifacts, nextStar = 0): string[] {
  const { skill, vocation } = DBC.artifacts.need(cid);
  const heroUid = ArtifactsMgr.getHeroUIDByArtifactsVoc(vocation);
  // A skill without a description adds nothing, because the empty array is flattened away. With
  // `nextStar` 0 the texts are asked for without a later star.
  return skill.flatMap((id) => ArtifactsMgr.getSkillDesc(id, star, nextStar, heroUid) || []);
}

function skills(artifact: Artifacts, nextStar: number): TipDesc | undefined {
  const text = skillTexts(artifact, nextStar).join("");
  if (!text) return undefined;
  const block = new TipDesc();
  block.refreshView(Lang("skill_effect"), text);
  return block;
}

function recommended(artifact: Artifacts): ArtifactsRecommend | undefined {
  const rows = ArtifactsMgr.getRecommendList(artifact);
  if (rows.length === 0) return undefined;
  const block = new ArtifactsRecommend();
  block.setData(rows);
  return block;
}

function buttonsOf(artifact: Artifacts, kind: UI.TipBtnsEm | undefined, hidden: Hidden): PanelButton[] | undefined {
  const button = (name: string, evt: string, isShowRed = false): PanelButton => ({ name, evt, artifact, isShowRed });
  // Without a kind the panel is only for reading and gets no button list at all. Bag and warehouse
  // get one button each; any other kind is treated as an artifact that is worn.
  if (kind === undefined) return undefined;
  if (kind === TipBtnsEm.Bag) return [button("put_in", Evt.PUT_IN_WAREHOST)];
  if (kind === TipBtnsEm.WareHost) return [button("put_out", Evt.PUT_OUT_WAREHOST)];
  const hero = heroOf(ArtifactsMgr.getArtifactOwnwerUID(artifact.uid) ?? 0);
  const slot = hero && ArtifactsMgr.getArtifactsSlot(hero.uid, artifact.uid);
  // Without an owner or a slot this is false, so the replace button stays but has no red mark.
  const canReplace = !!slot && ArtifactsMgr.canReplaceOrAbsorb(hero, slot);
  const buttons = [button("off", Evt.PUTOFF), button("replace", Evt.INSTEAD, canReplace)];
  // With 3 stars and nothing hidden the buttons are off, replace, star_up and strength. With 1
  // star star_up is missing, and with none strength is missing too.
  if (artifact.star >= STARS_TO_RISE && hidden !== Hidden.StarUp)
    buttons.push(button("star_up", Evt.OPEN_STARUP_VIEW, ArtifactsMgr.canAddStar(artifact)));
  if (artifact.star > 0 && hidden !== Hidden.LevelUp)
    buttons.push(button("strength", Evt.OPEN_LEVELUP_VIEW, artifact.canLevelup(1)[0]));
  return buttons;
}

builders[TipEm.ArtifactsTip] = (
  artifact: Artifacts,
  kind?: UI.TipBtnsEm,
  title?: PanelTitle,
  hidden = Hidden.None,
  isStarPreview = false,
  isLevelPreview = false,
  levels = 0,
  isCompare = false,
  worn?: Artifacts,
): Panel[] => {
  // Outside a comparison there are no marks. In one where nothing is worn, each value is compared
  // with 0, so a value of 40 is marked as better.
  const marks = (specs: readonly StatSpec[], others: readonly StatSpec[] | undefined) =>
    isCompare ? compareSpecs(specs, others) : undefined;
  beginChoice(artifact);
  const head = new ArtifactsInfoTop();
  head.refreshView(artifact);
  // There is none beyond the last level.
  const nextLevel = isLevelPreview ? artifact.getLevelCfg(levels)?.att : undefined;
  const [base, ofStars] = [artifact.getBaseAtt(), artifact.getStarAtt()];
  const level = attributes("level_attr", base, nextLevel, marks(base, worn?.getBaseAtt()));
  // An artifact without stars gets no arrows on its star attributes, even in a comparison.
  const starMarks = artifact.star > 0 ? marks(ofStars, worn?.getStarAtt()) : undefined;
  const star = attributes("star_attr", ofStars, isStarPreview ? artifact.getStarAtt(1) : undefined, starMarks);
  return [
    {
      title: titled(title),
      top: [head],
      mid: [level, star, skills(artifact, isStarPreview ? artifact.star + 1 : 0), recommended(artifact)],
      midScrollValue: isStarPreview ? level?.height : 0,
      btns: buttonsOf(artifact, kind, hidden),
    },
  ];
};
