/*
 * Maps a name to a function that puts one actor into a running fight at a given place. Actors that
 * don't fight are put together here with an ActorFactory and get position and skin by hand, while
 * most others go through the spawn methods of the fight, which take a spawn point, a port or a
 * trap point. The tables must be read and the hero must stand in the world before a preset is
 * called, since sizes, skins and platforms are looked up at that moment.
 */
import { BattleCamp, BattleNeutral, GroupPosType, UnitType } from "../src/battle/battleTypes.ts";
import { DB } from "../src/config/DB.ts";
import { DBC } from "../src/config/DBC.ts";
import { clientPlayer } from "../src/model/player/rootPlayer.ts";
import type { BattleSharedComp } from "../src/modes/link/BattleSharedComp.ts";
import { getMonsterPropertiesForBattle } from "../src/modes/link/unitStats.ts";
import type { Actor } from "../src/world/actor/Actor.ts";
import { ActorFactory } from "../src/world/actor/ActorFactory.ts";
import { ActorType } from "../src/world/actor/ActorType.ts";
import { OtherHeroMgr } from "../src/world/actor/OtherHeroMgr.ts";
import { BattleUnitSlot } from "../src/world/actor/slots.ts";
import { Facing } from "../src/world/Consts.ts";
import { Port, SpawnPoint, TrapPoint } from "../src/world/map/records.ts";

interface Stand {
  fight: BattleSharedComp;
  hero: Actor;
  /** Of the player, for those who stand beside the one he steers. */
  heroUid: number;
  /**
   * The place on the ground. Smaller y is higher, so presets that hang something in the air
   * subtract from it.
   */
  x: number;
  y: number;
}

const TOWNSMAN = 30001;
/**
 * The barrel and the box are spawned through the same call as the cloud, so all three are ids of
 * monsters.
 */
const [CLOUD, BARREL, BOX] = [20101, 21001, 21002];
const SPIKES = 501;

const vocationOf = ({ heroUid, fight }: Stand) => {
  // Falls back to vocation 8 when the uid has no actor in the fight, the actor has no battle unit,
  // or its vocation is 0.
  const unit = fight.findActorByUID(heroUid)?.getComp(BattleUnitSlot)?.unit;
  return DBC.heroVocation.need(unit?.vocation || 8);
};

/** Somebody who doesn't fight. */
function peaceful(stand: Stand, type: ActorType, id: number, dress: (factory: ActorFactory) => ActorFactory) {
  const isHero = type === ActorType.Hero;
  // For a hero the id is a uid and no key of a table, so size and skin come from his vocation. For
  // the others it is a row of the monster table.
  const { width, height, skin } = isHero ? vocationOf(stand) : DBC.monster.need(id);
  // The parts are chosen on the factory, and place and platform are set, before init runs. The
  // skin comes last.
  const { actor } = dress(new ActorFactory(stand.hero.world, type, id, width, height));
  actor.setPosition(stand.x, stand.y);
  actor.markLandPlatform();
  actor.init();
  actor.loadSkin(skin);
}

/**
 * The spawn point carries the platform below it, which is looked up in the hero's level, so the
 * hero must be in the same world as the fight.
 */
const spawnAt = ({ hero, x, y }: Stand) => new SpawnPoint(0, x, y, hero.level.getLandPlatform(x, y), 0, Facing.Left, 0);

const monster = (stand: Stand, id: number) => stand.fight.spawnMonsters(spawnAt(stand), id);

/** A townsman who fights on the heroes' side. */
function fightingTownsman({ fight, x, y }: Stand) {
  // Later spreads win: the townsman's columns replace the cloud's, which only fill in what his row
  // lacks. Attribute 101 replaces that of both.
  const row = { ...DBC.monster.need(CLOUD), ...DBC.monster.need(TOWNSMAN), attribute: 101 };
  // The unit below gets the index of this context as its tid, so the context is allocated and
  // filled before the unit is added.
  const context = fight.allocCreateContext();
  context.NPC({ x, y, facing: Facing.Right }, row);
  fight.bf.addUnit({
    type: UnitType.Creature,
    neutral: BattleNeutral.UNneutral,
    camp: BattleCamp.Hero,
    pos: GroupPosType.Front,
    vocation: 0,
    tid: context.index,
    width: row.width,
    height: row.height,
    propertys: getMonsterPropertiesForBattle(DB.AttributeJson.get(row.attribute)!),
    skills: {},
  });
}

