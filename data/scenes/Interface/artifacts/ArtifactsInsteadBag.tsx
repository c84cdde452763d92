/*
 * Lays out a popup bag of souls: two tabs for exclusive and common ones, a list of four columns,
 * and a button to cancel beside one that either absorbs or replaces.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { SoulList } from "../../../theme/artifacts.tsx";
import { Popup, RedDot, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * Control name and caption of each tab. The first starts selected at x 40, the second stands at
 * 200.
 */
const KINDS = [
  ["btn_exclusive", "专属器魂"],
  ["btn_common", "通用器魂"],
];

/**
 * Takes no mouse, so a click on the caption reaches the button beneath.
 */
const Caption = ({ name, shown, children }: { name: string; shown?: boolean; children: string }) => (
  <image var={name} width={180} height={64} visible={shown} mouseEnabled={false}>
    <label look="onGold" y={13} width={180} align="center">
      {children}
    </label>
  </image>
);

/**
 * Both captions fill the same place on btn_instead, so just one may be visible; at first it is
 * img_instead.
 */
export default scene(
  "View",
  full,
  <Popup dark var="box_main" size={[620, 600]} title="器魂背包">
    {KINDS.map(([name, caption], index) => (
      <TextButton
        var={name}
        look="tab"
        selected={index === 0}
        x={40 + index * 160}
        y={40}
        click="confirm"
        label={caption}
      />
    ))}
    <SoulList var="list_bag" x={30} y={106} width={560} height={390} repeatX={4} />
    <Skin of="strip" var="btn" x={20} y={500} width={580} height={84} />
    <TextButton var="btn_cancel" look="teal" x={90} y={510} width={180} click="page" label="取 消" />
    <button var="btn_instead" look="gold" x={350} y={510} width={180}>
      <Caption name="img_absorb" shown={false}>
        吸 收
      </Caption>
      <Caption name="img_instead">替 换</Caption>
      <Sound click="confirm" />
      <RedDot name="sp_redPoint" />
    </button>
  </Popup>,
);
