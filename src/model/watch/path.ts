/** Between the property names on the way from the root to a value. */
export const PATH_SEPARATOR = ".";

export function concat(path: string, key: PropertyKey | undefined): string {
  if (key === undefined || key === "") return path;
  return path ? path + PATH_SEPARATOR + String(key) : String(key);
}

/** Without the last segment. */
export const initial = (path: string): string => path.slice(0, Math.max(0, path.lastIndexOf(PATH_SEPARATOR)));

/** Without the leading `subPath`. */
export const after = (path: string, subPath: string): string => (subPath ? path.slice(subPath.length + 1) : path);

export function walk(path: string, visit: (segment: string) => void) {
  if (!path) return;
  for (const segment of path.split(PATH_SEPARATOR)) visit(segment);
}
