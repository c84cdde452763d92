/*
 * Lays out the popup for sending flowers to a friend: a fixed amount is picked from a row of
 * cards, or a number is stepped up and down, and one gold button sends it. The cards, the bloom
 * captions and the step buttons come from small local components, so their sizes stay equal. Names
 * given through var are the handles for code that fills in the player name, the stock of flowers
 * and the chosen number; the texts written here are samples until then.
 */
import type { Child } from "#scene";
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Popup, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/** One way to give: how many flowers, what the friendship gains and what blooms over the friend. */
const Gift = ({ count, x, gain, children }: { count: string; x: number; gain: string; children?: Child }) => (
  <button var={`btn_flower${count}`} {...skin("cardLight")} x={x} y={140} width={240} height={250}>
    <label look="heading" width={240} y={14} align="center" text={`赠送${count || 1}朵`} />
    <image skin="dynamic/datas/icon/item/blossom_pink.png" x={70} y={48} width={100} height={100} />
    <label look="text" x={62} y={156} text="亲密度" />
    <label {...(!count && { var: "lab_Intimacy" })} look="text" bold color="#3f8f4c" x={130} y={156} text={gain} />
    {children}
    <Skin of="cardOn" var={`img_select${count}`} width={240} height={250} visible={!count} />
    <Sound click="tab2" />
  </button>
);

/**
 * Caption for what a gift sets off. Its width of 240 equals the card's, so centring works against
 * the whole card, and y 200 puts it below the intimacy line at 156.
 */
const Bloom = ({ children }: { children: string }) => (
  <label look="small" width={240} y={200} align="center">
    {children}
  </label>
);

/**
 * A step button 70 wide; the text between the tags becomes its label. Callers place it by hand: 0
 * and 78 leave 8 between the two left buttons, and the number field from 156 to 346 keeps the same
 * 8 before 354.
 */
const Step = ({ is, x, children }: { is: string; x: number; children: string }) => (
  <TextButton var={is} look="plain" labelBold x={x} width={70} height={56} label={children} />
);

/**
 * The mask comes first so that it lies under the popup, and it takes the mouse itself.
 */
export default scene(
  "View",
  full,
  <image var="bg" skin="res/common/img_blackMask.png" {...full} alpha={0.7} mouseEnabled />,
  <Popup size={[840, 560]} title="选择赠送鲜花" close>
    <image var="img_tipTop" {...skin("inset")} x={40} y={52} width={760} height={76}>
      <label look="text" fontSize={22} x={150} y={10} width={90} align="right" text="你将向" />
      <label var="lab_playerName" fontSize={24} bold color="#b0542a" x={250} y={9} width={250} align="center">
        玩家名称名称
      </label>
      <label look="text" fontSize={22} x={510} y={10} text="赠送鲜花" />
      <label var="lab_flowerNumber" look="small" width={760} y={44} align="center" text="剩余鲜花数量：656" />
    </image>
    <Gift count="" x={40} gain="+1" />
    <Gift count="99" x={300} gain="+99">
      <Bloom>获得：绽放效果</Bloom>
    </Gift>
    <Gift count="999" x={560} gain="+999">
      <Bloom>获得：百花齐放效果</Bloom>
    </Gift>
    <image var="img_tipinfo" {...skin("divider")} x={40} y={400} width={760} height={6} />
    <box var="box_num" x={40} y={424} width={510} height={56} mouseThrough>
      <Step is="btn_subTen" x={0}>
        -10
      </Step>
      <Step is="btn_subOne" x={78}>
        -1
      </Step>
      <Skin of="inset" x={156} width={190} height={56} />
      <label var="lab_giveNum" fontSize={26} bold color={color.ink} x={156} y={12} width={190} align="center">
        9999
      </label>
      <Step is="btn_addOne" x={354}>
        +1
      </Step>
      <Step is="btn_addTen" x={432}>
        +10
      </Step>
    </box>
    <TextButton var="btn_giveFlower" look="gold" x={590} y={418} width={200} height={70} label="赠 送" />
  </Popup>,
);
