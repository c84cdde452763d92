import "./MainCtrl.ts";
import "./WorldBossTipCtrl.ts";
import "./loadChapterCtrl.ts";
import "./VideoMainCtrl.ts";
import "./ChangeChapterLoadingCtrl.ts";
import "./StoryMovieViewCtrl.ts";
