/*
 * Steps the clock by hand and follows a single particle from throw to end.
 */
import type { ParticleContainer } from "pixi.js";
import { expect, test } from "vitest";
import { clock } from "../Clock.ts";
import { stage } from "../Stage.ts";
import { Particles } from "./Particles.ts";

const still = { perSecond: 100, lifeMs: [100, 100], angle: [0, 0], speed: [0, 0] } as const;

test("particles come at their rate, live their time and stay behind a mirrored node that moves", () => {
  const particles = stage.addChild(new Particles({ ...still } as never));
  particles.scaleX = -1;
  particles.start();
  // 10 ms at 100 a second make exactly one.
  clock.step(10);
  expect(particles.count).toBe(1);
  particles.stop();
  particles.x = 30;
  clock.step(10);
  const [view] = particles.children;
  // Moving 30 at scale -1 is -30 inside the node, so the particle shifts by +30.
  expect((view as ParticleContainer).particleChildren[0].x).toBe(30);
  clock.step(100);
  expect(particles.count).toBe(0);
});
