/*
 * Draws the upper bar of the main screen: the player's head, name, VIP level and power on the
 * left, the currencies at the right, a row of feature buttons under them, and a box about the next
 * feature to open. The left group is placed from the left edge, the currencies and buttons from
 * the right, so the space between them grows with the screen. Currency builds its vars from one
 * word: "gold" gives gold, img_gold and lab_gold. Two equipment buttons start hidden. The one
 * timeline blinks the VIP sign without end.
 */
import { scene, timeline } from "#scene";
import { middle } from "../../../theme/arrange.tsx";
import { digits } from "../../../theme/digits.ts";
import { skinPath } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { blink } from "../../../theme/motions.ts";
import { FeatureButton, RedDot, RoundMask, Skin, Sound } from "../../../theme/parts.tsx";

/** A currency: its picture and the amount. */
const Currency = ({ box, icon, x }: { box: string; icon: string; x: number }) => (
  <box var={box} x={x} y={14} width={168} height={40} mouseEnabled>
    <Skin of="shade" x={14} width={154} height={40} />
    <image var={`img_${box}`} skin={`dynamic/datas/icon/item/${icon}.png`} x={-4} y={-3} width={46} height={46} />
    <label var={`lab_${box}`} look="over" fontSize={20} x={48} y={8} width={104} align="center" text="6.8万" />
  </box>
);

/**
 * The currencies hang from a box 1 wide, 560 from the right; they start at 0, 186 and 372, and the
 * last ends at 540, still on screen. Strength is written out because its names do not follow
 * Currency's pattern. The feature buttons come from one table, 72 apart from 40 to 616, so a new
 * row moves those after it. Three are singled out by var: btn_friend gets a name, btn_daily names
 * its dot, and btn_onLine carries the strip for its time. Renaming one in the table has to be
 * followed in these tests. Settings passes undefined as its red.
 */
export default scene(
  "View",
  { left: 0, right: 0, top: 0, height: 150, mouseThrough: true },
  <box var="box_top" left={0} right={0} top={0} height={150} mouseThrough>
    <box name="box_player" left={10} top={8} width={330} height={112} mouseThrough>
      <Skin of="strip" x={60} y={10} width={280} height={40} />
      <Skin of="strip" x={60} y={54} width={250} height={36} />
      <button var="headItem1" width={104} height={104} x={52} y={52} {...middle}>
        <Skin of="disc" width={104} height={104} />
        <image var="img_head" x={10} y={10} width={84} height={84}>
          <RoundMask size={84} />
        </image>
        <image var="img_headBox" skin={skinPath("ring")} width={104} height={104} />
        <Sound click="page2" />
      </button>
      <label var="lab_playerName" look="over" fontSize={20} bold x={118} y={17} width={150} text="玩家名字六字" />
      <box id="vip" x={262} y={12} width={60} height={36} mouseThrough>
        <image skin="res/index/vip.png" width={40} height={32} />
        <clip var="clip_vip" {...digits} value="1" x={38} y={2} scaleX={0.8} scaleY={0.8} />
      </box>
      <image skin="res/index/power.png" x={116} y={56} width={32} height={32} />
      <clip var="clip_power" {...digits} value="777777" x={150} y={58} scaleX={0.78} scaleY={0.78} />
    </box>
    <button var="btn_buff" left={330} top={56} width={48} height={48} {...middle}>
      <image skin="res/index/icon_buff.png" width={48} height={48} />
      <Sound click="open" />
    </button>
    <box right={560} top={0} width={1} height={60} mouseThrough>
      <box x={0} y={14} width={168} height={40} mouseThrough>
        <Skin of="shade" x={14} width={154} height={40} />
        <image var="img_Strengicon" skin="dynamic/datas/icon/item/bolt_gold.png" x={-4} y={-3} width={46} height={46} />
        <label var="lab_strength" look="over" fontSize={20} x={48} y={8} width={104} align="center" text="6.8万" />
      </box>
      <Currency box="gold" icon="coins_gold" x={186} />
      <Currency box="diamond" icon="diamond_blue" x={372} />
    </box>
    <box var="box_funcOpen" left={372} top={12} width={318} height={90} mouseEnabled>
      <Skin of="panelDark" width={318} height={90} alpha={0.85} />
      <image var="img_icon" skin="res/index/icon_guild.png" x={12} y={15} width={60} height={60} />
      <label var="lab_funOpenName" fontSize={20} bold color={color.gold} x={80} y={7} width={230} text="公会商城" />
      <label var="lab_funOpenDesc" look="smallLight" fontSize={18} x={80} y={33} width={230} overflow="hidden">
        修炼心法，领悟神技
      </label>
      <label var="lab_openCondition" fontSize={18} color={color.rose} x={80} y={57} width={230} overflow="hidden">
        宗门4级且5角色2转10级
      </label>
      <image var="img_funcReward" skin="res/common/redPoint.png" right={-6} top={-6} width={24} height={24} />
    </box>
    <panel var="box_btns" right={0} top={55} width={690} height={110}>
      {(
        [
          ["btn_sign", "签到", "icon_sign", "main_sign"],
          ["btn_onLine", "在线", "icon_online", "main_onlineRewards"],
          ["btn_worldBoss", "讨伐", "icon_boss", "byCode"],
          ["btn_blackShop", "黑市", "icon_black", "byCode"],
          ["btn_shop", "商店", "icon_shop", "byCode"],
          ["btn_daily", "任务", "icon_task", "main_Task"],
          ["btn_friend", "好友", "icon_friend", "main_friend"],
          ["btn_mail", "邮件", "icon_mail", "main_email"],
          ["btn_setting", "设置", "icon_setting", undefined],
        ] as const
      ).map(([name, caption, icon, red], index) => (
        <FeatureButton
          var={name}
          {...(name === "btn_friend" && { name: "friend" })}
          icon={`res/index/${icon}.png`}
          caption={caption}
          click="open"
          red={red}
          dot={name === "btn_daily" ? "sp_redPoint" : undefined}
          size={60}
          x={40 + index * 72}
          y={46}
        >
          {name === "btn_onLine" && (
            <Skin of="strip" var="img_online_time" x={-10} y={78} width={80} height={22}>
              <label var="lab_online_time" look="over" fontSize={18} x={-10} width={100} y={-1} align="center" />
            </Skin>
          )}
        </FeatureButton>
      ))}
    </panel>
    <box var="activity" right={700} top={80} width={44} height={44} mouseThrough>
      <image
        var="img_activity2"
        skin={skinPath("arrow")}
        x={22}
        y={22}
        width={40}
        height={40}
        {...middle}
        scaleX={-1}
        mouseEnabled
      />
    </box>
    <button var="btn_equipIdentify" look="plain" left={330} top={112} width={110} height={40} visible={false}>
      <Sound click="click" />
      装备鉴定
      <RedDot />
    </button>
    <button var="btn_equipSmithing" look="plain" left={446} top={112} width={110} height={40} visible={false}>
      <Sound click="click" />
      装备锻造
      <RedDot />
    </button>
  </box>,
  timeline("vip", { loop: true }, blink("vip", 0.75, 72)),
);
