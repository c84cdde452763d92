/*
 * Shop page titled 南北杂物, built by warePage from MessyGoodsShopCell entries.
 */
import { warePage } from "../../../theme/wares.tsx";

export default warePage("南北杂物", "MessyGoodsShopCell");
