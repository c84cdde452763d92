/*
 * Builds the chapter result screen for a failed run.
 */
import { chapterResult } from "../../../theme/chapterResult.tsx";

export default chapterResult({ title: "挑战失败", time: "失败用时：", won: false });
