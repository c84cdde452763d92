/*
 * Binds single keys to editing actions on the timeline and reports the outcome of most of them as
 * a notice. A key press is looked up by its code in `actions`, and the handlers find their target
 * from the mouse position at that moment. Copy and cut leave a command in
 * `data.tempCopyFrameData`, from which paste takes it.
 */
import type { KeyNotice } from "../../engine/keyboard.ts";
import { stage } from "../../engine/Stage.ts";
import { keepKeys } from "../keepKeys.ts";
import type { EditAnimationCtrl } from "./EditAnimationCtrl.ts";
import { EditStoryCFGHandlerView } from "./EditStoryCFGHandlerView.ts";
import { PopNotice } from "./PopNotice.ts";
import { UIMgr } from "./UIMgr.ts";

enum Key {
  Delete = 46,
  B = 66,
  C = 67,
  V = 86,
  X = 88,
  Z = 90,
}

/** Keys for what lies under the mouse. Those that are typed into a field never come here. */
export function listenToKeys(editor: EditAnimationCtrl) {
  const { data, timeline, points } = editor;
  const isConfiguring = () => UIMgr.getOpenUI(EditStoryCFGHandlerView) !== undefined;

  /** Takes the command under the mouse out of the story. */
  function remove() {
    const command = timeline.getOneCMDFrameByMousePos();
    if (!command) return undefined;
    // The form must not go on editing a command that has left the story.
    if (command === editor.forms.edited) editor.closeForm();
    data.deleteOneCMD(command);
    return command;
  }

  function paste() {
    const at = timeline.getTidAndFrameIndexByMousePos();
    const command = data.tempCopyFrameData;
    // The place is checked first, so a bad one is reported even when nothing has been copied.
    if (!at) return PopNotice("鼠标未选取有效位置，粘贴失败！");
    if (!command) return;
    data.saveNewCMD(data.fitted(command, ...at));
    PopNotice("粘贴完成！");
  }

  const actions: Partial<Record<number, () => void>> = {
    [Key.Delete]: () => PopNotice(remove() ? "删除完成！" : "鼠标未选取目标，删除失败！"),
    [Key.C]() {
      if (isConfiguring()) return PopNotice("已复制！");
      const command = timeline.getOneCMDFrameByMousePos();
      // A miss keeps the command that was copied earlier.
      if (command) data.tempCopyFrameData = command;
      PopNotice(command ? "复制完成！" : "鼠标未选取目标，复制失败！");
    },
    [Key.V]: () => (isConfiguring() ? PopNotice("已粘贴！") : paste()),
    [Key.X]() {
      const command = remove();
      if (command) data.tempCopyFrameData = command;
      PopNotice(command ? "剪切完成！" : "鼠标未选取有效位置，剪切失败！");
    },
    [Key.Z]() {
      if (!data.undo()) return PopNotice("无可撤回数据");
      // Reached only if something was undone. The form is closed as well, since its command may
      // belong to the state just left.
      editor.setToLastState();
      editor.closeForm();
      PopNotice("撤回完成！");
    },
    [Key.B]() {
      points.clearPosInfo();
      PopNotice("清除坐标点完成！");
    },
  };
  // Held while a place is taken from the map.
  keepKeys("Alt");
  // Holding a key down acts once, so a long press of Z takes back a single step. Codes without an
  // entry are ignored.
  stage.on("keydown", ({ code, repeated }: KeyNotice) => {
    if (!repeated) actions[code]?.();
  });
}
