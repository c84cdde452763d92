/*
 * Checks in which order the bus calls its listeners, what a raise returns, and when a handler
 * record may be used again. Each test gets a new dispatcher and reads the calls from a shared list
 * of names. The pool of records and the row of ids outlive a test, so a record may already have
 * served an earlier one.
 */
import { beforeEach, expect, test } from "vitest";
import { E } from "./E.ts";
import { EventHandler } from "./EventHandler.ts";
import { EventPool } from "./EventPool.ts";
import { EvtDispatcher } from "./EvtDispatcher.ts";

let bus: EvtDispatcher;
let heard: string[];
/**
 * Gives a new function each time, so a test that calls `off` must keep the one it registered.
 */
const hear = (name: string) => () => void heard.push(name);
const owner = {};

beforeEach(() => {
  bus = new EvtDispatcher();
  heard = [];
});

test("all listeners hear a question, the first one's answer counts even when it is nothing", () => {
  bus.on("ask", owner, hear("first"));
  bus.on("ask", owner, () => {
    heard.push("second");
    return 2;
  });
  expect(bus.get("ask")).toBeUndefined();
  expect(heard).toEqual(["first", "second"]);
  expect(bus.get("never heard of")).toBeUndefined();
});

test("arguments come as one list or spread", () => {
  const given: unknown[][] = [];
  bus.on("tell", owner, (...args) => given.push(args));
  bus.event("tell", owner);
  bus.event("tell", owner, [1, 2]);
  bus.eventParam("tell", owner);
  bus.eventParam("tell", owner, 1, 2);
  expect(given).toEqual([[], [1, 2], [], [1, 2]]);
});

test("a one-shot is heard once, also when its listener raises the event again afterwards", () => {
  bus.once("start", owner, hear("once"));
  // Raised from the second listener, when the one-shot has already been removed. The list grows
  // from 1 to 2 to 3 names, and at 3 the nesting stops.
  bus.on("start", owner, () => heard.length < 3 && heard.push("more") && bus.event("start"));
  bus.event("start");
  expect(heard).toEqual(["once", "more", "more"]);
});

test("a one-shot that throws stays", () => {
  let tries = 0;
  bus.once("start", owner, () => {
    if (tries++ === 0) throw new Error("not yet");
  });
  // The throw skips the removal that follows the call, so the second raise finds the listener
  // again and the third doesn't.
  expect(() => bus.event("start")).toThrow("not yet");
  bus.event("start");
  bus.event("start");
  expect(tries).toBe(2);
});

test("listeners that leave during a dispatch are not called, those that join wait for the next", () => {
  const second = hear("second");
  const late = hear("late");
  bus.once("go", owner, () => {
    heard.push("first");
    bus.off("go", owner, second);
    // Takes a record from the pool, where the one that has just left must not lie yet.
    bus.on("go", owner, late);
  });
  bus.on("go", owner, second);
  // Walks the two records it began with. `off` has emptied the second, so it is skipped, and
  // `late` stands only in the list that replaced this one.
  bus.event("go");
  expect(heard).toEqual(["first"]);
  bus.event("go");
  expect(heard).toEqual(["first", "late"]);
});

test("one off removes every listener of the pair and leaves an empty list behind", () => {
  const listen = hear("twice");
  bus.on("go", owner, listen);
  bus.on("go", owner, listen);
  bus.on("go", {}, listen);
  expect(bus.event("go")).toHaveLength(3);
  bus.off("go", owner, listen);
  expect(bus.event("go", owner)).toEqual([[undefined, owner]]);
  bus.event("something else");
  expect(bus.event("unknown")).toBeUndefined();
});

test("a raise inside a raise of the same event keeps both lists of answers", () => {
  let inner: unknown;
  bus.on("deep", owner, (level: number) => {
    // Copies the values out at once, because the next outermost raise blanks the answers.
    if (level === 1) inner = bus.event("deep", "inner", [2])?.map(([answer]) => answer);
    return level;
  });
  expect(bus.event("deep", "outer", [1])).toEqual([[1, "outer"]]);
  expect(inner).toEqual([2]);
});

test("a handler that has gone back to the pool calls nothing and goes back only once", () => {
  const handler = EventHandler.create(owner, hear("loaded"), true);
  handler.run();
  // Finds no listener any more, calls nothing and tries to return the record again.
  handler.run();
  handler.recover();
  expect(heard).toEqual(["loaded"]);
  expect(EventPool.ins.getPool("EventHandler").filter((idle) => idle === handler)).toHaveLength(1);
});

test("a handler that is given back during its own call serves nobody else before the call ends", () => {
  const handler = EventHandler.create(
    owner,
    () => {
      // Only empties the record while its call runs, so `create` has to take another one.
      handler.recover();
      next = EventHandler.create(owner, hear("next"), true);
    },
    true,
  );
  let next = handler;
  handler.run();
  next.run();
  expect(heard).toEqual(["next"]);
});

test("handlers and the bus number from one row", () => {
  // A pooled record keeps its old id. Only a newly built one takes the latest number, which the
  // next reading of `E.id` follows.
  EventPool.ins.clearPool("EventHandler");
  const { _eventId } = EventHandler.create(owner, hear("a"));
  expect(E.id).toBe(_eventId + 1);
});
