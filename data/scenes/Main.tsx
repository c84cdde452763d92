import { scene } from "#scene";
import { full } from "../theme/arrange.tsx";
import { skin } from "../theme/kit.ts";

const Layer = ({ name }: { name: string }) => <box var={name} {...full} mouseThrough />;

/** The root of the game: the world below, the screens in their layers above it. */
export default scene(
  "Scene",
  { ...full, mouseThrough: true },
  // Shows where the way leads, until a world stands.
  <image var="img_sky" {...full} covers mouseEnabled={false} />,
  <Layer name="map" />,
  <image var="img_allLayerCon" {...full} mouseThrough>
    <Layer name="index" />
    <box var="box_smallMap" right={16} top={92} width={232} height={170} mouseThrough />
    {/* News passes behind what the player reads. */}
    <image
      var="img_liveBroadcast"
      {...skin("strip")}
      centerX={0}
      top={200}
      width={760}
      height={40}
      visible={false}
      mouseEnabled={false}
    >
      <panel var="panel" left={40} right={40} top={0} bottom={0}>
        <label var="lab_broadcast" fontSize={20} color="#efe6e6" centerX={0} centerY={0} />
      </panel>
    </image>
    <Layer name="fullscreen" />
    <Layer name="battle" />
    <Layer name="screenui" />
    <Layer name="screendrop" />
    <Layer name="screenpop" />
    <Layer name="screentip" />
  </image>,
  <image var="lensFilter" skin="res/common/lensFilter.png" {...full} alpha={0} mouseEnabled={false} />,
);
