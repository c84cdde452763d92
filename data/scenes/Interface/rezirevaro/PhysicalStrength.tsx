/*
 * Offers three cards to choose from, with buttons to confirm or cancel, and holds a hidden popup
 * that asks whether to spend stamina.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Popup, Sound } from "../../../theme/parts.tsx";
import { CardChoice, RELIC, relicCard } from "../../../theme/relics.tsx";

/** Good wishes: whichever is chosen changes nothing. */
const OPTIONS = ["愿灯芯长明，照亮同伴的归途。", "愿东风常在，船帆早日还港。", "愿灯火不熄，夜路有人同行。"];

/**
 * The cards become btn_item01 to btn_item03 at centerX -260, 0 and 260. Subtracting 1 from the
 * index centres exactly three, so a fourth wish would put the row off centre.
 */
export default scene(
  "View",
  full,
  <CardChoice hint="选中卡牌即可完成选项">
    {OPTIONS.map((description, index) => (
      <panel var={`btn_item0${index + 1}`} centerX={(index - 1) * 260} centerY={10} {...RELIC} mouseEnabled>
        {relicCard({ name: "体力值选项", description })}
        <Sound click="confirm" />
      </panel>
    ))}
    <button var="btn_confirm" look="gold" centerX={110} centerY={250} width={190} label="确认选择" />
    <button var="btn_cancel" look="teal" centerX={-110} centerY={250} width={190} label="取消选择" />
  </CardChoice>,
  <box var="view_ConfirmUI" {...full} visible={false}>
    <Popup size={[520, 220]} title="提示">
      <label look="text" fontSize={22} x={40} y={92} width={440} align="center" text="是否消耗25点体力开启大门" />
    </Popup>
  </box>,
);
