/*
 * Plays a queue of films one after another and then tells the caller. Displaying the view fills
 * the queue from the chapter tables, endings of the chapter before first, and each film's end
 * starts the next. An empty queue closes the view and runs the handler from `params`, so the
 * caller goes on even where no film is played.
 */
import type { EventHandler } from "../../common/EventHandler.ts";
import { UI } from "../../common/names/UI.ts";
import { DB } from "../../config/DB.ts";
import { host } from "../../engine/Host.ts";
import { sound } from "../../engine/sound/sound.ts";
import { Video } from "../../engine/video/Video.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { FIRST_FILM, NAMED } from "../../story/triggers/opening.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { videoViewUI } from "../../ui/resui/root.ts";

const BEGINNING = "1";
const ENDING = "2";

/**
 * Each row is a pair of kind and file. From [["1", "a.mp4"], ["2", "b.mp4"]] the kind "2" gives
 * ["b.mp4"]; a chapter without a row or without films gives an empty list.
 */
const filmsOf = (chapter: number, kind: string): string[] =>
  (DB.StoryInstanceEasyChapterJson.get(chapter)?.storyAninmation ?? [])
    .filter(([of]) => String(of) === kind)
    .map(([, file]) => String(file));

export class VideoMainView extends videoViewUI {}

/** Plays the films that end the chapter before and begin the next. A press skips one. */
@BaseUiCtrl.bindView(VideoMainView, UI.UICtrlEnum.VideoMainCtrl)
export class VideoMainCtrl extends BaseUiCtrl<VideoMainView, "VideoMainCtrl"> {
  private films: string[] = [];
  private done?: EventHandler = undefined;

  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/videoView.json");
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const [before, next, done] = this.params!;
    this.done = done;
    // Phones play films in a player of their own.
    this.films = host.device === "desktop" ? [...filmsOf(before, ENDING), ...filmsOf(next, BEGINNING)] : [];
    this.playNext();
  }

  private playNext() {
    const file = this.films.shift();
    // Whoever comes back to choose his name has seen it.
    if (!file || (file === FIRST_FILM && NetMgr.inst.player.guide.file === NAMED)) {
      // Films still queued behind the first one are dropped with it.
      this.removeSelf();
      this.done?.run();
      return;
    }
    const view = this.view!;
    const film = view.addChild(new Video()).size(view.width, view.height);
    const end = () => {
      film.destroy();
      this.playNext();
    };
    // A film that can't be loaded counts as ended, so it doesn't hold up the queue.
    film.once("click", end).once("ended", end).once("error", end);
    sound.stopAll();
    film.load(`video/${file}`);
    film.play();
  }
}
