/** What a cast does by itself as soon as it has begun. */
export enum AutoSkillEventType {
  /** The caster's animation tells when to launch and to hit. */
  None = 0,
  Launch = 1,
  HitSignal = 2,
  Hit = 3,
}
