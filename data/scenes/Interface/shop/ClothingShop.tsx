/*
 * Shop page titled 皮肤, built by warePage from ClothingShopCell entries.
 */
import { warePage } from "../../../theme/wares.tsx";

export default warePage("皮肤", "ClothingShopCell");
