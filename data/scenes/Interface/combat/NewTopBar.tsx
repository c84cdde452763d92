/*
 * Draws a name strip, a health bar with a rage bar below it, and a row of buff discs. Some parts
 * start hidden: the monster tag, the level disc and the red "danger" overlay, whose alpha rests at
 * 0. Two timelines find their targets by name, "ani1" the overlay and "ani2" the health bar's
 * frame, so renaming either node means changing its timeline too.
 */
import { scene, timeline } from "#scene";
import { skinPath } from "../../../theme/kit.ts";
import { blink } from "../../../theme/motions.ts";
import { Cell, Skin } from "../../../theme/parts.tsx";

/**
 * Shared by the view, its boxes and both bar frames. The fills are written as plain numbers, 96
 * being 100 less a rim of 2 at either end, so they must be changed by hand along with this.
 */
const WIDTH = 100;
/**
 * One picture frames both the health bar and the thinner rage bar.
 */
const FRAME = "res/HPTopBarImage/black.png";
/**
 * Folder of the two health fills. bufferhpbar comes first and lies inside the area of a full hpbar
 * (5 to 95 against 2 to 98), so it shows once hpbar is shorter than it.
 */
const FILLS = "dynamic/datas/icon/HPTopBarImage";

/** Follows every fighter, so it is small and plain. Its middle stands at the fighter's feet. */
export default scene(
  "View",
  { width: WIDTH, height: 80, mouseEnabled: false },
  <box var="box" width={WIDTH} height={80}>
    <Skin of="strip" var="img_name" x={-50} width={200} height={26}>
      <label var="lab_name" look="over" fontSize={18} width={200} y={1} align="center" text="云上旅人" />
    </Skin>
    <image var="img_monsterTag" left={-24} y={22} width={26} height={26} visible={false} />
    <box var="box_com" width={WIDTH} height={80}>
      <image var="img_barBg" skin={FRAME} y={28} width={WIDTH} height={12}>
        <image var="bufferhpbar" skin={`${FILLS}/hp_temp.png`} x={5} y={4} width={90} height={4} />
        <image var="hpbar" skin={`${FILLS}/hero_hp.png`} x={2} y={2} width={96} height={8} />
        <image id="danger" skin={skinPath("barRed")} x={2} y={2} width={96} height={8} alpha={0} />
        <label var="lab_hp" look="over" fontSize={16} width={WIDTH} y={11} align="center" />
      </image>
      <Skin of="disc" var="img_lv" x={-30} y={20} width={30} height={30} visible={false}>
        <label var="lab_lv" look="over" fontSize={16} width={30} y={4} align="center" text="36" />
      </Skin>
      <image var="img_rageBg" skin={FRAME} y={42} width={WIDTH} height={9}>
        <image var="img_rage" skin={skinPath("barBlue")} x={2} y={2} width={96} height={5}>
          <box name="btn_effBox" width={96} height={5} />
        </image>
      </image>
    </box>
    <list var="list_buff" y={42} width={260} height={26} repeatY={1} spaceX={-24}>
      <Cell>
        <Skin of="disc" width={50} height={50} scaleX={0.5} scaleY={0.5} />
      </Cell>
    </list>
  </box>,
  timeline("ani1", blink("danger", 0, 12)),
  timeline("ani2", blink("img_barBg", 0.6, 12)),
);
