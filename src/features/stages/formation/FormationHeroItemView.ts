/*
 * Draws one hero's card: level, fight score, name, vocation icon and portrait. The texts are set
 * at once by refreshView, while the portrait is loaded by url and cut to the shape of its image
 * when it arrives. The field portrait remembers the url wanted last, which spares repeated loads
 * and rejects late ones.
 */
import type { Texture as Picture } from "pixi.js";
import { Rectangle, Texture } from "pixi.js";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { FormationHeroItemUI } from "../../../ui/resui/Interface/formation.ts";
import { getHeroActorHeadIconUrl } from "../../heroes/resourcePaths.ts";

/** Head and shoulders in the large portraits. Smaller ones are shown as they are. */
const CUT = { x: 702, y: 384, width: 309, height: 477 };

/** The part of a portrait that fills a frame of this shape. */
function cutOut({ source, frame }: Picture, shape: number): Picture {
  // Large means at least 1011 by 861, so that the cut lies wholly inside the frame.
  const isLarge = frame.width >= CUT.x + CUT.width && frame.height >= CUT.y + CUT.height;
  // A 400 by 600 frame with shape 0.5 gives width min(400, 300) = 300 and height 600, starting 50
  // from the left. A frame too narrow for the shape keeps its full width and loses its lower part.
  const width = isLarge ? CUT.width : Math.min(frame.width, frame.height * shape);
  const height = isLarge ? CUT.height : width / shape;
  // The frame may be a piece of a larger source, so its own offset is added.
  const x = frame.x + (isLarge ? CUT.x : (frame.width - width) / 2);
  const y = frame.y + (isLarge ? CUT.y : 0);
  return new Texture({ source, frame: new Rectangle(x, y, width, height) });
}

export class FormationHeroItemCtrl extends CellCtrl<FormationHeroItemView> {
  private portrait = "";

  refreshView(hero?: Hero) {
    if (!hero) return;
    const { lab_lv, lab_fight, lab_name, img_vocation } = this.view!;
    lab_lv.text = `Lv.${hero.level}`;
    lab_fight.text = String(Math.floor(hero.getFightScore()));
    lab_name.text = hero.name;
    // Icons are listed by cid from 1: cid 1 reads entry 0. A rank without a row or an icon clears
    // the picture.
    const icon = DBC.heroAdvance.get(hero.getRank())?.icon[hero.cid - 1];
    img_vocation.skin = icon ? `${ResourceMgr.RES_ICON_PATH}vocation/${icon}.png` : "";
    this.showPortrait(getHeroActorHeadIconUrl(hero.uid, true));
  }

  private showPortrait(url: string) {
    // The list refreshes its cards often; the same url needs no second load.
    if (url === this.portrait) return;
    this.portrait = url;
    ResourceMgr.load(url, this, (picture?: Picture) => {
      const image = this.view?.img_hero;
      // By the time a picture arrives, the card may be gone or show another hero, whose url has
      // replaced this one.
      if (picture && image && !image.destroyed && url === this.portrait) {
        image.texture = cutOut(picture, image.width / image.height);
      }
    });
  }

  setSelect(isShown: boolean) {
    this.view!.img_select.visible = isShown;
  }

  setState(isBlocked: boolean) {
    this.view!.img_x.visible = this.view!.img_bg.gray = isBlocked;
  }
}

/** A hero who may go into the fight. */
export class FormationHeroItemView extends FormationHeroItemUI {
  override control = new FormationHeroItemCtrl(this);
}
