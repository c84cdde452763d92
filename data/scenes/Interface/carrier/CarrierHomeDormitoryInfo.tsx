/*
 * Lays out the popup about who lives in a dormitory: the resident's portrait, attributes and leave
 * button above, and a row of candidates below. The candidate list defines no cell here.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { CabinPopup, Section } from "../../../theme/homeShip.tsx";
import { CloseSign, Dim, Icon, Sound } from "../../../theme/parts.tsx";

/**
 * Captions with sample values. Rows stand at 20, 62 and 104, and only the values get a var,
 * lab_liveHeroAttr1 to lab_liveHeroAttr3, so their order here fixes which number belongs to which
 * attribute.
 */
const ATTRIBUTES = [
  ["攻击：", "1111"],
  ["防御：", "2097"],
  ["生命：", "24534"],
];

export default scene(
  "View",
  full,
  <Dim var="lab_bg" alpha={0.7} />,
  <CabinPopup title="入住信息" width={900} height={520}>
    <box var="box_liveHeroInfo" x={30} y={50} width={840} height={160} mouseThrough>
      <Icon var="icon_liveInfo" x={20} y={14} />
      <label var="lab_liveName" look="headingLight" fontSize={20} y={122} width={136} align="center" text="小红帽" />
      {ATTRIBUTES.map(([caption, value], index) => [
        <label look="light" x={170} y={20 + index * 42} text={caption} />,
        <label var={`lab_liveHeroAttr${index + 1}`} look="gain" x={240} y={20 + index * 42} width={380} text={value} />,
      ])}
      <button var="btn_leave" x={660} y={44} width={150} height={64}>
        <label look="link" fontSize={24} y={16} width={150} align="center" text="退房" />
        <Sound click="page" />
      </button>
    </box>
    <Section title="可入住角色" x={30} y={230} width={840} height={258}>
      <list var="list_heroList" x={24} y={60} width={792} height={180} repeatY={1} spaceX={16} scroll="x" />
    </Section>
    <CloseSign />
  </CabinPopup>,
);
