/*
 * White battle number whose two flights take opposite directions.
 */
import { flight, numberTip } from "../../../theme/battleTips.tsx";

export default numberTip("White", flight("ani1", "number", 1), flight("ani2", "number", -1));
