/*
 * Fills a list with the uids of the current fight and sends the chosen one to the camera. Uids and
 * names are asked for through events, so nothing of the fight is stored but the chosen uid. The
 * list refreshes on joining and leaving only while its box is open; `listen` and `end` bracket the
 * time in which it reacts.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Listening } from "../../common/Listening.ts";
import { Play } from "../../common/names/Play.ts";
import { DebugSeedBarUI } from "../../ui/resui/Common.ts";
import type { DebugControlUI } from "../../ui/resui/Interface.ts";

class DebugSeedBarView extends DebugSeedBarUI {}

/** Lists who is in the fight. The camera follows whom the developer chooses. */
export class CreatureList {
  private readonly listening = new Listening(this);
  private focus?: number = undefined;

  constructor(private readonly view: DebugControlUI) {
    const { seedList, btn_battle, btn_focus, btn_battle_close, battle } = view;
    battle.visible = false;
    seedList.itemRender = DebugSeedBarView;
    seedList.selectEnable = true;
    seedList.renderHandler = ({ title, info }: DebugSeedBarView, index) => {
      const uid = seedList.array[index];
      info.text = `uid:${uid}`;
      // Keeps the text already in the row when no name comes back.
      title.text = E.get(Evt.PLAY_GET_SEED, this, [uid])?.name ?? title.text;
    };
    seedList.selectHandler = (index) => {
      // An index outside the list gives undefined, which empties the label's value and leaves the
      // focus button without effect.
      this.focus = this.uids[index];
      view.focus.text = `当前焦点:${this.focus ?? ""}`;
    };
    btn_battle.on("click", this.open, this);
    btn_battle_close.on("click", this.close, this);
    btn_focus.on("click", () => {
      if (this.focus !== undefined) E.event(Evt.CAMERA_SET_FOCUS, this, [this.focus]);
    });
  }

  private get uids(): number[] {
    return E.get(Evt.PLAY_SEED_GET_ALL_SEED, this) ?? [];
  }

  listen() {
    // Both the login and the end of a fight close the box, which also drops the chosen uid.
    for (const event of [Evt.PLAY_LOGIN, Evt.PLAY_END]) this.listening.on(event, this.close);
    for (const event of [Evt.PLAY_ADD_SEED, Evt.PLAY_REMOVE_SEED]) this.listening.on(event, this.fill);
  }

  end() {
    this.close();
    this.listening.end();
  }

  private open() {
    if (E.get(Evt.PLAY_STATE, this) !== Play.StateEm.PLAYING) return;
    // Has to come before `fill`, which does nothing while the box is hidden.
    this.view.battle.visible = true;
    this.fill();
  }

  private fill() {
    if (this.view.battle.visible) this.view.seedList.array = this.uids;
  }

  private close() {
    const { battle, seedList, focus } = this.view;
    battle.visible = false;
    seedList.array = [];
    focus.text = "";
    this.focus = undefined;
  }
}
