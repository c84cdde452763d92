import { SoundMgr } from "../../../common/SoundMgr.ts";
import type { SettingMainUI } from "../../../ui/resui/Interface/setting.ts";

/** One press of plus or minus, in hundredths like the sliders. */
const STEP = 10;

const KINDS = [
  { name: "music", volume: "musicVolume" },
  { name: "sound", volume: "soundVolume" },
] as const;

/** How loud music and noises are. What the player hears changes at once, and is kept when he lets go. */
export class VolumePage {
  constructor(private readonly view: SettingMainUI) {
    for (const { name, volume } of KINDS) {
      const slider = view[`hSlider_${name}`];
      const set = (value: number) => {
        SoundMgr.ins[volume] = Math.max(0, Math.min(100, value)) / 100;
        this.refresh();
      };
      const press = (change: number) => () => {
        set(slider.value + change);
        this.keep();
      };
      slider.changeHandler = set;
      slider.on("release", this.keep, this);
      view[`img_${name}Sub`].on("click", press(-STEP));
      view[`img_${name}Add`].on("click", press(STEP));
    }
  }

  refresh() {
    for (const { name, volume } of KINDS) {
      const value = Math.round(SoundMgr.ins[volume] * 100);
      this.view[`lab_${name}Volume`].text = String(value);
      this.view[`hSlider_${name}`].value = value;
    }
  }

  private keep() {
    SoundMgr.ins.saveVolume();
    SoundMgr.ins.saveLocalVolume();
  }
}
