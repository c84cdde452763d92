/*
 * Shows a battle portrait with a row of buffs beside it, 150 wide and so with room for three. The
 * low health warning starts hidden and has a timeline of its own to blink. It and the effect box
 * ignore the mouse, so they catch no clicks over the portrait.
 */
import { scene, timeline } from "#scene";
import { BattlePortrait, BuffSlot, PORTRAIT } from "../../../theme/battleHud.tsx";
import { blink } from "../../../theme/motions.ts";
import { Cell } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: PORTRAIT, height: PORTRAIT },
  <BattlePortrait level="15级">
    <box var="box_effBox" x={4} y={4} width={PORTRAIT} height={PORTRAIT} mouseEnabled={false} />
    <sprite
      var="spr_lowHP_warning"
      texture="res/rezirevaro/combat/waring/icon_waring.png"
      x={64}
      y={-6}
      width={40}
      height={40}
      visible={false}
      mouseEnabled={false}
    />
  </BattlePortrait>,
  <list var="list_buffIcon" x={PORTRAIT + 6} y={26} width={150} height={50} repeatY={1}>
    <Cell>
      <box width={50} height={50}>
        <BuffSlot />
      </box>
    </Cell>
  </list>,
  timeline("lowHP_warning", blink("spr_lowHP_warning", 0.2, 16)),
);
