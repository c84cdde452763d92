import { Particle, ParticleContainer, Texture } from "pixi.js";
import { clock } from "../Clock.ts";
import { loader } from "../Loader.ts";
import { Node } from "../Node.ts";

/** A ".part" file. Pairs are the least and the most, or the first and the last value of a particle's life. */
export interface ParticleSettings {
  /** Path of the picture; without one they are small squares. */
  picture?: string;
  perSecond: number;
  lifeMs: [number, number];
  /** Degrees, 0 to the right and clockwise. */
  angle: [number, number];
  /** Pixels a second. */
  speed: [number, number];
  /** Pixels a second, each second, downwards. */
  gravity?: number;
  /** Half the size of the area in which they appear. */
  spread?: [number, number];
  scale?: [number, number];
  alpha?: [number, number];
  /** Turns in degrees a second. */
  spin?: [number, number];
  tint?: string;
  additive?: boolean;
}

interface Flight {
  particle: Particle;
  age: number;
  life: number;
  speedX: number;
  speedY: number;
  spin: number;
}

const RADIANS = Math.PI / 180;

/** Throws particles until it is stopped. They stay behind when the node moves on. */
export class Particles extends Node {
  private readonly view: ParticleContainer;
  private readonly flights: Flight[] = [];
  private readonly spare: Flight[] = [];
  /** Nothing is thrown before the picture is there. */
  private texture?: Texture;
  private playing = false;
  private due = 0;
  private seed = 1;
  private lastX = 0;
  private lastY = 0;

  constructor(private readonly settings: ParticleSettings) {
    super();
    this.view = new ParticleContainer({
      dynamicProperties: { position: true, rotation: true, vertex: true, color: true },
    });
    if (settings.additive) this.view.blendMode = "add";
    this.addView(this.view);
    if (settings.picture) loader.load<Texture>(settings.picture, (picture) => this.use(picture ?? Texture.WHITE));
    else this.use(Texture.WHITE);
  }

  private use(texture: Texture) {
    if (this.destroyed) return;
    this.texture = texture;
    this.view.texture = texture;
  }

  start() {
    this.playing = true;
    this.lastX = this.x;
    this.lastY = this.y;
  }

  /** Throws no more. What flies goes on to its end. */
  stop() {
    this.playing = false;
  }

  get count(): number {
    return this.flights.length;
  }

  protected override onEnable() {
    clock.motions.add(this, this.advance);
  }

  protected override onDisable() {
    clock.motions.remove(this);
  }

  private advance(delta: number) {
    this.stayBehind();
    this.move(delta);
    if (!this.playing || !this.texture) return;
    for (this.due += (delta * this.settings.perSecond) / 1000; this.due >= 1; this.due--) this.throwOne();
  }

  private stayBehind() {
    const movedX = (this.x - this.lastX) / (this.scale.x || 1);
    const movedY = (this.y - this.lastY) / (this.scale.y || 1);
    this.lastX = this.x;
    this.lastY = this.y;
    for (const { particle } of this.flights) {
      particle.x -= movedX;
      particle.y -= movedY;
    }
  }

  private move(delta: number) {
    const { gravity = 0, scale = [1, 1], alpha = [1, 0] } = this.settings;
    const seconds = delta / 1000;
    const { flights } = this;
    let flying = 0;
    for (const flight of flights) {
      flight.age += delta;
      if (flight.age >= flight.life) {
        this.spare.push(flight);
        continue;
      }
      const { particle } = flight;
      const share = flight.age / flight.life;
      flight.speedY += gravity * seconds;
      particle.x += flight.speedX * seconds;
      particle.y += flight.speedY * seconds;
      particle.rotation += flight.spin * seconds;
      particle.scaleX = particle.scaleY = scale[0] + (scale[1] - scale[0]) * share;
      particle.alpha = alpha[0] + (alpha[1] - alpha[0]) * share;
      flights[flying] = flight;
      this.view.particleChildren[flying++] = particle;
    }
    if (flying === flights.length) return;
    flights.length = flying;
    this.view.particleChildren.length = flying;
    this.view.update();
  }

  private throwOne() {
    const {
      lifeMs,
      angle,
      speed,
      spread = [0, 0],
      spin = [0, 0],
      scale = [1, 1],
      alpha = [1, 0],
      tint,
    } = this.settings;
    const flight = this.spare.pop() ?? {
      particle: new Particle({ texture: this.texture!, anchorX: 0.5, anchorY: 0.5, tint: tint ?? "#ffffff" }),
      age: 0,
      life: 0,
      speedX: 0,
      speedY: 0,
      spin: 0,
    };
    const { particle } = flight;
    const direction = this.between(angle) * RADIANS;
    const pace = this.between(speed);
    flight.age = 0;
    flight.life = this.between(lifeMs);
    flight.speedX = Math.cos(direction) * pace;
    flight.speedY = Math.sin(direction) * pace;
    flight.spin = this.between(spin) * RADIANS;
    particle.x = this.between([-spread[0], spread[0]]);
    particle.y = this.between([-spread[1], spread[1]]);
    particle.rotation = 0;
    particle.scaleX = particle.scaleY = scale[0];
    particle.alpha = alpha[0];
    this.flights.push(flight);
    this.view.addParticle(particle);
  }

  /** Looks random and is the same in every run. */
  private between([from, to]: [number, number]): number {
    this.seed = (this.seed * 48271) % 2147483647;
    return from + ((to - from) * this.seed) / 2147483647;
  }
}
