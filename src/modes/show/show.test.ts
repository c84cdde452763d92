/*
 * Checks what hits and buffs show in a small fight between a hero at 300 and a crab at 400. Hits
 * and buffs enter through the notify object of the battle, as the simulation would send them, and
 * the events they cause are gathered in heard, so the order of its entries matters too. Time moves
 * only when a test runs the clock or the place. The last two tests leave hits aside and look at
 * the bars above actors, for which the scene pack must be loaded first.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { SkillHitOutcome } from "../../battle/skill/SkillHitOutcome.ts";
import { SkillTypeEm } from "../../battle/skill/SkillTypeEm.ts";
import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { Lang } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import { loadScenePack } from "../../engine/scene/scenePack.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { FontType } from "../../ui/tip/FontType.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { worldServices } from "../../world/services.ts";
import { openFight } from "../scripts/testing/openFight.ts";

const CRAB = 100;
const BLOW = 7;
/**
 * Its row has hitStopFrames but no skillType, so it tells a skill from a normal attack in both the
 * font and the hit stop.
 */
const ART = 8;
/**
 * Must be an id that isSkillID refuses, or the burns below would be read as skills.
 */
const FIRE = 1000001;
const { None, Normal, Dodge, Crit, Double, Def } = SkillHitOutcome;

let place: ReturnType<typeof openFight>;
let hero: Unit;
let crab: Unit;
let ears: Listening<unknown[]>;
const heard: unknown[] = [];

beforeEach(() => {
  // The lists may be empty but must be there, because HitShow indexes into them without a check.
  const look = { castSoundId: [], behitSoundId: [], behitEffect: [] };
  place = openFight(
    {
      monster: [{ id: CRAB, name: "蟹", bigHP: 1 }],
      skill: [
        { id: BLOW, skillType: SkillTypeEm.NormalAtk, hitStopFrames: 6 },
        { id: ART, hitStopFrames: 6 },
      ],
      buff: [{ id: FIRE, buffVFX: "fire.sk" }],
    },
    { skillClient: [BLOW, ART].map((id) => ({ id, ...look })) },
  );
  hero = place.hero(300);
  crab = place.monster(CRAB, 400);
  heard.length = 0;
  ears = new Listening(heard)
    .on(Evt.TIP_SHOW_UNIT_ATTR_CHNG, (text: string, font: FontType) => void heard.push([text, font]))
    .on(Rezirevaro.Evt.UPDATE_COMBO_COUNT, () => void heard.push("combo"))
    .on(Rezirevaro.Evt.UPDATE_BUFF_SHOW, (buff: number) => void heard.push(buff));
});
afterEach(() => {
  ears.end();
  // Shared by the whole program, so a steered hero would otherwise leak into the next test.
  worldServices.handCtrl = undefined;
  place.close();
});

/**
 * The defaults are evaluated at each call, so they mean the units that beforeEach has just made.
 */
function hit(source: number, outcome: SkillHitOutcome, damage?: number, heal?: number, by = hero, on = crab) {
  const { notify } = place.fight.bf;
  notify!.onSkillOrBuffHit(0, by.id, 1, source, on.id, outcome, damage, heal, 0, 0, false, 0, 0, 0, 0);
}

// A dodge is the one case without a combo. For a block the word comes before the number, and a
// cure counts for the combo although it does no damage.
test.each<[string, hit: Parameters<typeof hit>, seen: unknown[]]>([
  ["a blow that is dodged", [BLOW, Dodge], [[Lang("battlefont_textdodge"), FontType.Dodge]]],
  [
    "a blow that is blocked",
    [BLOW, Def, 40],
    [[Lang("battlefont_textdef"), FontType.Def], ["-40", FontType.Normal], "combo"],
  ],
  ["a skill", [ART, Normal, 90], [["-90", FontType.Skill], "combo"]],
  ["twice at once", [ART, Double, 90], [["-90", FontType.Skill], "combo"]],
  ["a critical burn", [FIRE, Crit, 30], [["-30", FontType.Critical], "combo"]],
  ["a burn", [FIRE, None, 30], [["-30", FontType.BuffPeriodic], "combo"]],
  ["a cure", [ART, None, undefined, 80], [["+80", FontType.Heal], "combo"]],
])("what is read over whom it meets: %s", (_what, args, seen) => {
  hit(...args);
  expect(heard).toEqual(seen);
});

