/*
 * Shop page titled 代币商店, whose entries are SpecialShopCell.
 */
import { warePage } from "../../../theme/wares.tsx";

export default warePage("代币商店", "SpecialShopCell");
