/*
 * Shows the map in a panel under the title bar, with the place's name on top, a zoom slider at the
 * right and a button to find oneself. The map pictures have no skin here and wait for code to fill
 * them. Backdrop and panel take the mouse, while the dimming and the mask over the map let it
 * pass, so presses reach the map beneath them.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skinPath } from "../../../theme/kit.ts";
import { Dim, IconButton, Skin, Sound, TopBar } from "../../../theme/parts.tsx";

/**
 * The slider is built around 30, 205: its track runs from 61 to 349, the knob sits in the middle,
 * and plus and minus lie 183 above and below. The light is turned by -90, so its width is its
 * length upwards from 212, and anchorY 0.5 keeps it centred on the track. Moving one of these
 * means moving the others.
 */
export default scene(
  "Scene",
  full,
  <image var="bg" skin="res/index/map_bg.jpg" {...full} covers mouseEnabled />,
  <Dim alpha={0.85} mouseEnabled={false} />,
  <panel var="panel_map" left={0} right={0} top={72} bottom={0} mouseEnabled>
    <image var="img_mapContainer">
      <image var="img_mapLayer" />
      <image var="img_map" />
    </image>
    <image var="img_mapMask" {...full} alpha={0.4} mouseEnabled={false}>
      <image var="img_mapMaskMask" skin="res/kit/vignette.png" {...full} />
    </image>
  </panel>,
  <image
    var="img_topFlag"
    {...{ skin: skinPath("strip"), sizeGrid: "10,70,10,70" }}
    centerX={0}
    top={84}
    width={420}
    height={44}
  >
    <image var="img_topFlagMask" width={420} height={44} />
    <label var="lab_insName" look="title" fontSize={22} width={420} y={9} align="center" text="章节" />
  </image>,
  <TopBar title="地图" titleVar="btn_mapTitle">
    <Sound click="close" />
  </TopBar>,
  <box var="box_progressBar" right={24} centerY={30} width={60} height={410} mouseThrough>
    <IconButton var="btn_scaleBig" of="plus" x={30} y={22} click="close" />
    <image
      var="img_proBox"
      {...{ skin: skinPath("slider"), sizeGrid: "6,10,6,10" }}
      x={22}
      y={61}
      width={16}
      height={288}
    />
    {/* Code turns it up or down from the middle of the slider, which lies at 205. */}
    <image
      var="img_light"
      name="huatiao_light"
      skin={skinPath("barGold")}
      sizeGrid="8,12,8,12"
      x={30}
      y={212}
      width={24}
      height={16}
      anchorY={0.5}
      rotation={-90}
    />
    <IconButton var="btn_cricle" of="knob" x={30} y={205} />
    <image name="dian" skin={skinPath("badge")} x={26} y={201} width={8} height={8} visible={false} />
    <IconButton var="btn_scaleSmall" of="minus" x={30} y={388} click="close" />
  </box>,
  <button var="btn_loc" look="plain" right={24} bottom={24} width={96}>
    <Sound click="click" />
    定位
    <Skin of="arrow" x={4} y={6} width={34} height={34} visible={false} />
  </button>,
);
