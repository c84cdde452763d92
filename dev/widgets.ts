/*
 * Builds one page of cards on which shared interface parts can be tried without playing the game.
 * Setup comes first and in order: settings, tables, a player with heroes, then the controllers for
 * dialogs and effects. The cards follow, and most of their buttons send an event through E with a
 * sample payload, while cells, lists and fight portraits are filled directly through their
 * controls. The later sections lean on the same player, tables and helpers, so moving a card above
 * the setup it reads from breaks the page.
 */
import { skin } from "../data/theme/kit.ts";
import { looks } from "../data/theme/looks.ts";
import { ConfigJsonCtrl } from "../src/config/ConfigJsonCtrl.ts";
import { DB } from "../src/config/DB.ts";
import { DBCConfig } from "../src/config/DBCConfig.ts";
import { clock } from "../src/engine/Clock.ts";
import type { Box } from "../src/engine/controls/Box.ts";
import { Button } from "../src/engine/controls/Button.ts";
import { dialogs } from "../src/engine/controls/Dialog.ts";
import { Image } from "../src/engine/controls/Image.ts";
import { View } from "../src/engine/controls/View.ts";
import { stage } from "../src/engine/Stage.ts";
import "../src/engine/skeleton/skeletons.ts";
import { E } from "../src/common/E.ts";
import { EventHandler } from "../src/common/EventHandler.ts";
import { Evt } from "../src/common/Evt.ts";
import { GG } from "../src/common/GameGlobal.ts";
import { loadJs } from "../src/common/loadJs.ts";
import { loadSetting } from "../src/common/loadSetting.ts";
import { UI } from "../src/common/names/UI.ts";
import type { Payloads } from "../src/common/Payloads.ts";
import { RV } from "../src/common/RV.ts";
import { BuffItemStyle, HeroBuffItemView } from "../src/features/fight/hud/HeroBuffItemView.ts";
import { NewTipCtrl, SmallTipCtrl, TipCtrl } from "../src/features/gear/panels/screens.ts";
import { HeroMgr } from "../src/features/heroes/HeroMgr.ts";
import { Artifacts } from "../src/model/artifacts/Artifacts.ts";
import { NoGem } from "../src/model/equip/Equip.ts";
import { EquipIdentify } from "../src/model/equip/EquipIdentify.ts";
import { EquipPos } from "../src/model/equip/EquipPos.ts";
import { WingGem } from "../src/model/equip/WingGem.ts";
import { HeroSexEnum } from "../src/model/hero/HeroSexEnum.ts";
import { CurrencyType } from "../src/model/item/CurrencyType.ts";
import type { Item } from "../src/model/item/Item.ts";
import { Player } from "../src/model/player/Player.ts";
import { setGlobalPlayer } from "../src/model/player/rootPlayer.ts";
import { FightCtrl } from "../src/ui/tip/FightCtrl.ts";
import { TipEm } from "../src/ui/tip/TipEm.ts";
import "../src/start/sceneScripts.ts";
import { UIEffectMgr } from "../src/ui/anime/UIEffectMgr.ts";
import { BaseUiCtrl } from "../src/ui/BaseUiCtrl.ts";
import { ConfirmCtrl } from "../src/ui/dialog/ConfirmCtrl.ts";
import { DescriptionCtrl } from "../src/ui/dialog/DescriptionCtrl.ts";
import { LoadWaittingCtrl } from "../src/ui/dialog/LoadWaittingCtrl.ts";
import { NumberInputCtrl } from "../src/ui/dialog/NumberInputCtrl.ts";
import { HeroSelectListCtrl } from "../src/ui/hero/HeroSelectListCtrl.ts";
import { Icon } from "../src/ui/icon/Icon.ts";
import { IconBigView } from "../src/ui/icon/IconBigView.ts";
import { IconView } from "../src/ui/icon/IconView.ts";
import { SelectListView } from "../src/ui/list/SelectListView.ts";
import { RedHitsMgr } from "../src/ui/red/RedHitsMgr.ts";
import { RankMainUI } from "../src/ui/resui/Interface/rankup.ts";
import { uiServices } from "../src/ui/services.ts";
import { FontType } from "../src/ui/tip/FontType.ts";
import { TipMgr } from "../src/ui/tip/TipMgr.ts";
import { TipPosType } from "../src/ui/tip/TipPosType.ts";
import { UiCtrl } from "../src/ui/UiCtrl.ts";
import { Facing } from "../src/world/Consts.ts";
import { openPage } from "./open.ts";
import { card, put } from "./parts.ts";

