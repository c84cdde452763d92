/** A save as JSON gives it, in the form of whichever version is being brought up. */
export type OldSave = Record<string, any>;

/**
 * What makes each version of the saves out of the one before it. A new step goes to the end; those that stand stay as they
 * are, since saves of every age pass through them. New fields need none: they get their initial values.
 */
export const steps: readonly ((save: OldSave) => void)[] = [];
