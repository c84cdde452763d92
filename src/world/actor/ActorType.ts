/**
 * Sorts actors by what they are and by how they get about.
 */
export enum ActorType {
  None = 0,
  NPC = 1,
  Hero = 2,
  Monster = 3,
  Trap = 4,
  Pet = 5,
  RobotHero = 6,
  OtherHero = 7,
  Building = 8,
  Ship = 9,
  OtherShip = 10,
  /** Number of kinds. */
  Count = 11,
}

export enum HabitType {
  None = 0,
  Land = 1,
  Flying = 2,
}
