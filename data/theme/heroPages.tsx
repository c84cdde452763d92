import { full } from "./arrange.tsx";
import { digits } from "./digits.ts";
import { skin } from "./kit.ts";
import { color } from "./looks.ts";
import type { Named } from "./parts.tsx";
import { HeroStrip, RedDot, Skin, Sound, TextButton, TopBar } from "./parts.tsx";

/**
 * The pages of the role screen: heroes to choose along the left edge, the chosen one beside them, a sheet with the page's
 * own matter, tabs along the right edge. The figure stands at the same place on each.
 */
export const SHEET = { width: 620, height: 624, right: 184 } as const;

/** The night sky behind a full screen. Its `var` and `name` go to the picture. */
export const Backdrop = ({ view, ...place }: Named & { view?: "harbour" | "meadow" | "ruins" | "night" }) => [
  <image
    skin={view ? `dynamic/datas/chapterloading/${view}` : "res/uiGames/bg.png"}
    {...full}
    covers
    mouseEnabled
    {...place}
  />,
  <label {...full} bgColor={color.night} alpha={0.45} mouseEnabled={false} />,
];

/** What the pages stand in, with the heroes to choose and `children` as the way to the pages. */
export const PagesFrame = ({ children }: Named) => (
  <>
    <Sound open="page2" />
    <Backdrop var="bg" />
    <box var="box_main" {...full} mouseThrough>
      <box var="box_uiContainer" {...full} mouseThrough />
      <box var="box_left" left={14} centerY={36} width={104} height={560} mouseThrough>
        <HeroStrip />
        <sprite var="sp_redContainer" />
      </box>
      {children}
    </box>
    <TopBar title="装备" currency="box_currency" />
    <box var="box_tipContainer" {...full} mouseThrough />
    <box var="box_infosContianer" {...full} mouseThrough />
  </>
);

/** The sheet to the right of the hero. */
export const Sheet = ({ children, ...place }: Named) => (
  <image
    {...skin("panelDark")}
    right={SHEET.right}
    centerY={36}
    width={SHEET.width}
    height={SHEET.height}
    mouseEnabled
    {...place}
  >
    {children}
  </image>
);

/** Everything around the hero's figure; its middle is at x 250. */
export const HeroSpace = ({ children, ...place }: Named) => (
  <box centerX={-337} centerY={36} width={500} height={SHEET.height} mouseThrough {...place}>
    {children}
  </box>
);

/** Where the figure stands. */
export const Pedestal = () => [
  <Skin of="glow" x={60} y={60} width={380} height={380} blendMode="add" alpha={0.35} />,
  <Skin of="disc" x={130} y={408} width={240} height={56} />,
];

/** Vocation, name and fighting power. */
export const HeroHeader = ({ name }: { name: string }) => (
  <box var="box_msg" y={488} width={500} height={50} mouseThrough>
    <Skin of="strip" var="img_nameBg" x={20} width={460} height={50} />
    <Skin of="disc" var="img_vocationBg" x={24} y={-3} width={56} height={56} />
    <image var="img_vocation" skin="dynamic/datas/icon/vocation/vocation_1_1.png" x={30} y={3} width={44} height={44} />
    <label var="label_heroName" look="title" fontSize={24} x={92} y={10} width={160} text={name} />
    <box var="box_fightForce" x={262} y={6} width={220} height={38} mouseThrough>
      <label look="over" color={color.gold} y={8} text="战力" />
      <clip var="fontClip_fight" {...digits} value="156300" x={48} y={4} scaleX={0.8} scaleY={0.8} />
    </box>
  </box>
);

/** The level and the one button that leads on from it. */
export const LevelUp = () => (
  <box var="box_lvUp" y={552} width={500} height={68} mouseThrough>
    <label var="lab_lv" look="headingLight" x={36} y={18} width={90} text="156级" />
    <box var="box_cost" x={130} y={14} width={170} height={40} mouseThrough>
      <image var="img_icon" skin="dynamic/datas/icon/item/star_gold.png" width={40} height={40} />
      <label var="lab_costNum" look="gain" x={48} y={8} text="2.3万" />
      <label var="lab_needNum" look="light" x={102} y={8} text="/1.6万" />
    </box>
    <TextButton var="btn_lvUp" look="gold" x={310} y={2} click="equip" label="升级">
      <RedDot name="sp_redPoint" />
    </TextButton>
    <TextButton var="btn_advanced" look="gold" x={310} y={2} visible={false} click="equip" label="进阶">
      <RedDot name="sp_redPoint" />
    </TextButton>
    <button var="btn_maxLv" look="teal" gray x={310} y={2} visible={false} label="满级" />
  </box>
);

/** A heading on a dark sheet. */
export const SheetHeading = ({ children, width = 300, ...place }: Named) => (
  <Skin of="heading" width={width} {...place}>
    <label fontSize={20} bold color={color.gold} x={36} y={5}>
      {children}
    </label>
  </Skin>
);
