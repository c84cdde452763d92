import "./BattleLoseCtrl.ts";
import "./BattleResurgenceCtrl.ts";
import "./BattleWinCtrl.ts";
import "./ChangeChapterLoadingCtrl.ts";
import "./LevelStarChangeCtrl.ts";
import "./PauseCtrl.ts";
