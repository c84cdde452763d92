/*
 * Asks how many times to win something back, with a counter, the cost against what is owned, and a
 * confirm button.
 */
import { scene } from "#scene";
import { Counter } from "../../../theme/counter.tsx";
import { Popup, TextButton } from "../../../theme/parts.tsx";

/**
 * The dialog and its Popup state the same size, so change both. The button is centred: (620 - 180)
 * / 2 = 220.
 */
export default scene(
  "Dialog",
  { width: 620, height: 400 },
  <Popup size={[620, 400]} title="资源找回" close="btn_close">
    <Counter x={60} y={100} />
    <label look="text" x={150} y={206} text="需消耗活跃值" />
    <label look="heading" x={300} y={203} text="360" />
    <label look="text" x={350} y={206} text="/500" />
    <TextButton var="btn_sure" look="gold" x={220} y={290} width={180} label="确 定" />
  </Popup>,
);
