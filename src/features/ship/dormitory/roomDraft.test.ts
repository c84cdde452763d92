import { beforeEach, expect, test } from "vitest";
import { seededRandom } from "../../../common/random.ts";
import { dressRoom } from "../../../model/home/dressRoom.ts";
import { CabinType } from "../../../model/home/homeTypes.ts";
import type { Player } from "../../../model/player/Player.ts";
import { heroTables, newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { RoomDraft } from "./RoomDraft.ts";

const [Floor, Carpet, Chair, Bed] = [2010001, 2010002, 2010003, 2010004];
const [Wall, Paper, Window] = [2020001, 2020002, 2020003];
const [Ceiling, Beams] = [2030001, 2030002];
const furniture = [Chair, Bed, Window];
const backdrops = [Floor, Carpet, Wall, Paper, Ceiling, Beams];
const Most = 6;

let player: Player;
let uid: number;

beforeEach(() => {
  const row = (id: number, typeId: number, suitId = 0) => ({ id, type: Math.floor(id / 10000) % 10, typeId, suitId });
  const remove = installTables({
    ...heroTables,
    homeDecrate: [
      ...backdrops.map((id) => row(id, 1, id === Paper ? 3 : 0)),
      row(Chair, 2),
      row(Bed, 3, 3),
      row(Window, 2, 4),
    ],
    homeDecrateSuit: [{ id: 3, schedule: 1 }],
    homeDormisryLevel: [{ id: 1, roomNum: 1, decorateNum: Most }],
    homeRoomDeafultDecrate: [{ id: 1, groundId: Floor, wallId: Paper, topId: Ceiling }],
  });
  player = newPlayer();
  player.home.createCabin(CabinType.Dormitory, 0);
  uid = player.home.uid - 1;
  player.home.putonCabin(uid, { x: 0, y: 0, z: 0 });
  player.home.cabins[uid].addRoom(uid, 1);
  for (const id of [...furniture, ...backdrops]) player.homeDecorate.add(id, 3);
  return remove;
});

const room = () => player.home.cabins[uid].rooms.room[1];
const drawUp = () => new RoomDraft(room(), player.homeDecorate.bag);
const save = (draft: RoomDraft) =>
  expect(dressRoom(player.home.cabins[uid], uid, 1, JSON.parse(JSON.stringify(draft.changesTo(room()))))[0]).toBe(true);

const seenIn = ({ pieces, backdrops }: RoomDraft) => ({ pieces, backdrops: backdrops.map(({ id }) => id) });
const ownedIn = (draft: RoomDraft) => [...furniture, ...backdrops].map((id) => draft.getDecNum(id));

test("a room comes back as it was saved, whatever the player did to it", () => {
  const random = seededRandom(5);
  const any = <T>(from: readonly T[]): T => from[Math.floor(random() * from.length)];
  for (let round = 0; round < 1000; round++) {
    const draft = drawUp();
    for (let edits = Math.floor(random() * 6); edits > 0; edits--) {
      const piece = any(draft.pieces);
      const id = any([...furniture, ...furniture, ...backdrops]);
      const deed = random();
      if (deed < 0.02) draft.clear();
      else if (deed < 0.5 && draft.getDecNum(id) > 0) {
        if (backdrops.includes(id)) draft.changeBackdrop(id);
        else draft.place(id, Math.floor(random() * 900), 0, Most);
      } else if (!piece) continue;
      else if (deed < 0.65) draft.takeDown(piece);
      else if (deed < 0.85) draft.shift(piece, any([-1, 1]));
      else Object.assign(piece, { x: piece.x + 20, scaleX: -piece.scaleX });
    }
    save(draft);
    const back = drawUp();
    expect(seenIn(back), `round ${round}`).toEqual(seenIn(draft));
    expect(ownedIn(back)).toEqual(ownedIn(draft));
    expect(back.changesTo(room())).toEqual({ remove: [], add: [], move: [], change: [] });
  }
});
