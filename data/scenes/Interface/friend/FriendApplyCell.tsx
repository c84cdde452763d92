/*
 * Lays out one friend request, the shared Stranger row with a refuse and an accept button.
 */
import { scene } from "#scene";
import { Stranger } from "../../../theme/friends.tsx";
import { color } from "../../../theme/looks.ts";
import { Sound } from "../../../theme/parts.tsx";

/**
 * The width of 700 matches the list in FriendApply. The buttons run from 398 to 532 and from 546
 * to 680.
 */
export default scene(
  "Scene",
  { width: 700, height: 112 },
  <Stranger width={700}>
    <button var="btn_refuse" look="teal" x={398} y={26} width={134} height={60}>
      <label var="lab_no" fontSize={24} bold color={color.ivory} width={134} y={13} align="center" text="拒绝" />
      <Sound click="close" />
    </button>
    <button var="btn_accept" look="gold" x={546} y={26} width={134} height={60}>
      <label var="lab_yes" look="onGold" fontSize={24} width={134} y={13} align="center" text="接受" />
      <Sound click="click" />
    </button>
  </Stranger>,
);
