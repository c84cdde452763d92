/** A save as JSON gives it, in the form of whichever version is being brought up. */
export type OldSave = Record<string, any>;

/** The first two cabins of every ship stood in one place. */
function setCabinsApart({ home }: OldSave) {
  const [bridge, energy] = [home?.cabins?.[0]?.position, home?.cabins?.[1]?.position];
  const areTogether = !!bridge && !!energy && bridge.x === energy.x && bridge.y === energy.y;
  if (areTogether) energy.x += CABIN_WIDTH;
}

/** In tiles. */
const CABIN_WIDTH = 13;

/**
 * What makes each version of the saves out of the one before it. A new step goes to the end; those that stand stay as they
 * are, since saves of every age pass through them. New fields need none: they get their initial values.
 */
export const steps: readonly ((save: OldSave) => void)[] = [setCabinsApart];
