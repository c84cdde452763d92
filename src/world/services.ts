import type { Unit } from "../battle/unit/Unit.ts";
import type { Node } from "../engine/Node.ts";
import type { InstanceBattleDataMgr } from "../modes/chapter/InstanceBattleDataMgr.ts";
import type { Reward } from "../net/answers.ts";
import type { Actor } from "./actor/Actor.ts";
import type { MovingActor } from "./actor/MovingActor.ts";
import type { Triggers } from "./offers.ts";

interface TriggerSkill {
  readonly caster: Unit;
  readonly skillID: number;
  /** Seconds that its button is still shown. */
  readonly showTime: number;
}

/** Services that stand beside or above the ground. Whoever creates one puts it here. */
export interface Services {
  handCtrl?: {
    /** The hero that the player steers. */
    readonly handlerActor?: MovingActor;
    handCtrlSwitches(open: boolean): void;
    /** The enemy whom that hero would strike first. */
    getPriorityEnemyTarget4AI?(): Unit | undefined;
    /** Skills that wait for a tap, and are cast by their heroes if none comes. */
    readonly tgSkillInfos?: readonly (TriggerSkill | undefined)[];
    /** Shows that a hero casts such a skill. */
    onTriggerSkillShow?(caster: Unit, skillID: number): void;
    /** Shows whom the player leads. */
    playChangeHeroEff?(): void;
    setHandlerHeroIndex?(uid: number, isForced?: boolean): void;
    /** Whether the player steers at all. */
    isCanHandler?: boolean;
    /** The touch layout that is open. */
    readonly layout?: { readonly view?: Node | null };
    /** False while the hero is busy at an altar. */
    isEnableMove?: boolean;
  };
  /** What a run through a chapter keeps from map to map. */
  battleData?: InstanceBattleDataMgr;
  story?: {
    readonly isPlay: boolean;
    /** Whether actors find their ways in a world that is held. */
    readonly movesActors: boolean;
    /** Begins a staged scene. Its places are those of the map with this index. */
    setStoryDataByStr?(text: string, index: number): void;
    /** Ends it at once, and gives back all that it holds. */
    destroy?(): void;
  };
  triggers?: Triggers;
  items?: {
    /** Announces what the player has won. */
    newItemHandler(reward: Reward): void;
    /** How many things of the stage have been collected. */
    getCurrentRecordNum?(): number;
  };
  npcChat?: {
    /**
     * Begins a talk: with somebody who lives on the map, or a given one. `parent` takes its screen in place of the stage.
     * Answers whether anything has opened.
     */
    openNPCChatView(npc?: Actor, chatID?: number, parent?: Node, isFocused?: boolean): boolean;
    /** The player has heard this talk. */
    recordChattedId?(id: number): void;
    /** Talks that have been heard in this stage, by the id of their first line. */
    readonly chattedIds?: readonly number[];
    clearChattedIds?(): void;
  };
  quests?: {
    onCheckExperComplete(id: number): boolean;
    onCheckExperAccept?(id: number): boolean;
    acceptTask?(id: number): void;
    /** Name of the sign over somebody whom the player's quests lead to. */
    getNPCTaskSign?(npcID: number): string | undefined;
  };
}

export const worldServices: Services = {};
