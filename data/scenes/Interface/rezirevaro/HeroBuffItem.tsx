/*
 * Lays out a battle portrait with two rows of buff places beside it, all hidden at first. Both
 * rows start at the same point, so the three places of img_otherBuffStyle lie over the first three
 * of img_mainBuffStyle.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { BattlePortrait, BuffSlot, PORTRAIT } from "../../../theme/battleHud.tsx";

/** Places for buffs, filled from the left. */
const Buffs = ({ var: name, count }: { var: string; count: number }) => (
  <image var={name} x={PORTRAIT + 6} y={26} width={count * 50} height={50}>
    {times(count, (index) => (
      <box x={index * 50} width={50} height={50} visible={false}>
        <BuffSlot />
      </box>
    ))}
  </image>
);

export default scene(
  "View",
  { width: PORTRAIT, height: PORTRAIT, runtime: "game/interface/rezirevaro/view/HeroBuffItemView.ts" },
  <BattlePortrait level="Lv.15" />,
  <Buffs var="img_mainBuffStyle" count={10} />,
  <Buffs var="img_otherBuffStyle" count={3} />,
);
