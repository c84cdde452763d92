/*
 * Checks and stores the player's choices of pictures, sound and control layout. `checkCanSet`
 * should come first, because `set` writes without asking whether a picture is unlocked. The chosen
 * picture ids land on the `Player`, while volumes and layout stay in this component.
 */
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { getRootPlayer } from "./rootPlayer.ts";

export enum SetType {
  image = 1,
  head = 2,
  headBorders = 3,
  music = 4,
  soundEffect = 5,
  operation = 6,
}

/** Layouts of the manual control. */
export enum OperationType {
  slide = 1,
  normal = 3,
}

/** The player's own settings, and texts that other features keep on the server. */
export class SetComp {
  /** 1 for each that is unlocked. */
  images: Record<number, number> = { 1: 1 };
  heads: Record<number, number> = { 1: 1 };
  headBorders: Record<number, number> = { 1: 1 };
  /** Volumes from 0 to 1. */
  music = 1;
  soundEffect = 1;
  /** An `OperationType`. */
  operation = 1;
  gifts: Record<string, number> = {};
  specialData: Record<string, string> = {};

  /**
   * Unlocks without selecting; adding an id twice changes nothing.
   */
  addImages(id: number) {
    this.images[id] = 1;
  }

  addHeads(id: number) {
    this.heads[id] = 1;
  }

  addHeadBorders(id: number) {
    this.headBorders[id] = 1;
  }

  /**
   * Values come as a list, of which the first is used. An id that was never added reads as
   * undefined and is refused, just like a 0.
   */
  checkCanSet(type: SetType, [value]: number[]): Check {
    if (type === SetType.image && !this.images[value]) return refused("not_have_this_image");
    if (type === SetType.head && !this.heads[value]) return refused("not_have_this_head");
    if (type === SetType.headBorders && !this.headBorders[value]) return refused("not_have_this_headBorders");
    return allowed;
  }

  /**
   * A `type` that matches none of the branches leaves everything as it was.
   */
  set(type: SetType, [value]: number[]) {
    const player = getRootPlayer(this);
    if (type === SetType.image) player.image = value;
    if (type === SetType.head) player.head = value;
    if (type === SetType.headBorders) player.headBorder = value;
    if (type === SetType.music) this.music = value;
    if (type === SetType.soundEffect) this.soundEffect = value;
    if (type === SetType.operation) this.operation = value;
  }

  setSpecialData(id: string, data: string) {
    this.specialData[id] = data;
  }
}
