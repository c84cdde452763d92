import type { Child, Draft, JSX } from "#scene/jsx-runtime";
import { drafts } from "#scene/jsx-runtime";
import type { Place } from "../../src/engine/scene/SceneFile.ts";
import type { RedName } from "../../src/ui/red/RedEm.ts";
import { RedEm } from "../../src/ui/red/RedEm.ts";
import { buttonSounds, FIRST_OF_MOMENTS, momentSounds } from "../sounds/buttons.ts";
import { full, middle } from "./arrange.tsx";
import type { SkinName } from "./kit.ts";
import { kit, skin, skinPath } from "./kit.ts";
import { color } from "./looks.ts";

const SCRIPTS = "game/common/prop";

/** Where a part stands, and its name. */
export type Named = Place & { id?: string; children?: Child };

/** Scenes are built without a look at their types, so a wrong name must stop the build here. */
function keyOf(sound: string): string {
  // Single screens have sounds under keys of their own.
  if (/^Sound\d$|用\d?$/.test(sound)) return sound;
  if (momentSounds.includes(sound)) return String(FIRST_OF_MOMENTS + momentSounds.indexOf(sound));
  if (!buttonSounds.includes(sound)) throw new Error(`No sound of a button is called "${sound}"`);
  return String(buttonSounds.indexOf(sound) + 1);
}

/** Sounds of a node: of a click on it, or of a screen that opens and closes. The words stand in data/sounds/buttons.ts. */
export const Sound = ({ click, open, close }: { click?: string; open?: string; close?: string }) => (
  <script
    runtime={`${SCRIPTS}/SoundScript.ts`}
    {...(click && { clickSound: keyOf(click) })}
    {...(open && { openSound: keyOf(open) })}
    {...(close && { closeSound: keyOf(close) })}
  />
);

/** The red dot that a mark shows, or "byCode" where code says which, or lights the mark itself. */
export type Red = RedName | "byCode";

/** Scenes are built without a look at their types, so a wrong name must stop the build here. */
function idOf(red: Red): number {
  if (red === "byCode") return -1;
  if (!Object.hasOwn(RedEm, red)) throw new Error(`No red dot is called "${red}"`);
  return RedEm[red];
}

/** Lights up while its red dot is on. */
export const RedDot = ({ red = "byCode", ...place }: Named & { red?: Red }) => (
  <sprite
    runtime={`${SCRIPTS}/RedHits.ts`}
    texture="res/common/redPoint.png"
    width={24}
    height={24}
    {...{ redEnum: idOf(red) }}
    {...(place.x === undefined && place.left === undefined && { right: -6 })}
    {...(place.y === undefined && place.bottom === undefined && { top: -6 })}
    {...place}
  />
);

/** A picture of the kit, in its own size unless told otherwise. */
export const Skin = ({ of, ...place }: Named & { of: SkinName }) => (
  <image width={kit[of].width} height={kit[of].height} {...skin(of)} {...place} />
);

/** A ticked box: the lit state of the check box as a picture. */
export const Tick = (place: Named) => (
  <image width={36} height={36} {...place}>
    <clip skin={skinPath("check")} sheet="0 1" value="1" />
  </image>
);

/** A thumb needs this much to hit. */
const THUMB = 56;

/** Takes presses for the button around it, also where it reaches beyond: a thumb hits beside small things. */
const Reach = (place: { x: number; y: number; width: number; height: number }) => <box {...place} mouseEnabled />;

/** A button that is only a picture of the kit. Around a small picture it takes presses as well. */
export const IconButton = ({ of, click = "click", children, ...place }: Named & { of: SkinName; click?: string }) => {
  const { width, height } = kit[of];
  const isSmall = place.width === undefined && Math.min(width, height) < THUMB;
  return (
    <button
      {...(!isSmall && skin(of))}
      width={Math.max(width, THUMB)}
      height={Math.max(height, THUMB)}
      {...middle}
      {...place}
    >
      {isSmall && <Skin of={of} centerX={0} centerY={0} />}
      {of === "close" && <Reach x={-8} y={-22} width={88} height={80} />}
      <Sound click={click} />
      {children}
    </button>
  );
};

/** Closes the screen on whose upper right corner it stands, without any code for it. */
export const CloseSign = (place: Named) => (
  <IconButton of="close" right={-14} top={-14} {...place}>
    <script runtime={`${SCRIPTS}/CloseScript.ts`} />
  </IconButton>
);

/** The way back and the way home stand in the same corners of all screens. */
export const ScreenBack = (place: Named & { click?: string }) => (
  <IconButton of="back" left={12} top={4} click="page" {...place} />
);
export const ScreenHome = (place: Named & { click?: string }) => (
  <IconButton of="home" right={16} top={4} click="page" {...place} />
);

/** A button with a caption that sounds when it is pressed. */
export const TextButton = ({
  click = "click",
  children,
  ...button
}: JSX.IntrinsicElements["button"] & { click?: string }) => (
  <button {...button}>
    <Sound click={click} />
    {children}
  </button>
);

