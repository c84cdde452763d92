/*
 * Builds the chapter result screen for a successful run.
 */
import { chapterResult } from "../../../theme/chapterResult.tsx";

export default chapterResult({ title: "挑战成功", time: "通关用时：", won: true });
