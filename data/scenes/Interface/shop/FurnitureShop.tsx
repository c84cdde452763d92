/*
 * Shop page titled 家具, built by warePage from FurnitureShopCell entries.
 */
import { warePage } from "../../../theme/wares.tsx";

export default warePage("家具", "FurnitureShopCell");
