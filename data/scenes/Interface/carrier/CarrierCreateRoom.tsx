/*
 * Offers the kinds of room to build as cards in a sideways list, each with a picture, a name, its
 * level and a line on the ship's level.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { BackButton, CabinPopup } from "../../../theme/homeShip.tsx";
import { Cell, Dim, Skin } from "../../../theme/parts.tsx";

/**
 * Three cards fit exactly: 3 * 260 + 2 * 20 = 820. Parts inside the cell carry name while the list
 * carries var, as the cell is repeated for each entry.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <CabinPopup title="选择建设舱室" width={900} height={400}>
    <list var="list_roomType" x={40} y={60} width={820} height={300} repeatY={1} spaceX={20} scroll="x" selectEnable>
      <Cell>
        <box width={260} height={290}>
          <Skin of="card" width={260} height={290} />
          <image
            name="img_roomIcon"
            skin="dynamic/datas/carrierRoom/kitchen.png"
            x={20}
            y={20}
            width={220}
            height={146}
          />
          <label name="lab_roomName" look="headingLight" y={176} width={260} align="center" text="厨房" />
          <label name="lab_canCreateLv" look="gain" x={60} y={214} text="lv.6" />
          <label name="lab_createNotice" look="light" x={120} y={214} text="可建设" />
          <label look="smallLight" x={60} y={250} text="鹦鹉螺号" />
          <label name="lab_bridgeLv" look="smallLight" x={150} y={250} text="lv.5" />
        </box>
      </Cell>
    </list>
    <BackButton />
  </CabinPopup>,
);
