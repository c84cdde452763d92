import { DB } from "../../config/DB.ts";
import { HtmlText } from "../../engine/controls/HtmlText.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorType } from "../actor/ActorType.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { WorldLayerType } from "../WorldType.ts";

const TITLE = { wordWrap: false, fontSize: 18, color: "#ffd98a", stroke: 3, strokeColor: "#2a2036" };
const NAME = { ...TITLE, fontSize: 21, color: "#ffffff" };

/** Title and name of somebody who lives in the world. They stand at his feet, where they hide nobody's face. */
export class NameLabels {
  private title?: HtmlText = undefined;
  private name?: HtmlText = undefined;

  constructor(private readonly actor: Actor) {}

  /** Once the actor can be seen. Fighters have their names on their bars. */
  write() {
    const { actor } = this;
    const isNpc = actor.type === ActorType.NPC;
    if (this.name || !(isNpc || actor.type === ActorType.Building) || actor.isCompEnable(BattleUnitSlot)) return;
    const row = DB.MonsterJson.get(actor.typeID);
    if (!row) return;
    if (isNpc) this.title = this.add(row.title, TITLE);
    this.name = this.add(row.npcName, NAME);
    actor.initBody(row.npcWidth, row.npcHeight);
    this.visible = actor.visible;
    this.place();
  }

  private add(text: string, look: object): HtmlText {
    const label = Object.assign(new HtmlText(), look, { text });
    return this.actor.world.getRoot(WorldLayerType.Attribute).addChild(label);
  }

  set visible(visible: boolean) {
    for (const label of [this.title, this.name]) if (label) label.visible = visible;
  }

  place() {
    const { title, name } = this;
    if (!name) return;
    const { x, y, type } = this.actor;
    title?.pos(x - title.width / 2, y);
    name.pos(x - name.width / 2, y + name.height + (type === ActorType.NPC ? 10 : 2));
  }

  destroy() {
    this.title?.destroy();
    this.name?.destroy();
  }
}
