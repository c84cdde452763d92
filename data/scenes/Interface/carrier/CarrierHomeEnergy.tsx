/*
 * Lays out the energy cabin over its ship background: an energy ball with its experience strip, a
 * hero list in an open drawer on the left, and the buttons along the floor. The hero list is a
 * nested scene run by its own controller.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Drawer, FloorButton, ShipFloor, ShipRoom } from "../../../theme/homeShip.tsx";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Level up, advance and max level all stand in the middle of the floor, and only level up starts
 * visible, so they must take turns. The view and its full-size boxes let the mouse through, so
 * that their empty areas don't block what lies behind.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <ShipRoom sky={4} cabin="energy" var="img_energy" />,
  <box var="box_energy" {...full} mouseThrough>
    <box right={90} top={270} width={220} height={230} mouseThrough>
      <Skin of="glow" x={-10} y={-30} width={240} height={240} blendMode="add" alpha={0.25} />
      <Skin of="ring" x={42} y={17} width={136} height={136} />
      <box var="box_ball" x={35} y={10} width={150} height={150} mouseThrough />
      <Skin of="strip" y={176} width={220} height={44}>
        <label var="lab_exp" look="number" y={9} width={220} align="center" text="2.3亿/9亿" />
      </Skin>
    </box>
    <ShipFloor />
    <box var="box_heroSelect" left={0} centerY={40} width={138} height={540} mouseThrough>
      <Drawer name="btn_heroSelect" caption="角色" isOpen />
      <Skin of="panelDark" width={138} height={540} mouseEnabled />
      <nested
        scene="HeroSelectList"
        runtime="game/interface/common/hero/HeroSelectListCtrl.ts"
        var="view_heroSelect"
        x={15}
        y={14}
        width={110}
        height={512}
      />
    </box>
    <FloorButton var="btn_createEnergy" right={90}>
      建造
    </FloorButton>
    <FloorButton var="btn_closeEnergy" right={290} visible={false}>
      关闭训练
    </FloorButton>
    <FloorButton var="btn_lvUp" look="gold" centerX={0} width={220}>
      角色升级
    </FloorButton>
    <FloorButton var="btn_advanced" look="gold" centerX={0} width={220} visible={false}>
      角色进阶
    </FloorButton>
    <FloorButton var="btn_maxLv" centerX={0} width={220} visible={false}>
      满级
    </FloorButton>
    <box var="box_expEffect" {...full} mouseThrough />
  </box>,
);
