import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Listening } from "../../../common/Listening.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { BranchLineSubType, Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { swapPop } from "../../../common/swapPop.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { Reward } from "../../../net/answers.ts";
import type { IconEntry } from "../../../ui/icon/Icon.ts";
import type { Actor } from "../../actor/Actor.ts";
import { ActorType } from "../../actor/ActorType.ts";
import type { XY } from "../../level/Ground.ts";
import type { Part } from "../../Mode.ts";
import type { DropPoint } from "../../map/records.ts";
import type { Drops } from "../../offers.ts";
import type { World } from "../../World.ts";
import { placeOf, stageOf } from "../stage.ts";
import { burstPurse, sortBossDrop, spreadBossDrop } from "./bossLoot.ts";
import type { DropOrigin, DropPicture } from "./Drop.ts";
import { Drop } from "./Drop.ts";
import { DropSchedule } from "./DropSchedule.ts";
import { between } from "./launch.ts";
import { equipPosOf, getEquipPos, getRandomPosByBoss, getRandomStartPos } from "./places.ts";

const { Em } = UI.Icon;

/** The interface hears of what was picked up this often. */
const TELL_MS = 500;
/** Loot of the map: for each so many of a thing one lies there, up to the most. */
const PER_FIXED_DROP = 10_000;
const MOST_FIXED_DROPS = 10;
const EXP_PER_DROP = 100_000;
const BOSS = 5;
const ELITE = 1;

/** These lie there as one thing, however many they are. */
const PILES: number[] = [SpecialGachaType.Item, SpecialGachaType.Decorate, SpecialGachaType.Temp];

/** Each piece of those that lie one by one. */
const pieceOf = (entry: IconEntry): IconEntry => (entry.num > 1 ? { ...entry, num: 1 } : entry);

interface HeldBack {
  readonly entry: IconEntry;
  readonly picture: DropPicture;
  readonly point: DropPoint;
  readonly at: XY;
}

/** The loot that lies in a world, and all ways in which it comes there. */
export class DropMgr implements Drops, Part {
  readonly dropArray: Drop[] = [];
  /** Placed on the map and not yet picked up. */
  readonly perfabDrop: Drop[] = [];
  /** Drops of the map that wait for a skill or the end of a buff. */
  private readonly heldBack: HeldBack[] = [];
  private picked: IconEntry[] = [];
  private readonly bossLoot = new DropSchedule();
  private readonly fountain = new DropSchedule(() => this.tellGold());
  private fountainGold = 0;
  private isOver = false;
  private readonly listening = new Listening(this).on(Rezirevaro.Evt.CREATE_DROP, this.onCreateDrop);

  constructor(private readonly world: World) {
    clock.repeat(TELL_MS, this, this.tellPicked);
  }

  /** `dt` is in seconds. */
  update(dt: number) {
    const { dropArray } = this;
    // From the end, since the last one takes the place of one that goes.
    for (let i = dropArray.length - 1; i >= 0; i--) dropArray[i].update(dt);
    this.bossLoot.update(dt);
    this.fountain.update(dt);
  }

  destroy() {
    this.isOver = true;
    this.listening.end();
    clock.clearAll(this);
    for (const drop of this.dropArray) drop.destroy();
    this.dropArray.length = this.perfabDrop.length = this.heldBack.length = 0;
    this.bossLoot.clear();
    this.fountain.clear();
  }

  private add(entry: IconEntry, { x, y }: XY, origin?: DropOrigin, picture = this.getDropUrlAndType(entry)) {
    if (picture.kind === undefined) return;
    const drop = new Drop(this.world, picture, x, y, entry, origin);
    this.dropArray.push(drop);
    origin?.haul?.push(drop);
    if (drop.isFixedDrop) this.perfabDrop.push(drop);
  }

  /** The only way in which a drop goes. */
  removeDropArrayByDrop(drop: Drop) {
    if (!this.dropArray.includes(drop)) return;
    swapPop(this.dropArray, drop);
    if (this.perfabDrop.includes(drop)) swapPop(this.perfabDrop, drop);
    drop.destroy();
  }

  // ---- what was picked up

  pickUpObjectToUIShow({ dropItemData }: Drop) {
    this.picked.push(dropItemData);
  }

  private tellPicked() {
    if (this.picked.length === 0) return;
    const { picked } = this;
    this.picked = [];
    E.eventParam(Rezirevaro.Evt.GET_DROP_REWARD, this, picked);
  }

  // ---- how things look

