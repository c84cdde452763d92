import "./ChapterCtrl.ts";
import "./ChapterMapCtrl.ts";
import "./LevelMapCtrl.ts";
