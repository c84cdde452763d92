/*
 * Keeps a particle emitter at one slot of the actor's skeleton. The settings are asked for once,
 * when an update first finds that slot; from then on each update turns the slot's place into world
 * coordinates and moves the emitter there.
 */
import { Point } from "pixi.js";
import { resPaths } from "../../common/resPaths.ts";
import { loader } from "../../engine/Loader.ts";
import type { ParticleSettings } from "../../engine/particle/Particles.ts";
import { Particles } from "../../engine/particle/Particles.ts";
import type { Actor } from "../actor/Actor.ts";
import { WorldLayerType } from "../WorldType.ts";

const SLOT = "{coloradd}tou_guang";
/**
 * Shared by all instances, which works because each update fills it and reads it at once.
 */
const place = new Point();

/** Sparks that rise from the main hero's hair and stay behind where he runs. */
export class HeadLight {
  particles?: Particles = undefined;
  private isAsked = false;
  private isGone = false;

  constructor(private readonly actor: Actor) {}

  update() {
    const { x, y, facing, skeleton, look } = this.actor;
    const slot = skeleton?.slotMatrix(SLOT);
    if (!slot) return;
    if (!this.isAsked) this.load();
    if (!this.particles) return;
    slot.apply(place.set(0, 0), place);
    this.particles.pos(x + place.x * look.scale * facing, y + place.y * look.scale);
    this.particles.scaleX = -facing;
  }

  private load() {
    this.isAsked = true;
    loader.load<ParticleSettings>(resPaths.RES_ROLE_MOVE_PARTICLE, (settings) => {
      // The settings may come after destroy(), when nobody would remove the particles any more.
      if (!settings || this.isGone) return;
      this.particles = this.actor.world.getRoot(WorldLayerType.TopSFX).addChild(new Particles(settings));
      // Places the emitter before it starts, so the first sparks don't rise elsewhere.
      this.update();
      this.particles.start();
    });
  }

  destroy() {
    this.isGone = true;
    this.particles?.destroy();
  }
}
