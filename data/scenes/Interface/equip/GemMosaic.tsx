/*
 * Lays out the gem setting page, with the worn gear and its sockets on the left and a list to pick
 * from on the right. Both lists are built from one table and lie in the same spot.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { Skin, TextButton } from "../../../theme/parts.tsx";
import { GearHead, GearList } from "../../../theme/smith.tsx";

/**
 * The order matters: only the first entry starts visible.
 */
const LISTS = [
  { frame: "img_equip", list: "list_equip", hint: "提示：请点选需要镶嵌的装备" },
  { frame: "img_gem", list: "list_gem", hint: "请选择要镶嵌的宝石" },
];

/**
 * The root lets presses through, while the dark panels catch them. The left panel ends at 480 and
 * the frames run from 490 to 980, the full width.
 */
export default scene(
  "View",
  { width: 980, height: 600, mouseThrough: true },
  <Skin of="panelDark" width={480} height={600} mouseEnabled />,
  <GearHead width={480} />,
  <panel var="panel" y={156} width={480} height={356} scroll="y" />,
  <label look="light" x={30} y={544} text="剩余宝石：" />,
  <label var="lab_gemNum" look="number" x={130} y={543} text="10" />,
  <TextButton var="btn_exitGem" look="teal" x={160} y={524} width={140} visible={false} click="page" label="取消" />,
  <TextButton var="btn_mosaic" look="gold" x={318} y={524} width={140} visible={false} click="equip" label="镶嵌" />,
  LISTS.map(({ frame, list, hint }, index) => (
    <image var={frame} {...skin("panelDark")} x={490} width={490} height={600} visible={index === 0} mouseEnabled>
      <label look="smallLight" fontSize={19} y={24} width={490} align="center" text={hint} />
      <GearList name={list} x={17} y={64} width={456} height={510} spaceX={5} />
    </image>
  )),
);
