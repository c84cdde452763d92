/*
 * Lays out a hero card for the formation list, with picture, class, level, name and power. Later
 * children cover earlier ones, so the shade and the selection frame come last.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Skin, Sound } from "../../../theme/parts.tsx";

/**
 * The selection frame reaches 6 beyond the card on each side; the 14 between cards in
 * FormationMain leaves room for two such edges.
 */
const WIDTH = 150;
/**
 * Equals the height of list_hero in FormationMain, so change both together.
 */
const HEIGHT = 226;

export default scene(
  "View",
  { width: WIDTH, height: HEIGHT },
  <image var="img_bg" {...skin("card")} width={WIDTH} height={HEIGHT}>
    <Sound click="tick" />
  </image>,
  <image var="img_hero" x={7} y={7} width={136} height={210} />,
  <Skin of="strip" x={4} y={150} width={142} height={70} />,
  <Skin of="disc" x={4} y={4} width={48} height={48} />,
  <image var="img_vocation" skin="dynamic/datas/icon/vocation/vocation_1_1.png" x={10} y={10} width={36} height={36} />,
  <label var="lab_lv" look="over" x={52} y={10} width={90} align="right" text="Lv.43" />,
  <label var="lab_name" look="over" x={4} y={158} width={142} align="center" overflow="shrink" text="名字六个字吧" />,
  <label look="over" color={color.gold} x={14} y={188} text="战力" />,
  <label var="lab_fight" look="over" x={50} y={188} width={90} align="center" text="156300" />,
  <image var="img_x" {...skin("shade")} width={WIDTH} height={HEIGHT} visible={false}>
    <Skin of="close" x={47} y={70} />
  </image>,
  <Skin of="cardOn" var="img_select" x={-6} y={-6} width={WIDTH + 12} height={HEIGHT + 12} visible={false} />,
);
