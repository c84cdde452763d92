import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { GG } from "../common/GameGlobal.ts";
import { DB } from "../config/DB.ts";
import type { Row } from "../config/rows.ts";
import type { LoadRequest } from "../engine/Loader.ts";
import { loader } from "../engine/Loader.ts";
import { current } from "../world/current.ts";
import { WorldType } from "../world/WorldType.ts";
import { AIComp } from "./AIComp.ts";
import { chooseTree } from "./chooseTree.ts";
import { SetGoalAI } from "./goals/SetGoalAI.ts";
import type { MindHost } from "./MindHost.ts";
import { setSpeedBoost } from "./queries/jumpStages.ts";
import { Blackboard } from "./tree/Blackboard.ts";
import type { BTNode } from "./tree/BTNode.ts";
import { DAI } from "./tree/DAI.ts";

/** Faults of trees that have been reported, each text once. */
const reported = new Set<string>();

/** A mind that a behaviour tree makes up. Its faults are its own: without a tree the actor stands still. */
export class RoleBehaviorTreeAIComp extends AIComp {
  readonly bb: Blackboard;
  /** Root of the tree, once its outline is there. */
  bt?: BTNode = undefined;
  /** What the tree viewer knows it by. */
  name = "";
  private row: Row<"behaviorTree">;
  private request?: LoadRequest = undefined;

  constructor(actor: MindHost) {
    super(actor);
    this.bb = new Blackboard(actor);
    this.bb.set("setGoal", new SetGoalAI(actor));
    if (current.type === WorldType.None) E.once(Evt.UI_WORLD_LOADED, this, this.onSetGuideType);
    else this.onSetGuideType();
  }

  getBlackboardValue(key: string): any {
    return this.bb.get(key);
  }
  setBlackboardValue(key: string, value: unknown) {
    this.bb.set(key, value);
  }

  /** Chooses the tree and asks for its outline. */
  private onSetGuideType() {
    this.contain(() => {
      const choice = chooseTree(this.actor);
      if (!choice) return;
      this.name = `${choice.name}_${choice.id}`;
      const row = DB.BehaviorTreeJson.get(choice.id);
      if (!row) throw new Error(`对应的行为树不存在${choice.id}`);
      this.row = row;
      this.request = loader.load<Document>(`dynamic/datas/bt/${row.bt}`, (outline) => this.onOpmlInfoLoaded(outline));
    });
  }

  private onOpmlInfoLoaded(outline?: Document) {
    this.contain(() => {
      const root = DAI.createBTFromXML(outline);
      for (const entry of this.row.staticValue ?? []) {
        const [key, value] = entry.split(":");
        this.bb.set(key, value);
        // All parts but the main body, which is number 0.
        if (key === "AllahLampBoss" && value !== "0") this.actor.world?.blackboardComp?.addBossBlackboards(this.actor);
      }
      this.bt = root;
      GG.BehaviorTreeDic?.set(this.name, this);
      E.event(Evt.UI_UPDATA_BTDATAS, this);
    });
  }

  /** Runs the tree once. `dt` is in seconds. */
  tick(dt: number) {
    const { bt, bb } = this;
    if (!bt) return;
    bt.clearLastResult();
    bb.dt = dt;
    try {
      bt.execute(bb);
    } catch (error) {
      this.report(error);
    }
  }

  private contain(act: () => void) {
    try {
      act();
    } catch (error) {
      this.report(error);
    }
  }

  private report(error: unknown) {
    const text = `${this.name} ${this.bb.node?.name ?? ""}: ${error}`;
    if (reported.has(text)) return;
    reported.add(text);
    console.error(text, error);
  }

  /** Takes back what only lasts while the mind is on. */
  rest() {
    setSpeedBoost(this.bb, 0);
  }

  destroy() {
    E.off(Evt.UI_WORLD_LOADED, this, this.onSetGuideType);
    this.request?.cancel();
    this.bt = undefined;
    if (GG.BehaviorTreeDic?.get(this.name) === this) GG.BehaviorTreeDic.delete(this.name);
  }
}
