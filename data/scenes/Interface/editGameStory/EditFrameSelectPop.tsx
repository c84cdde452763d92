/*
 * A small menu of three stacked buttons for deleting, copying and pasting.
 */
import { scene } from "#scene";

/**
 * Keys are the vars of the buttons, and their order here is the order from the top. The last
 * button ends at 2 * 42 + 38 = 122 of 126, so a fourth needs a taller scene.
 */
const ACTIONS = { btn_delet: "删除", btn_copy: "复制", btn_paste: "粘贴" };

export default scene(
  "Scene",
  { width: 100, height: 126 },
  ...Object.entries(ACTIONS).map(([name, caption], index) => (
    <button var={name} look="plain" labelSize={17} y={index * 42} width={100} height={38} label={caption} />
  )),
);
