/** Keeps keys for a tool that the browser would use for its own menus. */
export function keepKeys(...names: readonly string[]) {
  globalThis.addEventListener?.("keydown", (event) => {
    if (names.includes(event.key)) event.preventDefault();
  });
}
