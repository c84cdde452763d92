import { GG } from "../../../common/GameGlobal.ts";
import { randomBetween } from "../../../common/MathUtil.ts";
import { DropPerformanceType } from "../../../common/names/Rezirevaro.ts";
import { DB } from "../../../config/DB.ts";
import { SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";

const { Exp, Gold, RewardBoxGold, Diamond, Money, Other } = DropPerformanceType;

type Range = readonly number[];

/** How a drop sets out. Speeds are pixels per second, what each frame adds to them too. */
export interface Launch {
  readonly x: Range;
  /** Upwards. */
  readonly y: Range;
  /** Coins bounce and are off, all else comes to lie: upwards again after the first landing. */
  readonly rebound?: Range;
  readonly fly: number;
  readonly flyGain: number;
}

export const between = ([from, to]: Range): number => randomBetween(from, to);

/** @param wave of a fountain, from 1 */
export function performanceOf(kind: SpecialGachaType | undefined, cid: number, wave?: number): DropPerformanceType {
  if (kind === SpecialGachaType.Temp && cid === CurrencyType.Diamond) return Diamond;
  if (kind !== SpecialGachaType.Item) return Other;
  if (cid === CurrencyType.Money) return Money;
  if (cid === CurrencyType.HeroExp) return Exp;
  if (cid === CurrencyType.Diamond) return Diamond;
  if (DB.ItemJson.get(cid)?.useType !== ItemUseType.GoldItem) return Other;
  return wave ? RewardBoxGold : Gold;
}

export function launchOf(type: DropPerformanceType, kind: SpecialGachaType | undefined, wave = 1): Launch {
  const { Setting } = GG;
  const flight = { fly: Setting.DROP_FLY_SPEED, flyGain: Setting.DROP_FLY_ACC };
  if (type === Other) {
    return kind === SpecialGachaType.Equip
      ? { x: Setting.DROP_EQUIP_FALL_SPEED_RANGE_X, y: Setting.DROP_EQUIP_FALL_SPEED_RANGE_Y, ...flight }
      : { x: Setting.DROP_OTHER_FALL_SPEED_RANGE_X, y: Setting.DROP_OTHER_FALL_SPEED_RANGE_Y, ...flight };
  }
  if (type === Exp) {
    return {
      x: Setting.DROP_EXP_INIT_SPEED_RANGE_X,
      y: Setting.DROP_EXP_INIT_SPEED_RANGE_Y1,
      rebound: Setting.DROP_EXP_INIT_SPEED_RANGE_Y2,
      fly: Setting.DROP_EXP_MAX_SPEED,
      flyGain: 0,
    };
  }
  const rebound = Setting.DROP_DIAMOND_INIT_SPEED_RANGE_Y2;
  if (type === RewardBoxGold) {
    const x = Setting.DROP_REWARD_BOX_GOLD_WAVE_X_RANGE_SPEED[wave - 1];
    return { x, y: Setting.DROP_REWARD_BOX_GOLD_WAVE_Y_RANGE_SPEED[wave - 1], rebound, ...flight };
  }
  const { DROP_DIAMOND_INIT_SPEED_RANGE_X: x, DROP_DIAMOND_INIT_SPEED_RANGE_Y1: y } = Setting;
  return { x, y, rebound, ...flight };
}

/** In a secret world all loot flies up and then to the ship that has made the kill. */
export const launchInSecretWorld = (): Launch => {
  const {
    DROP_GOLD_SPEED_RANGE_X: x,
    DROP_GOLD_SPEED_RANGE_Y: y,
    DROP_EXP_INIT_SPEED,
    DROP_EXP_ACC_SPEED,
  } = GG.Setting;
  return { x, y, fly: DROP_EXP_INIT_SPEED, flyGain: DROP_EXP_ACC_SPEED };
};
