/*
 * Lays out one hero row of the experience list: portrait, name, cost and an action on the right.
 * The states of a row lie on top of each other in the same places, and the ones not shown at first
 * are hidden. As drawn here, the row shows a hero who can be upgraded.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { RedDot, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * btn_upgrade, btn_advanced and lab_maxLevel share x 530 and width 170, so only one of them should
 * be visible at a time. lab_noHeroTip likewise crosses the name and cost area. Both buttons hold a
 * dot named sp_redPoint, so look it up through its own button. box_upEffContainer has no size; its
 * origin 64, 56 is the middle of the portrait, and as the last child it lies above the rest.
 */
export default scene(
  "View",
  { width: 720, height: 112 },
  <Skin of="card" name="img_expCellBg" width={720} height={112} />,
  <box name="head" x={16} y={8} width={96} height={96}>
    <Skin of="slot" />
    <Skin of="plus" var="img_noHeroHead" x={26} y={26} visible={false} />
    <image var="img_haveHeroHead" skin="dynamic/datas/icon/head/hero_1.png" x={8} y={8} width={80} height={80} />
    <Skin of="strip" var="img_lv" y={68} width={96} height={26} />
    <label var="lab_roleLv" look="over" fontSize={16} y={71} width={96} align="center" text="Lv.32" />
  </box>,
  <box var="box_haveHeroInfo" x={126} y={12} width={300} height={40} mouseThrough>
    <Skin of="disc" var="img_vocationBg" width={38} height={38}>
      <image
        var="img_vocation"
        skin="dynamic/datas/icon/vocation/vocation_8_1.png"
        x={4}
        y={4}
        width={30}
        height={30}
      />
    </Skin>
    <label var="lab_characterName" look="headingLight" x={48} y={5} text="角色名字七个字" />
  </box>,
  <image var="img_lvUpCost" {...skin("insetDark")} x={126} y={60} width={370} height={40}>
    <html var="rich_lvUp" fontSize={20} color={color.ivory} x={14} y={7} width={460} innerHTML="消耗经验2.3万/1.6万" />
    <image var="img_exp" skin="dynamic/datas/icon/item/exp.png" x={320} width={38} height={38} visible={false} />
  </image>,
  <label var="lab_noHeroTip" look="light" x={130} y={42} visible={false} text="历练点1700点解锁" />,
  <Skin of="lock" var="img_lock" name="lock_2" x={620} y={34} visible={false} />,
  <TextButton var="btn_upgrade" look="gold" x={530} y={24} width={170} click="Sound2" label="升 级">
    <RedDot name="sp_redPoint" />
  </TextButton>,
  <button var="btn_advanced" look="gold" x={530} y={24} width={170} visible={false}>
    进 阶
    <RedDot name="sp_redPoint" />
  </button>,
  <label var="lab_maxLevel" look="gain" x={530} y={42} width={170} align="center" visible={false}>
    已达最高等级
  </label>,
  <box var="box_upEffContainer" x={64} y={56} mouseThrough />,
);
