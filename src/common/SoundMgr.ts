import type { Row } from "../config/rows.ts";
import { clock } from "../engine/Clock.ts";
import { stage } from "../engine/Stage.ts";
import type { Channel } from "../engine/sound/Channel.ts";
import { sound } from "../engine/sound/sound.ts";
import { E } from "./E.ts";
import { Evt } from "./Evt.ts";
import { LocalStorageKey } from "./LocalStorageKey.ts";
import { LocalStorageMgr } from "./LocalStorageMgr.ts";
import { clamp } from "./MathUtil.ts";
import { resPaths } from "./resPaths.ts";
import { SoundFiles } from "./SoundFiles.ts";
import { isString } from "./StringUtil.ts";

export enum SoundType {
  MUSIC = 1,
  SOUND = 2,
}

/** The player's own volumes, which the server keeps. */
export interface PlayerVolumes {
  music: number;
  soundEffect: number;
  save(kind: "music" | "soundEffect", volume: number): Promise<unknown>;
}

interface Playing {
  channel: Channel;
  /** Forgets it, when it has ended or its file can't be had. */
  forget: () => void;
}

/** Most channels of one sound, if its row names no number. */
const SAME_ID_MAX = 20;
/** From this many channels on, new ones are quieter. */
const CROWD = 5;
const CROWD_VOLUME = 0.5;
const CROWD_MS = 5000;

/** Full for a new player, and for one who had silenced the game. */
const storedVolume = (key: LocalStorageKey) => clamp(Number(LocalStorageMgr.inst.getJSON(key)) || 1, 0, 1);

/**
 * Plays music and noises by their rows in the sound table, or straight from a file.
 *
 * There is one music at a time. While many channels sound at once, new ones start at half their volume.
 */
export class SoundMgr {
  private static _ins?: SoundMgr;
  static get ins(): SoundMgr {
    return (SoundMgr._ins ??= new SoundMgr());
  }

  /** Both are handed in by the starting code, since tables and session lie above this floor. */
  table?: () => { get(id: number): Row<"sound"> | undefined } | undefined;
  player?: () => PlayerVolumes | undefined;

  private readonly files = new SoundFiles();
  /** By sound id and by channel. */
  private readonly _channelDic = new Map<number, Map<number, Playing>>();
  private channelCount = 0;
  private _index = 0;
  /** Sound id and channel of the music. */
  private _music?: [number, number];
  private _curVolumePer = 1;
  /** Whether the factor above may change. */
  private _isMaxVolume = true;

  private constructor() {
    E.on(Evt.SOUND_PLAY, this, this.onPlay);
    E.on(Evt.SOUND_STOP, this, this.onStop);
    E.on(Evt.SOUND_PLAY_BY_FILENAME, this, this.onPlayByFileName);
    stage.on("globalLabel", this.onLabel, this);
    // Silent until something is really played.
    sound.muted = true;
    this.musicVolume = storedVolume(LocalStorageKey.MusicVolume);
    this.soundVolume = storedVolume(LocalStorageKey.SoundVolume);
  }

  get musicVolume(): number {
    return sound.musicVolume;
  }
  set musicVolume(volume: number) {
    sound.musicVolume = volume;
  }
  get soundVolume(): number {
    return sound.soundVolume;
  }
  set soundVolume(volume: number) {
    sound.soundVolume = volume;
  }

  /** Takes the volumes that the player has chosen, on whatever device. */
  refreshVolume() {
    const player = this.player?.();
    if (!player) return;
    this.musicVolume = player.music;
    this.soundVolume = player.soundEffect;
    this.saveLocalVolume();
  }

  /** Keeps the volumes on this device, for the next start. */
  saveLocalVolume() {
    LocalStorageMgr.inst.setJSON(LocalStorageKey.MusicVolume, this.musicVolume);
    LocalStorageMgr.inst.setJSON(LocalStorageKey.SoundVolume, this.soundVolume);
  }

