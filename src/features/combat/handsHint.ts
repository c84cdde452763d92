import { host } from "../../engine/Host.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { CombatUI } from "../../ui/resui/Interface/rezirevaro.ts";

const FIRST_STAGE = 1;
const KEYS = "A D 移动　　J 攻击　　K 跳跃　　L 冲刺　　H 使用";
const THUMBS = "左手推动摇杆　　右手轻点攻击　上滑跳跃　侧滑冲刺";

/** Tells how the hero is led, until the player has won his first stage. */
export function showHandsHint({ img_hands, lab_hands }: CombatUI, isSteered: boolean) {
  img_hands.visible = isSteered && !clientPlayer()?.storyInstance.getStar(LevelDifficulty.Easy, FIRST_STAGE);
  lab_hands.text = host.device === "desktop" ? KEYS : THUMBS;
}
