/*
 * Lists six crew cabins as cards in the shared cabin popup, with one button to collect from all.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { CabinPopup } from "../../../../theme/homeShip.tsx";
import { CabinCards } from "../../../../theme/shipSheets.tsx";

/**
 * Each card has two texts: first the resident or the cabin's state, then its name and level.
 */
export default scene(
  "View",
  full,
  <CabinPopup title="成员舱" width={1180} height={600}>
    <CabinCards
      x={30}
      y={130}
      cards={[
        ["小红帽", "1号成员舱Lv.119"],
        ["白雪公主", "2号成员舱Lv.119"],
        ["空置", "3号成员舱Lv.119"],
        ["待建设", "4号成员舱Lv.119"],
        ["待整备", "5号成员舱Lv.119"],
        ["鹦鹉螺号Lv.5解锁", "6号成员舱Lv.119"],
      ]}
    />
    <button look="gold" x={950} y={44} width={190} label="一键收取" />
  </CabinPopup>,
);
