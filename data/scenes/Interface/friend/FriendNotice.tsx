/*
 * Asks whether to buy the missing flowers with diamonds and send them in one go.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Popup } from "../../../theme/parts.tsx";

/**
 * The sentence holds three wide spaces as a gap for the number. At size 22 its nine wide
 * characters take 198, so centred they start at 191, and the gap runs from 279 to 345, just where
 * the number label lies.
 */
export default scene(
  "View",
  full,
  <Popup size={[580, 310]} title="提 示" titleVar="label_title">
    <label look="text" fontSize={22} x={30} y={72} width={520} align="center" text="您尚缺少　　　鲜花" />
    <label fontSize={22} bold color="#b0542a" x={279} y={72} width={66} align="center" text="98朵" />
    <label look="text" fontSize={22} x={30} y={118} width={520} align="center" text="是否花费98钻石购买？" />
    <button var="btn_ok" look="gold" x={180} y={196} width={220}>
      <label var="label_ok" look="onGold" width={220} y={14} align="center" text="购买并赠送" />
    </button>
  </Popup>,
);
