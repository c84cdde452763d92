/*
 * Lays out the guild settings: the shared identity block, two drop-downs for the terms of joining,
 * and a save button. The window for renaming lies outside GuildScreen, covers the full view with a
 * Dim behind it and starts hidden.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Diamonds, GuildIdentity, GuildScreen } from "../../../theme/guild.tsx";
import { Dim, IconButton, Ribbon, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * Each drop-down splits its labels at the commas, so a caption cannot contain one, and
 * selectedIndex counts them from 0: both start on their first choice, and inserting a choice
 * shifts the index of those after it. The rename button starts hidden too. The limit of 6
 * characters in the rename field matches the prompt above it, so change the two together.
 */
export default scene(
  "View",
  full,
  <GuildScreen title="公会设置">
    <Skin of="panel" centerX={0} centerY={40} width={760} height={570}>
      <Ribbon title="兄弟会设置" centerX={0} top={-26} />
      <GuildIdentity />
      <button var="btn_modifyName" look="plain" x={550} y={60} width={140} height={60} visible={false}>
        <Sound click="click" />
        修改名称
      </button>
      <label look="heading" x={80} y={300} text="入会条件" />
      <combo
        var="com_guildState"
        look="drop"
        labels="随便加入,不可加入,审批加入"
        selectedIndex={0}
        x={230}
        y={286}
        width={300}
        height={60}
      />
      <label look="heading" x={80} y={382} text="入会战力" />
      <combo
        var="com_condition"
        look="drop"
        labels="无限制,战力10万以上,战力100万以上,战力1000万以上,战力5000万以上"
        selectedIndex={0}
        x={230}
        y={368}
        width={300}
        height={60}
      />
      <TextButton var="btn_save" look="gold" x={280} y={472} width={200} label="保存" />
    </Skin>
  </GuildScreen>,
  <box var="tips_modifyName" {...full} visible={false}>
    <Dim />
    <Skin of="panel" centerX={0} centerY={0} width={560} height={380}>
      <Ribbon title="修改名称" centerX={0} top={-26} />
      <input
        var="txt_inputName"
        look="field"
        prompt="请输入六字内公会名"
        x={90}
        y={90}
        width={380}
        height={60}
        maxChars={6}
      />
      <label look="text" x={160} y={196} text="需要消耗" />
      <Diamonds name="lab_diamonds" count="100" x={260} y={184} />
      <TextButton var="btn_confirmName" look="gold" x={180} y={270} width={200} label="确定修改" />
      <IconButton var="btn_closeModifyName" of="close" right={-14} top={-14} />
    </Skin>
  </box>,
  // The way to the applicants stands on the information screen.
  <label look="light" visible={false} text="申请列表" />,
);
