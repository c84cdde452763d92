/*
 * Checks that a RoomDraft, saved through the server's own method, comes back as the same room. The
 * server's player is watched, and each change is patched into a second player, the client, from
 * which drafts are drawn up. A test edits a draft, sends its changes with save or send, and then
 * reads the client again. So a fault in the draft, in the server's rules or in the patches shows
 * up as a difference. Small tables installed before each test replace the game's configuration.
 */
import { beforeEach, expect, test } from "vitest";
import type { Caller } from "../../../../server/calls/method.ts";
import { findMethod } from "../../../../server/calls/services.ts";
import { seededRandom } from "../../../common/random.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import type { Dressing } from "../../../model/home/dressRoom.ts";
import { CabinType } from "../../../model/home/homeTypes.ts";
import { Player } from "../../../model/player/Player.ts";
import { setGlobalPlayer } from "../../../model/player/rootPlayer.ts";
import { TaskState } from "../../../model/quest/questTypes.ts";
import { applyPatch } from "../../../model/schema/applyPatch.ts";
import { heroTables } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { watchObj } from "../../../model/watch/watchObj.ts";
import { RoomDraft } from "./RoomDraft.ts";

const [Floor, Carpet, Chair, Bed] = [2010001, 2010002, 2010003, 2010004];
const [Wall, Paper, Window] = [2020001, 2020002, 2020003];
const [Ceiling, Beams] = [2030001, 2030002];
const furniture = [Chair, Bed, Window];
const backdrops = [Floor, Carpet, Wall, Paper, Ceiling, Beams];
/**
 * Used both as decorateNum in the tables and as the limit given to place, so that draft and server
 * agree on it.
 */
const Most = 6;

/** The client repeats what changes on the server. */
let client: Player;
let player: Player;
let uid: number;

beforeEach(() => {
  // The type is the third digit of the id: 2010003 / 10000 gives 201, and 201 % 10 gives 1. Walls
  // with 202 get 2, ceilings with 203 get 3.
  const row = (id: number, typeId: number, suitId = 0) => ({ id, type: Math.floor(id / 10000) % 10, typeId, suitId });
  const remove = installTables({
    ...heroTables,
    homeDecrate: [
      ...backdrops.map((id) => row(id, 1, id === Paper ? 3 : 0)),
      { ...row(Chair, 2), taskChance: [1], homeDecrateTask: [7] },
      row(Bed, 3, 3),
      row(Window, 2, 4),
    ],
    task: [{ id: 7 }],
    homeDecrateSuit: [{ id: 3, schedule: 1 }],
    homeDormisryLevel: [{ id: 1, roomNum: 1, decorateNum: Most }],
    homeRoomDeafultDecrate: [{ id: 1, groundId: Floor, wallId: Paper, topId: Ceiling }],
  });
  // Must be there before the server's player changes for the first time, because each change is
  // patched into it. The trip through JSON keeps the two from sharing objects.
  client = new Player();
  player = watchObj(new Player(), (path, action, data) => {
    applyPatch(client, JSON.parse(JSON.stringify({ path, action, data })));
  });
  setGlobalPlayer(player);
  player.createTime = 1;
  player.hero.addHero(8, 1, HeroSexEnum.Male);
  player.home.createCabin(CabinType.Dormitory, 0);
  // createCabin has moved the counter on, so the new cabin has the number before it.
  uid = player.home.uid - 1;
  player.home.putonCabin(uid, { x: 0, y: 0, z: 0 });
  player.home.cabins[uid].addRoom(uid, 1);
  // Three of each, few enough that the random edits can run out of a thing.
  for (const id of [...furniture, ...backdrops]) player.homeDecorate.add(id, 3);
  // Vitest runs a function returned from beforeEach after the test, which takes the tables out
  // again.
  return remove;
});

const room = () => client.home.cabins[uid].rooms.room[1];
const drawUp = () => new RoomDraft(room(), client.homeDecorate.bag);