// Dialogs, floating tips, cells and effects that all screens share, each with a button that plays it again.

await openPage(1440, 1000);
stage.draw.rect(0, 0, stage.width, stage.height, "#1b4a55");

// ---- what the game's start would have done

Object.assign(RV, { UI: UiCtrl, DB: ConfigJsonCtrl, RED: RedHitsMgr, ICON: Icon });
// Awaited because the backdrop's colour and opacity are read from GG.Setting straight afterwards.
await loadSetting();
dialogs.setBackdrop(GG.Setting.DIALOG_BG_COLOR, GG.Setting.DIALOG_BG_ALPHA);
// The tables have to be in place before the first DB lookup. The hero loop just below needs them,
// and so do several cards that read DB while the page is still being built, not on a click.
ConfigJsonCtrl.init(await loadJs("dynamic/datas/json/zmjson"));
DBCConfig.readTables();
const player = new Player();
setGlobalPlayer(player);
// Up to three heroes are made. The portraits further down have three fixed offsets, so a fourth
// hero would get an undefined offset and a position of NaN.
for (const id of DB.HeroVocationJson.keys().slice(0, 3)) {
  player.hero.addHero(Number(id), 1, DB.HeroVocationJson.get(id)!.sex ? HeroSexEnum.Male : HeroSexEnum.None);
}
// Enough for the 5000 Money that the sample costs ask for, while no Diamond is put in here.
player.item.items[CurrencyType.Money] = 12_000;
uiServices.hero = HeroMgr.ins;
TipMgr.init();
void UIEffectMgr.ins;
// Loaded up front because the buttons hold no reference to these controllers and merely send
// events.
for (const dialog of [ConfirmCtrl, DescriptionCtrl, NumberInputCtrl, LoadWaittingCtrl]) UiCtrl.load<BaseUiCtrl>(dialog);

// ---- helpers

function buttons(box: Box, columns: number, actions: Record<string, (button: Button) => void>) {
  Object.entries(actions).forEach(([label, action], i) => {
    // Cells fill row by row on a pitch of 104 by 50, which leaves 4 pixels between buttons of 100
    // by 46. With 3 columns the fifth action (i = 4) lands at x = 16 + 1 * 104 = 120 and y = 50 +
    // 1 * 50 = 100.
    const place = { x: 16 + (i % columns) * 104, y: 50 + Math.floor(i / columns) * 50 };
    // The look is spread first, so the place, size and label given here win over anything of the
    // same name in it.
    const button = put(box, Button, { ...looks.button.plain, ...place, width: 100, height: 46, labelSize: 17, label });
    // The action receives its own button, which the number dialog passes on in its payload.
    button.on("click", () => action(button));
  });
}

const notice = (text: string) => E.event(Evt.TIP_NOTICE, stage, [text]);
/**
 * Wraps a text in a handler that reports back as a notice. A number handed to the handler is
 * appended, so "数量 " with 3 reads "数量 3"; because of ?? a 0 is shown too, and without a number the
 * text stands alone.
 */
const answer = (text: string) => EventHandler.create(stage, (number?: number) => notice(text + (number ?? "")));

// ---- dialogs

