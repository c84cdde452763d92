import { loader } from "../Loader.ts";
import { applyProps, buildChildren, isNode, setMember } from "../scene/buildNode.ts";
import { hiddenParts } from "../scene/hiddenParts.ts";
import type { SceneFile, TimelineData } from "../scene/SceneFile.ts";
import { Timeline } from "../scene/Timeline.ts";
import { Box } from "./Box.ts";

/** A hidden node and all in it, before anybody has asked for one of them. */
interface HiddenPart {
  name: string;
  build(): void;
}

const memberBuiltWhenRead = (name: string): PropertyDescriptor => ({
  configurable: true,
  get(this: View) {
    return this.node(name);
  },
});

/** Root of a screen, popup or cell that is described by a scene. Its named nodes and timelines become members. */
export class View extends Box {
  /** By the names of all members in them. */
  private readonly unbuilt = new Map<string, HiddenPart>();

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
    buildChildren(this, scene.child, {
      members: this,
      byId,
      hidden: hiddenParts(scene),
      buildLater: (members, build) => this.buildLater(members, build),
    });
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

  private buildLater(members: readonly string[], build: () => void) {
    const part = {
      name: members[0],
      build: () => {
        for (const name of members) this.unbuilt.delete(name);
        build();
      },
    };
    for (const name of members) {
      this.unbuilt.set(name, part);
      if (!(name in this)) Object.defineProperty(this.constructor.prototype, name, memberBuiltWhenRead(name));
    }
  }

  /** Whether a node is still hidden as in the scene, and needn't be built to hide it. */
  isUnbuilt(name: string): boolean {
    return this.unbuilt.get(name)?.name === name;
  }

  /** A member by a name made at run time. */
  node<T = any>(name: string): T | undefined {
    // A hidden part may hold others.
    for (let part = this.unbuilt.get(name); part; part = this.unbuilt.get(name)) part.build();
    return Object.hasOwn(this, name) ? ((this as any)[name] as T) : undefined;
  }
}
