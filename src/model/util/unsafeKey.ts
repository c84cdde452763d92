/** Keys that lead from plain data to the prototypes that all objects share. */
export const isUnsafeKey = (key: string): boolean =>
  key === "__proto__" || key === "constructor" || key === "prototype";
