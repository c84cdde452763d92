/*
 * Lays out the notice for a newly gained pet: a dimmed backdrop, a glow and disc under the pet,
 * its name and two skill icons. The closing box fills the view and stands last, so a press
 * anywhere lands on it.
 */
import { scene, timeline } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { popIn } from "../../../theme/motions.ts";
import { Dim, IconBig, Ribbon, Skin, Sound } from "../../../theme/parts.tsx";

/**
 * The names given to popIn must match the var of the two icons, or the animation finds nothing to
 * move.
 */
export default scene(
  "View",
  full,
  <Sound open="open" />,
  <Dim alpha={0.75} />,
  <Skin of="glow" centerX={0} centerY={-50} width={620} height={620} blendMode="add" alpha={0.3} />,
  <Ribbon title="获得精灵" centerX={0} top={70} width={340} />,
  <Skin of="disc" centerX={0} centerY={96} width={340} height={80} />,
  // The pet stands on its zero point.
  <image var="img_petSpineContainer" centerX={0} centerY={96} />,
  <label var="lab_name" look="title" color={color.gold} centerX={0} centerY={158} width={400} align="center">
    宠物名字
  </label>,
  <IconBig var="icon_skill0" centerX={-70} centerY={240} />,
  <IconBig var="icon_skill1" centerX={70} centerY={240} />,
  <label look="smallLight" fontSize={19} centerX={0} bottom={20} width={400} align="center" text="点击任意处关闭" />,
  <box var="box_close" {...full} mouseEnabled />,
  timeline("ani1", popIn(["icon_skill0", "icon_skill1"], 8)),
);
