import { describe, expect, test } from "vitest";
import { figures } from "../../data/skeletons/figures.ts";
import { source } from "../../data/tables/index.ts";
import { altar } from "../../data/tables/world.ts";
import { Track } from "../../src/engine/skeleton/Track.ts";
import { bake } from "./skeletons/bake.ts";

const all = figures();
const walks = ["idle", "run", "die", "behit", "stun", "frozen", "attack_1"];
const jumps = ["jump_1", "pre_fall", "fall", "landing"];
const heroic = ["jump_2", "dash", "dodge", "slide", "push", "safe_idle", "safe_run", "attack_2", "skill_1", "skill_2"];

describe("what the game plays", () => {
  test.each([
    ["skin/swordsman/swordsman_1", [...walks, ...jumps, ...heroic]],
    ["skin/swordsman/swordsman_2", [...walks, ...jumps, ...heroic]],
    ["skin/hammersmith/hammersmith_1", [...walks, ...jumps, ...heroic]],
    ["skin/hammersmith/hammersmith_2", [...walks, ...jumps, ...heroic]],
    ["skin/monster/cloudling", [...walks, ...jumps, "show_dormancy", "show_wakeup"]],
    ["skin/monster/clockCrab", [...walks, ...jumps]],
    ["skin/monster/lanternImp", walks],
    ["skin/npc/captain", ["idle", "safe_idle"]],
  ])("%s has every animation, the idle one first", (file, names) => {
    const own = all[file].clips.map(({ name }) => name);
    expect(own).toEqual(expect.arrayContaining(names));
    expect(own[0]).toBe("idle");
  });

  test("altars have all animations of their rows", () => {
    for (const row of altar) {
      const clips = all[`effect/altar/${row.skin!.replace(".sk", "")}`].clips.map(({ name }) => name);
      const asked = Object.entries(row).flatMap(([column, value]) => (column.startsWith("ani") && value ? value : []));
      expect(clips, row.name).toEqual(expect.arrayContaining(asked));
    }
  });

  test("every skeleton that a table names is there", () => {
    const files = Object.keys(all);
    const named = new Set(JSON.stringify(source).match(/[\w/]+(?=\.sk")/g));
    const missing = [...named].filter((name) => !files.some((file) => `/${file}`.endsWith(`/${name}`)));
    expect(missing).toEqual([]);
  });

  test("monsters have the animations of their skills", () => {
    const skins = new Map(source.skin!.map((row) => [row.id, row]));
    const looks = new Map(source.skillClient!.map((row) => [row.id, row]));
    const missing = source.monster!.flatMap(({ id, skin = 0, natkSkillID = 0, skills = [] }) => {
      const { res, file } = skins.get(skin)!;
      const clips = all[`skin/${res}/${file}`].clips.map(({ name }) => name);
      const actions = [natkSkillID, ...skills].flatMap((skill) => looks.get(skill)?.action ?? []);
      return actions.filter((action) => !clips.includes(action)).map((action) => `${id} ${action}`);
    });
    expect(missing).toEqual([]);
  });

  test("a blow that strikes has an area, and its labels come in the order of a cast", () => {
    for (const [file, { clips }] of Object.entries(all)) {
      if (!file.startsWith("skin/")) continue;
      for (const { name, labels = [], colliders = {} } of clips) {
        const at = (label: string) => labels.filter((own) => own.name === label).map(({ time }) => time);
        if (at("hit").length === 0) continue;
        expect(Object.keys(colliders), `${file} ${name}`).toContain(name);
        expect(Math.min(...at("hit")), `${file} ${name}`).toBeGreaterThanOrEqual(at("launch")[0]);
        expect(Math.max(...at("hit")), `${file} ${name}`).toBeLessThan(at("backswing")[0]);
      }
    }
  });
});

test("the keys that are left say the same as the movement they were taken from", () => {
  const figure = { ...all["skin/hammersmith/hammersmith_1"], springs: [] };
  for (const clip of figure.clips) {
    const { bones = {} } = bake(figure, clip);
    const shin = new Track(0, bones.shinNear?.rotation ?? [[0, 0]]);
    const frames = Math.round((clip.duration * 30) / 1000);
    for (let frame = 0; frame <= frames; frame++) {
      const time = (frame * clip.duration) / frames;
      const meant = clip.pose(clip.loop ? time % clip.duration : time).shinNear.rotation!;
      expect(Math.abs(shin.valueAt(time) - meant), `${clip.name} at ${time}`).toBeLessThan(1);
    }
  }
});
