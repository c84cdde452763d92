/*
 * Lays out the developers' tools as four boxes: a column of commands at the left, then a command
 * line with shortcuts to places, a battlefield list and a monster spawner. The two button grids
 * are generated from tables, so a button's var and caption are changed there and not in the
 * markup. The command and box_spawnMonster boxes share the same corner, 364 by 130, and cover each
 * other when both are visible. The boxes let touches through, while the dark panels inside them
 * take the mouse, so the gaps between panels stay open to the world behind.
 */
import { scene } from "#scene";
import { full, Grid } from "../../theme/arrange.tsx";
import { color } from "../../theme/looks.ts";
import { Cell, Nested, Skin } from "../../theme/parts.tsx";

/**
 * Each key becomes the var of a button and each value its caption; the order of the keys is the
 * order in which the Grid receives them. The captions of btn_auto and btn_openBT are drawn by the
 * labels in SWITCHES, which have vars of their own so that code can rewrite them. The 19 entries
 * make ten rows of two, and those end at 14 + 10 * 49 + 9 * 5 = 549 inside the panel's 570. One
 * more entry still fits in the tenth row, but an eleventh row would end at 603, past the panel.
 */
const COMMANDS = {
  btn_cmd: "GM命令",
  btn_createHero: "创建英雄",
  btn_addEquip: "装备",
  btn_addArtifacts: "神器",
  btn_addPetAndWing: "宠物神翼坐骑",
  btn_wingGem: "圣骸",
  btn_onCelar: "清理",
  btn_chooseVocation: "选择职业",
  btn_changeFirstHeroSex: "修改主角性别",
  btn_auto: "",
  btn_openBT: "",
  btn_operation: "手操面板",
  btn_killAllMonsterExit: "KillAll(结算)",
  btn_killAllMonsterNotExit: "KillAll(不结算)",
  btn_spawnSeedGroup: "生成怪物",
  btn_hideCombatUI: "隐藏战斗场景ui",
  btn_battle: "战场管理器",
  btn_barrageGames: "弹幕小游戏",
  btn_close: "关闭",
};
/** Buttons whose caption tells what is on. */
const SWITCHES: Record<string, [name: string, caption: string]> = {
  btn_auto: ["lab_auto", "自动战斗:关"],
  btn_openBT: ["lab_openBT", "行为树:关"],
};

/** What no way of the game leads to. */
const PLACES = {
  btn_gates: "关卡之门",
  btn_secretWorlds: "秘境之轮",
  btn_ruins: "秘境遗迹",
  btn_artifactRing: "神器之环",
  btn_training: "训练场",
  btn_duel: "决斗",
};

/** Tools for developers, in front of any world. */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <box left={8} top={130} width={340} height={570} mouseThrough>
    <Skin of="panelDark" width={340} height={570} alpha={0.9} mouseEnabled />
    <Grid columns={2} gap={6} rowGap={5} x={12} y={14}>
      {Object.entries(COMMANDS).map(([id, caption]) => (
        <button var={id} look="plain" label={caption} labelSize={17} width={155} height={49}>
          {SWITCHES[id] && (
            <label var={SWITCHES[id][0]} fontSize={17} color={color.ink} y={13} width={155} align="center">
              {SWITCHES[id][1]}
            </label>
          )}
        </button>
      ))}
    </Grid>
  </box>,
  <box var="command" left={364} top={130} width={520} height={364} mouseThrough>
    <Skin of="panelDark" var="bg" width={520} height={190} mouseEnabled />
    <input var="input_cmd" look="field" text="artifacts 20001023 1 1" x={16} y={18} width={488} height={48} />
    <combo
      var="combobox_cmd"
      look="drop"
      labels="label1,label2"
      visibleNum={25}
      x={16}
      y={74}
      width={488}
      height={44}
    />
    <button var="btn_cmd_run" look="plain" x={16} y={128} width={150} height={48} label="执行" />
    <button var="btn_cmd_close" look="plain" x={354} y={128} width={150} height={48} label="关闭" />
    <Skin of="panelDark" y={206} width={520} height={158} mouseEnabled />
    <Grid columns={3} gap={6} rowGap={6} x={14} y={228}>
      {Object.entries(PLACES).map(([id, caption]) => (
        <button var={id} look="plain" label={caption} labelSize={17} width={160} height={54} />
      ))}
    </Grid>
  </box>,
  <box var="battle" left={900} top={130} width={340} height={500} mouseThrough>
    <Skin of="panelDark" width={340} height={500} mouseEnabled />
    <text var="focus" look="light" x={18} y={16} text="当前焦点:" />
    <text look="light" x={18} y={50} text="战场中的生物" />
    <list var="seedList" x={20} y={82} width={300} height={340} repeatX={1} spaceY={4} scroll="y">
      <Cell>
        <Nested scene="DebugSeedBar" in="Common" />
      </Cell>
    </list>
    <button var="btn_focus" look="plain" x={18} y={436} width={150} height={48} label="设置为焦点" />
    <button var="btn_battle_close" look="plain" x={172} y={436} width={150} height={48} label="关闭" />
  </box>,
  <box var="box_spawnMonster" left={364} top={130} width={520} height={190} mouseThrough>
    <Skin of="panelDark" width={520} height={190} mouseEnabled />
    <label look="light" x={18} y={24} text="生物组id" />
    <combo
      var="combox_spawnMosnter_seedGroupIds"
      look="drop"
      labels="label1,label2"
      visibleNum={25}
      x={110}
      y={16}
      width={270}
      height={44}
    />
    <button var="btn_spawnMonster" look="plain" x={392} y={14} width={112} height={48} label="生成" />
    <label look="light" leading={6} x={18} y={80} text={"说明：\n1.选择需要生成的怪物组id\n2.按一次ctrl键生成一次"} />
  </box>,
);