  getDropUrlAndType({ type, cid }: IconEntry): DropPicture {
    const icon = (kind: SpecialGachaType, url = ""): DropPicture => {
      if (!url) console.error(`Nothing tells what ${cid} looks like on the ground`);
      return { kind, url, isIcon: true };
    };
    if (type === Em.Equip) {
      const row = DB.EquipJson.get(cid);
      return icon(SpecialGachaType.Equip, row && `${resPaths.RES_ITEM_PATH_URL}${row.icon}.png`);
    }
    if (type === Em.Decrate) {
      const row = DB.HomeDecrateJson.get(cid);
      return icon(SpecialGachaType.Decorate, row && resPaths.RES_CATTIERROOM_PATH + row.unActiveIcon);
    }
    const row = DB.LootControlJson.get(cid);
    if (row?.spine) return { kind: row.type, url: `${resPaths.RES_DROP_COIN_PATH_URL}${row.spine}.sk`, isIcon: false };
    if (row) return { kind: row.type, url: `${resPaths.RES_ITEM_PATH_URL}${row.icon}.png`, isIcon: true };
    console.error("掉落物掉了不在LootControl 的掉落物 ", { type, cid });
    return { url: "", isIcon: true };
  }

  /** @param isMerged coins of one kind come as one entry */
  private entriesOf(reward: Reward | null, isMerged = true): IconEntry[] {
    if (!reward || this.isOver) return [];
    return E.get(Gacha.Evt.GACHA_GET_DROPDATA_BY_GACHARESULT, this, [reward, isMerged]) ?? [];
  }

  // ---- placed on the map

  dropItemsByGachaId(point: DropPoint, x: number, y: number) {
    if (this.isOver || this.checkItemDroped(point)) return;
    const entries = E.get(Gacha.Evt.GACHA_GET_DROPDATA_BY_GACHAID, this, [point.dropId]);
    if (!entries) console.error(`警告： 该地图的固定掉落物配置有问题  [gachaId]=${point.dropId}`);
    for (const entry of entries ?? []) {
      const picture = this.getDropUrlAndType(entry);
      if (picture.kind === undefined) continue;
      if (!DB.LootControlJson.get(entry.cid)?.isInitCreator) {
        this.heldBack.push({ entry, picture, point, at: { x, y } });
        continue;
      }
      const count = Math.min(Math.max(1, Math.floor(entry.num / PER_FIXED_DROP)), MOST_FIXED_DROPS);
      for (let i = 0; i < count; i++) this.add(entry, { x, y }, { point }, picture);
    }
  }

  /** Whether the player has taken it in an earlier run. */
  private checkItemDroped(point: DropPoint): boolean {
    const [map, number] = placeOf(this.world, point);
    return Boolean(clientPlayer()?.storyInstance.instanceCurrency[map]?.[number]);
  }

  /** A skill was cast or a buff has ended, and something comes to light. */
  private onCreateDrop(trigger: number, id: number) {
    for (const { entry, picture, point, at } of this.heldBack) {
      const row = DB.LootControlJson.get(entry.cid);
      if (row?.triggerType !== trigger || row.triggerParams !== id) continue;
      if (this.dropArray.every(({ dropItemData }) => dropItemData !== entry)) this.add(entry, at, { point }, picture);
    }
  }

  // ---- of the fallen

  dropItemsByResult(from: Actor, reward: Reward | null) {
    const entries = this.entriesOf(reward);
    if (entries.length === 0) return;
    const row = from.type === ActorType.Monster ? DB.MonsterJson.get(from.typeID) : undefined;
    const isBoss = row?.type === BOSS;
    this.dropExp(from, entries, isBoss ? 4 : row?.eliteType === ELITE ? 2 : 0);
    if (isBoss) this.bossDrop(from, entries);
    else this.monsterDrop(from, entries);
  }

  /** The larger the body, the more orbs. The first one carries it all. */
  private dropExp(from: Actor, entries: readonly IconEntry[], extra: number) {
    const entry = entries.find(({ cid }) => cid === CurrencyType.HeroExp);
    if (!entry) return;
    const kind = Number.parseInt(stageOf(this.world)?.levelDirector.chapterCFG?.subType ?? "", 10);
    const ofStage = kind === BranchLineSubType.Exp ? GG.Setting.DROP_EXP_ADD_NUM : 0;
    const count = Math.ceil((from.fixWidth * from.fixHeight) / 10_000) + extra + ofStage;
    for (let i = 0; i < count; i++) this.add(i === 0 ? entry : { ...entry, num: 0 }, getRandomPosByBoss(from));
  }

