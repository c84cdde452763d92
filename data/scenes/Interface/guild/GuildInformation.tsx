/*
 * Lays out the main guild screen: guild facts and notice, the member list, a second page with
 * member details, tabs on the right and actions along the bottom. Three further windows, for one
 * member's actions, for changing a rank and for applicants, lie outside GuildScreen and start
 * hidden. Tables at the top supply the repeated labels and buttons, and each table head shares its
 * columns with the row scene nested in the list below it.
 */
import type { Child } from "#scene";
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { APPLICANTS, GuildEmblem, GuildScreen, MEMBER_INFOS, MEMBERS, TableHead } from "../../../theme/guild.tsx";
import { color, looks } from "../../../theme/looks.ts";
import { Cell, Dim, IconBig, IconButton, Nested, Ribbon, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * Caption, label name and sample text. The rows are 32 apart, from y 156 to 252 for four entries;
 * a fifth would land at 284 and run into the notice heading at 296.
 */
const FACTS = [
  ["公会等级：", "lab_guildLevel", "12"],
  ["会长：", "lab_ownerName", "云上小旅人"],
  ["成员：", "lab_memberCount", "32/50"],
  ["资金：", "lab_guildCapital", "880000"],
];

/** Nobody counts these yet. */
const LATER = ["lab_guildRanking", "lab_expBonus", "lab_leagueRating"];

/**
 * The first tab starts lit, with its bright picture shown and dark ink for its text. Only the
 * first two tabs start visible; the others keep their places at y 148 and 222, so showing them
 * moves nothing.
 */
const PAGES = [
  ["btn_guildInfo", "公会信息"],
  ["btn_memberInfo", "成员信息"],
  ["btn_log", "日志"],
  ["btn_activity", "活动"],
];

/**
 * These fill two columns from left to right. Index 3 falls in column 1 of row 1, at x 174 and y
 * 212. Six entries end at y 346 in a window of 372, so a fourth row would not fit.
 */
const ACTIONS = [
  ["btn_viewInfo", "查看信息"],
  ["btn_addFriend", "加为好友"],
  ["btn_privateChat", "私 聊"],
  ["btn_appointment", "修改职位"],
  ["btn_transferOwer", "转移会长"],
  ["btn_driveAway", "踢出公会"],
];

/**
 * The constant assertion keeps each look as its literal value instead of widening it to string, so
 * the look handed to TextButton stays one of the exact names. Buttons are 180 wide and 200 apart,
 * from centerX -404 to 196.
 */
const BOTTOM = [
  ["btn_quitGuild", "退出公会", "red"],
  ["btn_applyList", "申请列表", "teal"],
  ["btn_guildSetting", "公会设置", "teal"],
  ["btn_guildCity", "公会领地", "gold"],
] as const;

/**
 * All pages share one frame, moved left of centre to leave room for the tabs. box_guildInfo and
 * box_guildMember start visible together because they fill different parts of the width: 490 from
 * the left, then 716 from x 504, which ends at 1220. box_memberInfo takes the full width, so it
 * must start hidden or it would cover both.
 */
const Page = ({ name, children }: { name: string; children: Child }) => (
  <box var={name} centerX={-96} top={88} bottom={100} width={1220} mouseThrough visible={name !== "box_memberInfo"}>
    {children}
  </box>
);

/**
 * Positions depend on each other here. The member head and list both start at x 527 and the detail
 * head and list at x 20, so that columns line up with cells; move them together. The pages hang on
 * top and bottom offsets and stretch with the screen height. In the rank window the place of a
 * title in the comma-separated labels is its index, so index 0 is the first title and a new one
 * put in front shifts the rest. Only the member action window has no Dim behind it.
 */
export default scene(
  "View",
  full,
  <GuildScreen title="兄弟会">
    <Page name="box_guildInfo">
      <Skin of="panelDark" top={0} bottom={0} width={490} mouseEnabled />
      <GuildEmblem x={24} y={22} size={104} />
      <label var="lab_title" look="smallLight" x={146} y={26} text="兄弟会" />
      <label var="lab_guildName" look="title" x={146} y={48} width={320} overflow="shrink" text="晨风兄弟会" />
      <label look="light" x={146} y={94} text="公会ID：" />
      <label var="lab_guildID" look="light" x={226} y={94} text="10086" />
      <Skin of="divider" x={24} y={140} width={442} />
      {FACTS.map(([caption, name, text], index) => [
        <label look="smallLight" fontSize={19} x={30} y={156 + index * 32} text={caption} />,
        <label var={name} look="light" x={210} y={155 + index * 32} width={250} align="right" text={text} />,
      ])}
      {LATER.map((name) => (
        <label var={name} visible={false} />
      ))}
      <label look="headingLight" fontSize={20} x={30} y={296} text="公告" />
      <input
        var="txt_guildNotice"
        look="field"
        fontSize={18}
        prompt="会长很懒，什么也没有留下。"
        x={24}
        top={326}
        bottom={20}
        width={442}
        multiline
        maxChars={60}
      />
    </Page>
    <Page name="box_guildMember">
      <Skin of="panelDark" x={504} top={0} bottom={0} width={716} mouseEnabled />
      <TableHead columns={MEMBERS} x={527} y={14} />
      <list var="list_member" x={527} top={54} bottom={54} width={670} repeatX={1} spaceY={8} scroll="y">
        <Cell>
          <Nested scene="GuildMemberItem" in="Interface/guild" />
        </Cell>
      </list>
      <label var="lab_onlineCount" look="light" x={527} bottom={16} width={670} align="right" text="在线成员:12" />
    </Page>
    <Page name="box_memberInfo">
      <Skin of="panelDark" top={0} bottom={0} width={1220} mouseEnabled />
      <TableHead columns={MEMBER_INFOS} x={20} y={14} />
      <list
        var="list_memberInfo"
        x={20}
        top={54}
        bottom={20}
        width={1180}
        repeatX={1}
        spaceY={8}
        scroll="y"
        selectEnable
      >
        <Cell>
          <Nested scene="GuildMemberInfoItem" in="Interface/guild" />
        </Cell>
      </list>
    </Page>
    <box var="box_rightBtn" right={10} top={96} width={180} height={300} mouseThrough>
      {PAGES.map(([name, caption], index) => (
        <button var={name} y={index * 74} width={180} height={66} visible={index < 2}>
          <image skin="res/setting/img_rightUnselect.png" width={180} height={66} />
          <image
            name="item_light"
            skin="res/setting/img_rightSelect.png"
            width={180}
            height={66}
            visible={index === 0}
          />
          <label
            name="Label"
            fontSize={22}
            color={index === 0 ? color.ink : color.ivory}
            y={18}
            width={180}
            align="center"
          >
            {caption}
          </label>
          <Sound click="tab2" />
        </button>
      ))}
    </box>
    <box var="box_bottom" left={0} right={0} bottom={0} height={92} mouseThrough>
      <Skin of="strip" var="img_bottomBg" left={0} right={0} height={92} />
      {BOTTOM.map(([name, caption, look], index) => (
        <TextButton var={name} look={look} centerX={-404 + index * 200} y={14} width={180} label={caption} />
      ))}
    </box>
  </GuildScreen>,

  <box var="tips_butList" x={500} y={200} width={340} height={372} visible={false}>
    <Skin of="panelDark" width={340} height={372} mouseEnabled />
    <IconBig var="heroHead" x={20} y={20} scale={0.9} />
    <label var="lab_playerName" look="light" fontSize={22} x={134} y={32} width={190} overflow="shrink">
      云上小旅人
    </label>
    <label var="lab_lv" look="smallLight" x={134} y={74} text="等级" />
    <label var="lab_playerLevel" look="light" x={178} y={72} text="156" />
    {ACTIONS.map(([name, caption], index) => (
      <TextButton
        var={name}
        look={name === "btn_driveAway" ? "red" : "teal"}
        labelSize={20}
        x={20 + (index % 2) * 154}
        y={140 + Math.floor(index / 2) * 72}
        width={146}
        height={62}
        label={caption}
      />
    ))}
  </box>,

  <box var="tips_appointment" {...full} visible={false}>
    <Dim />
    <Skin of="panel" centerX={0} centerY={0} width={540} height={470} mouseEnabled>
      <Ribbon title="职位任免" centerX={0} top={-26} />
      <label var="lab_description" look="text" x={40} y={64} width={460} align="center" wordWrap>
        将云上小旅人的职位改为
      </label>
      <radio
        var="radio_title"
        {...looks.checkbox.radio}
        labels="副会长,官员,精英,成员"
        selectedIndex={0}
        direction="vertical"
        space={20}
        x={180}
        y={120}
        width={240}
      />
      <TextButton var="btn_ok" look="gold" x={180} y={382} width={180} label="确定" />
      <IconButton var="btn_close" of="close" right={-14} top={-14} />
    </Skin>
  </box>,

  <box var="tips_applyList" {...full} visible={false}>
    <Dim />
    <Skin of="panelDark" centerX={0} centerY={16} width={940} height={560} mouseEnabled>
      <Ribbon title="申请列表" centerX={0} top={-26} />
      <TableHead columns={APPLICANTS} x={30} y={44} />
      <list var="list_applyMember" x={30} y={84} width={880} height={372} repeatX={1} spaceY={8} scroll="y">
        <Cell>
          <Nested scene="GuildApplyListItem" in="Interface/guild" />
        </Cell>
      </list>
      <label var="lab_applyCount" look="light" x={30} y={494} text="申请人数:3" />
      <TextButton var="btn_refuseAll" look="red" x={520} y={474} width={180} click="page" label="全部拒绝" />
      <TextButton var="btn_agreeAll" look="gold" x={720} y={474} width={180} label="全部同意" />
      <IconButton var="btn_closeApplyList" of="close" right={-14} top={-14} />
    </Skin>
  </box>,
);
