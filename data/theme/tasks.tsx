import type { Child } from "#scene";
import { full } from "./arrange.tsx";
import { color } from "./looks.ts";
import { Cell, Icon, Nested, RedDot, Skin, Sound } from "./parts.tsx";

/** Root of the screens that open inside the adventure log: they fill the room that it leaves them. */
export const page = { ...full, mouseThrough: true } as const;

const HEIGHT = 116;

interface TaskRowProps {
  width: number;
  text?: string;
  /** What the task is worth, and the caption of the amount. */
  value?: string;
  rewards?: Child;
  /** Buttons in place of the one whose caption code writes. */
  buttons?: Child;
}

/** A task: what it asks, how far it has come, what it gives and what to do next. */
export const TaskRow = ({
  width,
  text = "击败云海中的灯灵十次",
  value,
  rewards,
  buttons = <FinishButton />,
}: TaskRowProps) => {
  const left = value ? 116 : 28;
  return (
    <Skin of="card" var="bg_upcoming" width={width} height={HEIGHT}>
      {value && [
        <label var="lab_valueDes" look="number" fontSize={28} x={14} y={24} width={92} align="center" text="+10" />,
        <label look="smallLight" x={14} y={64} width={92} align="center" text={value} />,
      ]}
      <label
        var="lab_taskContent"
        look="light"
        fontSize={22}
        x={left}
        y={18}
        width={width - 450 - left}
        overflow="shrink"
      >
        {text}
      </label>
      <label look="smallLight" x={left} y={50} text="完成度" />
      <html var="lab_complete" fontSize={18} color={color.ivory} x={left + 62} y={49} width={160} innerHTML="[3/10]" />
      <progress
        var="pregressBar_taskPro"
        look="green"
        value={0.3}
        x={left}
        y={78}
        width={Math.min(width - 480 - left, 420)}
      />
      <box right={190} y={18} width={250} height={80} mouseThrough>
        {rewards}
      </box>
      {buttons}
    </Skin>
  );
};

/** Claims the reward or leads to the task; code writes which. */
export const FinishButton = ({
  width = 150,
  caption = "领取",
  ...place
}: {
  width?: number;
  caption?: string;
  right?: number;
  y?: number;
  centerX?: number;
}) => (
  <button var="button_finish" look="gold" right={20} y={26} width={width} {...place}>
    <label var="lab_btnText" look="onGold" fontSize={24} y={14} width={width} align="center" text={caption} />
    <Sound click="tab" />
    <RedDot name="sp_redPoint" />
  </button>
);

/** Small icons of the rewards, `names` from left to right. */
export const Rewards = ({ names, byName = false }: { names: string[]; byName?: boolean }) =>
  names.map((name, index) => (
    <Icon {...(byName ? { name } : { var: name, name })} scale={0.8} x={index * 84 + (3 - names.length) * 84} y={1} />
  ));

/** Rows keep their width in the middle of wider screens. */
export const ROWS = 1194;

/** The sheet of a page with the tasks in rows. */
export const TaskList = ({
  cell,
  left = 0,
  top = 0,
  bottom = 0,
  title,
  allDone = "这里的事都办完了，去更远的岛上看看吧。",
}: {
  cell: string;
  left?: number;
  top?: number;
  bottom?: number;
  title?: string;
  allDone?: string;
}) => (
  <>
    <Skin of="panelDark" var="bg_list" left={left} right={0} top={top} bottom={bottom} alpha={0.85} />
    {title && <label look="headingLight" left={left + 30} top={top + 18} text={title} />}
    <label
      var="lab_allDone"
      look="light"
      fontSize={24}
      centerX={left / 2}
      top={top + 90}
      visible={false}
      text={allDone}
    />
    <list
      var="list_task"
      centerX={left / 2}
      width={ROWS - left}
      top={top + (title ? 56 : 18)}
      bottom={bottom + 18}
      repeatX={1}
      spaceY={10}
      scroll="y"
    >
      <Cell>
        <Nested scene={cell} in="Interface/guide" />
      </Cell>
    </list>
  </>
);

const BADGES = ["blue", "purple", "yellow", "orenge", "red", "colorful"];

/** The medal of the level that the player has reached; code shows one of the six. */
export const LevelBadges = ({ x, y, named = false }: { x: number; y: number; named?: boolean }) =>
  BADGES.map((badge, index) => (
    <box
      var={`box_pointReward${index + 1}`}
      {...(named && { name: badge })}
      x={x}
      y={y}
      width={110}
      height={110}
      visible={index === 0}
      mouseThrough
    >
      <image
        var={`icon_left${index === 0 ? "" : index + 1}`}
        skin={`dynamic/datas/icon/bg/item_quality${index + 2}.png`}
        width={110}
        height={110}
      />
      {index < 5 ? (
        <label look="title" fontSize={56} width={110} y={18} align="center" text={String(index + 1)} />
      ) : (
        ["lab_maxLv1", "lab_maxLv2"].map((name, layer) => (
          <label
            var={name}
            look="title"
            fontSize={56}
            color={layer === 0 ? color.night : color.ivory}
            width={110}
            y={20 - layer * 2}
            align="center"
          >
            6
          </label>
        ))
      )}
    </box>
  ));

/** Ten lamps, of which the lit ones lie over the others: code sets how far they reach. */
export const Lamps = ({ width, gap, ...place }: { width: number; gap: number; x: number; y: number }) =>
  ["list_grey", "list_light"].map((name, layer) => (
    <list
      var={name}
      {...place}
      width={layer === 0 ? 10 * width + 9 * gap : 4 * (width + gap)}
      height={20}
      repeatX={10}
      repeatY={1}
      spaceX={gap}
    >
      <Cell>
        <Skin of={layer === 0 ? "bar" : "barGold"} width={width} />
      </Cell>
    </list>
  ));
