import { scene } from "#scene";
import { kit, skin } from "../../../theme/kit.ts";
import { Popup, Skin, Sound } from "../../../theme/parts.tsx";

const COUNTERS = [
  { name: "btn_min", caption: "最小", x: 60 },
  { name: "btn_sub", of: "minus", x: 176 },
  { name: "btn_add", of: "plus", x: 400 },
  { name: "btn_max", caption: "最大", x: 464 },
] as const;

export default scene(
  "Dialog",
  { width: 620, height: 400 },
  <Popup size={[620, 400]} title="资源找回" close="btn_close">
    <Skin of="inset" x={232} y={100} width={156} height={56} />
    <label var="lab_count" look="heading" x={232} y={113} width={156} align="center">
      5/5
    </label>
    {COUNTERS.map(({ name, x, ...button }) =>
      (["Grey", "Light"] as const).map((light) => (
        <button
          var={name + light}
          {...("of" in button
            ? { ...skin(button.of), ...kit[button.of], y: 106 }
            : { ...skin("plain"), label: button.caption, labelSize: 20, width: 96, height: 56, y: 100 })}
          x={x}
          gray={light === "Grey"}
          visible={light === "Light"}
        />
      )),
    )}
    <label look="text" x={150} y={206}>
      需消耗活跃值
    </label>
    <label look="heading" x={300} y={203}>
      360
    </label>
    <label look="text" x={350} y={206}>
      /500
    </label>
    <button var="btn_sure" look="gold" x={220} y={290} width={180}>
      确 定
      <Sound click="1" />
    </button>
  </Popup>,
);
