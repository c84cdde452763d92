import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { IconBig, IconButton, Skin, Sky } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <Sky sky={{ name: "bg" }} haze={{ name: "dian" }} dim={0.5} />,
  <label look="smallLight" left={60} top={96}>
    原画
  </label>,
  <Skin of="panelDark" name="info_bg" right={40} top={96} width={560} height={440}>
    <label look="headingLight" x={30} y={24}>
      规则说明：
    </label>
    {["风停之后，遗迹会露出一个时辰。", "两人同行，宝箱更多。", "每日可领两次奖励。", "离开后不能再次进入。"].map(
      (rule, index) => [
        <label look="light" x={30} y={66 + index * 34}>
          {`${index + 1}：`}
        </label>,
        <label look="light" x={66} y={66 + index * 34}>
          {rule}
        </label>,
      ],
    )}
    <label look="headingLight" x={30} y={220}>
      奖励预览
    </label>
    {times(4, (index) => (
      <IconBig x={30 + index * 126} y={260} />
    ))}
    <label look="light" x={30} y={392}>
      可获奖励次数：0/2
    </label>
    <button name="buy" look="plain" x={230} y={376} width={150} height={56}>
      200 购买
    </button>
    <button name="vip" look="plain" x={392} y={376} width={140} height={56}>
      VIP功能
    </button>
  </Skin>,
  <box var="box_bottom" right={40} bottom={30} width={760} height={70} mouseThrough>
    <button var="btn_rule" look="plain" y={4} width={160} height={60}>
      规则说明
    </button>
    <button var="btn_solo" look="teal" x={320} width={200}>
      单人进入
    </button>
    <button var="btn_team" look="gold" x={550} width={200}>
      队伍进入
    </button>
  </box>,
  <box var="box_top" left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" var="img_name" left={0} right={0}>
      <label look="title" left={104} top={16}>
        最多六个字啊
      </label>
    </Skin>
    <IconButton var="btn_back" of="back" left={12} top={4} click={2} />
    <IconButton var="btn_close" name="home" of="home" right={16} top={4} click="4" />
  </box>,
);
