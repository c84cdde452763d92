/*
 * Gold battle number with two flights, both given 0.85.
 */
import { flight, numberTip } from "../../../theme/battleTips.tsx";

export default numberTip("Gold", flight("ani1", "number", 0, 0.85), flight("ani2", "number", 1, 0.85));
