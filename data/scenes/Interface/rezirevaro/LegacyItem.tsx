/*
 * Shows one relic card that pops in through ani1. The card is placed at half the scene's width and
 * height, so it grows from its middle.
 */
import { scene, timeline } from "#scene";
import { middle } from "../../../theme/arrange.tsx";
import { popIn } from "../../../theme/motions.ts";
import { Sound } from "../../../theme/parts.tsx";
import { RELIC, relicCard } from "../../../theme/relics.tsx";

export default scene(
  "View",
  { ...RELIC, mouseEnabled: true },
  <box id="card" x={RELIC.width / 2} y={RELIC.height / 2} {...RELIC} {...middle}>
    {relicCard({ name: "王牌遗物遗物", description: "攻击命中时有几率唤来一阵疾风，击退前方的敌人。" })}
    <Sound click="confirm" />
  </box>,
  timeline("ani1", popIn("card")),
);