/** One of each way in which actors are made. */
export const presets: Record<string, (stand: Stand) => unknown> = {
  playerSafeAreaDefault: (stand) => peaceful(stand, ActorType.Hero, stand.heroUid, (f) => f.playerSafeAreaDefault()),
  heroSafeAreaDefault: (stand) =>
    peaceful(stand, ActorType.Hero, stand.heroUid, (f) => f.heroSafeAreaDefault(stand.hero, 90)),
  heroCarrier: (stand) => peaceful(stand, ActorType.Hero, stand.heroUid, (f) => f.heroCarrier()),
  // Doesn't go through peaceful, because size and skin come from the pet table. It starts 60 above
  // the place and marks no platform to land on.
  petSafeAreaDefault: (stand) => {
    const row = DBC.pet.rows()[0];
    const factory = new ActorFactory(stand.hero.world, ActorType.Pet, row.id, row.width, row.height);
    const { actor } = factory.petSafeAreaDefault(stand.hero, 60);
    actor.setPosition(stand.x, stand.y - 60);
    actor.init();
    actor.loadSkin(row.skin);
  },
  npcDefault: (stand) => peaceful(stand, ActorType.NPC, TOWNSMAN, (f) => f.npcDefault().chatter().funcSign()),
  buildingDefault: (stand) => peaceful(stand, ActorType.Building, BOX, (f) => f.buildingDefault()),

  monsterDefault: (stand) => monster(stand, CLOUD),
  singleMonsterDefault: (stand) => stand.fight.spawnSingleMonster(spawnAt(stand), CLOUD, stand.hero),
  secretMonster: (stand) => {
    stand.fight.spawnSecretMonster({ id: 0, x: stand.x, y: stand.y }, CLOUD, 0);
  },
  breakable: (stand) => monster(stand, BARREL),
  box: (stand) => monster(stand, BOX),
  trapDefault: ({ fight, x, y }) => fight.spawnTrap(SPIKES, new TrapPoint(SPIKES, x, y)),
  battleHeroDefault: ({ fight, heroUid, x, y }) => fight.spawnPlayerHero(heroUid, new Port(1, x, y)),
  battleRobotHero: (stand) => {
    // The first robot of the table. Its id is passed negated, which keeps it apart from the ids of
    // monsters.
    const id = DBC.robot.keys()[0];
    stand.fight.spawnRobotHero(spawnAt(stand), -id, (row) => OtherHeroMgr.inst.getOneHeroRobotDateByCFG(row));
  },
  battleOtherHeroDefault: ({ fight, x, y }) => {
    // Needs a player set beforehand. The slice leaves one hero of his, or none if he has none.
    const player = clientPlayer()!;
    fight.spawnOtherHero(player, OtherHeroMgr.inst.getHerosByData(player).slice(0, 1), new Port(1, x, y));
  },
  battleNPCDefault: fightingTownsman,
  battlePetDefault: ({ fight, x, y }) => {
    const pet = DBC.pet.rows()[0];
    // Holds just enough of a player's pets for one to be spawned: usePet names key 1, and the pet
    // there has no level values and no skills. The cast to never silences the type check, so a
    // further field that spawnPet comes to read must be added here by hand.
    const owner = { usePet: 1, pets: { 1: { cid: pet.id, getLevelCfg: () => ({}), applyStat1() {}, skills: {} } } };
    fight.spawnPet({ pet: owner } as never, new Port(1, x, y));
  },
  shipDefault: ({ fight, x, y }) => fight.spawnOtherShip(1, { x, y: y - 260 }, DB.HomeBridgeLevelJson.keys()[0]),
};
