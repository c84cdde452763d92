/*
 * Lists, for each kind of command, the fields that make up its form. A field's `fill` puts a
 * command, or the beginnings of a new one, into the controls, and its `read` turns the controls
 * back into properties. `CommandForms` merges what the fields of one kind read, so a property that
 * is left out stays absent, and a `read` that throws cancels the whole command. Plain values come
 * from the makers in `fields.ts`; the fields written out here depend on several controls, on other
 * fields or on the sound table.
 */
import { DB } from "../../../config/DB.ts";
import type { StoryCommand, StoryCommandKind } from "../../../story/timeline/commands.ts";
import { StoryCMDTypeEnum } from "../../../story/timeline/commands.ts";
import { pointsOf } from "../../../story/timeline/StoryCMDEffMoveInfo.ts";
import { Facing } from "../../../world/Consts.ts";
import { offer } from "../combo.ts";
import { PopNotice } from "../PopNotice.ts";
import type { Field } from "./fields.ts";
import { choice, noYes, number, point, text, yesNo } from "./fields.ts";

/**
 * Limits pull a number to the nearest end, both when shown and when read: 1.5 becomes 1 and -2
 * becomes 0.
 */
const share = { low: 0, high: 1 };
const notNegative = { low: 0 };
const { Left, Right } = Facing;

/**
 * Serves as the beginning of a new command and as the substitute in `chatTime`: -5 or a text that
 * is no number gives 2000, while an empty field reads as 0 and stays 0.
 */
const CHAT_MS = 2000;
/** Screens that a story can open, by their numbers. */
const openUIEnum = [41];
/**
 * Captions for `openUIEnum`, matched by place: choosing the first one stores 41. Both lists need
 * the same order and length, because only the chosen index is read.
 */
export const openUINotice = ["打开起名界面"];

/** A field that makes something else of what it reads. */
const reading = ({ fill, read }: Field, change: (values: Partial<StoryCommand>) => Partial<StoryCommand>): Field => ({
  fill,
  // The change touches only what goes into the command. `fill` shows the stored value as it is,
  // and an error thrown by `change` reaches the caller of `read`.
  read: (view) => change(read(view)),
});

/**
 * A command whose `Facing` is neither of the two is shown with the second choice, `Right`.
 */
const side = choice("Facing", "comboBox_actorDir", [Left, Right], 1);

/** A new command looks the same way as the one before. */
const facing: Field = {
  read: side.read,
  // For a new command the control is left alone if it already has a choice, which is how the last
  // direction carries over. Without a choice `side.fill` picks the first, `Left`.
  fill(view, command) {
    if (command || view.comboBox_actorDir.selectedIndex < 0) side.fill(view, command);
  },
};

/** Somebody speaks for two seconds unless a sound time is given. */
const chatTime = reading(number("ChatDuraTime", "textInput_popoChatterDura", CHAT_MS), ({ ChatDuraTime }) => ({
  ChatDuraTime: (ChatDuraTime ?? -1) < 0 ? CHAT_MS : ChatDuraTime,
}));

/**
 * Properties are shared between kinds and mean something else in each: `NumParam` is a coordinate
 * of the control point here, but the number of a sound in `sound`.
 */
const curveOnly: Field[] = [
  noYes("BoolParam3", "comboBox_move_isRotationByBezier"),
  point("StartX", "StartY", "textInput_move_bezierStartPos"),
  point("NumParam", "NumParam2", "textInput_move_bezierControlPos"),
  number("Duration", "textInput_move_bezierDura", ""),
];

/** Ground moves have none of these. */
const curve: Field = {
  // A command without `BoolParam2` is passed on as if it were new, so whatever it stores under
  // these shared names doesn't show up as parts of a curve.
  fill: (view, command) => {
    for (const { fill } of curveOnly) fill(view, command?.BoolParam2 ? command : undefined);
  },
  // Index 1 is the same choice that `BoolParam2` reads as true, so both agree. Otherwise the
  // properties are left out entirely instead of being set to null.
  read: (view) =>
    view.comboBox_move_isUseBezier.selectedIndex === 1
      ? Object.assign({}, ...curveOnly.map(({ read }) => read(view)))
      : {},
};

/** The way of an effect: "x,y:x,y" and so on. */
const way: Field = {
  fill(view, command) {
    const points = command ? pointsOf(command) : [];
    view.textInput_showEff_movePoints.text = points.map(({ x, y }) => `${x},${y}`).join(":");
  },
  // The first two points become start and target, the rest stays text: "1,2:3,4:5,6" gives
  // `StartX` 1, `StartY` 2, `TargetX` 3, `TargetY` 4 and `StrParam` "5,6".
  read(view) {
    const [start, target, ...others] = view.textInput_showEff_movePoints.text.split(":");
    // Catches an empty field, a single point and a trailing colon as in "1,2:". The notice has to
    // come before the throw, because `getEditIUData` swallows the error without a word.
    if (!target) {
      PopNotice("路径点少于二，动不起来");
      throw new Error("too few points");
    }
    const [[StartX, StartY], [TargetX, TargetY]] = [start, target].map((at) => at.split(",").map(Number));
    return { StartX, StartY, TargetX, TargetY, StrParam: others.join(":") };
  },
};

/**
 * Accepts # with 3, 4, 6 or 8 hex digits: "#fff" passes, "fff" and "#ff" don't. A refused colour
 * throws, so no command is made from the form.
 */
