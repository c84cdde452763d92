import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { DBC } from "../../config/DBC.ts";
import { StatType } from "../../config/StatType.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { PropertyMap } from "../../model/stat/StatHost.ts";
import { uiServices } from "../../ui/services.ts";
import { findActorByHeroUid, getHeros, heroOf } from "./heroes.ts";
import type { HeroActor } from "./services.ts";
import { heroServices } from "./services.ts";

const shownStats = [StatType.ATK, StatType.DEF, StatType.HEALTH_MAX];

/** Gains in attack, defence and life, each ended by a bar; nothing stands for no gain. */
const gainText = (gains: readonly number[]) => gains.map((gain) => (gain > 0 ? `${gain}|` : "|")).join("");

/** Remembers how strong the heroes were, and shows what they have gained since. */
export class StatTips {
  private readonly propertys = new Map<number, PropertyMap>();
  private readonly fightScores = new Map<number, number>();
  private totalScore = 0;
  /** Gains of the level-ups whose effects haven't ended yet. */
  private levelUpGains = [0, 0, 0];

  constructor() {
    this.initHeroFightScore();
    this.initHeroStatMap();
  }

  initHeroFightScore() {
    for (const hero of getHeros()) this.fightScores.set(hero.uid, hero.getFightScore());
    this.totalScore = clientPlayer()?.fightScore ?? 0;
  }

  initHeroStatMap() {
    for (const hero of getHeros()) this.propertys.set(hero.uid, hero.getPropertys());
  }

  /** Looks at an answer of the server, whose patches are in the player's state by now. */
  readAnswer(text: string) {
    const { path, patch } = parseAnswer(text);
    if (path === "Player.createPlayer" || !Array.isArray(patch)) return;
    for (const changed of patch.flatMap((entry) => entry?.path ?? [])) {
      if (changed === "fightScore") this.updateHeroStat(path === "Hero.levelup");
      else if (isHolding(changed)) E.event(Evt.REFRESH_ITEM);
    }
  }

  /** Level-ups only add up: their effect shows the gains when it ends. */
  updateHeroStat(isLevelUp: boolean) {
    for (const hero of getHeros()) {
      const before = this.propertys.get(hero.uid);
      const now = hero.getPropertys();
      this.propertys.set(hero.uid, now);
      if (!before) continue;
      const gains = shownStats.map((type) => now[type] - before[type]);
      if (isLevelUp) this.levelUpGains = this.levelUpGains.map((sum, i) => sum + gains[i]);
      else showGains(gains, findActorByHeroUid(hero.uid));
    }
  }

  showLevelUpGains(actor: HeroActor) {
    const gains = this.levelUpGains;
    this.levelUpGains = [0, 0, 0];
    showGains(gains, actor, true);
  }

  /** Shows how the fight score has changed: that of one hero, or of all together. */
  updateHeroFightScore(heroUid?: number) {
    uiServices.nextGuideStep?.();
    if (heroUid) {
      const score = heroOf(heroUid)?.getFightScore();
      const before = this.fightScores.get(heroUid);
      if (score === undefined || score === before) return;
      this.fightScores.set(heroUid, score);
      E.eventParam(Evt.UI_FIGHT_TIP, this, before ?? 0, score);
      return;
    }
    const total = clientPlayer()?.fightScore ?? 0;
    if (total === this.totalScore) return;
    E.eventParam(Evt.UI_FIGHT_TIP, this, this.totalScore, total);
    this.totalScore = total;
  }
}

function showGains(gains: readonly number[], actor: HeroActor | undefined, ...isLevelUp: [true?]) {
  const world = heroServices.world?.();
  if (!world?.isChapter || !actor) return;
  const { width, height } = actor;
  // Their place is his: they go where he goes.
  const args = [gainText(gains), world.textLayer, actor, width, height, ...isLevelUp];
  E.event(Evt.TIP_SHOW_HERO_BASE_ATTR, undefined, args);
}

/** What the session can't read it has reported already; here it counts as an answer without changes. */
function parseAnswer(text: string): { path?: string; patch?: { path?: string }[] } {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}

/** Whether a path leads to the count of an item that the tables know. */
const isHolding = (path: string): boolean =>
  path.includes("item.items.") && DBC.item.get(Number(path.slice(path.lastIndexOf(".") + 1))) !== undefined;
