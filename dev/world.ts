// A world with a practice fight: ?map=1001&hero=8&monsters=20101,20201. A click or the arrow keys move the hero, up jumps,
// down drops, Shift dashes, J strikes, 1 to 4 cast his skills, M brings another monster, F lets the monsters strike back.
// With &minds everybody but the hero acts by himself.
import { gamesetting } from "../data/settings/gamesetting.ts";
import { registerAllLeafs } from "../src/ai/registerAllLeafs.ts";
import { BattleField } from "../src/battle/BattleField.ts";
import type { BattleFieldNotify } from "../src/battle/BattleFieldNotify.ts";
import { BattleCamp, BattleNeutral, GroupPosType, UnitType } from "../src/battle/battleTypes.ts";
import { initSkillAndBuffConfigs } from "../src/battle/rows/initSkillAndBuffConfigs.ts";
import { SkillConfig } from "../src/battle/rows/SkillConfig.ts";
import type { SkillCast } from "../src/battle/skill/SkillCast.ts";
import { SkillHitOutcome } from "../src/battle/skill/SkillHitOutcome.ts";
import { SkillTypeEm } from "../src/battle/skill/SkillTypeEm.ts";
import { inertHost } from "../src/battle/testing/fight.ts";
import type { Unit } from "../src/battle/unit/Unit.ts";
import type { UnitInitData } from "../src/battle/unit/UnitInitData.ts";
import { GG } from "../src/common/GameGlobal.ts";
import { coLoad } from "../src/common/loadRes.ts";
import { RV } from "../src/common/RV.ts";
import { ConfigJsonCtrl } from "../src/config/ConfigJsonCtrl.ts";
import { DB } from "../src/config/DB.ts";
import { DBCConfig } from "../src/config/DBCConfig.ts";
import { clock } from "../src/engine/Clock.ts";
import { keyboard } from "../src/engine/keyboard.ts";
import { Node } from "../src/engine/Node.ts";
import { stage } from "../src/engine/Stage.ts";
import type { Touch } from "../src/engine/Touch.ts";
import { Player } from "../src/model/player/Player.ts";
import { setGlobalPlayer } from "../src/model/player/rootPlayer.ts";
import { getHeroSkillData, getMonsterSkills } from "../src/modes/link/unitSkills.ts";
import { getMonsterPropertiesForBattle } from "../src/modes/link/unitStats.ts";
import type { Actor } from "../src/world/actor/Actor.ts";
import { ActorEvents } from "../src/world/actor/ActorEvents.ts";
import { ActorFactory } from "../src/world/actor/ActorFactory.ts";
import { ActorInputType } from "../src/world/actor/ActorInput.ts";
import { ActorType } from "../src/world/actor/ActorType.ts";
import { BattleUnitSlot, BrainSlot, FlashSlot, KinematicSlot, NavigationSlot } from "../src/world/actor/slots.ts";
import { CameraType } from "../src/world/CameraType.ts";
import { Facing } from "../src/world/Consts.ts";
import { current } from "../src/world/current.ts";
import { createMap } from "../src/world/flow/createMap.ts";
import { MoveAttrMode } from "../src/world/kinematics/states.ts";
import { FindPlatformDir } from "../src/world/level/Ground.ts";
import { PressKey } from "../src/world/PressKey.ts";
import { Rect } from "../src/world/Rect.ts";
import { World } from "../src/world/World.ts";
import { WorldType } from "../src/world/WorldType.ts";
import { openPage } from "./open.ts";

await openPage(1440, (1440 * innerHeight) / innerWidth);
GG.Setting = gamesetting;
const parameters = new URLSearchParams(location.search);
await ConfigJsonCtrl.asyncLoadJson();
DBCConfig.readTables();
GG.ResMeta = (await coLoad("dynamic/datas/json/res.meta", "json")) ?? {};
if (parameters.has("minds")) registerAllLeafs();
SkillConfig.regBuiltinTags();
initSkillAndBuffConfigs();

