/*
 * A tile for one rank: the chosen card lies over the plain one and, like the lock, starts hidden.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Its base is "Scene", not "View".
 */
export default scene(
  "Scene",
  { width: 170, height: 64 },
  <Skin of="card" var="img_unlock" width={170} height={64} />,
  <Skin of="cardOn" var="img_choise" width={170} height={64} visible={false} />,
  <label var="lab_rankName" look="light" fontSize={22} y={18} width={170} align="center" text="剑士" />,
  <Skin of="lock" var="img_lock" x={122} y={10} visible={false} />,
);