  private monsterDrop(from: Actor, entries: readonly IconEntry[]) {
    let slot = 0;
    for (const entry of entries) {
      const { kind } = entry.cid === CurrencyType.HeroExp ? {} : this.getDropUrlAndType(entry);
      if (kind === undefined) continue;
      if (PILES.includes(kind)) this.add(entry, getRandomStartPos(from));
      else {
        for (let i = 0; i < Math.max(1, entry.num); i++) {
          const at = kind === SpecialGachaType.Equip ? equipPosOf(from, ++slot) : getRandomPosByBoss(from);
          this.add(pieceOf(entry), at);
        }
      }
    }
  }

  /** One after another, sorted, all at the place where the boss has died. */
  private bossDrop(from: Actor, entries: readonly IconEntry[]) {
    let slot = 0;
    for (const [entry, seconds] of spreadBossDrop(burstPurse(sortBossDrop(entries)))) {
      const isEquip = this.getDropUrlAndType(entry).kind === SpecialGachaType.Equip;
      const at = isEquip ? equipPosOf(from, ++slot) : getRandomPosByBoss(from);
      this.bossLoot.add(seconds, () => this.add(entry, at));
    }
  }

  // ---- at a point

  dropItemsByPos(items: readonly { cid: number; num: number }[], x: number, y: number, isShow: boolean) {
    if (this.isOver) return;
    for (const { cid, num } of items) this.dropEntry({ type: Em.Item, cid, num: isShow ? 0 : num }, { x, y });
  }

  /** @param isMerged coins of one kind lie there as one */
  dropReward(reward: Reward | null, x: number, y: number, origin: DropOrigin = {}, isMerged = true) {
    let equips = 0;
    for (const entry of this.entriesOf(reward, isMerged)) equips = this.dropEntry(entry, { x, y }, equips, origin);
  }

  /** Gives the number of pieces of equipment that lie there by now. */
  private dropEntry(entry: IconEntry, at: XY, equips = 0, origin?: DropOrigin): number {
    const { kind } = this.getDropUrlAndType(entry);
    const isPile = kind !== undefined && PILES.includes(kind);
    const isExp = entry.cid === CurrencyType.HeroExp;
    const count = Math.max(1, isExp ? Math.ceil(entry.num / EXP_PER_DROP) : isPile ? 1 : entry.num);
    for (let i = 0; i < count; i++) {
      const place = kind === SpecialGachaType.Equip ? getEquipPos(at.x, at.y, ++equips) : at;
      const share = isExp || isPile ? entry : pieceOf(entry);
      this.add(isExp && i > 0 ? { ...entry, num: 0 } : share, place, origin);
    }
    return equips;
  }

  /** The first of what a box holds shoots out of it as a fountain. */
  rewardBoxDropShow(reward: Reward | null, x: number, y: number, haul?: Drop[]) {
    const entries = this.entriesOf(reward);
    const [first] = entries;
    if (!first) return;
    for (const { cid, num } of entries) {
      const row = DB.ItemJson.get(cid);
      if (cid === CurrencyType.Money) this.fountainGold += num;
      else if (row?.useType === ItemUseType.GoldItem) this.fountainGold += num * row.useParam;
    }
    const { DROP_REWARD_BOX_GOLD_WAVE: waves, DROP_REWARD_BOX_GOLD_WAVE_NUM_RANGE: counts } = GG.Setting;
    // All show the same thing, but it is gained once.
    const others = { ...first, num: 0 };
    let seconds = 0;
    for (let wave = 1; wave <= waves; wave++) {
      const count = Math.ceil(between(counts[wave - 1]));
      for (let i = 0; i < count; i++) {
        const entry = wave === 1 && i === 0 ? first : others;
        this.fountain.add(seconds, () => this.add(entry, { x, y }, { wave, haul }));
      }
      seconds += GG.Setting.DROP_REWARD_BOX_GOLD_WAVE_INTERVAL[wave - 1];
    }
  }

  private tellGold() {
    E.event(Evt.TIP_NOTICE, this, [`${this.fountainGold}金币`]);
    this.fountainGold = 0;
  }

  // ---- of skills

  /** Something to be used at once, left by a skill or a trap. */
  fixedSkillItem(x: number, y: number, cid: number) {
    if (!this.isOver) this.add({ type: Em.Skill, cid, num: 1 }, { x, y });
  }

  dropSkillItem(from: Actor, cid: number, width: number) {
    const picture = this.getDropUrlAndType({ type: Em.Skill, cid, num: 1 });
    if (this.isOver || picture.kind === undefined) return;
    const kind = SpecialGachaType.RecorverItem;
    this.add({ type: Em.Skill, cid, num: 1 }, getRandomStartPos(from, width), {}, { ...picture, kind });
  }
}
