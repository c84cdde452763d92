/*
 * Builds the shared pieces of the guild screens: the frame with backdrop and title bar, the
 * emblem, the form for name and emblem, and the parts of tables. A table is described once as an
 * array of columns, and that same array goes to the captions and to the cells of a row, which
 * keeps them in line. Both take their horizontal places from one helper that adds up widths, so
 * nothing stores an x of its own. Captions and sample texts are placeholders in the layout, while
 * the `var` names are what other code can reach the elements by.
 */
import type { Child } from "#scene";
import type { Place } from "../../src/engine/scene/SceneFile.ts";
import { full } from "./arrange.tsx";
import { Backdrop } from "./heroPages.tsx";
import { skin } from "./kit.ts";
import type { Named } from "./parts.tsx";
import { TextButton } from "./parts.tsx";
import { ScreenTop } from "./screenTop.tsx";

/** What the guild's screens share: the sky, its shade and the bar with the screen's name. */
export const GuildScreen = ({ title, children }: { title: string; children?: Child }) => (
  <>
    <Backdrop view="night" name="bg" />
    <image name="dian" skin="res/main/mask.png" {...full} alpha={0.25} />
    {children}
    <ScreenTop title={title} />
  </>
);

/** The guild's emblem, put together from ground, figure and frame. */
export const GuildEmblem = ({ size = 120, ...place }: Place & { size?: number }) => (
  <box width={size} height={size} mouseThrough {...place}>
    <image var="img_bg" skin="res/guild/logo_bg_1.png" width={size} height={size} />
    <image
      var="img_icon"
      skin="res/guild/logo_icon_1.png"
      x={size / 6}
      y={size / 6}
      width={(size * 2) / 3}
      height={(size * 2) / 3}
    />
    <image var="img_frame" skin="res/guild/logo_frame_1.png" width={size} height={size} />
  </box>
);

/** Name and emblem, as they are chosen for a guild. */
export const GuildIdentity = () => (
  <>
    <label look="heading" x={80} y={74} text="公会名称" />
    <input
      var="txt_guildName"
      look="field"
      prompt="输入6字内公会名称"
      x={230}
      y={60}
      width={300}
      height={60}
      maxChars={6}
    />
    <label look="heading" x={80} y={186} text="公会图标" />
    <GuildEmblem x={236} y={140} size={120} />
    <TextButton var="btn_modifyIcon" look="teal" x={390} y={168} width={140} label="修改" />
  </>
);

/**
 * One column of a table. Its place in the array decides its x, so inserting or widening a column
 * moves those to its right.
 */
export interface Column {
  caption: string;
  /**
   * Used for the caption and the cell alike; both are centred in it, and a cell's text shrinks
   * when it is too long.
   */
  width: number;
  /** `var` and sample of the cell below the caption. */
  name?: string;
  /**
   * Drawn only together with `name`. A column without a name gets a caption but no cell, yet its
   * width still counts: in `GUILDS` the 130 after the level stays free, and the leader's name
   * starts at 570.
   */
  text?: string;
}

/**
 * Left edge of each column: the sum of the widths before it. For `MEMBERS` that gives 0, 190, 300,
 * 380 and 540; an empty array gives an empty one.
 */
const starts = (columns: Column[]) => columns.map((_, i) => columns.slice(0, i).reduce((x, { width }) => x + width, 0));

/** Captions above a list. */
export const TableHead = ({ columns, ...place }: Named & { columns: Column[] }) => (
  <box height={36} width={columns.reduce((sum, { width }) => sum + width, 0)} mouseThrough {...place}>
    {columns.map(({ caption, width }, index) => (
      <label look="smallLight" x={starts(columns)[index]} y={7} width={width} align="center" text={caption} />
    ))}
  </box>
);

/** Texts of one row. They are readable on the light and the dark plate, which code exchanges. */
export const TableCells = ({ columns, y }: { columns: Column[]; y: number }) =>
  columns.flatMap(({ name, text, width }, index) =>
    name ? (
      <label var={name} look="over" x={starts(columns)[index]} y={y} width={width} align="center" overflow="shrink">
        {text}
      </label>
    ) : (
      []
    ),
  );

/** The plate of a row; code tells by it who is chosen, online or away. */
export const RowPlate = ({ width, height, ...place }: Place & { width: number; height: number }) => (
  <image {...skin("card")} skin="res/common2/bg_tiao.png" width={width} height={height} {...place} />
);

/**
 * Keys become the `var` of each picture, values its file name.
 */
const SEXES = { img_female: "female", img_male: "male" };

/**
 * Both marks lie on the same spot and start hidden, so a row shows neither until one is made
 * visible.
 */
export const SexMarks = ({ x, y }: { x: number; y: number }) =>
  Object.entries(SEXES).map(([name, picture]) => (
    <image
      var={name}
      skin={`dynamic/datas/icon/SexImage/${picture}.png`}
      x={x}
      y={y}
      width={28}
      height={28}
      visible={false}
    />
  ));

/** Diamonds to pay. */
export const Diamonds = ({
  name,
  count,
  light,
  ...place
}: Named & { name: string; count: string; light?: boolean }) => (
  <box width={140} height={44} mouseThrough {...place}>
    <image skin="dynamic/datas/icon/item/diamond.png" width={44} height={44} />
    <label var={name} look={light ? "number" : "heading"} x={52} y={7} text={count} />
  </box>
);

/**
 * `MEMBER_INFOS` picks these by index, so a new order here changes which column gets which width
 * there. In all 670 wide.
 */
export const MEMBERS: Column[] = [
  { caption: "玩家名字", width: 190, name: "lab_name", text: "云上小旅人" },
  { caption: "职位", width: 110, name: "lab_title", text: "副会长" },
  { caption: "等级", width: 80, name: "lab_level", text: "156" },
  { caption: "战斗力", width: 160, name: "lab_power", text: "1563000" },
  { caption: "总贡献", width: 130, name: "lab_contribution", text: "8800" },
];

/**
 * The width has to follow the spread, or the narrower one from `MEMBERS` would win. Together the
 * columns are 1180 wide.
 */
export const MEMBER_INFOS: Column[] = [
  { ...MEMBERS[0], width: 240 },
  { ...MEMBERS[1], width: 150 },
  { ...MEMBERS[2], width: 110 },
  { ...MEMBERS[3], width: 190 },
  { ...MEMBERS[4], width: 160 },
  { caption: "本周贡献", width: 160, name: "lab_weekContribution", text: "1200" },
  { caption: "在线状态", width: 170, name: "lab_onlineTime", text: "在线" },
];

/**
 * Columns start at 0, 200, 280 and 410, 600 wide in all. The first three cells share their `var`
 * names with `MEMBERS`.
 */
export const APPLICANTS: Column[] = [
  { caption: "申请人", width: 200, name: "lab_name", text: "云上小旅人" },
  { caption: "等级", width: 80, name: "lab_level", text: "156" },
  { caption: "战斗力", width: 130, name: "lab_power", text: "1563000" },
  { caption: "申请时间", width: 190, name: "lab_applyTime", text: "03-21 18:30" },
];

/** Columns of the guild list. The first holds the emblem as well. */
export const GUILDS: Column[] = [
  { caption: "兄弟会", width: 330 },
  { caption: "等级", width: 110, name: "lab_guildLevel", text: "12" },
  { caption: "人数", width: 130 },
  { caption: "会长", width: 220, name: "lab_leaderName", text: "云上小旅人" },
  { caption: "入会要求", width: 260, name: "lab_guildMsg", text: "战力100万以上" },
];
