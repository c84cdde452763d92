import { onTestFinished, vi } from "vitest";

/** Sets the clock to a local time such as "2026-03-02T20:00", until the test ends. */
export function at(time: string) {
  vi.useFakeTimers({ toFake: ["Date"] });
  vi.setSystemTime(new Date(time));
  onTestFinished(() => void vi.useRealTimers());
}
