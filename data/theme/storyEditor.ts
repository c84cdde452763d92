/**
 * Describes the forms of a story editor as plain data: one entry for each kind of command, with
 * its title, its fields and sometimes a tip. Nothing is drawn or checked here; FORMS is the only
 * export, and whatever builds the forms reads it. A field is a choice box if it has `choices` and
 * a text field otherwise, and its name agrees: `comboBox_` goes with choices, `textInput_` with a
 * prompt. Keep the two in step when adding a field. Choice lists used in several places are
 * constants, so that their order stays the same wherever they appear.
 */
interface Field {
  /**
   * Unique across all forms, not just within its own, so a new field needs a name that no other
   * form uses.
   */
  name: string;
  /**
   * Carries its own colon, in some entries the wide one and in others the narrow one; adding
   * another when drawing would double it.
   */
  caption: string;
  /** What stands in an empty text field. */
  prompt?: string;
  /** Choices, with commas between them. Without them it is a text field. */
  choices?: string;
  /**
   * A remark besides the prompt, mostly a unit or a default. The duration of a bubble has the
   * prompt "1000" and a note that it counts in milliseconds. Choice boxes can have one too, as the
   * bubble's background does.
   */
  note?: string;
  /**
   * Set just for the text of a bubble, to 2. Other fields leave it undefined, so a reader has to
   * bring its own default.
   */
  lines?: number;
}

/**
 * One form of the editor. A form without anything to set is valid: `cmd_empty` has an empty
 * `fields` and only a tip, so code that walks the fields must cope with none.
 */
interface Form {
  /**
   * Starts with `cmd_` and is unique within FORMS.
   */
  id: string;
  title: string;
  /**
   * An empty list is allowed, but the key itself is required.
   */
  fields: Field[];
  /**
   * Line breaks are written by hand as \n, even in the middle of a sentence, as in the tip of
   * `cmd_visible`. A longer text needs its own breaks.
   */
  tip?: string;
}

/**
 * Only a hint in an empty field: it asks for two numbers with a comma between, such as 120,80, but
 * nothing here enforces that.
 */
const POINT = "请输入坐标，格式：x,y";
/**
 * "No" comes first, at position 0. The order matters to whatever reads or presets a choice by
 * position.
 */
const NO_YES = "否,是";
/**
 * The same two words the other way round: position 0 is "yes" here and "no" in NO_YES. Swapping
 * one constant for the other in a field turns its meaning around for code that goes by position.
 */
const YES_NO = "是,否";
/**
 * Two dummy entries for lists whose real choices are not written here: actions, screens and
 * sounds. They can't simply be dropped, since a field without choices counts as a text field.
 */
const FILLED_LATER = "label1,label2";

