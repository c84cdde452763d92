/*
 * Lays out the panel for raising an artifact's stars. The top row sets one star triple beside
 * another with an arrow between them, the middle lists the materials used up, and the bottom holds
 * two buttons, each with its own red dot. Two cost columns are produced from one list of item
 * names.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { StarTriple } from "../../../theme/artifacts.tsx";
import { CloseSign, RedDot, Ribbon, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The position in this list gives both the column and the number in img_costIcon, lab_totalNum and
 * lab_costNum; the entry itself is the icon's file name.
 */
const COSTS = ["crystals_star", "gold"];

/**
 * The columns are 174 pixels apart, so the icons stand at x 20 and 194. The first total is
 * right-aligned and ends at 62 + 58 = 120, and the cost starts at 121 with its own slash, so the
 * pair reads as "333/888".
 */
export default scene(
  "View",
  full,
  <box var="box_main" centerX={-110} centerY={0} width={380} height={510}>
    <Skin of="panelDark" width={380} height={510} mouseEnabled />
    <Ribbon title="器魂升星" centerX={0} top={-26} width={280} />
    <box var="box_star" x={22} y={54} width={336} height={42} mouseThrough>
      <StarTriple name="img_star" skin="res/artifacts/addStar1_1.png" size={42} />
      <Skin of="arrow" var="jiantou" x={148} y={1} />
      <StarTriple name="img_addStar" skin="res/artifacts/addStar2_1.png" size={42} x={204} />
    </box>
    <Skin of="heading" x={30} y={118} width={320} />
    <label look="headingLight" fontSize={20} y={122} width={380} align="center" text="消耗材料" />
    <image var="img_costContainer" centerX={0} y={170} width={344} height={116} mouseThrough />
    {COSTS.map((item, index) => [
      <image
        var={`img_costIcon${index + 1}`}
        skin={`dynamic/datas/icon/item/${item}.png`}
        x={20 + index * 174}
        y={318}
        width={40}
        height={40}
      />,
      <label
        var={`lab_totalNum${index + 1}`}
        look="gain"
        fontSize={18}
        x={62 + index * 174}
        y={327}
        width={58}
        align="right"
      >
        333
      </label>,
      <label var={`lab_costNum${index + 1}`} look="light" fontSize={18} x={121 + index * 174} y={327} width={70}>
        /888
      </label>,
    ])}
    <button var="btn_star" look="teal" x={24} y={400} width={160}>
      星级大师
      <RedDot name="sp_redPoint" />
    </button>
    <TextButton var="btn_addStar" look="gold" x={196} y={400} width={160} click="star" label="升星">
      <RedDot name="sp_redPoint" />
    </TextButton>
    <CloseSign />
  </box>,
);
