import { E } from "../../../common/E.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import { EquipIdentify } from "../../../model/equip/EquipIdentify.ts";
import type { Item } from "../../../model/item/Item.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { getEquipIsBetterForAnyHero } from "../../heroes/equipAdvice.ts";
import type { ArtifactProposal } from "../artifacts/proposals.ts";
import { canPutonOrReplaceArtifact, getQuickPutOnArtifacts } from "../artifacts/proposals.ts";
import { BagMgr } from "./BagMgr.ts";

/** Something that the player could use or put on right now. */
export interface Proposal {
  item: Item;
  /** Whose free slot the equipment would fill. */
  putOnHeroUid?: number;
  /** Whose weaker equipment it would replace. */
  replaceHeroUid?: number;
}

/** Offered without asking whether they can be used. */
const ALWAYS: number[] = [ItemUseType.BoxSelectOne, ItemUseType.HeroLevelup];

/** Finds what in the bag is worth using at once. */
export class QuickUseMgr {
  private static _ins?: QuickUseMgr;

  static get ins(): QuickUseMgr {
    return (QuickUseMgr._ins ??= new QuickUseMgr());
  }

  private constructor() {
    const { Evt } = QuickUse;
    E.on(Evt.GET_USE_ITEM_LIST, this, this.getQuickUseItems);
    E.on(Evt.GET_SAME_CID_ITEM_LIST, this, this.getSameCidItems);
    E.on(Evt.GET_ARTIFACTS_LIST, this, getQuickPutOnArtifacts);
    E.on(Evt.GET_EQUIP_OR_ARTIFACT, this, this.getEquipOrArtifact);
  }

  /** The best first. Kinds that the player has declined are left out. */
  getQuickUseItems(declined: readonly number[] = []): Proposal[] {
    const items = BagMgr.ins.getBagSortList().filter((item) => !item.isExpired() && !declined.includes(item.cid));
    const useType = (item: Item) => item.getCfg()!.useType;
    return items.sort((a, b) => useType(a) - useType(b)).flatMap((item) => this.proposalFor(item) ?? []);
  }

  private proposalFor(item: Item): Proposal | undefined {
    const { type, useType, useParam } = item.getCfg()!;
    if (type === ItemType.Equip) return this.isWorthWearing(item) ? this.canPutonOrReplaceEquip(item) : undefined;
    const isUsable = ALWAYS.includes(useType) || clientPlayer()!.item.canUseItem(item.uid, item.num, useParam)[0];
    return isUsable ? { item } : undefined;
  }

  private isWorthWearing(item: Item, isAllHero = true): boolean {
    if (item.equip?.identify === EquipIdentify.HaveNot) return false;
    return getEquipIsBetterForAnyHero(item.getEquipCfg()!.pos, item, isAllHero);
  }

  /** A free slot comes before a worse piece. */
  canPutonOrReplaceEquip(item: Item, isAllHero = true): Proposal | undefined {
    const [isFree, putOnHeroUid] = BagMgr.ins.isCanQuickPuton(item, isAllHero);
    if (isFree) return { item, putOnHeroUid };
    const [isBetter, replaceHeroUid] = BagMgr.ins.isCanReplace(item, isAllHero);
    return isBetter ? { item, replaceHeroUid } : undefined;
  }

  /** All stacks of the item's kind that can be used. */
  getSameCidItems({ cid }: Item): Item[] {
    return this.getQuickUseItems().flatMap(({ item }) => (item.cid === cid ? [item] : []));
  }

  /** Something was picked up in a fight: offers it if it would help one of those who fight. */
  getEquipOrArtifact(kind: SpecialGachaType, uid: number) {
    const proposal = this.proposalInFight(kind, uid);
    if (proposal) E.event(QuickUse.Evt.BATTLE_OPEN_QUICKUSE, this, [proposal]);
  }

  private proposalInFight(kind: SpecialGachaType, uid: number): Proposal | ArtifactProposal | undefined {
    if (kind === SpecialGachaType.Artifact) {
      const artifact = clientPlayer()?.artifacts.get(uid);
      return artifact && canPutonOrReplaceArtifact(artifact, false);
    }
    const item = kind === SpecialGachaType.Equip ? clientPlayer()?.item.get(uid) : undefined;
    return item && this.isWorthWearing(item, false) ? this.canPutonOrReplaceEquip(item, false) : undefined;
  }
}
