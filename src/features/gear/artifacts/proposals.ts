import { DBC } from "../../../config/DBC.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { heroOf } from "../../heroes/heroes.ts";
import { getAnyHeroIsFullArtifact, getCanReplaceHeroUidAndSlotForAnyHero, isBetterSameTypeArtifact } from "./advice.ts";
import { compareBy, SortType } from "./order.ts";
import { getArtifactsBag } from "./stock.ts";

/** An artifact that a hero could put on right now. */
export interface ArtifactProposal {
  artifact: Artifacts;
  artifactSlot: number;
  /** Whose free slot it would fill. */
  putOnHeroUid?: number;
  /** Whose weaker artifact it would replace. */
  replaceHeroUid?: number;
}

/** What beats something that fights at this moment comes first, then a free slot, then anything else that it beats. */
export function canPutonOrReplaceArtifact(artifact: Artifacts, isAllHero = true): ArtifactProposal | undefined {
  const full = getAnyHeroIsFullArtifact(isAllHero, artifact.getCfg()!.vocation);
  let beaten = isBetterSameTypeArtifact(artifact.uid);
  if (!beaten[0] && full[0]) beaten = getCanReplaceHeroUidAndSlotForAnyHero(artifact, isAllHero);
  const [, heroUid, artifactSlot] = beaten[0] ? beaten : full;
  if (!heroUid || !artifactSlot || !artifact.canEquipOnHeroSlot(heroOf(heroUid)!, artifactSlot)[0]) return undefined;
  return { artifact, artifactSlot, [beaten[0] ? "replaceHeroUid" : "putOnHeroUid"]: heroUid };
}

/** The best first. Types of which the player has declined one are left out. */
export function getQuickPutOnArtifacts(declined: readonly number[] = []): ArtifactProposal[] {
  const types = declined.map((cid) => DBC.artifacts.get(cid)?.Type);
  return getArtifactsBag()
    .filter((artifact) => !types.includes(artifact.getCfg()!.Type))
    .sort((a, b) => compareBy([SortType.equalOrder, SortType.quality, SortType.star], b, a))
    .flatMap((artifact) => canPutonOrReplaceArtifact(artifact) ?? []);
}
