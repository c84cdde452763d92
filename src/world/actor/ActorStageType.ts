/** Whether an actor turns while it fights. */
export enum ActorStageType {
  NormalStage = 0,
  ReleaseSkillNoFace = 1,
}
