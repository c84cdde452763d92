/*
 * Builds a row of portals over the battle layer and lets the stage screen work with them through
 * the bus. The screen asks for a portal by id and gets the node from a map, and it reports a
 * change of difficulty or the player's leaving by another event. Leaving and starting a fight both
 * end in the same close(), which removes listeners, screen and portals together.
 */
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Listening } from "../../common/Listening.ts";
import { Play } from "../../common/names/Play.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { Label } from "../../engine/controls/Label.ts";
import { Node } from "../../engine/Node.ts";
import { Figure } from "../../features/heroes/Figure.ts";
import { RezirevaroCtrl } from "../../features/stages/sheet/RezirevaroCtrl.ts";
import { getFightHigherHero } from "../../model/hero/getFightHigherHero.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";

const PORTAL = "dynamic/datas/effect/gate/chuansongmen.sk";
const WIDTH = 190;
const HEIGHT = 260;
/** What the screen tells when the player leaves it. */
const LEFT = 1001;
const FIRST_CHAPTER = 1;

/** A portal as the screen of the gates expects it on the map. */
class Gate extends Node {
  /**
   * Set from outside. Until then a click does nothing.
   */
  clickHandler?: (id: number) => void = undefined;
  private readonly figure = new Figure(this);
  private readonly number = this.addChild(new Label());

  constructor(id: number, index: number) {
    super();
    this.size(WIDTH, HEIGHT);
    this.mouseEnabled = true;
    Object.assign(this.number, { text: String(index + 1), fontSize: 28, color: "#fbf3df", width: WIDTH, y: HEIGHT });
    this.number.align = "center";
    this.on("click", () => this.clickHandler?.(id));
  }

  enable() {
    this.show("chuansongmen_l", true);
  }
  unenable() {
    this.show("chuansongmen_h", false);
  }

  /**
   * A closed gate takes no clicks and is drawn at half strength. The figure loads in the
   * background, but both of these hold at once.
   */
  private show(animation: string, isOpen: boolean) {
    this.mouseEnabled = isOpen;
    this.alpha = isOpen ? 1 : 0.5;
    void this.figure.show(PORTAL, { animation, place: [WIDTH / 2, HEIGHT] });
  }
}

/** Stands the six gates in front of the game and opens the screen that leads through them. */
export function openGates() {
  const layer = RV.UI.getMain()!.view!.node<Node>(UI.MainEm.BATTLE)!;
  const ground = layer.addChild(new Node().size(GG.screenWidth, GG.screenHeight));
  ground.mouseEnabled = true;
  ground.draw.rect(0, 0, ground.width, ground.height, "#10303af2");
  const ids = GG.Setting.RezirevaroPortGates;
  // Centres the row: six gates of 190 take 1140, so on a ground 1280 wide the first begins at 70.
  const left = (ground.width - ids.length * WIDTH) / 2;
  const gates = new Map(ids.map((id, i) => [id, ground.addChild(new Gate(id, i)).pos(left + i * WIDTH, 260)]));

  const screen = RV.UI.load(RezirevaroCtrl);
  const listening = new Listening(screen);
  // The listeners go first, so nothing that happens during the closing can call show() again and
  // bring the screen back.
  const close = () => {
    listening.end();
    RV.UI.close(RezirevaroCtrl);
    ground.destroy();
  };
  const show = (difficulty: number, chapterId?: number) => {
    // The data is set before the screen opens, so that it can be read while opening. A chapter is
    // named for the first showing; after a change of difficulty chapterId is undefined.
    screen.chapterData = { difficulty, chapterId };
    RV.UI.open(RezirevaroCtrl, ground);
    screen.refreshGates();
  };
  screen.fight = (chapter, difficulty) => {
    // The gates are cleared away before the world is switched, as the chapter is played on the
    // layer beneath them.
    close();
    WorldMgr.inst.switchToRezirevaroChapter(chapter, difficulty, true, getFightHigherHero());
  };
  listening
    .on(Evt.MAP_GET_UNIT, (id: number) => gates.get(id))
    .on(Evt.PLAY_ENTER, (what: number, data?: { difficulty: number }) =>
      what === LEFT ? close() : show(data!.difficulty),
    );
  // Comes after the listeners are in place, so that a gate asked for during the first showing is
  // found.
  show(Play.DifficultyEm.Easy, FIRST_CHAPTER);
}