const player = new Player();
setGlobalPlayer(player);
player.hero.addHero(Number(parameters.get("hero") ?? 8), 1, 1);
const { main: hero } = player.hero;

// The map hangs in a node of the main screen.
const main = stage.addChild(new Node());
Object.assign(RV, { UI: { getMain: () => ({ view: { node: () => main } }) } });

const world = new World(await createMap(Number(parameters.get("map") ?? 1001)));
current.world = world;
current.type = WorldType.Training;
world.camera.cameraType = CameraType.HeroFocus;

// ---- the fight

const field = new BattleField(inertHost);
const everywhere = new Rect(-5000, -5000, 5000, 5000);
const makers = new Map<number, (unit: Unit) => Actor>();
let made = 0;

const nothing = () => {};
field.notify = {
  ...(Object.fromEntries(
    ["onUnitDead", "onUnitStatSet", "onUnitPowerSet", "onUnitPowerSetMax", "onUnitAddBuff", "onUnitDelBuff"]
      .concat("onUnitUpdateBuff", "onSkillCastFinished", "onSkillLaunchBegin", "onSkillLaunch", "onSkillHitEvent")
      .concat("onSkillFailure", "onSkillCooldown")
      .map((name) => [name, nothing]),
  ) as unknown as BattleFieldNotify),
  onUnitCreate: (unit) => void makers.get(unit.tid)!(unit),
  onUnitDead: ({ data }) => data?.setLiveAndBrainState(false),
  onUnitDestroy: ({ data }) => (data as Actor).requestDestroy(),
  onSkillCast({ caster, castID, skillID, cfg, isMotionSkill }: SkillCast) {
    const action = DB.SkillClientJson.get(skillID)?.action[0];
    if (!action || isMotionSkill) return;
    (caster.data as Actor).addCastEvent(castID, action, cfg.skillType === SkillTypeEm.NormalAtk);
  },
  onSkillOrBuffHit(_index, _caster, _cast, _id, targetID, outcome) {
    const actor = field.getUnit(targetID)?.data as Actor | undefined;
    if (!actor || outcome === SkillHitOutcome.Dodge) return;
    actor.getComp(FlashSlot)?.flash();
    actor.addEvent(ActorEvents.Behit);
  },
};

function fighter(data: Partial<UnitInitData>, make: (unit: Unit) => Actor): Actor {
  const tid = ++made;
  makers.set(tid, make);
  const unit = field.addUnit({
    type: UnitType.Creature,
    neutral: BattleNeutral.UNneutral,
    camp: 666,
    pos: GroupPosType.Front,
    vocation: 0,
    tid,
    skills: {},
    width: 60,
    height: 120,
    ...data,
  });
  const actor = unit.data as Actor;
  actor.moveAttrMode = MoveAttrMode.FromUnit;
  return actor;
}

function stand(actor: Actor, x: number, y: number, skin: number): Actor {
  actor.setPosition(x, y);
  actor.init();
  actor.land();
  actor.loadSkin(skin);
  return actor;
}

const port = world.records.ports[0] ?? { x: 300, y: 300 };
const vocation = DB.HeroVocationJson.get(hero.cid)!;
const weaponType = DB.WeaponJson.get(vocation.weaponId)?.weaponType;
const leader = fighter(
  {
    camp: BattleCamp.Hero,
    vocation: hero.cid,
    propertys: hero.getPropertysForBattle(),
    skills: getHeroSkillData(hero),
    width: vocation.width,
    height: vocation.height,
  },
  (unit) => {
    const factory = new ActorFactory(world, ActorType.Hero, hero.uid, vocation.width, vocation.height);
    factory.battleHeroDefault(unit, weaponType, vocation.sightArea, everywhere).interactor().mouseCtrl();
    return stand(factory.actor, port.x, port.y, vocation.skin);
  },
);
world.setFocusActor(leader);
leader.enableComp(BrainSlot, false);

