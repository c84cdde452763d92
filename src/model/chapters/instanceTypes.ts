/** Fights that a player has a few of each day. */
export enum InstanceType {
  None = 0,
  SchoolTraining = 1,
  SlaughterCity = 2,
  JiuKao = 3,
  Arena = 4,
  Rezirevaro = 5,
}

export enum InstanceDifficulty {
  Easy = 0,
  Hard = 1,
}

export enum ProcessState {
  START = "START",
  COMPLETE = "COMPLETE",
  FAILURE = "FAILURE",
}
