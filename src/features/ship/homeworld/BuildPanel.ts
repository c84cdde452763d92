/*
 * Fills the detail box of the building screen for one cabin or piece of furniture. showDecoration
 * and showCabin collect the data from the tables and the player's home, and both end in show,
 * unless a cabin may not be built yet, in which case lock gives the reason. The costs shown last
 * are kept for the list's renderer and for the owner of the panel.
 */
import { Carrier } from "../../../common/names/Carrier.ts";
import { DB } from "../../../config/DB.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import type { CabinType } from "../../../model/home/homeTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import type { ArkEditUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { showCost } from "../../gear/strengthen/showCost.ts";
import { CarrierMgr } from "../CarrierMgr.ts";

export const ROOM_PICTURES = "dynamic/datas/carrierRoom/";

/** What something costs that can be built, or which level of the ship allows it. */
export class BuildPanel {
  /**
   * Read from outside as well, to tell the player what he lacks when building is refused.
   */
  costs: readonly ItemSpec[] = [];

  constructor(private readonly view: ArkEditUI) {
    view.list_createCost.renderHandler = ({ control }: IconBigView, i) => showCost(control, this.costs[i]);
    this.hide();
  }

  hide() {
    this.view.img_createDetail.visible = false;
  }

  showDecoration(id: number) {
    const { name, desc, unActiveIcon } = DB.HomeDecrateJson.get(id)!;
    // Furniture takes up no room and brings no people, hence the two zeros.
    this.show(name, desc, unActiveIcon, [0, 0], NetMgr.inst.player.home.getAddDecorateCost(id));
  }

  showCabin(type: CabinType) {
    const { home } = NetMgr.inst.player;
    // Asks about the cabin that would come next: with two built, the level that unlocks the third.
    const next = CarrierMgr.inst.getAllArkCabinNumByType(type) + 1;
    const level = CarrierMgr.inst.getArkCabinUnlockLevel(next, type);
    // No level means that there can be no more of this kind. If the next one needs level 3 and the
    // home has level 2, the panel names level 3 instead of a price.
    if (!level || level > home.getHomeLevel()) return this.lock(level ? `方舟${level}级解锁` : "已上限");
    const { name, icon, type: room, population } = DB.HomeCabinJson.get(type)!;
    // Only cabins of the type Room count as a room; others show 0.
    const rooms = room === Carrier.RoomType.Room ? 1 : 0;
    this.show(name, name, icon, [rooms, population], home.getNumCfg(type)?.cost ?? []);
  }

  /**
   * Lock and details share the same box, so exactly one of them is visible.
   */
  private open(isLocked: boolean) {
    const { img_createDetail, img_lock, box_createDetail } = this.view;
    img_createDetail.visible = true;
    img_lock.visible = isLocked;
    box_createDetail.visible = !isLocked;
  }

  private lock(reason: string) {
    this.open(true);
    this.view.lab_lockMsg.text = reason;
  }

  private show(name: string, text: string, icon: string, [rooms, people]: number[], costs: readonly ItemSpec[]) {
    const view = this.view;
    this.open(false);
    view.img_createIcon.skin = ROOM_PICTURES + icon;
    view.lab_createName.text = name;
    view.lab_createMsg.text = text;
    view.lab_createCost1.text = `${rooms}`;
    view.lab_createCost2.text = `${people}`;
    // Has to be set before the list gets its array, since the renderer takes each price from here
    // by its index.
    this.costs = costs;
    view.list_createCost.array = [...costs];
  }
}
