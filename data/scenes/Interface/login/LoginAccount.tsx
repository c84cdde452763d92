/*
 * Lays out the account sign-in: fields for account and password, a row that shows the chosen
 * server beside the button for choosing one, and the button that enters the game. The server list
 * stands in a box of its own beside the form, and its cell nests the ServerBanner scene. The root
 * lets presses through where none of its pieces is hit.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Cell, IconButton, Nested, Popup, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The list box starts at x 528, 8 past the edge of the 520 wide popup, so it lies next to the form
 * and not over it. Its list is 372 wide, the width of ServerBanner, with 14 left on both sides of
 * the 400 wide box. A change to the banner's width has to be carried over here.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <Popup size={[520, 396]} centerY={68}>
    <input var="input_account" look="field" prompt="账号" x={60} y={48} width={400} height={56} maxChars={40} />
    <input
      var="input_password"
      look="field"
      prompt="密码"
      type="password"
      x={60}
      y={116}
      width={400}
      height={56}
      maxChars={40}
    />
    <Skin of="input" x={60} y={184} width={272} height={56}>
      <label var="lab_select" fontSize={22} color={color.ink} x={16} y={14} width={240} text="显示选中的服务器名称" />
    </Skin>
    <TextButton
      var="btn_select"
      look="teal"
      labelSize={22}
      x={344}
      y={182}
      width={116}
      height={58}
      click="登录界面用2"
      label="选 服"
    />
    <TextButton
      var="btn_login"
      look="gold"
      centerX={0}
      y={296}
      width={240}
      height={70}
      {...middle}
      click="登录界面用1"
      label="进入游戏"
    />
    <IconButton var="btn_help" of="help" right={-14} top={-14} width={56} height={56} />
    <button var="but_realName" look="plain" x={60} y={272} width={80} height={44}>
      <label var="lab_realName" look="small" x={0} y={12} width={80} align="center" text="实名测试关闭" />
    </button>
    <label var="lab_jumpQQ" look="link" fontSize={18} centerX={0} bottom={24} align="center" color="#3f8f4c">
      加入云迹旅人群：600 123 456
    </label>
    <box var="box_select" x={528} y={60} width={400} height={250}>
      <Skin of="panelDark" width={400} height={250} />
      <list name="frame" x={0} y={0} width={1} height={1} repeatX={1} repeatY={1}>
        <Cell>
          <image width={1} height={1} />
        </Cell>
      </list>
      <list
        var="list_select"
        x={14}
        y={14}
        width={372}
        height={222}
        repeatX={1}
        spaceY={6}
        scroll="y"
        elastic
        selectEnable
      >
        <Cell>
          <Nested scene="ServerBanner" in="Interface/login" />
        </Cell>
      </list>
    </box>
  </Popup>,
);
