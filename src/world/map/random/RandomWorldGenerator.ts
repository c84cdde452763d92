import { assert } from "../../../common/assert.ts";
import { elementsIn } from "../../../common/elementsIn.ts";
import { loader } from "../../../engine/Loader.ts";
import { TMXMapResourceCache } from "../TMXMapResourceCache.ts";
import type { TMXWorld } from "../TMXWorld.ts";
import { MapTags } from "./MapTags.ts";
import { placeRooms } from "./placeRooms.ts";
import { Room } from "./Room.ts";

function parseRoom(element: Element): Room {
  assert(element.hasAttribute("text"), `an outline's <${element.tagName}> has no text`);
  const room = new Room(
    MapTags.getTags(
      element
        .getAttribute("text")!
        .split("&")
        .map((tag) => tag.trim()),
    ),
  );
  for (const child of elementsIn(element)) room.children.push(parseRoom(child));
  return room;
}

function setParents(room: Room) {
  for (const child of room.children) {
    child.parent = room;
    setParents(child);
  }
}

/** Joins rooms to a world after an outline that says what follows what. */
export const RandomWorldGenerator = {
  /** The first room of an outline. The rooms of its top level follow each other; all others branch off. */
  async loadRoom(url: string): Promise<Room> {
    const outline = await new Promise<Document | undefined>((resolve) => loader.load(url, resolve));
    const body = outline?.getElementsByTagName("body")[0];
    const wrapper = body && elementsIn(body)[0];
    const mainPath = wrapper ? parseRoom(wrapper).children : [];
    assert(mainPath.length > 0, `${url}: no outline with rooms`);
    for (let i = 1; i < mainPath.length; i++) mainPath[i - 1].children.unshift(mainPath[i]);
    setParents(mainPath[0]);
    return mainPath[0];
  },

  /** Chooses a map and a place for every room and puts them into the empty world. */
  async generate(world: TMXWorld, firstRoom: Room): Promise<void> {
    const rooms = firstRoom.flatten();
    rooms.forEach((room, index) => {
      room.index = index;
      room.collectConfigs();
    });
    assert(placeRooms(firstRoom), "generate world failed.");
    for (const room of rooms) room.selectInstance();
    const urls = rooms.map(({ mapCFG }) => `dynamic/datas/map/${mapCFG!.mapId}/${mapCFG!.file}.json`);
    const resources = assert(
      await TMXMapResourceCache.asyncBatchLoad(urls),
      `the maps of a generated world can't be had: ${urls.join(", ")}`,
    );
    rooms.forEach(({ mapCFG, instanceCFG, tx, ty, exitParams, links }, index) => {
      world.pushMap(mapCFG, instanceCFG, resources[index], tx, ty, exitParams, links);
    });
  },
};
