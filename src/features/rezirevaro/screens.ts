import "./ChapterInfoCtrl.ts";