const ids = (parameters.get("monsters") ?? "20101").split(",").map(Number);
function callMonster(id = ids[made % ids.length]) {
  const row = DB.MonsterJson.get(id)!;
  const propertys = getMonsterPropertiesForBattle(DB.AttributeJson.get(row.attribute)!);
  fighter({ propertys, skills: getMonsterSkills(row), width: row.width, height: row.height }, (unit) => {
    const factory = new ActorFactory(world, ActorType.Monster, id, row.width, row.height);
    factory.singleMonsterDefault(unit, row.sightArea, row.habit, Boolean(row.useSKCollision));
    // Whatever stands there, it comes down on top.
    return stand(factory.actor, leader.x + 260 + 120 * (made % 3), leader.y - 360, row.skin);
  });
}
for (const id of ids) callMonster(id);

// ---- the hands

const [jump, drop, dash, more, back] = [38, 40, 16, 77, 70].map((code) => new PressKey(code));
const casts = [74, 49, 50, 51, 52].map((code) => new PressKey(code));
const unit = leader.getComp(BattleUnitSlot)!.unit;
const ask = (type: ActorInputType) => leader.inputs.getInput(type);

function nearestEnemy(): Unit | undefined {
  const enemies = field.getUNneutralTargetUnits(unit.camp).filter((enemy) => !enemy.isDead());
  return enemies.sort((a, b) => Math.abs(a.x - unit.x) - Math.abs(b.x - unit.x))[0];
}

function cast(slot: number) {
  const target = nearestEnemy();
  unit.setTarget(target);
  if (target) leader.faceToPosition(target.x);
  const { normalSkillDatas = [], ultimateSkillDatas = [], resonanceSkillDatas = [] } = unit.allSkillData;
  const inTheAir = leader.getComp(KinematicSlot)!.jumping;
  const skill =
    slot === 0
      ? unit.getNAtkSkillData()
      : [...normalSkillDatas, ...ultimateSkillDatas, ...resonanceSkillDatas][slot - 1];
  if (skill) unit.castNormalSkill(skill, inTheAir);
}

function steer() {
  const way = Number(keyboard.isDown(39)) - Number(keyboard.isDown(37));
  if (way !== 0) {
    leader.getComp(NavigationSlot)!.stop();
    ask(ActorInputType.Move).Move(way > 0 ? Facing.Right : Facing.Left);
  }
  if (jump.tick().isPress) ask(ActorInputType.Jump).Jump();
  if (drop.tick().isPress) ask(ActorInputType.Fall).Fall();
  if (dash.tick().isPress) {
    ask(ActorInputType.Dash).Dash(leader.facing, leader.x + 300 * leader.facing, leader.y, 1600, true, false, true);
  }
  for (const [slot, key] of casts.entries()) if (key.tick().isPress) cast(slot);
  if (more.tick().isPress) callMonster();
  if (back.tick().isPress) {
    for (const enemy of field.getUNneutralTargetUnits(unit.camp)) {
      enemy.setTarget(unit);
      enemy.data?.faceToPosition(unit.x);
      const skill = enemy.getNAtkSkillData();
      if (skill) enemy.castNormalSkill(skill, false);
    }
  }
}

stage.on("click", ({ stageX, stageY }: Touch) => {
  const { x, y } = world.root.fromStage(stageX, stageY);
  // A click into the ground means its surface.
  const platform = world.level.getLandPlatform(x, y) ?? world.level.findPlatformVertical(x, y, FindPlatformDir.Up);
  world.clickEvent.MapClick(platform, x, y);
});

clock.everyFrame(world, () => {
  steer();
  for (const actor of world.actors) actor.getComp(BattleUnitSlot)?.tickSyncUnitPosition();
  field.update(world.time * 1000);
  world.update(clock.delta / 1000);
});

Object.assign(globalThis, { practice: { world, field, leader, callMonster } });
