/*
 * Hangs a video into a button and, on the first press, moves it to the view at the size of the
 * stage. Error, end and skip share one way out, which removes the film and brings the button back.
 */
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import type { Button } from "../../../engine/controls/Button.ts";
import { Label } from "../../../engine/controls/Label.ts";
import type { View } from "../../../engine/controls/View.ts";
import { host } from "../../../engine/Host.ts";
import { stage } from "../../../engine/Stage.ts";
import { sound } from "../../../engine/sound/sound.ts";
import { Video } from "../../../engine/video/Video.ts";

const MARGIN = 68;
const TOP = 34;

/** Plays the opening film small and mute in a button. A press shows it whole, with its sound, until it ends or is skipped. */
export function offerOpeningVideo(view: View, button: Button) {
  // On other devices the button stays as it was, with no video in it.
  if (host.device !== "desktop") return;
  const video = button.addChild(new Video());
  const skip = Object.assign(new Label("跳过"), { fontSize: 34, color: "#ffffff" });
  // Can run before any press, if loading fails; the label has no parent then, and the button is
  // still visible.
  const close = () => {
    skip.destroy();
    video.pause();
    video.destroy();
    button.visible = true;
  };
  video.size(button.width, button.height);
  video.load(ResourceMgr.RES_BEGIN_VIDEO_URL);
  video.on("error", close).on("ended", close);
  video.once("click", () => {
    button.visible = false;
    sound.stopAll();
    // The film has to leave the button, which has just been hidden, to be seen.
    view.addChild(video).pos(0, 0).size(stage.width, stage.height);
    video.muted = false;
    video.play();
    view.addChild(skip).pos(stage.width - skip.width - MARGIN, TOP);
    skip.once("click", close);
  });
}
