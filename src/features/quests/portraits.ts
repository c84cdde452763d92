import { resPaths } from "../../common/resPaths.ts";
import type { Image } from "../../engine/controls/Image.ts";
import { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";

const LEFT = -1;

interface Portraits {
  readonly image_l: Image;
  readonly image_r: Image;
}

export const portraitUrl = (name: string) => `${resPaths.RES_HERO_PIC_PATH}${name}.png`;

export const playerPortrait = () =>
  clientPlayer()?.hero.main?.sex === HeroSexEnum.Male ? "half_hero_boy" : "half_hero_girl";

/** Shows who speaks, on his side. */
export function showPortrait({ image_l, image_r }: Portraits, name: string, side: number) {
  const isLeft = side === LEFT;
  image_l.visible = isLeft && name !== "";
  image_r.visible = !isLeft && name !== "";
  if (name) (isLeft ? image_l : image_r).skin = portraitUrl(name);
}