const color = reading(text("Color", "textInput_flushScene_color", "#000000"), ({ Color = "" }) => {
  if (/^#([\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i.test(Color)) return { Color };
  PopNotice(`颜色无效：${Color}`);
  throw new Error("no colour");
});

/** All sounds of the game. A row may have several files, of which the first is named. */
const sound: Field = {
  fill({ comboBox_playSoundAllSoundCid: combo, textInput_playSoundTimes }, command) {
    const ids = [...DB.SoundJson.keys()].map(Number);
    const entries = ids.map((id) => `${id}-${DB.SoundJson.get(id)?.url[0] ?? ""}`);
    // A new command, or one whose sound isn't in the table, falls back to the first entry.
    offer(combo, entries, Math.max(0, ids.indexOf(command?.NumParam ?? -1)));
    // For display only: `read` ignores this field, and the count comes from the sound's own row,
    // or is 1 if there is none.
    textInput_playSoundTimes.text = (command && DB.SoundJson.get(command.NumParam ?? -1)?.loop) ?? 1;
  },
  // Relies on labels that begin with the id, since parsing stops at the dash: "12-a.mp3" gives 12.
  read: ({ comboBox_playSoundAllSoundCid: { selectedLabel } }) => ({ NumParam: Number.parseInt(selectedLabel, 10) }),
};

/** What can be said about each kind of command. The animation of an `Action` depends on its actor, see `CommandForms`. */
export const forms: Record<number, readonly Field[]> = {
  [StoryCMDTypeEnum.TurnAround]: [facing],
  [StoryCMDTypeEnum.Action]: [noYes("BoolParam", "comboBox_actionLoop")],
  [StoryCMDTypeEnum.PopoChatter]: [
    text("ChatContent", "textInput_popoChatter", "说点啥..."),
    chatTime,
    choice("ChatContentBg", "comboBox_popoChatterBg", ["up_bule", "up_red"]),
    number("CommonOffX", "textInput_popoChatterOffX", 0),
    number("CommonOffY", "textInput_popoChatterOffY", 0),
    text("EffectUrl", "textInput_popoExpUrl"),
  ],
  [StoryCMDTypeEnum.ShowUI]: [choice("ShowUI", "comboBox_showUI_uiEnum", openUIEnum)],
  [StoryCMDTypeEnum.Move]: [
    point("TargetX", "TargetY", "textInput_move_actorMoveTarget"),
    noYes("BoolParam", "comboBox_move_isTras"),
    noYes("BoolParam2", "comboBox_move_isUseBezier"),
    curve,
    point("NumParam3", "NumParam4", "textInput_move_actorMoveFrameStartPos"),
  ],
  [StoryCMDTypeEnum.ShowEff]: [
    way,
    text("EffectUrl", "textInput_showEff_effUrl"),
    number("Duration", "textInput_showEff_duration", 2000),
    number("Count", "textInput_showEff_playTimes", "", { missing: 0 }),
    number("Scale", "textInput_showEff_scale", 1, { missing: 1, zero: 1 }),
    number("Alpha", "textInput_showEff_alpha", 1, { missing: 1 }),
    number("NumParam", "textInput_showEff_scalePeriod", ""),
    number("NumParam2", "textInput_showEff_scaleTimes", ""),
    yesNo("AutoDestroy", "comboBox_showEff_destroy"),
    choice("Facing", "comboBox_showEff_dir", [Left, Right], 1),
  ],
  [StoryCMDTypeEnum.ShakeScreen]: [
    number("ShakeOffX", "textInput_shakeScreen_offX", 0),
    number("ShakeOffY", "textInput_shakeScreen_offY", 5),
    number("ShakeShaky", "textInput_shakeScreen_shaky", 2),
    number("ShakeFadeSpeed", "textInput_shakeScreen_fadeSpeed", 2),
    number("ShakeFrequency", "textInput_shakeScreen_frequency", 20),
  ],
  [StoryCMDTypeEnum.CameraMove]: [
    point("TargetX", "TargetY", "textInput_camera_moveTargetPos"),
    number("CameraSpeed", "textInput_camera_moveSpeed", 1, notNegative),
    number("CameraScale", "textInput_camera_cameraScale", 1, { low: 0.1, high: 10, zero: 1 }),
  ],
  [StoryCMDTypeEnum.ActorGoDie]: [
    number("Duration", "textInput_actorGoDie_fadeTime", 0, { missing: 0 }),
    yesNo("AutoDestroy", "comboBox_actorGoDie_showDesEff"),
  ],
  [StoryCMDTypeEnum.Empty]: [],
  [StoryCMDTypeEnum.Visible]: [
    number("Alpha", "textInput_visible_alpha", 1, share),
    number("Duration", "textInput_visible_visDura", 0, notNegative),
  ],
  [StoryCMDTypeEnum.FlushScene]: [
    color,
    number("Alpha", "textInput_flushScene_startAlpha", 1, share),
    number("Alpha2", "textInput_flushScene_endAlpha", 0.5, share),
    number("Duration", "textInput_flushScene_changeDura", 200, notNegative),
    number("Duration2", "textInput_flushScene_lastDura", 300, notNegative),
  ],
  [StoryCMDTypeEnum.HpBarNameVis]: [
    yesNo("BoolParam", "comboBox_hpBarNameVis_hideHpBar"),
    yesNo("BoolParam2", "comboBox_hpBarNameVis_hideName"),
    yesNo("BoolParam3", "comboBox_hpBarNameVis_hideParticle"),
  ],
  [StoryCMDTypeEnum.PlaySound]: [sound],
} satisfies Record<StoryCommandKind, readonly Field[]>;
