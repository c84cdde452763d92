/*
 * The show is a chain of callbacks: the screen turns black, the other visible heroes are hidden,
 * and the picture returns while the new hero walks to his goal, where the artifact screen opens.
 * Once the main weapon is switched, a second fade to black brings the others back. Hand control is
 * switched off at the start and on again in clear, which can also end the show early.
 */
import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import { stopTweens, tween } from "../../engine/Tween.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorInputType } from "../../world/actor/ActorInput.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { NavigationSlot } from "../../world/actor/slots.ts";
import { current } from "../../world/current.ts";
import { worldServices } from "../../world/services.ts";

const FADE_MS = 1000;
const TOP = 99999;

/** Presents a new hero in the world where he stands: alone after a moment in the dark, he walks to his weapon. */
export class NewHeroShow {
  /**
   * Set for as long as a show runs, which is why a hero created meanwhile starts none of his own.
   */
  private dark?: Node;
  private others: Actor[] = [];

  newHeroCreated(uid: number) {
    const isHero = ({ type, typeID }: Actor) => type === ActorType.Hero && typeID === uid;
    const hero = current.world?.actors.find(isHero);
    if (!hero || this.dark) return;
    worldServices.handCtrl?.handCtrlSwitches(false);
    this.dark = stage.addChild(new Node());
    this.dark.draw.rect(0, 0, stage.width, stage.height, "#000000");
    Object.assign(this.dark, { zIndex: TOP, alpha: 0 });
    this.fade(1, () => this.onBlackMaskFade(hero));
  }

  private fade(alpha: number, done?: () => void) {
    tween(this.dark!, { alpha }, FADE_MS, { done, replace: true });
  }

  private onBlackMaskFade(hero: Actor) {
    const { actors, records, level } = hero.world;
    // Keeps just those visible now, so a hero who was hidden before the show isn't revealed at its
    // end.
    this.others = actors.filter((actor) => actor.type === ActorType.Hero && actor !== hero && actor.visible);
    for (const other of this.others) other.visible = false;
    this.fade(0);
    // Without an artifact point the goal is the place where he already stands.
    const { x, y } = records.artifactGetPoints[0] ?? hero;
    hero.enableComp(NavigationSlot, true);
    const { Navigation } = ActorInputType;
    hero.inputs
      .getInput(Navigation)
      .Navigation(level.getLandPlatform(x, y), x, () => this.arrivePosShowArtifactsGetUI());
  }

  private arrivePosShowArtifactsGetUI() {
    // Listening starts before the screen opens, so a switch made at once is not missed.
    E.once(Rezirevaro.Evt.DROP_SWITCH_MAIN_WEAPON, this, this.onArtifactsGetClose);
    RV.UI.open(UI.UICtrlEnum.ArtifactsGetCtrl);
  }

  /** He holds it. The others come back in the dark, too. */
  private onArtifactsGetClose() {
    // The others appear only under full black. Both fades take 1000 ms, so clear runs about two
    // seconds after the switch.
    this.fade(1, () => {
      for (const other of this.others) other.visible = true;
      this.fade(0, () => this.clear());
    });
  }

  /** Gives the player his hands back, also when the world has gone meanwhile. */
  clear() {
    // With no show running, hand control is left as it is, so a repeated call changes nothing.
    if (!this.dark) return;
    // The listener and the tween's callback could otherwise still fire and fade a node that is
    // gone.
    E.off(Rezirevaro.Evt.DROP_SWITCH_MAIN_WEAPON, this, this.onArtifactsGetClose);
    stopTweens(this.dark);
    this.dark.destroy();
    this.dark = undefined;
    this.others = [];
    worldServices.handCtrl?.handCtrlSwitches(true);
  }
}
