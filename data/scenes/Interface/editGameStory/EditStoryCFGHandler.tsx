/*
 * A panel for moving story settings in and out as text: one large field, a hint on how to copy and
 * paste, and two buttons.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";

/**
 * The field ends at 36 + 380 = 416, above the hint at 436. The backing image takes the mouse
 * itself, so clicks between the controls land on it.
 */
export default scene(
  "Scene",
  { width: 900, height: 560 },
  <image {...skin("panel")} width={900} height={560} mouseEnabled />,
  <input
    var="textInput_cfg"
    look="field"
    fontSize={16}
    prompt="动画配置信息"
    multiline
    x={36}
    y={36}
    width={828}
    height={380}
  />,
  <label look="small" leading={6} x={40} y={436}>
    {"导出：点击上方面板选中复制到trigger中\n导入：将trigger表中数据复制到上方面板"}
  </label>,
  <button var="btn_cancel" look="teal" x={500} y={466} label="取消" />,
  <button var="btn_sure" look="gold" x={690} y={466} label="确定" />,
);
