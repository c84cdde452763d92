/*
 * Lays out a small speech bubble with a task icon, and three dots that a timeline shows in turn.
 */
import { scene, timeline } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { flipbook } from "../../../theme/motions.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Gives xiangfa1 to xiangfa3, used for both the dots and the flipbook, so the two cannot drift
 * apart.
 */
const THOUGHTS = times(3, (index) => `xiangfa${index + 1}`);

/**
 * The dots and wenhao start at alpha 0, not hidden by visible.
 */
export default scene(
  "View",
  { width: 120, height: 110, mouseEnabled: false },
  <Skin of="tip" var="img_bubble" width={120} height={90} />,
  <image var="img_expression" skin="dynamic/datas/icon/task/wenhao_zhuxian.png" x={35} y={18} width={50} height={56} />,
  <image
    name="wenhao"
    skin="dynamic/datas/icon/task/wenhao_zhixian.png"
    x={35}
    y={18}
    width={50}
    height={56}
    alpha={0}
  />,
  <box name="changge" x={20} y={20} width={80} height={50} />,
  <box name="xiangfa" x={20} y={34} width={80} height={24}>
    {THOUGHTS.map((name, index) => (
      <Skin of="badge" name={name} x={index * 28} width={22} height={22} alpha={0} />
    ))}
  </box>,
  timeline("in", flipbook(THOUGHTS, 8)),
);
