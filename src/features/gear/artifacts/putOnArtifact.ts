import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Artifact } from "../../../common/names/Artifact.ts";
import { Lang } from "../../../config/DB.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { tellStrength } from "../strengthen/tellStrength.ts";

/** Puts an artifact from the bag into a hero's slot, or tells the player why not. What was there goes into the bag. */
export async function putOnArtifact(artifact: Artifacts, hero: Hero, slot: number): Promise<boolean> {
  const [isAllowed, code] = artifact.canEquipOnHeroSlot(hero, slot);
  if (!isAllowed) {
    tellRefusal(code);
    return false;
  }
  if (!(await ask(NetMgr.inst.rpc.artifacts.puton(hero.uid, slot, artifact.uid)))) return false;
  tellStrength();
  E.event(Evt.TIP_NOTICE, putOnArtifact, [Lang("equip_success")]);
  E.event(Artifact.Evt.PUTON, putOnArtifact, [artifact, slot]);
  E.event(Evt.ARTIFACTS_UPDATEBAG, putOnArtifact);
  E.event(Evt.ARTIFACTS_UPDATE_EQUIPED_CIDLIST, putOnArtifact);
  return true;
}
