/*
 * Shows a popup over a dimmed screen with two scrolling notices on the same spot, one with the age
 * advice and one with the real-name rules. Both texts are put together when the module loads, from
 * shared limits and one numbering helper. Only the age panel starts visible, so showing the other
 * means hiding the first.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Dim, Popup } from "../../../theme/parts.tsx";

/**
 * Spread into both notices, so an edit here changes both.
 */
const LIMITS = [
  "未满8周岁的用户不能付费；8周岁以上未满16周岁的用户，单次付费不超过50元，每月累计不超过200元；16周岁以上的未成年用户，单次付费不超过100元，每月累计不超过400元。",
  "每日22:00至次日8:00不为未成年用户提供游戏服务；法定节假日每日不超过3小时，其他日期每日不超过1.5小时。",
];

/**
 * Numbers follow the position in the finished list, so lines must not bring their own: in AGE the
 * two limits become 2 and 3, in REAL_NAME they become 3 and 4.
 */
const numbered = (lines: string[]) => lines.map((line, i) => `${i + 1}. ${line}`).join("\n");

const AGE = numbered([
  "本游戏适合年满12周岁及以上的用户使用，建议未成年人在家长监护下使用。",
  ...LIMITS,
  "本游戏是一款横版动作角色扮演游戏，玩家带领飞船上的伙伴在浮空岛之间冒险、战斗和成长。画面明快，没有血腥与恐怖内容。集齐器魂、建造飞船可以锻炼规划与思考的能力，伙伴间的配合有助于培养协作意识。",
]);

const REAL_NAME = numbered([
  "未成年人请在监护人陪同下，填写本人真实的姓名和身份证号码。",
  "根据国家有关规定，对未成年用户作如下限制：",
  ...LIMITS,
]);

const text = { fontSize: 21, color: color.ink, leading: 12, wordWrap: true, width: 760 } as const;

export default scene(
  "View",
  full,
  <Dim />,
  <box var="box_close" {...full} mouseEnabled />,
  <label look="over" centerX={0} bottom={72} text="点击空白处继续" />,
  <Popup size={[860, 512]} centerY={14}>
    <panel var="panel_gameLvTip" x={40} y={36} width={780} height={418} scroll="y">
      <box var="view_gameLvTip" width={780} height={418}>
        <label var="label_title" look="heading" width={760} align="center" text="游戏提示说明" />
        <label var="lab_gameTip" {...text} y={52} text={AGE} />
      </box>
    </panel>
    <panel var="panel_realName" x={40} y={36} width={780} height={418} scroll="y" visible={false}>
      <box var="view_realName" width={780} height={418}>
        <label var="label_title1" look="heading" width={760} align="center" text="实名认证提示" />
        <label var="lab_realName" {...text} y={52} text={REAL_NAME} />
      </box>
    </panel>
  </Popup>,
);
