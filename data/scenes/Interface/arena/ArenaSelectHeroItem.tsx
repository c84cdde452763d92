/*
 * Draws a slanted hero card in two mirrored layouts that lie on the same spot, the second one
 * visible at the start. Card derives the outline, the picture's mask, the tilt of the edge lights
 * and the control names from its layout number, so both layouts carry the same controls with the
 * suffix 1 or 2.
 */
import { scene } from "#scene";
import { middle } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Skin, Sound } from "../../../theme/parts.tsx";

const WIDTH = 240;
/**
 * Matches the height of the list in ArenaSelectHero, whose single row holds these cards.
 */
const HEIGHT = 440;
/**
 * How far each side moves inward between the wide and the narrow end.
 */
const SLANT = 24;
/** How far the picture reaches beyond the card on either side. */
const BLEED = 45;

/** A card that is wide at the top or at the bottom, so that neighbours lie close to each other. */
const Card = ({ layout }: { layout: 1 | 2 }) => {
  // Insets of the two ends: layout 1 is 240 wide at the top and 240 - 2 * 24 = 192 at the bottom,
  // layout 2 the reverse.
  const [top, bottom] = layout === 1 ? [0, SLANT] : [SLANT, 0];
  // Corners clockwise from the top left. The mask is a child of the picture, which starts 45 left
  // of the card, so dx = 45 brings it back onto the frame: layout 1 gives
  // 45,0,285,0,261,440,69,440.
  const corners = (dx: number) =>
    `${top + dx},0,${WIDTH - top + dx},0,${WIDTH - bottom + dx},${HEIGHT},${bottom + dx},${HEIGHT}`;
  // Lean of the sides in degrees, about 3.1 for layout 1 and -3.1 for layout 2. The sides mirror
  // each other, so the left light takes the negative value.
  const tilt = (Math.atan2(layout === 1 ? SLANT : -SLANT, HEIGHT) * 180) / Math.PI;
  // Common to both edge lights. Half of SLANT across and half of HEIGHT down is the midpoint of a
  // slanted side, the point at which a turned light covers it.
  const light = { ...skin("barGold"), y: HEIGHT / 2, width: 10, height: HEIGHT, ...middle };
  return (
    <box var={`box_${layout}`} width={WIDTH} height={HEIGHT} visible={layout === 2}>
      <sprite width={WIDTH} height={HEIGHT}>
        <poly points={corners(0)} fillColor={color.night} lineColor="#d9a836" lineWidth={4} />
      </sprite>
      <image
        var={`img_hero${layout}`}
        skin="dynamic/datas/heroPic/hero_8_1.png"
        x={-BLEED}
        width={WIDTH + BLEED * 2}
        height={HEIGHT}
      >
        <sprite renderType="mask" width={WIDTH} height={HEIGHT}>
          <poly points={corners(BLEED)} fillColor="#ffffff" />
        </sprite>
      </image>
      <Skin of="strip" x={14} y={HEIGHT - 124} width={WIDTH - 28} height={110} />
      <label var={`lab_first${layout}`} look="title" fontSize={38} color={color.gold} x={44} y={HEIGHT - 122}>
        名
      </label>
      <label var={`lab_name${layout}`} look="over" fontSize={20} x={86} y={HEIGHT - 104} text="字六个字吧" />
      <label var={`lab_lv${layout}`} look="over" fontSize={16} x={44} y={HEIGHT - 72} text="3阶16级" />
      <label look="over" fontSize={16} x={44} y={HEIGHT - 44} text="战力" />
      <label var={`lab_fight${layout}`} look="number" fontSize={20} x={90} y={HEIGHT - 48} text="156300" />
      <image var={`img_lightLeft${layout}`} {...light} x={SLANT / 2} rotation={-tilt} visible={false} />
      <image var={`img_lightRight${layout}`} {...light} x={WIDTH - SLANT / 2} rotation={tilt} visible={false} />
      <Sound click="click" />
    </box>
  );
};

/**
 * Both layouts start at 0, 0, so whatever shows one has to hide the other.
 */
export default scene(
  "View",
  { width: WIDTH, height: HEIGHT, mouseEnabled: true },
  <Card layout={1} />,
  <Card layout={2} />,
);
