import { current } from "../../world/current.ts";
import { WorldType } from "../../world/WorldType.ts";
import { AIComp } from "../AIComp.ts";
import { moveCloseToPosition } from "../queries/moves.ts";
import type { Goal } from "./profit.ts";
import { selectBestGoalInInstanceBattle, selectBestGoalInTrainingBattle } from "./selectBestGoal.ts";

/** Seconds until the actor thinks about its goal again. A choice looks for a way to each living group. */
const WITH_GOAL = 2;
const WITHOUT_GOAL = 0.5;

/** Takes an actor to the monsters by itself. */
export class SetGoalAI extends AIComp {
  private goal?: Goal = undefined;
  private wait = 0;

  /** `dt` is in seconds. */
  tick(dt: number) {
    this.wait -= dt;
    if (this.wait <= 0) {
      const isTraining = current.type === WorldType.Training;
      this.goal = isTraining ? selectBestGoalInTrainingBattle(this.actor) : selectBestGoalInInstanceBattle(this.actor);
      this.wait = this.goal ? WITH_GOAL : WITHOUT_GOAL;
    } else if (this.goal) moveCloseToPosition(this.actor, this.goal.platform, this.goal.x);
  }

  clearGoal() {
    this.goal = undefined;
    this.wait = 0;
  }
}
