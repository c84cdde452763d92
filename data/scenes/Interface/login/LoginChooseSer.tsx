/*
 * Lays out the server dialog: two toggle buttons on the left, for recent and for all servers, and
 * a single list on the right. Behind each button lies a light card at the same place, and only the
 * first card starts visible. Marking the other button as current therefore means switching the
 * cards too.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Cell, Popup, Skin } from "../../../theme/parts.tsx";

/**
 * Two cells of 278 and the gap of 12 fill the list's 568 exactly, so a wider cell or gap no longer
 * fits two columns.
 */
export default scene(
  "Dialog",
  { width: 820, height: 520 },
  <Popup size={[820, 520]} title="选择服务器" close="btn_close">
    <Skin of="inset" x={190} y={56} width={600} height={430} />
    <Skin of="cardLight" var="img_tabBg1" x={28} y={60} width={156} height={64} />
    <Skin of="cardLight" var="img_tabBg2" x={28} y={132} width={156} height={64} visible={false} />
    <button var="btn_nearSer" x={28} y={60} width={156} height={64} labelSize={22} labelColors={color.ink} toggle>
      最近登录
    </button>
    <button var="btn_allSer" x={28} y={132} width={156} height={64} labelSize={22} labelColors={color.ink} toggle>
      全部服务器
    </button>
    <list
      var="list_qv"
      x={206}
      y={72}
      width={568}
      height={398}
      repeatX={2}
      spaceX={12}
      spaceY={10}
      scroll="y"
      selectEnable
    >
      <Cell>
        <box width={278} height={60}>
          <Skin of="card" width={278} height={60} />
          <image
            name="img_serState"
            var="img_serState"
            skin="res/login/state_hot.png"
            x={14}
            y={18}
            width={24}
            height={24}
          />
          <label name="lab_serName" look="light" x={46} y={17} width={160} text="星海服3342" />
          <label name="lab_serState" fontSize={18} color={color.rose} x={206} y={18} width={60} align="right">
            火爆
          </label>
        </box>
      </Cell>
    </list>
  </Popup>,
);
