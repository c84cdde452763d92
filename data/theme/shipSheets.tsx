/*
 * Draws popups of the ship and a scrolling panel of cards, with sample texts and pictures written
 * straight into them. DrawnItem is the shared piece: DrawnQuestion shows one, LevelSheet one for
 * the cost and one for the reward. The popups take their frame from CabinPopup, while CabinCards
 * is a bare panel to be placed by its caller. It sets three cards to a row, so index 4 lands at x
 * 374, y 216.
 */
import type { Child } from "#scene";
import { CabinPopup, Section } from "./homeShip.tsx";
import { skin } from "./kit.ts";
import { RedDot, Skin, Tick } from "./parts.tsx";

// Sheets of the ship that stand for themselves: an item on them is drawn, not filled by code.

/** An item as a drawing. */
export const DrawnItem = ({
  x,
  y,
  red = true,
  children,
}: {
  /**
   * Left edge of a box 96 wide. Callers centre it by hand: 252 is (600 - 96) / 2 in the question,
   * 222 is (540 - 96) / 2 in the cost section. A change of either width needs a new number.
   */
  x: number;
  y: number;
  /**
   * The dot shows unless this is false; LevelSheet turns it off for the reward.
   */
  red?: boolean;
  /**
   * Drawn last, over the gear picture, the texts and the dot. It adds to them and replaces none.
   */
  children?: Child;
}) => (
  <box x={x} y={y} width={96} height={96}>
    <Skin of="slot" />
    <image skin="dynamic/datas/icon/item/gear_gold.png" x={12} y={12} width={72} height={72} />
    <label look="over" fontSize={15} x={6} y={4} text="护" />
    <label look="over" fontSize={15} x={64} y={4} text="Lv." />
    <label look="over" fontSize={15} x={6} y={74} text="lv." />
    <label look="over" fontSize={15} x={56} y={74} text="333" />
    {red && <RedDot name="sp_redPoint" />}
    {children}
  </box>
);

/** A question with an item to pay or to get back. */
export const DrawnQuestion = ({
  title,
  question,
  answer = title,
}: {
  /**
   * Also the caption of the gold button when no answer is given.
   */
  title: string;
  /**
   * Centred across 600, the same number as the popup's width; the two must change together.
   */
  question: string;
  /**
   * Falls back to the title only when left out: an empty string stays empty on the button.
   */
  answer?: string;
}) => (
  <CabinPopup title={title} width={600} height={350}>
    <label look="light" y={56} width={600} align="center" text={question} />
    <DrawnItem x={252} y={106} />
    <button look="teal" x={110} y={246} width={180} label="取消" />
    <button look="gold" x={310} y={246} width={180} label={answer} />
  </CabinPopup>
);

/**
 * What differs between cabins on the level sheet. The conditions, the levels and the cost are
 * fixed in the sheet itself. Unlocks fill two columns row by row: the fourth pair, index 3, has
 * its caption at x 304, y 122 and its value at x 454.
 */
interface LevelSheetProps {
  /**
   * Appears twice: as the popup's title and as the heading above the conditions.
   */
  name: string;
  unlockTitle?: string;
  /** What the next level brings, as caption and value. */
  unlocks: [caption: string, value: string][];
  /**
   * Goes into the reward's DrawnItem as its children, so it lies over the gear picture.
   */
  item?: Child;
}

/** The next level of a cabin. */
export const LevelSheet = ({ name, unlockTitle = "功能解锁", unlocks, item }: LevelSheetProps) => (
  <CabinPopup title={name} width={1180} height={620}>
    <Section title="升级条件：" x={28} y={48} width={540} height={246}>
      <Skin of="disc" name="yuanxingbeijing" x={420} y={10} width={100} height={100} alpha={0.5} />
      <box name="YingWuluohao" x={30} y={64} width={400} height={40}>
        <label look="headingLight" text={name} />
        <label look="light" x={200} y={3} text="Lv.1" />
        <label look="gain" x={290} y={3} text="Lv.2" />
      </box>
      {[
        ["拥有", "3", "个", "Lv.77", "级伙伴"],
        ["拥有", "3", "个", "10000", "成员舱"],
      ].map((words, line) => [
        <Tick {...(line === 0 && { name: "duihao" })} x={30} y={122 + line * 52} />,
        words.map((word, index) => (
          <label look={index % 2 ? "gain" : "light"} x={[84, 134, 160, 192, 260][index]} y={130 + line * 52}>
            {word}
          </label>
        )),
      ])}
    </Section>
    <Section name="GongNengjiesuo" title={unlockTitle} x={584} y={48} width={568} height={246}>
      {unlocks.map(([caption, value], index) => [
        <label look="light" x={40 + (index % 2) * 264} y={74 + Math.floor(index / 2) * 48} text={caption} />,
        <label look="gain" x={190 + (index % 2) * 264} y={74 + Math.floor(index / 2) * 48} text={value} />,
      ])}
    </Section>
    <Section name="ShengJixiaohao" title="升级消耗" x={28} y={310} width={540} height={200}>
      <DrawnItem x={222} y={74} />
    </Section>
    <Section name="ShengJjiangli" title="升级奖励" x={584} y={310} width={568} height={200}>
      <DrawnItem x={236} y={74} red={false}>
        {item}
      </DrawnItem>
    </Section>
    <button look="gold" x={490} y={530} width={200} label="升级" />
  </CabinPopup>
);

/** A cabin on an overview: built, or with what it waits for. */
export const CabinCards = ({ cards, x, y }: { cards: string[][]; x: number; y: number }) => (
  <panel x={x} y={y} width={1120} height={430} scroll="y">
    {cards.map((lines, index) => (
      <image {...skin("card")} x={(index % 3) * 374} y={Math.floor(index / 3) * 216} width={360} height={202}>
        {lines.map((line, row) => (
          <label look={row === 0 ? "headingLight" : "light"} y={62 + row * 42} width={360} align="center" text={line} />
        ))}
      </image>
    ))}
  </panel>
);

/** Looks of the ship to choose from, and what is told about the chosen one. */
export const ShipLooks = ({ children }: { children: Child }) => (
  <CabinPopup title="飞船外形" width={1100} height={590}>
    <Skin of="panelDark" x={30} y={50} width={560} height={500}>
      <label look="light" x={24} y={20} text="21/33" />
      {[0, 1, 2, 3, 4, 5].map((index) => (
        <image
          skin={`res/carrier/roomBg_${index + 1}.png`}
          x={24 + (index % 2) * 262}
          y={60 + Math.floor(index / 2) * 140}
          width={250}
          height={125}
        />
      ))}
      <Skin of="cardOn" x={20} y={56} width={258} height={133} />
    </Skin>
    <label look="headingLight" x={620} y={60} text="皮肤名称" />
    <label look="light" x={620} y={110} text="皮肤介绍" />
    <label look="smallLight" x={620} y={144} text="说明" />
    {children}
  </CabinPopup>
);
