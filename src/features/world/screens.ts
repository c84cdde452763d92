import "./loadChapterCtrl.ts";
import "./VideoMainCtrl.ts";
