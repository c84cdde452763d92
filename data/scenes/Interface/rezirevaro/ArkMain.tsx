import { scene } from "#scene";
import { full, Row } from "../../../theme/arrange.tsx";
import { Cell, FeatureButton, Icon, IconButton, Skin, TextButton } from "../../../theme/parts.tsx";

// Both thumbs steer below, and the heroes stand in the upper left corner.
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <box var="box_hand" {...full} mouseThrough />,
  <box var="box_left" left={400} top={12} width={420} height={190} mouseThrough>
    <box var="box_task" width={310} height={64} mouseThrough>
      <nested scene="Task" name="taskView" runtime="game/interface/guide/view/TaskView.ts" width={310} height={64} />
    </box>
    <list var="list_npcs" y={76} width={420} height={110} repeatY={1} spaceX={10} scroll="x" selectEnable>
      <Cell>
        <Icon />
      </Cell>
    </list>
  </box>,
  <box var="box_right" right={16} top={96} width={90} height={220} mouseThrough>
    <FeatureButton
      var="btn_player"
      icon="res/index/img_roleIcon.png"
      caption="角色"
      click="page2"
      red="main_hero"
      dot="sp_redPoint"
      x={45}
      y={50}
    />
    <FeatureButton var="btn_bag" icon="res/index/img_bagIcon.png" caption="背包" click="wear" x={45} y={156} />
  </box>,
  <box var="box_bottom" centerX={0} bottom={16} width={420} height={110} mouseThrough>
    <box var="box_mainBtn" width={420} height={110} mouseThrough>
      <Row centerX={0} y={6} gap={40}>
        <image var="img_sail" skin="dynamic/datas/icon/func/ship.png" width={96} height={96} mouseEnabled />
        <image var="img_setup" skin="dynamic/datas/icon/func/key.png" width={96} height={96} mouseEnabled />
      </Row>
    </box>
    <box var="box_shipBtn" width={420} height={110} visible={false} mouseThrough>
      <Skin of="strip" x={-40} y={8} width={500} height={94} />
      {[
        ["btn_lvUp", "升 级"],
        ["btn_build", "建 设"],
        ["btn_photo", "拍 照"],
      ].map(([name, caption], index) => (
        <TextButton
          var={name}
          look={name === "btn_build" ? "gold" : "teal"}
          x={index * 144}
          y={24}
          width={132}
          label={caption}
        />
      ))}
    </box>
  </box>,
  <box var="box_top" right={16} top={4} width={280} height={72} mouseThrough>
    <Skin of="strip" x={0} y={10} width={280} height={48} />
    <label look="title" x={20} y={14} text="家园" />
    <IconButton var="btn_back" of="back" x={164} y={34} click="page" />
    <IconButton var="btn_home" of="home" x={246} y={34} click="page" />
  </box>,
  <box var="box_newLayer" {...full} mouseThrough />,
);
