import { scene } from "#scene";
import { CabinPopup, Section } from "../../../../theme/homeShip.tsx";
import { Skin } from "../../../../theme/parts.tsx";
import { full } from "../../../../theme/shipSheets.tsx";

export default scene(
  "View",
  full,
  <CabinPopup title="入住信息" width={900} height={480}>
    <label look="headingLight" x={40} y={50}>
      已入住：小红帽
    </label>
    <label look="light" x={40} y={96}>
      攻击：
    </label>
    <label look="gain" x={110} y={96}>
      22222
    </label>
    <label look="light" x={40} y={132}>
      生命：
    </label>
    <label look="gain" x={110} y={132}>
      22222
    </label>
    <label look="link" x={760} y={96}>
      退房
    </label>
    <Section title="可入住角色" x={30} y={190} width={840} height={260}>
      {[0, 1, 2, 3, 4].map((index) => [
        <Skin of="slot" x={40 + index * 156} y={60} />,
        <button look="gold" labelSize={20} x={24 + index * 156} y={172} width={130} height={58}>
          入住
        </button>,
      ])}
    </Section>
  </CabinPopup>,
);
