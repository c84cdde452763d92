import { isGivenName } from "../../src/model/player/givenName.ts";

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

/** Each player fought the bosses alone. What they owed him, or a fight that was under way, brings the most that it could. */
function payOldHunts(save: OldSave) {
  if (!save.desk?.bosses) return;
  const { bosses, ...desk } = save.desk;
  const isDue = (life?: OldSave) => life?.isOwed || (life?.since && !life.end);
  const due = Object.keys(bosses).filter((cid) => isDue(bosses[cid]));
  save.desk = { ...desk, spoils: Object.fromEntries(due.map((cid) => [cid, 2])) };
}

/** Whoever had chosen a name was called so, but his hero wasn't. */
function nameMainHero({ name, hero }: OldSave) {
  const main = hero?.heros?.[1];
  if (main && name && !isGivenName(name)) main.name = name;
}

/**
 * What makes each version of the saves out of the one before it. A new step goes to the end; those that stand stay as they
 * are, since saves of every age pass through them. New fields need none: they get their initial values.
 */
export const steps: readonly ((save: OldSave) => void)[] = [setCabinsApart, payOldHunts, nameMainHero];
