import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Button } from "../../../engine/controls/Button.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { TextInput } from "../../../engine/controls/TextInput.ts";
import type { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { current } from "../../../world/current.ts";
import { RandomNameMgr } from "./RandomNameMgr.ts";

const HINT_MS = 5000;

/** The main hero changes where he stands. */
function changeLook(cid: number, isVisible: boolean) {
  const hero = current.world?.getMainHeroActor();
  if (!hero) return;
  void hero.look.changeSkin(DB.HeroVocationJson.get(cid)!.skin);
  hero.visible = isVisible;
}

interface NamingView {
  textInput_name: TextInput;
  lab_sameName: Label;
  btn_random: Button;
}

/** The name field that both screens of the role creation have, with its dice and its hint. */
export class Naming {
  constructor(private readonly view: NamingView) {
    view.lab_sameName.visible = false;
    view.btn_random.on("click", () => {
      this.hideHint();
      this.draw();
    });
    this.draw();
  }

  /** Another name than the one that stands there. Without one the field stays. */
  private draw() {
    const { textInput_name } = this.view;
    textInput_name.text = RandomNameMgr.randomName(true, textInput_name.text) ?? textInput_name.text;
  }

  /** Gives the player his name and the main hero, if asked, his sex. Answers whether the server has taken both. */
  async settle(sex: HeroSexEnum | undefined, isVisible: boolean): Promise<boolean> {
    const { player, rpc } = NetMgr.inst;
    try {
      await rpc.player.changeName(this.view.textInput_name.text);
      const { uid, sex: before } = player.hero.main;
      if (sex !== undefined && before !== sex) await rpc.hero.changeSex(uid, sex);
    } catch (error) {
      if (error === "name_in_use") this.showHint();
      else tellRefusal(error);
      return false;
    }
    if (sex !== undefined) changeLook(player.hero.main.cid, isVisible);
    E.event(Rezirevaro.Evt.SET_PLAYER_NAME, this);
    return true;
  }

  private showHint() {
    this.view.lab_sameName.visible = true;
    clock.once(HINT_MS, this, this.hideHint);
  }

  private hideHint() {
    clock.clear(this, this.hideHint);
    if (!this.view.lab_sameName.destroyed) this.view.lab_sameName.visible = false;
  }

  end() {
    this.hideHint();
  }
}
