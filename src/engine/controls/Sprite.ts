import { Image } from "./Image.ts";

/** A plain node for drawings and animations, with or without a picture of its own. */
export class Sprite extends Image {}