/** What can be set for each kind of command, in the order of the kinds. */
export const FORMS: Form[] = [
  {
    id: "cmd_turnAround",
    title: "方向设置",
    fields: [{ name: "comboBox_actorDir", caption: "面向方向:", choices: "左,右" }],
  },
  {
    id: "cmd_action",
    title: "动作设置",
    fields: [
      { name: "comboBox_actionList", caption: "动作：", choices: FILLED_LATER },
      { name: "comboBox_actionLoop", caption: "是否循环:", choices: NO_YES },
    ],
  },
  {
    id: "cmd_popChatter",
    title: "气泡对话设置",
    fields: [
      { name: "textInput_popoChatter", caption: "对话内容：", prompt: "点击输入", lines: 2 },
      { name: "textInput_popoExpUrl", caption: "表情资源名：", prompt: "点击输入", note: "（spine文件名，带.sk后缀）" },
      { name: "textInput_popoChatterDura", caption: "显示时长：", prompt: "1000", note: "（单位毫秒）" },
      {
        name: "textInput_popoChatterOffX",
        caption: "横向补偿值：",
        prompt: "点击输入",
        note: "（向左偏移填负值，向右偏移填正值，默认为0）",
      },
      {
        name: "textInput_popoChatterOffY",
        caption: "纵向补偿值：",
        prompt: "点击输入",
        note: "（向上偏移填负值，向下偏移填正值，默认为0）",
      },
      { name: "comboBox_popoChatterBg", caption: "气泡背景：", choices: "up_bule,up_red", note: "（默认为蓝色）" },
    ],
  },
  {
    id: "cmd_showUI",
    title: "弹出UI设置",
    fields: [{ name: "comboBox_showUI_uiEnum", caption: "打开UI界面：", choices: FILLED_LATER }],
  },
  {
    id: "cmd_move",
    title: "移动设置",
    fields: [
      { name: "textInput_move_actorMoveTarget", caption: "目标点:", prompt: POINT },
      { name: "comboBox_move_isTras", caption: "是否瞬移:", choices: NO_YES },
      { name: "comboBox_move_isUseBezier", caption: "是否使用跳跃曲线:", choices: NO_YES },
      {
        name: "textInput_move_actorMoveFrameStartPos",
        caption: "移动起始点:",
        prompt: POINT,
        note: "计算显示帧数使用，不参与位移计算",
      },
      { name: "textInput_move_bezierStartPos", caption: "曲线起始点:", prompt: POINT },
      { name: "textInput_move_bezierControlPos", caption: "曲线最高点:", prompt: POINT },
      { name: "textInput_move_bezierDura", caption: "曲线运动时长:", prompt: "持续时长，单位：毫秒" },
      { name: "comboBox_move_isRotationByBezier", caption: "是否随轨迹旋转:", choices: NO_YES },
    ],
  },
  {
    id: "cmd_showEff",
    title: "特效展示设置",
    fields: [
      { name: "textInput_showEff_effUrl", caption: "特效路径：", prompt: "请输入特效路径" },
      { name: "textInput_showEff_duration", caption: "位移时间：", prompt: "位移时间（毫秒）" },
      { name: "comboBox_showEff_destroy", caption: "完成后是否销毁：", choices: YES_NO },
      { name: "comboBox_showEff_dir", caption: "特效方向：", choices: "左,右" },
      {
        name: "textInput_showEff_playTimes",
        caption: "播放次数：",
        prompt: "默认为0",
        note: "0为循环播放，默认为0，播放完成会自动销毁",
      },
      { name: "textInput_showEff_scale", caption: "特效缩放：", prompt: "默认为1" },
      { name: "textInput_showEff_alpha", caption: "特效透明度：", prompt: "默认为1" },
      { name: "textInput_showEff_scaleTimes", caption: "特效缩放次数：", prompt: "默认为0" },
      { name: "textInput_showEff_scalePeriod", caption: "特效缩放周期：", prompt: "默认为0" },
      { name: "textInput_showEff_movePoints", caption: "移动路径：", prompt: "多个路径点" },
    ],
  },
  {
    id: "cmd_shakeScreen",
    title: "震屏设置",
    fields: [
      { name: "textInput_shakeScreen_offX", caption: "x轴最大偏移：", prompt: "请输入偏移值（像素）" },
      { name: "textInput_shakeScreen_offY", caption: "y轴最大偏移：", prompt: "请输入偏移值（像素）" },
      { name: "textInput_shakeScreen_shaky", caption: "震动偏移：", prompt: "点击输入震动偏移值" },
      { name: "textInput_shakeScreen_fadeSpeed", caption: "衰减速度：", prompt: "点击输入衰减速度" },
      { name: "textInput_shakeScreen_frequency", caption: "震动频率：", prompt: "点击输入震动频率" },
    ],
  },
  {
    id: "cmd_cameraMove",
    title: "镜头移动缩放设置",
    fields: [
      { name: "textInput_camera_moveTargetPos", caption: "镜头移动目标点：", prompt: POINT },
      { name: "textInput_camera_moveSpeed", caption: "镜头移动跟随速度：", prompt: "请输入跟随速度（每帧像素）" },
      { name: "textInput_camera_cameraScale", caption: "镜头缩放比例：", prompt: "请输入缩放值（原始比例为1）" },
    ],
    tip: "Tip:\n 1.如镜头移动目标点为空，则会以第一个玩家角色坐标点为目标点\n 2.缩放会和移动同时进行",
  },
  {
    id: "cmd_actorGoDie",
    title: "消失移除",
    fields: [
      { name: "textInput_actorGoDie_fadeTime", caption: "渐隐时间：", prompt: "单位：毫秒" },
      { name: "comboBox_actorGoDie_showDesEff", caption: "完成播放死亡特效：", choices: YES_NO },
    ],
    tip: "Tip:\n 1.时间为0直接移除，默认值为0",
  },
  { id: "cmd_empty", title: "空帧", fields: [], tip: "Tip:\n 我啥也不做，就来占个位置" },
  {
    id: "cmd_visible",
    title: "显隐设置",
    fields: [
      { name: "textInput_visible_visDura", caption: "淡入淡出时间：", prompt: "单位：毫秒" },
      { name: "textInput_visible_alpha", caption: "透明度：", prompt: "输入0-1之间的数" },
    ],
    tip: "Tip:\n 透明度：输入0-1之间的数，值越小越透明，\n 0为完全透明，1为不透明，默认为1.\n\n 淡入淡出时间：当前透明度调整到目标透明\n 度的淡出或淡入时间，填0时\n 直接调整到目标值，默认为0",
  },
  {
    id: "cmd_flushScene",
    title: "闪屏",
    fields: [
      { name: "textInput_flushScene_startAlpha", caption: "初始透明度：", prompt: "输入0-1之间的数" },
      { name: "textInput_flushScene_color", caption: "颜色：", prompt: "点击输入" },
      { name: "textInput_flushScene_changeDura", caption: "渐变时间：", prompt: "单位：毫秒" },
      { name: "textInput_flushScene_endAlpha", caption: "目标透明度：", prompt: "输入0-1之间的数" },
      { name: "textInput_flushScene_lastDura", caption: "渐变完成后持续时间：", prompt: "单位：毫秒" },
    ],
  },
  {
    id: "cmd_hpBarNameVis",
    title: "名字血条显隐",
    fields: [
      { name: "comboBox_hpBarNameVis_hideHpBar", caption: "是否隐藏血条：", choices: YES_NO },
      { name: "comboBox_hpBarNameVis_hideName", caption: "是否隐藏名称：", choices: YES_NO },
      { name: "comboBox_hpBarNameVis_hideParticle", caption: "是否隐藏粒子效果：", choices: YES_NO },
    ],
    tip: "Tip:\n 设置隐藏，别忘恢复",
  },
  {
    id: "cmd_playSound",
    title: "播放音效",
    fields: [
      { name: "comboBox_playSoundAllSoundCid", caption: "所有音效id：", choices: FILLED_LATER },
      { name: "textInput_playSoundTimes", caption: "循环次数：", prompt: "默认为播放1次" },
    ],
  },
];
