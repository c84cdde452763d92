/*
 * Makes rows of digits and signs in several colours and sizes for counters and for the numbers of
 * a fight, plus two strips as grounds. Each row is given as a string of its characters, followed
 * by two sizes and a colour name.
 */
import { DIGITS } from "../../theme/digits.ts";
import { inFolder, numbered, signs, strip } from "../make.ts";
import type { Pictures } from "../Picture.ts";
import { palette } from "../palette.ts";

const { red, leaf } = palette;

/**
 * Rows for loss begin with a minus and rows for healing with a plus, before the ten digits, while
 * hit_text# has digits alone. Its colour is looked up with n - 1, so 1 is white and 6 violet.
 * There, as const keeps the colours as exact names instead of plain strings.
 */
export const numbers: Pictures = {
  ...inFolder("res/kit", {
    digitsGold: signs(DIGITS, 28, 36, "gold"),
    digitsWhite: signs(DIGITS, 28, 36, "white"),
    digitsRed: signs(DIGITS, 28, 36, "red"),
    digitsGreen: signs(DIGITS, 28, 36, "green"),
    numerals: signs("一二三四五六七八九十", 40, 48, "gold"),
  }),
  ...inFolder("res/comp", {
    fontClip_hurt: signs("-0123456789", 30, 40, "white"),
    fontClip_cri: signs("-0123456789", 34, 46, "red"),
    fontClip_heal: signs("+0123456789", 30, 40, "green"),
    fontClip_whiteS: signs("-0123456789", 30, 40, "white"),
    fontClip_yellowS: signs("-0123456789", 30, 40, "gold"),
    fontClip_redS: signs("-0123456789", 30, 40, "red"),
    fontClip_redB: signs("-0123456789", 40, 54, "red"),
    fontClip_greenS: signs("+0123456789", 30, 40, "green"),
    fontClip_miss: signs("闪避！", 32, 44, "blue"),
    fontClip_block: signs("格挡！", 32, 44, "gold"),
    buff_bg: strip(160, 48, leaf),
    debuff_bg: strip(160, 48, red),
  }),
  ...inFolder(
    "res/rezirevaro/combat",
    numbered("hit_text#", 1, 6, (n) =>
      signs("0123456789", 44, 58, (["white", "green", "blue", "gold", "red", "violet"] as const)[n - 1]),
    ),
  ),
};
