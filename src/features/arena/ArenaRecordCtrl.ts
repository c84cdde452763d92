/*
 * Shows the player's arena fights, newest first. The list is requested each time the page is
 * added, and its cells draw themselves through their controls. A failed request, or an answer that
 * comes after the page was closed, changes nothing.
 */
import { UI } from "../../common/names/UI.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { Nothing } from "../../ui/Nothing.ts";
import { ask } from "../../ui/refusal.ts";
import { ArenaRecordUI } from "../../ui/resui/Interface/arena.ts";
import { ArenaRecordItemView } from "./ArenaRecordItemView.ts";
import { closeBeside } from "./closeBeside.ts";

export class ArenaRecordView extends ArenaRecordUI {}

/** The player's latest fights, also those that were fought while he was away. */
@BaseUiCtrl.bindView(ArenaRecordView, UI.UICtrlEnum.ArenaRecordCtrl)
export class ArenaRecordCtrl extends BaseUiCtrl<ArenaRecordView> {
  private nothing!: Nothing;

  constructor() {
    super();
    for (const scene of ["ArenaRecord", "ArenaRecordItem"]) this.addUrl(`resui/Interface/arena/${scene}.json`);
  }

  override create() {
    super.create();
    const { list_record: list, img_main } = this.view!;
    list.itemRender = ArenaRecordItemView;
    // The list passes the cell and its index; the fight itself is looked up in the sorted array.
    list.renderHandler = ({ control }: ArenaRecordItemView, index) => control.setData(list.array[index]);
    this.nothing = new Nothing(img_main, list);
    closeBeside(this);
  }

  override onViewAdd() {
    super.onViewAdd();
    void this.fill();
  }

  private async fill() {
    const asked = await ask(NetMgr.inst.rpc.arena.getMatchInfo());
    if (!asked || !this.view) return;
    // Sorting works in place, so it is done on a copy and the answer keeps its order. The larger
    // time comes first.
    this.view.list_record.array = [...asked.answer].sort((a, b) => b.time - a.time);
    this.nothing.show(asked.answer.length > 0 ? "" : "还没有战斗记录。");
  }
}
