/*
 * Lays a full-screen layer over the guild city: four edge arrows, a banner strip and a row of
 * feature buttons. Arrows and banner start at alpha 0, so they stay unseen until a timeline raises
 * them. The timelines find their targets by id, so an id here and the one given to a motion must
 * stay equal.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { blink, fadeIn, fadeOut, pulse } from "../../../theme/motions.ts";
import { FeatureButton, Skin } from "../../../theme/parts.tsx";

/**
 * The row is anchored to the right edge and the last entry stands nearest to it: with four entries
 * the right offsets are 372, 256, 140 and 24. A new entry pushes the earlier ones left by 116.
 */
const BUTTONS = [
  { name: "btn_guildTask", caption: "公会任务", icon: "icon_task" },
  { name: "btn_guildHall", caption: "公会大厅", icon: "icon_guild" },
  { name: "btn_guildInfo", caption: "公会信息", icon: "icon_friend" },
  { name: "btn_backMainCity", caption: "返回主城", icon: "icon_ship" },
];

/** Points to what lies beyond the edge. */
const ARROWS = [
  { id: "top", centerX: 0, top: 20, rotation: -90 },
  { id: "right", right: 20, centerY: 0, rotation: 0 },
  { id: "bottom", centerX: 0, bottom: 20, rotation: 90 },
  { id: "left", left: 20, centerY: 0, rotation: 180 },
];

export default scene(
  "View",
  { ...full, mouseThrough: true },
  ARROWS.map((place) => <Skin of="arrow" {...place} {...middle} alpha={0} mouseEnabled={false} />),
  <Skin of="strip" id="banner" centerX={0} top={130} width={600} height={64} alpha={0} />,
  BUTTONS.map(({ name, caption, icon }, index) => (
    <FeatureButton
      var={name}
      icon={`res/index/${icon}.png`}
      caption={caption}
      click="click"
      right={24 + (BUTTONS.length - 1 - index) * 116}
      top={18}
    />
  )),
  ARROWS.map(({ id }) => timeline(`ani_arrow_${id}`, blink(id, 0, 24))),
  timeline("Banner_in", fadeIn("banner")),
  timeline("Banner_out", fadeOut("banner")),
  ["timeback", "waring", "skillHero", "skillBoss"].map((name) => timeline(name, pulse("banner", 1.1))),
);
