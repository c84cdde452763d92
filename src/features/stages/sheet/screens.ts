import "./ChapterInfoCtrl.ts";
import "./RezirevaroCtrl.ts";
import "./RezirevaroFightTipCtrl.ts";
