import type { StoryCommand } from "../../story/timeline/commands.ts";
import type { Actor } from "../../world/actor/Actor.ts";

/** How a command names its actor, for the player to find him again. */
export type Address = Pick<StoryCommand, "Tid" | "ActorType" | "ActorId" | "SpawnerId" | "SpawnerIndex">;

export const addressOf = ({ Tid, ActorType, ActorId, SpawnerId, SpawnerIndex }: StoryCommand): Address => ({
  Tid,
  ActorType,
  ...(ActorId !== undefined && { ActorId }),
  ...(SpawnerId !== undefined && { SpawnerId }),
  ...(SpawnerIndex !== undefined && { SpawnerIndex }),
});

/** What timeline and forms ask of the world in which the story is staged. */
export interface StoryStage {
  /** Whom the story player would move. */
  actorOf(command: StoryCommand): Actor | undefined;
  address(actor: Actor): Address;
  /** What he is called. */
  nameOf(command: StoryCommand): string;
  /** How many frames a command takes. */
  lengthOf(command: StoryCommand): number;
  /** Shows somebody in the middle of the map, marked. */
  choose(actor: Actor): void;
  /** Lets a command happen at once. */
  run(command: StoryCommand): void;
}
