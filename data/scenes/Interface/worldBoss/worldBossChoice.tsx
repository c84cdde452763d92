/*
 * Shows the bosses as a list of cards in a popup, with one button below that serves whichever card
 * is selected. A card and its gap take 370 of the list's 384, so a sliver of the next one hints
 * that there is more to scroll.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { Cell, Dim, Nested, Popup, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  full,
  <Dim var="beside" />,
  <Popup size={[1200, 540]} title="世界讨伐">
    <list var="list_bossUI" x={40} y={48} width={1120} height={384} repeatX={1} spaceY={10} scroll="y" selectEnable>
      <Cell>
        <Nested scene="worldBossCell" in="Interface/worldBoss" />
      </Cell>
    </list>
    <image var="but_openSence" {...skin("gold")} centerX={0} bottom={20} width={220} height={64} mouseEnabled>
      <label var="lab_open" look="onGold" y={14} width={220} align="center" text="前往讨伐" />
    </image>
    <Skin of="close" var="but_closeUI" right={-14} top={-14} mouseEnabled />
  </Popup>,
);
