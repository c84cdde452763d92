import "./loadChapterCtrl.ts";
import "./VideoMainCtrl.ts";
import "./BossAppearCtrl.ts";
