type Class<T = any> = new () => T;

const classes = new Map<string, Class>();

/** Names a class for scene files. Naming it again replaces the class. */
export function registerClass(name: string, kind: Class) {
  classes.set(name, kind);
}

export function classNamed<T = any>(name: string): Class<T> | undefined {
  return classes.get(name);
}

export const registeredNames = (): Iterable<string> => classes.keys();
