/*
 * One guild in the guild list, 1260 wide like the list in GuildMain that nests it. The table cells
 * share GUILDS with that list's head, while emblem, name, member count and button are placed by
 * hand and must be moved separately.
 */
import { scene } from "#scene";
import { GUILDS, RowPlate, TableCells } from "../../../theme/guild.tsx";
import { TextButton } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 1260, height: 92 },
  <RowPlate var="img_bg" width={1260} height={92} />,
  <image name="img_logo" skin="res/guild/image8.png" x={26} y={14} width={64} height={64} />,
  <label var="lab_guildName" look="title" fontSize={22} x={106} y={30} width={220} overflow="shrink">
    晨风兄弟会
  </label>,
  <TableCells columns={GUILDS} y={34} />,
  <html var="lab_peopleCount" look="light" x={440} y={33} width={130} align="center" innerHTML="32/50" />,
  <TextButton var="btn_accept" look="gold" x={1090} y={14} width={150} label="申请" />,
);