const { Em } = UI.Icon;
const costs = [CurrencyType.Money, CurrencyType.Diamond].map((cid) => ({ type: Em.Item, cid, count: 5000 }));
/**
 * Typing the rest arguments by the event's payload lets the compiler check the position of each
 * argument, including the undefined ones that hold a place open.
 */
const ask = (...more: Payloads["UI_CONFIRM"]) => E.event(Evt.UI_CONFIRM, stage, more);

buttons(card("对话框", 10, 10, 340, 220), 3, {
  提问: () => ask("确定要<font color='#ffd35c'>起锚</font>吗？", answer("起锚"), "", "", answer("再等等")),
  花费: () => ask("扩建船舱需要以下材料", answer("扩建"), "扩建", "扩 建", undefined, costs, true),
  // Six entries made from two. The spreads repeat references to the same two cost objects, so
  // changing one of them would show in three places.
  很多: () => ask("宝箱里有", undefined, "宝箱", "收 下", undefined, [...costs, ...costs, ...costs]),
  说明: () => E.event(Evt.UI_DESCRIPTION, stage, [DB.DescriptionJson.keys()[0]]),
  数字: (button) => E.event(Evt.UI_NUMBERINPUT, stage, [button, 1, answer("数量 "), 110, 0]),
  等待: () => {
    E.event(Evt.UI_LOADWAITTING, stage, [true]);
    // Nothing else on this page sends the closing event, so the timer ends the wait after 2.5
    // seconds.
    setTimeout(() => E.event(Evt.UI_LOADWAITTING, stage, [false]), 2500);
  },
});

// ---- floating tips

const ground = card("飘字", 10, 240, 340, 470);
const unit = put(ground, Image, { ...skin("disc"), x: 140, y: 396, width: 60, height: 60 });
/**
 * The middle of the disc's top edge, 140 + 30 = 170 across and 396 down, in the coordinates of the
 * card. It therefore has to be passed together with ground, as the hits and the growth tips do.
 */
const above = { x: unit.x + 30, y: unit.y };
/**
 * Sends a fight number or word from the disc. The last flag is false for FontType.Num alone, and
 * since none of the buttons below use that kind, they all send true.
 */
const hit = (text: string, kind: FontType, facing = Facing.Left) =>
  E.event(Evt.TIP_SHOW_UNIT_ATTR_CHNG, stage, [text, kind, ground, above, facing, [0, 20], -1, kind !== FontType.Num]);

buttons(ground, 3, {
  // One click sends three notices in a row. forEach also passes an index and the array, which
  // notice ignores because it takes a single parameter.
  通知: () => ["云港的风向变了", "体力不足", "获得<font color='#ffd35c'>灯芯</font>×3"].forEach(notice),
  左下: () => E.event(Evt.TIP_SHOW_NORMAL, stage, ["左下角的消息", TipPosType.LeftBottom, stage]),
  装备: () => E.event(Evt.TIP_SHOW_EQUIP_DROP_INFO, stage, ["星砂短剑", undefined, someItem(5).icon, "#ffb347"]),
  普通: () => hit("-1280", FontType.Normal),
  技能: () => hit("-3560", FontType.Skill, Facing.Right),
  持续: () => hit("-45", FontType.BuffPeriodic),
  暴击: () => hit("-9981", FontType.Critical),
  治疗: () => hit("+640", FontType.Heal),
  闪避: () => hit("闪避", FontType.Dodge),
  格挡: () => hit("格挡", FontType.Def),
  状态: () => hit("attack_up", FontType.AddBuff),
  爆出: () => E.event(Evt.TIP_SHOW_NORMAL, stage, ["777", TipPosType.UnitTopInfo, unit]),
  // Bars divide the text into four places, of which the second and fourth are left blank. The next
  // button fills the second with 8 and adds a closing true.
  成长: () => E.event(Evt.TIP_SHOW_HERO_BASE_ATTR, stage, ["12||340|", ground, above, 60, 100]),
  升级: () => E.event(Evt.TIP_SHOW_HERO_BASE_ATTR, stage, ["12|8|340|", ground, above, 60, 100, true]),
});

