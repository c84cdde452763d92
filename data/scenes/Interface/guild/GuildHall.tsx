/*
 * Lays out the guild hall: three donation panels side by side, a bottom strip with funds, records
 * and upgrade, and a hidden record window. The panels are built from two tables, KINDS across and
 * GAINS down, and the names of their labels and buttons are put together from the entries' keys.
 * The record window stands beside GuildScreen rather than in it, so it covers the whole view once
 * it is made visible.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { GuildScreen } from "../../../theme/guild.tsx";
import { Cell, Cost, Dim, IconButton, Nested, Ribbon, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The kind becomes part of the names, so "gold" yields lab_goldCon, lab_goldCap, lab_goldCount and
 * btn_goldDonate; renaming a kind renames them all. The gains follow the order of GAINS. An entry
 * without a cost gets no price line.
 */
const KINDS = [
  { kind: "free", caption: "免费贡献", button: "免费捐赠", icon: "gift_red", gains: ["+10", "+100"] },
  { kind: "gold", caption: "金币贡献", button: "捐赠", icon: "coins_gold", gains: ["+30", "+300"], cost: "gold" },
  {
    kind: "diamond",
    caption: "钻石贡献",
    button: "捐赠",
    icon: "diamond_blue",
    gains: ["+100", "+1000"],
    cost: "diamond",
  },
];

const GAINS = [
  { suffix: "Con", caption: "兄弟会贡献", note: "（可用于兄弟会商店购买物品）" },
  { suffix: "Cap", caption: "兄弟会资金", note: "（可用于升级兄弟会建筑）" },
];

/**
 * The panels stand at centerX -410, 0 and 410; at a width of 390 that leaves gaps of 20. The
 * factor index - 1 centres exactly three kinds, so a fourth would need another offset. The cost
 * key picks the picture and also the label: "gold" gives lab_spendGold, any other cost gives
 * lab_spendDiamond, so a third currency would share that name.
 */
export default scene(
  "View",
  full,
  <GuildScreen title="兄弟会大厅">
    <Skin of="strip" var="img_botomBg" left={0} right={0} bottom={0} height={108} alpha={0.7} />
    <Skin of="heading" centerX={0} top={84} width={320} height={44}>
      <label look="headingLight" x={90} y={8} text="大厅" />
      <label var="lab_hallLevel" look="number" x={160} y={8} text="LV12" />
    </Skin>
    {KINDS.map(({ kind, caption, button, icon, gains, cost }, index) => (
      <Skin of="panelDark" centerX={(index - 1) * 410} centerY={14} width={390} height={448} mouseEnabled>
        <label look="headingLight" y={24} width={390} align="center" text={caption} />
        <Skin of="glow" x={120} y={52} width={150} height={150} blendMode="add" alpha={0.35} />
        <image skin={`dynamic/datas/icon/item/${icon}.png`} x={145} y={74} width={100} height={100} />
        {GAINS.map((gain, line) => [
          <label look="light" x={36} y={200 + line * 56} text={gain.caption} />,
          <label look="smallLight" fontSize={16} x={28} y={226 + line * 56} text={gain.note} />,
          <label
            var={`lab_${kind}${gain.suffix}`}
            look="gain"
            bold
            x={220}
            y={200 + line * 56}
            width={134}
            align="right"
          >
            {gains[line]}
          </label>,
        ])}
        {cost && (
          <Cost
            light
            skin={`dynamic/datas/icon/item/${cost}.png`}
            countVar={cost === "gold" ? "lab_spendGold" : "lab_spendDiamond"}
            count={cost === "gold" ? "10万" : "50"}
            x={36}
            y={318}
          />
        )}
        <label var={`lab_${kind}Count`} look="smallLight" x={190} y={328} width={164} align="right">
          今日剩余次数：3
        </label>
        <TextButton var={`btn_${kind}Donate`} look="gold" x={95} y={366} width={200} click="tab" label={button} />
      </Skin>
    ))}
    <label var="lab_funds" look="light" centerX={410} bottom={42} width={340} text="公会资金 700，升级需要 1500" />
    <TextButton var="btn_recording" look="teal" centerX={-120} bottom={22} width={200} label="捐献记录" />
    <TextButton var="btn_upgrade" look="gold" centerX={120} bottom={22} width={200} click="equip" label="大厅升级" />
  </GuildScreen>,
  <box var="box_record" {...full} visible={false}>
    <image var="img_bg" {...full} mouseEnabled>
      <Dim mouseEnabled={false} />
    </image>
    <Skin of="panelDark" centerX={0} centerY={16} width={760} height={540} mouseEnabled>
      <Ribbon title="捐献记录" centerX={0} top={-26} />
      <IconButton var="btn_closeRecord" of="close" right={-14} top={-14} />
      <list var="list_record" x={30} y={56} width={700} height={456} repeatX={1} spaceY={6} scroll="y">
        <Cell>
          <Nested scene="GuildMemberDonateItem" in="Interface/guild" />
        </Cell>
      </list>
    </Skin>
  </box>,
);
