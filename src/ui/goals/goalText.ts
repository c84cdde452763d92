import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { Lang } from "../../config/DB.ts";
import { DBC } from "../../config/DBC.ts";

const { ChapterStar } = Rezirevaro;

/** What fills the text of a star, where that isn't the bare parameter. */
const fillers: Partial<Record<Rezirevaro.ChapterStar, (param: string) => unknown[]>> = {
  [ChapterStar.CollectItems](param) {
    const [cid, count] = param.split("_");
    return [count, DBC.item.get(Number(cid))?.name ?? ""];
  },
  [ChapterStar.CompleteGuide]: (param) => [DBC.guide.get(Number(param))?.name ?? ""],
  [ChapterStar.KillSeedGroup]: (param) => [
    (DBC.seedGroup.get(Number(param))?.typeids ?? []).map((id) => DBC.monster.get(id)?.name ?? "").join(""),
  ],
};

/** What a star of a stage asks for, in words. Nothing for a kind that isn't known. */
export function goalText(star: Rezirevaro.ChapterStar, param = ""): string {
  if (!(star in ChapterStar)) return "";
  return Lang(`chapter_star_${star}`, ...(fillers[star]?.(param) ?? [param]));
}
