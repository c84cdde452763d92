/*
 * Finds the name and picture for a line of talk and puts a picture on the left or the right image.
 */
import { resPaths } from "../../common/resPaths.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { Image } from "../../engine/controls/Image.ts";
import { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";
import { playerName } from "../../model/player/playerName.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";

const LEFT = -1;

interface Portraits {
  readonly image_l: Image;
  readonly image_r: Image;
}

export const portraitUrl = (name: string) => `${resPaths.RES_HERO_PIC_PATH}${name}.png`;

/**
 * Without a player or a main hero the comparison fails, and the girl's picture is used.
 */
const playerPortrait = () => (clientPlayer()?.hero.main?.sex === HeroSexEnum.Male ? "half_hero_boy" : "half_hero_girl");

/** Whose words a line of a talk are. */
export const speakerOf = ({ isPlayer, npcName, pic }: ExtRow<"npcChat">) =>
  isPlayer ? { name: playerName(), pic: playerPortrait() } : { name: npcName, pic };

/** Shows who speaks, on his side. */
export function showPortrait({ image_l, image_r }: Portraits, name: string, side: number) {
  // Only -1 means left; 0 counts as right. An empty name hides both images and leaves their skins
  // as they were.
  const isLeft = side === LEFT;
  image_l.visible = isLeft && name !== "";
  image_r.visible = !isLeft && name !== "";
  if (name) (isLeft ? image_l : image_r).skin = portraitUrl(name);
}
