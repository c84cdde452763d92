import type { KinematicComp } from "../kinematics/KinematicComp.ts";

export interface Movement {
  readonly name: string;
  readonly loop: boolean;
}

const dash: Movement = { name: "dash", loop: false };
const fall: Movement = { name: "fall", loop: false };
const firstJump: Movement = { name: "jump_1", loop: false };
const laterJump: Movement = { name: "jump_2", loop: false };
const run: Movement = { name: "run", loop: true };
const idle: Movement = { name: "idle", loop: true };

/** What wings and mounts do while their wearer moves like this. */
export function movementOf(kinematic?: KinematicComp): Movement {
  if (kinematic?.dashing) return dash;
  if (kinematic?.jumping) {
    if (kinematic.falling) return fall;
    return kinematic.jumpCount <= 1 ? firstJump : laterJump;
  }
  return kinematic?.running ? run : idle;
}

/** The animation of somebody who sits on a mount. */
export const ridingVariant = (name: string) => `riding_${name}`;
