/*
 * Places altars and chests from the map's points, asks the server for the reward of an opened box
 * and lets it fall into the world. A point yields an altar, or directly its chests; an altar calls
 * back into `createRewardBoxs` when it opens, and each chest calls `openOneRewardBox`. The drops
 * are collected by altar row, which `isPickedUp` reads later. Whether a point was opened before
 * comes from the player's data, not from the objects here.
 */
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask } from "../../../ui/refusal.ts";
import { current } from "../../current.ts";
import type { RewardAltarPoint } from "../../map/records.ts";
import { worldServices } from "../../services.ts";
import type { World } from "../../World.ts";
import { WorldType } from "../../WorldType.ts";
import type { Drop } from "../drop/Drop.ts";
import { MapObjects } from "../MapObjects.ts";
import { placeOf, stageOf } from "../stage.ts";
import { checkAltarFirstDrop, drawBoxes, isBoxPlace } from "./draws.ts";
import { RewardAltar } from "./RewardAltar.ts";
import { RewardBox } from "./RewardBox.ts";

/** The reward altars of a world and the chests that they bring. */
export class RewardBoxMgr extends MapObjects<RewardAltar | RewardBox> {
  /** What the boxes of an altar have given, by the altar's row. */
  private readonly dropDic = new Map<number, Drop[]>();

  constructor(private readonly world: World) {
    // The base constructor may keep this function but must not call it yet: `this` is unusable
    // until `super` returns, and `world` is assigned after that.
    super(() => this.placeAltars());
  }

  get rewardAltars(): RewardAltar[] {
    return this.all.filter((object) => object instanceof RewardAltar);
  }
  get rewardBoxs(): RewardBox[] {
    return this.all.filter((object) => object instanceof RewardBox);
  }

  altarRowOf({ rewardAltarCid }: RewardAltarPoint): Row<"mapItemAltar"> | undefined {
    return DB.MapItemAltarJson.get(rewardAltarCid);
  }

  private placeAltars(): (RewardAltar | RewardBox)[] {
    return this.world.records.rewardAltarPoints.flatMap((point): (RewardAltar | RewardBox)[] => {
      const row = this.altarRowOf(point);
      if (!row) return [];
      if (isBoxPlace(row)) return this.drawBoxes(point);
      if (row.replaceAltar && !checkAltarFirstDrop(row)) {
        // The point itself is rewritten before the draw, so `altarRowOf`, the position offset and
        // the key in `dropDic` all follow the replacement. With altar 10 replaced by 20, the drops
        // are filed under 20.
        point.rewardAltarCid = row.replaceAltar;
        return this.drawBoxes(point);
      }
      return [new RewardAltar(this.world, point, row, !this.checkBoxOpened(point), (at) => this.createRewardBoxs(at))];
    });
  }

  createRewardBoxs(point: RewardAltarPoint) {
    this.all.push(...this.drawBoxes(point));
  }

  private drawBoxes(point: RewardAltarPoint): RewardBox[] {
    const { world } = this;
    const row = this.altarRowOf(point);
    const map = world.level.mapOfIndex(point.mapIndex);
    if (!row || !map) return [];
    const heroes = stageOf(world)?.battleShared.battleHeroUids ?? [];
    // A hero who can't be found counts as vocation 0, so the list keeps one entry for each hero.
    const vocations = heroes.map((uid) => clientPlayer()?.hero.getHero(uid)?.cid ?? 0);
    // This is the imported function, not the method of the same name. It stops at the first slot
    // for which the point has no place.
    return drawBoxes(row, vocations, (slot) => point.createPoints.has(slot)).flatMap((drawn) => {
      if (drawn.row.isDirectGiveOut) {
        // No chest stands for such a box: its reward is requested at once.
        void this.openOneRewardBox(drawn.group, drawn.row.id, point);
        return [];
      }
      // The slot is known to exist, since the draw has just tested it. Places are relative to
      // their map: 250 on a map that begins at 1000 becomes 1250.
      const [x, y] = point.createPoints.get(drawn.slot)!.map(Number);
      return new RewardBox(world, this, point, drawn, map.x + x, map.y + y);
    });
  }

  /** Equipment and diamonds fall as they are, all else pours out as a fountain. */
  async openOneRewardBox(group: number, box: number, point: RewardAltarPoint) {
    const { world } = this;
    const place = placeOf(world, point);
    const asked = await ask(NetMgr.inst.rpc.storyInstance.rewardBoxFirstDrop(group, box, place));
    const reward = asked?.answer;
    if (!reward) return;
    // Booked before the test of `running`, so a reward still counts in the battle data when the
    // world has stopped during the wait for the server.
    if (current.type !== WorldType.RezirevaroMainCity) worldServices.battleData?.addReward(reward);
    if (!world.running) return;
    const [dx = 0, dy = 0] = this.altarRowOf(point)?.posOffset ?? [];
    const [x, y] = [point.x + dx, point.y + dy];
    // One item decides how the whole reward falls, with `items` going before `itemsTemp`. A reward
    // without items takes the fountain branch.
    const [first] = [...reward.items, ...reward.itemsTemp];
    const isDiamonds = first?.cid === CurrencyType.Diamond;
    const haul = this.dropDic.get(point.rewardAltarCid) ?? [];
    // The list is stored before it is handed on, so that `isPickedUp` sees the drops that are put
    // into it.
    this.dropDic.set(point.rewardAltarCid, haul);
    if (isDiamonds || DB.ItemJson.get(first?.cid)?.type === ItemType.Equip) {
      world.dropMgr.dropReward(reward, x, y, { haul }, !isDiamonds);
    } else world.dropMgr.rewardBoxDropShow(reward, x, y, haul);
    if (current.type === WorldType.Rezirevaro) stageOf(world)?.rules.stars.addOpenedBox();
  }

  /** Whether all is picked up that an altar has given, or the one in its place. */
  isPickedUp(altar: number): boolean {
    const given = [altar, DB.MapItemAltarJson.get(altar)?.replaceAltar ?? 0].map((id) => this.dropDic.get(id) ?? []);
    // The altar's own list goes before that of its replacement. If both are empty the answer is
    // false, so an altar that has given nothing doesn't count as picked up.
    const haul = given.find(({ length }) => length > 0);
    return !!haul?.every(({ destroyed }) => destroyed);
  }

  /** Whether the player has ever opened a box of this point. */
  checkBoxOpened(point: RewardAltarPoint): boolean {
    // The number combines index and id: id 5 on map index 2 gives 5 ^ 131072 = 131077, which keeps
    // equal ids on different maps apart.
    const [map, number] = placeOf(this.world, point);
    return Boolean(clientPlayer()?.storyInstance.instanceTreasure[map]?.[number]);
  }

  /** How many the player has opened on these maps. */
  getOpenRewardBoxNum(): number {
    const story = clientPlayer()?.storyInstance;
    const isHard = stageOf(this.world)?.levelDirector.difficulty === LevelDifficulty.Hard;
    const counts = isHard ? story?.treasureCountHard : story?.treasureCount;
    return this.world.level.mapInstances.reduce((sum, { instanceCFG }) => {
      // A map without a count adds 0, so counts of 3, none and 2 make 5.
      return sum + (counts?.[instanceCFG?.id ?? 0] ?? 0);
    }, 0);
  }
}
