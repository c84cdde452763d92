/*
 * Fills the shared daily page for winning back missed activities: the activity slot explains the
 * exchange, and the row shows a boss, the times left and the price.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { DailyPage } from "../../../theme/dailyPages.tsx";
import { Cost, IconButton } from "../../../theme/parts.tsx";

/**
 * Takes the slot where the two sister pages put their chests.
 */
const Exchange = () => [
  <IconButton var="btn_addOne" of="plus" x={180} y={50} />,
  <label look="light" fontSize={22} x={260} y={60} text="错过的活动，可以用活跃点找回奖励。" />,
];

/**
 * Unlike its sisters, which use DailyRow, this page gives the row's parts one by one.
 */
export default scene(
  "View",
  full,
  <DailyPage title="找回" chosen={1} activity={<Exchange />}>
    <image var="img_bosshead" skin="dynamic/datas/icon/head/boss_crab.png" x={22} y={14} width={76} height={76} />
    <label look="headingLight" x={120} y={16} text="第五楼的小怪兽" />
    <label look="light" x={120} y={62} text="当前可找回 5次" />
    <Cost light count="100/次" skin="dynamic/datas/icon/func/flame.png" x={700} y={32} />
  </DailyPage>,
);
