import type { View } from "../../../engine/controls/View.ts";
import type { Check } from "../../../model/util/Check.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { askAsMember } from "./ownGuild.ts";

/** A page about the player's guild. It is drawn anew after whatever he does there. */
export abstract class GuildPageCtrl<V extends View> extends BaseUiCtrl<V> {
  protected abstract draw(): Promise<unknown>;

  override onViewDisplay() {
    super.onViewDisplay();
    void this.draw();
  }

  @oneAtATime
  protected async act([isAllowed, code]: Check, call: () => Promise<unknown>) {
    if (!isAllowed) return tellRefusal(code);
    await askAsMember(call());
    if (this.view) await this.draw();
  }
}
