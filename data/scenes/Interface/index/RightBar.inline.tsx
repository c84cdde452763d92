/*
 * Draws the right column of the main screen as a stack of round entries, all made by one component
 * from a few props. Several entries share a place, and the ones not marked as shown start hidden,
 * so code decides which of them appears. One timeline nudges the note that the bag is full.
 */
import type { Child } from "#scene";
import { scene, timeline } from "#scene";
import { middle } from "../../../theme/arrange.tsx";
import type { Red } from "../../../theme/parts.tsx";
import { RedDot, Skin, Sound } from "../../../theme/parts.tsx";

/**
 * Props of the component below. Both may be called Entry because TypeScript keeps types and values
 * apart.
 */
interface Entry {
  button: string;
  /**
   * Path under res/index without the ending: "new/icon_more" becomes res/index/new/icon_more.png.
   */
  icon?: string;
  caption?: string;
  click: string;
  /**
   * Left out, as for btn_more, there is no dot.
   */
  red?: Red;
  /**
   * Places go in steps of 100, from 44.
   */
  y: number;
  shown?: boolean;
  name?: string;
  /**
   * Name of the red dot; without red it has no effect.
   */
  dot?: string;
  children?: Child;
}

/**
 * Children come last and so lie over icon, caption and dot. The test for red is against undefined,
 * so any other value gives a dot.
 */
const Entry = ({ button, icon, caption, click, red, y, shown = false, name, dot, children }: Entry) => (
  <button
    var={button}
    name={name}
    skin="res/index/img_rightIconBg.png"
    x={50}
    y={y}
    width={84}
    height={84}
    {...middle}
    visible={shown}
  >
    {icon && <image skin={`res/index/${icon}.png`} x={14} y={2} width={56} height={56} />}
    {caption && <label look="over" fontSize={20} bold x={-10} y={60} width={104} align="center" text={caption} />}
    <Sound click={click} />
    {red !== undefined && <RedDot red={red} name={dot} right={2} top={0} />}
    {children}
  </button>
);

/**
 * Bag, skill and pet are shown at 44, 144 and 244. The hero's entry shares 44 with the bag; guild,
 * training and "more" share 344. In "more" the two captions lie on each other, and the second
 * starts hidden. The keys of "bagMax" start and end at the note's own right of 80, so it moves 10
 * to the left and comes back to where it was.
 */
export default scene(
  "View",
  { left: 0, top: 0, width: 110, height: 420, mouseThrough: true },
  <Entry button="btn_player" icon="img_roleIcon" caption="角色" click="page2" red="main_hero" y={44} />,
  <Entry button="btn_bag" name="btn_bag" icon="img_bagIcon" caption="背包" click="wear" red="main_bag" y={44} shown>
    <image skin="res/index/lab_bag.png" x={8} y={56} width={68} height={24} visible={false} />
    <image var="img_bagMax" skin="res/index/img_bagTip.png" right={80} y={10} width={150} height={58} visible={false}>
      <image skin="res/index/img_bagTipItem.png" x={8} y={8} width={40} height={40} />
      <label look="light" fontSize={18} x={56} y={17} text="背包已满" />
    </image>
  </Entry>,
  <Entry button="btn_guild" icon="guild_holder" click="open" red="byCode" y={344}>
    <image skin="res/index/label_0001.png" x={8} y={60} width={68} height={24} />
  </Entry>,
  <Entry button="btn_arena" icon="artifacts_holder" click="victory" red="byCode" y={444}>
    <image skin="res/index/label_0007.png" x={8} y={60} width={68} height={24} />
  </Entry>,
  <Entry button="btn_more" icon="new/icon_more" click="chat" y={344}>
    <image var="img_moreShow" skin="res/index/lab_more.png" x={8} y={60} width={68} height={24} />
    <image var="img_moreClose" skin="res/index/lab_shou.png" x={8} y={60} width={68} height={24} visible={false} />
    <Skin of="arrow" var="img_moreArrow" x={-26} y={24} width={30} height={30} />
  </Entry>,
  <Entry
    button="btn_skill"
    name="btn_skill"
    icon="img_skillIcon"
    caption="技能"
    click="reveal"
    red="main_skill"
    y={144}
    shown
  >
    <image skin="res/index/lab_bag.png" x={8} y={56} width={68} height={24} visible={false} />
  </Entry>,
  <Entry button="btn_experienced" icon="btn_daily" click="wear" red="byCode" y={344} />,
  <Entry
    button="btn_pet"
    icon="img_petIcon2"
    caption="精灵"
    click="open"
    red="main_pets"
    dot="sp_redPoint"
    y={244}
    shown
  >
    <image skin="res/index/lab_bag.png" x={8} y={56} width={68} height={24} visible={false} />
  </Entry>,
  timeline("bagMax", {
    target: "img_bagMax",
    props: {
      right: [
        [0, 80],
        [10, 90],
        [20, 80],
      ],
    },
  }),
);
