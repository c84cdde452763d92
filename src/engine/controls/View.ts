import { loader } from "../Loader.ts";
import { applyProps, buildChildren, isNode, setMember } from "../scene/buildNode.ts";
import type { SceneFile, TimelineData } from "../scene/SceneFile.ts";
import { Timeline } from "../scene/Timeline.ts";
import { Box } from "./Box.ts";

/** Root of a screen, popup or cell that is described by a scene. Its named nodes and timelines become members. */
export class View extends Box {
  constructor() {
    super();
    this.createChildren();
  }

  /** Builds the content. Runs inside the constructor. */
  protected createChildren() {}

  /** Builds the scene of this path, which must have been loaded. */
  protected loadScene(path: string) {
    const scene = loader.get<SceneFile>(`${path.replace(/\.(json|scene)$/, "")}.json`);
    if (scene) this.createView(scene);
    else console.error(`The scene ${path} is not loaded: ${this.constructor.name} stays empty`);
  }

  protected createView(scene: SceneFile) {
    if (!isNode(scene, this)) return;
    applyProps(this, scene);
    const byId = new Map<number, object>([[scene.compId, this]]);
    buildChildren(this, scene.child, { members: this, byId });
    for (const data of scene.animations ?? []) {
      try {
        this.addTimeline(data, byId);
      } catch (error) {
        console.error(`The scene of ${this.constructor.name} has a broken timeline "${data?.name}":`, error);
      }
    }
  }

  private addTimeline(data: TimelineData, byId: Map<number, object>) {
    const timeline = new Timeline(data, (id) => byId.get(id));
    if (data.name) setMember(this, data.name, timeline);
    if (data.action === 2) this.loopWhileSeen(timeline);
    this.on("destroyed", timeline.stop, timeline);
  }

  /** What moves by itself rests while nobody can see it. What code has stopped stays so. */
  private loopWhileSeen(timeline: Timeline) {
    timeline.rest();
    this.on("display", timeline.wake, timeline);
    this.on("undisplay", () => timeline.isLooping && timeline.rest());
  }

  /** A member by a name made at run time. */
  node<T = any>(name: string): T | undefined {
    return Object.hasOwn(this, name) ? ((this as any)[name] as T) : undefined;
  }
}
