/*
 * Lays out a 680-pixel square ring left of the screen centre and a resonance board right of it.
 * Faint concentric rings, a pedestal, the hero image and two effect images fill the middle, and
 * nine artifact slots stand around them on one circle. Later children lie over earlier ones, so
 * the hero stays between the two effect images.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { Artifact, ResonanceBoard } from "../../../theme/artifacts.tsx";
import { CloseSign, Skin } from "../../../theme/parts.tsx";
import { Pedestal } from "../../../theme/pedestal.tsx";

const SIZE = 680;
const MIDDLE = SIZE / 2;
const CELL = 110;
/**
 * Half a cell is taken off so that whole cells fit inside the box: 340 - 55 = 285.
 */
const RADIUS = MIDDLE - CELL / 2;

export default scene(
  "View",
  { ...full, mouseEnabled: true },
  <box var="box_ring" centerX={-340} centerY={0} width={SIZE} height={SIZE} mouseThrough>
    {times(6, (index) => {
      const size = 2 * RADIUS - index * 70;
      return (
        <Skin
          of="ring"
          var={`yuan${index + 1}`}
          x={MIDDLE - size / 2}
          y={MIDDLE - size / 2}
          width={size}
          height={size}
          alpha={0.2 - index * 0.03}
        />
      );
    })}
    <Pedestal x={MIDDLE} y={MIDDLE + 110} radius={120} />
    <image var="img_weaponFireEffCon" x={MIDDLE} y={MIDDLE} />
    <image var="img_hero" x={MIDDLE} y={MIDDLE + 110} />
    <image var="img_weaponWearEffCon" x={MIDDLE} y={MIDDLE} />
    {times(9, (index) => {
      // Subtracting a quarter turn puts index 0 at the top, at x 285, y 0; the others follow 40
      // degrees apart.
      const angle = (index / 9) * 2 * Math.PI - Math.PI / 2;
      const place = {
        x: Math.round(MIDDLE + RADIUS * Math.cos(angle) - CELL / 2),
        y: Math.round(MIDDLE + RADIUS * Math.sin(angle) - CELL / 2),
      };
      return [
        <Skin of="slot" width={CELL} height={CELL} {...place} />,
        <Artifact var={`view${index + 1}`} {...place} />,
      ];
    })}
  </box>,
  <box var="box_starSkill" centerX={340} centerY={0} width={470} height={450} mouseThrough>
    <ResonanceBoard />
  </box>,
  <CloseSign right={24} top={24} />,
);
