import type { Label } from "../../../engine/controls/Label.ts";
import { host } from "../../../engine/Host.ts";
import { tween } from "../../../engine/Tween.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { OperationType } from "../../../model/player/SetComp.ts";
import type { CombatUI } from "../../../ui/resui/Interface/rezirevaro.ts";

const FIRST_STAGE = 1;
/** Long enough to be read twice. Then the ground belongs to the fight. */
const READ_MS = 12_000;
const FADE_MS = 600;
const KEYS = "A D 移动　　J 攻击　　K 跳跃　　L 冲刺　　H 使用";
const SWIPES = "左手推动摇杆　　右手轻点攻击　上滑跳跃　侧滑冲刺";
const BUTTONS = "左手推动摇杆　　右手按键攻击、跳跃、冲刺";

/** Tells for a while how the hero is led, until the player has won his first stage. */
export function showHandsHint({ img_hands, lab_hands }: CombatUI, isSteered: boolean) {
  img_hands.visible = isSteered && !clientPlayer()?.storyInstance.getStar(LevelDifficulty.Easy, FIRST_STAGE);
  writeHandsHint(lab_hands, clientPlayer()?.set.operation);
  img_hands.alpha = 1;
  if (img_hands.visible) tween(img_hands, { alpha: 0 }, FADE_MS, { delay: READ_MS, replace: true });
}

export function writeHandsHint(label: Label, layout?: OperationType) {
  const thumbs = layout === OperationType.normal ? BUTTONS : SWIPES;
  label.text = host.device === "desktop" ? KEYS : thumbs;
}
