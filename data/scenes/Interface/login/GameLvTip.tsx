import { scene } from "#scene";
import { Dim, Popup } from "../../../theme/parts.tsx";

const AGE = `1. 本游戏适合年满12周岁及以上的用户使用，建议未成年人在家长监护下使用。
2. 本游戏是一款横版动作角色扮演游戏，玩家带领飞船上的伙伴在浮空岛之间冒险、战斗和成长。画面明快，没有血腥与恐怖内容。
3. 根据国家有关规定，未实名认证的用户不能进入游戏。
4. 未满8周岁的用户不能付费；8周岁以上未满16周岁的用户，单次付费不超过50元，每月累计不超过200元；16周岁以上未满18周岁的用户，单次付费不超过100元，每月累计不超过400元。
5. 未成年用户仅可在周五、周六、周日和法定节假日每日20时至21时登录游戏。
6. 游戏中的器魂收集和飞船建造可以锻炼规划与思考的能力，伙伴间的配合有助于培养协作意识。`;

const REAL_NAME = `1. 请使用本人的真实姓名和身份证号码进行认证，认证信息仅用于防沉迷验证。
2. 未成年用户仅可在周五、周六、周日和法定节假日每日20时至21时登录游戏，其他时间不能登录。
3. 未满8周岁的用户不能付费。
4. 8周岁以上未满16周岁的用户，单次付费不超过50元，每月累计不超过200元。
5. 16周岁以上未满18周岁的用户，单次付费不超过100元，每月累计不超过400元。`;

const text = { fontSize: 21, color: "#3a2e22", leading: 12, wordWrap: true, width: 760 } as const;

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <Dim />,
  <box var="box_close" left={0} right={0} top={0} bottom={0} mouseEnabled />,
  <Popup size={[860, 540]}>
    <panel var="panel_gameLvTip" x={40} y={36} width={780} height={468} scroll="y">
      <box var="view_gameLvTip" width={780} height={640}>
        <label var="label_title" look="heading" width={760} align="center">
          游戏提示说明
        </label>
        <label var="lab_gameTip" {...text} y={52}>
          {AGE}
        </label>
      </box>
    </panel>
    <panel var="panel_realName" x={40} y={36} width={780} height={468} scroll="y" visible={false}>
      <box var="view_realName" width={780} height={520}>
        <label var="label_title1" look="heading" width={760} align="center">
          实名认证提示
        </label>
        <label var="lab_realName" {...text} y={52}>
          {REAL_NAME}
        </label>
      </box>
    </panel>
  </Popup>,
);
