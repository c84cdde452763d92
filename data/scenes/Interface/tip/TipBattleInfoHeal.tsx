/*
 * Green battle number for healing, with a single flight, ani1.
 */
import { flight, numberTip } from "../../../theme/battleTips.tsx";

export default numberTip("Green", flight("ani1", "number", 0));