// ---- cells

/** The first item of a quality, with its picture's address. */
function someItem(quality: number) {
  const rows = DB.ItemJson.keys().map((id) => DB.ItemJson.get(id)!);
  // Falls back to the first row when no item has the wanted quality, so callers can run through 1
  // to 7 without checking the table first.
  const row = rows.find((row) => row.quality === quality) ?? rows[0];
  return { id: row.id, icon: `dynamic/datas/icon/item/${row.icon}.png` };
}

const cells = card("图标格", 360, 10, 700, 350);
type Fill = (cell: IconView["control"]) => void;
/**
 * The first monster with a bossIcon. Were there none, Number(undefined) would make this NaN.
 */
const boss = Number(DB.MonsterJson.keys().find((id) => DB.MonsterJson.get(id)!.bossIcon));
/**
 * Keys may be strings, hence the conversion. An empty table gives NaN, not an error.
 */
const first = (table: { keys(): (string | number)[] }) => Number(table.keys()[0]);
/**
 * One function per cell, in the order of display. The first seven pair each quality with a count
 * of quality to the sixth power, from 1 through 64 and 729 up to 117649, which tries the label
 * with one to six digits.
 */
const fills: Fill[] = [
  ...[1, 2, 3, 4, 5, 6, 7].map<Fill>((quality) => (cell) => cell.setData(Em.Item, someItem(quality).id, quality ** 6)),
  (cell) => cell.setData(Em.Hero, 8, 12, [1]),
  (cell) => cell.setData(Em.Skill, first(DB.SkillClientJson)),
  (cell) => cell.setData(Em.Monster, boss),
  (cell) => cell.setData(Em.Artifact, first(DB.ArtifactsJson)),
  (cell) => cell.setData(Em.Decrate, first(DB.HomeDecrateJson)),
  (cell) => {
    cell.setData(Em.Item, someItem(3).id);
    cell.setName("星砂短剑");
    cell.setLv(7);
    cell.showArrow(true);
  },
  (cell) => {
    cell.setData(Em.Item, someItem(4).id);
    cell.setIdentfy(EquipIdentify.HaveNot);
    cell.setArtifactsLv(20, GG.Setting.COLOR_RED);
  },
  (cell) => {
    cell.setData(Em.Item, someItem(2).id);
    // Three holes, of which the first carries a gem and the other two hold -1.
    cell.setGemHoles({ equip: { holesCount: 3, gemstone: { 1: first(DB.GemstoneJson), 2: -1, 3: -1 } } });
    cell.setSelect(true);
  },
  (cell) => {
    cell.setData(Em.Item, someItem(2).id);
    cell.setChoose(true);
    cell.setVocationIcon(1, 1);
  },
  (cell) => {
    // This cell gets no data, so initUI takes the place of the setData call with which the other
    // fills begin.
    cell.initUI();
    cell.showAdd(true, stage, () => notice("放点什么"));
  },
  (cell) => {
    cell.setData(Em.Item, someItem(1).id, 5, undefined, 1, 2);
    cell.showGray();
  },
];
fills.forEach((fill, i) => {
  // Six cells to a row, 112 apart, with rows 100 apart. The eighteen fills make three full rows,
  // the last cell standing at x = 20 + 5 * 112 = 580 and y = 46 + 2 * 100 = 246.
  const cell = put(cells, IconView, { x: 20 + (i % 6) * 112, y: 46 + Math.floor(i / 6) * 100 });
  fill(cell.control);
});

// ---- heroes and lists

