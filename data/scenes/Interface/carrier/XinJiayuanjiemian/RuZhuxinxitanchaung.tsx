/*
 * Shows who lives in a cabin, with their attack and health and a link to check out, above a row of
 * five characters who could move in.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { CabinPopup, Section } from "../../../../theme/homeShip.tsx";
import { Skin } from "../../../../theme/parts.tsx";

/**
 * Slot and button share a step of 156, which keeps them paired. The last button starts at 648 and
 * ends at 778, inside the section's 840.
 */
export default scene(
  "View",
  full,
  <CabinPopup title="入住信息" width={900} height={480}>
    <label look="headingLight" x={40} y={50} text="已入住：小红帽" />
    <label look="light" x={40} y={96} text="攻击：" />
    <label look="gain" x={110} y={96} text="22222" />
    <label look="light" x={40} y={132} text="生命：" />
    <label look="gain" x={110} y={132} text="22222" />
    <label look="link" x={760} y={96} text="退房" />
    <Section title="可入住角色" x={30} y={190} width={840} height={260}>
      {[0, 1, 2, 3, 4].map((index) => [
        <Skin of="slot" x={40 + index * 156} y={60} />,
        <button look="gold" labelSize={20} x={24 + index * 156} y={172} width={130} height={58} label="入住" />,
      ])}
    </Section>
  </CabinPopup>,
);
