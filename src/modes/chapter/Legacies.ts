import { E } from "../../common/E.ts";
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { random } from "../../common/random.ts";
import { DB } from "../../config/DB.ts";
import { LegacyType } from "../../model/chapters/storyTypes.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import type { InstanceBattleComp } from "./InstanceBattleComp.ts";
import { ValuePool } from "./ValuePool.ts";

const { UICtrlEnum } = UI;
const CHOICES = 3;

/** What the player has chosen. */
interface LegacyChoice {
  cid?: number;
  /** The hero whom he steers. */
  heroUid?: number;
  /** He let the time run out. */
  autoChoose: boolean;
}

/** The legacies of a chapter: three are offered, one is taken. */
export class Legacies {
  private readonly pool?: ValuePool;
  private release?: () => void;
  private readonly listening = new Listening(this);

  constructor(private readonly mode: InstanceBattleComp) {
    const library = DB.LegacyLibraryJson.get(mode.chapterCFG.legacyLibrary);
    const held = [...mode.levelDirector.heroInitData.values()].map(({ legacies }) => legacies);
    if (library) this.pool = new ValuePool(library.legacies, held);
    this.listening.on(Rezirevaro.Evt.UPDATE_LEGACY_USE, this.endChooseLegacy);
  }

  destroy() {
    this.listening.end();
    this.release?.();
  }

  /** At an altar. False when there is nothing left to give. */
  beginChooseLegacy(): boolean {
    return this.offer(UICtrlEnum.LegacyCtrl, Rezirevaro.Evt.OPEN_LEGACY_CHOOSE_VIEW);
  }

  /** At a lantern, which needs none of them but closes with the three going back. */
  beginOpenPhysicalstrengthUI(): boolean {
    return this.offer(UICtrlEnum.PhysicalStrengthCtrl, Rezirevaro.Evt.OPEN_STRENGTH_CHOOSE_VIEW);
  }

  private offer(screen: string, event: string): boolean {
    if (!this.pool || this.pool.size === 0 || this.release || !RV.UI.getClassByName(screen)) return false;
    const ids = this.pool.shuffle().draw(CHOICES);
    this.release = this.mode.world.hold();
    E.event(event, this);
    RV.UI.open(screen, null, ids);
    return true;
  }

  /** The popup at a lantern has closed. */
  endOffer() {
    this.pool?.putBack();
    this.release?.();
    this.release = undefined;
  }

  private endChooseLegacy({ cid, heroUid, autoChoose }: LegacyChoice) {
    const id = autoChoose ? this.pool?.autoSelect() : this.pool?.select(cid!);
    const row = DB.LegacyJson.get(id ?? 0);
    if (row) for (const hero of this.receivers(row.type, row.vocation, heroUid)) this.useLegacy(hero, row.id);
    this.endOffer();
  }

  /** All whom it fits. One that goes to a single hero goes to the steered one, else to any of them. */
  private receivers(type: number, vocation: number, heroUid?: number): Actor[] {
    const heroes = this.mode.world.actors.filter((actor) => actor.type === ActorType.Hero);
    const fitting = heroes.filter((actor) => !vocation || actor.getComp(BattleUnitSlot)?.unit?.vocation === vocation);
    if (type !== LegacyType.Single) return fitting;
    const chosen = heroes.find(({ typeID }) => typeID === heroUid);
    const one = chosen ?? fitting[Math.floor(random() * fitting.length)];
    return one ? [one] : [];
  }

  useLegacy(hero: Actor, id: number) {
    const row = DB.LegacyJson.get(id);
    if (row) hero.getComp(BattleUnitSlot)?.addLegacy(row);
  }
}
