import { random } from "../../common/random.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { Actor } from "../actor/Actor.ts";
import { slot } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { ActorType } from "../actor/ActorType.ts";
import { OtherHeroMgr } from "../actor/OtherHeroMgr.ts";
import { current } from "../current.ts";
import { worldServices } from "../services.ts";
import type { World } from "../World.ts";

type Line = Row<"npcChat">;

const ChatterSlot = slot<{ readonly isChatting: boolean; setShowCFG(line: Line): void }>(ActorComps.Chatter);

/** The table row that describes an actor, with the talks that it takes part in. */
export function getActorUnitConfig({ type, typeID }: Actor) {
  if (type === ActorType.Monster || type === ActorType.NPC) return DB.MonsterJson.get(typeID);
  if (type === ActorType.Hero) return DB.HeroVocationJson.get(clientPlayer()?.hero.getHero(typeID)?.cid ?? 0);
  if (type === ActorType.RobotHero) return DB.RobotJson.get(OtherHeroMgr.inst.getRobotByUID(typeID)?.cid ?? 0);
  return undefined;
}

/** The talks that an actor takes part in, each with his role there. */
const rolesOf = (actor: Actor): number[][] =>
  (getActorUnitConfig(actor)?.chatterId ?? []).map((entry) => String(entry).split(":").map(Number));

/** Of several who could say a line, the one whom the player looks at: a crowd in one voice would cover itself. */
function nearestToView(actors: Actor[], { focusActor }: World): Actor {
  if (!focusActor) return actors[0];
  const way = ({ x, y }: Actor) => Math.hypot(x - focusActor.x, y - focusActor.y);
  return actors.reduce((nearest, each) => (way(each) < way(nearest) ? each : nearest));
}

/** Directs the talks among the people of a map, line by line. One talk runs at a time. */
export class ChatterMgr {
  private static _inst?: ChatterMgr;
  /** Made at its first use, which needs the tables. */
  static get inst(): ChatterMgr {
    ChatterMgr._inst ??= new ChatterMgr();
    return ChatterMgr._inst;
  }

  /** By the id of their first line, the next line at the end. */
  private readonly talks = new Map<number, Line[]>();
  private talk?: number = undefined;
  /** Where it is held. It ends with it. */
  private world?: World = undefined;
  private lines: Line[] = [];
  private roles = new Map<number, Actor[]>();
  /** Says the present line. */
  private speaker?: Actor = undefined;
  /** Gives back the pause of a talk that the player has to watch. */
  private release?: () => void = undefined;

  private constructor() {
    DB.NpcChatJson.foreach((line) => {
      if (!line.group) return true;
      const first = -line.group;
      this.talks.set(first, [...(this.talks.get(first) ?? []), line]);
      return true;
    });
    for (const lines of this.talks.values()) lines.sort((a, b) => b.sort - a.sort);
  }

  /** @param holdsWorld nobody fights or walks until it is over */
  startChatting(firstChatId: number, holdsWorld = false) {
    const lines = this.talks.get(firstChatId);
    const { world } = current;
    if (!lines || !world) return;
    this.release?.();
    this.release = holdsWorld ? world.hold() : undefined;
    this.talk = firstChatId;
    this.world = world;
    this.lines = [...lines];
    this.speaker = undefined;
    this.roles = new Map();
    for (const actor of world.actors) {
      const role = actor.alive ? rolesOf(actor).find(([talk]) => talk === firstChatId)?.[1] : undefined;
      if (role !== undefined) this.roles.set(role, [...(this.roles.get(role) ?? []), actor]);
    }
    this.popNextContent();
  }

  /** One of the talks that somebody takes part in. A running one is not interrupted. */
  startChattingByActor(actor: Actor) {
    const talks = rolesOf(actor);
    const isTalking = this.talk !== undefined && this.world?.running;
    if (!isTalking && talks.length > 0) this.startChatting(talks[Math.floor(random() * talks.length)][0]);
  }

  /** The next line that somebody here can say. Whoever has finished one asks for it, and the last one gets it. */
  popNextContent() {
    const { speaker } = this;
    const isSpoken = speaker?.alive && !speaker.isDestroyed && speaker.getComp(ChatterSlot)?.isChatting;
    if (this.talk === undefined || isSpoken) return;
    let living: Actor[] = [];
    let line: Line | undefined;
    while (living.length === 0) {
      const at = this.lines.findLastIndex(({ actorIndex }) => this.roles.has(actorIndex));
      if (at < 0) {
        this.stopChatting();
        return;
      }
      [line] = this.lines.splice(at, 1);
      living = this.roles.get(line.actorIndex)!.filter(({ alive, isDestroyed }) => alive && !isDestroyed);
    }
    this.speaker = nearestToView(living, this.world!);
    this.speaker.getComp(ChatterSlot)?.setShowCFG(line!);
  }

  stopChatting() {
    if (this.talk !== undefined) worldServices.npcChat?.recordChattedId?.(this.talk);
    this.talk = undefined;
    this.lines = [];
    this.roles.clear();
    this.release?.();
    this.release = undefined;
  }
}
