/*
 * Red battle number whose flights mirror each other at 1.6.
 */
import { flight, numberTip } from "../../../theme/battleTips.tsx";

export default numberTip("Red", flight("ani1", "number", 1, 1.6), flight("ani2", "number", -1, 1.6));
