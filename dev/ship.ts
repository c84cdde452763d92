// The home ship cut open, with a cabin of each kind: pull it about, tap a room, harvest its coin. The list furnishes the room
// that was tapped last, once "布置" has begun.
import { E } from "../src/common/E.ts";
import { Carrier, DecorationAreaType } from "../src/common/names/Carrier.ts";
import { Gacha } from "../src/common/names/Gacha.ts";
import { DBC } from "../src/config/DBC.ts";
import { clock } from "../src/engine/Clock.ts";
import { roomPicture } from "../src/features/ship/dormitory/FurnitureNode.ts";
import { CarrierComponent } from "../src/features/ship/level/CarrierComponent.ts";
import type { DecoConfig } from "../src/features/ship/level/Deco.ts";
import { CarrierRoomLayer } from "../src/features/ship/level/shipPlan.ts";
import type { CarrierRoomData } from "../src/features/ship/records.ts";
import { CabinType } from "../src/model/home/homeTypes.ts";
import { tellRefusal } from "../src/ui/refusal.ts";
import { current } from "../src/world/current.ts";
import { createMap } from "../src/world/flow/createMap.ts";
import "../src/world/signs/comps.ts";
import { World } from "../src/world/World.ts";
import { WorldType } from "../src/world/WorldType.ts";
import { Picker } from "./Picker.ts";
import { heroOf, prepareWorlds } from "./prepare.ts";
import { serveHere } from "./serveHere.ts";

const SHIP = 1112111121;
const HOUR = 3_600_000;

/**
 * From the area type in a decoration's row to the layer of the room that it goes on.
 */
const layers: Record<number, CarrierRoomLayer> = {
  [DecorationAreaType.Ground]: CarrierRoomLayer.Floor,
  [DecorationAreaType.Wall]: CarrierRoomLayer.Wall,
  [DecorationAreaType.Top]: CarrierRoomLayer.Ceil,
};

// Reads the tables first, since heroOf and the picker look up rows in them.
await prepareWorlds();
const { player, give } = await serveHere();
// Each command is awaited, so the loop below runs after all of them have been answered.
for (const type of [CabinType.Kitchen, CabinType.Dormitory]) await give(`cabin ${type}`);
const { cabins } = player.home;
for (const cabin of Object.values(cabins)) {
  // Moves the cabin's time 3,600,000 ms back, so whatever is reckoned from it starts with an hour
  // gone.
  cabin.time -= HOUR;
  // heroOf answers the same uid once the player has a hero of vocation 8, so several dormitories
  // would share him.
  if (cabin.type === CabinType.Dormitory) cabin.heroUid = heroOf(player, 8);
}

const world = new World(await createMap(SHIP));
// Set before the component is made, so that anything in it that asks for the current world finds
// this one.
Object.assign(current, { world, type: WorldType.Carrier });
const mode = new CarrierComponent(world);
world.mode = mode;
const { carrierCtrl: ship } = mode;

/**
 * The row gives both halves: its icon becomes the picture, its type the layer.
 */
const configOf = (id: number): DecoConfig => {
  const { type, activeIcon } = DBC.homeDecrate.need(id);
  return { view: roomPicture(activeIcon), layer: layers[type] };
};
const furniture = {
  deco: { title: "家具", ids: DBC.homeDecrate.keys(), name: (id: number) => DBC.homeDecrate.need(id).name },
};
/**
 * The callback reads the picker itself, so it can run only after the constructor has returned.
 * That self-reference is also why the type is written out. While no room is being edited, the
 * optional call skips its arguments too and nothing happens.
 */
const picker: Picker<"deco", number> = new Picker(furniture, "deco", 0, 3, () => {
  const { editing } = ship;
  editing?.newDeco(configOf(picker.id), editing.rect.centerX, editing.rect.centerY);
});
/** Does something with the chosen piece. */
const change = (text: string, act: (room: NonNullable<typeof ship.editing>) => unknown) =>
  picker.button(text, () => ship.editing?.selection && act(ship.editing));
picker.toggle(["布置", "完成"], false, (on) => (on ? ship.beginEditSelection() : ship.endEditSelection()));
// `change` acts only while a piece is selected, so the selection can't be null here or in the
// lines below.
change("复制", (room) => room.cloneDeco(room.selection!));
change("换成", (room) => room.changeSelection(configOf(picker.id)));
change("上移", (room) => room.moveUp(room.selection!));
change("下移", (room) => room.moveDown(room.selection!));
picker.button("退后", () => E.event(Carrier.Evt.ROOM_CLOSEUI, picker));

E.on(Carrier.Evt.ROOM_TOUCH_SHOWUI, picker, ({ mapPos }: CarrierRoomData) => {
  // Slots count one higher than mapPos: mapPos 0 is slot 1. selectRoom takes a point, and the
  // centre surely lies in the room.
  const { centerX, centerY } = ship.getRoomBySlot(mapPos + 1)!.rect;
  ship.selectRoom(centerX, centerY);
});
E.on(Gacha.Evt.GACHA_POP_REWARD_PANEL, picker, () => tellRefusal("收获了"));
// Turns milliseconds into seconds and caps the step at a thirtieth: after a stall of 500 ms the
// world moves on by 0.033 s, not by half a second.
clock.everyFrame(picker, () => world.update(Math.min(clock.delta / 1000, 1 / 30)));
Object.assign(globalThis, { ship, mode, player });
