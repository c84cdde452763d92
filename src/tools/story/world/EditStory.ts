import { clock } from "../../../engine/Clock.ts";
import type { Node } from "../../../engine/Node.ts";
import { STEP_MS } from "../../../engine/pace.ts";
import type { StoryCommand } from "../../../story/timeline/commands.ts";
import { StoryCMDMgr } from "../../../story/timeline/StoryCMDMgr.ts";
import { CameraType } from "../../../world/CameraType.ts";
import { current } from "../../../world/current.ts";

/** Plays for the editor: nobody dies for good, the world stays held, and actors walk whenever a command sends them. */
export class EditStory extends StoryCMDMgr {
  /** Hears each frame that is played, and -1 at the end. */
  onFrame = (_frame: number) => {};

  private isSkipping = false;
  /** A command has taken the camera from the hero. */
  private hasCamera = false;

  /** Takes the game's player's place. Nothing beside the map is covered by what happens there. */
  static open(map: Node): EditStory {
    const story = new EditStory();
    story.flashLayer = map;
    StoryCMDMgr._ins = story;
    return story;
  }

  override get movesActors(): boolean {
    return true;
  }

  override showStoryPlot() {
    const wasPlaying = this.isPlay;
    super.showStoryPlot();
    if (this.isPlay) this.onFrame(this.curFrame);
    else if (wasPlaying) this.onFrame(-1);
  }

  /** Lets everything before a frame happen in no time. */
  skipTo(frame: number) {
    this.isSkipping = true;
    while (this.isPlay && this.curFrame < frame) clock.step(STEP_MS);
    this.isSkipping = false;
  }

  override exeCMDPlaySound(command: StoryCommand) {
    if (!this.isSkipping) super.exeCMDPlaySound(command);
  }

  override exeCMDCameraMove(command: StoryCommand) {
    this.hasCamera ||= current.world?.camera.cameraType !== CameraType.NoFocus;
    super.exeCMDCameraMove(command);
  }

  protected override kill() {}

  /** Stops without letting anything happen that is still to come, and leaves the world held. */
  override destroy() {
    const fight = current.world?.mode?.battleShared;
    const focus = fight?.focusHero;
    this.setStoryData({ FrameRate: 24, Datas: {} }, 0);
    super.destroy();
    fight?.setFocusActor(focus);
    if (this.hasCamera && current.world) current.world.camera.cameraType = CameraType.HeroFocus;
    this.hasCamera = false;
    this.onFrame(-1);
  }
}
