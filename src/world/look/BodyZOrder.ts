/** From back to front: what lies in the body node of an actor. */
export enum BodyZOrder {
  BackGround = 0,
  BackHorse = 1,
  BackWing = 2,
  /** The actor's own skeleton. */
  Hero = 3,
  FrontWing = 4,
  FrontHorse = 5,
}
