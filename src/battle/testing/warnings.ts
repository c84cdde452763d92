import { onTestFinished, vi } from "vitest";

/** The lines that the running test logs as warnings or errors from now on. They don't reach the console. */
export function warnings(): string[] {
  const lines: string[] = [];
  for (const kind of ["warn", "error"] as const) {
    const spy = vi.spyOn(console, kind).mockImplementation((...values) => void lines.push(values.join(" ")));
    onTestFinished(() => spy.mockRestore());
  }
  return lines;
}
