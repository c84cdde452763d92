/*
 * Announces the start of a battle with a banner picture on a full-width strip and a one-column
 * list of conditions beneath.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Nested, Skin, Sound } from "../../../theme/parts.tsx";

/**
 * Strip and picture both sit 80 above the middle, and the strip's lower edge at +15 just clears
 * the list, which starts at +20.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <Sound open="fight" />,
  <Skin of="strip" left={0} right={0} centerY={-80} height={190} />,
  <image
    var="img_bg"
    skin="res/rezirevaro/combat/battleStart.png"
    centerX={0}
    centerY={-80}
    width={560}
    height={170}
  />,
  <box var="box_right" centerX={0} centerY={90} width={380} height={140} mouseThrough>
    <list var="list_condition" width={380} height={140} repeatX={1} spaceY={8}>
      <Cell>
        <Nested scene="BattleWinItem" in="Interface/settlement" />
      </Cell>
    </list>
  </box>,
);
