/*
 * Builds the stage of the story editor: the map at the upper left, lists and buttons above it, the
 * timeline below and a column for commands at the right. The forms come from FORMS, one box for
 * one command, all in the same place with the first one visible. A menu of command buttons, made
 * from cmdTypeName, comes after the forms and covers the same area, so it has to be hidden before
 * a form can be used. A menu button's var is its index in cmdTypeName, so reordering that table
 * changes which button is which.
 */
import { scene } from "#scene";
import { cmdTypeName } from "../../../../src/tools/story/cmdTypeName.ts";
import { full, Grid, Row } from "../../../theme/arrange.tsx";
import { skin, skinPath } from "../../../theme/kit.ts";
import { Skin } from "../../../theme/parts.tsx";
import { FORMS } from "../../../theme/storyEditor.ts";

/**
 * The map stands at (8, 48), so it ends at 908 and 498, and the timeline starts 6 below. The
 * timeline ends at 8 + 878 = 886; its upright slider runs from 892 to 908, flush with the map's
 * right edge.
 */
const MAP = { width: 900, height: 450 };
/**
 * Starts 8 pixels right of the map's edge at 908. The y of its children counts from the top of
 * this column, not from the screen.
 */
const SIDE = { left: 916, width: 516 };
/**
 * Distance from one form line to the next. A field of one line is 14 less, 36 high, and a small
 * note fits in the space left.
 */
const ROW = 50;
/** Where fields begin, right of their captions. */
const FIELD = 190;
/**
 * Width of the timeline's title column and also the x where ruler and frames begin, leaving them
 * 878 - 190 = 688. EditTimeLineTitle has the same width in plain numbers, so keep the two equal.
 */
const TITLES = 190;
/**
 * Height of the ruler strip. Titles and frames both start below it and are 172 - 28 = 144 high,
 * which keeps a title level with its row of frames.
 */
const RULER = 28;
/** Beside it stands a slider. */
const LINE_WIDTH = MAP.width - 22;
/**
 * The id becomes the var of the combo, so code finds the list by it. The prompt is set as the
 * label, and the two entries in labels are samples.
 */
const LISTS = [
  { id: "comboBox_changeChapter", width: 212, prompt: "选择章节" },
  { id: "comboBox_changeStory", width: 212, prompt: "选择剧情" },
  { id: "comboBox_changeTrigger", width: 156, prompt: "选择触发器" },
];

/**
 * Shared by the small buttons of the editor. The height equals that of a one-line field (50 - 14),
 * so a button beside a field lines up with it.
 */
const small = { labelSize: 17, height: 36 } as const;

/** Buttons beside single fields. */
const BESIDE: Record<string, { id: string; caption: string }> = {
  textInput_popoExpUrl: { id: "btn_popoChatter_openFolder", caption: "..." },
  textInput_showEff_effUrl: { id: "btn_showEff_openFolder", caption: "..." },
  textInput_showEff_movePoints: { id: "btn_showEff_clearMovePoints", caption: "clear" },
};

/** Rows that stand above a field: a text of several lines takes as many as it needs. */
const rowsAbove = (fields: (typeof FORMS)[number]["fields"], place: number) =>
  fields.slice(0, place).reduce((rows, { lines = 1 }) => rows + lines, 0);

/**
 * The form's id serves as both var and name. cmd_action gets an extra line for its duration at y
 * 158, which is where the caption of a third one-line row would stand: 50 + 2 * 50 + 8. Its own
 * fields must therefore take no more than two lines.
 */
const forms = FORMS.map(({ id, title, fields, tip }, kind) => (
  <box var={id} name={id} width={SIDE.width} height={600} visible={kind === 0} mouseThrough>
    <label look="headingLight" x={16} y={10} text={title} />
    {fields.map(({ name, caption, prompt, choices, note, lines = 1 }, place) => {
      // The title takes the first 50 pixels. With fields of 1, 3 and 1 lines, the third has 4 rows
      // above it and starts at 50 + 4 * 50 = 250.
      const y = 50 + rowsAbove(fields, place) * ROW;
      // Undefined for a field that is not in the table; the width of the field and the last entry
      // of the array both depend on it.
      const beside = BESIDE[name];
      // With a button the field ends at 190 + 250 = 440, just before the button at 446. Without
      // one it ends at 500, in line with the right edge of the tip. Three lines give a height of 3
      // * 50 - 14 = 136.
      const box = { var: name, x: FIELD, y, width: beside ? 250 : 310, height: lines * ROW - 14 };
      // A field with choices becomes a combo, any other an input that takes several lines when
      // lines is above 1. The note at y + 35 sits right under a field of one line; under a taller
      // field it would fall inside the box. A missing note or button leaves an empty value in this
      // array.
      return [
        <label name={`${name}_caption`} look="light" fontSize={16} x={16} y={y + 8} text={caption} />,
        choices ? (
          <combo {...box} look="drop" labelSize={17} labels={choices} visibleNum={25} />
        ) : (
          <input {...box} look="field" fontSize={17} padding="6,10,4,10" prompt={prompt} multiline={lines > 1} />
        ),
        note && <label look="smallLight" fontSize={11} x={FIELD} y={y + 35} text={note} />,
        beside && <button var={beside.id} look="plain" {...small} label={beside.caption} x={446} y={y} width={62} />,
      ];
    })}
    {id === "cmd_action" && [
      <label look="light" fontSize={16} x={16} y={158} text="动作时长：" />,
      <label var="lab_actionDura" look="light" fontSize={16} x={FIELD} y={158} text="啥?" />,
    ]}
    {tip && <label look="smallLight" leading={6} x={16} y={64 + fields.length * ROW} width={484} wordWrap text={tip} />}
  </box>
));

