import type { Child } from "#scene";
import { full } from "./arrange.tsx";
import { skin } from "./kit.ts";
import type { Named } from "./parts.tsx";
import { Icon, Skin, Sound, TextButton } from "./parts.tsx";

/** From the lower edge of the screen to the line on which heroes walk and goods fall. */
const FLOOR = 112;

type Cabin = "bridge" | "kitchen" | "energy";

/** A room of the ship: the sky behind its great window, pillars, a beam, the floor, and what the cabin is for. */
export const ShipRoom = ({ sky, cabin, ...place }: Named & { sky: number; cabin?: Cabin }) => (
  <image skin={`res/carrier/roomBg_${sky}.png`} {...full} covers mouseEnabled {...place}>
    {cabin && <image skin={`res/carrier/cabin_${cabin}.png`} centerX={0} bottom={FLOOR + 14} />}
    <image skin="res/carrier/carrier_4.png" left={0} right={0} top={0} height={92} />
    <image skin="res/carrier/carrier_3.png" left={0} right={0} top={84} height={18} />
    <image skin="res/carrier/carrier_1.png" left={0} top={96} bottom={FLOOR} width={56} />
    <image skin="res/carrier/carrier_1.png" right={0} top={96} bottom={FLOOR} width={56} />
    <image skin="res/carrier/D010002.png" sizeGrid="0,0,0,0,1" left={0} right={0} bottom={0} height={FLOOR + 18} />
    <image skin="res/carrier/carrier_3.png" left={0} right={0} bottom={FLOOR} height={20} />
  </image>
);

/** Where the ship's goods drop and pile up, and where the heroes walk. Both count heights from the floor line. */
export const ShipFloor = () => (
  <>
    <box var="box_item" left={240} right={240} bottom={FLOOR - 10} height={0} mouseThrough />
    <box var="box_land" left={0} right={0} bottom={FLOOR - 10} height={0} mouseThrough />
  </>
);

/** A button on the floor of a room. */
export const FloorButton = ({ children, look = "teal", ...place }: Named & { look?: "teal" | "gold" }) => (
  <button look={look} bottom={20} width={180} {...place}>
    {children}
    <Sound click="tab2" />
  </button>
);

/** The handle of a panel that slides in from the left. */
export const Drawer = ({
  name,
  caption,
  top = 40,
  isOpen = false,
}: {
  name: string;
  caption: string;
  top?: number;
  isOpen?: boolean;
}) => (
  <button var={name} right={isOpen ? -88 : -115} top={top} width={115} height={76}>
    <Skin of="panelDark" width={115} height={76} />
    <label look="headingLight" fontSize={20} x={30} y={24} width={76} align="center" text={caption} />
    <Sound click="click" />
  </button>
);

/** The cover of a list entry that isn't built yet. With a `line` it leaves the entry's name free and has one text there. */
export const Unbuilt = ({
  width,
  height,
  byVar = false,
  line,
}: {
  width: number;
  height: number;
  byVar?: boolean;
  line?: number;
}) => {
  const called = (name: string) => (byVar ? { var: name } : { name });
  return (
    <image {...called("img_disableContainer")} {...skin("shade")} width={width} height={height}>
      <Skin of="lock" {...called("img_lock")} x={12} y={line === undefined ? height / 2 - 22 : height - 54} />
      <label {...called("lab_state")} look="over" x={56} y={line ?? height / 2 - 24} width={width - 60}>
        {byVar ? "待建设" : "待解锁"}
      </label>
      <label
        {...called("lab_unLockInfo")}
        look="over"
        fontSize={16}
        x={56}
        y={line ?? height / 2 + 2}
        width={width - 60}
      >
        鹦鹉螺号Lv.5解锁
      </label>
    </image>
  );
};

/** Icons with a line below each: what something costs or gives. */
export const Amounts = ({ name, children, ...place }: Named & { name: string }) => (
  <list var={name} height={132} repeatY={1} spaceX={14} {...place}>
    {children}
  </list>
);

/** A dish: picture, name and cooking time. */
export const Dish = () => (
  <>
    <nested
      scene="IconBig"
      runtime="game/interface/common/item/IconBigView.ts"
      var="item_food"
      x={24}
      y={20}
      width={110}
      height={110}
    />
    <label var="lab_itemName" look="headingLight" x={156} y={36} text="道具名称" />
    <image skin="res/index/icon_online.png" x={156} y={82} width={32} height={32} />
    <label var="lab_itemCookTime" look="light" x={196} y={86} text="66:00:00" />
  </>
);

/** What a dish is made of. */
export const IngredientCell = () => (
  <box name="render" width={96} height={124}>
    <Icon name="item_cost" />
    <label name="lab_needNum" look="over" fontSize={16} y={100} width={96} align="center" text="9/4" />
  </box>
);

/** A screen of the ship's cabins that opens over the others. */
export const CabinPopup = ({
  title,
  width,
  height,
  children,
}: {
  title: string;
  width: number;
  height: number;
  children: Child;
}) => (
  <image {...skin("panelDark")} centerX={0} centerY={0} width={width} height={height} mouseEnabled>
    <Skin of="ribbon" centerX={0} top={-26} width={Math.min(width - 240, 380)}>
      <label look="title" left={0} right={0} top={11} align="center" text={title} />
    </Skin>
    {children}
  </image>
);

/** Closes a cooking screen. */
export const BackButton = () => (
  <TextButton
    var="btn_back"
    look="teal"
    labelSize={20}
    right={16}
    top={-24}
    width={100}
    height={56}
    click="page"
    label="返回"
  />
);

/** A part of a popup with its heading. */
export const Section = ({
  title,
  titleVar,
  width,
  height,
  children,
  ...place
}: Named & { title: string; titleVar?: string; width: number; height: number }) => (
  <box width={width} height={height} mouseThrough {...place}>
    <Skin of="insetDark" width={width} height={height} />
    <Skin of="heading" x={14} y={12} width={260} />
    <label {...(titleVar && { var: titleVar })} look="headingLight" fontSize={20} x={50} y={16} text={title} />
    {children}
  </box>
);
