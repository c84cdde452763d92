import { DB } from "../../../config/DB.ts";
import { Node } from "../../../engine/Node.ts";
import { stopTweens } from "../../../engine/Tween.ts";
import type { StoryCommand, StoryTimeline } from "../../../story/timeline/commands.ts";
import { isNumber, StoryCMDTypeEnum } from "../../../story/timeline/commands.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { OtherHeroMgr } from "../../../world/actor/OtherHeroMgr.ts";
import { BattleUnitSlot } from "../../../world/actor/slots.ts";
import { CameraType } from "../../../world/CameraType.ts";
import { current } from "../../../world/current.ts";
import type { XY } from "../../../world/level/Ground.ts";
import { BodyZOrder } from "../../../world/look/BodyZOrder.ts";
import { PopNotice } from "../PopNotice.ts";
import type { Address, StoryStage } from "../StoryStage.ts";
import { EditCMDDuraMgr } from "./EditCMDDuraMgr.ts";
import type { EditStory } from "./EditStory.ts";

const HERO_TID = 999;
/** Whoever has no number of his own gets one from here on. */
const FIRST_TEMP_TID = 100_000;

const MARK = "chosActorNotice";
const MARK_COLOR = "#ff00ff";
const IN_FRONT = 999_999_999_999;

const kind = StoryCMDTypeEnum;

const ofMonster = (id: number) => DB.MonsterJson.get(id)?.name;

/** Names of those whom commands can be about, and how the list of actors marks their ids. */
const NAMES: Partial<Record<ActorType, [name: (id: number) => string | undefined, mark?: string]>> = {
  [ActorType.Hero]: [() => "God"],
  [ActorType.NPC]: [ofMonster, "_MonsterId:"],
  [ActorType.Monster]: [ofMonster, "_MonsterId:"],
  [ActorType.Building]: [ofMonster, "_MonsterId:"],
  [ActorType.OtherHero]: [
    (id) => DB.HeroVocationJson.get(OtherHeroMgr.inst.getOtherHeroByUID(id)?.cid ?? 0)?.name,
    "_HeroId:",
  ],
  [ActorType.Pet]: [(id) => DB.PetJson.get(id)?.name, "_PetId:"],
};

const isFighter = ({ type }: Actor) => type === ActorType.Monster || type === ActorType.Building;

/** The running map, as timeline and forms see it. */
export class EditStage implements StoryStage {
  private readonly lengths: EditCMDDuraMgr;
  private marked?: { actor: Actor; zIndex: number } = undefined;
  /** Where everybody stood at first. */
  private homes = new Map<Actor, XY>();
  private nextTid = FIRST_TEMP_TID;

  constructor(
    private readonly story: EditStory,
    /** Whether the story has a row of this number. */
    private readonly isTaken: (tid: number) => boolean,
  ) {
    this.lengths = new EditCMDDuraMgr(story);
  }

  /** To be called for each new world. */
  enterWorld() {
    this.lengths.forget();
    this.marked = undefined;
    this.homes = new Map(this.actors.map(([actor]) => [actor, { x: actor.x, y: actor.y }]));
  }

  // ---- who is there

  /** Those whom a command can be about, and what they are called. */
  get actors(): [actor: Actor, name: string][] {
    return (current.world?.actors ?? []).flatMap((actor) => {
      const [nameOf, mark] = NAMES[actor.type] ?? [];
      const name = nameOf?.(actor.typeID);
      if (!name || (isFighter(actor) && !actor.isCompEnable(BattleUnitSlot))) return [];
      return [[actor, mark ? name + mark + actor.typeID : name]];
    });
  }

  get hero(): Actor | undefined {
    return current.world?.getMainHeroActor();
  }

  actorOf(command: StoryCommand): Actor | undefined {
    return this.story.getHandlerActor(command);
  }

