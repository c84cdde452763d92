/*
 * Lays out the ship control view: a framed screen with the ship picture and a grid of room cells,
 * a row of action buttons below, exit buttons for leaving a mode, and two confirm dialogs.
 * Everything is static markup, with vars and names as handles for code that switches the view
 * between its modes. At the start the action row shows, while the exits and both dialogs are
 * hidden.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { ShipRoom } from "../../../theme/homeShip.tsx";
import { skin } from "../../../theme/kit.ts";
import { Cell, Icon, Skin, Sound } from "../../../theme/parts.tsx";
import { ScreenTop } from "../../../theme/screenTop.tsx";

/**
 * Pairs of var name and caption. Each button is 185 wide at a step of 205, so four end at 3 * 205
 * + 185 = 800, the exact width of their container. A fifth would stick out.
 */
const ACTIONS = [
  ["btn_dismantle", "拆除"],
  ["btn_build", "建设"],
  ["btn_replace", "位置"],
  ["btn_oneKeyGet", "一键收取"],
];

/**
 * All three sit hidden at one spot over the middle of the action row, so show one at a time and
 * hide the row with it.
 */
const EXITS = [
  ["btn_exitBuild", "退出建设"],
  ["btn_exitDismantle", "退出拆除"],
  ["btn_exitReplace", "退出换位"],
];

interface ConfirmProps {
  box: string;
  title: string;
  question: string;
  /**
   * Becomes part of two var names: "create" gives item_createCost and lab_createCostNum.
   */
  kind: string;
  cancel: string;
  sure: string;
}

/**
 * The title doubles as the caption of the sure button. Both dialogs fill the same 600 by 320
 * container, so they would cover each other if shown together.
 */
const Confirm = ({ box, title, question, kind, cancel, sure }: ConfirmProps) => (
  <sprite var={box} visible={false}>
    <Skin of="panelDark" width={600} height={320} />
    <label look="headingLight" y={24} width={600} align="center" text={title} />
    <label look="light" y={70} width={600} align="center" text={question} />
    <Icon var={`item_${kind}Cost`} x={252} y={106} />
    <label var={`lab_${kind}CostNum`} look="over" y={206} width={600} align="center" text="9/4" />
    <button var={cancel} look="teal" x={110} y={240} width={180} label="取消" />
    <button var={sure} look="gold" x={310} y={240} width={180} label={title} />
  </sprite>
);

/**
 * Six cells of 110 with gaps of 20 take 760 of the list's 800, and two rows of 90 fill its height
 * of 200.
 */
export default scene(
  "View",
  full,
  <ShipRoom sky={2} var="img_bg" />,
  <box var="box_screen" left={60} right={60} top={100} bottom={120}>
    <image var="img_screen" {...skin("panelDark")} {...full} />
    <image name="bg_top" {...skin("divider")} left={40} right={40} top={30} height={6} />
    <panel var="panel_screen" left={20} right={20} top={50} bottom={20}>
      <box var="box_content" width={1240} height={420}>
        <image var="img_ship" skin="res/carrier/ship.png" x={340} width={560} height={420} alpha={0.75} />
        <image var="img_gridLine" width={1240} height={420} />
        <list var="list_rooms" x={220} y={120} width={800} height={200} repeatX={6} spaceX={20} spaceY={20}>
          <Cell>
            <box width={110} height={90}>
              <Skin of="slot" name="img_point" width={110} height={90} />
              <label name="lab_test" look="over" y={32} width={110} align="center" text="1" />
            </box>
          </Cell>
        </list>
        <image var="img_editShip" width={1240} height={420} />
        <image var="img_line" {...skin("divider")} y={410} width={1240} height={6} />
      </box>
    </panel>
  </box>,
  <image name="bg_bottom" {...skin("shade")} left={0} right={0} bottom={0} height={100} />,
  <image var="img_exeContainer" centerX={0} bottom={16} width={800} height={64}>
    {ACTIONS.map(([name, caption], index) => (
      <button var={name} look="teal" x={index * 205} width={185} label={caption} />
    ))}
  </image>,
  EXITS.map(([name, caption]) => (
    <button var={name} look="gold" centerX={0} bottom={16} width={200} visible={false} label={caption} />
  )),
  <image var="img_confirmCon" centerX={0} centerY={0} width={600} height={320}>
    <Confirm
      box="sp_createRoomCon"
      title="整备"
      question="是否消耗以下道具将该房间整备为空置船舱"
      kind="create"
      cancel="btn_createCancel"
      sure="btn_createEmptyRoom"
    />
    <Confirm
      box="sp_dismantleRoomCon"
      title="拆除"
      question="确认拆除后将返还所有建设消耗"
      kind="dismantle"
      cancel="btn_dismantleCancel"
      sure="btn_dismantleRoom"
    />
  </image>,
  <ScreenTop title="船舱控制">
    <Sound click="close" />
  </ScreenTop>,
);
