/*
 * Loads both daily screens and hands dailyStages to redSources as dailyMaps.
 */
import { redSources } from "../../../ui/red/redSources.ts";
import "./DailyActionLevelMapCtrl.ts";
import "./DailyActionListLevelMapCtrl.ts";
import { dailyStages } from "../dailyStages.ts";

redSources.dailyMaps = dailyStages;
