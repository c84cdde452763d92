import type { View } from "../../../engine/controls/View.ts";
import type { GuildBuildingType } from "../../../model/social/guildTypes.ts";
import type { Check } from "../../../model/util/Check.ts";
import type { OwnGuild } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { askAsMember } from "./ownGuild.ts";

/** A page about the player's guild. It is drawn anew after whatever he does there. */
export abstract class GuildPageCtrl<V extends View> extends BaseUiCtrl<V> {
  /** Answers what it shows: nothing if the player has no guild any more, or has left the page. */
  protected abstract draw(): Promise<OwnGuild | undefined>;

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

  /** Others may have given since the page was drawn, or changed the player's title. */
  @oneAtATime
  protected async raise(building: GuildBuildingType) {
    const { rpc, player } = NetMgr.inst;
    const guild = await this.draw();
    if (!guild) return;
    const allowed = player.guild.canLevelupBuilding(guild, building);
    await this.act(allowed, () => rpc.guild.buildingLevelup(building));
  }
}
