/*
 * Builds the pieces of a result screen: a dimmed ground with rays and a band, a chapter title, and
 * a caption over a list of rewards. ResultGround draws its children last, so they lie over the
 * band. ChapterTitle takes the clip's properties directly as its argument, and its own position
 * and scale win over them.
 */
import type { Child } from "#scene";
import type { Kinds } from "../../src/engine/scene/SceneFile.ts";
import { middle } from "./arrange.tsx";
import { color } from "./looks.ts";
import { Cell, Dim, Icon, Skin, Sound } from "./parts.tsx";

/** Behind the outcome of a level: the dimmed fight and a band for what follows. */
export const ResultGround = ({ children }: { children?: Child }) => (
  <>
    <Dim alpha={0.72} />
    <image skin="res/kit/rays.png" id="rays" centerX={0} centerY={-230} width={760} height={760} {...shine} />
    <Skin of="strip" id="band" left={0} right={0} centerY={64} height={330} />
    {children}
  </>
);

/**
 * Spread last on the rays, so a key here wins over the same one written there. ResultGround reads
 * it when called, which must be after this line has run.
 */
const shine = { ...middle, alpha: 0.6, blendMode: "add" } as const;

/** "第一章" and the level's name. */
export const ChapterTitle = (number: Kinds["FontClip"]) => (
  <box id="title" centerX={0} centerY={-160} width={520} height={84} {...middle} mouseThrough>
    <box var="box_chapterNum" width={520} height={38} mouseThrough>
      <label fontSize={24} bold color={color.mist} x={203} text="第" />
      <clip var="fontClip_chapterNum" {...number} x={260} y={14} {...middle} scaleX={0.9} scaleY={0.9} />
      <label fontSize={24} bold color={color.mist} x={293} text="章" />
    </box>
    <label var="lab_name" look="title" fontSize={34} y={38} width={520} align="center" text="1-1手动蝶阀" />
  </box>
);

/** What the heroes carry home. */
export const Loot = ({
  title,
  centerX,
  centerY,
  width,
}: {
  title: string;
  centerX: number;
  /**
   * Middle of the list, which is 100 high. The caption's middle lies 76 higher: 64 puts it at -12.
   */
  centerY: number;
  width: number;
}) => [
  <label look="headingLight" centerX={centerX} centerY={centerY - 76} width={width} align="center" text={title} />,
  <list
    var="list_reward"
    centerX={centerX}
    centerY={centerY}
    width={width}
    height={100}
    repeatY={1}
    spaceX={14}
    scroll="x"
  >
    <Cell>
      <Icon />
    </Cell>
    <Sound click="equip" />
  </list>,
];
