/*
 * Lists the heroes who can move in as portraits, each with a button below it.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { BackButton, CabinPopup } from "../../../theme/homeShip.tsx";
import { Cell, Dim, Skin } from "../../../theme/parts.tsx";

/**
 * Five cells need 5 * 130 + 4 * 22 = 738 of the 740 pixels, so a sixth has to be scrolled to.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <CabinPopup title="可入住角色" width={820} height={320}>
    <list var="list_heroList" x={40} y={70} width={740} height={190} repeatY={1} spaceX={22} scroll="x">
      <Cell>
        <box width={130} height={180}>
          <Skin of="slot" x={17} />
          <image name="img_headIcon" skin="dynamic/datas/icon/head/hero_1.png" x={25} y={8} width={80} height={80} />
          <button name="btn_changeHero" look="gold" labelSize={20} y={112} width={130} height={58} label="入住" />
        </box>
      </Cell>
    </list>
    <BackButton />
  </CabinPopup>,
);
