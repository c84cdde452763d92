import type { Pictures } from "../Picture.ts";
import { common, common2 } from "./common.ts";
import { fight } from "./fight.ts";
import { growth } from "./growth.ts";
import { guild } from "./guild.ts";
import { hub } from "./hub.ts";
import { icons } from "./icons.ts";
import { numbers } from "./numbers.ts";
import { opening } from "./opening.ts";
import { places } from "./places.ts";
import { people, talk } from "./talk.ts";
import { title } from "./title.ts";

/** Everything that screens and code name themselves. */
export const screenPictures = (): Pictures => ({
  ...title,
  ...opening,
  ...common,
  ...common2,
  ...hub,
  ...numbers,
  ...fight,
  ...growth,
  ...places,
  ...guild,
  ...talk,
  ...icons,
  ...people,
});
