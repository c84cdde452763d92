/** Kinds of map objects of which `MapRecords` keeps a record. */
export const recordTypes = [
  "Spawner",
  "Port",
  "OtherHeroPort",
  "ShipPort",
  "Trap",
  "ForceMove",
  "Drop",
  "RelicAltar",
  "Altar",
  "LanternStrength",
  "TeleportAltar",
  "AddHPAltar",
  "BackMainCity",
  "LanternInteraction",
  "ArtifactGet",
  "RewardAltar",
  "SavePoint",
  "CreateLootPoint",
  "Remains",
  "LevelPoint",
  "ChapterLine",
  "SFX",
  "Area",
  "TriggerArea",
  "IsolationArea",
  "CheckMonsterArea",
  "SpawnMonsterArea",
  "SpecialbehaviorArea",
  "RecordPoint",
] as const;

/** Kinds that `spawnMapObjects` puts into the world. */
export const madeTypes = ["NPC", "Building", "UI", "Light", "DynamicPlatform"] as const;

/** Places that a mode of the game looks up by itself. */
export const markTypes = ["CabinOrigin", "ShipRoom"] as const;

export type RecordType = (typeof recordTypes)[number];
export type MadeType = (typeof madeTypes)[number];
export type MarkType = (typeof markTypes)[number];
export type MapObjectType = RecordType | MadeType | MarkType;

export const isRecordType = (type: string): type is RecordType => (recordTypes as readonly string[]).includes(type);
export const isMarkType = (type: string): type is MarkType => (markTypes as readonly string[]).includes(type);
export const isMadeType = (type: string): type is MadeType => (madeTypes as readonly string[]).includes(type);
