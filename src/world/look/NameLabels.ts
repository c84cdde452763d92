/*
 * Puts a name, and for NPCs also a title, on a plate under an actor. `write` reads both texts and
 * the body size from the actor's monster row and adds the parts to the world's attribute layer.
 * They are children of that layer and not of the actor, so `place` has to be called when he moves,
 * `visible` set when he appears or hides, and `destroy` called when he goes.
 */
import { DB } from "../../config/DB.ts";
import { HtmlText } from "../../engine/controls/HtmlText.ts";
import { Node } from "../../engine/Node.ts";
import type { Actor } from "../actor/Actor.ts";
import { slot } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { ActorType } from "../actor/ActorType.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { WorldLayerType } from "../WorldType.ts";

const SignSlot = slot<{ setIconVis(visible: boolean): void }>(ActorComps.FuncSign);

const TITLE = { wordWrap: false, fontSize: 25, color: "#ffd98a", stroke: 3, strokeColor: "#2a2036" };
const NAME = { ...TITLE, fontSize: 27, color: "#ffffff" };

/** Behind both, since the ground may have any colour. */
const PLATE = { color: "#1d1730a8", edge: 12, radius: 10 };
const BELOW_FEET = 6;

/** Title and name of somebody who lives in the world. They stand at his feet, where they hide nobody's face. */
export class NameLabels {
  private readonly plate = new Node();
  private title?: HtmlText = undefined;
  private name?: HtmlText = undefined;

  constructor(private readonly actor: Actor) {}

  /** Once the actor can be seen. Fighters have their names on their bars. */
  write() {
    const { actor } = this;
    const isNpc = actor.type === ActorType.NPC;
    // `name` doubles as the mark that the labels exist, so a second call ends here. A call that
    // found no row leaves it unset and can be repeated.
    if (this.name || !(isNpc || actor.type === ActorType.Building) || actor.isCompEnable(BattleUnitSlot)) return;
    const row = DB.MonsterJson.get(actor.typeID);
    if (!row) return;
    this.layer.addChild(this.plate);
    if (isNpc) this.title = this.add(row.title, TITLE);
    this.name = this.add(row.npcName, NAME);
    this.drawPlate();
    actor.initBody(row.npcWidth, row.npcHeight);
    this.visible = actor.visible;
    this.place();
  }

  private get layer(): Node {
    return this.actor.world.getRoot(WorldLayerType.Attribute);
  }

  private add(text: string, look: object): HtmlText {
    return this.layer.addChild(Object.assign(new HtmlText(), look, { text }));
  }

  /**
   * Needs `name`, so it runs after the texts are made. A title of 80 by 30 and a name of 100 by 32
   * give a plate 100 + 24 = 124 wide and 30 + 32 + 6 = 68 high.
   */
  private drawPlate() {
    const { color, edge, radius } = PLATE;
    const width = Math.max(this.title?.width ?? 0, this.name!.width) + 2 * edge;
    const height = (this.title?.height ?? 0) + this.name!.height + edge / 2;
    this.plate.draw.roundRect(-width / 2, 0, width, height, radius, color);
  }

  /** The sign over his head comes and goes with them. */
  set visible(visible: boolean) {
    this.actor.getComp(SignSlot)?.setIconVis(visible);
    for (const part of [this.plate, this.title, this.name]) if (part) part.visible = visible;
  }

  place() {
    const { title, name } = this;
    if (!name) return;
    const { x, y } = this.actor;
    const top = y + BELOW_FEET;
    // The plate is drawn around its own middle and takes x as it is, while the texts start at
    // their left edge and are moved back by half their width.
    this.plate.pos(x, top);
    title?.pos(x - title.width / 2, top + 2);
    name.pos(x - name.width / 2, top + 2 + (title?.height ?? 0));
  }

  destroy() {
    this.plate.destroy();
    this.title?.destroy();
    this.name?.destroy();
  }
}
