/** What a body is and whose side it is on. Bits of a body's `tag`, also used to say what a query looks for. */
export enum CollisionTags {
  None = 0,
  Platform = 1,
  Wall = 2,
  Actor = 4,
  /** The player's side. */
  SelfCamp = 8,
  OtherCamp = 16,
  CampMask = 24,
  SelfCampActor = 12,
  OtherCampActor = 20,
  Projectile = 32,
  ProjectileSelfCamp = 40,
  ProjectileOtherCamp = 48,
}

/** Tag of an actor by the group of its battle unit: 1 for the player's camp, 2 for any other. */
export const kGroupTags: readonly CollisionTags[] = [
  CollisionTags.Actor,
  CollisionTags.SelfCampActor,
  CollisionTags.OtherCampActor,
];
