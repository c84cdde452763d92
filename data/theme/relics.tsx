/*
 * Lays out the card of one relic and the screen on which cards are chosen. The card is a flat list
 * of nodes at fixed pixel places, with name and description filled in as the scene is built. The
 * screen takes its cards as children, after the dimmed ground and the strip, so that these stay
 * behind them.
 */
import type { Child } from "#scene";
import type { Place } from "../../src/engine/scene/SceneFile.ts";
import { middle } from "./arrange.tsx";
import { Dim, Skin, Sound } from "./parts.tsx";

/**
 * Only the card's background picture takes its size from here. The other numbers in `relicCard`
 * are fitted to it by hand and must change along with it: the selection rim stands 8 pixels out on
 * each side, so 224 + 16 = 240 wide and 330 + 16 = 346 high.
 */
export const RELIC = { width: 224, height: 330 } as const;

/** One relic to choose: a card in the colour of its quality. */
export const relicCard = ({ name, description }: { name: string; description: string }) => [
  <image var="img_bg" skin="res/rezirevaro/legacy/blue.png" {...RELIC} />,
  <Skin of="glow" x={37} y={22} width={150} height={150} blendMode="add" alpha={0.5} />,
  <image var="img_skill" skin="dynamic/datas/icon/skill/strike_star.png" x={64} y={50} width={96} height={96} />,
  <image var="img_icon" skin="res/rezirevaro/legacy/attack.png" x={14} y={14} width={44} height={44} />,
  <image var="img_vocation" x={170} y={14} width={40} height={40} visible={false} />,
  <Skin of="strip" x={6} y={164} width={212} height={40} />,
  <label var="lab_name" look="over" fontSize={22} bold x={6} y={169} width={212} align="center" text={name} />,
  <html var="rich_desc" fontSize={20} color="#d2d2d2" leading={7} x={16} y={214} width={192} height={104}>
    {description}
  </html>,
  <Skin of="cardOn" var="img_select" name="img_select" x={-8} y={-8} width={240} height={346} visible={false} />,
];

/** The frame of a choice among cards: what to do, the time left and the way to the relics already held. */
export const CardChoice = ({ hint, children }: { hint: string; children?: Child }) => (
  <>
    <Dim alpha={0.75} />
    <Skin of="strip" name="bg" left={0} right={0} centerY={10} height={400} />
    <label look="title" centerX={0} centerY={-236} text={hint} />
    <label var="lab_countdown" look="number" fontSize={34} centerX={0} centerY={-286} width={120} align="center">
      26s
    </label>
    {children}
    <HeldRelics right={40} bottom={40} />
    <Sound open="open2" close="close" />
  </>
);

/**
 * `place` is spread last, so the caller's position wins over the defaults before it.
 */
const HeldRelics = (place: Place) => (
  <button var="btn_buff" skin="res/kit/disc.png" width={104} height={104} {...middle} {...place}>
    <label look="over" fontSize={20} bold width={104} y={26} align="center" text="查看" />
    <label look="over" fontSize={20} bold width={104} y={52} align="center" text="增益" />
    <Sound click="click" />
  </button>
);
