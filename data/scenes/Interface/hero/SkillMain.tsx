/*
 * Shows the hero on a pedestal at one side and five skill slots in a column at the other. A slot
 * nests the SkillItem scene for its icon and adds name, levels, description, two prices and the
 * level-up button. Parts inside a slot carry the same names in all five, so they have to be looked
 * up through their own slot; the slot, its button and its lock label have numbered vars instead.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { HeroHeader, HeroSpace, LevelUp, Pedestal, SHEET } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Nested, RedDot, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Slots repeat every 125, this height plus a gap of 3, so the fifth starts at 500 and ends at 622.
 * The icon starts at 7 and is 110 high, which needs at least 117 here.
 */
const SLOT_HEIGHT = 122;

/** What one step of a skill costs. */
const Price = ({ slot, x, icon, count }: { slot: number; x: number; icon: string; count: string }) => (
  <label name={`lab_cost${slot}`} fontSize={18} color={color.green} x={x} y={14} width={62}>
    {count}
    <image
      name={`img_cost${slot}`}
      skin={`dynamic/datas/icon/item/${icon}.png`}
      x={-30}
      y={-3}
      width={28}
      height={28}
    />
  </label>
);

/** Effects of a level-up play at the middle of the icon, at 62, 62. */
const SkillSlot = ({ slot }: { slot: number }) => (
  <image
    var={`img_skill${slot}`}
    {...skin("card")}
    y={(slot - 1) * (SLOT_HEIGHT + 3)}
    width={SHEET.width}
    height={SLOT_HEIGHT}
  >
    <Nested scene="SkillItem" in="Interface/hero" name="icon_skill" x={7} y={7} />
    <Skin of="strip" name="img_skillNameBg" x={116} y={10} width={200} height={32}>
      <label name="lab_skillName" look="headingLight" fontSize={21} x={14} y={2} width={184} text="回风斩" />
    </Skin>
    <label name="lab_lvNow" look="light" fontSize={18} x={326} y={14} width={66} text="12级" />
    <label name="lab_lvMax" look="smallLight" x={392} y={15} />
    <panel name="panel_skillDesc" x={130} y={50} width={290} height={62} scroll="y">
      <html name="lab_skillDesc" fontSize={17} color={color.mist} leading={5} width={290}>
        挥剑卷起旋风，击退身前的敌人，并让下一次攻击更快。
      </html>
    </panel>
    <Price slot={0} x={472} icon="star_blue" count="12" />
    <Price slot={1} x={556} icon="gold" count="3.2万" />
    <label
      name="lab_cantUp"
      fontSize={17}
      color={color.rose}
      x={430}
      y={14}
      width={180}
      align="center"
      visible={false}
    />
    <label name="lab_max" look="smallLight" fontSize={18} x={430} y={50} width={180} align="center" visible={false}>
      已达到上限
    </label>
    <TextButton
      var={`btn_lvUp${slot}`}
      name="btn_lvUp"
      look="gold"
      labelSize={24}
      x={440}
      y={48}
      width={164}
      height={62}
      click="equip"
      label="升 级"
    >
      <RedDot name="sp_redPoint" />
    </TextButton>
  </image>
);

/**
 * Mind the two counts: slots run from img_skill1 to img_skill5, the lock labels from lab_cantUp0
 * to lab_cantUp4, so lab_cantUp2 belongs to img_skill3 and lies at 2 * 125 + 48 = 298. The labels
 * come after the slots and are therefore drawn on top of them. Within a slot, lab_cantUp shares
 * its place with the prices and lab_max with the button, which is why both start hidden.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <HeroSpace>
    <Pedestal />
    <box var="box_spine" x={250} y={440}>
      <sprite var="spineContaniner" />
    </box>
    <HeroHeader name="岚" />
    <LevelUp />
  </HeroSpace>,
  <box right={SHEET.right} centerY={36} width={SHEET.width} height={SHEET.height}>
    {times(5, (index) => (
      <SkillSlot slot={index + 1} />
    ))}
    {/* Beside the slots, which turn grey with everything in them. */}
    {times(5, (index) => (
      <label
        var={`lab_cantUp${index}`}
        look="warning"
        stroke={3}
        strokeColor={color.night}
        x={430}
        y={index * (SLOT_HEIGHT + 3) + 48}
        width={180}
        align="center"
        mouseEnabled={false}
      >
        **级可解锁
      </label>
    ))}
  </box>,
);
