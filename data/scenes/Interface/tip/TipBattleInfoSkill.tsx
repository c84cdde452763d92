import { flight, numberTip } from "../../../theme/battleTips.tsx";

// Skills play the other path for the same side, so theirs are drawn the other way round: all numbers fly away.
export default numberTip(
  "Gold",
  flight("ani1", "number", -1),
  flight("ani2", "number", 1),
  flight("ani3", "number", 0),
);
