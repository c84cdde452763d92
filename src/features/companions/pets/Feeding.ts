/*
 * Lists the pet food in the bag and feeds it for as long as a finger stays on a cell. A press
 * starts a clock whose ticks call bite; each bite flies an icon to the pet and then waits for the
 * eat callback. held says which food is under the finger, and isBusy keeps bites from overlapping.
 * Letting go, a refused bite, food that has run out or the end of the list stops the clock.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { Image } from "../../../engine/controls/Image.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { List } from "../../../engine/controls/List.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { tween } from "../../../engine/Tween.ts";
import type { Item } from "../../../model/item/Item.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import { sortByScore } from "../../../model/util/sortByScore.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { Nothing, wayTo } from "../../../ui/Nothing.ts";
import { ItemMgr } from "../../rewards/ItemMgr.ts";

const TICK_MS = 50;
/** Between two bites. */
const BITE_TICKS = 2;
/** Bites fly ever faster while the finger stays. */
const FLIGHT_MS = 100;
/**
 * However long the finger stays, a flight never gets shorter than this.
 */
const SHORTEST_MS = 50;
const SIZE = 60;
const MOUTH_Y = -50;
const SOUND = 111;
/** Sells food. */
const SHOP = 49;

interface Place {
  list: List;
  /** Where bites fly. */
  sky: Node;
  /** Where the pet stands. */
  pet: Node;
}

/** The food in the bag. Bite by bite it flies to the pet for as long as a finger rests on it. */
export class Feeding {
  private food: Item[] = [];
  private readonly nothing: Nothing;
  /**
   * Undefined while no finger feeds. begin takes hold only when it is empty, and bite does nothing
   * without it.
   */
  private held?: Item;
  /**
   * Ticks since the press. They set the rhythm of the bites and also shorten the flights.
   */
  private ticks = 0;
  /** From the beginning of a flight until the server has answered. */
  isBusy = false;

  /** @param eat answers whether the pet took the bite */
  constructor(
    private readonly place: Place,
    private readonly eat: (food: Item) => Promise<boolean>,
  ) {
    const { list } = place;
    list.renderHandler = (cell: Node, index) => this.showFood(cell, this.food[index]);
    list.pointerHandler = ({ type }: Touch, index) => {
      if (type === "down") this.begin(this.food[index]);
      else if (type === "up" || type === "out") this.letGo(this.food[index]);
    };
    // The clock runs apart from the view and would go on ticking after the list is gone.
    list.once("destroyed", this.stop, this);
    this.nothing = new Nothing(list.parent as Node, list);
  }

  show() {
    // Sorted by id first and by quality second: the ids matter only among foods of equal quality,
    // which relies on sortByScore leaving ties in order.
    const byId = sortByScore(ItemMgr.ins.getItemsByItemUseType(ItemUseType.PetFood), ({ cid }) => -cid);
    this.food = sortByScore(byId, (item) => item.getCfg()!.quality);
    this.place.list.array = this.food;
    if (this.food.length > 0) this.nothing.show();
    else this.nothing.show("它饿了，可是背包里没有点心。", wayTo("前往商店", SHOP));
    // Food that is used up drops out of the list, which ends the feeding although the finger is
    // still down.
    if (this.held && !this.food.includes(this.held)) this.stop();
  }

  private showFood(cell: Node, { cid, num }: Item) {
    const { control } = cell.childByName<IconBigView>("icon_itemPet")!;
    control.isShowTip = false;
    control.setData(UI.Icon.Em.Item, cid);
    control.setName("");
    control.setCount(`经验+${DBC.item.need(cid).useParam}`, GG.Setting.COLOR_GREEN);
    cell.childByName<Label>("lab_count")!.text = String(num);
  }

  private begin(food: Item) {
    // A second finger on another food changes nothing until the first lets go.
    if (this.held) return;
    this.held = food;
    this.ticks = 0;
    clock.repeat(TICK_MS, this, this.tick);
  }

  private tick() {
    // Ticks 0, 2, 4 and so on try a bite, one every 100 ms. If the one before is still busy the
    // try is dropped, not queued.
    if (this.ticks++ % BITE_TICKS === 0) void this.bite();
  }

  /** A tap too short for the clock is a bite, too. */
  private letGo(food: Item) {
    if (food !== this.held) return;
    // Must come before stop: bite copies held before its first await, and after stop it would find
    // nothing to eat.
    if (this.ticks === 0) void this.bite();
    this.stop();
  }

  stop() {
    this.held = undefined;
    clock.clear(this, this.tick);
  }

  private async bite() {
    // The copy lets a bite already in the air be eaten although letGo clears held meanwhile.
    const { held, isBusy } = this;
    if (!held || isBusy) return;
    this.isBusy = true;
    E.event(Evt.SOUND_PLAY, this, [SOUND]);
    await this.fly(held);
    // If the list was destroyed during the flight, eat is not called and the food is not used.
    const isEaten = !this.place.list.destroyed && (await this.eat(held));
    this.isBusy = false;
    if (!isEaten) this.stop();
  }

  private fly(food: Item): Promise<void> {
    const { list, sky, pet } = this.place;
    const cell: Node | undefined = list.cellAt(this.food.indexOf(food));
    // Food without a visible cell skips the flight, and the bite goes straight on to eat.
    if (!cell) return Promise.resolve();
    // Centers the icon on the cell: a cell 100 wide gives an offset of 20. Start and goal go
    // through stage coordinates because cell, pet and sky each have their own.
    const from = cell.toStage((cell.width - SIZE) / 2, (cell.height - SIZE) / 2);
    // Puts the middle of the icon at (0, -50) of the pet, so its corner lands at (-30, -80).
    const to = pet.toStage(-SIZE / 2, MOUTH_Y - SIZE / 2);
    const icon = ResourceMgr.getIconUrl(UI.Icon.PathEm.Item, food.getCfg()!.icon);
    const bite = sky.addChild(Object.assign(new Image(), { skin: icon, width: SIZE, height: SIZE }));
    bite.position.copyFrom(sky.fromStage(from.x, from.y));
    const { x, y } = sky.fromStage(to.x, to.y);
    // Settles when the icon is destroyed, which the end of the tween does too. Waiting for the
    // tween alone could leave bite hanging and isBusy set.
    return new Promise((resolve) => {
      // With the screen goes the flight.
      bite.once("destroyed", () => resolve());
      // A tap flies 100 ms. The first bite of a longer press flies 99, since tick has already
      // counted, and from 50 ticks on, about 2.5 seconds, each takes 50.
      tween(bite, { x, y }, Math.max(SHORTEST_MS, FLIGHT_MS - this.ticks), { done: () => bite.destroy() });
    });
  }
}
