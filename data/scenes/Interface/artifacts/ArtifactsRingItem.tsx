/*
 * Builds one 110-pixel artifact slot as a stack of layers: background, quality border, icon,
 * stars, then badges, labels and overlays for special states. Most of the state layers start with
 * visible set to false, so the plain slot shows background, border, icon, stars and level. The
 * unlock overlay holds a glow, a ring and a lock, and the "ani1" timeline at the end animates
 * those three by their ids or var. The runtime path ties the scene to its script.
 */
import { scene, timeline } from "#scene";
import { middle, times } from "../../../theme/arrange.tsx";
import { fadeOut, popIn, spin } from "../../../theme/motions.ts";
import { RedDot, Skin, Sound } from "../../../theme/parts.tsx";

const SIZE = 110;

/**
 * Order matters here: box_choose, img_select and box_unLock come late so that they cover the icon,
 * and they ignore the mouse so that presses still reach img_icon. The three stars sit 27 pixels
 * apart at 0, 27 and 54, and the last ends at 54 + 28 = 82, the width of box_star. img_select is
 * 14 pixels larger than the slot and centred, so it stands out 7 pixels on each side. The strings
 * "ring", "lock" and "sp_light" in the timeline must match the parts in box_unLock.
 */
export default scene(
  "View",
  { width: SIZE, height: SIZE, runtime: "game/interface/artifacts/view/ArtifactsRingItem.ts" },
  <image var="img_bg" skin="dynamic/datas/icon/bg/artifacts_1_1.png" width={SIZE} height={SIZE} />,
  <Skin of="slot" var="img_lockBg" width={SIZE} height={SIZE} visible={false} />,
  <image
    var="img_qualityBoder"
    skin="dynamic/datas/icon/bg/artifacts_quality1.png"
    width={SIZE}
    height={SIZE}
    mouseEnabled={false}
  />,
  <image
    var="img_icon"
    skin="dynamic/datas/icon/artifacts/lantern_red.png"
    x={13}
    y={13}
    width={84}
    height={84}
    mouseEnabled
  >
    <Sound click="page2" />
  </image>,
  <box var="box_selectEff" x={SIZE / 2} y={SIZE / 2} mouseEnabled={false} />,
  <box var="box_star" x={14} y={82} width={82} height={26} mouseEnabled={false}>
    {times(3, (index) => (
      <image
        var={`img_star${index + 1}`}
        skin="res/artifacts/artifact_star1.png"
        x={index * 27}
        width={28}
        height={28}
      />
    ))}
  </box>,
  <Skin of="disc" var="img_vocationBg" x={80} y={-6} width={36} height={36} visible={false} />,
  <image
    var="img_vocation"
    skin="dynamic/datas/icon/vocation/vocation_1_1.png"
    x={84}
    y={-2}
    width={28}
    height={28}
    visible={false}
  />,
  <label var="lab_strengLv" look="over" fontSize={16} x={7} y={5} width={72} text="26级" />,
  <Skin of="strip" var="img_countBg" x={4} y={82} width={102} height={24} visible={false} />,
  <label var="lab_count" look="over" fontSize={17} x={4} y={82} width={102} align="center" visible={false}>
    20/20
  </label>,
  <Skin of="plus" var="img_add" x={33} y={33} visible={false} />,
  <Skin of="lock" var="img_lock" x={35} y={26} visible={false} />,
  <label var="lab_tip" look="over" fontSize={16} x={-5} y={76} width={120} align="center" visible={false}>
    VIP6开启
  </label>,
  <box var="box_choose" width={SIZE} height={SIZE} visible={false} mouseEnabled={false}>
    <Skin of="shade" width={SIZE} height={SIZE} />
    <Skin of="arrowDown" x={41} y={45} />
  </box>,
  <Skin
    of="cardOn"
    var="img_select"
    x={SIZE / 2}
    y={SIZE / 2}
    width={SIZE + 14}
    height={SIZE + 14}
    {...middle}
    visible={false}
    mouseEnabled={false}
  />,
  <box var="box_unLock" width={SIZE} height={SIZE} visible={false} mouseEnabled={false}>
    <sprite
      var="sp_light"
      texture="res/kit/glow.png"
      x={SIZE / 2}
      y={SIZE / 2}
      width={190}
      height={190}
      {...middle}
      blendMode="add"
    />
    <Skin of="ring" id="ring" x={SIZE / 2} y={SIZE / 2} width={120} height={120} {...middle} />
    <Skin of="lock" id="lock" x={SIZE / 2} y={SIZE / 2} {...middle} />
  </box>,
  <RedDot name="sp_redPoint" var="sp_redPoint" />,
  <image
    var="img_redPoint"
    skin="res/common/redPoint.png"
    right={-6}
    top={-6}
    width={24}
    height={24}
    visible={false}
  />,
  timeline("ani1", popIn("ring"), spin("sp_light", 24, 0.25), fadeOut(["ring", "lock", "sp_light"], 14, 10)),
);
