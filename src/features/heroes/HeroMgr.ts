import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Role } from "../../common/names/Role.ts";
import { UI } from "../../common/names/UI.ts";
import type { StatSpec } from "../../config/schema.ts";
import { host } from "../../engine/Host.ts";
import { getFightHigherHero } from "../../model/hero/getFightHigherHero.ts";
import { changeActorSkSlot } from "../../world/look/changeActorSkSlot.ts";
import * as attributes from "./attributes.ts";
import * as equipAdvice from "./equipAdvice.ts";
import * as heroes from "./heroes.ts";
import { LevelUpEffects } from "./LevelUpEffects.ts";
import { NewHeroShow } from "./NewHeroShow.ts";
import { Resurgence } from "./Resurgence.ts";
import * as resourcePaths from "./resourcePaths.ts";
import { StatTips } from "./StatTips.ts";
import { heroServices } from "./services.ts";
import { getSkillDesc } from "./skillDesc.ts";

/**
 * Answers questions about the player's heroes, and shows what they gain. It needs the tables and the player's state.
 *
 * The answers stand in the modules beside it. Without a player lists are empty.
 */
export class HeroMgr {
  private static _ins?: HeroMgr;

  private readonly tips = new StatTips();
  private readonly levelUps = new LevelUpEffects((actor) => this.tips.showLevelUpGains(actor));
  private readonly resurgence = new Resurgence();
  private readonly newHero = new NewHeroShow();

  static get ins(): HeroMgr {
    HeroMgr._ins ??= new HeroMgr();
    return HeroMgr._ins;
  }

  private constructor() {
    host.publish("heroMgr", this);
    E.on(Evt.EQUIP_GET_HEROEQUIP_CIDLIST, this, this.getHeroEquipCIDtList);
    E.on(Evt.EQUIP_GET_HERO_IS_HAVE_EQUIPCID, this, this.getHeroIsHaveEquip);
    E.on(Role.Evt.HERO_LEVEL_UP_UPDATE, this, this.onPlayLevelUpSpine);
    E.on(Role.Evt.HERO_CREATE_UPDATE, this, this.switchToGetNewHero);
    E.on(Evt.UI_WORLD_LOADED, this, this.destroy);
  }

  /** Every frame from the game server comes by here once the session is through with it. */
  static getServerData(text: string) {
    HeroMgr._ins?.tips.readAnswer(text);
  }

  static refreshBattlePower() {
    E.event(UI.Evt.REFRESH_BATTLEPOWER, HeroMgr);
  }

  /** Strengthening gives nothing beyond the stats of the level. */
  static getLevelupAttEx(_heroUid: number): StatSpec[] {
    return [];
  }

  static readonly getHeros = heroes.getHeros;
  static readonly getCurrentHero = heroes.getCurrentHero;
  static readonly getFightHigherHero = getFightHigherHero;
  static readonly getInBattleHeroUnit = heroes.getInBattleHeroUnit;
  static readonly getInBattleHeroActor = heroes.getInBattleHeroActor;
  static readonly findActorByHeroUid = heroes.findActorByHeroUid;
  static readonly updateStatHost = heroes.updateStatHost;

  static readonly getAttrDatas = attributes.getAttrDatas;
  static readonly filterAttrByKeys = attributes.filterAttrByKeys;
  static readonly getHeroAttrByFightType = attributes.getHeroAttrByFightType;
  static readonly getHeroAllAttr = attributes.getHeroAllAttr;

  static readonly getHeroEquipList = equipAdvice.getHeroEquipList;
  static readonly getEquipBagDatas = equipAdvice.getEquipBagDatas;
  static readonly getGodheadByBag = equipAdvice.getGodheadByBag;
  static readonly getBestEquipByPos = equipAdvice.getBestEquipByPos;
  static readonly getCurrentBestEquipList = equipAdvice.getCurrentBestEquipList;
  static readonly getEquipIsBetterForAnyHero = equipAdvice.getEquipIsBetterForAnyHero;
  static readonly compareEquipByHeroData = equipAdvice.compareEquipByHeroData;
  static readonly getCurSlotNotEquipHeroUids = equipAdvice.getCurSlotNotEquipHeroUids;
  static readonly getCurSlotEquipCanReplaceHeroUids = equipAdvice.getCurSlotEquipCanReplaceHeroUids;
  static readonly getShouldStrengthEquipIdx = equipAdvice.getShouldStrengthEquipIdx;
  static readonly getEquipIcanPuton = equipAdvice.getEquipIcanPuton;
  static readonly getGainDesc = equipAdvice.getGainDesc;

  static readonly getSkillDesc = getSkillDesc;

  readonly getHeroEquipCIDtList = equipAdvice.getHeroEquipCIDtList;
  readonly getHeroIsHaveEquip = equipAdvice.getHeroIsHaveEquip;

  readonly getHeroSkinSpineUrlByUid = resourcePaths.getHeroSkinSpineUrlByUid;
  readonly getHeroSkinSpineUrlByCid = resourcePaths.getHeroSkinSpineUrlByCid;
  readonly getHeroSkinSpineUrlBySkinId = resourcePaths.getHeroSkinSpineUrlBySkinId;
  readonly getHeroLiHuiSpineUrlByCid = resourcePaths.getHeroLiHuiSpineUrlByCid;
  readonly getHeroSkillEffUrl = resourcePaths.getHeroSkillEffUrl;
  readonly getHeroHeadIconUrlByActorTypeId = resourcePaths.getHeroHeadIconUrlByActorTypeId;
  readonly getHeroHeadIconUrl = resourcePaths.getHeroHeadIconUrl;
  readonly getHeroHeadIconUrlByActor = resourcePaths.getHeroHeadIconUrlByActor;
  readonly getHeroActorHeadIconUrl = resourcePaths.getHeroActorHeadIconUrl;
  readonly getPlayerHeadIconUrl = resourcePaths.getPlayerHeadIconUrl;
  readonly getHeadBoxIcon = resourcePaths.getHeadBoxIcon;
  readonly getHeroHalfIconUrl = resourcePaths.getHeroHalfIconUrl;
  readonly changeActorSkSlot = changeActorSkSlot;

  /** Screens call it after whatever may have changed the fight score. */
  updateHeroFightScore(heroUid?: number) {
    this.tips.updateHeroFightScore(heroUid);
  }

  onPlayLevelUpSpine(kind: Role.LevelUpType, heroUid: number) {
    this.levelUps.add(kind, heroUid);
  }

  /** The server has accepted a revival. */
  onShowResurgenceEff() {
    this.resurgence.begin();
  }

  /** The new hero stands in the world. */
  newHeroCreated(heroUid: number) {
    this.newHero.newHeroCreated(heroUid);
  }

  /** A new hero plays the chapter that presents him, alone. */
  switchToGetNewHero(heroUid?: number) {
    if (heroUid) heroServices.enterChapter?.(GG.Setting.GET_NEW_HERO_CHAPTER_ID, [heroUid]);
  }

  /** The world that the effects played in has gone, and those for heroes who weren't there wait in vain. */
  destroy() {
    this.levelUps.clear();
    this.newHero.clear();
  }
}
