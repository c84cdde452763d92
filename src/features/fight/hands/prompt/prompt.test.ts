/*
 * Sends the prompt manager the events that controls and things send, then presses and releases the
 * button and checks who was called. One manager serves all tests, with a bare stub for the hand.
 * Before each test its offers, the pause and the recorded calls are cleared, and afterwards the
 * clock is reset.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../../common/E.ts";
import { HandCtrlTriggerType, Rezirevaro } from "../../../../common/names/Rezirevaro.ts";
import { clock } from "../../../../engine/Clock.ts";
import type { HandCtrlMgr } from "../HandCtrlMgr.ts";
import { HandMapObjTriggerMgr } from "./HandMapObjTriggerMgr.ts";

const { SHOW_CTRL_BTN, CLOSE_CTRL_BTN, SHOW_HAND_TRIGGER_BTN, CLOSE_HAND_TRIGGER_BTN } = Rezirevaro.Evt;
const tell = (event: string, ...args: unknown[]) => E.eventParam(event, tell, ...args);

const hand = {
  isWorldPause: false,
  isShowuseBulidingBtn: false,
  gateId: 0,
  tryEnterTransport: vi.fn(),
  triggerUseTrap: vi.fn(),
};
const around = new HandMapObjTriggerMgr(hand as unknown as HandCtrlMgr);

beforeEach(() => {
  vi.clearAllMocks();
  hand.isWorldPause = false;
  around.clear();
  return () => clock.reset();
});

const frames = (count: number) => {
  for (let i = 0; i < count; i++) clock.step(16);
};

test("the button is for one thing, and for the rest when that has gone", () => {
  const chest = { showTriggerEff: vi.fn() };
  tell(SHOW_CTRL_BTN, "btn_gate", 7);
  tell(SHOW_HAND_TRIGGER_BTN, HandCtrlTriggerType.RewardBox, chest);
  // Offers are matched by identity, so closing a different object leaves the chest where it is.
  tell(CLOSE_HAND_TRIGGER_BTN, { another: "chest" });
  // The stub has no hero to measure from, so both distances count as 0 and the later offer, the
  // chest, wins.
  around.press();
  expect(chest.showTriggerEff).toHaveBeenCalledOnce();
  expect(hand.tryEnterTransport).not.toHaveBeenCalled();
  // A chest is opened once. The gate is still there.
  around.press();
  expect(chest.showTriggerEff).toHaveBeenCalledOnce();
  expect(hand.tryEnterTransport).toHaveBeenCalledOnce();
  expect(hand.gateId).toBe(7);
  tell(CLOSE_CTRL_BTN, "btn_gate");
  expect([around.offer, hand.gateId]).toEqual([undefined, 0]);
});

test("the button is for the nearest, however the hero came there, and stays where it is held", () => {
  const chest = { showTriggerEff: vi.fn(), body: { x: 100, y: 0 } };
  const altar = { handBtnTrigger: vi.fn(), body: { x: 300, y: 0 } };
  const stand = (x: number) => Object.assign(hand, { handlerActor: { x, y: 0 } });
  stand(150);
  tell(SHOW_HAND_TRIGGER_BTN, HandCtrlTriggerType.RewardBox, chest);
  tell(SHOW_HAND_TRIGGER_BTN, HandCtrlTriggerType.Altar, altar);
  expect(around.offer?.of).toBe(chest);
  stand(250);
  expect(around.offer?.of).toBe(altar);
  around.press();
  // Now he is 50 from the chest and 150 from the altar, but a held offer goes before any distance.
  stand(150);
  expect(around.offer?.of).toBe(altar);
  around.release();
  expect(around.offer?.of).toBe(chest);
});

test("an altar may be pressed again, and hears when the finger lifts", () => {
  const altar = { handBtnTrigger: vi.fn() };
  const cancel = vi.fn();
  tell(SHOW_HAND_TRIGGER_BTN, HandCtrlTriggerType.Altar, altar, cancel);
  around.press();
  expect(cancel).not.toHaveBeenCalled();
  around.release();
  around.press();
  expect([altar.handBtnTrigger.mock.calls.length, cancel.mock.calls.length]).toEqual([2, 1]);
});

test("things are pushed for as long as the button is held, they are in reach and time passes", () => {
  // Asking again only updates the place of the known offer. Adding it anew would withdraw the held
  // one and end the pushing.
  const frame = () => tell(SHOW_CTRL_BTN, "btn_use");
  frame();
  around.press();
  for (let i = 0; i < 3; i++) {
    frame();
    frames(1);
  }
  expect(hand.triggerUseTrap).toHaveBeenCalledTimes(3);
  hand.isWorldPause = true;
  frames(2);
  hand.isWorldPause = false;
  // Withdrawing what is held also stops its frame timer, so the two frames after the pause push
  // nothing.
  tell(CLOSE_CTRL_BTN, "btn_use");
  frames(2);
  expect(hand.triggerUseTrap).toHaveBeenCalledTimes(3);
  frame();
  around.press();
  frames(1);
  around.release();
  frames(2);
  expect(hand.triggerUseTrap).toHaveBeenCalledTimes(4);
});

test("no gate is passed while the world stands still", () => {
  tell(SHOW_CTRL_BTN, "btn_gate", 7);
  hand.isWorldPause = true;
  // Controls are offered under a string, and those are refused during a pause. A chest is offered
  // as an object and would still open.
  around.press();
  expect(hand.tryEnterTransport).not.toHaveBeenCalled();
});
