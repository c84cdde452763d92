import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { FriendScreen } from "../../../theme/friends.tsx";
import { skin } from "../../../theme/kit.ts";
import { Cell, Nested, Skin, TextButton } from "../../../theme/parts.tsx";

// A press on the frame closes the screen, so the list and the buttons lie over it, not in it.
export default scene(
  "View",
  full,
  <FriendScreen>
    <image var="img_bg" skin="res/main/mask.png" left={0} right={0} top={72} bottom={0} alpha={0.5} />
    <button var="btn_list" {...skin("panelDark")} centerX={0} top={110} bottom={100} width={740} />
    <Skin of="ribbon" centerX={0} top={84} width={360}>
      <label look="title" width={360} y={11} align="center" text="申请列表" />
    </Skin>
    <list var="list_apply" centerX={0} top={160} bottom={116} width={700} repeatX={1} spaceY={8} scroll="y" elastic>
      <Cell>
        <Nested scene="FriendApplyCell" in="Interface/friend" />
      </Cell>
    </list>
    <image var="empty" {...skin("shade")} centerX={0} centerY={20} width={340} height={70} visible={false}>
      <label look="light" fontSize={22} width={340} y={20} align="center" text="暂无好友申请" />
    </image>
    <label name="info_1" look="smallLight" centerX={0} bottom={14} text="（点击空白处返回）" />
    <TextButton var="btn_refuse" look="teal" centerX={-240} bottom={22} width={200} click="close" label="全部拒绝" />
    <TextButton var="btn_acept" look="gold" centerX={240} bottom={22} width={200} label="全部接受" />
  </FriendScreen>,
);
