import type { Player } from "../../src/model/player/Player.ts";
import { playerName } from "../../src/model/player/playerName.ts";
import type { Caller } from "../calls/method.ts";
import { neighbourInfo } from "../rules/neighbours.ts";
import { find } from "../rules/refusal.ts";
import { isNeighbour } from "./cards.ts";
import { tellNeighbour } from "./deeds.ts";
import type { People } from "./People.ts";

/** Who is reached when a rule has succeeded. */
export interface World {
  people: People;
  isOnline(pid: number): boolean;
  tell(pid: number, push: string, data: unknown): void;
  reach(pid: number, work: (player: Player) => void): void;
  look(pid: number): Player;
}

/** What a rule brings about beside the changes of its own player. It waits until the rule has succeeded. */
export class Outcome {
  /** For the player himself. */
  readonly pushes: [push: string, data?: unknown][] = [];
  private readonly deeds: (() => void)[] = [];

  constructor(private readonly world: World) {}

  /** The same world, for a rule that no player has asked for. */
  get later(): World {
    const { world, deeds } = this;
    return {
      people: world.people,
      isOnline: (pid) => world.isOnline(pid),
      tell: (pid, push, data) => deeds.push(() => world.tell(pid, push, data)),
      reach: (pid, work) => deeds.push(() => world.reach(pid, work)),
      look: (pid) => world.look(pid),
    };
  }

  /** These members of a `Caller`. */
  for(player: Player): Pick<Caller, "player" | "people" | "push" | "tell" | "reach" | "look"> {
    const { world } = this;
    const { tell, reach } = this.later;
    return {
      player,
      people: world.people,
      push: (type, data) => this.pushes.push([type, data]),
      tell: (pid, push, data) => {
        if (pid === player.pid) return this.pushes.push([push, data]) > 0;
        if (isNeighbour(pid)) return tellNeighbour(player, pid, push, data);
        tell(pid, push, data);
        return world.isOnline(pid);
      },
      reach: (pid, work) => {
        if (!isNeighbour(pid)) reach(pid, work);
      },
      look: (pid) => {
        if (isNeighbour(pid)) return neighbourInfo(pid);
        find(world.people.card(pid), "nobody_there");
        const other = world.look(pid);
        return { name: playerName(other), hero: other.hero, pet: other.pet };
      },
    };
  }

  /** One deed's trouble is not the others'. */
  carryOut() {
    for (const deed of this.deeds.splice(0)) {
      try {
        deed();
      } catch (error) {
        console.error("Somebody else can't be reached:", error);
      }
    }
  }
}
