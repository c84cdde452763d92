/** Whether an actor has made its appearance. */
export enum ActorSpawnType {
  Spawned = 0,
  /** It waits for its appearance, or plays it. */
  Spawning = 1,
}
