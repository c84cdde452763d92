/*
 * Battle tip for a dodge: one picture centred on the origin.
 */
import { badgeTip } from "../../../theme/battleTips.tsx";

export default badgeTip(<image skin="res/comp/fontClip_miss.png" x={-48} y={-22} width={96} height={44} />);
