/*
 * Lays out a friend's card with a portrait, a level badge, a name and a closeness value. Its
 * backgrounds carry a name rather than a var, and the texts are samples.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { noview: true, width: 300, height: 90 },
  <Skin of="card" name="bg_choose" width={300} height={90} />,
  <Skin of="portrait" name="bg_head" x={8} y={8} width={74} height={74} />,
  <Skin of="badge" name="bg_smallhead" x={62} y={60} />,
  <label look="over" fontSize={14} x={62} y={64} width={28} align="center" text="32" />,
  <label look="light" x={96} y={18} text="玩家名字名字" />,
  <label look="smallLight" x={96} y={50} text="亲密度100" />,
);
