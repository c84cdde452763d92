import type { RandomNames } from "../../../common/GameGlobal.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { random } from "../../../common/random.ts";
import { NetMgr } from "../../../net/NetMgr.ts";

/** Lists without a fitting pair would be drawn from for ever. */
const MAX_DRAWS = 1000;

const pick = (parts: readonly string[]) => parts[Math.floor(random() * parts.length)] ?? "";

/** Draws names for heroes. */
export class RandomNameMgr {
  private static _ins?: RandomNameMgr;
  static get ins(): RandomNameMgr {
    RandomNameMgr._ins ??= new RandomNameMgr();
    return RandomNameMgr._ins;
  }

  private constructor() {
    GG.loadJs<RandomNames>(ResourceMgr.RES_GAME_RANDOMNAME_PATH)
      .then((names) => {
        GG.RandomName = names;
        console.log("Random names are there");
      })
      .catch((error) => console.warn(error.message));
  }

  /** A name that the server takes and that isn't `perName`. Nothing when there is none to be had. */
  static randomName(isMale: boolean, perName?: string): string | undefined {
    const lists = GG.RandomName;
    if (!lists) return undefined;
    const { commonFirst, manFirst, girlFirst, manName, girlName } = lists;
    const first = [...commonFirst, ...(isMale ? manFirst : girlFirst)];
    for (let i = 0; i < MAX_DRAWS; i++) {
      const name = pick(first) + pick(isMale ? manName : girlName);
      if (name === perName) continue;
      if (NetMgr.inst.player.isValidPlayerName(name) && RandomNameMgr.checkShieldWord(name)) return name;
    }
    return undefined;
  }

  /** False if the name shares a character with any blocked word. */
  static checkShieldWord(name: string): boolean {
    const blocked = new Set((GG.RandomName?.shieldWord ?? []).join(""));
    return ![...name].some((character) => blocked.has(character));
  }
}
