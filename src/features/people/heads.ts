import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import type { Image } from "../../engine/controls/Image.ts";
import { MainHeroManVocation } from "../../model/hero/Hero.ts";
import { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";
import type { TeamPlace } from "../../net/answers.ts";
import type { IconBigView } from "../../ui/icon/IconBigView.ts";
import type { IconView } from "../../ui/icon/IconView.ts";

const { Em } = UI.Icon;

/** Another player's head with his level. */
export function showHead({ control }: IconView | IconBigView, level: number, sex: HeroSexEnum = HeroSexEnum.Male) {
  control.setData(Em.Hero, MainHeroManVocation, level || 1, [sex]);
  control.setName("");
  control.isShowTip = false;
}

/** A team's heroes side by side. Views may have fewer places, and a team may have gaps. */
export function showTeam(icons: readonly (IconView | undefined)[], team: readonly TeamPlace[]) {
  const heroes = team.filter(({ uid }) => uid > 0);
  for (const [i, icon] of icons.entries()) {
    const hero = heroes[i];
    if (!icon) continue;
    icon.visible = !!hero;
    if (hero) icon.control.setData(Em.Hero, hero.cid, 0, [hero.sex]);
  }
}

/** A guild's background, frame and sign, by their places in the settings. */
export function showEmblem(
  { img_bg, img_frame, img_icon }: { img_bg: Image; img_frame: Image; img_icon: Image },
  [background, frame, icon]: readonly number[],
) {
  img_bg.skin = GG.Setting.GUILD_ICON_BG[background] ?? "";
  img_frame.skin = GG.Setting.GUILD_ICON_FRAME[frame] ?? "";
  img_icon.skin = GG.Setting.GUILD_ICON[icon] ?? "";
}
