/*
 * Shop page titled 礼包, built by warePage from GiftBagShopCell entries.
 */
import { warePage } from "../../../theme/wares.tsx";

export default warePage("礼包", "GiftBagShopCell");
