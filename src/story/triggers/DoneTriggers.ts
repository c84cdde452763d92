import { E } from "../../common/E.ts";
import { ServerStorageKey } from "../../common/LocalStorageKey.ts";
import { Guide } from "../../common/names/Guide.ts";
import { DB } from "../../config/DB.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { GuideFinishType } from "../../model/quest/questTypes.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { storedList } from "./storedList.ts";

const { TriggerOnceTriggerIds } = ServerStorageKey;

/** The triggers that are done: in this stage, and for good. */
export class DoneTriggers {
  /** Of this stage, in their order. */
  readonly ids: number[] = [];
  /** They shall never come again, and the server doesn't know yet. */
  private readonly unsaved: number[] = [];
  private isSaving = false;

  /** Those that never come again. */
  get forGood(): readonly unknown[] {
    return storedList(TriggerOnceTriggerIds);
  }

  add(id: number) {
    if (this.ids.includes(id)) return;
    if (!clientPlayer()?.storyInstance.trigger[id]) this.sendInfoToServer(id);
    this.ids.push(id);
    E.event(Guide.Evt.GUIDE_COMPLETE_CONDITION, this, [[GuideFinishType.FinishEvent, id]]);
    void this.saveTriggeredOnceId(id);
  }

  private sendInfoToServer(id: number) {
    NetMgr.inst.rpc.storyInstance
      .trigger(id)
      .catch((reason) => console.error(`Trigger ${id} is not reported:`, reason));
  }

  /** One after the other, since each adds to the list that the server sends back. */
  async saveTriggeredOnceId(id: number) {
    if (!DB.TriggerJson.get(id)?.isOnce) return;
    if (!this.unsaved.includes(id)) this.unsaved.push(id);
    if (this.isSaving) return;
    this.isSaving = true;
    try {
      while (this.unsaved.length > 0) {
        const ids = [...new Set([...this.forGood, this.unsaved[0]])];
        await NetMgr.inst.rpc.player.setSpecialData(TriggerOnceTriggerIds, JSON.stringify(ids));
        this.unsaved.shift();
      }
    } catch (reason) {
      // The next one that is done takes them along.
      console.error(`Triggers ${this.unsaved} are not saved:`, reason);
    } finally {
      this.isSaving = false;
    }
  }
}
