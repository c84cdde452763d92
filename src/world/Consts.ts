/** Figures of the world: pixels, seconds, pixels per second (and per second squared) unless a name says otherwise. */
export const Consts = {
  /** Gravity. */
  kDefaultG: 3000,
  TileWidth: 60,
  TileHeight: 60,

  /** How far above its target a flying actor aims. */
  BirdsFlightHeight: 50,
  /** Rows and columns that a jump between platforms spans at most. */
  JumpTileHeight: 3,
  JumpTileWidth: 4,

  /** How close an actor comes to one that it was sent to. */
  ActorInteractionRangeMin: 50,
  ActorInteractionRangeMax: 150,

  MoveDT: 1 / 30,
  MoveSpeed: 300,
  JumpWidth: 250,
  JumpHeight: 190,
  JumpTimeToPeak: 0.35,
  JumpTimeMin: 0.15,
  FlashTime: 0.1,
  CharColliderWidth: 60,
  CharColliderHalfWidth: 30,
  CharColliderHeight: 60,
  ArriveTimeToTarget: 0.15,
  ArriveEpsilon: 10,
  SpawnRadius: 300,
  PortRadius: 100,
  PortArriveRadius: 30,

  DashDefaultDistance: 300,
  SlideMoveDefaultDistance: 1,
  DashSpeed: 1600,
  /** Hover after a dash. */
  FloatingTime: 0.22,
  /** Reach of swipes and slashes. */
  SlideMoveRange: 360,
  /** Run-down after a dash. */
  SlowDownTime: 0.4,
  PriorityMoveRange: 0.7 * 360,
  ProximityFactor: 100,
  StrikeBackDistance: 80,
  StrikeBackSpeed: 1200,
  DashTriggerCD: 1,
  DashTriggerProperbility: 0.5,
  BulletPeak: 120,

  /** Where floating numbers end, from where they start. */
  TextOffsetYDamage: -70,
  TextOffsetYHeal: -100,
  TextOffsetYCritical: 130,
  /** Degrees. */
  TextOffsetAngleCritical: 90,
  /** Jitter of a hit effect on its target. */
  TextOffsetOrigin: 10,

  /** Draw order of the world's own layers. */
  MapClickLayerZ: -1,
  MapRootZ: -2,
  MapLayerTopZ: -3,

  /** Fastest drop of a flying actor. */
  VelYMax: 1770,
  DodgeBackDistance: 80,
  DodgeBackSpeed: 800,
  SightHeight: 180,
  PursueSightHalfHeight: 360,
  FloatSpeedEpsilon: 300,
  /** Share of its speed that is left to an actor walking into an enemy. */
  ActorCollisionVelXScale: 0.1,

  /** Skin of a trap whose row names none. */
  TrapDefaultSkID: 3002,
  /** One room cell of the home ship. */
  CarrierRoomWidth: 780,
  CarrierRoomHeight: 300,
  /** A press that moves further is a drag. */
  DragDeadZone: 10,
} as const;

/** The way an actor looks, also the sign of its steps. */
export enum Facing {
  Left = -1,
  Right = 1,
}