/** Darkens what lies behind a popup and keeps presses from it. */
export const Dim = ({ alpha = 0.6, ...place }: Named) => (
  <label {...full} bgColor="#06141a" alpha={alpha} mouseEnabled {...place} />
);

/** The name strip of a popup. */
export const Ribbon = ({
  title,
  titleVar,
  titleName,
  width = 300,
  ...place
}: Named & { title?: string; titleVar?: string; titleName?: string }) => (
  <Skin of="ribbon" width={width} {...place}>
    <label
      look="title"
      {...(titleVar && { var: titleVar })}
      {...(titleName && { name: titleName })}
      left={0}
      right={0}
      top={11}
      align="center"
    >
      {title}
    </label>
  </Skin>
);

interface PopupProps extends Named {
  size: [width: number, height: number];
  title?: string;
  titleVar?: string;
  titleName?: string;
  /** `var` of the close button, or true for one that needs no code. */
  close?: string | true;
  /** For texts that code writes in light colours. */
  dark?: boolean;
}

/** The framed sheet of a popup, centred, with its title and close button. Its `var` and `name` go to the frame. */
export const Popup = ({
  size: [width, height],
  title,
  titleVar,
  titleName,
  close,
  dark,
  children,
  ...place
}: PopupProps) => (
  <image
    {...skin(dark ? "panelDark" : "panel")}
    width={width}
    height={height}
    centerX={0}
    centerY={0}
    mouseEnabled
    {...place}
  >
    {(title !== undefined || titleVar) && (
      <Ribbon
        title={title}
        titleVar={titleVar}
        titleName={titleName}
        width={Math.min(width - 80, 360)}
        centerX={0}
        top={-26}
      />
    )}
    {children}
    {close === true ? <CloseSign /> : close && <IconButton var={close} of="close" right={-14} top={-14} />}
  </image>
);

/** The bar along the top of a full screen: back, the screen's name, help, the currencies' place, home. */
export const TopBar = ({
  title,
  titleVar = "btn_funcName",
  back = "btn_back",
  home = "btn_home",
  currency,
  box = "box_top",
  children,
}: {
  title: string;
  titleVar?: string;
  back?: string;
  home?: string | false;
  /** `var` of the box that receives the currency bar. */
  currency?: string;
  box?: string;
  children?: Child;
}) => (
  <box var={box} left={0} right={0} top={0} height={72} mouseThrough>
    <image {...skin("topBar")} left={0} right={0} top={0} height={72} />
    <ScreenBack var={back} />
    <button
      var={titleVar}
      label={title}
      labelSize={28}
      labelBold
      labelColors={color.ivory}
      labelStroke={3}
      labelStrokeColor={color.night}
      labelAlign="left"
      left={104}
      top={6}
      width={180}
      height={56}
    />
    {currency && <box var={currency} right={home ? 96 : 24} top={12} width={620} height={48} mouseThrough />}
    {home && <ScreenHome var={home} />}
    {children}
  </box>
);

/** Class and size of the item cells: the small one is 96 pixels, the big one 110. */
const ICONS = {
  Icon: { runtime: "game/interface/common/item/IconView.ts", size: 96 },
  IconBig: { runtime: "game/interface/common/item/IconBigView.ts", size: 110 },
} as const;

const icon =
  (scene: keyof typeof ICONS) =>
  ({ scale = 1, children, ...place }: Named & { scale?: number }) => (
    <nested
      scene={scene}
      runtime={ICONS[scene].runtime}
      width={ICONS[scene].size}
      height={ICONS[scene].size}
      {...(scale !== 1 && { scaleX: scale, scaleY: scale })}
      {...place}
    >
      {children}
    </nested>
  );

/** An item, piece of gear, hero or skill in its frame. */
export const Icon = icon("Icon");
export const IconBig = icon("IconBig");

/** Another scene as a node, under the class made from it. `in` is its folder, like "Interface/shop". */
export const Nested = ({
  scene,
  in: folder,
  children,
  ...place
}: Named & { scene: string; in: string; [prop: string]: unknown }) => (
  <nested scene={scene} runtime={`ui.resui.${folder.replaceAll("/", ".")}.${scene}UI`} {...place}>
    {children}
  </nested>
);

/** The cell template of a list. */
export function Cell({ children }: { children?: Child }): Draft {
  const [cell, more] = drafts(children);
  if (!cell || more) throw new Error("A list has one cell template");
  cell.props.renderType = "render";
  cell.props.name ??= "render";
  return cell;
}

/** Two buttons on one place, of which code shows one: the grey and the lit form. */
export const Pair = ({ dark, lit, label, ...place }: Named & { dark: string; lit: string; label?: string }) => [
  <button var={dark} look="teal" gray label={label} width={168} height={64} {...place} />,
  <button var={lit} look="gold" label={label} width={168} height={64} {...place} />,
];

