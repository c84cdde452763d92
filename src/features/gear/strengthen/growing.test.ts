/*
 * Plays through growth, gear, pet and wing screens the way a player would, and checks the model
 * and the visible texts afterwards. A single `game` serves the tests: they write levels, pieces
 * and materials straight into `game.player`, open a screen by name, press its buttons and read the
 * result back. Four kinds of growth share one parametrised test through the table `ways`; the rest
 * have scenarios of their own. Buttons that answer by event are tried by firing that event and
 * letting the game settle before anything is read.
 */
import { describe, expect, test, vi } from "vitest";
import { ItemId } from "../../../../data/tables/itemIds.ts";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Artifact, TipTitleDataType } from "../../../common/names/Artifact.ts";
import { Bag } from "../../../common/names/Bag.ts";
import { Equip } from "../../../common/names/Equip.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { Ride } from "../../../common/names/Ride.ts";
import { UI } from "../../../common/names/UI.ts";
import { Wing } from "../../../common/names/Wing.ts";
import { DBC } from "../../../config/DBC.ts";
import { StatModType } from "../../../config/StatModType.ts";
import { StatType } from "../../../config/StatType.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import { Panel } from "../../../engine/controls/Panel.ts";
import { input } from "../../../engine/Input.ts";
import type { Node } from "../../../engine/Node.ts";
import { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { AddType } from "../../../model/equip/AddType.ts";
import { EquipIdentify } from "../../../model/equip/EquipIdentify.ts";
import { EquipPos } from "../../../model/equip/EquipPos.ts";
import type { Item } from "../../../model/item/Item.ts";
import { now } from "../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { current } from "../../../world/current.ts";
import { RideMgr } from "../../companions/mounts/RideMgr.ts";
import { FunOpenMgr } from "../../quests/functions/FunOpenMgr.ts";
import { Game } from "../../testing/game.ts";
import { WingMgr } from "../wings/WingMgr.ts";

const { UICtrlEnum } = UI;
const [Sword, BlueSword, Talent, Whistle] = [21001, 21002, 801, 1085003];

const game = new Game();
// Reading `ins` builds the managers. WingMgr registers its listeners in its constructor, so
// without this line the gem events in the last test would go unanswered.
void [RideMgr.ins, WingMgr.ins];
const hero = () => game.player.hero.main;

/**
 * Hands over the materials of a price, or one less of each kind when `isEnough` is false: a price
 * of 3 leaves 2, and a price of 1 leaves nothing to create. Ids below 1000 are plain counts that
 * get overwritten, while the others become new items beside those already in the bag.
 */
function give(specs: readonly ItemSpec[], isEnough = true) {
  const { item } = game.player;
  for (const { cid, count } of specs) {
    const held = isEnough ? count : count - 1;
    if (cid < 1000) item.items[cid] = held;
    else if (held > 0) item.create(cid, held);
  }
}

/**
 * Puts a sword on the main hero. The piece is created in the bag, so it is taken out of `bagDict`
 * by hand; otherwise it would be worn and carried at once. It is returned by way of the slot, so
 * that tests hold the very object the slot hands out.
 */
function wearSword(): Item {
  const sword = game.player.item.create(Sword, 1);
  sword.equip!.identify = EquipIdentify.CanNot;
  game.player.item.bagDict.delete(sword.uid);
  hero().equip.getSlot(EquipPos.Weapon, true).equip = sword;
  return hero().equip.getSlot(EquipPos.Weapon).equip!;
}

/**
 * Builds the artifact by hand and sets it in slot 1, at star 3 and level 1. It never enters
 * `artifacts.bagDict`, so tests that count that bag see just what they put there.
 */
function wearWhistle(): Artifacts {
  const artifact = Object.assign(new Artifacts(), { uid: 9, cid: Whistle, star: 3, level: 1 });
  hero().artifacts.getSlot(1, true).artifacts = artifact;
  return hero().artifacts.getSlot(1).artifacts!;
}

/**
 * One kind of growth as the shared test needs it. Everything that depends on state is a function,
 * read at the moment of the call. `open` has to run first, because for gear and artifacts it is
 * what fills the slot that `cost`, `grown` and `top` look into.
 */
interface Way {
  screen: string;
  button: string;
  open(): Promise<unknown>;
  cost(): readonly ItemSpec[];
  grown(): number;
  /** As far as it goes. */
  top(): void;
  /**
   * What the player is told when material is short, and below it what he is told at the end.
   */
  lack: string;
  full: string;
}

/**
 * `screen` is where the button sits, which need not be what `open` opens: both riding entries open
 * RideMainCtrl with a page number, and the button is on the page.
 */
const ways: Record<string, Way> = {
  horsemanship: {
    screen: UICtrlEnum.RideStarCtrl,
    button: "btn_starUp",
    open: () => game.open(UICtrlEnum.RideMainCtrl, [1]),
    cost: () => game.player.horse.getLevelupCost(),
    grown: () => game.player.horse.level,
    top: () => Object.assign(game.player.horse, { level: 21 }),
    lack: "所需道具不足",
    full: "骑术已满级",
  },
  "a talent of a rider": {
    screen: UICtrlEnum.RideMasterCtrl,
    button: "btn_levelUp",
    open: () => game.open(UICtrlEnum.RideMainCtrl, [2]),
    cost: () => hero().horseTalent.getLevelupCost(Talent),
    grown: () => hero().horseTalent.getLevel(Talent),
    top: () => Object.assign(hero().horseTalent.talentLevel, { [Talent]: 60 }),
    lack: "所需道具不足",
    full: "精通已满级",
  },
  "worn gear": {
    screen: UICtrlEnum.EquipStrengthenLevelUpCtrl,
    button: "btn_strenthen",
    open: () => game.open(UICtrlEnum.EquipStrengthenLevelUpCtrl, [EquipPos.Weapon, wearSword()]),
    cost: () => hero().equip.getSlot(EquipPos.Weapon).equip!.getLevelupCost(AddType.equipLevelup, 1),
    grown: () => hero().equip.getSlot(EquipPos.Weapon).equip!.level,
    // The last key of the level table stands for the end, so a longer table needs no change here
    // as long as its keys ascend.
    top: () => Object.assign(hero().equip.getSlot(EquipPos.Weapon).equip!, { level: DBC.heroEquipLevel.keys().at(-1) }),
    lack: "消耗道具不足",
    full: "强化等级已满",
  },
  "an artifact": {
    screen: UICtrlEnum.ArtifactsLevelUpCtrl,
    button: "btn_strenthen",
    open: () => game.open(UICtrlEnum.ArtifactsLevelUpCtrl, [wearWhistle()]),
    cost: () => hero().artifacts.getSlot(1).artifacts!.getLevelupCost(1),
    grown: () => hero().artifacts.getSlot(1).artifacts!.level,
    top: () => Object.assign(hero().artifacts.getSlot(1).artifacts!, { level: 20 }),
    lack: "消耗道具不足",
    full: "强化等级已满",
  },
};

// The dot follows the means for one more level. Material for two levels is given after opening
// with nothing: the first press leaves enough for another level, so the dot shows, and the second
// uses up the rest, so it goes.
test("a dot tells that an artifact can be strengthened", async () => {
  hero().level = 20;
  const artifact = wearWhistle();
  game.player.item.items = {};
  const screen = UICtrlEnum.ArtifactsLevelUpCtrl;
  const dot = () => game.view(screen).btn_strenthen.childByName("sp_redPoint")!.visible;
  await game.open(screen, [artifact]);
  expect(dot()).toBe(false);
  give(artifact.getLevelupCost(2));
  await game.press(screen, "btn_strenthen");
  expect(dot()).toBe(true);
  await game.press(screen, "btn_strenthen");
  expect(dot()).toBe(false);
});

// The spare sword is of the same kind as the worn one, so a single level is enough to make it the
// weaker piece. StrengthenPopup sends UPDATE_QUICKUSE_VIEW after a successful step, and the offer
// has to close on its own.
test("nobody is offered a piece that the worn one has outgrown", async () => {
  hero().level = 20;
  const worn = wearSword();
  const item = game.player.item.create(Sword, 1);
  give(worn.getLevelupCost(AddType.equipLevelup, 1));
  const { EquipStrengthenLevelUpCtrl, QuickUsePopCtrl } = UICtrlEnum;
  await game.open(QuickUsePopCtrl, [{ item, replaceHeroUid: hero().uid }, QuickUse.Type.MainCity]);
  await game.open(EquipStrengthenLevelUpCtrl, [EquipPos.Weapon, worn]);
  // Checked before the press too, since an offer that had never opened would also count as closed
  // at the end.
  expect(UiCtrl.get(QuickUsePopCtrl)!.isOpen).toBe(true);
  await game.press(EquipStrengthenLevelUpCtrl, "btn_strenthen");
  expect([worn.level, UiCtrl.get(QuickUsePopCtrl)!.isOpen]).toEqual([1, false]);
});

// Runs three steps for each entry of `ways`. One short of the price, the level stays and the lack
// is told; with exactly the price, it rises by one and nothing is left over; at the top, it stays
// although the price has been given.
test.each(Object.entries(ways))("%s grows for exactly its price, and never past its end", async (_, way) => {
  hero().level = 20;
  game.player.horse.activeTime = { 1: now(), 2: now(), 3: now() };
  game.player.item.items = {};
  await way.open();
  const press = () => game.press(way.screen, way.button);
  const before = way.grown();
  // Kept from before the growth, because `cost()` asks the model anew and the level has moved on
  // by the time the leftovers are counted.
  const cost = way.cost();

  give(cost, false);
  await press();
  expect([way.grown(), game.told.mock.lastCall]).toEqual([before, [way.lack]]);

  // The short supply is still in the bag and would add up with the new one. For a price of 3 that
  // makes 2 + 3 = 5, and the 2 left over would break the check for zero. Plain counts need no
  // clearing, as `give` overwrites them.
  game.player.item.bagDict.clear();
  give(cost);
  await press();
  expect([way.grown(), cost.map(({ cid }) => game.player.item.getItemNum(cid))]).toEqual([
    before + 1,
    cost.map(() => 0),
  ]);

  way.top();
  const last = way.grown();
  // Pays whatever is still asked at the top, so that the refusal comes from the end being reached
  // and not from a lack.
  give(way.cost());
  await press();
  expect([way.grown(), game.told.mock.lastCall]).toEqual([last, [way.full]]);
});

// Covers a talent held back by the one before it, then takes all eight to level 60 and looks at
// the last one.
test("every talent of a rider can be brought to its end, and tells on the way what it needs", async () => {
  const { horseTalent } = hero();
  const talents = Array.from({ length: 8 }, (_, i) => Talent + i);
  game.player.horse.activeTime = { 1: now(), 2: now(), 3: now() };
  horseTalent.talentLevel = { [Talent]: 12, [Talent + 1]: 9 };
  await game.open(UICtrlEnum.RideMainCtrl, [2]);
  const page = await game.see(UICtrlEnum.RideMasterCtrl);
  // Boxes count from 1, as box 8 is the last of the eight. Box 2 is therefore the second talent,
  // and the first stands at 12, short of the 20 that the text asks for.
  page.box_2.emit("click");
  await game.press(UICtrlEnum.RideMasterCtrl, "btn_levelUp");
  expect([page.lab_tip.text, game.told.mock.lastCall]).toEqual(["需上一个精通达到20级", ["需上一个精通达到20级"]]);
  // The order matters: when a talent takes its last step from 59 to 60, the one before it is
  // already at 60. The step goes straight to the server call, past the button.
  for (const talent of talents) {
    horseTalent.talentLevel[talent] = 59;
    give(horseTalent.getLevelupCost(talent));
    await NetMgr.inst.rpc.horse.talentLevelup(hero().uid, talent);
  }
  // Chooses the last talent, so that the tip read next belongs to it.
  page.box_8.emit("click");
  expect([Object.values(horseTalent.talentLevel), page.lab_tip.text]).toEqual([talents.map(() => 60), "精通已满级"]);
});

// Two artifacts of the same kind and star lie ready as 21 and 22. Material alone isn't enough: the
// first press changes nothing because none of them has been chosen. After the second in the list
// is confirmed, the star rises to 4, 22 is used up and 21 remains.
test("an artifact takes others for its star, just those that the player has chosen", async () => {
  const whistle = wearWhistle();
  whistle.level = 10;
  const { bagDict } = game.player.artifacts;
  for (const uid of [21, 22]) bagDict.set(uid, Object.assign(new Artifacts(), { uid, cid: Whistle, star: 3 }));
  give(whistle.getAddStarCost());
  const popup = await game.open(UICtrlEnum.ArtifactsStarUpCtrl, [whistle]);
  await game.press(UICtrlEnum.ArtifactsStarUpCtrl, "btn_addStar");
  expect([whistle.star, bagDict.size]).toEqual([3, 2]);
  // The first cost cell opens the list to choose from.
  popup.img_costContainer.childAt(0).emit("click");
  const choice = await game.see(UICtrlEnum.ArtifactsAddStarPopCtrl);
  choice.list_artifacts.pointerHandler({ type: "click" }, 1);
  await game.press(UICtrlEnum.ArtifactsAddStarPopCtrl, "btn_sure");
  await game.press(UICtrlEnum.ArtifactsStarUpCtrl, "btn_addStar");
  expect([whistle.star, bagDict.values().map(({ uid }) => uid)]).toEqual([4, [21]]);
});

// The ring is opened before the popup and stays open, so its label has to follow the step from
// level 1 to 2 without being opened again.
test("the ring around a hero shows how far an artifact has just been strengthened", async () => {
  hero().level = 20;
  const artifact = wearWhistle();
  const ring = await game.open(UICtrlEnum.ArtifactsRingCtrl);
  await game.open(UICtrlEnum.ArtifactsLevelUpCtrl, [artifact]);
  give(artifact.getLevelupCost(1));
  await game.press(UICtrlEnum.ArtifactsLevelUpCtrl, "btn_strenthen");
  expect(ring.view1.lab_strengLv.text).toBe("2级");
});

// The bag holds uids 0, 1 and 2 with stars 3, 3 and 4. The list offers the two of star 3; both are
// clicked, and the later click replaces the earlier, so uid 1 alone is reported.
test("of artifacts of one kind and star the player can choose one", async () => {
  const { bagDict } = game.player.artifacts;
  for (const [uid, star] of [3, 3, 4].entries())
    bagDict.set(uid, Object.assign(new Artifacts(), { uid, cid: Whistle, star }));
  const chosen = vi.fn();
  E.on(Artifact.Evt.SELECT_ADD_STAR_ARTIFACTS, chosen, chosen);
  const vocation = DBC.artifacts.need(Whistle).vocation;
  const { list_artifacts } = await game.open(UICtrlEnum.ArtifactsAddStarPopCtrl, [
    Artifact.ArtifactAddStarType.addStarArtifact,
    { cid: Whistle, star: 3, vocation },
  ]);
  for (const index of [0, 1]) list_artifacts.pointerHandler({ type: "click" }, index);
  await game.press(UICtrlEnum.ArtifactsAddStarPopCtrl, "btn_sure");
  // Must name the same owner and handler as `E.on`. It comes before the check, so a failing one
  // doesn't leave the listener behind.
  E.off(Artifact.Evt.SELECT_ADD_STAR_ARTIFACTS, chosen, chosen);
  expect([list_artifacts.array.length, chosen.mock.calls.map(([{ uid }]) => uid)]).toEqual([2, [1]]);
});

// Follows one mount through its states: refused without the price, activated with it, ridden,
// left. The visible button changes with each state, and `curHorse` is 0 while none is ridden.
test("a mount is called with its reins, ridden, and left again", async () => {
  const { horse } = game.player;
  const page = await game.open(UICtrlEnum.RideMainCtrl).then(() => game.see(UICtrlEnum.RideInfoCtrl));
  const press = (button: string) => game.press(UICtrlEnum.RideInfoCtrl, button);
  await press("btn_activation");
  expect([horse.isActived(1), game.told.mock.lastCall]).toEqual([false, ["所需道具不足"]]);
  give(horse.getActiveCost(1));
  await press("btn_activation");
  expect([horse.isActived(1), page.btn_activation.visible, page.btn_ride.visible]).toEqual([true, false, true]);
  await press("btn_ride");
  expect([horse.curHorse, page.btn_cancelRide.visible]).toEqual([1, true]);
  await press("btn_cancelRide");
  expect([horse.curHorse, page.btn_ride.visible]).toEqual([0, true]);
});

// The panel multiplies by five: 123 becomes +615. A percentage is kept in hundredths of a percent,
// so 500 is 5% for one hero and +25% for five. Labels without a leading plus are left out of the
// comparison.
test("what all five heroes gain together is five times what one gains", async () => {
  const specs = [
    { type: StatType.ATK, mod: StatModType.BaseValue, value: 123 },
    { type: StatType.ATK, mod: StatModType.BasePct, value: 500 },
  ];
  const panel = E.get(Ride.Evt.GET_RIDE_ATTR_INFO, null, [specs, new Panel()])!;
  const texts = Array.from({ length: panel.childCount }, (_, i) => (panel.childAt(i) as Label).text);
  expect(texts.filter((text) => text.startsWith("+"))).toEqual(["+615", "+25%"]);
});

describe("pets", () => {
  const open = () => game.open(UICtrlEnum.PetMainCtrl);
  // Presses the first food and lets go at once, then moves the engine clock on by 200 and waits
  // until pending work has settled, so that the outcome can be read.
  const bite = async (page: any) => {
    page.list_foodList.pointerHandler({ type: "down" }, 0);
    page.list_foodList.pointerHandler({ type: "up" }, 0);
    clock.run(200);
    await game.settle();
  };

  test("who has none learns where the first one comes from", async () => {
    const page = await open();
    expect([page.img_msg.visible, page.box_msg.visible]).toEqual([false, false]);
    // The hint is the last child of the message background.
    const [hint] = page.img_msgBg.children.slice(-1);
    expect([hint.visible, hint.btn_way.label]).toEqual([true, "前往历练"]);
  });

  // Two portions of lamp oil are given. The first bite takes the pet from level 1 to 2 and leaves
  // one portion; then the level is set to 10, and the next bite is refused and leaves that portion
  // alone.
  test("one eats until it is full grown, and then nothing more; in a fight it uses what it has learnt", async () => {
    const { pet, item } = game.player;
    pet.addPet(ItemId.LanternImp);
    const renewSkills = vi.fn();
    const fighter = { type: ActorType.Pet, typeID: ItemId.LanternImp, getComp: () => ({ unit: { renewSkills } }) };
    current.world = { actors: [fighter] } as never;
    item.create(ItemId.LampOil, 2);
    const page = await open();
    await game.press(UICtrlEnum.PetMainCtrl, "btn_petLvUp");
    await bite(page);
    expect([pet.pets[1].level, item.getItemNum(ItemId.LampOil), page.lab_chosFoodPetLv.text]).toEqual([2, 1, "2级"]);
    pet.pets[1].level = 10;
    await bite(page);
    expect([item.getItemNum(ItemId.LampOil), game.told.mock.lastCall]).toEqual([1, ["等级已满"]]);
    expect(renewSkills).toHaveBeenCalledOnce();
    // The current world is shared between tests, so it is taken away again for those that follow.
    current.world = undefined;
  });

  test("what its skill does stays to be read until something else is pressed", async () => {
    game.player.pet.addPet(ItemId.LanternImp);
    const page = await open();
    // Goes through `input` instead of emitting on the node, because the tip has to notice taps
    // that land on other nodes.
    const tap = async (node: Node) => {
      input.send(node, "click");
      await game.settle();
    };
    // Neither a tap on the tip itself nor one on another skill may close it; the level button,
    // which has nothing to do with skills, does.
    await tap(page.skillCell_skill0.icon);
    const tip = await game.see(UICtrlEnum.SkillTipCtrl);
    await tap(tip.img_bg);
    await tap(page.skillCell_skill1.icon);
    expect(UiCtrl.get(UICtrlEnum.SkillTipCtrl)?.isOpen).toBe(true);
    await tap(page.btn_petLvUp);
    expect(UiCtrl.get(UICtrlEnum.SkillTipCtrl)?.isOpen).toBe(false);
  });
});

describe("at the smith's", () => {
  const PAGES = { identify: 1, gems: 2 };
  // Opens the smith's on one page. Both functions are marked open beforehand. The gems page is a
  // screen of its own inside EquipIdentifyCtrl, hence it is awaited under its own name.
  const open = async (page: number) => {
    void FunOpenMgr.ins;
    for (const opener of [48, 49]) game.player.functionOpen.open[opener] = true;
    await game.open(UICtrlEnum.EquipIdentifyCtrl, [page]);
    return game.see(page === PAGES.gems ? UICtrlEnum.GemMosaicCtrl : UICtrlEnum.EquipIdentifyCtrl);
  };
  // An identified sword in the bag with so many holes. The gem panel shows one child per hole,
  // which is how the tests below recognise the chosen piece.
  const piece = (holes: number) => {
    const item = game.player.item.create(BlueSword, 1);
    Object.assign(item.equip!, { identify: EquipIdentify.Complete, holesCount: holes });
    return item;
  };
  // Finds the hint by its label, as the first child that has a `lab_text`.
  const hintOf = (page: any) => page.children.find((child: any) => child.lab_text);

  test("gear without holes says so and leads to a piece that has some", async () => {
    expect(hintOf(await open(PAGES.gems)).btn_way.label).toBe("前往鉴定");
    // Closed so that the next opening starts afresh, with the two pieces in the bag.
    UiCtrl.close(UICtrlEnum.EquipIdentifyCtrl);
    const [plain, good] = [piece(0), piece(2)];
    // The page starts on the new piece, here the one without holes, so that the hint has a reason
    // to appear and somewhere to lead.
    plain.isNew = true;
    good.isNew = false;
    const hint = hintOf(await open(PAGES.gems));
    expect([hint.lab_text.text, hint.btn_way.label]).toEqual(["这件装备没有宝石孔。", "换一件有孔的"]);
    hint.btn_way.emit("click");
    expect([hint.visible, game.view(UICtrlEnum.GemMosaicCtrl).panel.childCount]).toEqual([false, 2]);
  });

  test("whoever comes from a piece's panel finds it chosen for gems", async () => {
    for (const opener of [48, 49]) game.player.functionOpen.open[opener] = true;
    // Different numbers of holes tell the pieces apart: two children mean the wanted one, one
    // child would mean the other.
    const [, wanted] = [piece(1), piece(2)];
    await game.open(UICtrlEnum.RoleMainCtrl);
    await game.see(UICtrlEnum.BagCtrl);
    E.event(Bag.TipBtnEm.MOSAIC, null, [wanted]);
    expect((await game.see(UICtrlEnum.GemMosaicCtrl)).panel.childCount).toBe(2);
  });
});

// Both swords are of one kind, yet the worn one is missing from the list since `wearSword` took it
// out of the bag. Nothing is clicked in the list, so confirming has to work with the piece that
// the picker offers by itself.
test("the picker offers what fits the place, and puts on what is confirmed", async () => {
  const worn = wearSword();
  const better = game.player.item.create(Sword, 1);
  better.equip!.identify = EquipIdentify.CanNot;
  await game.open(UICtrlEnum.RoleMainCtrl);
  await game.see(UICtrlEnum.BagCtrl);
  E.event(Equip.Evt.EQUIP_EQUIPBAG_VIEW, null, [worn]);
  const picker = await game.see(UICtrlEnum.EquipBagCtrl);
  expect(picker.list_bag.array).toEqual([better]);
  await game.press(UICtrlEnum.EquipBagCtrl, "btn_confirm");
  expect(hero().equip.getSlot(EquipPos.Weapon).equip!.uid).toBe(better.uid);
  expect(game.view(UICtrlEnum.EquipBagCtrl)).toBeFalsy();
});

test("beside a piece in the bag the player can see what he wears in its place", async () => {
  const worn = wearSword();
  await game.open(UICtrlEnum.RoleMainCtrl, [0, null, game.player.item.create(BlueSword, 1)]);
  await game.see(UICtrlEnum.BagCtrl);
  const shown = vi.fn();
  E.on(Evt.UI_NEW_TIP_SHOW, shown, shown);
  // No artifact is worn, so the first kind must show nothing. The single tip expected comes from
  // the second kind and holds the worn sword.
  for (const kind of [TipTitleDataType.artifact, TipTitleDataType.equip])
    E.event(Evt.UI_NEW_TIP_COMPARE_CLICK, null, [kind]);
  E.off(Evt.UI_NEW_TIP_SHOW, shown, shown);
  expect(shown.mock.calls.map(([, [[{ item }]]]) => item)).toEqual([worn]);
});

// Replacing puts the spare gem on and returns the worn one to the bag; taking off then empties the
// slot and leaves both in the bag, free to be decomposed.
test("the buttons beside a gem of the wings keep what they promise", async () => {
  const { wingGem } = game.player;
  const [worn, spare] = [2100001, 2100002].map((cid) => wingGem.create(cid));
  const inWings = () => hero().wingGem.getSlot(1).gem;
  // The arguments are the hero's uid, the slot and the gem's uid.
  await NetMgr.inst.rpc.wingGem.puton(1, 1, worn.uid);
  E.event(Wing.Evt.REPLACE_GEM, null, [inWings()]);
  // An event gives nothing to await, so the server call behind it is waited for here.
  await game.settle();
  expect([inWings()!.uid, Object.keys(wingGem.bag)]).toEqual([spare.uid, [`${worn.uid}`]]);
  E.event(Wing.Evt.PUT_OFF_GEM, null, [inWings()]);
  await game.settle();
  expect([inWings(), WingMgr.getCanDecomposeGemUid()]).toEqual([null, [worn.uid, spare.uid]]);
});