const heroes = card("角色", 1070, 10, 130, 700);
put(heroes, HeroSelectListCtrl, { x: 10, y: 50 });
// The strip stands in the scenes of the heroes' screens, and follows what others choose.
const strip = card("角色条", 1210, 10, 130, 700);
// Just the box is lifted out of a freshly built RankMainUI; the rest of that screen is not added
// to the page.
strip.addChild(new RankMainUI().box_selectHero).pos(10, 60);

const chosen = card("选择列表", 360, 370, 340, 340);
const list = put(chosen, SelectListView, { x: 16, y: 50, width: 310, height: 270 });
list.list.itemRender = IconBigView;
// Qualities run through 1 to 7 and start again, while the count keeps rising: row i = 8 shows
// quality 2 with a count of 9.
list.renderHandler = (cell: IconBigView, i) => cell.control.setData(Em.Item, someItem((i % 7) + 1).id, i + 1);
// Together with the select callback below, this moves the mark: one clears it from the cell that
// is left, the other sets it on the cell that is chosen.
list.setCancelCallBack(stage, (cell: IconBigView) => cell.control.setSelect(false));
list.setSelectCallBack(stage, (cell: IconBigView) => cell.control.setSelect(true));
// Assigned after the cell class and the callbacks, so they are in place whenever the rows are
// drawn. The row objects are mere placeholders, because the renderer works from the index.
list.listData = Array.from({ length: 14 }, (_, i) => ({ i }));
list.selectHandler = () => {};

// ---- heroes of a fight

const party = card("战斗头像", 10, 860, 1330, 130);
/**
 * Buffs without a positive buffTime are left out, since that time is passed on as the value for
 * each buff below.
 */
const timed = DB.BuffJson.keys()
  .map(Number)
  .filter((id) => DB.BuffJson.get(id)!.buffTime > 0);
for (const [i, { uid }] of Object.values(player.hero.heros).entries()) {
  const { control } = put(party, HeroBuffItemView, { x: 130 + [0, 640, 920][i], y: 24 });
  control.initUI(i === 0 ? BuffItemStyle.main : BuffItemStyle.other);
  // The three portraits get up to 7, 5 and 3 buffs, each id mapped to its full buffTime.
  const buffIds = new Map(timed.slice(0, 7 - 2 * i).map((id) => [id, DB.BuffJson.get(id)!.buffTime]));
  // Health falls from 100 to 50 to 0 across the portraits, so full, half and empty bars stand side
  // by side. The same figure goes into curHp below, and the two should be changed together.
  control.setHeroHpPro(100 - 50 * i, 100);
  control.setData({ uid, curHp: 100 - 50 * i, buffIds });
}

// ---- effects

class ShelfView extends View {}
/**
 * Ties the controller to a bare view under a name of its own, which gives the effects an owner
 * without any real screen.
 */
@BaseUiCtrl.bindView(ShelfView, "DevShelf")
class Shelf extends BaseUiCtrl<ShelfView> {}

const shelfCard = card("界面特效", 710, 370, 350, 340);
const shelf = new Shelf();
shelf.uienum = UI.MainEm.NONE;
// Opened before any button can be pressed, because play relies on shelf.view being set.
shelf.open(shelfCard);
/**
 * Plays an effect at a fixed spot, 175 being half the card's width of 350, and passes a callback
 * that announces the end.
 */
const play = (url: string, loop = false, dir = 1) =>
  shelf.playEffect(shelf.view!, url, 175, 230, loop, dir, 1, shelf, () => notice("播完了"));
const EFFECTS = "dynamic/datas/effect/ui/";
buttons(shelfCard, 3, {
  升级: () => play(`${EFFECTS}shengji.sk`),
  烟花: () => play(`${EFFECTS}shengliyanhua.sk`),
  循环: () => play(`${EFFECTS}UI_tideng.sk`, true, -1),
  图集: () => play("res/atlas/res/acquireHero.atlas"),
  没有: () => play(`${EFFECTS}nothing.sk`),
  清空: () => E.event(Evt.MAIN_REMOVE_POPUI_EFFECT, stage, [shelf]),
});