/** Stages the story scenes: the map with its actors, their commands over time below, the chosen command on the right. */
export default scene(
  "Scene",
  full,
  <label bgColor="#0b1a22" {...full} />,
  <box x={8} y={48} {...MAP}>
    <panel var="panel_mapContainer" {...MAP} mouseEnabled />
  </box>,
  <Row x={8} y={6} gap={6}>
    {LISTS.map(({ id, width, prompt }) => (
      <combo
        var={id}
        label={prompt}
        look="drop"
        labelSize={14}
        labels="label1,label2"
        visibleNum={30}
        width={width}
        height={36}
      />
    ))}
    <button var="btn_importCFG" look="plain" labelSize={15} height={36} width={84} label="导入配置" />
    <button var="btn_exportCFG" look="plain" labelSize={15} height={36} width={84} label="导出配置" />
    <input var="textInput_mapW" look="field" fontSize={15} padding="6,4,4,8" prompt="场景宽" width={52} height={36} />
    <input var="textInput_mapH" look="field" fontSize={15} padding="6,4,4,8" prompt="场景高" width={52} height={36} />
  </Row>,
  <label var="lab_mapMousePoint" look="over" fontSize={16} x={16} y={54} text="场景坐标：" />,
  <panel var="panel_timeLineCon" x={8} y={504} width={LINE_WIDTH} height={172} mouseEnabled>
    <Skin of="insetDark" width={LINE_WIDTH} height={172} />
    <panel var="panel_timeLineFrameKey" x={TITLES} width={LINE_WIDTH - TITLES} height={RULER}>
      <image name="img_timeLineFrameKeyCon" />
    </panel>
    <panel var="panel_timeLineFrame" x={TITLES} y={RULER} width={LINE_WIDTH - TITLES} height={172 - RULER}>
      <image name="img_frameKeyContainer" />
    </panel>
    <panel var="panel_timeLineTitle" y={RULER} width={TITLES} height={172 - RULER}>
      <image name="img_frameObjContainer" />
    </panel>
    <panel x={TITLES} width={LINE_WIDTH - TITLES} height={172} mouseThrough>
      <box mouseThrough>
        <image var="img_frameLinePoint" mouseEnabled />
      </box>
    </panel>
  </panel>,
  <Row x={8} y={680} gap={24}>
    <button var="btn_timeLineInit" look="plain" {...small} width={90} label="重置" />
    <button var="btn_timeLinePlay" look="plain" {...small} width={90} label="播放" />
    <hslider var="hSlider_scaleFramePanelH" look="brass" min={0.5} max={10} value={1} width={400} />
  </Row>,
  <vslider
    var="vSlider_scaleFramePanelV"
    {...skin("slider")}
    barSkin={skinPath("barGold")}
    knobSkin={skinPath("knob")}
    min={0.5}
    max={10}
    value={1}
    x={892}
    y={510}
    width={16}
    height={160}
  />,
  <box left={SIDE.left} top={6} width={SIDE.width} height={708} mouseThrough>
    <Skin of="panelDark" width={SIDE.width} height={708} />
    <image var="img_comboBoxActorCon" x={16} y={12} width={484} height={40} mouseEnabled>
      <combo
        var="comboBox_worldActors"
        label="选择操作目标"
        look="drop"
        labelSize={17}
        labels="label1,label2"
        visibleNum={30}
        width={484}
        height={40}
      />
    </image>
    <box var="Container_cmdEdit" y={56} width={SIDE.width} height={600} mouseThrough>
      {forms}
    </box>
    <image var="img_btnContainer" {...skin("panelDark")} y={56} width={SIDE.width} height={600}>
      <Grid columns={2} gap={12} x={26} y={24}>
        {cmdTypeName.map((caption, kind) => (
          <button var={`cmd_${kind}`} look="plain" width={226} height={56} label={caption} />
        ))}
      </Grid>
    </image>
    <Row x={16} y={660} gap={8}>
      <button var="btn_backToMenu" look="plain" {...small} width={90} label="返回" />
      <button var="btn_saveCMD" look="plain" {...small} width={90} label="保存" />
      <button var="btn_locToEditActor" look="plain" {...small} width={170} label="跳转到编辑单位" />
      <button var="btn_prePlay" look="plain" {...small} width={90} label="预览" />
    </Row>
  </box>,
);
