import type { Child } from "#scene";
import { skin, skinPath } from "./kit.ts";
import { color } from "./looks.ts";
import { RoundMask, Skin, Sound } from "./parts.tsx";

/** Side of a hero's portrait in a fight. */
export const PORTRAIT = 100;
const FACE = 76;
/** The frame leaves the outermost pixels to what is measured around the face. */
const FRAME = 88;

const round = { width: PORTRAIT, height: PORTRAIT } as const;
const inside = (size: number) => ({ x: (PORTRAIT - size) / 2, y: (PORTRAIT - size) / 2, width: size, height: size });

/** A hero of the fight: the face, around it the sector that tells health or rage, the level, and the time to a switch. */
export const BattlePortrait = ({ level, children }: { level: string; children?: Child }) => (
  <box var="box_guide" {...round}>
    <box var="box_containter" {...round}>
      <sprite {...round}>
        <circle x={PORTRAIT / 2} y={PORTRAIT / 2} radius={PORTRAIT / 2} fillColor={color.night} />
      </sprite>
      <image var="img_hp" skin="res/rezirevaro/combat/hp_yellow.png" {...round}>
        <RoundMask var="sp_hpMask" size={PORTRAIT} />
      </image>
      <image var="img_energy" skin={skinPath("barBlue")} {...round} visible={false}>
        <sprite var="sp_energyBg" {...round} />
        <sprite var="sp_energyMask" {...round} />
      </image>
      <image var="img_icon" skin="dynamic/datas/icon/head/hero_1.png" {...inside(FACE)}>
        <RoundMask size={FACE} />
      </image>
      <Skin of="ring" var="hero" {...inside(FRAME)} />
      <Skin of="strip" x={4} y={74} width={92} height={26} />
      <label var="lab_level" look="over" x={4} y={76} width={92} align="center" text={level} />
    </box>
    <sprite var="sp_cdBg" {...inside(FACE)} visible={false} mouseEnabled={false} />
    <image var="img_clickCD" {...inside(FACE)} mouseEnabled={false} />
    {children}
    <Sound click="confirm" />
  </box>
);

/** A buff's picture on a plate that empties with its time. */
export const BuffSlot = ({ vars = false, size = 46, ...place }: { vars?: boolean; size?: number; x?: number }) => {
  const called = (name: string) => (vars ? { var: name, name } : { name });
  return [
    <image {...called("img_duration")} skin={skinPath("disc")} width={size} height={size} {...place}>
      <RoundMask {...called("sp_mask")} size={size} />
    </image>,
    <image
      {...called("img_buff")}
      skin="dynamic/datas/icon/buff/attack_up.png"
      x={(place.x ?? 0) + size * 0.13}
      y={size * 0.13}
      width={size * 0.74}
      height={size * 0.74}
    />,
  ];
};

/** What remains in a lying bar: code scales the fills from their left end. `folder` holds the coloured pictures. */
export const HealthBars = ({
  folder,
  fill,
  ...place
}: {
  folder: string;
  fill: string;
  x: number;
  y: number;
  width: number;
  height: number;
}) => [
  <image var="img_barBg" skin={`${folder}/orange.png`} {...place} />,
  <image var="bufferhpbar" skin={`${folder}/white.png`} {...place} />,
  <image var="hpbar" skin={`${folder}/${fill}.png`} {...place} />,
];

/** A line of news or time at the edge of the fight. */
export const HudLine = ({
  width,
  height = 38,
  children,
  ...place
}: {
  var?: string;
  width: number;
  height?: number;
  top?: number;
  bottom?: number;
  right?: number;
  centerX?: number;
  visible?: boolean;
  children?: Child;
}) => (
  <image {...skin("strip")} width={width} height={height} {...place}>
    {children}
  </image>
);
