/*
 * Lays out the question asked before a friend is deleted, warning that the friendship score is
 * lost.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Popup } from "../../../theme/parts.tsx";

/**
 * The two buttons are found by name, while the title has a var.
 */
export default scene(
  "View",
  full,
  <Popup size={[580, 290]} title="提 示" titleVar="label_title">
    <label look="text" fontSize={22} x={30} y={92} width={520} align="center">
      删除后友好度清零，确定删除好友吗？
    </label>
    <button name="btn_cancel" look="teal" x={80} y={178} width={180} label="取 消" />
    <button name="btn_confirm" look="gold" x={320} y={178} width={180} label="确 定" />
  </Popup>,
);
