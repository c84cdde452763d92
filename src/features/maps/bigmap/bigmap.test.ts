import { expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { SmallMap } from "../../../common/names/SmallMap.ts";
import { TeleportAltarState } from "../../../model/chapters/storyTypes.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import type { TeleportAltar } from "../../../world/objects/places/TeleportAltar.ts";
import { worldServices } from "../../../world/services.ts";
import { Journey } from "./Journey.ts";
import { MapMaskMgr } from "./MapMaskMgr.ts";

test("an altar is chosen by one tap and reached by a second; asleep ones and the first one can't be", () => {
  const altar = (uid: number, state = TeleportAltarState.Actived) =>
    ({ uid, state, teleportPoint: { id: uid, x: uid, y: 0 } }) as TeleportAltar;
  const [start, near, far, asleep] = [altar(1), altar(2), altar(3), altar(4, TeleportAltarState.UnActive)];
  const records: TeleportAltar[] = [];
  const altars = {
    getRecordTeleportAltars: () => records,
    setRecordTeleportAltar: (each: TeleportAltar) => records.push(each),
    removeRecordByIndex: (i: number) => records.splice(i, 1),
    beginTeleport: vi.fn(),
  };
  const leave = vi.fn();
  const way = { clear() {}, line() {} };
  const journey = new Journey(altars as never, way as never, 1, leave);
  // No altar is on record yet, so there is no start and the tap changes nothing.
  journey.onSelectTeleportAltar(near);
  expect(records).toEqual([]);
  records.push(start);
  // The start and the sleeping altar are refused. `near` is recorded, `far` replaces it, and
  // `near` replaces `far`, which makes its last tap here a first one again.
  for (const each of [start, asleep, near, far, near]) journey.onSelectTeleportAltar(each);
  expect(records).toEqual([start, near]);
  expect(leave).not.toHaveBeenCalled();
  journey.onSelectTeleportAltar(near);
  expect([altars.beginTeleport, leave].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test("the hero's way is remembered point by point until the next world", () => {
  const hero = { type: ActorType.Hero, x: 0, y: 0 };
  worldServices.handCtrl = { handlerActor: hero } as never;
  // The first use of `inst` subscribes to the events, so it has to come before the walk.
  const { inst } = MapMaskMgr;
  const points = () => [...(inst as any).points.values()].flat().map(({ x }: { x: number }) => x);
  const walkTo = (x: number, who = hero) => {
    who.x = x;
    E.event(SmallMap.Evt.UPDATE_ACTOR_MOVE, null, [who as never]);
  };
  // A point covers 9 below to 10 above itself. From 100 that takes in 109.5, floored to 109, as
  // well as 110 and 91, while 111 and 90 become points of their own.
  for (const x of [100, 109.5, 110, 111, 91, 90]) walkTo(x);
  // A copy with the same fields is not the controlled hero, who is compared by identity.
  walkTo(500, { ...hero });
  expect(points()).toEqual([100, 111, 90]);
  E.event(Evt.UI_WORLD_LOADED, null, [2]);
  expect(points()).toEqual([]);
  worldServices.handCtrl = undefined;
});
