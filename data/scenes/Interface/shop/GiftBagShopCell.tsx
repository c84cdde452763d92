/*
 * Ware cell for a gift bag: the plain ware without extras.
 */
import { plainWare } from "../../../theme/wares.tsx";

export default plainWare({ name: "超值礼包", icon: "dynamic/datas/icon/item/gift_red.png" });