test.each([
  ["the player's own blow", BLOW, true, true],
  ["a skill of his", ART, true, false],
  ["a blow of somebody else", BLOW, false, false],
])("time stops for a moment: %s", (_what, skill, isSteered, stops) => {
  const effect = { isPaused: false, destroyed: false, pause: vi.fn(), resume: vi.fn() };
  hero.attackSFX = effect as unknown as Skeleton;
  // When the hero isn't steered, the crab takes that place, so a controlled actor exists but its
  // typeID differs from the caster's.
  const handlerActor = (isSteered ? hero : crab).data as Actor;
  worldServices.handCtrl = { handlerActor, handCtrlSwitches() {} } as never;
  hit(skill, Normal, 10);
  const calls = () => [effect.pause.mock.calls.length, effect.resume.mock.calls.length];
  // The row's 6 frames last 100 ms: after 90 the effect must still be paused, and after 110 it
  // must have resumed, once.
  clock.run(90);
  expect(calls()).toEqual([stops ? 1 : 0, 0]);
  clock.run(20);
  expect(calls()).toEqual(stops ? [1, 1] : [0, 0]);
});

test("whoever is struck turns on whom he wasn't fighting yet", () => {
  const other = place.hero(320);
  hit(BLOW, Normal, 5);
  hit(BLOW, Normal, 5, undefined, other);
  expect(crab.target).toBe(hero);
  // The hero is the one who dies here. The crab's target is then no longer alive, so the next blow
  // that does damage may replace it.
  hero.kill(crab);
  hit(BLOW, Normal, 5, undefined, other);
  expect(crab.target).toBe(other);
});

test("armour hides what it keeps off", () => {
  const { notify } = place.fight.bf;
  crab.state.set(StateType.SUPER_ARMOR, true);
  // The row of the buff doesn't say that it is positive, so super armour hides it. The second call
  // differs in its own id and comes after the armour is gone.
  notify!.onUnitAddBuff(crab, 1, FIRE, 1000, 1000, 1);
  expect(heard).toEqual([]);
  crab.state.set(StateType.SUPER_ARMOR, false);
  notify!.onUnitAddBuff(crab, 2, FIRE, 1000, 1000, 1);
  expect(heard).toEqual([FIRE]);
});

test("of those who stand together only the last one has room for the numbers of his health", async () => {
  await loadScenePack();
  const { actorTopBarMgr } = place.world;
  // Two groups: 600 and 650 are near enough to crowd each other, and the other two share one spot.
  // In both, the later hero keeps his numbers.
  const heroes = [600, 650, 1000, 1000].map((x) => place.hero(x).data as Actor);
  for (const each of heroes) actorTopBarMgr.show(each);
  place.run(0.1);
  expect(heroes.map((each) => actorTopBarMgr.isExistenceEntries(each)!.lab_hp.visible)).toEqual([
    false,
    true,
    false,
    true,
  ]);
});

test("a name that a story hides stays hidden when the player is named", async () => {
  await loadScenePack();
  const { actorTopBarMgr } = place.world;
  const actor = crab.data as Actor;
  actorTopBarMgr.show(actor);
  const bar = actorTopBarMgr.isExistenceEntries(actor)!;
  // Shows that the name was visible before, so that the last check proves the hiding and not a bar
  // that never had a name.
  expect(bar.img_name.visible).toBe(true);
  bar.setNameAndHpParam(true, false);
  E.event(Rezirevaro.Evt.SET_PLAYER_NAME);
  expect(bar.img_name.visible).toBe(false);
});