  /** Keeps the volumes with the player. */
  saveVolume() {
    const player = this.player?.();
    if (!player) return;
    const volumes = { music: this.musicVolume, soundEffect: this.soundVolume };
    for (const kind of ["music", "soundEffect"] as const) {
      if (volumes[kind] === player[kind]) continue;
      player.save(kind, volumes[kind]).catch((error) => console.warn(`Can't save the ${kind} volume:`, error));
    }
  }

  /** Gives the channel of each sound that may play, to stop it by. */
  onPlay(...ids: number[]): (number | undefined)[] {
    const channels: (number | undefined)[] = [];
    for (const id of ids) {
      const row = id ? this.checkPlay(id) : undefined;
      if (!row) continue;
      sound.muted = false;
      if (row.type === SoundType.MUSIC) this.stopMusic();
      channels.push(this.start(row));
    }
    return channels;
  }

  onStop(id: number, index: number) {
    this._channelDic.get(id)?.get(index)?.channel.stop();
    this.removeChannel(id, index);
  }

  /** The volume is a factor to the one that the player has chosen. */
  onPlayByFileName(fileName: string, volume: number) {
    if (!isString(fileName) || !fileName.includes(".")) return;
    sound.muted = false;
    const path = resPaths.RES_SOUND_PATH + fileName;
    if (path.endsWith(".mp3")) {
      this.stopMusic();
      sound.playMusic(path).share = volume;
    } else if (path.endsWith(".wav")) sound.playSound(path).share = volume;
  }

  /** Frame animations name a sound in a label such as "sound12". */
  private onLabel(label: string) {
    if (!label.startsWith("sound")) return;
    console.log("动画事件帧播放音效", label);
    const id = Number(label.slice("sound".length));
    if (id) this.onPlay(id);
  }

  /** The row of a sound that may play now. */
  private checkPlay(id: number): Row<"sound"> | undefined {
    const table = this.table?.();
    if (!table) return undefined;
    const row = table.get(id);
    if (!row) {
      console.warn("SoundMgr checkPlay error soundJson invalid", id);
      return undefined;
    }
    const isFull = (this._channelDic.get(id)?.size ?? 0) >= (row.maxLimitNum || SAME_ID_MAX);
    return row.type === SoundType.SOUND && isFull ? undefined : row;
  }

  private start(row: Row<"sound">): number | undefined {
    const file = this.files.choose(row);
    if (!isString(file)) return undefined;
    const { id } = row;
    const index = this._index++;
    const path = resPaths.RES_SOUND_PATH + file;
    const isMusic = row.type === SoundType.MUSIC;
    const forget = () => this.removeChannel(id, index);
    const channel = isMusic ? sound.playMusic(path, row.loop, forget) : sound.playSound(path, row.loop, forget);
    if (isMusic) this._music = [id, index];
    this.addChannel(id, index, { channel, forget });
    channel.share = row.volume * this._curVolumePer;
    return index;
  }

  private stopMusic() {
    if (this._music) this.removeChannel(...this._music);
    this._music = undefined;
    for (const channel of sound.channels) if (channel.isMusic) channel.stop();
  }

  private addChannel(id: number, index: number, playing: Playing) {
    const channels = this._channelDic.get(id) ?? new Map<number, Playing>();
    this._channelDic.set(id, channels.set(index, playing));
    this.channelCount++;
    sound.once(`paErr:${playing.channel.path}`, playing.forget);
    this.updateVolumePer();
  }

  private removeChannel(id: number, index: number) {
    const playing = this._channelDic.get(id)?.get(index);
    if (!playing) return;
    this._channelDic.get(id)!.delete(index);
    this.channelCount--;
    sound.off(`paErr:${playing.channel.path}`, playing.forget);
  }

  private updateVolumePer() {
    if (!this._isMaxVolume) return;
    const isCrowded = this.channelCount >= CROWD;
    this._curVolumePer = isCrowded ? CROWD_VOLUME : 1;
    if (!isCrowded) return;
    this._isMaxVolume = false;
    clock.once(CROWD_MS, this, this.allowChange);
  }

  private allowChange() {
    this._isMaxVolume = true;
  }
}
