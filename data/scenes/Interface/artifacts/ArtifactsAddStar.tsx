/*
 * Lays out the view for raising an artifact's stars, above a full-size mask that takes the mouse.
 * The left box compares the artifact before and after, then shows attribute gains, skill text,
 * material costs and the button that starts the rise. The right box lists the artifacts, with two
 * combos for ordering and side tabs for the vocations. Attribute rows, costs and tabs are built
 * from the arrays below, so their order there decides both the place and the number in a control's
 * name.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Artifact, ArtifactList, StarTriple } from "../../../theme/artifacts.tsx";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { Ribbon, SideTabs, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Tab captions from top to bottom. Index 0 stands for all, so the single vocations begin at index
 * 1.
 */
const VOCATIONS = ["全 部", "光之骑士", "猎 人", "灵 媒", "枪 手", "铲 铲"];
/**
 * Icon file names, one for each attribute row. Three rows of 44 fill the 132 of box_attr exactly,
 * so a fourth needs a higher box.
 */
const ATTRIBUTES = ["attack_up", "defence_up", "heal"];
/**
 * Icon file names of the materials. The position sets name and place: "crystals_star" becomes
 * img_costIcon1 at x 40, "gold" img_costIcon2 at x 280. A third would start at 520, outside the
 * container's 500.
 */
const COSTS = ["crystals_star", "gold"];

/**
 * Common to both combos. The first spans 28 to 234 and the second 256 to 462, which keeps them
 * inside the panel of 490. The const assertion keeps "drop" a literal type instead of a plain
 * string.
 */
const combo = { look: "drop", selectedIndex: 0, y: 44, width: 206, height: 56 } as const;

/** The chosen artifact at the left, the book of all artifacts at the right. */
export default scene(
  "View",
  full,
  <image var="mengban" skin="res/main/mask.png" {...full} mouseEnabled />,
  <box var="box_left" centerX={-345} centerY={20} width={640} height={630} mouseThrough>
    <image var="bg" {...skin("panelDark")} width={640} height={630} mouseEnabled />
    <label var="lab_artifactName" look="title" fontSize={24} y={22} width={640} align="center" text="暮光之剑（1阶）" />
    <Skin of="strip" var="bg2_lv1" x={90} y={66} width={460} height={160} />
    <Artifact var="ringView" x={150} y={70} />
    <Skin of="arrow" var="jiantou" x={300} y={104} />
    <Artifact var="ringItem" x={380} y={70} />
    <StarTriple name="img_star" skin="res/artifacts/addStar1_1.png" size={34} x={152} y={188} />
    <StarTriple name="img_addStar" skin="res/artifacts/addStar2_1.png" size={34} x={382} y={188} />
    <Skin of="insetDark" var="Tips_L" x={20} y={240} width={350} height={190} />
    <Skin of="insetDark" var="Tips_S" x={380} y={240} width={240} height={190} />
    <SheetHeading x={26} y={246}>
      属性提升
    </SheetHeading>
    <box var="box_attr" x={32} y={290} width={330} height={132}>
      {ATTRIBUTES.map((icon, index) => {
        // Control names count from 1 although the index counts from 0: index 2 yields
        // lab_attrName3.
        const row = index + 1;
        // Rows start at 0, 44 and 88 within box_attr.
        const y = index * 44;
        // From left to right: icon, name, old value, arrow, new value. The arrow has no var of its
        // own and is reached through the box_arrow around it.
        return [
          <image
            var={`img_attrIcon${row}`}
            skin={`dynamic/datas/icon/buff/${icon}.png`}
            y={y + 4}
            width={32}
            height={32}
          />,
          <label var={`lab_attrName${row}`} look="light" x={42} y={y + 8} width={60} text="生命" />,
          <label var={`lab_bfAttr${row}`} look="light" x={106} y={y + 8} width={80} text="+123" />,
          <box var={`box_arrow${row}`} x={192} y={y + 6} width={28} height={28}>
            <Skin of="arrow" width={28} height={28} />
          </box>,
          <label var={`lab_afAttr${row}`} look="gain" x={236} y={y + 8} width={90} text="+545" />,
        ];
      })}
    </box>
    <label var="lab_skillTitle" look="headingLight" fontSize={20} x={396} y={251} text="技能效果" />
    <panel var="panel_skillDesc" x={396} y={288} width={212} height={134} scroll="y">
      <html var="lab_skillDesc" look="storyLight" fontSize={18} width={208}>
        挥剑时有两成机会唤来一道暮光，斩向面前的敌人，造成攻击力一倍半的伤害。
      </html>
    </panel>
    <Skin of="divider" var="fengexian" x={20} y={442} width={600} />
    <image var="img_costContainer" x={70} y={456} width={500} height={80} mouseThrough>
      <label look="headingLight" fontSize={20} width={500} align="center" text="消耗材料" />
      {COSTS.map((item, index) => [
        <image
          var={`img_costIcon${index + 1}`}
          skin={`dynamic/datas/icon/item/${item}.png`}
          x={40 + index * 240}
          y={36}
          width={40}
          height={40}
        />,
        <label var={`lab_totalNum${index + 1}`} look="gain" x={86 + index * 240} y={44} width={60} align="right">
          333
        </label>,
        <label var={`lab_costNum${index + 1}`} look="light" x={147 + index * 240} y={44} text="/888" />,
      ])}
    </image>
    <TextButton var="btn_addStar" look="gold" x={220} y={546} width={200} click="star" label="升 星" />
  </box>,
  <box var="box_right" centerX={345} centerY={20} width={660} height={630} mouseThrough>
    <Skin of="panelDark" width={490} height={630} mouseEnabled />
    <Ribbon title="器魂图鉴" x={95} y={-26} />
    <combo var="combox_select" labels="等阶,星级,品质,等级" x={28} {...combo} />
    <combo var="combox_sort" labels="降序,升序" x={256} {...combo} />
    <ArtifactList x={32} y={124} width={430} height={480} repeatX={3} spaceX={48} spaceY={16} />
    <SideTabs var="tab" x={494} y={44} items={VOCATIONS.map((caption) => ({ caption }))} />
  </box>,
);
