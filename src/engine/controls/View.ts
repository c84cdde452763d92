import { loader } from "../Loader.ts";
import { buildChildren } from "../scene/buildNode.ts";
import { ownProps, setProp } from "../scene/props.ts";
import type { SceneFile } from "../scene/SceneFile.ts";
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
    for (const [prop, value] of ownProps(scene.props)) setProp(this, prop, value);
    const members = this as unknown as Record<string, unknown>;
    const byId = new Map<number, object>([[scene.compId, this]]);
    buildChildren(this, scene.child, { members, byId });
    const loops: Timeline[] = [];
    for (const data of scene.animations ?? []) {
      const timeline = new Timeline(data, (id) => byId.get(id));
      if (data.name) members[data.name] = timeline;
      if (data.action === 2) loops.push(timeline);
      this.on("destroyed", timeline.stop, timeline);
    }
    if (loops.length === 0) return;
    // What moves by itself rests while nobody can see it.
    this.on("display", () => loops.forEach((loop) => void loop.play(0, true)));
    this.on("undisplay", () => loops.forEach((loop) => void loop.stop()));
  }

  /** A member by a name made at run time. */
  node<T = any>(name: string): T | undefined {
    return Object.hasOwn(this, name) ? ((this as any)[name] as T) : undefined;
  }
}
