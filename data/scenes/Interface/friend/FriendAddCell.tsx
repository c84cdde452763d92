/*
 * Lays out a suggested player's card, the shared Stranger row with one accept button placed 16
 * from its right edge.
 */
import { scene } from "#scene";
import { Stranger } from "../../../theme/friends.tsx";
import { Sound } from "../../../theme/parts.tsx";

export default scene(
  "Scene",
  { width: 440, height: 112 },
  <Stranger width={440}>
    <button var="btn_accept" look="gold" x={300} y={26} width={124} height={60}>
      <label var="lab_yes" look="onGold" fontSize={24} width={124} y={13} align="center" text="接受" />
      <Sound click="click" />
    </button>
  </Stranger>,
);
