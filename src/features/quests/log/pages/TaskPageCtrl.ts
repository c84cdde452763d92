import { Guide } from "../../../../common/names/Guide.ts";
import type { Label } from "../../../../engine/controls/Label.ts";
import type { List } from "../../../../engine/controls/List.ts";
import type { View } from "../../../../engine/controls/View.ts";
import type { GuideDatas } from "../../../../model/quest/questRecords.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import type { TaskRowCtrl, TaskRowView } from "./TaskRowCtrl.ts";

type Page = View & { readonly list_task: List; readonly lab_allDone: Label };
type Row = TaskRowView & { readonly control: TaskRowCtrl<any> };

/** A page of the adventure log with its list. It is drawn anew whenever a quest changes. */
export abstract class TaskPageCtrl<V extends Page> extends BaseUiCtrl<V> {
  protected abstract readonly rowClass: new () => Row;
  private draws = 0;

  /** @param scenes of the page and of its cells */
  constructor(...scenes: string[]) {
    super();
    for (const scene of scenes) this.addUrl(`resui/${scene}.json`);
  }

  override create() {
    super.create();
    const { list_task: list } = this.view!;
    list.itemRender = this.rowClass;
    list.renderHandler = (row: Row, i) => row.control.setData(list.array[i]);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.hear(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, this.refresh);
    void this.refresh();
  }

  protected abstract records(): Promise<readonly (GuideDatas | undefined)[]>;
  /** Beside the list. */
  protected showRest?(records: readonly (GuideDatas | undefined)[]): void;

  /** Lists take their time, and only the latest one counts. */
  protected async refresh() {
    const draw = ++this.draws;
    const records = await this.records();
    if (!this.view || draw !== this.draws) return;
    this.view.list_task.array = records;
    this.view.lab_allDone.visible = records.length === 0;
    this.showRest?.(records);
  }
}