/** Picture of a currency or item and its amount. */
export const Cost = ({
  iconVar,
  countVar,
  count = "999",
  light,
  skin: picture = "dynamic/datas/icon/item/gold.png",
  ...place
}: Named & { iconVar?: string; countVar?: string; count?: string; light?: boolean; skin?: string }) => (
  <box width={150} height={40} mouseThrough {...place}>
    <image {...(iconVar && { var: iconVar })} skin={picture} width={40} height={40} />
    <label {...(countVar && { var: countVar })} look={light ? "light" : "text"} x={46} top={7} width={104}>
      {count}
    </label>
  </box>
);

/** Row of stars; the lit ones lie over the dark ones under names of their own. */
export const Stars = ({
  count,
  dark,
  lit,
  size = 36,
  ...place
}: Named & { count: number; dark?: (index: number) => string; lit?: (index: number) => string; size?: number }) => (
  <box width={count * (size + 2)} height={size} mouseThrough {...place}>
    {Array.from({ length: count }, (_, index) => [
      <clip
        skin={skinPath("star")}
        sheet="0 1"
        value="0"
        x={index * (size + 2)}
        scaleX={size / 36}
        scaleY={size / 36}
        {...(dark && { var: dark(index + 1) })}
      />,
      lit && (
        <clip
          skin={skinPath("star")}
          sheet="0 1"
          value="1"
          x={index * (size + 2)}
          scaleX={size / 36}
          scaleY={size / 36}
          var={lit(index + 1)}
        />
      ),
    ])}
  </box>
);

/** The player's five heroes along the screen, one of them chosen. */
export const HeroStrip = (place: Named) => (
  <box var="box_selectHero" runtime={`${SCRIPTS}/HeroSelect.ts`} width={104} height={560} {...place}>
    {[1, 2, 3, 4, 5].map((slot) => {
      const top = (slot - 1) * 112;
      return [
        <Skin of="slot" name={`heroBg${slot}`} x={4} y={top} />,
        <image name={`img_hero${slot}`} x={12} y={top + 8} width={80} height={80}>
          <Sound click="tab" />
        </image>,
        <Skin of="plus" name={`img_add${slot}`} x={30} y={top + 26} />,
        <Skin of="strip" name={`img_lvBg${slot}`} x={52} anchorX={0.5} y={top + 66} width={88} height={24} />,
        <label look="over" name={`lab_hero${slot}`} fontSize={16} x={4} y={top + 66} width={96} align="center" />,
      ];
    })}
    <box name="box_selectHero" width={104} height={104}>
      <Skin of="cardOn" name="img_selectIcon1" width={104} height={104} />
    </box>
  </box>
);

/** A feature of the main city: an emblem with its name below. */
export const FeatureButton = ({
  icon: picture,
  caption,
  click,
  red,
  dot,
  size = 76,
  children,
  ...place
}: Named & { icon: string; caption?: string; click?: string; red?: Red; dot?: string; size?: number }) => (
  <button width={size} height={size + 18} {...middle} {...place}>
    {size < 76 && <Reach x={-6} y={-7} width={size + 12} height={size + 42} />}
    <image skin={picture} width={size} height={size} />
    {caption && (
      <label look="over" fontSize={20} bold x={-20} y={size - 7} width={size + 40} align="center" text={caption} />
    )}
    {click !== undefined && <Sound click={click} />}
    {red !== undefined && <RedDot red={red} name={dot} />}
    {children}
  </button>
);

/** Tabs along the left edge. Code finds them as "item0", "item1" and so on. */
export const SideTabs = ({
  items,
  width = 160,
  click = "tab2",
  children,
  ...place
}: Named & {
  items: readonly { caption: string; red?: Red; name?: string }[];
  width?: number;
  click?: string;
  selectedIndex?: number;
}) => (
  <tab var="tab_func" width={width} height={items.length * 72} selectedIndex={0} {...place}>
    {items.map(({ caption, red, name }, index) => (
      <TextButton
        name={name ?? `item${index}`}
        look="sideTab"
        y={index * 72}
        width={width}
        height={64}
        click={click}
        label={caption}
      >
        {red !== undefined && <RedDot red={red} name="sp_redPoint" right={4} top={-2} />}
      </TextButton>
    ))}
    {children}
  </tab>
);

/** Cuts the square picture that holds it to a disc. Code may draw a sector instead. */
export const RoundMask = ({ size, ...place }: Named & { size: number }) => (
  <sprite {...place} renderType="mask" width={size} height={size}>
    <circle x={size / 2} y={size / 2} radius={size / 2} fillColor="#ffffff" />
  </sprite>
);

/** Behind a full screen: the islands in the sky, and a haze that keeps what lies above readable. */
export const Sky = ({ dim = 0.6, sky, haze }: { dim?: number; sky?: Named; haze?: Named }) => (
  <>
    <image skin="res/index/map_bg.jpg" {...full} covers mouseEnabled {...sky} />
    <image skin="res/main/mask.png" {...full} alpha={dim} {...haze} />
  </>
);
