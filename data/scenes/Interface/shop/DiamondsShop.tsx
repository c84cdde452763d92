/*
 * Shop page for diamonds, with a VIP line passed in above the wares.
 */
import { warePage } from "../../../theme/wares.tsx";

/**
 * The last argument, 64, exceeds the header's height of 56 by 8.
 */
export default warePage(
  "钻石",
  "DiamondsShopCell",
  <box left={0} right={0} top={0} height={56} mouseThrough>
    <label look="light" x={10} y={14} text="您现在VIP等级为" />
    <label look="number" x={172} y={12} text="8" />
    <label look="light" x={220} y={14} text="再充值99999可升级为VIP9" />
  </box>,
  64,
);