  address(actor: Actor): Address {
    const { type, typeID, spawnerId } = actor;
    if (type === ActorType.Hero) return { ActorType: type, Tid: HERO_TID };
    if (spawnerId !== undefined) {
      const siblings = current.world!.actors.filter((each) => each.spawnerId === spawnerId);
      // Within its map, which the player puts before it again.
      const SpawnerId = spawnerId & 0xffff;
      const SpawnerIndex = siblings.indexOf(actor);
      return { ActorType: type, Tid: SpawnerId * 0x10000 + SpawnerIndex, SpawnerId, SpawnerIndex };
    }
    // Units are numbered as they come: whoever comes with the heroes has another number in each fight.
    const unit = isFighter(actor) ? actor.getComp(BattleUnitSlot)?.unit : undefined;
    if (unit) return { ActorType: type, Tid: unit.tid };
    while (this.isTaken(this.nextTid)) this.nextTid++;
    return { ActorType: type, Tid: this.nextTid++, ActorId: typeID };
  }

  nameOf(command: StoryCommand): string {
    const { ActorType: type, ActorId } = command;
    return NAMES[type]?.[0](ActorId ?? this.actorOf(command)?.typeID ?? 0) ?? "";
  }

  lengthOf(command: StoryCommand): number {
    return this.lengths.getCMDDura(command);
  }

  // ---- who is looked at

  choose(actor: Actor) {
    const { world } = current;
    if (!world) return;
    world.mode?.battleShared?.setFocusActor(actor);
    world.setFocusActor(actor);
    world.camera.cameraType = CameraType.HeroFocus;
    this.mark(actor);
  }

  private mark(actor: Actor) {
    const { marked } = this;
    if (marked?.actor === actor) return;
    if (marked && !marked.actor.isDestroyed) {
      marked.actor.skeletonBody.childByName(MARK)?.destroy();
      marked.actor.skeletonBody.zIndex = marked.zIndex;
    }
    const { skeletonBody: body, width, height } = actor;
    this.marked = { actor, zIndex: body.zIndex };
    const mark = Object.assign(new Node(), { name: MARK, zIndex: BodyZOrder.BackGround - 1, alpha: 0.5 });
    mark.draw.rect(-width / 2, -height, width, height, MARK_COLOR);
    body.addChild(mark);
    body.zIndex = IN_FRONT;
  }

  // ---- what happens

  run(command: StoryCommand) {
    if (command.CMDType === kind.Move) this.actorMoveToDefaultPos(command);
    const { story } = this;
    const name = `exeCMD${kind[command.CMDType]}`;
    if (name in story) (story[name as keyof EditStory] as (command: StoryCommand) => void)(command);
  }

  /** Puts an actor where his walk begins. */
  private actorMoveToDefaultPos(command: StoryCommand) {
    const { story } = this;
    const { BoolParam, BoolParam2, NumParam3: x, NumParam4: y, Tid, FrameIndex } = command;
    const start = isNumber(x) && isNumber(y) ? story.getTargetPos({ x, y }) : undefined;
    // Curves begin by themselves, and whoever is there at once needs no beginning.
    if (BoolParam2 || (BoolParam && !start)) return;
    const platform = start && story.getPlatformByPos(start);
    if (platform) this.actorOf(command)?.setPositionForce(start.x, platform.y);
    else PopNotice(`未找到移动平台！需重新设置移动起始点！ TID:${Tid} FrameIndex:${FrameIndex}`);
  }

  /** Puts everybody back to where the story finds them. */
  setToLastState({ Datas }: StoryTimeline) {
    this.story.destroy();
    for (const list of Object.values(Datas)) {
      const commands = (list ?? []).filter((command) => command !== null);
      commands.sort((a, b) => a.CMDType - b.CMDType || a.FrameIndex - b.FrameIndex);
      const earliest = commands.filter(({ CMDType }, i) => CMDType !== commands[i - 1]?.CMDType);
      for (const command of earliest) this.restore(command);
    }
  }

  private restore(command: StoryCommand) {
    const actor = this.actorOf(command);
    if (!actor) return;
    const { CMDType, Facing } = command;
    if (CMDType === kind.TurnAround && Facing) actor.setFacing(Facing);
    else if (CMDType === kind.Move) {
      const home = this.homes.get(actor);
      if (home) actor.setPositionForce(home.x, home.y);
      this.actorMoveToDefaultPos(command);
    } else if (CMDType === kind.ActorGoDie || CMDType === kind.Visible) {
      actor.visible = true;
      // A fade that still runs would take him away again.
      for (const node of [actor.skeletonBody, actor.world.actorTopBarMgr.isExistenceEntries(actor)]) {
        if (!node) continue;
        stopTweens(node);
        node.alpha = 1;
      }
    }
  }
}
