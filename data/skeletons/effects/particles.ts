import type { ParticleSettings } from "../../../src/engine/particle/Particles.ts";

/** Particle files by their path in the served folder. */
export const particles: Record<string, ParticleSettings> = {
  /** Sparks that the lead's hair leaves behind. */
  "effect/a1.part": {
    picture: "res/common/spark.png",
    perSecond: 14,
    lifeMs: [420, 800],
    angle: [-120, -60],
    speed: [4, 22],
    spread: [5, 4],
    scale: [0.5, 0.1],
    alpha: [0.9, 0],
    tint: "#9be8ff",
    additive: true,
  },
};
