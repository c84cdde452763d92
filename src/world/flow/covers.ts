import { E } from "../../common/E.ts";
import { EventHandler } from "../../common/EventHandler.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { DB } from "../../config/DB.ts";
import { stage } from "../../engine/Stage.ts";
import type { Params } from "../../ui/ScreenParams.ts";
import { current } from "../current.ts";
import type { SwitchWorldEvent } from "../SwitchWorldEvent.ts";
import { WorldType } from "../WorldType.ts";
import { makeSwitchMapEvent } from "./playMaps.ts";

const { loadChapterCtrl, ChangeChapterLoadingCtrl, VideoMainCtrl } = UI.UICtrlEnum;
const { BigHead, FlushBlack } = UI.ChapterJumpLoadingEm;
const { Rezirevaro, RezirevaroMainCity } = WorldType;

/** Opens a screen on the stage, which runs the handler that it is given. */
const opened = <Id extends string>(id: Id, params: (done: EventHandler) => Params<Id>) =>
  new Promise<void>((resolve) => {
    RV.UI.open(id, stage, params(EventHandler.create(undefined, () => resolve(), true)));
  });

/** The chapter's way of closing the view, for whoever goes between the harbour and the chapters. */
function jumpStyle({ type, instanceID }: SwitchWorldEvent): number | undefined {
  const from = current.type;
  if (from === Rezirevaro && type === Rezirevaro) {
    return DB.StoryInstanceEasyChapterJson.get(instanceID)?.jumpLoading || FlushBlack;
  }
  const isJump =
    (from === RezirevaroMainCity && type === Rezirevaro) || (from === Rezirevaro && type === RezirevaroMainCity);
  return isJump ? BigHead : undefined;
}

/** Covers the view while worlds change places. Done once nothing of the old one can be seen. */
export function showChangeSceneLoading(request: SwitchWorldEvent): Promise<void> {
  dropCover();
  const style = jumpStyle(request);
  if (style !== undefined && RV.UI.getClassByName(ChangeChapterLoadingCtrl)) {
    return opened(ChangeChapterLoadingCtrl, (done) => [done, style]);
  }
  if (!RV.UI.getClassByName(loadChapterCtrl)) return Promise.resolve();
  const { isRandom, id } = makeSwitchMapEvent(request);
  // Joined worlds are pictured as the place that they belong to.
  const map = isRandom ? DB.StoryInstanceJson.get(id)?.mapId : id;
  return opened(loadChapterCtrl, (done) => [map, done]);
}

/** The player sees the new world. */
export const liftCover = () => E.event(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, undefined, [false]);

const COVERS = [loadChapterCtrl, ChangeChapterLoadingCtrl];

/** Whether worlds change places just now, so that the player sees neither. */
export const isCovered = () => COVERS.some((id) => RV.UI.get(id)?.isOpen);

/** Nothing has changed behind the cover. */
export function dropCover() {
  for (const id of COVERS) RV.UI.close(id);
}

/** The films that end one chapter and begin another. */
export function playFilms(before: number, next: number): Promise<void> {
  if (!RV.UI.getClassByName(VideoMainCtrl)) return Promise.resolve();
  return opened(VideoMainCtrl, (done) => [before, next, done]);
}
