/*
 * Lays the controls of the world map along the edges of the view: a column of entries on the
 * right, map controls at the lower left, and boxes that start empty for the hero's head and quick
 * items. The large boxes let touches through, so the map beneath can still be reached between the
 * buttons. The `bagMax` timeline nudges the hint about a full bag 10 to the left and back, ending
 * where it began so that it can repeat without a jump.
 */
import { scene, timeline } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { FeatureButton, IconButton, TopBar } from "../../../theme/parts.tsx";

/**
 * From top to bottom, 112 apart: 40, 152 and 264. `btn_daily` is placed by hand at 376, the next
 * step, so a fourth entry here would land on it. The bag has to stay first, because `img_bagMax`
 * is placed beside the topmost entry.
 */
const ENTRIES = [
  { id: "btn_bag", icon: "img_bagIcon", caption: "背包", click: "wear", red: "main_bag" },
  { id: "btn_skill", icon: "img_skillIcon", caption: "技能", click: "reveal", red: "main_skill" },
  { id: "btn_pet", icon: "img_petIcon2", caption: "精灵", click: "open", red: "main_pets" },
] as const;

/** Over the map of the islands: entries on the edges, the sky in the middle stays free. */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <box var="box_NPCHead" left={16} top={92} width={310} height={380} mouseThrough />,
  <box var="box_infosContianer" left={0} right={0} top={72} bottom={0} mouseThrough>
    {ENTRIES.map(({ id, icon, caption, click, red }, index) => (
      <FeatureButton
        var={id}
        icon={`res/index/${icon}.png`}
        caption={caption}
        click={click}
        red={red}
        dot="sp_redPoint"
        size={84}
        right={20}
        top={40 + index * 112}
      />
    ))}
    <image var="img_bagMax" {...skin("tip")} right={112} top={56} width={130} height={52} visible={false}>
      <label look="light" fontSize={18} width={130} y={14} align="center" text="背包已满" />
    </image>
    <FeatureButton
      var="btn_carrier"
      icon="res/index/icon_ship.png"
      caption="飞船"
      click="sail"
      size={96}
      right={16}
      bottom={20}
    />
    <FeatureButton
      var="btn_daily"
      icon="res/index/icon_daily.png"
      caption="日常"
      click="sail"
      red="main_dailyLeveMap"
      size={84}
      right={20}
      top={376}
    />
    <FeatureButton
      var="btn_world"
      icon="res/EnterMap/btn_3.png"
      caption="章节"
      click="open2"
      size={96}
      left={20}
      bottom={20}
    />
    <IconButton var="btn_loc" of="round" left={136} bottom={30}>
      <image skin="res/EnterMap/btn_4.png" x={8} y={8} width={48} height={48} />
    </IconButton>
    <IconButton var="btn_scaleBig" of="plus" left={220} bottom={40} visible={false} />
    <IconButton var="btn_scaleSmall" of="minus" left={280} bottom={40} visible={false} />
  </box>,
  <box var="box_quickUse" centerX={-130} bottom={6} width={300} height={92} mouseThrough />,
  <TopBar title="大世界" currency="box_currency" />,
  timeline("bagMax", {
    target: "img_bagMax",
    props: {
      right: [
        [0, 112],
        [10, 122],
        [20, 112],
      ],
    },
  }),
);
