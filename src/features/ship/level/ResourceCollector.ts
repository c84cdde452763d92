/*
 * Shows a bobbing coin while a room's cabin has output, and harvests it on a tap. `tick` creates
 * the coin when output appears and then animates it; a successful harvest announces the reward and
 * removes the coin, after which `tick` looks for output again.
 */
import { E } from "../../../common/E.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DB } from "../../../config/DB.ts";
import { Image } from "../../../engine/controls/Image.ts";
import type { Node } from "../../../engine/Node.ts";
import { harvestType } from "../../../model/home/homeTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import type { CarrierRoomData } from "../records.ts";

const BOB = 30;

/** Up to 1 and back once a second. */
const pingpong = (seconds: number) => 1 - Math.abs(2 * (seconds % 1) - 1);

/** A coin over a room whose cabin has brought something forth. A tap harvests it. */
export class ResourceCollector {
  private icon?: Image = undefined;
  private time = 0;

  constructor(
    private readonly parent: Node,
    private readonly room: CarrierRoomData,
    private readonly x: number,
    private readonly y: number,
  ) {}

  tick(dt: number) {
    // Output is looked for only while no coin hangs.
    if (!this.icon && this.hasOutput) this.createIcon();
    if (!this.icon) return;
    this.time += dt;
    const height = pingpong(this.time);
    this.icon.y = this.y - BOB * height;
    // Fades as it rises: at 0.25 seconds the height is 0.5, so the coin is 15 up with an alpha of
    // 0.75. At the top alpha is 0.5.
    this.icon.alpha = (1 - height) / 2 + 0.5;
  }

  private get hasOutput(): boolean {
    const { cabins } = this.room;
    // A cabin without a level row, or with no time set for its first output, never gets a coin.
    return !!cabins?.getLevelCfg()?.time[0] && cabins.getTimes(0) > 0;
  }

  private createIcon() {
    this.icon = this.parent.addChild(new Image());
    this.icon.skin = ResourceMgr.getIconUrl("item", DB.ItemJson.get(CurrencyType.Money)?.icon ?? "");
    this.icon.pos(this.x, this.y);
    this.icon.on("click", this.harvest, this);
    this.time = 0;
  }

  @oneAtATime
  private async harvest() {
    const harvest = await ask(NetMgr.inst.rpc.home.harvest(harvestType.cabin, this.room.dataIndex));
    // Without an answer the coin stays and can be tapped again.
    if (!harvest) return;
    E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [harvest.answer]);
    this.destroy();
  }

  destroy() {
    this.icon?.destroy();
    this.icon = undefined;
  }
}
