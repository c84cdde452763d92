/*
 * Compares the present grade at the left with the next one at the right, with the gain of each
 * attribute beside it. Below lie an empty container and the row with the task title and the
 * buttons. Grade builds both sides from the same layout, and its rows line up with the arrows and
 * gains added by the scene.
 */
import { scene } from "#scene";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Most places across are reckoned from this width: the arrow stands at 560 and the new grade at
 * 640. The gain arrows at 942 follow the new values, whose right edge is 640 + 150 + 130 = 920.
 */
const WIDTH = 1200;
/**
 * Each entry makes a row in both grades and one gain, at 184 + index * 36, so 184, 220 and 256.
 * Var names count from 1, as in lab_oldAttrName1.
 */
const ATTRIBUTES = ["攻击", "防御", "生命"];

/** A grade: its badge, name and what it gives. */
const Grade = ({ is, name, x }: { is: "old" | "new"; name: string; x: number }) => (
  <box x={x} width={360} height={300} mouseThrough>
    <Skin of="glow" x={100} y={-10} width={160} height={160} blendMode="add" alpha={0.25} />
    <image
      var={`img_${is}`}
      skin="dynamic/datas/icon/vocation/vocation_1_1.png"
      x={130}
      y={20}
      width={100}
      height={100}
    />
    <label var={`lab_${is}`} look="title" fontSize={24} y={126} width={360} align="center" text={name} />
    <label var={`lab_${is}Lv`} look="smallLight" y={160} width={360} align="center" />
    {ATTRIBUTES.map((attribute, index) => [
      <label var={`lab_${is}AttrName${index + 1}`} look="light" x={40} y={184 + index * 36} text={attribute} />,
      <label
        var={`lab_${is}AttrValue${index + 1}`}
        look={is === "old" ? "light" : "gain"}
        x={150}
        y={184 + index * 36}
        width={130}
        align="right"
      >
        {is === "old" ? "24534" : "24779"}
      </label>,
    ])}
  </box>
);

/**
 * btn_accept and btn_advance share one place and img_disable starts at the same x, so just one of
 * the three should be visible.
 */
export default scene(
  "View",
  { width: WIDTH, height: 620 },
  <Skin of="panelDark" width={WIDTH} height={620} mouseEnabled />,
  <SheetHeading x={24} y={20} width={200}>
    当前属性
  </SheetHeading>,
  <Grade is="old" name="异乡人" x={130} />,
  <Skin of="arrow" x={WIDTH / 2 - 40} y={50} width={80} height={80} />,
  <Grade is="new" name="圣剑卫" x={WIDTH - 560} />,
  ATTRIBUTES.map((_, index) => [
    <Skin of="arrowUp" var={`img_arrow${index + 1}`} x={WIDTH - 258} y={188 + index * 36} />,
    <label var={`lab_add${index + 1}`} look="gain" x={WIDTH - 220} y={184 + index * 36} text="245" />,
  ]),
  <Skin of="insetDark" var="img_container" x={24} y={306} width={WIDTH - 48} height={224} />,
  // What opens the advancement, beside the button or what is missing for it.
  <label var="lab_taskTitle" look="light" fontSize={22} x={40} y={560} width={440} overflow="shrink">
    任务2：XXXXXXXXXXX
  </label>,
  <TextButton var="btn_accept" look="gold" x={WIDTH / 2 - 100} y={542} width={200} click="confirm" label="接 受" />,
  <TextButton
    var="btn_advance"
    look="gold"
    x={WIDTH / 2 - 100}
    y={542}
    width={200}
    visible={false}
    click="confirm"
    label="进 阶"
  />,
  <Skin of="strip" var="img_disable" x={WIDTH / 2 - 100} y={546} width={600} height={56} visible={false}>
    <label var="lab_disable" look="warning" y={17} width={600} align="center">
      达到XX职业XX级可以进阶（还差XX级）
    </label>
  </Skin>,
);
