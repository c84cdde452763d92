/*
 * Builds the scenes of the shop: two kinds of ware and the page that lists them. wareCell holds
 * two layouts on the same spot, the second one hidden at first, and a sold-out shade that comes
 * last to cover everything. plainWare has a single layout with room for something extra. Both
 * share the strip, price, limit and time pieces, and warePage shows a cell scene, given by name,
 * in a scrolling list.
 */
import type { Child } from "#scene";
import { scene } from "#scene";
import { full } from "./arrange.tsx";
import { skin } from "./kit.ts";
import { Cell, IconBig, Nested, Skin } from "./parts.tsx";

/**
 * Size of the scene, its card and its full-size layers. The pieces inside have fixed numbers that
 * fit a width of 226: the strip is 8 + 210 + 8, the price 18 + 190 + 18, the icon 58 + 110 + 58.
 * Another width would leave them off centre.
 */
export const WARE = { width: 226, height: 290 } as const;

/** Text on a strip across the ware. */
const Plate = ({ y, children, ...named }: { var?: string; y: number; children?: Child }) => (
  <image {...skin("strip")} {...named} x={8} y={y} width={210} height={32}>
    {children}
  </image>
);

/** The gold foot of a ware, where its price stands. */
const Price = ({ icon, children = "648购买" }: { icon?: string; children?: string }) => (
  <>
    <Skin of="gold" x={18} y={230} width={190} height={54} />
    {icon && <image var={icon} skin="dynamic/datas/icon/item/diamond.png" x={36} y={238} width={36} height={36} />}
    <label
      var="lab_buy"
      fontSize={22}
      bold
      color="#010101"
      x={icon ? 72 : 18}
      y={242}
      width={icon ? 124 : 190}
      align="center"
    >
      {children}
    </label>
  </>
);

/**
 * By default the strip covers y 196 to 228, between the icon's end at 176 and the price at 230.
 */
const Limit = ({ y = 196 }: { y?: number }) => (
  <Plate var="img_limit" y={y}>
    <label var="lab_limit" look="over" fontSize={16} width={210} y={6} align="center" text="购买次数：2/3" />
  </Plate>
);

/**
 * Reaches down to y 74 while the icon starts at 66, so it has to come after the icon to lie over
 * its corner.
 */
const TimeLeft = () => (
  <image var="img_time" {...skin("shade")} x={10} y={46} width={92} height={28}>
    <label var="lab_time" look="over" fontSize={16} width={92} y={5} align="center">
      6天3小时
    </label>
  </image>
);

/** An item, or in the second layout an artifact, with its price. */
export const wareCell = () =>
  scene(
    "View",
    { ...WARE, mouseEnabled: true },
    <Skin of="card" {...WARE} />,
    <image var="img_cell1" {...WARE}>
      <Plate var="img_name" y={10}>
        <label var="lab_name1" look="over" width={210} y={5} align="center" text="超值皮肤" />
      </Plate>
      <IconBig var="img_icon1" x={58} y={66} />
    </image>,
    <image var="img_cell2" {...WARE} visible={false}>
      <Plate y={10}>
        <label var="lab_name2" look="over" width={210} y={5} align="center" text="超值皮肤" />
      </Plate>
      <image
        var="img_icon2"
        skin="dynamic/datas/icon/artifacts/lantern_red.png"
        x={58}
        y={66}
        width={110}
        height={110}
      />
      <image var="img_jumbIcon" {...skin("shade")} x={58} y={150} width={110} height={28}>
        <label look="over" fontSize={16} width={110} y={4} align="center" text="女主女主" />
      </image>
    </image>,
    <Limit />,
    <Price icon="img_buyIcon" />,
    <TimeLeft />,
    <image var="img_tip" {...skin("red")} x={152} y={-4} width={78} height={38} visible={false}>
      <label var="lab_tip" look="over" fontSize={17} width={78} y={7} align="center" text="套装" />
    </image>,
    <Skin of="shade" var="img_npBuy" {...WARE} visible={false}>
      <label look="title" width={226} y={120} align="center" text="已售罄" />
    </Skin>,
  );

/** A ware that is little more than a picture; `extra` is what its kind shows besides. */
export const plainWare = ({
  name,
  icon,
  price,
  ground = "img_cell_bg",
  buyIcon,
  extra,
}: {
  name: string;
  /**
   * Path of the picture, unlike `buyIcon`, which is a `var`.
   */
  icon: string;
  /**
   * Left out, Price falls back to its own default caption.
   */
  price?: string;
  ground?: string;
  /**
   * The `var` for the diamond. Without it no diamond is drawn, and the price text starts at 18
   * instead of 72 and widens from 124 to 190.
   */
  buyIcon?: string;
  /**
   * Drawn after the icon but before limit, time and price, which cover it where they overlap.
   */
  extra?: Child;
}) =>
  scene(
    "View",
    { ...WARE, mouseEnabled: true },
    <Skin of="card" var={ground} {...WARE} />,
    <Plate var="img_name" y={10}>
      <label var="lab_name" look="over" width={210} y={5} align="center" text={name} />
    </Plate>,
    <image var="img_icon" skin={icon} x={58} y={66} width={110} height={110} />,
    extra,
    <Limit />,
    <TimeLeft />,
    <Price icon={buyIcon}>{price}</Price>,
  );

/** A page of the shop: nothing but its wares. */
export const warePage = (name: string, cell: string, extra?: Child, top = 0) =>
  scene(
    "View",
    { ...full, name },
    <list var="list" left={0} right={0} top={top} bottom={0} spaceX={16} spaceY={16} scroll="y" elastic centred>
      <Cell>
        <Nested scene={cell} in="Interface/shop" />
      </Cell>
    </list>,
    extra,
  );
