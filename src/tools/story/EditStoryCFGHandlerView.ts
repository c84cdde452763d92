import { host } from "../../engine/Host.ts";
import { EditStoryCFGHandlerUI } from "../../ui/resui/Interface/editGameStory.ts";
import type { EditTempDataMgr } from "./EditTempDataMgr.ts";
import { PopNotice } from "./PopNotice.ts";
import { readStory } from "./readStory.ts";
import { UIMgr } from "./UIMgr.ts";

export enum CFGMode {
  Import = 1,
  Export = 2,
}

/** Shows the story as the text that a trigger holds in its `animation`, or takes such a text. */
export class EditStoryCFGHandlerView extends EditStoryCFGHandlerUI {
  constructor(
    private readonly data: EditTempDataMgr,
    mode: CFGMode,
    private readonly onImported: () => void,
  ) {
    super();
    this.centerX = this.centerY = 0;
    if (mode === CFGMode.Export) {
      this.textInput_cfg.text = JSON.stringify(data.storyDatas);
      this.textInput_cfg.on("focus", this.copy, this);
    }
    this.btn_sure.on("click", this.onBtnSureClickHandler, this);
    this.btn_cancel.on("click", this.onBtnCancelClickHandler, this);
  }

  private async copy() {
    this.data.settle();
    // Where the browser doesn't allow it, the text is there to be selected.
    await host.copy(this.textInput_cfg.text).then(
      () => PopNotice("已复制！"),
      () => {},
    );
  }

  private onBtnSureClickHandler() {
    const { text } = this.textInput_cfg;
    if (!text.trim()) return;
    try {
      this.data.load(readStory(text));
    } catch (error) {
      PopNotice(`无法导入：${(error as Error).message}`);
      return;
    }
    this.onImported();
    this.onBtnCancelClickHandler();
  }

  private onBtnCancelClickHandler() {
    UIMgr.closeUI(EditStoryCFGHandlerView);
  }
}
