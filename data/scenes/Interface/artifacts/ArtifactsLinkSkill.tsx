/*
 * Lays out the resonance popup: the main picture on a disc at the left, the resonance board at the
 * right, and a timeline that flips through ray pictures around the main one.
 */
import { scene, timeline } from "#scene";
import { full, middle, times } from "../../../theme/arrange.tsx";
import { ResonanceBoard } from "../../../theme/artifacts.tsx";
import { flipbook } from "../../../theme/motions.ts";
import { Popup, Skin } from "../../../theme/parts.tsx";

/**
 * Counts both the pictures and the ids given to flipbook, so ray0 to ray5 match.
 */
const RAYS = 6;

/**
 * The rays share a centre and turn by 10 degrees each, from 0 to 50. With alpha 0 they stay unseen
 * until activeSuccess plays.
 */
export default scene(
  "View",
  full,
  <Popup dark var="img_container" size={[800, 620]} title="器魂共鸣">
    <box var="box_mainActive" x={40} y={190} width={220} height={220}>
      <Skin of="disc" x={10} y={10} width={200} height={200} />
      <image
        var="sp_mainActive"
        skin="dynamic/datas/icon/artifacts/lantern_red.png"
        x={50}
        y={50}
        width={120}
        height={120}
      />
      {times(RAYS, (index) => (
        <Skin
          of="rays"
          id={`ray${index}`}
          x={110}
          y={110}
          width={320}
          height={320}
          {...middle}
          rotation={index * 10}
          alpha={0}
          blendMode="add"
          mouseEnabled={false}
        />
      ))}
    </box>
    <image var="img_spContainer" x={290} y={70} width={470} height={450} mouseThrough>
      <ResonanceBoard dots />
    </image>
  </Popup>,
  timeline("activeSuccess", flipbook(times(RAYS, (index) => `ray${index}`))),
);
