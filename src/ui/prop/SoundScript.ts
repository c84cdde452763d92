import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { registerClass } from "../../engine/ClassRegistry.ts";
import { Component } from "../../engine/Component.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";

/** A row of the sound table, or a file with its volume. */
type SoundRef = number | [file: string, volume: number];

const sounds = new Map<string, SoundRef>([
  ["bgm1", 10079],
  ["bgm2", 10001],
  ["Sound1", 10080],
  ["Sound2", 10102],
  ["Sound3", 10103],
  ["Sound4", 10104],
  ["Sound5", 10105],
  ["男女界面用1", ["sexSelection1.wav", 1]],
  ["男女界面用2", ["sexSelection2.wav", 1]],
  ["男女界面用3", ["sexSelection3.wav", 1]],
  ["男女界面用4", ["sexSelection4.mp3", 1]],
  ["登录界面用1", ["loginbutton1.wav", 1]],
  ["登录界面用2", ["loginbutton2.wav", 1]],
  ["登录界面用3", ["loginbutton3.wav", 1]],
  ["登录界面用4", ["loginbgm.mp3", 1]],
  ["开场动画用", ["beginAnmation.mp3", 1]],
]);
for (let key = 1; key <= 44; key++) if (key !== 38 && key !== 39) sounds.set(String(key), key + 100);

/** Lets a node sound when it is clicked, or a screen when it comes and goes. Scenes attach it and name the sounds. */
export class SoundScript extends Component {
  clickSound?: string;
  openSound?: string;
  closeSound?: string;

  override onAwake() {
    if (this.clickSound) this.owner.on("click", this.onClick, this);
  }

  override onEnable() {
    if (this.isScreen) this.play(this.openSound);
  }

  override onDisable() {
    if (this.isScreen) this.play(this.closeSound);
  }

  private onClick() {
    if (!this.isScreen) this.play(this.clickSound);
  }

  /** Whether the node is the root of a screen's view. */
  private get isScreen(): boolean {
    return this.owner.control instanceof BaseUiCtrl;
  }

  private play(key?: string) {
    const sound = key === undefined ? undefined : sounds.get(key);
    if (typeof sound === "number") E.event(Evt.SOUND_PLAY, this, [sound]);
    else if (sound) E.event(Evt.SOUND_PLAY_BY_FILENAME, this, [...sound]);
  }
}

registerClass("game/common/prop/SoundScript.ts", SoundScript);