/**
 * Sends only the difference between the draft and the room as the client knows it.
 */
const save = (draft: RoomDraft) => send(draft.changesTo(room()));

function send({ remove, add, move, change }: Dressing) {
  // Passes the arguments through JSON as a connection would, so the server gets copies and nothing
  // that JSON cannot carry.
  const args = JSON.parse(JSON.stringify([uid, 1, remove, add, move, change]));
  findMethod("Home.setRoomDecorate")!({ player } as Caller, args);
}

/**
 * Backdrops are compared by id alone, pieces in full and in their order.
 */
const seenIn = ({ pieces, backdrops }: RoomDraft) => ({ pieces, backdrops: backdrops.map(({ id }) => id) });
const ownedIn = (draft: RoomDraft) => [...furniture, ...backdrops].map((id) => draft.getDecNum(id));

test("a room comes back as it was saved, whatever the player did to it", () => {
  // A fixed seed repeats the same edits in each run, so a round that fails can be found again by
  // its number.
  const random = seededRandom(5);
  // Gives undefined for an empty list, as in a room without pieces; the edit loop skips such a
  // turn.
  const any = <T>(from: readonly T[]): T => from[Math.floor(random() * from.length)];
  // Rounds build on one another: each begins with the room the last one saved.
  for (let round = 0; round < 1000; round++) {
    const draft = drawUp();
    for (let edits = Math.floor(random() * 6); edits > 0; edits--) {
      const piece = any(draft.pieces);
      // Furniture is listed twice, which makes 6 of 12 entries, so pieces and backdrops are
      // equally likely.
      const id = any([...furniture, ...furniture, ...backdrops]);
      const deed = random();
      // About 2 in 100 edits clear the room and up to 0.5 puts something up. If none of it is
      // left, the turn falls through and takes a piece down instead.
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
    // A draft drawn from a saved room must find nothing to change, or saving twice would alter it.
    expect(back.changesTo(room())).toEqual({ remove: [], add: [], move: [], change: [] });
  }
});

const none = { suitId: -1, index: -1 };
/**
 * The default previous, -1 and -1, names no other piece.
 */
const put = (id: number, index: number, previous = none) => ({ id, index, x: 0, y: 0, scaleX: 1, previous });

// Three chairs are owned. One stands in the room and the request gives it back, so three could be
// put up again and the fourth is too many. In the last case previous points to index 5, where
// nothing stands.
test.each([
  ["more than he owns", [1, 2, 3, 4].map((index) => put(Chair, index)), "decorate_not_enough"],
  ["two things in one place", [put(Chair, 1), put(Chair, 1)], "have_decrate"],
  ["wallpaper on the floor", [put(Chair, 1), put(Wall, 2)], "invalid_type"],
  ["a chair on nothing", [put(Chair, 1, { suitId: 0, index: 5 })], "invalid_index"],
])("a save with %s changes nothing", (_, add, code) => {
  const draft = drawUp();
  draft.place(Chair, 0, 0, Most);
  save(draft);
  const before = JSON.stringify(client);
  // Each bad request also holds a valid removal. Were that carried out before the rest is checked,
  // the comparison below would show it.
  expect(() => send({ remove: [{ suitId: 0, index: 0 }], add, move: [], change: [] })).toThrow(code);
  expect(JSON.stringify(client)).toBe(before);
});

test("an errand that nobody has accepted goes along with its furniture", () => {
  const offers = () => Object.values(client.guide.decrateTask).map(({ index, state }) => [index, state]);
  const draft = drawUp();
  draft.place(Chair, 0, 0, Most);
  save(draft);
  expect(offers()).toEqual([[0, TaskState.Unclaimed]]);
  // Removes the chair at index 0 and puts one at 4 in a single request. The offer of the first
  // must vanish and the new chair bring its own.
  send({ remove: [{ suitId: 0, index: 0 }], add: [put(Chair, 4)], move: [], change: [] });
  expect(offers()).toEqual([[4, TaskState.Unclaimed]]);
});
