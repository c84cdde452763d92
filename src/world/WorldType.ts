/** What a world is for. */
export enum WorldType {
  None = 0,
  /** The harbour as a safe world. Players live in `RezirevaroMainCity`. */
  MainCity = 1,
  /** A fight in a chapter of the story. */
  Rezirevaro = 2,
  Training = 3,
  Guild = 4,
  worldBoss = 5,
  /** A duel with another player's team. */
  PK = 6,
  Carrier = 7,
  bossLevel = 8,
  /** The harbour, run as a fight without enemies. */
  RezirevaroMainCity = 9,
  /** The sky on which the ship sails between the stages of a chapter. */
  LevelMap = 10,
  SecretWorld = 11,
  Home = 12,
}

/** The layers of a world. A later one lies over an earlier one. */
export enum WorldLayerType {
  /** Bodies of monsters below the ground. */
  UnderGround = 0,
  /** Tiles. */
  Map = 1,
  /** Effects behind the actors. */
  BottomEffect = 2,
  /** Gates, altars, chests, and views that stand in the world. */
  SceneUI = 3,
  Mask = 4,
  Actors = 5,
  /** Effects over the actors, drops, warnings. */
  TopSFX = 6,
  /** Names and bars. */
  Attribute = 7,
  /** Floating numbers. */
  Text = 8,
  /** Bubbles and signs. */
  Expression = 9,
  /** Map effects before everything else. */
  TopEffect = 10,
  Debug = 11,
  /** Number of layers. */
  Count = 12,
}