// ---- information panels

const { hero, item } = player;
for (const panel of [TipCtrl, NewTipCtrl, SmallTipCtrl, FightCtrl]) UiCtrl.load<BaseUiCtrl>(panel);
const leader = hero.getHero(1)!;
/**
 * Everything below that compares or strengthens gear needs the leader to have a weapon in this
 * slot. The exclamation marks quiet the compiler but check nothing at run time.
 */
const worn = leader.equip.getSlot(EquipPos.Weapon).equip!;
const spare = item.create(21002, 1);
spare.equip!.makeEntrys(spare.getEquipCfg()!.entryCompId);
// One hole filled and one marked NoGem, so the equipment tip has both cases to draw.
Object.assign(spare.equip!, { holesCount: 2, gemstone: { 1: first(DB.GemstoneJson), 2: NoGem } });
const soul = Object.assign(new Artifacts(), { uid: 1, cid: 1085001, star: 3, level: 2 });
// The leader wears the very object that the tips are given, so a change to soul is seen in both
// places.
leader.artifacts.getSlot(3, true).artifacts = soul;
const wingGem = Object.assign(new WingGem(), { uid: 1, cid: first(DB.WingGemJson), level: 2 });
/**
 * Pairs an item with its tip buttons. Each name becomes a button that sends TIP_NOTICE with the
 * item; without names the list is empty, as for the worn weapon in the comparison.
 */
const entry = (item: Item, ...names: string[]) => ({
  cid: item.cid,
  item,
  btns: names.map((name) => ({ name, evt: Evt.TIP_NOTICE, item })),
});
const tip = (kind: TipEm, ...args: unknown[]) => E.event(Evt.UI_TIP_SHOW, stage, [kind, args]);
/**
 * The side leads the parameters because a rest parameter must come last, yet it goes at the end of
 * the payload. The remaining arguments travel as one nested array.
 */
const newTip = (side: number, kind: TipEm, ...args: unknown[]) =>
  E.event(Evt.UI_NEW_TIP_SHOW, stage, [kind, args, side]);
const smallTip = (kind: TipEm, ...args: unknown[]) => E.event(Evt.UI_SMALL_TIP_SHOW, stage, [kind, args]);

buttons(card("信息面板", 10, 720, 1330, 130), 12, {
  道具: () => tip(TipEm.ItemTip, [{ cid: someItem(3).id }]),
  装备: () => tip(TipEm.EquipTip, [entry(spare, "wear", "分 解")]),
  比较: () => newTip(1, TipEm.EquipTip, [entry(worn), entry(spare, "replace")], 0, false, 0, true, entry(worn)),
  强化: () => newTip(2, TipEm.EquipTip, [entry(worn, "strength")], 0, true, 2),
  器魂: () => newTip(2, TipEm.ArtifactsTip, soul, UI.TipBtnsEm.Instead),
  升级器魂: () => newTip(2, TipEm.ArtifactsTip, soul, UI.TipBtnsEm.Instead, 0, 1, false, true, 3),
  升星器魂: () => newTip(2, TipEm.ArtifactsTip, soul, UI.TipBtnsEm.Instead, 0, 2, true),
  翼石: () => tip(TipEm.WingGemTip, wingGem, true, 1),
  大师: () => smallTip(TipEm.MasterTip, leader, UI.MasterTipsEm.ArtifactsStar),
  来源: () => smallTip(TipEm.GainWayTip, 1),
  // A rise of 588, from 1234 to 1822. The next button swaps the two numbers to show the same step
  // as a loss.
  战力: () => E.event(Evt.UI_FIGHT_TIP, stage, [1234, 1822]),
  战力降: () => E.event(Evt.UI_FIGHT_TIP, stage, [1822, 1234]),
});

// Within reach of the browser's console, where module variables are otherwise hidden.
Object.assign(globalThis, { stage, E, clock });
